#pragma once
#include "core/ui/core/Button.h"

struct PlayerGuideEntryRecord;

// One way to raise the battle force, as the advice on it lists them.
class GuideEntryRow : public Button {
public:
    explicit GuideEntryRow(const PlayerGuideEntryRecord& entry);

    Callback<void(int funcId)> rowCallback; // the player has tapped the row
};
