/*
 * Puts KitsView in a window and gives it the controller's list at each opening.
 */
#include "game/features/kits/KitsPanel.h"

#include "game/features/kits/KitBonusController.h"
#include "game/features/kits/KitsMessages.h"
#include "game/features/kits/KitsView.h"
#include "game/frame/ControllerRegistry.h"

KitsPanel::KitsPanel() : window_(own<KitsView>()) {
    window_->getAward = &KitsMessages::CG_KITS_BONUS;
}

void KitsPanel::onShow() {
    window_->setKitsList(controllers().kits().kits);
}

void KitsPanel::showNewest() {
    // Done even while the window is closed, so that its next opening starts from the newest bag.
    window_->forgetChoice();
    if (isOpen())
        onShow();
}

void KitsPanel::setAwardBtnState(int status) {
    if (isOpen())
        window_->setAwardBtnState(status);
}
