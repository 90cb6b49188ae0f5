#pragma once
#include "game/features/landlords/LandlordsRow.h"

// One of the player's labourers, or a free place: a button there leads to those who can be caught.
class LandlordsLabourerRow : public LandlordsRow {
public:
    LandlordsLabourerRow();

    void setData(const Ref<DataGridRowBase>& data) override; // none: a free place
    void tick() override;

    Callback<void()> catchCallBack;

private:
    const Ref<BaseTextField> waitLabel_; // until the next talk with him
    const Ref<BaseTextField> wait_;
    const Ref<Sprite> place_ = make<Sprite>();
};
