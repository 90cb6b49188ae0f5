/*
 * Decides battles with dice, keeps a report of each one and pays the player once he has seen the
 * end. A battle passes through write(), which chooses the player's side, throws the dice and
 * stores the text in reports_. fight() also marks the report as running and sends it. Payment
 * waits in finish(), which is reached when the client says that the playback is over, or from
 * depart(). Reports stay in the map, so the client can ask for a replay by id.
 */
#include "demo/server/BattleFeature.h"

#include "demo/server/BossFeature.h"
#include "demo/server/DemoDice.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/EudemonFeature.h"
#include "demo/server/FormationFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

using Keys = GamePropertyKeys;
using Kinds = BattleConstants;

namespace {

const DemoFeature::Listed<BattleFeature> battleFeature;

// The order counts: rebels() takes fighters from the front, so Zhang Jiao leads whatever the
// number, and Lu Bu comes only with a full ten.
const std::vector<DemoFighter> REBELS = {
    {.name = "Zhang Jiao",
     .picture = "31004",
     .skill = "Yellow Sky",
     .skillEffect = "25002",
     .quality = 4,
     .shoots = true},
    {.name = "Hua Xiong", .picture = "31005", .skill = "Gate Breaker", .skillEffect = "25001", .quality = 3},
    {.name = "Rebel Wu", .picture = "31001", .skill = "Ambush", .skillEffect = "25005"},
    {.name = "Archer Deng",
     .picture = "31002",
     .skill = "Rain of Arrows",
     .skillEffect = "25004",
     .quality = 1,
     .shoots = true},
    {.name = "Rebel He", .picture = "31003", .skill = "Long Thrust", .skillEffect = "25005"},
    {.name = "Diao Chan",
     .picture = "31007",
     .skill = "Moon Dance",
     .skillEffect = "25004",
     .quality = 3,
     .shoots = true,
     .heals = true},
    {.name = "Yan Liang", .picture = "31008", .skill = "Iron Charge", .skillEffect = "25001", .quality = 2},
    {.name = "Wen Chou", .picture = "31009", .skill = "Earth Shaker", .skillEffect = "25003", .quality = 2},
    {.name = "White Tiger", .picture = "31010", .skill = "Pounce", .skillEffect = "25005", .quality = 2},
    {.name = "Lu Bu", .picture = "31006", .skill = "Sky Piercer", .skillEffect = "25001", .quality = 5},
};
const char* const SKILL_EFFECTS[] = {"25001", "25003", "25002", "25005", "25004"};

// Life grows with the level, and power is two fifths of the life after rounding down. Level 20
// with part 1 gives 2600 life and 1040 power.
void setStrength(DemoFighter& fighter, int level, double part) {
    fighter.level = level;
    fighter.life = int(level * 130 * part);
    fighter.power = fighter.life * 2 / 5;
}

} // namespace

BattleFeature::BattleFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_PLAY_BATTLE_REPORT, &BattleFeature::CG_PLAY_BATTLE_REPORT);
    on(OpcodeTable::CG_BATTLE_PLAY_FINISH, &BattleFeature::CG_BATTLE_PLAY_FINISH);
    event("battle", &BattleFeature::win);
    event("lost-battle", &BattleFeature::lose);
    event("duel", &BattleFeature::duel);
    event("great-battle", &BattleFeature::fightAll);
    event("replay", &BattleFeature::watch);
}

// The count is clamped, so zero still gives one rebel and more than the list holds gives the whole
// list. Quality moves the strength from 80 percent of the base at 0 to 120 percent at 5.
std::vector<DemoFighter> BattleFeature::rebels(int count, int level) {
    std::vector<DemoFighter> enemies(REBELS.begin(), REBELS.begin() + std::clamp(count, 1, int(REBELS.size())));
    for (DemoFighter& enemy : enemies)
        setStrength(enemy, level, 0.8 + enemy.quality * 0.08);
    return enemies;
}

