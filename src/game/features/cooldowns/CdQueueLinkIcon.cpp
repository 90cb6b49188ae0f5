/*
 * Shows a sign whose type fixes its first icon and is sent along with each tap. The state is kept
 * for whoever asks and picks the tint, but does not itself show or hide the sprite.
 */
#include "game/features/cooldowns/CdQueueLinkIcon.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/cooldowns/CdQueueTypes.h"

namespace {

const char* iconOf(int rightId) {
    switch (rightId) {
    case FunctionRightIds::STRENTHEN:
        return "main_qiang";
    case FunctionRightIds::TALENT:
        return "main_qi";
    case FunctionRightIds::BEAUTY:
        return "main_mei";
    case FunctionRightIds::LANDOWNER:
        return "main_dou";
    }
    return "";
}

} // namespace

CdQueueLinkIcon::CdQueueLinkIcon(int rightId) : type_(rightId), icon_(make<SkinBitmap>(iconOf(rightId))) {
    add(make<SkinBitmap>("main_green"));
    add(icon_);
}

void CdQueueLinkIcon::setState(int state) {
    // Indexed by State, so the order must follow the enum; HIDDEN and CALM both have no tint.
    static constexpr uint32_t TINTS[] = {0, 0, CdQueueTypes::LOCKED_TINT, CdQueueTypes::COOLING_TINT};
    state_ = state;
    // The check keeps the index within the table. For HIDDEN the icon's colour is left as it is.
    if (state > HIDDEN && state <= RED)
        ColorStateFilters::applyColor(icon_, TINTS[state]);
}

void CdQueueLinkIcon::setIconName(const std::string& skin) {
    icon_->setBg(skin);
}

void CdQueueLinkIcon::clear() {
    removeFromParent();
    setState(HIDDEN);
    // setIconName may have put another picture here, so the one that belongs to the type is
    // fetched again.
    setIconName(iconOf(type_));
    content.clear();
}

void CdQueueLinkIcon::onClick() {
    NotificationBus::sendNotification(NotificationIds::LEFTQUEUE_LINK, type_);
}

void CdQueueLinkIcon::showLongPressTip() {
    if (!content.empty())
        ToolTip::show(content);
}

void CdQueueLinkIcon::hideLongPressTip() {
    ToolTip::hide();
}
