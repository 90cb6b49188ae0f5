#pragma once
#include "core/ui/datagrid/GridListItem.h"

class BaseTextField;
class SkinBitmap;

// A member of the guild whom a labourer can ask for help.
class LandlordsHelperRow : public GridListItem {
public:
    LandlordsHelperRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    const Ref<SkinBitmap> sex_;
    const Ref<BaseTextField> name_, job_, level_;
};
