/*
 * Opens the window of the VIP levels unless the platform has them closed, and onShow hands it the
 * player's current level and experience, of which no copy is kept here.
 */
#include "game/features/vip/VipPanel.h"

#include "game/features/player/PlayerPropertyController.h"
#include "game/features/vip/VipPrivilegeWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "mobile/MobilePlatformUtils.h"

using Keys = GamePropertyKeys;

VipPanel::VipPanel() : window_(own<VipPrivilegeWindow>()) {}

void VipPanel::show() {
    if (!MobilePlatformUtils::VIP_CLOSE())
        WindowView::show();
}

void VipPanel::onShow() {
    const PropertyMap& player = controllers().playerProps().playerPropMap;
    window_->setVipInfo(player[Keys::VIP_EXP].toInt(), player[Keys::VIP_LEVELUP_EXP].toInt(),
                        player[Keys::VIP_LEVEL].toInt());
}
