#pragma once
#include "game/features/debate/GiftRankRecord.h"
#include "game/frame/NotBuilt.h"

#include <vector>

class DebateWencaiRankPanel : public UnbuiltView {
public:
    void setRankList(const std::vector<Ref<GiftRankRecord>>&) { notBuilt("DebateWencaiRankPanel::setRankList"); }
};
