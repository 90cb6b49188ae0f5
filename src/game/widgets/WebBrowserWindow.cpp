#include "game/widgets/WebBrowserWindow.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/PanelIds.h"
#include "runtime/app/Device.h"

WebBrowserWindow::WebBrowserWindow() {
    panelId = PanelIds::WEB_BROWSER;
    setPageTitle("");
    web_->navigating.add({this, &WebBrowserWindow::onNavigation});
}

void WebBrowserWindow::openPage(const std::string& url, int tabIndex,
                                const WebBrowserPanel::LocationHandler& onLocation) {
    tabIndex_ = tabIndex;
    web_->located.clear();
    web_->located.add(onLocation);
    constexpr double MARGIN = 15;
    constexpr double TOP = 50; // the title bar
    const Point corner = toStage({MARGIN, TOP});
    web_->setPlace(
        {corner.x, corner.y, StageLayers::WIN_WIDTH_MIN - 2 * MARGIN, StageLayers::WIN_HEIGHT_MIN - TOP - MARGIN});
    web_->attach();
    isCovered_ = false;
    NotificationBus::addToFrameProcessList({this, &WebBrowserWindow::makeRoom});
    web_->load(url);
}

void WebBrowserWindow::makeRoom() {
    const bool isCovered = !MouseDispatcher::isInReach(*this);
    if (std::exchange(isCovered_, isCovered) != isCovered)
        isCovered ? web_->detach() : web_->attach();
}

void WebBrowserWindow::setPageTitle(const std::string& title) {
    setTitle(title.empty() ? ResourceStore::getLang("WebBrowserUITitle") : title);
}

void WebBrowserWindow::hide() {
    WindowPanel::hide();
    NotificationBus::removeFromFrameProcessList({this, &WebBrowserWindow::makeRoom});
    web_->located.clear();
    web_->stop();
    web_->detach();
}

void WebBrowserWindow::onNavigation(const WebView::Navigation& navigation) {
    if (tabIndex_ != WebBrowserPanel::ABOUTTAB)
        return;
    navigation.cancel = true;
    Device::instance().openUrl(navigation.url);
}
