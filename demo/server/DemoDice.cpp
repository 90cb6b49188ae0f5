/*
 * Fights a whole battle inside the constructor and leaves a record of it to be played back: the
 * fighters, the substitutes and the numbered rounds. The sides are placed first, then the units
 * act in turn until one side has fallen or the rounds run out. An action changes the units at once
 * and writes down what happened, so the order of calls is also the order of the record. The seeded
 * dice are drawn in that order, too: an added or moved throw changes the battle that a seed gives.
 */
#include "demo/server/DemoDice.h"

#include "game/features/battle/BattleRoundActionData.h"

#include <algorithm>

using Action = BattleRoundActionData;
using Buffs = BattleBuffFlags;

namespace {

constexpr int FULL_MORALE = 100;
constexpr int MOST_ROUNDS = 90;
constexpr int BOSS_ROUNDS = 16;                       // then the beast goes away
// Places are counted across the rows: place % 3 is the row and place / 3 the depth, 0 being the
// front. The first fighter gets the middle of the front, the fourth stands behind him.
constexpr int PLACES[] = {1, 0, 2, 4, 3, 5, 7, 6, 8}; // who comes first stands in front
constexpr int HARMS[] = {Buffs::BUFF_SLEEP, Buffs::BUFF_COMA, Buffs::BUFF_POISON};
constexpr int HELPS[] = {Buffs::BUFF_BATI_KUANG, Buffs::BUFF_BATI_MO,   Buffs::BUFF_BATI_QUAN, Buffs::BUFF_BATI_SHENG,
                         Buffs::BUFF_BATI_SHI,   Buffs::BUFF_BATI_GONG, Buffs::BUFF_HIDING};
constexpr int STUNNED = Buffs::BUFF_SLEEP | Buffs::BUFF_COMA;

} // namespace

DemoDice::DemoDice(const std::vector<DemoFighter>& left, const std::vector<DemoFighter>& right, int kind, uint32_t seed)
    : fighters(Json::array()), substitutes(Json::array()), rounds(Json::object()), dice_(seed) {
    place(left, true);
    place(right, false);
    const bool isBoss = kind == BattleConstants::BOSS_PVE || kind == BattleConstants::GUILD_BOSS_PVE;
    const int last = isBoss ? BOSS_ROUNDS : MOST_ROUNDS;
    // This counts recorded rounds, not turns. One turn may record several, such as poison, a
    // strike, its counter and a substitute, so the last turn can go beyond the limit.
    while (round_ < last && stands(true) && stands(false))
        for (size_t i = 0; i < units_.size() && round_ < last && stands(true) && stands(false); ++i)
            if (units_[i].life > 0)
                act(units_[i]);
    // When the rounds run out and the right side still stands, the left has not won.
    leftWins = !stands(false);
}

// The left side has to be placed first: its units go in one after another, and the right ones then
// slip between them at 1, 3, 5 and so on. Two against three gives L0 R0 L1 R1 R2.
void DemoDice::place(const std::vector<DemoFighter>& side, bool isLeft) {
    const int first = isLeft ? 0 : BattleConstants::FIGHTER_TOTAL / 2;
    // Without a chosen leader the first fighter leads.
    const auto chosen = std::ranges::find(side, true, &DemoFighter::leads);
    const size_t leader = chosen == side.end() ? 0 : size_t(chosen - side.begin());
    for (size_t i = 0; i < side.size() && i < std::size(PLACES) + 1; ++i) {
        const DemoFighter& who = side[i];
        // The tenth fighter waits as a substitute, and those after him are left out. His slot lies
        // beyond the field and tells his side.
        const bool waits = i == std::size(PLACES);
        const int slot = waits ? BattleConstants::FIGHTER_TOTAL + !isLeft : first + who.position.value_or(PLACES[i]);
        // From 0 to 79, so nobody starts with full morale. With 60, an ordinary strike brings 100,
        // enough for a skill next time.
        const int morale = int(dice_() % 80);
        (waits ? substitutes : fighters)
            .push_back({slot, who.life, who.life, morale, FULL_MORALE, who.picture, who.picture, who.name, who.skill,
                        who.level, !isLeft && i == 0 ? 1 : 0, i == leader, who.quality});
        // The two sides take turns.
        if (waits)
            waiting_.push_back({who, slot, who.life, morale});
        else
            units_.insert(units_.begin() + ptrdiff_t(std::min(isLeft ? i : 2 * i + 1, units_.size())),
                          {who, slot, who.life, morale});
    }
}

