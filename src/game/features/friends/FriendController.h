#pragma once
#include "core/mvc/IController.h"
#include "game/features/friends/FriendRecord.h"

#include <array>
#include <map>
#include <vector>

struct ChatPartnerRecord;
struct PlayerListRowRecord;

// Keeps the player's lists of other players, by their numbers in ChatConfig: his friends, those whom he has blocked,
// those with whom he has talked, and those in the same scene. Friends and blocked players change only when the server
// says so.
class FriendController : public IController {
public:
    using List = std::map<Long64, Ref<FriendRecord>>;

    const List& list(int group) const { return lists_.at(size_t(group)); }
    FriendRecord* find(int group, const Long64& roleId) const; // nothing when the player is not in that list
    int friendLimit = 0;                                       // the most friends that the player can have

    void search(const std::string& name); // asks the player with this name to be a friend
    void addRecentContact(const ChatPartnerRecord& player);
    bool showFriendNotice(const Long64& roleId); // marks a friend who has written; false when it is no friend
    void clearFriendNotice(const Long64& roleId);
    bool hasUnread() const; // a friend has written, and the player has not looked yet

    // ---- What the server says

    void setFriendLists(int limit, const std::vector<Ref<FriendRecord>>& players, const std::vector<Long64>& recentIds);
    void onFriendAdded(const Ref<FriendRecord>& player);
    void onFriendRemoved(int group, const Long64& roleId);
    void onStatusChanged(const Long64& roleId, int group, int status);
    void onPresentDone(const Long64& roleId);
    void setScenePlayers(const std::vector<Ref<PlayerListRowRecord>>& players);

    void clear() override;

private:
    void store(const Ref<FriendRecord>& player);

    std::array<List, 4> lists_;
};
