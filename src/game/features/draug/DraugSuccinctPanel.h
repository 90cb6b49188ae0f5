#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class Button;
class DraugStoneCell;
class DraugSuccinctPropLine;

// Where one draug is refined, over the lower part of the draug window: its lines with their locks, what a refine costs,
// and how many are free today.
class DraugSuccinctPanel : public Sprite, public IMouseBlocker {
public:
    DraugSuccinctPanel();

    void setData(const Ref<ItemInstanceRecord>& draug);
    const Ref<ItemInstanceRecord>& draug() const { return draug_; }
    void refreshCost(); // the player's stones have changed
    void setFreeTimes(int count);
    void updateBatchButton(); // by the player's rights

    Callback<void(int bagId, int index, int siftType)> siftCallBack;
    Callback<void(int bagId, int index)> activeCallBack; // the next line is to wake up
    Callback<void(int bagId, int index, int line, bool isLocked, int siftType)> lockCallBack;
    Callback<void()> batchCallBack; // rather ten at once

private:
    void showCost(int locks);
    void onLock(int line, bool isLocked);
    void onSift();
    void sift();

    const Ref<DraugStoneCell> cell_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> cost_;
    const Ref<Button> siftButton_;
    const Ref<Button> batchButton_;
    std::vector<Ref<DraugSuccinctPropLine>> lines_;
    Ref<ItemInstanceRecord> draug_;
    int locks_ = 0; // with those that the player has just changed
    int freeTimes_ = 0;
};
