#include "game/widgets/WebBrowserPanel.h"

#include "game/widgets/WebBrowserWindow.h"

WebBrowserPanel::WebBrowserPanel() : window_(make<WebBrowserWindow>()) {
    window_->setOwnerView(this);
}

void WebBrowserPanel::openPage(const std::string& url, int tabIndex, const LocationHandler& onLocation) {
    show();
    window_->openPage(url, tabIndex, onLocation);
}

void WebBrowserPanel::setPageTitle(const std::string& title) {
    window_->setPageTitle(title);
}

void WebBrowserPanel::show() {
    window_->show();
}

void WebBrowserPanel::close() {
    window_->hide();
}
