/*
 * Runs a timed battle between two sides made of the player and the neighbours near him. open()
 * sets up the members and clears the score, and visit() sends the state and starts a timer that
 * lets neighbours fight each other. When the player asks for an opponent, a second timer picks
 * one, the battle is fought, and its callback books the result. All fights go through tellFight(),
 * which keeps the rows of victories in members_. open() must come first, since own() is the front
 * of that list.
 */
#include "demo/server/CampFeature.h"

#include "demo/server/BattleFeature.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<CampFeature> campFeature;

constexpr int LASTS = 20 * 60; // seconds
constexpr int EXPERIENCE = 200, GOLD = 20;
constexpr int HIGH_LEVEL = 50; // fights in the first group
constexpr int PRESTIGE = 12, COINS = 1'800, CONSOLATION = 400;

// The coins for whoever ends a row of victories.
int forEndOf(int streak) {
    // A single victory is no row yet: 1 gives nothing, 2 gives 1000, 3 gives 1500.
    return streak > 1 ? 500 * streak : 0;
}

} // namespace

CampFeature::CampFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_ENTER_CAMP, &CampFeature::CG_ENTER_CAMP);
    on(OpcodeTable::CG_STOP_CAMP, &CampFeature::CG_STOP_CAMP);
    on(OpcodeTable::CG_EXIT_CAMP, &CampFeature::CG_EXIT_CAMP);
    on(OpcodeTable::CG_HEARTEN_CAMP, &CampFeature::CG_HEARTEN_CAMP);
    event("camps-over", &CampFeature::end);
}

// The player comes first, for own(), and is on side 1. Neighbours are split by sex and start with
// a row of 0 to 3, so there are rows to end from the beginning.
void CampFeature::open() {
    end_ = now() + LASTS;
    members_ = {{player.roleId(), player.account->role, player.feature<PlayerFeature>().has(Keys::LEVEL), 1}};
    for (const DemoNeighbour& person : DemoNeighbour::nearby())
        members_.push_back({person.roleId(), person.name, person.level, person.sex == 1 ? 1 : 2, person.number % 4});
    hearten_ = prestige_ = coins_ = won_ = lost_ = best_ = 0;
    player.send(OpcodeTable::GC_CAMP_BATTLE_OPEN);
}

void CampFeature::visit() {
    ByteWriter info;
    // The time left goes out in milliseconds: a full 20 minutes is 1,200,000.
    info.writeInt((end_ - now()) * 1000).writeByte(1).writeByte(1).writeInt(hearten_);
    info.write(own().roleId).writeInt(own().side).writeUTF(own().name).writeInt(own().streak);
    // The same six numbers in the same order as in sendScore().
    for (const int number : {prestige_, coins_, won_, lost_, best_, own().streak})
        info.writeInt(number);
    info.writeShort(2);
    for (const int side : {1, 2}) {
        info.writeShort(side);
        // Four groups in all: for each side first those from level 50 up, then the rest, each with
        // its count in front. The player is among them.
        for (const bool isHigh : {true, false}) {
            const auto stands = [&](const Member& member) {
                return member.side == side && (member.level >= HIGH_LEVEL) == isHigh;
            };
            info.writeShort(int(std::ranges::count_if(members_, stands)));
            for (const Member& member : members_)
                if (stands(member))
                    info.writeInt(member.level).writeUTF(member.name);
        }
    }
    player.send(OpcodeTable::GC_CAMP_BATTLE_INFO, info);
    fights_.start();
}

// ---- Fights

void CampFeature::tellFight(Member& winner, Member& loser) {
    const int ended = std::exchange(loser.streak, 0);
    ++winner.streak;
    ByteWriter fight;
    fight.writeShort(1).write(winner.roleId).writeUTF(winner.name).writeShort(winner.side);
    fight.writeInt(COINS).writeInt(forEndOf(ended)).writeInt(PRESTIGE).writeInt(winner.streak);
    fight.write(loser.roleId).writeUTF(loser.name).writeShort(loser.side);
    fight.writeInt(CONSOLATION).writeInt(PRESTIGE / 4).writeInt(ended);
    player.send(OpcodeTable::GC_CAMP_FIGHT_LIST, fight);
    player.send(OpcodeTable::GC_CAMP_MEMBER_INFO,
                ByteWriter().write(winner.roleId).writeInt(winner.side).writeUTF(winner.name).writeInt(winner.streak));
}

void CampFeature::others() {
    if (player.hearsNothing())
        return;
    // The 1 and the size less one keep the player out, so his row changes only through his own
    // fights.
    Member& one = members_[1 + ++turn_ % (members_.size() - 1)];
    // The search starts 0 to 4 places after the first neighbour, depending on turn_: 1 gives 3, 2
    // gives 1, 3 gives 4. The list must therefore hold at least four neighbours. It does not wrap
    // around, so it may find nobody, and then this tick passes without a fight.
    const auto enemy = std::ranges::find_if(members_.begin() + 1 + ptrdiff_t(turn_ * 3 % 5), members_.end(),
                                            [&](const Member& member) { return member.side != one.side; });
    if (enemy == members_.end())
        return;
    // The higher level wins, and on equal levels the one who was picked first.
    if (one.level >= enemy->level)
        tellFight(one, *enemy);
    else
        tellFight(*enemy, one);
}

