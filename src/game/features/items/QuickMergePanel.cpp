/*
 * Stands between the server and ItemMergeWindow: it remembers the place of the merge, passes cells
 * and price on to the window, and gets the player's choices back through two callbacks. updateData
 * has to come before the materials, since these are counted for petId_. Every merge ends in send,
 * which also closes the panel; a direct one that costs something goes through PriceQuestion first.
 */
#include "game/features/items/QuickMergePanel.h"

#include "core/res/ResourceStore.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/items/EquipMergeConstants.h"
#include "game/features/items/ItemMergeWindow.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/scene/SceneController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

QuickMergePanel::QuickMergePanel() : window_(own<ItemMergeWindow>()) {
    window_->mergeCallBack = {this, &QuickMergePanel::merge};
    window_->sourceCallBack = {this, &QuickMergePanel::findMaterial};
}

void QuickMergePanel::updateData(int bagId, int index, const Long64& petId) {
    bagId_ = bagId;
    itemSlot_ = index;
    petId_ = petId;
    window_->setQuickVisible(FeatureGate::isVisable(FunctionRightIds::SCROLL_DIRECT));
    show();
}

void QuickMergePanel::updateGrid(int index, const Ref<ItemInstanceRecord>& result) {
    if (index == 0)
        window_->setResult(result);
}

void QuickMergePanel::updateGrid(int index, const Ref<ItemSourceRecord>& material) {
    // The window counts materials from 0 while cell 0 here is the result, so cell 1 becomes
    // material 0.
    window_->setMaterial(index - 1, material, petId_);
}

void QuickMergePanel::setPrice(const Callback<int()>& price) {
    price_ = price;
    // The price is called at once, so it must be ready to be called when it is handed in.
    window_->setPrice(price());
}

void QuickMergePanel::merge(int mergeType) {
    // With nothing missing, a direct merge turns into a normal one and no question is asked.
    // price_ is therefore called only for a direct merge that lacks something, and has to be set
    // by then.
    if (!window_->isMaterialMissing()) // should something be missing by now, the server refuses rather than take gold
        mergeType = EquipMergeConstants::MERGE_TYPE_NORMAL;
    if (mergeType == EquipMergeConstants::MERGE_TYPE_DIRECT && price_() > 0)
        PriceQuestion::ask(*window_, {this, &QuickMergePanel::quickMerge});
    else
        send(mergeType);
}

Offer QuickMergePanel::quickMerge() {
    return {.question = ResourceStore::getLang("quickMerge_alert", {price_()}),
            .pay = {this, [this] { send(EquipMergeConstants::MERGE_TYPE_DIRECT); }},
            .subject = {bagId_, itemSlot_, petId_.toHexString()}};
}

void QuickMergePanel::send(int mergeType) {
    ItemMessages::CG_MERGE_ITEM(bagId_, itemSlot_, petId_, mergeType);
    close();
}

void QuickMergePanel::findMaterial(const ItemSourceRecord& source) {
    // A copy, taken before close(), so that the way to go does not depend on source outlasting the
    // window's content.
    const FindPathTargetRecord target = source.pathTarget;
    close();
    controllers().scene().findway(target);
}
