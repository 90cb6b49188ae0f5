/*
 * Shows a scrolling row of heads and reports which one is tapped. showHeads() puts the strip at
 * the lower edge and lets fill() lay out the heads, while mark() selects one and scrolls to it.
 * All heads share a single select border, so marking one takes the mark from another. A tap goes
 * to the head's own callback, or to the notification bus when there is none.
 */
#include "game/widgets/HeadStrip.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

namespace {

constexpr double HEAD = 128;
constexpr double DISTANCE = 150; // from one head to the next
constexpr int ARROWS = 75;       // what the list leaves free for them, on both sides together

} // namespace

// ---- StripHead

StripHead::StripHead(const std::string& nameHtml) : image(make<LoadImage>()) {
    setChildrenTakePointer(false); // a finger may slip from the head to its name
    // The children take no pointer, so this square is what a finger hits.
    DisplayUtil::drawHitByRect(this, {0, 0, HEAD, HEAD});
    image->setStyleName("PetHead");
    add(image);
    add(make<SkinBitmap>("deploy_namebg", "PetHead.nameBg"));
    add(make<SkinBitmap>("component_grid_border128"));
    const auto name = BaseTextField::styled("PetHead.name");
    name->singleLineHtml(nameHtml, HEAD);
    name->setX((HEAD - name->width()) / 2);
    add(name);
}

void StripHead::select() {
    DisplayUtil::bringToFront(this, SkinResources::selectBorder128);
}

void StripHead::onClick() {
    // The choice is asked for at the moment of the tap; without one, the tap neither reports nor
    // marks anything.
    const Ref<Object> tapped = choice();
    if (!tapped)
        return;
    if (chosen)
        chosen(tapped);
    else
        NotificationBus::sendNotification(NotificationIds::SELECT_PET, tapped.get());
    if (parent()) // most windows hide the strip now
        select();
}

void StripHead::showLongPressTip() {
    ToolTip::show(tip());
}

void StripHead::hideLongPressTip() {
    ToolTip::hide();
}

void StripHead::destroy() {
    // The shared border may be on another head by now, and must then stay there.
    if (SkinResources::selectBorder128 && SkinResources::selectBorder128->parent() == this)
        SkinResources::selectBorder128->removeFromParent();
    image->destroy();
    removeFromParent();
}

// ---- HeadStrip

HeadStrip::HeadStrip()
    : band_(make<SkinBitmap>("component_bg_headBg")),
      list_(make<ScrollList>("PetHeadListContent", this, true, false, true)) {
    add(band_);
    list_->bringToFront();
}

void HeadStrip::hide() {
    removeFromParent();
    list_->clearList(); // a hidden strip keeps no pictures
    heads_.clear();
}

void HeadStrip::showHeads(const std::vector<Ref<StripHead>>& heads) {
    band_->setWidth(StageLayers::WIN_WIDTH);
    // The band's height sets the position, so its lower edge meets that of the screen.
    setY(StageLayers::WIN_HEIGHT - band_->height());
    DisplayUtil::addBottom(&StageLayers::prompt(), this);
    fill(heads);
}

void HeadStrip::fill(const std::vector<Ref<StripHead>>& heads) {
    // The old heads leave the list before new ones come in; otherwise both rows would start at 0.
    list_->clearList();
    heads_ = heads;
    list_->setViewportSize(StageLayers::WIN_WIDTH - ARROWS, ResourceStore::getStyle("PetHeadListContent").h);
    for (size_t i = 0; i < heads.size(); ++i) {
        // Heads stand at 0, 150, 300 and so on, which leaves 22 between two of them.
        heads[i]->setX(double(i) * DISTANCE);
        list_->add(heads[i]);
    }
    list_->reset();
}

void HeadStrip::mark(StripHead& head) {
    head.select();
    list_->scrollToItem(&head);
}
