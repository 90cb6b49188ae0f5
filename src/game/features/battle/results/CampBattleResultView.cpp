/*
 * Shows money and prestige won in a camp fight and, if the fighting goes on by itself, counts down
 * on its button and then leaves. The countdown hangs on the frame process list, and onTick() takes
 * itself off it once the window has no parent.
 */
#include "game/features/battle/results/CampBattleResultView.h"

#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "game/features/battle/BattleResultData.h"
#include "game/features/battle/results/BattleSpoils.h"

CampBattleResultView::CampBattleResultView(const BattleResultData& result, bool fightsOn)
    : BattleResultViewBase(result.hasWon()), yesBtn_(addLeaveButton("alertyes", "campResult_yesBtn")) {
    showHudBars();
    write("ArenaBattleResultUI_bonus", [result](double counted) {
        return ResourceStore::getLang("arenaBattleBonus",
                                      {BattleSpoils::coins(result, counted), BattleSpoils::prestige(result, counted)});
    });
    if (fightsOn) {
        showTime();
        NotificationBus::addToFrameProcessList({this, &CampBattleResultView::onTick});
    }
}

void CampBattleResultView::onTick(int now) {
    // Ticks come far more often than once a second, so only the first one in each new second
    // counts.
    const int second = now / 1000;
    if (!parent()) {
        NotificationBus::removeFromFrameProcessList({this, &CampBattleResultView::onTick});
    } else if (second != lastTime_) {
        lastTime_ = second;
        // Four new seconds bring 4000 down to 0, with the button showing 3, 2, 1 and 0, and the
        // fifth leaves the battle.
        if (total_ > 0) {
            total_ -= 1000;
            showTime();
        } else {
            leave();
        }
    }
}

void CampBattleResultView::showTime() {
    yesBtn_->setText(ResourceStore::getLang("alertyessecond", {total_ / 1000}));
}
