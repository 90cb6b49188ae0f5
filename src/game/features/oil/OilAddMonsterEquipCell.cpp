/*
 * Draws one piece of equipment as a framed icon with its oil level and name. The constructor
 * builds the fixed parts, setData() fills them from a piece, and setChosen() changes only the glow
 * of the border.
 */
#include "game/features/oil/OilAddMonsterEquipCell.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"

OilAddMonsterEquipCell::OilAddMonsterEquipCell()
    : icon_(make<LoadImage>()), border_(make<SkinBitmap>("component_grid_border88")),
      stars_(BaseTextField::styled("EquipItem_starText")), title_(BaseTextField::styled("EquipItem_title")) {
    // The pointer passes through the children, so a tap anywhere reaches the cell itself.
    setChildrenTakePointer(false);
    // Later children lie above earlier ones: ground, icon, border, star and then the texts.
    add(make<SkinBitmap>("component_grid_bg88"));
    add(icon_);
    add(border_);
    add(make<SkinBitmap>("draug_star", "addMonster_Dp_starImg"));
    add(stars_);
    add(title_);
}

void OilAddMonsterEquipCell::setData(const OilEquipSlotData& piece) {
    data_ = piece;
    icon_->load(ResourcePaths::getItemIcon(piece.kind->icon), {}, LoadConstants::ITEM_PRIORITY);
    stars_->fitText("× " + std::to_string(piece.oilLevel));
    title_->setTextColor(QualityColors::getColorByType(piece.kind->color));
    title_->fitText(piece.equipName);
    // Centred after the text is set, since the name decides the width.
    centre(*title_, *border_);
}

void OilAddMonsterEquipCell::setChosen(bool chosen) {
    ColorStateFilters::setGlow(border_, chosen);
}
