#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class CheckBox;
class SkinBitmap;

// One line of a draug that is refined, with its lock. The server keeps the lock: what a tap has changed shows when the
// changed draug arrives.
class DraugPropLine : public Sprite, public IClickable, public IMouseBlocker {
public:
    explicit DraugPropLine(int line);

    virtual void setData(const Ref<ItemInstanceRecord>& draug);

    Callback<void(int line, bool isLocked)> lockCallBack; // the player wants to change it

protected:
    const int line;
    Ref<ItemInstanceRecord> draug;
    const Ref<SkinBitmap> ground;
    const Ref<BaseTextField> text;
};

// A line of the panel for a single refine: also with what the value can become, and a tap wakes a line that sleeps.
class DraugSuccinctPropLine : public DraugPropLine {
public:
    explicit DraugSuccinctPropLine(int line);

    void setData(const Ref<ItemInstanceRecord>& draug) override;
    void onClick() override;

    Callback<void()> activeCallBack; // the player has agreed to the price

private:
    void onLockClick();

    const Ref<CheckBox> lockBox_;
};

// A line of the window for batches. It is its own switch.
class DraugBatchPropLine : public DraugPropLine {
public:
    explicit DraugBatchPropLine(int line);

    void setData(const Ref<ItemInstanceRecord>& draug) override;
    void onClick() override;

    bool disabled = false; // the outcomes are there: no lock changes any more

private:
    const Ref<BaseTextField> state_;
};
