#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/datagrid/DataGridRowBase.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class SkinBitmap;

// A row of a GridList. A subclass builds its content in its constructor and fills it in `setData`. A tap on the row, or
// on a button in it, counts only when the row still shows what it did when the finger came down.
//
//   GuildRow::GuildRow() : GridListItem(650, 60) { add(name_); add(applyButton_); }
//   void GuildRow::setSelected(bool selected) {
//       GridListItem::setSelected(selected);
//       applyButton_->setVisible(selected);
//   }
class GridListItem : public Sprite, public IClickable, public IDragScrollSurface {
public:
    // For rows that all have this size. The whole of such a row takes taps. The list makes no more of them than can be
    // seen and fills them again and again, so whatever a row shows belongs into `setData` and `setSelected`.
    GridListItem(int width, int height);
    GridListItem() = default; // for a row that is as high as its content, draws its own ground, and names its size

    virtual void setData(const Ref<DataGridRowBase>& data) { data_ = data; } // none when the row is put away
    DataGridRowBase* data() const { return data_; }
    // Lights the row up. The list calls it for the row that is chosen and the one that no longer is, and for each row
    // that it has just filled.
    virtual void setSelected(bool selected);

    int fixedHeight() const { return fixedHeight_; }      // 0 for a row that is as high as its content
    virtual double rowHeight() const { return height(); } // the list stacks rows by this height
    // Tells the list, which chooses the row and calls its owner. An override that calls this one need not call back.
    void onClick() override;

    Callback<void(GridListItem&)> clickItemCallBack; // the list's own

protected:
    void handlePointer(const PointerEvent& event) override;

    int itemWidth = 0; // width of the light
    int itemHeight = 60;

private:
    int fixedHeight_ = 0;
    Ref<DataGridRowBase> data_;
    Ref<DataGridRowBase> pressedData_; // what the row showed when the finger came down
    Ref<SkinBitmap> light_;            // made when the row is chosen for the first time
};
