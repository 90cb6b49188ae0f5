/*
 * Draws a button from a ground and an icon, makes it glow while a bag can be claimed, and opens or
 * closes the window of the bags at a click.
 */
#include "game/features/kits/KitsGoalItem.h"

#include "core/ui/img/SkinBitmap.h"
#include "game/features/kits/KitsPanel.h"
#include "game/features/kits/KitsRecord.h"
#include "game/frame/ViewManager.h"

KitsGoalItem::KitsGoalItem() : glow_(*this, {43, 46}) {
    const Ref<SkinBitmap> ground = make<SkinBitmap>("main_funBg");
    ground->setY(25);
    add(ground);
    const Ref<SkinBitmap> icon = make<SkinBitmap>("kits_icon");
    // Centred across the ground: 80 and 60 wide give x = 10.
    icon->setX((ground->width() - icon->width()) / 2);
    add(icon);
}

void KitsGoalItem::showStatus(int status) {
    if (status >= KitsStatus::KITSING && status <= KitsStatus::GETEDAWARD)
        glow_.show(status == KitsStatus::KITSCOMPLETE);
}

void KitsGoalItem::onClick() {
    views().kits().toggle();
}
