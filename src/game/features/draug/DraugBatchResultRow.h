#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "game/features/draug/DraugColorPropsRecord.h"

#include <vector>

class BaseTextField;

// One outcome of a batch: the lines that the draug would have.
class DraugBatchResultRow : public GridListItem {
public:
    DraugBatchResultRow();

    void setData(const Ref<DataGridRowBase>& data) override;
    double rowHeight() const override;

private:
    std::vector<Ref<BaseTextField>> texts_;
};
