#pragma once
#include "game/features/formation/ArrayTalentRecord.h"
#include "game/widgets/IconHeadItem.h"

// A talent in the list. The first tap shows a button on it, the next one raises the talent.
class TalentResearchItem : public IconHeadItem, public IClickable {
public:
    TalentResearchItem();

    void setData(const Ref<ArrayTalentRecord>& talent); // also when it has a new level
    const Ref<ArrayTalentRecord>& data() const { return talent_; }
    void setCanUse(bool free); // false while the last study is not over

    Callback<void(TalentResearchItem&)> clickCallBack; // comes before the tap does anything else

    void onClick() override;

private:
    Ref<ArrayTalentRecord> talent_;
    bool canUp_ = false; // there is a next level, and the player has what it takes
    const Ref<BaseTextField> levelFull_;
    const Ref<BaseTextField> name_;
};
