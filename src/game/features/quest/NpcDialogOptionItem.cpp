/*
 * Builds one row of a talk, a button picture with a title over it, and gives it a text and a
 * callback when the talk changes.
 */
#include "game/features/quest/NpcDialogOptionItem.h"

#include "core/res/SkinResources.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr int HIT_SPACE = 15; // around the row, so that a thumb finds it
constexpr double TITLE_WIDTH = 296;

} // namespace

NpcDialogOptionItem::NpcDialogOptionItem() : title_(BaseTextField::styled("NpcFunItemName")) {
    add(make<SkinBitmap>("component_btn_up7"));
    DisplayUtil::drawHitBySpace(this, HIT_SPACE);
    add(title_);
}

void NpcDialogOptionItem::setAnswer(const std::string& html, const Callback<void()>& chosen) {
    title_->singleLineHtml(html, TITLE_WIDTH);
    chosen_ = chosen;
}

void NpcDialogOptionItem::showLongPressTip() {
    // One border serves all rows, so it is placed and added anew for the row that is pressed.
    SkinResources::overBorder_quest->setPosition(0, 0);
    add(SkinResources::overBorder_quest);
}

void NpcDialogOptionItem::hideLongPressTip() {
    // Takes the shared border off whatever holds it.
    SkinResources::overBorder_quest->removeFromParent();
}
