#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/widgets/WebBrowserPanel.h"
#include "runtime/app/WebView.h"

// The window around the phone's own web view. A web view floats above everything, so it is hidden while a question or
// another window covers this one.
class WebBrowserWindow : public WindowPanel {
public:
    WebBrowserWindow();

    void openPage(const std::string& url, int tabIndex, const WebBrowserPanel::LocationHandler& onLocation);
    void setPageTitle(const std::string& title);
    void hide() override;

private:
    void makeRoom();
    void onNavigation(const WebView::Navigation& navigation);

    const Ref<WebView> web_ = make<WebView>();
    int tabIndex_ = 0;
    bool isCovered_ = false;
};
