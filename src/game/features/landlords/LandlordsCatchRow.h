#pragma once
#include "game/features/landlords/LandlordsRow.h"

// A player who can be caught. Another landlord is robbed instead.
class LandlordsCatchRow : public LandlordsRow {
public:
    LandlordsCatchRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    const Ref<BaseTextField> guild_;
    const Ref<BaseTextField> identity_;
    const Ref<Button> catchBtn_;
};
