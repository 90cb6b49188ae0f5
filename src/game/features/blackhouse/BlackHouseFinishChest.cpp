/*
 * Shows a chest with its label as one thing to tap, which glows during a long press and asks for
 * the reward by a notification.
 */
#include "game/features/blackhouse/BlackHouseFinishChest.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"

BlackHouseFinishChest::BlackHouseFinishChest() {
    setChildrenTakePointer(false);
    const auto chest = make<SkinBitmap>("blackhouse_box"), label = make<SkinBitmap>("blackhouse_nofinish");
    // The label stands right of the chest at half its height: 60 and 20 high give y = 20.
    label->setPosition(chest->width(), (chest->height() - label->height()) / 2);
    add(chest);
    add(label);
}

void BlackHouseFinishChest::onClick() {
    NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_GETBONUS);
}

void BlackHouseFinishChest::showLongPressTip() {
    ColorStateFilters::setGlow(this);
}

void BlackHouseFinishChest::hideLongPressTip() {
    ColorStateFilters::setGlow(this, false);
}
