#pragma once
#include "game/features/landlords/LandlordsRow.h"

// One of the player's labourers, with whom he can talk. A free place has a button that leads to players who can be
// caught.
class LandlordsLabourerRow : public LandlordsRow {
public:
    LandlordsLabourerRow();

    void setData(const Ref<DataGridRowBase>& data) override; // without a record: a free place
    void tick() override;

    Callback<void()> catchCallBack; // the button of a free place

private:
    const Ref<BaseTextField> waitLabel_; // together with `wait_`: until the next talk
    const Ref<BaseTextField> wait_;
    const Ref<Sprite> place_ = make<Sprite>();
};
