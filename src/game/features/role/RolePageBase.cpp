/*
 * Gives each page its ground and its life cycle: open subscribes, applies rights and fills the
 * page, and close undoes this.
 */
#include "game/features/role/RolePageBase.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "game/config/PanelIds.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"

RolePageBase::RolePageBase() {
    const StyleRecord ground = ResourceStore::getStyle("roleinfo_frame");
    SkinResources::drawByScaleBitmap("component_bg_embed", drawing(), ground.w, ground.h);
}

void RolePageBase::open() {
    // Keeps a repeated open from subscribing applyRights twice.
    heard.clear();
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &RolePageBase::applyRights});
    // Called directly too, since rights may have changed while the page was not listening.
    applyRights();
    onShow();
}

void RolePageBase::close() {
    heard.clear();
    onClose();
}

RolePanel& RolePageBase::role() {
    return views().role();
}

void RolePageBase::addBackButton() {
    addButton(
        *this, "prop2_backBtn", "", [] { role().turnTo(PanelIds::ROLE_BAG_BOX); }, ButtonLook::RETURN);
}
