/*
 * Shows one master as a framed portrait with price and name along the lower edge, and passes a tap
 * on with the master's index. setData fills the portrait and the text, while setState greys the
 * head and decides whether taps count. The selection border and the long-press border are single
 * objects in SkinResources, shared by the heads, so showing one here is not private to this head.
 */
#include "game/features/fates/FateHunterHead.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"

FateHunterHead::FateHunterHead()
    : bg_(make<SkinBitmap>("component_grid_bg128")), icon_(make<LoadImage>()), desc_(make<BaseTextField>()) {
    setChildrenTakePointer(false);
    desc_->setStyleName("hunterHead.desc");
    TextFormat& format = BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL, QualityColors::WHITE);
    format.align = TextAlign::CENTER;
    desc_->setDefaultFormat(format);
    add(bg_);
    add(icon_);
    add(make<SkinBitmap>("component_grid_border128"));
    add(desc_);
}

Point FateHunterHead::extent() const {
    return {bg_->width(), bg_->height()};
}

// The name passes through a field that is never shown, just to cut it to the head's width at the
// given font size. The text sits 2 above the lower edge: on a head 128 high, text 30 high gives a
// field of 34 at y 92.
void FateHunterHead::setData(const FateHunterRecord& hunter) {
    record_ = hunter;
    icon_->load(ResourcePaths::getFateIcon(std::to_string(hunter.index)),
                {this, [this] { icon_->DisplayObject::setSize(extent().x, extent().y); }});
    const auto name = make<BaseTextField>();
    name->setSize(FontSizes::FONT_SIZE_SMALLL);
    name->fitText(hunter.name, extent().x); // shortens a long one
    desc_->setText(ResourceStore::getLang("hunterHead.desc", {hunter.price, name->text()}));
    desc_->setWidth(extent().x);
    desc_->setHeight(desc_->textHeight() + 4);
    desc_->setPosition(0, extent().y - desc_->height() - 2);
}

// Takes the shared selection border off whichever head carries it, so select() has to come after
// the states have been set.
void FateHunterHead::setState(bool isActive) {
    isActive_ = isActive;
    DisplayUtil::removeFromParent(SkinResources::selectBorder128);
    ColorStateFilters::setColorState(this, isActive ? ColorStateFilters::DEFAULT : ColorStateFilters::DISABLE);
}

void FateHunterHead::select() {
    DisplayUtil::bringToFront(this, SkinResources::selectBorder128);
}

// A new head is inactive and has no record, so taps do nothing until both setState(true) and
// setData have been called.
void FateHunterHead::onClick() {
    if (isActive_ && record_)
        clickCallBack(record_->index);
}

// A master who is away still shows his name and price, but gets no border.
void FateHunterHead::showLongPressTip() {
    if (isActive_)
        DisplayUtil::bringToFront(this, SkinResources::npcBorder);
    if (record_)
        ToolTip::showPos(
            Html::plain(record_->name) + "<br>" + ResourceStore::getHtmlLang("huntMoney", {record_->price}), this);
}

void FateHunterHead::hideLongPressTip() {
    DisplayUtil::removeFromParent(SkinResources::npcBorder);
    ToolTip::hide();
}