// Strength follows the player's level, not one of the general's own. The skill effect is picked by
// the id modulo five, so a general keeps the same one in every battle: 21004 leaves 4 and gets the
// last entry.
DemoFighter BattleFeature::fighter(const DemoGeneral& general) const {
    DemoFighter fighter{.name = general.name,
                        .picture = std::to_string(general.id),
                        .skill = general.skill,
                        .skillEffect = SKILL_EFFECTS[size_t(general.id) % std::size(SKILL_EFFECTS)],
                        .quality = general.quality,
                        .shoots = general.job == 3 || general.id == 21004,
                        .heals = general.id == 21007};
    setStrength(fighter, player.feature<PlayerFeature>().has(Keys::LEVEL), 1 + fighter.quality * 0.06);
    return fighter;
}

std::vector<DemoFighter> BattleFeature::team(size_t enemies) const {
    const FormationFeature& formation = player.feature<FormationFeature>();
    std::vector<DemoFighter> all;
    for (const auto& [position, general] : formation.fighters()) {
        all.push_back(fighter(player.feature<GeneralsFeature>().find(general)));
        all.back().position = position;
        all.back().leads = general == formation.leader();
    }
    // At most five enemies count for the beginner's help below, however many there are.
    enemies = std::min(enemies, size_t(5));
    // Strength is set anew with the ratio of the numbers in place of the usual 1: two men against
    // five fight with a part of 2.5 plus their quality. The casts to double keep that half. An
    // empty team skips the loop, so nothing is divided by zero.
    if (player.feature<PlayerFeature>().isBeginner() && all.size() < enemies)
        for (DemoFighter& fighter : all) // a beginner has no friends yet, and wins all the same
            setStrength(fighter, fighter.level, double(enemies) / double(all.size()) + fighter.quality * 0.06);
    return all;
}

// The hero stands first, and company() and play() rely on that. GeneralsFeature::all() must hold
// at least nine generals.
std::vector<DemoFighter> BattleFeature::army() const {
    std::vector<DemoFighter> all = {fighter(player.feature<GeneralsFeature>().find(GeneralsFeature::HERO))};
    for (size_t i = 0; i < 9; ++i)
        all.push_back(fighter(GeneralsFeature::all()[i]));
    return all;
}

std::vector<DemoFighter> BattleFeature::company(const std::string& leader, int figure, int level, int count) const {
    std::vector<DemoFighter> all = army();
    // Ten less these four leaves the hero and five generals. The min() below keeps resize() from
    // adding blank fighters when more are asked for. The count must be at least 1, because the
    // first one is renamed to the leader.
    all.erase(all.begin() + 1, all.begin() + 5); // the player's own friends
    all.resize(std::min(all.size(), size_t(count)));
    all[0].name = leader;
    all[0].picture = std::to_string(figure);
    for (DemoFighter& fighter : all)
        setStrength(fighter, level, 1 + fighter.quality * 0.06);
    return all;
}

// The result is known on return, but the rewards are not paid yet: finish() does that for a report
// whose isRunning is set. The reference stays valid because a std::map does not move its entries
// when others are added.
bool BattleFeature::fight(const DemoBattle& battle) {
    lastId_ = write(battle);
    Report& report = reports_[lastId_];
    report.isRunning = true;
    player.send(OpcodeTable::GC_BATTLE_REPORT, ByteWriter().writeUTF(report.text).writeByte(0).writeInt(1).writeInt(0));
    return report.isWon;
}

// The client says so when the player leaves, also of what he has only watched.
void BattleFeature::CG_BATTLE_PLAY_FINISH(ByteReader& body) {
    const std::string id = body.readUTF();
    const auto found = reports_.find(id);
    if (found == reports_.end())
        return player.server.complain("there was no battle \"" + id + "\"");
    finish(found->second);
}

// Closes whatever is still running as if the client had reported its end, so rewards and callbacks
// are not lost. Reports already finished are passed over.
void BattleFeature::depart() {
    for (auto& [id, report] : reports_)
        finish(report);
}

