#pragma once
#include "core/ui/core/WindowPanel.h"

#include <vector>

class LandlordsActionButtonBar;
class LandlordsBasePropPanel;
class LandlordsEventLog;
class LandlordsExpDrawPopup;
class LandlordsLabourListBox;
struct LandlordListRecord;
struct LandlordOwnerRecord;
struct LandlordPlayerRecord;

// The window of landlords. At the left stands what the player is and has left for today, with the news below; in the
// middle are the buttons for what he can do, and at the right the players to whom he can do it.
class LandlordsView : public WindowPanel {
public:
    LandlordsView();
    ~LandlordsView() override;

    void setIdentity(int identity); // LandlordConstants::LANDLORD ...
    void setCounter(int type, int left);
    void setExperience(const std::string& expText1, const std::string& expText2);
    void setLogs(const std::vector<LandlordListRecord>& logs);
    void appendLog(const LandlordListRecord& log);
    // Does nothing when the player has asked for another list meanwhile.
    void showPlayers(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players);
    void showOwner(const LandlordOwnerRecord& owner);
    void hideExperience(); // closes the popup in which a general is chosen
    void resetListKind();  // the window opens with the list of players who can be caught
    void tick();           // once a second: writes the countdowns

    Callback<void()> arenaCallBack;

private:
    void setListTitle(int listKind);

    const Ref<LandlordsBasePropPanel> baseProps_;
    const Ref<LandlordsEventLog> log_;
    const Ref<LandlordsActionButtonBar> actions_;
    const Ref<LandlordsLabourListBox> list_;
    const Ref<BaseTextField> listTitle_;
    const Ref<LandlordsExpDrawPopup> expPopup_;
    int identity_ = 0;
};
