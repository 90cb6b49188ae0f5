#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/display/Sprite.h"

#include <vector>

class BaseTextField;
class DraugStoneCell;
struct ItemTemplateRecord;

// One of the six places for draugs that a weapon has. It shows the draug with its name, and the draug's lines beside
// it.
class DraugEquipSlot : public Sprite, public IMouseBlocker {
public:
    explicit DraugEquipSlot(int position);

    void setItem(ItemInstanceRecord* draug); // without a draug, the place is empty
    ItemInstanceRecord* item() const;

    const int position; // 1 to 6
    const Ref<DraugStoneCell> cell;

private:
    void onTemplateLoaded(const Ref<ItemTemplateRecord>& kind);
    void lockTipCallBack();

    const Ref<Shape> plate_ = make<Shape>();
    const Ref<BaseTextField> name_;
    std::vector<Ref<BaseTextField>> lines_;
};
