#include "game/features/hud/TopMenuButton.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/hud/TopFunctionButton.h"

namespace {

constexpr const char *SKIN = "topbar_btn";
constexpr int REACH = 60;  // a finger may pull it from so far below,
constexpr int ASIDE = 90;  // but not at the right, where other things hang
constexpr int BORDER = 20; // at its upper and lower edge, where taps do not count
constexpr int CORDS = 10;
constexpr int SHORTCUT_Y = 32;
constexpr int ARROW_Y = 110;

} // namespace

TopMenuButton::TopMenuButton() : Button("", SKIN, SKIN), skinWidth_(image->width()), skinHeight_(image->height()) {
    DisplayUtil::drawHitByRect(this, {0, 0, skinWidth_ - ASIDE, skinHeight_ + REACH});
    add(shortcuts_);
    showArrow();
}

double TopMenuButton::height() const {
    return skinHeight_ + CORDS;
}

void TopMenuButton::showArrow() {
    if (!arrow_) {
        arrow_ = Effect::fetch();
        arrow_->load(ResourcePaths::SCROLL_ARROW);
        arrow_->setPosition(skinWidth_ / 2, ARROW_Y);
        add(arrow_);
    }
    arrow_->play();
}

void TopMenuButton::setShortcuts(const std::vector<Ref<TopFunctionButton>> &buttons) {
    shortcuts_->removeAll();
    const double place = skinWidth_ / 2;
    for (const Ref<TopFunctionButton> &button : buttons) {
        button->setPosition(shortcuts_->childCount() * place + (place - button->width()) / 2, SHORTCUT_Y);
        shortcuts_->add(button);
    }
}

void TopMenuButton::onClick() {
    const double y = pointer().y;
    if (y >= BORDER && y <= skinHeight_ - BORDER)
        Button::onClick();
    else
        MouseDispatcher::hold = false; // the tap is for what lies behind
}
