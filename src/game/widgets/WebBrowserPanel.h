#pragma once
#include "core/mvc/IView.h"
#include "runtime/base/Callback.h"

#include <string>

class WebBrowserWindow;

// Pages of the operator's web site, shown inside the game.
//
//   views().webBrowser().openPage(MobileConfig::curRegion().child("web_help").text());
//   views().webBrowser().setPageTitle(ResourceStore::getLang("url_help"));
class WebBrowserPanel : public IView {
public:
    WebBrowserPanel();

    // Opens links in the system's browser instead of following them.
    static constexpr int ABOUTTAB = 1;
    // `onLocation` hears of every page that has come, until the window closes or shows another page.
    using LocationHandler = Callback<void(const std::string& url)>;
    void openPage(const std::string& url, int tabIndex = 0, const LocationHandler& onLocation = {});
    void setPageTitle(const std::string& title = "");

    void show() override;
    void close() override;

private:
    const Ref<WebBrowserWindow> window_;
};
