/*
 * Draws a window of fixed size in the middle of the screen and dims the rest, and hides itself
 * when a tap falls outside its rectangle.
 */
#include "core/ui/core/SmallWindowPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"

SmallWindowPanel::SmallWindowPanel() {
    modal = false; // a small window darkens the screen itself, on all devices
    bgImage->drawing().fill(ResourceStore::getImgData("component_bg_samllPanelBg")).rect({0, 0, WIDHTH, HEIGHT});
    add(bgImage);
    ScreenAlign::alginScreenCenter(this);
    // Comes after the centring, because moving the window by -x and -y cancels the panel's own
    // position.
    DisplayUtil::drawRect(this, StageLayers::window().moved(-x(), -y()), 0.8);
}

void SmallWindowPanel::onClick() {
    const Point at = pointer();
    // The edge counts as inside: x = 400 keeps the panel open.
    if (at.x < 0 || at.y < 0 || at.x > WIDHTH || at.y > HEIGHT)
        hide();
}
