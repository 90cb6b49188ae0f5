/*
 * Keeps the fighters in a map by slot and turns actions into what is seen on them: numbers, marks,
 * steps, falls and entries. The table of marks decides both the effect that showResult plays and
 * the one that addRes asks to have loaded, so the two agree. A death takes two steps: showResult
 * only notes it in the fighter's record, and resolveDeaths lets him fall. A fallen fighter can
 * stay in the map without a record, and getFighter then treats his slot as empty.
 */
#include "game/features/battle/BattleField.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleDamageNumber.h"
#include "game/features/battle/BattleEffectPlayer.h"
#include "game/features/battle/BattleFloatText.h"
#include "game/features/battle/BattleSceneView.h"
#include "runtime/time/Tween.h"

#include <algorithm>
#include <array>

namespace {

using Action = BattleRoundActionData;

struct Mark {
    int status;
    const char* effect;
    double height = 0; // above the fighter's feet, in parts of his own height
};
// An action may have several of these; only the first one is shown.
constexpr std::array<Mark, 7> MARKS = {{{Action::DEAD, BattleConstants::HIT},
                                        {Action::COUNTER, BattleConstants::FANGJI},
                                        {Action::CRT_CRIT, BattleConstants::BAOJI, 0.7},
                                        {Action::CRT_CRITICAL, BattleConstants::BISHA, 0.7},
                                        {Action::DEF_DODGE, BattleConstants::SHANBI},
                                        {Action::DEF_PARRY, BattleConstants::DANGE},
                                        {Action::SUB_ON, BattleConstants::TIBU}}};
// Carries the same effect as a death, so showResult tells the two apart by the address of the
// mark.
constexpr Mark PLAIN_HIT = {0, BattleConstants::HIT};

// The order of the table sets the rank: an action that is both DEAD and CRT_CRIT yields the mark
// for DEAD, and so starts no quake. A status of 0 is a plain hit, and a status that matches no row
// yields null, so nothing is shown.
const Mark* markOf(const Action& action) {
    if (action.actionStatus == 0)
        return &PLAIN_HIT;
    const auto found = std::ranges::find_if(MARKS, [&](const Mark& mark) { return action.has(mark.status); });
    return found == MARKS.end() ? nullptr : &*found;
}

} // namespace

BattleField::BattleField(BattleSceneView& scene, const BattleReportParser& report) : scene_(&scene) {
    for (const auto* list : {&report.fighters, &report.substitutes})
        for (const Ref<BattleFighterData>& data : *list) {
            const BattleResultData& result = report.result;
            const int teamSkill = data->isAttacker ? result.attackTeamSkillType : result.defenceTeamSkillType;
            // The lookup inserts an empty entry for a new slot, so a filled one here means that
            // the slot came up before.
            Ref<BattleFighter>& fighter = fighters_[data->pos];
            if (fighter) // of two in one slot the later one counts
                fighter->destroy();
            fighter = make<BattleFighter>(data, teamSkill);
        }
    // Adds only those in slots 0 to 17; substitutes stay out of the layer until enter gives them
    // such a slot.
    restoreOrder();
}

BattleField::~BattleField() {
    for (const auto& [slot, fighter] : fighters_) // substitutes that have never entered lie in no layer
        fighter->destroy();
}

Ref<BattleFighter> BattleField::getFighter(int slot) const {
    const auto found = fighters_.find(slot);
    return found != fighters_.end() && found->second->data() ? found->second : nullptr;
}

void BattleField::showHpChange(BattleFighter& fighter, const Action& action) {
    fighter.changeHp(action.hpChange);
    if (action.hpChange == 0)
        return;
    const auto kind = action.has(Action::CRT_CRIT) ? BattleDamageNumber::CRT
                      : action.hpChange > 0        ? BattleDamageNumber::PLUS
                                                   : BattleDamageNumber::NEGA;
    // A number of many digits is wider than the way to the next fighter. In the middle one of the three columns it
    // stands lower, so that it does not run into its neighbours.
    constexpr double LOWER = 30;
    const int slot = fighter.data() ? fighter.data()->pos : 0;
    // Slots 3 to 5 and 12 to 14 are the middle column: 13 % 9 / 3 is 1. For a body of 150 the
    // number starts 120 above the feet there and 150 elsewhere.
    const double above = fighter.bodyHeight() - (slot % 9 / 3 == 1 ? LOWER : 0);
    BattleDamageNumber::play(*scene_->numberLayer, action.hpChange, fighter.position() - Point{0, above}, kind);
}

