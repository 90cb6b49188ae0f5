/*
 * Keeps a pair of tips, one for the held item and one for what the selected general wears in the
 * same position. show() looks for the worn piece, places both tips and then fills them; hide()
 * spares a pinned tip, while stillHide() closes that too. Hiding, or asking whether a tip is up,
 * first checks that the pair has been made at all.
 */
#include "game/widgets/ItemTipManager.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/OnePerStage.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/items/ItemTypes.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/Stage.h"

namespace {

constexpr int TOP = 60;

// The tip of the held item, and that of what is worn in its place.
struct Tips : Object {
    Tips() {
        // Hears each touch of the stage, so the flag, which show() sets anew every time, has to
        // keep it from hiding a tip that a finger holds.
        StageLayers::stage->pointerDown.add({this, [this] {
                                                 if (isFromChat)
                                                     ItemTipManager::hide();
                                             }});
    }

    bool isFromChat = false; // no finger holds it and no button closes it, so it goes with the next touch
    const Ref<ItemTipView> item = make<ItemTipView>();
    const Ref<ItemTipView> worn = make<ItemTipView>(ResourceStore::getLang("nowEquip"));
};

OnePerStage<Tips> tips;

int positionOf(const ItemTemplateRecord& kind) {
    return toInt(ItemTemplateRecord::getSpecProByKey(&kind, GamePropertyKeys::EQUIP_POSITION));
}

// Null for whatever is not EQUIP, if the item's template is not at hand, and if nothing known is
// worn in that position. A worn piece without a template is passed over.
Ref<ItemInstanceRecord> wornInPlaceOf(const ItemInstanceRecord& item) {
    const Ref<ItemTemplateRecord> kind = controllers().item().getItemTemplate(item.templateId);
    if (!kind || kind->type != ItemTypes::EQUIP)
        return nullptr;
    for (const Ref<ItemInstanceRecord>& worn :
         controllers().item().getBagItems(BagPackIds::PET_EQUIP, controllers().pet().selectedPetId)) {
        const Ref<ItemTemplateRecord> wornKind = controllers().item().getItemTemplate(worn->templateId);
        if (wornKind && positionOf(*wornKind) == positionOf(*kind))
            return worn;
    }
    return nullptr;
}

// In the half of the window where the finger is not. Two tips fill it from the edge; one stands at the middle.
void place(bool isCompared) {
    // With a window 1000 wide, tips 400 wide and the finger at 700, the worn tip goes to 0 and the
    // item's to 400, or to 100 if it is alone. With the finger at 200 they go to 600 and 200, or
    // the lone one to 500.
    const double middle = StageLayers::WIN_WIDTH / 2;
    const double width = ItemTipView::TIP_WIDTH;
    const bool isLeft = StageLayers::rootLayout->pointer().x + 16 >= middle;
    const double edge = isLeft ? 0 : StageLayers::WIN_WIDTH - width;
    tips->worn->setPosition(edge, TOP);
    tips->item->setPosition(isCompared ? (isLeft ? width : edge - width) : (isLeft ? middle - width : middle), TOP);
}

} // namespace

void ItemTipManager::show(ItemInstanceRecord* item, int bagId, const std::string& ownerName) {
    const Ref<ItemInstanceRecord> worn = bagId == BagPackIds::PRIM ? wornInPlaceOf(*item) : nullptr;
    place(bool(worn));
    tips->isFromChat = bagId == ItemTypes::CHAT;
    tips->item->show(item, bagId, ownerName);
    // The worn tip may still be up from the item before, so it is hidden when there is nothing to
    // compare.
    if (worn)
        tips->worn->show(worn, BagPackIds::NONE);
    else
        tips->worn->hide();
}

void ItemTipManager::hide() {
    if (isShowing() && !tips->item->pinned())
        stillHide();
}

void ItemTipManager::stillHide() {
    if (!tips.isMade())
        return;
    tips->item->hide();
    tips->worn->hide();
}

bool ItemTipManager::isShowing() {
    return tips.isMade() && tips->item->parent();
}