bool DemoDice::stands(bool left) const {
    return std::ranges::any_of(units_, [left](const Unit& unit) { return unit.life > 0 && unit.isLeft() == left; });
}

void DemoDice::act(Unit& unit) {
    // Time heals him. Poison hurts on its way out, by a fifth of his own strength: the Great Beast has too much life to
    // lose a part of that.
    if (unit.buffs & (STUNNED | Buffs::BUFF_POISON)) {
        // Poison leaves at least 1 life: with a power of 500 and 60 life left the loss is 59, not
        // 100.
        const int loss = unit.buffs & Buffs::BUFF_POISON ? std::min(unit.who.power / 5, unit.life - 1) : 0;
        // Has to be noted before the flags are cleared. Who was stunned loses this turn, but who
        // was only poisoned still acts.
        const bool isStunned = unit.buffs & STUNNED;
        wound(unit, loss);
        unit.buffs &= ~(STUNNED | Buffs::BUFF_POISON);
        rounds[std::to_string(++round_)] = {
            {std::to_string(Action::BUFF_ACTION), action(unit.slot, unit.slot, loss, 0, "0", unit.buffs, 0)}};
        if (isStunned)
            return;
    }
    if (unit.who.heals && throws(40))
        return heal(unit);
    if (Unit* target = targetOf(unit))
        strike(unit, *target, false);
}

DemoDice::Unit* DemoDice::targetOf(const Unit& unit) {
    Unit* best = nullptr;
    const auto far = [&](const Unit& other) { // the same row first, and the front before the back
        // The row outweighs the depth: the back of his own row is 2 away, the front of the next
        // row 10. In a tie the earlier unit is kept.
        return std::abs(other.slot % 3 - unit.slot % 3) * 10 + other.slot % 9 / 3;
    };
    for (Unit& other : units_)
        if (other.life > 0 && other.isLeft() != unit.isLeft() && (!best || far(other) < far(*best)))
            best = &other;
    return best;
}

std::vector<DemoDice::Unit*> DemoDice::row(const Unit& first) {
    std::vector<Unit*> all;
    for (Unit& other : units_)
        if (other.life > 0 && other.isLeft() == first.isLeft() && other.slot % 3 == first.slot % 3)
            all.push_back(&other);
    return all;
}

void DemoDice::strike(Unit& unit, Unit& target, bool isCounter) {
    const bool isSkill = !isCounter && unit.morale >= FULL_MORALE;
    // A skill uses up all the morale, even what lies above 100: 80 and an ordinary strike's 40
    // make 120, and the skill then takes 120.
    const int gain = isSkill ? -unit.morale : 40;
    int status = (unit.who.shoots ? Action::DIS_LONG : Action::DIS_CLOSE) |
                 (isSkill ? Action::ATK_SKILL : Action::ATK_COMMON) | (isCounter ? Action::COUNTER : 0);
    // Help from an earlier skill lasts until his next strike.
    unit.buffs = 0;
    if (isSkill)
        unit.buffs = HELPS[nextBuff_ % std::size(HELPS)];
    unit.morale += gain;
    const Json attack = action(unit.slot, target.slot, 0, gain, isSkill ? unit.who.skillEffect : "0", unit.buffs,
                               status, isSkill ? "10030" : "0");
    Json hits = Json::array();
    for (Unit* each : isSkill ? row(target) : std::vector<Unit*>{&target})
        hits.push_back(hit(unit, *each, isSkill ? 1.3 : 1));
    // Moves on only after the hits, because hit() takes the harm by the same number; all those hit
    // by one skill get the same.
    if (isSkill)
        ++nextBuff_;
    addRound(attack, hits);
    // A counter is a strike with the roles exchanged. It can be neither a skill nor countered
    // again, so this goes one level deep.
    if (!isCounter && !isSkill && !unit.who.shoots && target.life > 0 && !(target.buffs & STUNNED) && throws(18))
        strike(target, unit, true);
    replaceFallen();
}

