#include "game/boot/ServerSelectView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/ServerListItem.h"

namespace {

constexpr int AREA_HEIGHT = 70;
constexpr int SERVER_HEIGHT = 60;

Ref<ServerListItem> addItem(ScrollList& list, const Xml& entry, const std::string& skin,
                            const ServerListItem::Tap& tap) {
    const Ref<ServerListItem> item = make<ServerListItem>(tap, skin);
    item->setData(entry.attribute("name"));
    list.addListItem(item);
    return item;
}

} // namespace

ServerSelectView::ServerSelectView()
    : areaLayer(make<ScrollList>("mobile_r1", this)), serverLayer(make<ScrollList>("mobile_r2", this)),
      overBorder1(make<SkinBitmap>("bg_area_up")), overBorder2(make<SkinBitmap>("bg_server_up")) {
    addAt(make<SkinBitmap>("bg_bottom_no", "mobile_LoginRender_bottomno"), 0);
    okButton = createButton(ResourceStore::getLang("mobile_ok"), "mobile_selectOk", {this, &ServerSelectView::onOk},
                            ALTERNATIVE);
    returnBtn = createButton(ResourceStore::getLang("mobile_return"), "mobile_selectReturn",
                             {this, &ServerSelectView::backToLogin});
}

void ServerSelectView::setRegionList(const std::vector<Xml>& entries, const std::string& selectedName) {
    areaLayer->clearList();
    for (const Xml& entry : entries) {
        const Ref<ServerListItem> item = addItem(*areaLayer, entry, "bg_area_down", {this, &ServerSelectView::onArea});
        if (item->data() == selectedName)
            item->showBorder(*overBorder1);
    }
    areaLayer->layoutRows(AREA_HEIGHT);
}

void ServerSelectView::setServerList(const std::vector<Xml>& entries, const std::string& selectedName) {
    serverLayer->clearList();
    for (const Xml& entry : entries) {
        const Ref<ServerListItem> item =
            addItem(*serverLayer, entry, "bg_server_down", {this, &ServerSelectView::onServer});
        if (item->data() == selectedName || entry.attribute("default") == "1")
            item->showBorder(*overBorder2);
    }
    serverLayer->layoutRows(SERVER_HEIGHT);
}

void ServerSelectView::hideServerReturn() {
    returnBtn->removeFromParent();
}

void ServerSelectView::onArea(ServerListItem& item) {
    serverLayer->clearList();
    item.showBorder(*overBorder1);
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_SELECTEDAREA,
                                      item.data());
}

void ServerSelectView::onServer(ServerListItem& item) {
    item.showBorder(*overBorder2);
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_SELECTEDSERVER,
                                      item.data());
}

void ServerSelectView::onOk() {
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_CONFIRMSERVER);
}
