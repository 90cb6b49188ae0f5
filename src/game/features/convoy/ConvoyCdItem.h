#pragma once
#include "game/features/cooldowns/CdQueueItem.h"

// The countdown until the player's boat arrives, or until the player may attack another boat. A tap offers to end only
// the wait between attacks; ConvoyStatusBar has buttons for a faster boat.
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
