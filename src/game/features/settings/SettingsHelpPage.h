#pragma once
#include "game/features/player/AssistantCheckRecord.h"
#include "runtime/display/Sprite.h"

#include <vector>

class CheckBox;
class ScrollList;

// The page with all that the assistant can do for the player. The server offers these options, and a tap only asks the
// server to change one.
class SettingsHelpPage : public Sprite {
public:
    SettingsHelpPage();

    void buildChecks(const std::vector<AssistantCheckRecord>& checks);   // replaces the list
    void refreshChecks(const std::vector<AssistantCheckRecord>& checks); // only changes the ticks
    void setCheck(int id, bool on);

private:
    void showAll();

    Ref<CheckBox> all_;
    Ref<ScrollList> list_;
    std::vector<Ref<CheckBox>> boxes_;
};
