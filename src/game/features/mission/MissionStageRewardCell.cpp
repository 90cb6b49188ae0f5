/*
 * Shows a possible reward in a bag cell that cannot be dragged, and names it on a long press.
 */
#include "game/features/mission/MissionStageRewardCell.h"

#include "core/config/QualityColors.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/ToolTip.h"
#include "core/utils/Html.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

MissionStageRewardCell::MissionStageRewardCell(int index) {
    packId = BagPackIds::STAGE;
    slotIndex = index;
    dragEnabled = false;
    setState(ItemTypes::OPEN);
}

void MissionStageRewardCell::setKind(int templateId) {
    if (templateId <= 0)
        return setData(nullptr);
    // The cell draws item instances, so a bare template id is wrapped in one that carries just the
    // kind and the place of this cell.
    const Ref<ItemInstanceRecord> item = make<ItemInstanceRecord>();
    item->templateId = templateId;
    item->index = slotIndex;
    item->bagId = packId;
    setData(item);
}

void MissionStageRewardCell::showLongPressTip() {
    // The border comes before the test, so an empty cell is marked too, but gets no tip.
    add(SkinResources::selectBorder88);
    if (!itemData)
        return;
    if (const Ref<ItemTemplateRecord> kind = controllers().item().getItemTemplate(itemData->templateId))
        ToolTip::showPos(Html::coloured(Html::plain(kind->name), QualityColors::getColorByType(kind->color)), this);
}
