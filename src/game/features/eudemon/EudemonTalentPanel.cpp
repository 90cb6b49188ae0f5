#include "game/features/eudemon/EudemonTalentPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/EudemonTalentView.h"
#include "game/features/shop/ShopMessages.h"
#include "game/frame/ViewManager.h"

EudemonTalentPanel::EudemonTalentPanel() : window_(own<EudemonTalentView>()) {
    window_->buyCallBack = &ShopMessages::CG_SINGLE_INFO; // the answer opens the purchase
    window_->learnCallBack = &EudemonMessages::CG_EUDEMON_TALENT_UPDATE;
}

EudemonTalentPanel::~EudemonTalentPanel() = default;

void EudemonTalentPanel::setEudemon(const Ref<EudemonRecord>& eudemon) {
    eudemonId_ = eudemon->eudemonId;
    window_->setEudemon(eudemon);
}

void EudemonTalentPanel::showInfo(const EudemonDetailRecord& detail) {
    if (detail.eudemonId != eudemonId_)
        return; // a late answer: the books of this one would go to that
    views().eudemonMap().hideLevelUp();
    window_->updateInfo(detail);
    show();
}

void EudemonTalentPanel::onShow() {
    heard.add(NotificationIds::SINGLE_GOODSNUM_CHANGE, {window_, &EudemonTalentView::refreshOwnedCount});
}
