#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/datagrid/DataGridRowBase.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

// A row of a GridList. A subclass builds its content in its constructor, names its size there, and fills it in
// `setData`.
class GridListItem : public Sprite, public IClickable, public IDragScrollSurface {
public:
    virtual void setData(const Ref<DataGridRowBase>& data) { data_ = data; } // none when the row is put away
    DataGridRowBase* data() const { return data_; }

    virtual double rowHeight() const { return height(); } // by which the list stacks its rows
    void onClick() override;                              // shows that it is chosen, and tells the list

    Callback<void(GridListItem&)> clickItemCallBack; // the list's own

protected:
    int itemWidth = 0; // of the highlight
    int itemHeight = 60;

private:
    Ref<DataGridRowBase> data_;
};
