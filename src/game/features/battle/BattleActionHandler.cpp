/*
 * Plays one action as a chain of callbacks: run to the target, skill effect, strike, effects on
 * those who are hit, run home, pause, and then the owner's callback. Steps that do not apply are
 * left out. When start() returns false the chain never begins and the callback is not called, so
 * the caller has to go on by itself.
 */
#include "game/features/battle/BattleActionHandler.h"

#include "core/config/SoundEffectIds.h"
#include "core/sound/SoundManager.h"
#include "game/features/battle/BattleConstants.h"
#include "runtime/time/Tween.h"

#include <algorithm>

using Action = BattleRoundActionData;

BattleActionHandler::BattleActionHandler(const Ref<BattleField>& field, const Action& action, const Action* defence,
                                         const Callback<void()>& done)
    : field_(field), action_(action), hits_(defence ? defence->actionList : std::vector<Action>()), done_(done),
      source_(field->getFighter(action.sourcePos)) {}

bool BattleActionHandler::start() {
    if (!source_)
        return false;
    field_->showHpChange(*source_, action_);
    source_->changeMorale(action_.moraleChange);
    field_->playEffect(*source_, action_.buffAdd);
    source_->setBuffs(action_.buffFlag);
    field_->showResult(*source_, action_);

    const Ref<BattleFighter> target = field_->getFighter(action_.targetPos);
    if (!target) {
        // This path never reaches toStand(), so deaths caused by the changes above are settled
        // here.
        field_->resolveDeaths();
        return false;
    }
    const int slot = source_->data()->pos;
    // Noted before he runs, as toStand() sends him back to it. A slot without a fixed place uses
    // the spot where he stands now.
    home_ = BattleConstants::hasPlace(slot) ? BattleConstants::POS[size_t(slot)] : source_->position();
    // Ranged actions, and those aimed at himself, are played on the spot.
    if (!action_.isClose() || target == source_) {
        playSkill();
        return true;
    }
    constexpr double REACH = 80; // he stops before his target
    field_->putBefore(*source_, *target);
    // With the target at x 500 and away() at 1 he stops at 420, with -1 at 580.
    source_->runTo(target->position() - Point{target->away() * REACH, 0}, {this, &BattleActionHandler::playSkill});
    return true;
}

void BattleActionHandler::playSkill() {
    // A common action has no skill sound or effect to wait for.
    if (action_.isCommon())
        return playAttack();
    SoundManager::playAudio(SoundEffectIds::BATTLE_SKILL);
    field_->playEffect(*source_, BattleConstants::SKILL, {this, &BattleActionHandler::playAttack});
}

void BattleActionHandler::playAttack() {
    // A deploy action goes through the same strike, but standing, without name or effect. Battle
    // passes hits only with an attack, so applyDefence() then finds none.
    const bool isDeploy = action_.actionType == Action::ONDEPLOY_ACTION;
    if (!isDeploy) {
        if (!action_.isCommon())
            field_->playSkillName(*source_);
        field_->playEffect(*source_, action_.roleEffect);
    }
    source_->strike(isDeploy ? FrameAnimation::STAND : FrameAnimation::ATTACT,
                    {this, &BattleActionHandler::applyDefence}, {this, &BattleActionHandler::toStand});
}

void BattleActionHandler::applyDefence() {
    playSound();
    // Looks each fighter up anew and passes over those who are not on the field. It runs twice, so
    // all changes of hp are shown before any result or effect.
    const auto forEach = [this](const auto& apply) {
        for (const Action& hit : hits_)
            if (const Ref<BattleFighter> fighter = field_->getFighter(hit.sourcePos))
                apply(*fighter, hit);
    };
    forEach([this](BattleFighter& fighter, const Action& hit) { field_->showHpChange(fighter, hit); });
    forEach([this](BattleFighter& fighter, const Action& hit) {
        fighter.changeMorale(hit.moraleChange);
        fighter.setBuffs(hit.buffFlag);
        field_->showResult(fighter, hit);
        field_->playEffect(fighter, hit.roleEffect);
    });
}

// One for all whom the blow hits: there is one channel.
void BattleActionHandler::playSound() const {
    const auto any = [this](int status) {
        return std::ranges::any_of(hits_, [status](const Action& hit) { return hit.has(status); });
    };
    const auto hurts = [](const Action& hit) { return hit.hpChange < 0; };
    // The gravest outcome wins: if one of three is killed and another takes a critical hit, only
    // the death is heard. A blow that costs nobody hp and has none of these marks stays silent.
    if (any(Action::DEAD))
        SoundManager::playAudio(SoundEffectIds::BATTLE_DEATH);
    else if (any(Action::CRT_CRIT | Action::CRT_CRITICAL))
        SoundManager::playAudio(SoundEffectIds::BATTLE_CRITICAL);
    else if (std::ranges::any_of(hits_, hurts))
        SoundManager::playAudio(SoundEffectIds::BATTLE_HIT);
}

void BattleActionHandler::toStand() {
    // Comes before the check of data(), so a fighter who has lost his data by then does not run
    // home, and end() follows at once.
    field_->resolveDeaths();
    if (source_->data() && action_.isClose())
        source_->runTo(home_, {this, &BattleActionHandler::end});
    else
        end();
}

void BattleActionHandler::end() {
    // Undoes the change of order that putBefore() made for the run.
    field_->restoreOrder();
    Tween::call(BattleConstants::ATTACK_TIME, {this, [this] { done_(); }});
}
