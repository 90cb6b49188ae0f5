/*
 * Lays a background as wide as the window across the middle of the screen, with an exit button at
 * its right end. Showing it brings it to the front of the prompt layer and dims the window around
 * it; the button goes through close to hide, which subclasses can override separately.
 */
#include "core/ui/core/PromptPopup.h"

#include "core/ui/core/Button.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/DisplayUtil.h"

PromptPopup::PromptPopup()
    : bgImage(make<SkinBitmap>("alert_bg")),
      exitBtn(make<Button>("", "component_close_btn_down", "component_close_btn_up")) {
    bgImage->setWidth(StageLayers::WIN_WIDTH);
    add(bgImage);
    ScreenAlign::alginScreenCenter(this);
    exitBtn->clickCallBack = {this, &PromptPopup::close};
    exitBtn->setPosition(StageLayers::WIN_WIDTH - exitBtn->width() - 5, 5);
    add(exitBtn);
}

void PromptPopup::show() {
    DisplayUtil::bringToFront(&StageLayers::prompt(), this);
    PopupMenu::hide(); // a menu would stand above it
    const Rect window = StageLayers::window();
    // The drawing uses the popup's own coordinates: a band 300 high in a window of 640 needs the
    // rectangle to start at -170.
    DisplayUtil::drawRect(
        this, window.moved((bgImage->width() - window.width) / 2, (bgImage->height() - window.height) / 2), 0.8);
}

void PromptPopup::hide() {
    removeFromParent();
}

void PromptPopup::close() {
    hide();
}
