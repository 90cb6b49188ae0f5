/*
 * Runs a fight against one beast that the player shares with simulated neighbours. A visit starts
 * a round if none is going on, sends the scene and starts a timer whose ticks let the neighbours
 * strike. Their blows and the player's battles lower the same life_ and add to the damage in
 * hunters_, from which the ranking is made. A life_ of 0 means that there is no beast, so the
 * other paths leave at least 1 until a battle fells it or the round ends. Since own() is the first
 * hunter, begin() has to come before whatever uses it.
 */
#include "demo/server/BossFeature.h"

#include "demo/server/BattleFeature.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QueuesFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<BossFeature> bossFeature;

constexpr int LIFE = 2'000'000;
constexpr int LEVEL = 60;
constexpr const char* BODY = "31011";
constexpr int SLEEP = 8, STAY = 20 * 60; // seconds
constexpr int REST = 60;                 // after a battle against it
constexpr size_t OTHERS = 26;            // who strike it, too; only those nearby have a figure in the scene
constexpr int EXPERIENCE = 200, GOLD = 20, REBIRTH_GOLD = 30;

struct Place {
    int id;
    const char *name, *sign;
    int x, y;
};
constexpr int LAIR = 1;
const Place PLACES[] = {{LAIR, "The lair", "beast_lair", 610, 505},
                        {2, "River camp", "beast_river", 250, 425},
                        {3, "Pine camp", "beast_pine", 390, 490},
                        {4, "Hill camp", "beast_hill", 1000, 425},
                        {5, "Moon camp", "beast_moon", 850, 495},
                        {6, "Old well", "", 390, 410},
                        {7, "Crossing", "", 520, 415},
                        {8, "Ford", "", 730, 420},
                        {9, "Broken wall", "", 850, 405}}; // whoever stands there covers no sign

} // namespace

BossFeature::BossFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_ATTACK_BOSS, &BossFeature::CG_ATTACK_BOSS);
    on(OpcodeTable::CG_QUIT_BOSS_ACT, &BossFeature::CG_QUIT_BOSS_ACT);
    on(OpcodeTable::CG_BOSS_HEARTEN, &BossFeature::CG_BOSS_HEARTEN);
    on(OpcodeTable::CG_BOSS_REVIVE, &BossFeature::CG_BOSS_REVIVE);
    event("beast", &BossFeature::visit);
    event("beast-weak", &BossFeature::weaken);
    event("beast-gone", &BossFeature::end);
}

// Replaces the whole state of a round. The player must be put in first because own() returns the
// front, and his spirit is read from the stored number so that what he has paid for is not lost.
void BossFeature::begin() {
    life_ = LIFE;
    wakes_ = now() + SLEEP;
    leaves_ = wakes_ + STAY;
    rebirths_ = 3;
    hunters_ = {{player.roleId(), player.account->role, 0, spirit()}}; // nobody wounds it while it sleeps
    // Needs at least OTHERS neighbours in the list, as first() does not check. Their inspiration
    // is 0, 20, 40 or 60: number 7 gives 7 % 4 * 20 = 60.
    for (const DemoNeighbour& person : std::span(DemoNeighbour::all()).first(OTHERS))
        hunters_.push_back({person.roleId(), person.name, 0, person.number % 4 * 20});
}

void BossFeature::visit() {
    // Coming back during a round keeps its damage, times and rebirths. A round whose time ran out
    // while the timer was stopped is replaced here.
    if (life_ == 0 || now() >= leaves_)
        begin();
    sendScene();
    sendBoss();
    sendRebirth();
    strikes_.start();
}

void BossFeature::sendScene() {
    ByteWriter scene;
    scene.writeInt(900).writeUTF("The valley of the beast").writeUTF("44001").writeInt(PLACES[1].id);
    scene.writeShort(int(std::size(PLACES)));
    for (const Place& place : PLACES) {
        scene.writeInt(place.id).writeUTF(place.name).writeUTF("").writeShort(0).writeInt(0);
        scene.writeShort(place.x).writeShort(place.y).writeShort(0);
    }
    const auto hasSign = [](const Place& place) { return *place.sign != 0; };
    // The count and the loop below share one test, so the number announced matches the entries
    // that follow; here it is five.
    scene.writeShort(int(std::ranges::count_if(PLACES, hasSign)));
    for (const Place& place : PLACES)
        if (hasSign(place))
            scene.writeInt(place.id).writeUTF(place.sign).writeShort(0);
    player.send(OpcodeTable::GC_BOSS_SCENE_INFO, scene);
}

