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

// What the player is and has left for today, with the latest news below it; what he can do; and on whom.
class LandlordsView : public WindowPanel {
public:
    LandlordsView();
    ~LandlordsView() override;

    void setIdentity(int identity); // LandlordConstants::LANDLORD ...
    void setCounter(int type, int left);
    void setExperience(const std::string& expText1, const std::string& expText2);
    void setLogs(const std::vector<LandlordListRecord>& logs);
    void appendLog(const LandlordListRecord& log);
    // A list that is no longer asked for is dropped.
    void showPlayers(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players);
    void showOwner(const LandlordOwnerRecord& owner);
    void hideExperience(); // it has been drawn
    void resetListKind();  // the next opening begins with who can be caught
    void tick();           // once a second
    void clear();          // of all that another player may not see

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
