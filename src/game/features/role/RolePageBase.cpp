#include "game/features/role/RolePageBase.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ViewManager.h"

RolePageBase::RolePageBase() {
    const StyleRecord ground = ResourceStore::getStyle("roleinfo_frame");
    SkinResources::drawByScaleBitmap("component_bg_embed", drawing(), ground.w, ground.h);
}

void RolePageBase::open() {
    heard.clear();
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &RolePageBase::applyRights});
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

Ref<BaseTextField> RolePageBase::addText(const std::string& styleName, const std::string& key) {
    const auto text = make<StyledLabel>(key, styleName);
    add(text);
    return text;
}

Ref<Button> RolePageBase::addButton(const std::string& styleName, const std::string& key,
                                    const Callback<void()>& tapped, const std::string& up, const std::string& down) {
    const auto button = make<Button>(key.empty() ? "" : ResourceStore::getLang(key), up, down);
    button->setStyleName(styleName);
    button->clickCallBack = {this, [tapped](Button&) { tapped(); }};
    add(button);
    return button;
}

void RolePageBase::addBackButton() {
    addButton("prop2_backBtn", "", {this, [] { role().turnTo(PanelIds::ROLE_BAG_BOX); }}, "component_btn_return",
              "component_btn_return");
}
