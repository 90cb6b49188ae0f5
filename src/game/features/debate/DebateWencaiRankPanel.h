#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/debate/GiftRankRecord.h"

#include <vector>

class DebateWencaiRankPopup;

// The players with the most literary talent. Any tap closes it.
class DebateWencaiRankPanel : public WindowView {
public:
    DebateWencaiRankPanel();

    void setRankList(const std::vector<GiftRankRecord>& players);

private:
    const Ref<DebateWencaiRankPopup> window_;
};
