/*
 * Shows one countdown at the place that its style gives, and lets CdQueueItem handle taps and long
 * presses only for INTERCEPT; for CONVOY both do nothing.
 */
#include "game/features/convoy/ConvoyCdItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"

ConvoyCdItem::ConvoyCdItem(Kind kind, const std::string& styleName) : kind_(kind) {
    timeField->setStyleName("cdQueueItemName_other");
    const StyleRecord style = ResourceStore::getStyle(styleName);
    setPosition(style.x, style.y);
}

void ConvoyCdItem::askQuickCd() {
    if (kind_ == INTERCEPT)
        CdQueueItem::askQuickCd();
}

void ConvoyCdItem::showLongPressTip() {
    if (kind_ == INTERCEPT)
        CdQueueItem::showLongPressTip();
}

// The flag is ignored, since the wording depends on the kind alone.
void ConvoyCdItem::updateTimeText(bool) {
    timeField->fitText(ResourceStore::getLang(kind_ == CONVOY ? "convoycd" : "convoyinterceptcd", {timeLeftText()}));
    narrow(*timeField, ResourceStore::getStyle("cdQueueItemName_other").w);
}
