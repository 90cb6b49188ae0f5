/*
 * Keeps the player's bonus bags and, at each message about them, brings the panel and the button
 * of the HUD into line. Both follow the newest bag, which is the last in kits, so new ones must be
 * added at the end.
 */
#include "game/features/kits/KitBonusController.h"

#include "core/log/DebugLogConsole.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/kits/KitsGoalItem.h"
#include "game/features/kits/KitsPanel.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

void showNewest() {
    views().kits.tell(&KitsPanel::showNewest);
}

} // namespace

KitBonusController::KitBonusController() : icon_(make<KitsGoalItem>()) {}

void KitBonusController::onKitsList(const std::vector<Ref<KitsRecord>>& list) {
    kits = list;
    showNewest();
    if (!kits.empty())
        icon_->showStatus(kits.back()->status);
    showIcon(!kits.empty() && kits.back()->status != KitsStatus::GETEDAWARD);
}

void KitBonusController::onKitInfo(const Ref<KitsRecord>& kit) {
    kits.push_back(kit);
    showNewest();
    icon_->showStatus(kit->status);
    showIcon(true);
}

void KitBonusController::onKitStatus(int goalId, int status) {
    // Searched from the end, so that the newest bag is found should a goalId occur twice.
    const auto kit =
        std::find_if(kits.rbegin(), kits.rend(), [&](const auto& known) { return known->goalId == goalId; });
    if (kit != kits.rend())
        (*kit)->setStatus(status);
    showNewest();
    // Comes after showNewest, which hands the list to the open panel again, so that the reported
    // status has the last word.
    views().kits.tell(&KitsPanel::setAwardBtnState, status);
    // Only the newest bag goes on to the icon. The test for empty is needed because rbegin equals
    // rend in an empty list, and finding nothing would pass for finding the newest.
    if (kit != kits.rbegin() || kits.empty()) {
        DebugLogConsole::error("锦囊goalID不对应");
        return showIcon(false);
    }
    icon_->showStatus(status);
    if (status == KitsStatus::GETEDAWARD)
        showIcon(false);
}

void KitBonusController::showIcon(bool show) {
    RightSideWidgetStack& stack = views().mainHud().rightStack();
    show ? stack.push(icon_) : stack.pop(icon_);
}
