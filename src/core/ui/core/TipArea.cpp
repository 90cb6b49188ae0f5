/*
 * Answers a long press with the owner's callback or, without one, the tooltip. Start and end
 * choose separately, so setting one callback does not replace the other.
 */
#include "core/ui/core/TipArea.h"

#include "core/ui/core/ToolTip.h"

TipArea::TipArea(DisplayObject* content) {
    if (content)
        add(content);
}

void TipArea::showLongPressTip() {
    if (overCallBack)
        overCallBack();
    else if (!tip.empty())
        ToolTip::show(tip);
}

void TipArea::hideLongPressTip() {
    if (outCallBack)
        outCallBack();
    else if (!tip.empty())
        ToolTip::hide();
}
