#pragma once
#include "game/features/blackhouse/BlackHouseInfoPanel.h"

struct BlackHouseBossRecord;

// The player's opponent.
class BlackHouseBossInfoPanel : public BlackHouseInfoPanel {
public:
    BlackHouseBossInfoPanel();

    void setInfo(const BlackHouseBossRecord& boss);
};
