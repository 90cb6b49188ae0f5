#pragma once
#include "game/features/landlords/LandlordsRow.h"

// Somebody who can be caught, or robbed when he is a landlord himself.
class LandlordsCatchRow : public LandlordsRow {
public:
    LandlordsCatchRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    const Ref<BaseTextField> guild_;
    const Ref<BaseTextField> identity_;
    const Ref<Button> catchBtn_;
};
