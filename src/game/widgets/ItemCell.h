#pragma once
#include "core/interactive/DragSource.h"
#include "game/data/ItemInstanceRecord.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemTypes.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/Sprite.h"

class BaseTextField;
class LoadImage;
class SkinBitmap;
struct ItemTemplateRecord;

// The square that shows an item wherever items are: its icon, how many there are, and what keeps the player from using
// it. It can be tapped, and dragged onto other cells; what that does is up to the owner.
//
//   cell->packId = BagPackIds::STORE;
//   cell->slotIndex = 4;
//   cell->setState(ItemTypes::OPEN);
//   cell->setTakesDoubleTap(true); // or `doubleClickFun` is never called
//   cell->doubleClickFun = {this, &StorePage::onDoubleTap};
//   cell->setData(item);
class ItemCell : public Sprite,
                 public DragSource,
                 public IClickable,
                 public IDoubleClickable,
                 public ILongPressTip,
                 public IDragScrollSurface {
public:
    ItemCell();

    int packId = BagPackIds::NONE; // the bag, and the slot in it that the cell shows
    int slotIndex = 0;
    bool dragEnabled = true;
    Callback<void(ItemCell& cell)> clickFun; // also of an empty cell
    Callback<void(ItemCell& cell)> doubleClickFun;
    Callback<void(ItemCell& target, ItemCell& dragged)> dropFun; // cells without it take nothing

    virtual void setData(ItemInstanceRecord* item); // nullptr empties the cell
    ItemInstanceRecord* data() const { return itemData; }
    int itemType() const { return itemType_; } // ItemTypes, or -1 as long as nobody knows
    // The template of the item that the cell shows now. Subclasses show more of it.
    virtual void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);

    virtual void setState(int state); // ItemTypes::OPEN or CLOSE, which shows a lock
    int state() const { return state_; }
    void setInvalid(bool invalid); // grey: the item is of no use any more
    bool invalid() const { return isInvalid_; }
    void setCount(int count); // shown from 2 on
    int count() const { return count_; }
    void updateLevel(); // the player's level has changed
    LoadImage& iconBitmap() const { return *iconImage; }

    void onClick() override;
    void doubleClick() override;
    void onPress() override;
    bool pressEnabled() override { return dragEnabled && itemData; }
    void showLongPressTip() override {}
    void hideLongPressTip() override;

protected:
    void showCountText(const std::string& html); // at the icon's lower right
    void hideCountText();
    void tapped(); // tells the owner, and nothing else
    Ref<Picture> dragPicture() override;
    void onDragBegin() override;
    void onDragOver() override;
    void onDrop() override;
    // Whether the cell still has what it had when the finger came down; the server may have changed the slot since.
    bool isAsPressed() const { return isStill(pressedItem); }
    virtual bool isStill(const ItemInstanceRecord* seen) const { return ItemInstanceRecord::isSame(itemData, seen); }

    Ref<ItemInstanceRecord> itemData;
    Ref<ItemInstanceRecord> pressedItem;
    const Ref<Bitmap> bgImage = make<Bitmap>();
    const Ref<LoadImage> iconImage;
    const Ref<SkinBitmap> skillStoneTag;
    Ref<BaseTextField> countText;
    Ref<Bitmap> selectBorder; // the one that all cells share; cells of another size have another one, or none

private:
    void templateArrived(const Ref<ItemTemplateRecord>& kind);
    void showSelectBorder();
    void showSkillStoneTag(const Ref<ItemTemplateRecord>& kind);
    void setLocked(bool locked);

    Ref<ItemInstanceRecord> tappedItem_; // what the cell showed at the last tap
    int state_ = ItemTypes::CLOSE;
    int itemType_ = -1;
    int count_ = 0;
    int needLevel_ = 0; // the level that the player needs for the item
    bool isInvalid_ = false;
};
