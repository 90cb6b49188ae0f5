#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/mission/StageRecord.h"
#include "runtime/display/Sprite.h"

class DigitNumber;
class SkinBitmap;
class StarRating;

// A stage on the map of its mission: a gate with its number, or the seat of a boss. A long press tells what the battle
// costs and which equipment can be won. It comes from a pool and goes back when the list is cleared.
class MissionStageItem : public Sprite,
                         public IDisposable,
                         public IClickable,
                         public ILongPressTip,
                         public IDragScrollSurface {
public:
    static Ref<MissionStageItem> fetch();
    MissionStageItem();

    void setData(int number, const Ref<StageRecord>& stage); // the stages count from 1
    int getStageId() const { return data_ ? data_->id : -1; }
    bool isEnterable() const { return data_ && data_->isEnterable(); }
    bool isNext() const { return data_ && data_->state == MissionStageStates::STAGE_OPEN; } // open, but not won yet
    Callback<void(int stageId)> clickCallBack; // only of a stage that can be entered

    void onClick() override;
    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override;

private:
    void onTemplate();
    void showTip();

    Ref<StageRecord> data_;
    Ref<StageRecord> tipStage_; // whose tip waits for the names of its items
    const Ref<SkinBitmap> ground_;
    const Ref<DigitNumber> number_;
    const Ref<SkinBitmap> lock_;
    const Ref<StarRating> star_;
};