void BossFeature::sendBoss() {
    ByteWriter boss;
    boss.writeUTF(NAME).writeInt(LEVEL).writeInt(LIFE).writeInt(life_).writeUTF(BODY).writeUTF(BODY);
    // One less than the table, because the loop leaves out the lair, which follows in a list of
    // its own with the times of waking and leaving.
    boss.writeShort(int(std::size(PLACES)) - 1);
    for (const Place& place : PLACES)
        if (place.id != LAIR)
            boss.writeInt(place.id);
    boss.writeShort(1).writeInt(LAIR).writeInt(wakes_).writeInt(leaves_);
    boss.write(own().roleId).writeUTF(own().name).writeByte(1).writeInt(own().damage).writeInt(own().hearten);
    boss.writeBytes(ranking());
    const std::span<const DemoNeighbour> people = DemoNeighbour::nearby();
    boss.writeShort(int(people.size()));
    for (const DemoNeighbour& person : people)
        boss.write(person.roleId()).writeUTF(person.name).writeUTF(std::to_string(person.figure)).writeByte(0);
    player.send(OpcodeTable::GC_BOSS_INFO, boss);
}

// Sorts a copy, since own() and strike() rely on the order of hunters_. Equal damage keeps that
// order, and whoever has not struck is left out, so the list is empty at the start. It begins with
// its own length, so it serves both inside GC_BOSS_INFO and as a message by itself.
ByteWriter BossFeature::ranking() const {
    std::vector<Hunter> best = hunters_;
    std::ranges::stable_sort(best, std::greater(), &Hunter::damage);
    std::erase_if(best, [](const Hunter& hunter) { return hunter.damage == 0; });
    ByteWriter list;
    list.writeShort(int(best.size()));
    for (const Hunter& hunter : best)
        list.write(hunter.roleId).writeUTF(hunter.name).writeByte(1).writeInt(hunter.damage).writeInt(hunter.hearten);
    return list;
}

void BossFeature::sendRanking() {
    player.send(OpcodeTable::GC_BOSS_RANK_LIST, ranking());
}

void BossFeature::sendRebirth() {
    player.send(OpcodeTable::GC_BOSS_REBIRTH_INFO, ByteWriter().writeByte(rebirths_).writeByte(REBIRTH_GOLD));
}

// Two neighbours at a time, and all those who have no figure. They never take the last blow from the player.
void BossFeature::strike() {
    // This test precedes the one for the end, so while the player hears nothing the beast does not
    // leave by this path either.
    if (now() < wakes_ || player.hearsNothing())
        return;
    if (now() >= leaves_)
        return end();
    ByteWriter hits;
    for (int i = 0; i < 2; ++i) {
        // The 1 skips the player. The entries right after him, as many as there are people nearby,
        // are taken as those with a figure.
        Hunter& hunter = hunters_[1 + turn_ % DemoNeighbour::nearby().size()];
        // The blow varies with turn_: 0 gives 2400, 3 gives 2400 + 2190 = 4590, 6 gives 2400 +
        // 1280 = 3680. Half of the life is the limit, so 1000 loses at most 500, and a life of 1
        // loses 1 / 2 = 0 and stays.
        const int damage = std::min(int(2'400 + turn_ * 730 % 3'100), life_ / 2);
        turn_ += 3;
        hunter.damage += damage;
        life_ -= damage;
        hits.write(hunter.roleId).writeInt(damage);
    }
    const size_t seen = 1 + DemoNeighbour::nearby().size();
    for (size_t i = seen; i < hunters_.size(); ++i) {
        // Falls with the place in the list: 920, 470, 320 and so on, never below 20. These blows
        // are not listed in hits; the client sees them in the remaining life and the ranking.
        const int damage = std::min(int(900 / (i - seen + 1)) + 20, life_ / 2);
        hunters_[i].damage += damage;
        life_ -= damage;
    }
    player.send(OpcodeTable::GC_BOSS_DAMAGE, ByteWriter().writeInt(life_).writeShort(2).writeBytes(hits));
    sendRanking();
}

