#pragma once
#include "game/features/cooldowns/CdQueueItem.h"

// The wait between two attacks on the boss.
class BossCdQueueItem : public CdQueueItem {
protected:
    void updateTint(bool cooling) override;
    void updateTimeText(bool cooling) override;
};