// Only the losses of the right side add up to the damage. A blow counts in full even when it takes
// life below zero.
void DemoDice::wound(Unit& unit, int loss) {
    unit.life -= loss;
    if (!unit.isLeft())
        damage += loss;
}

Json DemoDice::hit(Unit& unit, Unit& target, double part) {
    // Of 100 throws 9 are dodged, 9 parried for half, 14 hit for 1.7 times and 8 for double the
    // loss; the other 60 are plain. A power of 1000 does about 850 to 1140 before that.
    const int luck = int(dice_() % 100);
    int status = 0;
    int loss = int(unit.who.power * part * (0.85 + double(dice_() % 30) / 100));
    if (luck < 9) {
        status = Action::DEF_DODGE;
        loss = 0;
    } else if (luck < 18) {
        status = Action::DEF_PARRY;
        loss /= 2;
    } else if (luck < 32) {
        status = Action::CRT_CRIT;
        loss = loss * 17 / 10;
    } else if (luck < 40) {
        status = Action::CRT_CRITICAL;
        loss = loss * 2;
    }
    wound(target, loss);
    // Morale above 100 counts as 100 here, so the gain does not turn negative: 50 gains 25, 90
    // gains 10, 120 gains nothing.
    const int gain = std::min(25, FULL_MORALE - std::min(target.morale, FULL_MORALE));
    target.morale += gain;
    // A part above 1 marks a skill. Who dodges it is spared the harm as well.
    if (part > 1 && loss > 0)
        target.buffs |= HARMS[nextBuff_ % std::size(HARMS)];
    if (target.life <= 0)
        status |= Action::DEAD;
    return action(target.slot, unit.slot, loss, gain, part > 1 ? unit.who.skillEffect : "0", target.buffs, status);
}

void DemoDice::heal(Unit& unit) {
    // Looks for the smallest share of full life, multiplying crosswise instead of dividing: 300 of
    // 1000 is weaker than 100 of 200, as 300 * 200 < 100 * 1000. Starting with the healer means
    // that somebody is always found.
    Unit* weakest = &unit;
    for (Unit& other : units_)
        if (other.life > 0 && other.isLeft() == unit.isLeft() &&
            other.life * weakest->who.life < weakest->life * other.who.life)
            weakest = &other;
    // Nobody gets more than his full life. The cure is recorded as a negative loss.
    const int cure = std::min(unit.who.power * 3 / 2, weakest->who.life - weakest->life);
    weakest->life += cure;
    unit.morale += 20;
    addRound(action(unit.slot, weakest->slot, 0, 20, "0", unit.buffs, Action::DIS_LONG | Action::ATK_COMMON),
             Json::array({action(weakest->slot, unit.slot, -cure, 0, "25006", weakest->buffs, Action::ATK_COMMON)}));
}

void DemoDice::replaceFallen() {
    // The substitute overwrites the fallen unit instead of being inserted, because callers still
    // hold references into the list. He thereby takes over the turn as well as the place.
    for (Unit& fallen : units_) {
        const auto next = std::ranges::find_if(waiting_, [&](const Unit& unit) {
            return (unit.slot == BattleConstants::FIGHTER_TOTAL) == fallen.isLeft();
        });
        if (fallen.life > 0 || next == waiting_.end())
            continue;
        const int slot = fallen.slot;
        // Has to be recorded while the substitute still has his waiting slot.
        rounds[std::to_string(++round_)] = {
            {std::to_string(Action::ONDEPLOY_ACTION),
             action(next->slot, slot, 0, 0, "0", 0, Action::SUB_ON | Action::ATK_COMMON)}};
        fallen = *next;
        fallen.slot = slot;
        waiting_.erase(next);
    }
}

void DemoDice::addRound(const Json& attack, const Json& hits) {
    rounds[std::to_string(++round_)] = {{std::to_string(Action::ATTACK_ACTION), attack},
                                        {std::to_string(Action::DEFENCE_ACTION), hits}};
}

// The position in the array gives each value its meaning, so the order is fixed. In a hit the
// source is the one who suffers it, and the target the one who struck.
Json DemoDice::action(int source, int target, int loss, int morale, const std::string& effect, int buffs, int status,
                      const std::string& begins) {
    return Json::array({0, source, target, loss, morale, effect, "0", begins, buffs, status});
}
