#include "game/features/eudemon/EudemonTalentPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/EudemonTalentView.h"
#include "game/features/shop/ShopMessages.h"

EudemonTalentPanel::EudemonTalentPanel() : window_(own<EudemonTalentView>()) {
    window_->buyCallBack = &ShopMessages::CG_SINGLE_INFO; // the answer opens the purchase
    window_->learnCallBack = &EudemonMessages::CG_EUDEMON_TALENT_UPDATE;
}

EudemonTalentPanel::~EudemonTalentPanel() = default;

void EudemonTalentPanel::setEudemon(const Ref<EudemonRecord>& eudemon) {
    window_->setEudemon(eudemon);
}

void EudemonTalentPanel::updateInfo(const EudemonDetailRecord& detail) {
    window_->updateInfo(detail);
}

void EudemonTalentPanel::onShow() {
    heard.add(NotificationIds::SINGLE_GOODSNUM_CHANGE, {window_, &EudemonTalentView::refreshOwnedCount});
}
