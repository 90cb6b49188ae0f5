#pragma once
#include "game/features/landlords/LandlordsRow.h"

// A labourer at work: how long he stays, and the experience that he has earned, which the player can draw. A labourer
// who has escaped leaves only the experience behind.
class LandlordsWorkingLabourerRow : public LandlordsRow {
public:
    LandlordsWorkingLabourerRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void tick() override;

    Callback<void(const Ref<LandlordPlayerRecord>&)> drawCallBack;

private:
    Ref<Button> addDrawButton();

    const Ref<BaseTextField> workLabel_, work_, expLabel_, exp_;
    const Ref<Sprite> left_ = make<Sprite>(); // shown in place of `area` when the labourer has escaped
    const Ref<BaseTextField> escape_;
};
