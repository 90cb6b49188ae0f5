#pragma once
#include "core/ui/core/WindowView.h"

#include <string>
#include <vector>

class LandlordsView;
struct LandlordListRecord;
struct LandlordOwnerRecord;
struct LandlordPlayerRecord;
struct Notification;

// The game of landlords. Whoever loses a match works for the winner, until he is set free, buys himself free or wins a
// revolt.
class LandlordsPanel : public WindowView {
public:
    LandlordsPanel();

    // ---- What the server says. A closed window remembers it.

    void updateIdentity(int identity);
    void updateLandownerInfo(const std::string& expText1, const std::string& expText2,
                             const std::vector<LandlordListRecord>& logs);
    void updatePlayerList(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players);
    void appendLog(const LandlordListRecord& log);
    void updateOwnerInfo(const LandlordOwnerRecord& owner);
    void expExtracted();                  // a general has learned from the harvest
    void playerListChanged(int listKind); // the list of LandlordConstants is another one by now

private:
    void onShow() override;
    void onClose() override;
    void onCounter(const Notification& news);
    void showCounter(int type);
    void tick();

    const Ref<LandlordsView> window_;
    int lastSecond_ = 0; // the server second in which the countdowns were written
};
