#pragma once
#include "game/features/player/AssistantCheckRecord.h"
#include "game/features/settings/SettingsPage.h"

#include <vector>

class CheckBox;
class ScrollList;

// What the assistant does for the player, as the server offers it. The server decides: a tap only asks.
class SettingsHelpPage : public SettingsPage {
public:
    SettingsHelpPage();

    void buildChecks(const std::vector<AssistantCheckRecord>& checks);
    void refreshChecks(const std::vector<AssistantCheckRecord>& checks);
    void setCheck(int id, bool on);

private:
    void showAll();

    Ref<CheckBox> all_;
    Ref<ScrollList> list_;
    std::vector<Ref<CheckBox>> boxes_;
};
