#pragma once
#include "game/features/cooldowns/CdQueueItem.h"

// How long the player's boat is still on its way, or his men lie low after an attack. Only that can be ended by a tap:
// a boat has buttons for it.
class ConvoyCdItem : public CdQueueItem {
public:
    enum Kind { CONVOY, INTERCEPT };
    ConvoyCdItem(Kind kind, const std::string& styleName);

    void askQuickCd() override;
    void showLongPressTip() override;

protected:
    void updateTint(bool) override {}
    void updateTimeText(bool cooling) override;

private:
    const Kind kind_;
};
