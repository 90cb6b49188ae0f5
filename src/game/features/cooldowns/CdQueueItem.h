#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/cooldowns/CdRecord.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class SkinBitmap;

// Shows one queue, with its countdown while the player waits. A tap buys a queue that is still locked, offers to end a
// wait for gold, or opens the window of the queue's feature.
//
// The owner calls `updateCountdown` about once a second. Scenes with a wait of their own derive from this class. An
// item that is never shown can tell the time that is left, and the price of ending the wait.
class CdQueueItem : public Sprite, public IClickable, public ILongPressTip {
public:
    CdQueueItem();

    const Ref<CdRecord>& data() const { return data_; }
    void setData(const Ref<CdRecord>& record);
    void clear();
    void updateCountdown();

    Callback<void()> onCdEnd; // called once for each record, when the wait is over
    std::string confirmKey;   // LocalSettingKeys: lets the player choose not to be asked again

    bool isEmpty() const { return !data_; }
    bool isLocked() const { return data_ && !data_->opened; }
    bool isCooling() const; // never for talents
    int getTypeId() const { return data_ ? data_->id : 0; }
    int getSlotIndex() const { return data_ ? data_->index : 0; }
    int secondsLeft() const;
    int totalSecs() const { return totalSecs_; } // the seconds that were left at the first `updateCountdown`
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
