/*
 * Shows name and level on one plate, both through showText, which shortens, narrows and centres a
 * text. A tap leads to the role window at its info page.
 */
#include "game/features/player/MoneyBarNameItem.h"

#include "core/ui/txt/NarrowText.h"
#include "game/config/PanelIds.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr double MARGIN = 12;
constexpr double SMALLEST = 0.7; // letters; what is longer still ends in "…"

} // namespace

MoneyBarNameItem::MoneyBarNameItem()
    : Button("", "main_namebtn", "main_namebtndown"), nameText_(BaseTextField::styled("main_nameTF")),
      levelText_(BaseTextField::styled("main_levelTF")) {
    add(nameText_);
    add(levelText_);
}

// The order matters: cut first, then narrow, then centre by the final width. On a plate 152 wide
// the room is 140, so fitText gets 140 / 0.7 = 200, and a text of 200 is then narrowed to 140.
void MoneyBarNameItem::showText(BaseTextField& field, const std::string& text) const {
    const double room = image->width() - MARGIN;
    field.fitText(text, room / SMALLEST);
    narrow(field, room);
    field.setX((image->width() - field.width()) / 2);
}

void MoneyBarNameItem::clear() {
    showText(*nameText_, "");
    showText(*levelText_, "");
}

void MoneyBarNameItem::onClick() {
    views().role().showPage(PanelIds::ROLE_INFO_BOX);
}