void BattleFeature::finish(Report& report) {
    // The flag is cleared before anything is paid, so a second message about the same battle
    // changes nothing. It was never set for a battle that was just written to be watched, which
    // therefore pays nothing either.
    if (!std::exchange(report.isRunning, false))
        return;
    if (report.isWon || report.battle.isAlwaysPaid)
        reward(report.battle);
    report.battle.ended(report.isWon);
}

// Amounts of zero are skipped, so a battle without rewards causes no changes of the role.
void BattleFeature::reward(const DemoBattle& battle) {
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (battle.coins)
        role.change(Keys::COIN, battle.coins);
    if (battle.prestige)
        role.change(Keys::PRESTIGE, battle.prestige);
    if (battle.insight)
        role.change(Keys::YUELI, battle.insight);
    for (const auto& [kind, amount] : battle.items)
        player.feature<ItemsFeature>().give(BagPackIds::PRIM, kind, amount);
    if (battle.exp)
        player.feature<RightsFeature>().learn(battle.exp);
}

void BattleFeature::CG_PLAY_BATTLE_REPORT(ByteReader& body) {
    const std::string id = body.readUTF();
    // The check matters because play() looks the report up with [], which would add an empty one
    // for an unknown id.
    reports_.contains(id) ? play(id) : player.server.complain("there was no battle \"" + id + "\"");
}

void BattleFeature::play(const std::string& id) {
    const Report& report = reports_[id];
    // Other kinds go out with the same message as in fight(), but with a 1 where that one writes
    // 0. A battle between two players has its own message with both leaders, so its list of
    // enemies must not be empty.
    if (report.battle.kind != Kinds::ARENA_PVP)
        return player.send(OpcodeTable::GC_BATTLE_REPORT,
                           ByteWriter().writeUTF(report.text).writeByte(1).writeInt(1).writeInt(0));
    ByteWriter message;
    message.writeUTF(report.text);
    for (const DemoFighter& leader : {army().front(), report.battle.enemies.front()}) {
        player.roleId().write(message);
        message.writeUTF(leader.name).writeUTF(leader.picture).writeInt(0).writeInt(leader.level).writeInt(3);
    }
    message.writeByte(report.isWon ? 1 : 2).writeInt(report.battle.coins).writeInt(report.battle.prestige);
    player.send(OpcodeTable::GC_PVP_BATTLE_REPORT, message);
}

// Throws the dice until they say what was wanted.
const std::string& BattleFeature::write(const DemoBattle& battle) {
    const bool isLarge = battle.enemies.size() > 9;
    const bool isWatched = !battle.others.empty();
    const std::string companion = isWatched ? "" : player.feature<EudemonFeature>().companion();
    // Others fight in the player's place if there are any. Otherwise ten or more enemies call up
    // the army, and fewer meet the team of the formation.
    std::vector<DemoFighter> own = isWatched ? battle.others : isLarge ? army() : team(battle.enemies.size());
    // Whole percent, rounded down: a power of 1040 with a spirit of 15 becomes 1196.
    for (DemoFighter& fighter : own)
        fighter.power += fighter.power * battle.spirit / 100;
    DemoDice dice(own, battle.enemies, battle.kind, dice_());
    // Without a wanted result the first throw stands. With one, new seeds are tried up to 200
    // times and the last throw is kept even if it still disagrees, so isWon below is read from the
    // dice and not from the wish.
    for (int tries = 0; tries < 200 && battle.isWon && dice.leftWins != *battle.isWon; ++tries)
        dice = DemoDice(own, battle.enemies, battle.kind, dice_());
    const bool isWon = dice.leftWins;

    std::string items;
    if (isWon && !isWatched)
        for (const auto& [id, amount] : battle.items) {
            const DemoItemKind& kind = DemoItemKind::all().at(id);
            const std::string quality = std::to_string(kind.quality);
            items += kind.icon + "_" + quality + "," + kind.name + "," + quality + "," + std::to_string(amount) + ";";
        }
    // What the report shows as won: zero for somebody who only watches, and for a defeat unless
    // the battle is always paid.
    const auto won = [&](int value) { return (isWon || battle.isAlwaysPaid) && !isWatched ? value : 0; };
    const std::string coins = won(battle.coins) ? "type=3,count=" + std::to_string(battle.coins) + ";" : "";
    // Unique because reports are added but never removed: with two stored, the next is "battle 3".
    const std::string id = "battle " + std::to_string(reports_.size() + 1);
    const Json bonus = {items,
                        won(battle.exp),
                        coins,
                        won(battle.prestige),
                        won(battle.insight),
                        won(battle.stars),
                        won(4),
                        won(5),
                        dice.damage,
                        0,
                        won(GeneralsFeature::LIFE_BY_CULTIVATION),
                        std::to_string(battle.cultivation)};
    // Both lists are read by position, as their entries have no names, so none may be moved or
    // left out. A defeat adds one to the landlords' text: 1 becomes "2".
    const Json result = {id,
                         isWon ? 1 : 2,
                         battle.map,
                         battle.kind,
                         bonus,
                         battle.title,
                         battle.canFightAgain ? 0 : 2,
                         0,
                         540,
                         500,
                         battle.pupil,
                         battle.kind == Kinds::ARENA_PVP ? 2 : 0,
                         battle.kind == Kinds::ARENA_PVP ? 1 : 0,
                         std::to_string(battle.landlordsText + !isWon),
                         companion.empty() && isLarge ? "25011" : companion,
                         isLarge ? "25012" : ""};
    const Json report = {{"1", dice.fighters}, {"2", dice.rounds}, {"3", result}, {"4", dice.substitutes}};
    // The whole battle is kept with the report, because finish() needs its rewards and its
    // callback later. The id returned is the key inside the map and lives as long as the entry.
    return reports_.emplace(id, Report{report.dump(), isWon, dice.damage, battle}).first->first;
}

