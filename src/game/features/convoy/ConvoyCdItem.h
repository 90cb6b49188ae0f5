#pragma once
#include "game/features/cooldowns/CdQueueItem.h"

// The countdown until the player's boat arrives, or until he may attack another one. A tap offers to end the second one
// for gold; for the boat there are buttons in ConvoyStatusBar.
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
