/*
 * Draws one row of the list and keeps its button in step with the status of the beauty. setData
 * stores the id and the status, and showStateButton derives from that status whether the button is
 * seen and what it does. A wish for the button that comes while the status is 0 is remembered in
 * isAwaited_ and met by a later setData that brings a state.
 */
#include "game/features/beauty/BeautyListItem.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyRecords.h"

using Constants = BeautyConstants;

namespace {

constexpr double HEAD_SIZE = 88; // of the loaded pictures

} // namespace

BeautyListItem::BeautyListItem()
    : light_(make<SkinBitmap>("beauty_list_item_selected", "beautyList_selectBg")), head_(make<LoadImage>()),
      name_(make<BaseTextField>()), withYou_(make<SkinBitmap>("beauty_bewithin", "beautyList_fallowImg")),
      stateButton_(make<Button>("", "beauty_fallow_light", "beauty_fallow_down")) {
    add(make<SkinBitmap>("beauty_list_item", "beautyList_headBg"));
    add(light_);
    head_->setStyleName("beautyList_headImg");
    // The picture is scaled to the width of its frame: a frame 44 wide would give 0.5.
    head_->setScale(ResourceStore::getStyle("beautyList_headBgImg").w / HEAD_SIZE);
    add(head_);
    add(make<SkinBitmap>("component_grid_border88", "beautyList_headBgImg"));
    name_->setStyleName("beautyList_nameText");
    add(name_);
    add(withYou_);
    stateButton_->setStyleName("beautyList_fallowBtn");
    // The button's id and beautyId_ are read at the moment of the click, so one callback serves
    // both actions and whichever beauty the row holds by then.
    stateButton_->clickCallBack = {this, [this] { stateButtonCallBack(int(stateButton_->id), beautyId_); }};
    add(stateButton_);
}

void BeautyListItem::setData(const BeautyRecord& beauty, const BeautyStateRecord* state) {
    beautyId_ = beauty.beautyId;
    status_ = state ? state->status : 0;
    head_->load(ResourcePaths::getNpcSmallHeadIcon(beauty.head));
    ColorStateFilters::setbwBitmap(head_, !state);
    name_->fitText(beauty.name, ResourceStore::getStyle("beautyList_nameText").w);
    name_->setTextColor(state ? QualityColors::getColorByType(beauty.color) : QualityColors::WHITE2);
    withYou_->setVisible(status_ == Constants::STATE_BE_WITH);
    // Each refresh hides the button. It comes back from here only if it was awaited; a caller who
    // had it on display must ask again.
    stateButton_->setVisible(false);
    if (isAwaited_ && state)
        showStateButton(true);
}

void BeautyListItem::setSelected(bool selected) {
    isSelected_ = selected;
    light_->setVisible(selected);
}

void BeautyListItem::showStateButton(bool show) {
    isAwaited_ = show && status_ == 0;
    stateButton_->setVisible(show && status_ != 0);
    const bool isWithYou = status_ == Constants::STATE_BE_WITH;
    // The button offers the opposite of what she does now.
    stateButton_->id = isWithYou ? Constants::RELAX : Constants::BE_WITH;
    if (isWithYou)
        stateButton_->setStyle("beauty_relax_light", "beauty_relax_down");
    else
        stateButton_->setStyle("beauty_fallow_light", "beauty_fallow_down");
}

void BeautyListItem::showLongPressTip() {
    light_->setVisible(true);
}

// The long press borrows the light without touching isSelected_, so the selection can be restored
// from it.
void BeautyListItem::hideLongPressTip() {
    light_->setVisible(isSelected_);
}
