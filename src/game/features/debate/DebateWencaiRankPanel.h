#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/debate/GiftRankRecord.h"

#include <vector>

class DebateWencaiRankPopup;

// The players with the most literary talent. A tap anywhere closes the window.
// Its messages: activity/ActivityMessages
class DebateWencaiRankPanel : public WindowView {
public:
    DebateWencaiRankPanel();

    void setRankList(const std::vector<GiftRankRecord>& players);

private:
    const Ref<DebateWencaiRankPopup> window_;
};
