/*
 * Fills two lists, regions and servers, from XML entries, and reports what the player does as
 * ACCOUNT_LOGIN_CALLBACK notifications with the kind of choice. A tap on a row also sends the
 * row's name; the confirmation sends none, so the listener has to know the choice from before.
 * Each list has a single border that moves from row to row. A tap on a region empties the server
 * list, which stays empty until setServerList is called.
 */
#include "game/boot/ServerSelectView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/ServerListItem.h"
#include "mobile/MobileConfig.h"

namespace {

constexpr int AREA_HEIGHT = 70;
constexpr int SERVER_HEIGHT = 60;

// Returns the row so that the caller can still put the border on it.
Ref<ServerListItem> addItem(ScrollList& list, const Xml& entry, const std::string& skin,
                            const ServerListItem::Tap& tap) {
    const Ref<ServerListItem> item = make<ServerListItem>(tap, skin);
    item->setData(entry.attribute("name"));
    list.addListItem(item);
    return item;
}

} // namespace

ServerSelectView::ServerSelectView()
    : areas_(make<ScrollList>("mobile_r1", this)), servers_(make<ScrollList>("mobile_r2", this)),
      areaBorder_(make<SkinBitmap>("bg_area_up")), serverBorder_(make<SkinBitmap>("bg_server_up")) {
    addAt(addImage("bg_bottom_no", "mobile_LoginRender_bottomno"), 0); // below the lists
    okButton = createButton(ResourceStore::getLang("mobile_ok"), "mobile_selectOk", {this, &ServerSelectView::onOk},
                            ALTERNATIVE);
    returnBtn_ = createButton(ResourceStore::getLang("mobile_return"), "mobile_selectReturn",
                              {this, &ServerSelectView::backToLogin});
}

void ServerSelectView::setRegionList(const std::vector<Xml>& entries, const std::string& selectedName) {
    areas_->clearList();
    for (const Xml& entry : entries) {
        const Ref<ServerListItem> item = addItem(*areas_, entry, "bg_area_down", {this, &ServerSelectView::onArea});
        // If several entries have this name, the border ends on the last of them; if none has it,
        // no new row gets the border.
        if (item->data() == selectedName)
            item->showBorder(*areaBorder_);
    }
    areas_->layoutRows(AREA_HEIGHT);
}

void ServerSelectView::setServerList(const std::vector<Xml>& entries, const std::string& selectedName) {
    servers_->clearList();
    // The entry to mark is looked up before the loop, since comparing names row by row would mark
    // nothing when selectedName is not in the list.
    const Xml marked = MobileConfig::searchItem(selectedName, entries);
    for (const Xml& entry : entries) {
        const Ref<ServerListItem> item =
            addItem(*servers_, entry, "bg_server_down", {this, &ServerSelectView::onServer});
        if (entry == marked)
            item->showBorder(*serverBorder_);
    }
    servers_->layoutRows(SERVER_HEIGHT);
}

void ServerSelectView::hideServerReturn() {
    returnBtn_->removeFromParent();
}

void ServerSelectView::onArea(ServerListItem& item) {
    // This comes before the notification: a listener may answer at once with setServerList, and
    // clearing afterwards would remove the new rows.
    servers_->clearList();
    item.showBorder(*areaBorder_);
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_SELECTEDAREA,
                                      item.data());
}

void ServerSelectView::onServer(ServerListItem& item) {
    item.showBorder(*serverBorder_);
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_SELECTEDSERVER,
                                      item.data());
}

void ServerSelectView::onOk() {
    NotificationBus::sendNotification(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_CONFIRMSERVER);
}