void CampFeature::CG_ENTER_CAMP(ByteReader& body) {
    const int mode = body.readShort();
    if (mode < 0 || mode > 2 || now() >= end_)
        return player.server.complain("nobody can fight in the camps so");
    player.send(OpcodeTable::GC_CAMP_STARTED);
    search_.start();
}

void CampFeature::opponent() {
    std::vector<size_t> enemies;
    for (size_t i = 1; i < members_.size(); ++i)
        if (members_[i].side != own().side)
            enemies.push_back(i);
    // Goes through the enemies in turn by the number of fights so far: with 5 enemies, after 4
    // victories and 3 defeats, 7 % 5 picks the third. At least one enemy must exist.
    const size_t chosen = enemies[size_t(won_ + lost_) % enemies.size()];
    const DemoNeighbour& person = *DemoNeighbour::find(members_[chosen].roleId);
    const int level = player.feature<PlayerFeature>().has(Keys::LEVEL);
    BattleFeature& battles = player.feature<BattleFeature>();
    const std::vector<DemoFighter> generals = battles.army();
    // The enemy's men are borrowed from the player's own army, which must have at least eight
    // fighters; the first then gets the neighbour's name and picture. The outcome is settled
    // beforehand by level: at level 40 with 50 inspiration, opponents up to 40 + 5 + 5 = 50 are
    // beaten.
    DemoBattle battle{.kind = BattleConstants::CAMP_PVP,
                      .enemies = {generals[0], generals[4], generals[6], generals[7]},
                      .coins = COINS,
                      .prestige = PRESTIGE,
                      .spirit = hearten_,
                      .isWon = person.level <= level + 5 + hearten_ / 10};
    battle.enemies[0].name = person.name;
    battle.enemies[0].picture = std::to_string(person.figure);
    battle.ended = {this, [this, chosen](bool won) { onFought(chosen, won); }};
    battles.fight(battle);
}

void CampFeature::onFought(size_t other, bool won) {
    // A result that comes after the end is dropped; end() sets end_ to 0, so this holds at once.
    if (now() >= end_)
        return;
    Member& enemy = members_[other];
    // Must be worked out before tellFight(), which clears the loser's row. Beating a row of 2
    // gives 1000 here; the score grows by 2800, but the role gets only the 1000, as the battle
    // carries the other 1800.
    const int more = won ? forEndOf(enemy.streak) : CONSOLATION; // than the battle has brought
    tellFight(won ? own() : enemy, won ? enemy : own());
    ++(won ? won_ : lost_);
    // Comes after tellFight(), so that a victory just won is counted in the row.
    best_ = std::max(best_, own().streak);
    prestige_ += won ? PRESTIGE : PRESTIGE / 4;
    coins_ += won ? COINS + more : more;
    PlayerFeature& role = player.feature<PlayerFeature>();
    role.change(Keys::COIN, more);
    if (!won)
        role.change(Keys::PRESTIGE, PRESTIGE / 4);
    sendScore();
    player.send(OpcodeTable::GC_CAMP_STOPPED);
}

void CampFeature::sendScore() {
    ByteWriter score;
    for (const int number : {prestige_, coins_, won_, lost_, best_, own().streak})
        score.writeInt(number);
    player.send(OpcodeTable::GC_CAMP_SCORE, score);
}

void CampFeature::CG_STOP_CAMP(ByteReader&) {
    search_.stop();
    player.send(OpcodeTable::GC_CAMP_STOPPED);
}

void CampFeature::CG_EXIT_CAMP(ByteReader&) {
    stop();
}

// Ends both timers but keeps members and score, so a later visit still shows them.
void CampFeature::stop() {
    fights_.stop();
    search_.stop();
}

void CampFeature::CG_HEARTEN_CAMP(ByteReader& body) {
    const int kind = body.readInt();
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (hearten_ >= 100 || (kind != 1 && kind != 2))
        return player.server.complain("nobody can be inspired so");
    if (!(kind == 1 ? role.pay(EXPERIENCE, Keys::YUELI) : role.pay(GOLD)))
        return;
    // Only paid attempts of kind 1 count, and every second one fails with the price gone. Gold
    // does not fail.
    if (kind == 1 && ++speeches_ % 2 == 0)
        return player.send(OpcodeTable::GC_CAMP_HEARTEN_FAIL);
    hearten_ = std::min(hearten_ + 10 * kind, 100);
    player.send(OpcodeTable::GC_CAMP_HEARTEN_VALUE, ByteWriter().writeShort(hearten_));
}

void CampFeature::end() {
    stop();
    // From here on CG_ENTER_CAMP refuses requests.
    end_ = 0;
    player.send(OpcodeTable::GC_CAMP_BATTLE_CLOSE);
    player.feature<ChatFeature>().tell("The battle of the camps is over. The rivers are quiet again.");
}
