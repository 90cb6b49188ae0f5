/*
 * Plays an escape throw by throw, while the total climbs towards a target and the rounds run down.
 * startBattle shows the opening values. After that, each answer enters by diceResult, which starts
 * the dice, and callBack leads on from the dice to the flying number and from there to the end of
 * the round. The new total waits in total_ during these steps.
 */
#include "game/features/blackhouse/BlackHouseEscapeDiceView.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseRoleInfoPanel.h"
#include "game/widgets/DigitNumber.h"

using Constants = BlackHouseConstants;

namespace {

Ref<DigitNumber> makeNumber(const std::string& styleName = "") {
    const auto number = make<DigitNumber>("blackhouse_num_");
    number->setPosition(ResourceStore::getStyle(styleName).place());
    return number;
}

} // namespace

BlackHouseEscapeDiceView::BlackHouseEscapeDiceView(const Ref<BlackHouseRoleInfoPanel>& role)
    : BlackHouseDiceView(role, NotificationIds::BLACKHOUSE_ESCAPEDICE),
      target_(makeNumber("blackhouseescapeui_bossBody")), totalNum_(makeNumber("blackhouseescapeui_totalNumImg")),
      rolledNum_(makeNumber()), roundsLeft_(BaseTextField::styled("blackhouseescapeui_leftBonusTxt")) {
    // Goes in directly above the player's picture and not on top of everything, so that what the
    // base has placed higher still covers the gate.
    addAt(make<SkinBitmap>("blackhouse_gate", "blackhousebattleui_bossBody"), indexOf(body) + 1);
    add(make<SkinBitmap>("blackhouse_bluebg", "blackhouseescapeui_panel"));
    for (const std::string label : {"targetTxt", "totalTxt", "roundsTxt"})
        add(make<StyledLabel>("blackhouseescapeui_" + label, "blackhouseescapeui_" + label));
    add(target_);
    add(totalNum_);
    add(make<SkinBitmap>("blackhouse_leftround", "blackhouseescapeui_leftBonus"));
    add(roundsLeft_);
}

void BlackHouseEscapeDiceView::startBattle(const BlackHouseEscapeRecord& escape) {
    start();
    target_->setNumber(escape.target);
    totalNum_->setNumber(escape.total);
    roundsLeft_->fitText(std::to_string(escape.roundsLeft));
}

void BlackHouseEscapeDiceView::diceResult(int result, const BlackHouseEscapeRollRecord& thrown) {
    startRound(result);
    roundsLeft_->fitText(std::to_string(thrown.roundsLeft));
    rolledNum_->setNumber(thrown.diceResult);
    // Kept back until the number has landed: with 12 points and a throw of 5, the screen shows 12
    // during the flight and 17 after it.
    total_ = thrown.total;
    roll(thrown.diceResult, roleInfoArea->diceNum(), Constants::CALLBACK_SELFDICE);
}

void BlackHouseEscapeDiceView::callBack(int step) {
    if (step == Constants::CALLBACK_SELFDICE) {
        // The dice lie still now, but the round goes on until endRound.
        setBusy(false);
        return fly(*rolledNum_, middleTo(*target_), totalNum_->position(), Constants::CALLBACK_SELFNUM);
    }
    totalNum_->setNumber(total_);
    endRound();
}