void BossFeature::CG_ATTACK_BOSS(ByteReader&) {
    if (life_ == 0 || now() < wakes_)
        return player.server.complain("the beast cannot be attacked now");
    // The rest begins before the battle, so it is due whatever the outcome, and a request that
    // fails here has changed nothing in the round.
    if (!player.feature<QueuesFeature>().begin(CdQueueTypes::BOSS, REST))
        return player.server.complain("he still has to rest");
    PlayerFeature& role = player.feature<PlayerFeature>();
    // Pay and the beast's power both grow with the player's level: level 40 means 2400 coins and a
    // power of 2000.
    const int level = role.has(Keys::LEVEL), pay = level * 60;
    DemoBattle battle{.kind = BattleConstants::BOSS_PVE,
                      .enemies = {{.name = NAME,
                                   .picture = BODY,
                                   .skill = "Thunder Hoof",
                                   .skillEffect = "25002",
                                   .quality = 5,
                                   .level = LEVEL,
                                   .life = life_,
                                   .power = level * 50}},
                      .coins = pay,
                      .prestige = level,
                      .isAlwaysPaid = true,
                      .spirit = own().hearten};
    // The battle already carries pay as its coins; this adds the same sum once more if the beast
    // falls, so level 40 comes to 4800.
    battle.ended = {this, [this, &role, pay](bool falls) {
                        if (!falls)
                            return;
                        role.change(Keys::COIN, pay);
                        player.feature<ChatFeature>().tell("The Great Beast has fallen! The last blow is paid twice.");
                    }};
    BattleFeature& battles = player.feature<BattleFeature>();
    const bool falls = battles.fight(battle);
    // Damage beyond the life that was left does not count for the ranking.
    const int damage = std::min(life_, battles.lastDamage());
    own().damage += damage;
    // Without a victory at least 1 stays, even if the damage would use up the rest, because 0
    // would mean that the beast is gone.
    life_ = falls ? 0 : std::max(life_ - damage, 1);
    player.send(OpcodeTable::GC_BOSS_MY_DAMAGE, ByteWriter().writeInt(own().damage));
    player.send(OpcodeTable::GC_BOSS_DAMAGE,
                ByteWriter().writeInt(life_).writeShort(1).write(own().roleId).writeInt(damage));
    sendRanking();
    if (falls)
        end();
}

// Only the timer stops. The round stays as it is, and the next visit can take it up again.
void BossFeature::CG_QUIT_BOSS_ACT(ByteReader&) {
    strikes_.stop();
    player.send(OpcodeTable::GC_BOSS_EXIT);
}

// Kind 1 costs 200 YUELI and adds 10, kind 2 costs 20 gold and adds 20, up to 100: from 90, kind 2
// still leads only to 100.
void BossFeature::CG_BOSS_HEARTEN(ByteReader& body) {
    const int kind = body.readInt();
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (own().hearten >= 100 || (kind != 1 && kind != 2))
        return player.server.complain("nobody can be inspired so");
    if (!(kind == 1 ? role.pay(EXPERIENCE, Keys::YUELI) : role.pay(GOLD)))
        return;
    // Counts only paid attempts of kind 1, and every second one fails without giving the price
    // back. Kind 2 does not touch the counter.
    if (kind == 1 && ++speeches_ % 2 == 0)
        return player.send(OpcodeTable::GC_BOSS_HEARTEN_FAIL);
    // Both values must change together: own().hearten goes into battles and rankings, the stored
    // one into the next begin().
    own().hearten = spirit() = std::min(own().hearten + 10 * kind, 100);
    player.send(OpcodeTable::GC_BOSS_HEARTEN_SUCCESS, ByteWriter().writeInt(own().hearten));
}

// All refusals come before the payment, so no gold is taken when no rebirth is left or there is no
// rest to end.
void BossFeature::CG_BOSS_REVIVE(ByteReader&) {
    if (rebirths_ == 0)
        return player.server.complain("nobody can be born again so often");
    QueuesFeature& queues = player.feature<QueuesFeature>();
    if (!queues.isBusy(CdQueueTypes::BOSS))
        return player.refuse("Your men are not tired.");
    if (!player.feature<PlayerFeature>().pay(REBIRTH_GOLD))
        return;
    --rebirths_;
    queues.end(CdQueueTypes::BOSS);
    sendRebirth();
}

void BossFeature::weaken() {
    // Taking the smaller value keeps a beast that is already weaker, or gone, as it is.
    life_ = std::min(life_, 1'000);
    player.send(OpcodeTable::GC_BOSS_DAMAGE, ByteWriter().writeInt(life_).writeShort(0));
}

void BossFeature::end() {
    // Reads the old life while clearing it. After a victory it is 0 already, so the farewell is
    // told only when the beast left alive; with 0 set, the next visit begins a new round.
    const bool fell = std::exchange(life_, 0) == 0;
    spirit() = 0;
    strikes_.stop();
    player.send(OpcodeTable::GC_BOSS_ACT_END);
    if (!fell)
        player.feature<ChatFeature>().tell("The Great Beast has gone back into the depths.");
}
