#pragma once
#include "game/features/formation/ArrayTalentRecord.h"
#include "game/widgets/IconHeadItem.h"

// A talent in the list. The first tap shows a button on it, the second one raises the talent.
class TalentResearchItem : public IconHeadItem, public IClickable {
public:
    TalentResearchItem();

    void setData(const Ref<ArrayTalentRecord>& talent); // a new level too
    const Ref<ArrayTalentRecord>& data() const { return talent_; }
    void setCanUse(bool free); // or the player still waits for the last one

    Callback<void(TalentResearchItem&)> clickCallBack; // before the tap does anything

    void onClick() override;

private:
    Ref<ArrayTalentRecord> talent_;
    bool canUp_ = false; // the player has what the next level takes
    const Ref<BaseTextField> levelFull_;
    const Ref<BaseTextField> name_;
};
