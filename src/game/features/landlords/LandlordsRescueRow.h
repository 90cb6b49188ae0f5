#pragma once
#include "game/features/landlords/LandlordsRow.h"

// A labourer of somebody else, whom the player can set free.
class LandlordsRescueRow : public LandlordsRow {
public:
    LandlordsRescueRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    const Ref<BaseTextField> guild_;
    const Ref<BaseTextField> master_;
};
