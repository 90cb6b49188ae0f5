/*
 * Joins the talent view to the messages about lessons. setEudemon remembers whose talents are
 * wanted, and showInfo lets an answer through only if its id still matches. An awaited answer
 * opens the window, while any other merely refreshes one that is already open. The lesson buttons
 * build their offers from the record that the view holds at that time.
 */
#include "game/features/eudemon/EudemonTalentPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/OpcodeTable.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/EudemonTalentView.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/shop/ShopMessages.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

namespace {

constexpr int ONE = 0, BATCH = 1; // lessons

} // namespace

EudemonTalentPanel::EudemonTalentPanel() : window_(own<EudemonTalentView>()) {
    window_->buyCallBack = &ShopMessages::CG_SINGLE_INFO; // the answer opens the purchase
    window_->learnCallBack = {this, [this] { PriceQuestion::pay(lesson(ONE)); }};
    // The batch offer is passed as a function, so its values are read when it is called and not
    // when the button is tapped.
    window_->batchCallBack = {this, [this] { PriceQuestion::ask(*window_, {this, [this] { return lesson(BATCH); }}); }};
}

EudemonTalentPanel::~EudemonTalentPanel() = default;

void EudemonTalentPanel::setEudemon(const Ref<EudemonRecord>& eudemon) {
    eudemonId_ = eudemon->eudemonId;
    window_->setEudemon(eudemon);
}

void EudemonTalentPanel::showInfo(const EudemonDetailRecord& detail) {
    // Taken before the checks, so this happens even if the answer is then dropped.
    const bool opens = AwaitedWindow<OpcodeTable::CG_EUDEMON_TALENT_OPEN>::takeWanted();
    if (detail.eudemonId != eudemonId_)
        return; // the player has gone on to another eudemon, and would give the books to the wrong one
    if (!opens && !isOpen())
        return;
    // Filled before show, so that the window does not appear with the values of an earlier
    // eudemon.
    window_->updateInfo(detail);
    if (!opens)
        return;
    views().eudemonMap.tell(&EudemonMapView::hideLevelUp);
    show();
}

// Each lesson takes books, and may bring the eudemon no further.
Offer EudemonTalentPanel::lesson(int mode) const {
    const EudemonDetailRecord& detail = window_->info();
    // The id is copied into the function because detail refers to the view's own record, which the
    // next answer overwrites.
    return {.question = mode == BATCH ? ResourceStore::getHtmlLang("EudemonItemBatchTip") : "",
            .pay = [mode, id = detail.eudemonId] { EudemonMessages::CG_EUDEMON_TALENT_UPDATE(mode, id); },
            .subject = {detail.eudemonId.toHexString(), detail.skyLayer, detail.step, detail.stepProgress,
                        controllers().item().getItemCount(detail.needItemId)},
            .isRepeated = mode == ONE,
            .costsMoney = false,
            .neverAskKey = mode == BATCH ? LocalSettingKeys::EUDEMON_ITEM_BATCH : ""};
}

void EudemonTalentPanel::onShow() {
    heard.add(NotificationIds::SINGLE_GOODSNUM_CHANGE, {window_, &EudemonTalentView::refreshOwnedCount});
}
