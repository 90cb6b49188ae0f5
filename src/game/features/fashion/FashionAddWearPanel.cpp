/*
 * Lets the player choose one of his fashions and use the tapped item on it. onShow fills the list
 * and asks for templates that are not known yet. A choice sends two requests: the template brings
 * the icon, and the wear details come in through onWearDetails. chosen_ joins these steps: it is
 * -1 or an index of fashions_, and while it is -1 the answers are dropped and there is no offer.
 * The button leads through PriceQuestion to mending.
 */
#include "game/features/fashion/FashionAddWearPanel.h"

#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "game/features/fashion/FashionAddWearView.h"
#include "game/features/fashion/FashionController.h"
#include "game/features/fashion/FashionMessages.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/role/RolePanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

int itemSlot() {
    return views().role().lastGridIndex;
}

bool isKnown(const FashionItemData& fashion) {
    return controllers().item().itemTmplMap.contains(fashion.templateId);
}

} // namespace

FashionAddWearPanel::FashionAddWearPanel() : window_(own<FashionAddWearView>()) {
    window_->onFashionChosen = {this, &FashionAddWearPanel::onFashionChosen};
    window_->onAction = {this, &FashionAddWearPanel::onAction};
}

void FashionAddWearPanel::onShow() {
    fill();
    for (const FashionItemData& fashion : fashions_)
        if (!isKnown(fashion))
            controllers().item().getItemTemplate(fashion.templateId, {this, &FashionAddWearPanel::onNamed});
}

// The templates say what the fashions are called.
void FashionAddWearPanel::onNamed() {
    // Several templates may be on their way. The list is made anew only when none is missing,
    // because each fill throws away the choice.
    if (isOpen() && std::ranges::all_of(fashions_, isKnown))
        fill();
}

void FashionAddWearPanel::fill() {
    fashions_ = controllers().fashion().getFashionList();
    // The old index means nothing in the new list. It is cleared before the labels are set, as
    // setting them may already choose the first fashion.
    chosen_ = -1;
    window_->clearDetails();
    std::vector<std::string> labels;
    for (const FashionItemData& fashion : fashions_)
        labels.push_back(fashion.label);
    window_->setFashionLabels(labels);
}

void FashionAddWearPanel::onFashionChosen(int index) {
    if (index < 0 || index >= int(fashions_.size()))
        return;
    chosen_ = index;
    const FashionItemData& fashion = fashions_[size_t(index)];
    controllers().item().getItemTemplate(fashion.templateId, {this, &FashionAddWearPanel::onTemplate});
    FashionMessages::CG_WEAR_DETAILS(itemSlot(), fashion.generalId, fashion.fashionBagId, fashion.fashionSlot);
}

void FashionAddWearPanel::onTemplate(const Ref<ItemTemplateRecord>& kind) {
    // The player may have chosen another fashion before this template came. Its id is compared
    // with that of the current choice, so that a late icon is not shown for the wrong one.
    if (chosen_ >= 0 && fashions_[size_t(chosen_)].templateId == kind->templateId)
        window_->showFashionIcon(kind->icon, fashions_[size_t(chosen_)].wearValue == "0");
}

void FashionAddWearPanel::onWearDetails(int amount, const std::string& text) {
    if (chosen_ < 0)
        return;
    const FashionItemData& fashion = fashions_[size_t(chosen_)];
    window_->showWearDetails(fashion.wearValue, amount, fashion.fashionName, text);
}

void FashionAddWearPanel::onAction() {
    PriceQuestion::ask(*window_, {this, &FashionAddWearPanel::mending});
}

Offer FashionAddWearPanel::mending() {
    if (chosen_ < 0)
        return Offer::none();
    // A copy, because the pay function keeps it and may run after fill has replaced the list.
    const FashionItemData fashion = fashions_[size_t(chosen_)];
    const Ref<ItemInstanceRecord> item =
        controllers().item().getItem(fashion.fashionBagId, fashion.fashionSlot, fashion.generalId);
    // The place was noted when the list was filled, and the fashion may have been moved since. If
    // the slot is empty or holds another template, there is no offer, just the reason.
    if (!item || item->templateId != fashion.templateId)
        return Offer::none(ResourceStore::getLang("fashion_moved"));
    return {.question = ResourceStore::getLang("FashionAgain_useLunhuiTip", {Html::plain(fashion.fashionName)}),
            .pay =
                [slot = itemSlot(), fashion] {
                    FashionMessages::CG_USE_ADDWEAR(slot, fashion.generalId, fashion.fashionBagId, fashion.fashionSlot);
                },
            .subject = {itemSlot(), item},
            .costsMoney = false};
}
