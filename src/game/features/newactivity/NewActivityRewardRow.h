#pragma once
#include "game/features/newactivity/NewActivityRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class Button;
class PrizeCells;

// One reward: what the player has to do, the items, and the button that claims them.
class NewActivityRewardRow : public Sprite {
public:
    NewActivityRewardRow();

    void refresh(const NewActivityEntryRecord& entry);
    void applyBtnState(int awardState);
    int entryId() const { return entryId_; }

    Callback<void(int entryId)> claimCallBack;

private:
    int entryId_ = 0;
    const Ref<BaseTextField> condition_;
    const Ref<PrizeCells> cells_;
    const Ref<Button> claimBtn_;
};
