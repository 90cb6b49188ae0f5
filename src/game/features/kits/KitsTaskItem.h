#pragma once
#include "core/ui/datagrid/GridListItem.h"
#include "game/features/kits/KitsRecord.h"

class BaseTextField;

// A bonus bag in the list, and how far the player is with it.
class KitsTaskItem : public GridListItem, public ILongPressTip {
public:
    KitsTaskItem();

    void setData(const Ref<DataGridRowBase>& data) override;
    void setSelected(bool selected) override;

    void showLongPressTip() override;
    void hideLongPressTip() override;

private:
    const Ref<SkinBitmap> selected_, held_;
    const Ref<BaseTextField> text_;
    const Ref<SkinBitmap> completeIcon_; // a tick: the player has had the items
};
