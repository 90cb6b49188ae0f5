#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/data/ItemInstanceRecord.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <map>
#include <vector>

class BaseTextField;
class DraugEquipSlot;
class ItemCell;
class LoadImage;

// A general's weapon with its six places for draugs, three on either side of a painting. Each draug in the weapon adds
// something to the painting.
class DraugEquipBoard : public Sprite, public IMouseBlocker, public IPressable {
public:
    using Draugs = std::vector<Ref<ItemInstanceRecord>>;
    // Asks for a move between two slots, where -1 is any free slot.
    using Put = Callback<void(int fromBag, int fromIndex, int toBag, int toIndex)>;

    DraugEquipBoard();

    void showEquipment(const Draugs& draugs, const std::string& nameHtml, const std::string& job);
    void showNoEquipment();                                // the general has no weapon
    void updateCell(const Ref<ItemInstanceRecord>& draug); // a draug that has come to the weapon, or has changed
    void removeCell(int slotIndex);
    void refreshSelectable(); // opens the places to which the player has a right
    void clear();

    Put putCallBack;

    void onPress() override;
    bool pressEnabled() override { return true; }

private:
    DraugEquipSlot* slotFor(const ItemInstanceRecord& draug) const;
    void onDoubleTap(ItemCell& cell);
    void onCellDrop(ItemCell& target, ItemCell& dragged);
    void playEffect(int position);
    void addLayer(int position, bool fades);
    void removeLayer(int position);

    const Ref<Sprite> effectArea_ = make<Sprite>(); // the painting, and the effects on it
    const Ref<Sprite> equipArea_ = make<Sprite>();
    const Ref<BaseTextField> name_, noEquip_;
    std::vector<Ref<DraugEquipSlot>> slots_;
    std::map<int, Ref<LoadImage>> layers_; // the parts of the painting, by position; 0 is the weapon itself
    std::string job_;                      // the job whose weapon is painted; empty when there is none
};
