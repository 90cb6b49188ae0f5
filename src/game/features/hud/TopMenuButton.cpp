#include "game/features/hud/TopMenuButton.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/hud/TopFunctionButton.h"

namespace {

constexpr const char* SKIN = "topbar_btn";
constexpr int REACH = 60;   // so far below the handle can a finger pull it
constexpr int ASIDE = 90;   // at its right there is no such reach, since other things hang there
constexpr int TAP_TOP = 20; // taps further up do not count
constexpr int CORDS = 30;   // the cords at the lower end, where taps do not count
constexpr int KNOT = 5;     // the ends of the cords, which the next thing hides
constexpr int SHORTCUT_Y = 32;
constexpr int ARROW_Y = 110;
constexpr int ARROW_Y_UP = 100;

} // namespace

TopMenuButton::TopMenuButton() : Button("", SKIN, SKIN), skinWidth_(image->width()), skinHeight_(image->height()) {
    DisplayUtil::drawHitByRect(this, {0, 0, skinWidth_ - ASIDE, skinHeight_ + REACH});
    add(shortcuts_);
    showArrow();
}

double TopMenuButton::height() const {
    return skinHeight_ - KNOT;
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

void TopMenuButton::pointArrow(bool up) {
    arrow_->setRotation(up ? 180 : 0);
    arrow_->setY(up ? ARROW_Y_UP : ARROW_Y);
}

void TopMenuButton::setShortcuts(const std::vector<Ref<TopFunctionButton>>& buttons) {
    shortcuts_->removeAll();
    const double place = skinWidth_ / 2;
    for (const Ref<TopFunctionButton>& button : buttons) {
        button->setPosition(shortcuts_->childCount() * place + (place - button->width()) / 2, SHORTCUT_Y);
        shortcuts_->add(button);
    }
}

void TopMenuButton::onClick() {
    const double y = pointer().y;
    if (y >= TAP_TOP && y <= skinHeight_ - CORDS)
        Button::onClick();
    else
        MouseDispatcher::hold = false; // the tap is for what lies behind
}
