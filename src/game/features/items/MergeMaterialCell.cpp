/*
 * Shows a material as an ordinary item cell, around an item made here that carries nothing but the
 * kind. setMaterial counts what the player has, and from that one count come both the text on the
 * cell and isMissing. The tip is built afresh from source_ at each long press.
 */
#include "game/features/items/MergeMaterialCell.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/features/items/ItemBagController.h"
#include "game/frame/ControllerRegistry.h"

void MergeMaterialCell::setMaterial(const Ref<ItemSourceRecord>& source, const Long64& ownerId) {
    source_ = source;
    // Reset before the early return, so that an emptied cell does not go on reporting a missing
    // material.
    isMissing_ = false;
    if (!source)
        return setData(nullptr);
    const auto item = make<ItemInstanceRecord>();
    item->templateId = source->templateId;
    setData(item);
    const int has = controllers().item().getItemCount(source->templateId, source->needCount, ownerId);
    isMissing_ = has < source->needCount;
    // With 3 of 5 the text is "3/5" in white and the material is missing; with 5 of 5 it is "5/5"
    // in green.
    showCountText(Html::coloured(std::to_string(has) + "/" + std::to_string(source->needCount),
                                 isMissing_ ? QualityColors::WHITE : QualityColors::GREEN,
                                 FontSizes::FONT_SIZE_SMALLL));
}

void MergeMaterialCell::showLongPressTip() {
    DisplayUtil::bringToFront(this, selectBorder);
    ToolTip::show(buildTipText());
}

std::string MergeMaterialCell::buildTipText() const {
    if (!source_)
        return "";
    return Html::coloured(Html::plain(source_->name), QualityColors::getColorByType(source_->color)) + "<br>" +
           Html::plain(source_->sourceName) + ResourceStore::getLang("dropout") + "<br>" +
           Html::coloured(ResourceStore::getLang("autoroadtip"), QualityColors::GRAY);
}
