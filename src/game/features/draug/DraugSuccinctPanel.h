#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class Button;
class DraugStoneCell;
class DraugSuccinctPropLine;

// The panel in which one draug is refined, over the lower part of the draug window. It shows the draug's lines with
// their locks, and what a refine costs or how many are free today.
class DraugSuccinctPanel : public Sprite, public IMouseBlocker {
public:
    DraugSuccinctPanel();

    void setData(const Ref<ItemInstanceRecord>& draug);
    const Ref<ItemInstanceRecord>& draug() const { return draug_; }
    void refreshCost(); // the player's stones have changed
    void setFreeTimes(int count);
    void updateBatchButton(); // by the player's rights

    Callback<void(int bagId, int index, int siftType)> siftCallBack;
    Callback<void(int bagId, int index)> activeCallBack; // wakes the draug's next line
    Callback<void(int bagId, int index, int line, bool isLocked, int siftType)> lockCallBack;
    Callback<void()> batchCallBack; // the player wants ten refines at once

private:
    void showCost(int locks);
    void onLock(int line, bool isLocked);
    void onSift();
    Offer sift() const;

    const Ref<DraugStoneCell> cell_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> cost_;
    const Ref<Button> siftButton_;
    const Ref<Button> batchButton_;
    std::vector<Ref<DraugSuccinctPropLine>> lines_;
    Ref<ItemInstanceRecord> draug_;
    int locks_ = 0; // counts a lock that the player has just changed before the server has set it
    int freeTimes_ = 0;
};
