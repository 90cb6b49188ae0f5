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
    // All rows of the list are that large, and take taps on the whole of it. The list then makes no more of them than
    // can be seen: whatever a row shows belongs into `setData` and `setSelected`.
    GridListItem(int width, int height);
    GridListItem() = default; // for a row that is as high as its content, draws its own ground, and names its size

    virtual void setData(const Ref<DataGridRowBase>& data) { data_ = data; } // none when the row is put away
    DataGridRowBase* data() const { return data_; }
    // Lights the row up. The list calls it for the row that is chosen and the one that no longer is, and for each row
    // that it has just filled.
    virtual void setSelected(bool selected);

    int fixedHeight() const { return fixedHeight_; }      // 0 for a row that is as high as its content
    virtual double rowHeight() const { return height(); } // of such a row, by which the list stacks them
    // Tells the list, which chooses the row and calls its owner. An override that calls this one need not call back.
    void onClick() override;

    Callback<void(GridListItem&)> clickItemCallBack; // the list's own

protected:
    void handlePointer(const PointerEvent& event) override;

    int itemWidth = 0; // of the light
    int itemHeight = 60;

private:
    int fixedHeight_ = 0;
    Ref<DataGridRowBase> data_;
    Ref<DataGridRowBase> pressedData_; // when the finger came down
    Ref<SkinBitmap> light_;            // from the first time on that it is chosen
};
