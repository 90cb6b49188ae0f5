/*
 * Plays a battle report action by action. After a short wait playOn() goes through the list until
 * an action needs time; that action calls playOn() again when it is done, so control keeps coming
 * back there until the list ends or the battle is skipped.
 */
#include "game/features/battle/Battle.h"

#include "game/features/battle/BattleConstants.h"
#include "runtime/time/Tween.h"

using Action = BattleRoundActionData;

Battle::Battle(const Ref<BattleReportParser>& played, BattleSceneView& scene)
    : report(played), field_(make<BattleField>(scene, *played)) {}

void Battle::start(const Callback<void()>& ended) {
    ended_ = ended;
    wait(BattleConstants::READY_TIME / 1000.0);
}

void Battle::wait(double seconds) {
    Tween::call(seconds, {this, &Battle::playOn});
}

void Battle::playOn() {
    while (next_ < report->roundActions.size() && !isSkipped_)
        if (playNext())
            return;
    running_ = nullptr;
    // ended_ is emptied before it is called, so it is not called a second time.
    std::exchange(ended_, {})();
}

bool Battle::playNext() {
    const std::vector<Action>& actions = report->roundActions;
    const Action& action = actions[next_++];
    if (action.actionType == Action::DEFENCE_ACTION)
        return false; // nobody has attacked
    if (action.actionType == Action::BUFF_ACTION) {
        if (const Ref<BattleFighter> fighter = field_->getFighter(action.sourcePos)) {
            field_->showHpChange(*fighter, action);
            fighter->changeMorale(action.moraleChange);
            fighter->setBuffs(action.buffFlag);
        }
        // The pause is kept even when the fighter is no longer on the field.
        wait(BattleConstants::BUFF_TIME / 1000.0);
        return true;
    }
    const Action* defence = nullptr;
    // An attack and the defence right behind it are played as one: with the attack at index 4 and
    // its defence at 5, next_ moves on to 6.
    if (action.actionType == Action::ATTACK_ACTION && next_ < actions.size() &&
        actions[next_].actionType == Action::DEFENCE_ACTION)
        defence = &actions[next_++];
    running_ = make<BattleActionHandler>(field_, action, defence, Callback<void()>{this, &Battle::playOn});
    return running_->start();
}
