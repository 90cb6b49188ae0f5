#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class CheckBox;
class SkinBitmap;

// One line of the draug that is refined, with its lock. The server keeps the lock, so a tap on it shows when the server
// sends the changed draug.
class DraugPropLine : public Sprite, public IClickable, public IMouseBlocker {
public:
    explicit DraugPropLine(int line);

    virtual void setData(const Ref<ItemInstanceRecord>& draug);

    Callback<void(int line, bool isLocked)> lockCallBack; // the player wants another lock

protected:
    const int line;
    Ref<ItemInstanceRecord> draug;
    const Ref<SkinBitmap> ground;
    const Ref<BaseTextField> text;
};

// A line of the panel for single refines. It also shows what the value can become, and a tap wakes a line that sleeps.
class DraugSuccinctPropLine : public DraugPropLine {
public:
    explicit DraugSuccinctPropLine(int line);

    void setData(const Ref<ItemInstanceRecord>& draug) override;
    void onClick() override;

    Callback<void()> activeCallBack; // the player has agreed to the price

private:
    void onLockClick();
    Offer activation() const;

    const Ref<CheckBox> lockBox_;
};

// A line of the window for batches. A tap on the line itself changes its lock.
class DraugBatchPropLine : public DraugPropLine {
public:
    explicit DraugBatchPropLine(int line);

    void setData(const Ref<ItemInstanceRecord>& draug) override;
    void onClick() override;

    bool disabled = false; // as long as outcomes are listed, no lock can be changed

private:
    const Ref<BaseTextField> state_;
};
