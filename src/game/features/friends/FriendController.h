#pragma once
#include "core/mvc/IController.h"
#include "game/features/friends/FriendRecord.h"

#include <array>
#include <map>
#include <vector>

struct ChatPartnerRecord;
struct PlayerListRowRecord;

// The player's friends, whom he does not want to hear, with whom he has talked, and who is in the same city. The lists
// are ChatConfig's. The first two change only when the server says so.
class FriendController : public IController {
public:
    using List = std::map<Long64, Ref<FriendRecord>>;

    const List& list(int group) const { return lists_.at(size_t(group)); }
    FriendRecord* find(int group, const Long64& roleId) const; // nothing when he is not there
    int friendLimit = 0;                                       // how many friends there may be

    void search(const std::string& name);                   // asks that player to be a friend
    void addRecentContact(const ChatPartnerRecord& player); // who talks with the player in private
    bool showFriendNotice(const Long64& roleId);            // marks a friend who has written. False when he is none
    void clearFriendNotice(const Long64& roleId);
    bool hasUnread() const; // of any friend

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
