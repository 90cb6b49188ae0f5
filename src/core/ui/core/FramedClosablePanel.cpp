/*
 * Builds a window from a stretched frame and a close button, with its size and place taken from a
 * named style. Sizing, placing and closing are virtual steps, so a subclass can replace one while
 * `setStyleName` keeps their order.
 */
#include "core/ui/core/FramedClosablePanel.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/Button.h"
#include "core/utils/DisplayUtil.h"

FramedClosablePanel::FramedClosablePanel()
    : closeBtn(make<Button>("", "component_close_btn_down", "component_close_btn_up", "component_close_btn_light",
                            "component_close_btn_disable")) {
    closeBtn->clickCallBack = {this, &FramedClosablePanel::onCloseClick};
    DisplayUtil::drawHitByRect(closeBtn, {-30, -5, 80, 80});
    add(closeBtn);
}

void FramedClosablePanel::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    resizeFrame(style.w, style.h);
    // The close button has been a child since the constructor, so the frame must go beneath it.
    DisplayUtil::addBottom(this, frame);
    closeBtn->setY(10);
    updatePosition(style.x, style.y);
}

void FramedClosablePanel::resizeFrame(double w, double h) {
    // Leaves 5 px at the right: a frame of 400 and a button of 40 give x = 355.
    closeBtn->setX(w - (closeBtn->upSkin ? closeBtn->upSkin->width() : 0) - 5);
    SkinResources::drawByScaleBitmap("city_npcbg", frame->drawing(), int(w), int(h));
}

void FramedClosablePanel::updatePosition(double x, double y) {
    if (this->x() != 0 && this->y() != 0)
        setPosition(x, y);
    else
        ScreenAlign::alginScreenCenter(this);
}

void FramedClosablePanel::onCloseClick() {
    hide();
}
