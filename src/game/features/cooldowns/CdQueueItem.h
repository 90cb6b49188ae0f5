#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/cooldowns/CdRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// Shows one queue, with its countdown while the player waits. A tap buys a queue that is still locked, offers to end a
// wait for gold, or opens the window of what the queue is for.
//
// Whoever shows one calls `updateCountdown` about once a second. Scenes with a wait of their own derive from it. It
// also serves, never shown, to tell the time that is left and its price.
class CdQueueItem : public Sprite, public IClickable, public ILongPressTip {
public:
    CdQueueItem();

    const Ref<CdRecord>& data() const { return data_; }
    void setData(const Ref<CdRecord>& record);
    void clear();
    void updateCountdown();

    Callback<void()> onCdEnd; // once for each record, when there is nothing to wait for any more
    std::string confirmKey;   // LocalSettingKeys: lets the player choose not to be asked again

    bool isEmpty() const { return !data_; }
    bool isLocked() const { return data_ && !data_->opened; }
    bool isCooling() const; // never for talents
    int getTypeId() const { return data_ ? data_->id : 0; }
    int getSlotIndex() const { return data_ ? data_->index : 0; }
    int secondsLeft() const;
    int totalSecs() const { return totalSecs_; } // that were left when it began to count
    std::string timeLeftText() const;            // "01:02:05", "01:05"
    int quickCdCost() const;                     // 0 when the wait cannot be ended
    virtual void askQuickCd();

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;

protected:
    virtual void updateTint(bool cooling);
    virtual void updateTimeText(bool cooling);

    const Ref<SkinBitmap> background;
    const Ref<SkinBitmap> iconImage;
    const Ref<BaseTextField> timeField;

private:
    Ref<CdRecord> data_;
    int totalSecs_ = 0;
    bool hasCounted_ = false;
    bool hasEnded_ = false; // `onCdEnd` has been called
};
