#pragma once
#include "game/features/landlords/LandlordsRow.h"

// A labourer at work: how long he stays, and what he has earned, which the player can draw. One who has escaped leaves
// only that behind.
class LandlordsWorkingLabourerRow : public LandlordsRow {
public:
    LandlordsWorkingLabourerRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void tick() override;

    Callback<void(const Ref<LandlordPlayerRecord>&)> drawCallBack;

private:
    Ref<Button> addDrawButton();
    void askToPump();

    const Ref<BaseTextField> workLabel_, work_, expLabel_, exp_;
    const Ref<Sprite> left_ = make<Sprite>(); // what is seen of one who has escaped
    const Ref<BaseTextField> escape_;
};