void BattleField::showResult(BattleFighter& fighter, const Action& action) {
    const Mark* mark = markOf(action);
    if (!mark || !fighter.data())
        return;
    switch (mark->status) {
    case Action::DEAD:
        fighter.data()->isDead = true;
        break;
    case Action::CRT_CRIT:
        scene_->startQuake();
        break;
    case Action::DEF_DODGE:
        fighter.dodge();
        break;
    case Action::SUB_ON:
        // Moves him before his position is read below, so that the mark appears at his new place.
        enter(&fighter, action.targetPos);
        break;
    case 0:
        fighter.recoil();
        break;
    }
    const Point above = Point{0, -mark->height * fighter.bodyHeight()};
    if (mark->status == Action::COUNTER) // the word goes with the fighter
        return BattleEffectPlayer::play(fighter, mark->effect, above);
    // Only the plain hit turns with the side; the other marks keep direction 1, as mirrored words
    // would read backwards.
    const bool isWord = mark != &PLAIN_HIT;
    BattleEffectPlayer::play(*scene_->blowLayer, mark->effect, fighter.position() + above, isWord ? 1 : fighter.away());
}

void BattleField::playEffect(const BattleFighter& fighter, const std::string& effect, const Callback<void()>& done) {
    if (effect.empty() || effect == "0")
        return done();
    Effect::play(*scene_->blowLayer, effect, fighter.position(), done)->setDir(fighter.away());
}

void BattleField::playSkillName(const BattleFighter& fighter) {
    constexpr double ABOVE_NUMBERS = 100;
    if (fighter.data())
        BattleFloatText::play(*scene_->numberLayer, fighter.data()->skillName,
                              fighter.position() - Point{0, fighter.bodyHeight() + ABOVE_NUMBERS},
                              fighter.data()->isAttacker);
}

void BattleField::enter(const Ref<BattleFighter>& substitute, int slot) {
    if (!BattleConstants::hasPlace(slot))
        return;
    if (const Ref<BattleFighter> other = getFighter(slot); other && other != substitute)
        other->fall();
    // The old entry must go before pos changes, since pos is its key. The reference passed in
    // keeps him alive while the map does not hold him.
    fighters_.erase(substitute->data()->pos);
    substitute->data()->pos = slot;
    fighters_[slot] = substitute;
    substitute->standAt(BattleConstants::POS[size_t(slot)]);
    substitute->setAlpha(0);
    Tween::to(substitute, 0.5).alpha(1);
    scene_->hideSubstitute(*substitute->data()); // he waits no longer
    restoreOrder();
}

void BattleField::resolveDeaths() {
    // Falling clears the record but leaves the map alone, so the loop stays valid and a second
    // call passes over the fallen.
    for (const auto& [slot, fighter] : fighters_)
        if (fighter->data() && fighter->data()->isDead)
            fighter->fall();
}

void BattleField::restoreOrder() {
    // Goes row by row from the top, y 381, 451 and 527, and relies on addFighter to put each one
    // over those before.
    for (const int slot : BattleConstants::SHOWINDEX)
        if (const Ref<BattleFighter> fighter = getFighter(slot))
            scene_->addFighter(fighter);
}

void BattleField::putBefore(BattleFighter& fighter, const BattleFighter& other) {
    Sprite& layer = *scene_->itemLayer;
    const int above = layer.indexOf(&other) + 1;
    const int now = layer.indexOf(&fighter);
    // Taking a fighter out from below moves the others down by one. With him at 2 and the other at
    // 5 he goes to 5, as the other has slid to 4; from 7 he goes to 6.
    layer.addAt(&fighter, now >= 0 && now < above ? above - 1 : above);
}

void BattleField::addRes(BattleReportParser& report) {
    const auto add = [&](const std::string& effect) {
        if (!effect.empty() && effect != "0")
            report.addRes(ResourcePaths::getEffectPath(effect));
    };
    const auto addOne = [&](const Action& action) {
        for (const BattleBuffFlags::Shown& buff : BattleBuffFlags::EFFECTS)
            if (action.buffFlag & buff.flag)
                add(buff.effect);
        if (action.actionType == Action::BUFF_ACTION)
            return;
        if (const Mark* mark = markOf(action))
            add(mark->effect);
        if (action.actionType == Action::DEFENCE_ACTION)
            return;
        add(action.buffAdd);
        if (!action.isCommon())
            add(BattleConstants::SKILL);
    };
    for (const Action& action : report.roundActions) {
        // A defence at the top level adds nothing itself, but its hits are still gone through.
        if (action.actionType != Action::DEFENCE_ACTION)
            addOne(action);
        for (const Action& hit : action.actionList)
            addOne(hit);
    }
    if (report.result.battleType == BattleConstants::STAGE_PVE && report.result.hasWon()) { // for StageBattleWinView
        const auto isGold = [](const BattleResultData::Money& money) { return money.type == "2"; };
        add(ResourcePaths::BATTLE_WIN_EFFECT);
        add(ResourcePaths::UPGRADE);
        if (std::ranges::any_of(report.result.coinBonuses, isGold))
            add(ResourcePaths::BATTLE_GET_YUANBAO);
    }
    // Morale can fill up during the battle, so its effect is added without looking at the
    // fighters; an empty eudemon is dropped by add.
    for (const std::string& effect :
         {std::string(BattleConstants::MORALE_RES), report.result.attackerEudemon, report.result.defencerEudemon})
        add(effect);
}
