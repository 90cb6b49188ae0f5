#pragma once
#include "game/features/blackhouse/BlackHouseInfoPanel.h"

struct BlackHouseBossRecord;

// The panel of the player's opponent, a ghost.
class BlackHouseBossInfoPanel : public BlackHouseInfoPanel {
public:
    BlackHouseBossInfoPanel();

    void setInfo(const BlackHouseBossRecord& boss);
};