// Rewards grow with the level: at 20 there are 80 exp, 40 insight, 1200 coins and 20 prestige.
DemoBattle BattleFeature::battleOf(int kind) const {
    const int level = player.feature<PlayerFeature>().has(Keys::LEVEL);
    DemoBattle battle{.kind = kind, .enemies = rebels(5, level), .title = "yellowscarves"};
    battle.exp = level * 4;
    battle.insight = level * 2;
    battle.coins = level * 60;
    battle.prestige = level;
    battle.items = {{2001, 2}, {2004, 1}};
    if (kind == Kinds::BOSS_PVE || kind == Kinds::GUILD_BOSS_PVE) {
        battle.enemies = {{.name = BossFeature::NAME,
                           .picture = "31012", // larger than on the field where it sleeps
                           .skill = "Thunder Hoof",
                           .skillEffect = "25002",
                           .quality = 5}};
        setStrength(battle.enemies[0], level, 1);
        // Done after setStrength(), so the beast lives forty times as long but strikes with
        // ordinary power: at level 20 it has 104000 life and 1040 power.
        battle.enemies[0].life *= 40;
    }
    return battle;
}

void BattleFeature::win(int kind) {
    DemoBattle battle = battleOf(kind);
    if (kind != Kinds::BOSS_PVE && kind != Kinds::GUILD_BOSS_PVE) // nobody kills the beast in one battle
        battle.isWon = true;
    fight(battle);
}

void BattleFeature::lose(int kind) {
    DemoBattle battle = battleOf(kind);
    battle.isWon = false;
    fight(battle);
}

void BattleFeature::duel() {
    DemoBattle battle = battleOf(Kinds::STAGE_PVE);
    // Leaves the leader of the rebels. No result is wished for, so the dice decide.
    battle.enemies.resize(1);
    fight(battle);
}

void BattleFeature::fightAll() {
    DemoBattle battle = battleOf(Kinds::STAGE_PVE);
    // Ten enemies are what makes write() treat the battle as a large one and call up the army.
    battle.enemies = rebels(10, player.feature<PlayerFeature>().has(Keys::LEVEL));
    battle.map = "50002";
    battle.title = "hulao";
    battle.isWon = true;
    fight(battle);
}

void BattleFeature::watch() {
    // Goes past fight(), so the report is never marked as running, and lastId_ still names the
    // player's last own battle.
    play(write(battleOf(Kinds::ARENA_PVP)));
}
