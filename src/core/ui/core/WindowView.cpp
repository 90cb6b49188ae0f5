/*
 * Ties the subscriptions in `heard` to the time the window is open.
 */
#include "core/ui/core/WindowView.h"

void WindowView::take(const Ref<BasePanel>& window) {
    owned_ = window;
    owned_->setOwnerView(this);
    owned_->closed = {this, &WindowView::onWindowClosed};
}

void WindowView::show() {
    if (!owned_)
        makeWindow();
    owned_->show();
    // An open window can be shown again; without this, `onShow` would add its subscriptions a
    // second time.
    heard.clear();
    onShow();
}

void WindowView::close() {
    if (isOpen()) // windows without an id of their own share one
        owned_->hide();
}

void WindowView::onWindowClosed() {
    heard.clear();
    onClose();
}
