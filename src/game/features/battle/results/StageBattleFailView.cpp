/*
 * Offers a lost stage's choices on either side of the result panel: to watch the battle again on
 * the left, to fight again on the right.
 */
#include "game/features/battle/results/StageBattleFailView.h"

#include "core/ui/core/Button.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/battle/BattleReportParser.h"

StageBattleFailView::StageBattleFailView(const BattleReportParser& report) : BattleResultViewBase(false) {
    constexpr int GAP = 10;
    showHudBars();
    const auto replay =
        addChoice(*this, "battle_replayBtn", "battle_r", "battle_replay", {this, [this] { watchAgain(); }});
    // The width of the image is subtracted so that its right edge ends 10 before the panel: with
    // the panel at 300 and an image 80 wide, x is 210.
    replay->setX(resultBg->x() - replay->image->width() - GAP);
    // A replay offers no new fight, even if the result would allow one.
    if (report.result.canFightAgain && !report.replay) {
        const auto again =
            addChoice(*this, "battle_again", "battle_c", "battle_again", {this, [this] { fightAgain(); }});
        again->setX(resultBg->x() + resultBg->width() + GAP);
    }
    add(exitBtn); // above the room around the others
}
