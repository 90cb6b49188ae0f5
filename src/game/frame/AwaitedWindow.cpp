#include "game/frame/AwaitedWindow.h"

#include "core/ui/core/BasePanel.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/frame/ViewManager.h"

void AwaitedWindow::ask() {
    isAsked_ = true;
    window_ = StageLayers::panel().openedLast();
    scene_ = views().curSceneType;
}

bool AwaitedWindow::isStillWanted() {
    const BasePanel* open = StageLayers::panel().openedLast(); // many a window closes itself with the request
    return std::exchange(isAsked_, false) && scene_ == views().curSceneType && (!open || open == window_.get());
}

bool AwaitedWindow::isFree(const IView* view) {
    const BasePanel* closed = StageLayers::panel().justClosed();
    return !StageLayers::panel().openedLast() && !(view && closed && closed->ownerView() == view);
}
