#pragma once
#include "game/features/player/PlayerGuideEntryRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class BattlePowerGuidePanel : public UnbuiltView {
public:
    std::vector<PlayerGuideEntryRecord> guideList; // what it shows
};
