#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "game/features/draug/DraugColorPropsRecord.h"

#include <vector>

class BaseTextField;
class Button;

// One outcome of a batch: the lines that the draug would have. The chosen row has a button that takes the outcome.
class DraugBatchResultRow : public GridListItem {
public:
    DraugBatchResultRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    void setSelected(bool selected) override;
    double rowHeight() const override;

    Callback<void(const DraugColorPropsRecord& outcome)> takeCallBack;

private:
    std::vector<Ref<BaseTextField>> texts_;
    const Ref<Button> takeButton_;
};
