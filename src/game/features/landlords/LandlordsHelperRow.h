#pragma once
#include "core/data/Long64.h"
#include "core/ui/datagrid/GridListItem.h"

class BaseTextField;
class SkinBitmap;

// Somebody of the guild whom a labourer can ask for help.
class LandlordsHelperRow : public GridListItem {
public:
    LandlordsHelperRow();

    void setData(const Ref<DataGridRowBase>& data) override;

private:
    Ref<BaseTextField> addText(const std::string& style);

    const Ref<SkinBitmap> sex_;
    const Ref<BaseTextField> name_, job_, level_;
};
