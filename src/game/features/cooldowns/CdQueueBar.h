#pragma once
#include "game/features/cooldowns/CdRecord.h"
#include "runtime/display/Sprite.h"

#include <array>

class CdQueueItem;

// The three queues that the HUD has room for. They lie behind the sign of the forge at the left edge of the screen
// (LeftQueueBar), and slide out beside that sign. LEFTQUEUE_CDCHANGE says that something about them has changed.
class CdQueueBar : public Sprite {
public:
    CdQueueBar();

    void updateCd(const Ref<CdRecord>& record); // in the place of that queue, or the first free one
    void showCdList(const std::vector<Ref<CdRecord>>& list);
    void slideToggle();
    void clear(); // for the next player

    // The queue of the forge that is free soonest. Nothing while one is free now, or none has been bought.
    CdQueueItem* soonestEquipItem() const;
    CdQueueItem* firstLockedItem() const;

private:
    void onFrame(int now);
    void follow();

    static constexpr int MAX_INIT = 3;
    std::array<Ref<CdQueueItem>, MAX_INIT> items_;
    bool isShowing_ = false;
    int lastRefresh_ = 0;
};
