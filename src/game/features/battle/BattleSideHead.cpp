/*
 * Shows one of the two players: the head in its frame, name and level beside it, first value and
 * encouragement below. The constructor builds the parts with the styles of its side. setSide()
 * first fills the texts and only then places them, since every position follows from measured
 * sizes, and finally draws the dark ground behind them.
 */
#include "game/features/battle/BattleSideHead.h"

#include "core/config/FontSizes.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"

#include <algorithm>

BattleSideHead::BattleSideHead(Side side) : side_(side), head_(make<LoadImage>()) {
    add(ground_);
    head_->setPosition(4, 4);
    add(head_);
    add(make<SkinBitmap>("component_grid_border88"));
    const auto addText = [&](BaseTextField& text, const std::string& part, int size) {
        // The enum value ends the name: LEFT gives "BattleHead_name_0", RIGHT "BattleHead_name_1".
        const std::string style = "BattleHead_" + part + "_" + std::to_string(side);
        text.setStyleName(style);
        text.setDefaultFormat(BaseTextField::getTextFormat(size, ResourceStore::getStyle(style).textColor()));
        add(&text);
    };
    addText(*name_, "name", FontSizes::FONT_SIZE_BIG);
    addText(*level_, "level", FontSizes::FONT_SIZE_NORMAL);
    addText(*hearten_, "hearten", FontSizes::FONT_SIZE_NORMAL);
    addText(*battVal_, "battVal", FontSizes::FONT_SIZE_NORMAL);
}

void BattleSideHead::setSide(const BattleSideRecord& record, int firstBattleValue) {
    const double size = ground_->width();
    // The size is set when the picture has arrived. The head keeps the same margin on all four
    // sides: at position 4 on a ground 88 wide it becomes 80 wide.
    head_->load(ResourcePaths::getNpcBigHeadIcon(record.sideHead),
                {this, [this, size] { head_->setSize(size - 2 * head_->x(), size - 2 * head_->y()); }});
    constexpr double MOST_WIDTH = 300; // the title of the battle stands between both names
    name_->fitText(record.sideName, MOST_WIDTH);
    level_->fitText(ResourceStore::getLang("battle_headUI_level", {record.level}));
    hearten_->fitText(ResourceStore::getLang("battle_headUI_hearten", {record.hearten}));
    battVal_->fitText(ResourceStore::getLang("battle_headUI_first_batt_val", {firstBattleValue}));

    constexpr double MARGIN = 30, TOP = 45, BELOW_BANNER = 12;
    // On the left the texts begin 5 beyond the ground. On the right they stand before it, and the
    // wider one decides where both begin: with widths of 120 and 60 both start at -120, so the
    // name ends at the edge of the ground.
    const double beside = side_ == LEFT ? size + 5 : -std::max(name_->width(), level_->width());
    name_->setPosition(beside, BELOW_BANNER);
    level_->setPosition(beside, BELOW_BANNER + name_->height());
    battVal_->setY(size);
    hearten_->setY(battVal_->y() + battVal_->height());
    // Cleared first, because the same head serves many battles and the old shades would remain
    // under the new ones.
    drawing().clear().fill(0x140906, 0.45); // pale skies would swallow the texts
    shade(*name_, *level_);
    shade(*battVal_, *hearten_);
    // Mirrored on the right: the right edge of the ground is MARGIN away from the edge of the
    // window.
    setPosition(side_ == LEFT ? MARGIN : StageLayers::WIN_WIDTH - MARGIN - size, TOP);
}

// Draws with the fill that is set at the moment, so fill() must come before it. The shade spans
// the wider of both lines plus SPACE at either end, and goes from the top of the upper line to the
// bottom of the lower.
void BattleSideHead::shade(const DisplayObject& upper, const DisplayObject& lower) {
    constexpr double SPACE = 4;
    const double left = std::min(upper.x(), lower.x()) - SPACE;
    const double right = std::max(upper.x() + upper.width(), lower.x() + lower.width()) + SPACE;
    drawing().roundRect({left, upper.y(), right - left, lower.y() + lower.height() - upper.y()}, 5);
}
