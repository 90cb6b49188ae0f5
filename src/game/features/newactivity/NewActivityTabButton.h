#pragma once
#include "core/ui/datagrid/GridListItem.h"

class BaseTextField;

// The title of an activity in the list. A tap chooses the activity.
class NewActivityTabButton : public GridListItem {
public:
    NewActivityTabButton();

    void setData(const Ref<DataGridRowBase>& data) override;
    void setSelected(bool selected) override;
    void onClick() override; // the chosen activity is not asked for again

private:
    const Ref<SkinBitmap> background_;
    const Ref<BaseTextField> text_;
    bool isSelected_ = false;
};
