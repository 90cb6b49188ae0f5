/*
 * Runs a river on which neighbours' boats cross and can be attacked, and on which the player
 * prepares, escorts and sends a boat of his own. The vector of boats is what the client is shown;
 * the player's grade, guard and landing time live in his account and outlast the session.
 * CG_START_CONVOY stores the landing time, sail() builds the boat from the stored numbers and
 * starts the timer, and land() pays out and clears them. Daily counters limit sailing, attacking
 * and escorting, and the queues show or enforce the waiting times.
 */
#include "demo/server/BattleFeature.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/FriendsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QueuesFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "runtime/time/Timer.h"

#include <algorithm>

namespace {

using Counters = DailyCounterTypes;
using Keys = GamePropertyKeys;

constexpr int CROSSING = 10 * 60; // seconds
constexpr int REST = 3 * 60;      // after an attack
constexpr int MOST_ATTACKS = 2;   // on a boat
constexpr int MOST_ANSWER = 30;   // seconds for whoever is asked for an escort
constexpr int BEST = 5;
constexpr int BEST_PRICE = 200;
constexpr int SLOTS = 4;

// These values go to the client as they stand, so the gaps in the numbering must be kept.
enum Picture { TO_DO = 0, LEAK = 1, DONE = 4 };

struct Grade {
    const char* name;
    const char* picture;
    int prestige, coins;
};
// Grades count from 1 and this table from 0, hence the "- 1" wherever it is read. It needs BEST
// entries.
constexpr Grade GRADES[] = {{"Bamboo raft", "raft", 20, 0},
                            {"Sampan", "sampan", 40, 20'000},
                            {"Merchant junk", "junk", 70, 50'000},
                            {"Tower ship", "tower", 110, 90'000},
                            {"Dragon boat", "dragon", 160, 150'000}};

// Counts from 1 among the neighbours nearby. The stored guard is looked up in the list of all
// neighbours instead.
const DemoNeighbour& person(int number) {
    return DemoNeighbour::nearby()[size_t(number) - 1];
}

// The neighbours' boats cross the river, and so does the player's when he sends one. Each refit has one of four slots
// done and the boat a grade higher, or finds a leak.
//
// "patrol" has somebody watch over the river, "raid" a boat stopped by somebody else, and "ambush" the player's own;
// "feast" doubles all rewards, and a second one ends that.
class ConvoyFeature : public DemoFeature {
public:
    explicit ConvoyFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_ENTER_CONVOY, &ConvoyFeature::CG_ENTER_CONVOY);
        on(OpcodeTable::CG_EXIT_CONVOY, &ConvoyFeature::CG_EXIT_CONVOY);
        on(OpcodeTable::CG_PREPARE_CONVOY, &ConvoyFeature::CG_PREPARE_CONVOY);
        on(OpcodeTable::CG_CLOSE_CONVOY_PANEL, &ConvoyFeature::CG_CLOSE_CONVOY_PANEL);
        on(OpcodeTable::CG_REPAIR_CONVOY_BOAT, &ConvoyFeature::CG_REPAIR_CONVOY_BOAT);
        on(OpcodeTable::CG_START_CONVOY, &ConvoyFeature::CG_START_CONVOY);
        on(OpcodeTable::CG_QUICK_FINISH_CONVOY, &ConvoyFeature::CG_QUICK_FINISH_CONVOY);
        on(OpcodeTable::CG_BUY_CONVOY_COUNT, &ConvoyFeature::CG_BUY_CONVOY_COUNT);
        on(OpcodeTable::CG_ATTACK_CONVOY_BOAT, &ConvoyFeature::CG_ATTACK_CONVOY_BOAT);
        on(OpcodeTable::CG_CONVOY_FRIEND_LIST, &ConvoyFeature::CG_CONVOY_FRIEND_LIST);
        on(OpcodeTable::CG_CONVOY_STRANGE_LIST, &ConvoyFeature::CG_CONVOY_STRANGE_LIST);
        on(OpcodeTable::CG_REQUIRE_CONVOY_HELP, &ConvoyFeature::CG_REQUIRE_CONVOY_HELP);
        on(OpcodeTable::CG_CANCEL_REQUEST_SABER, &ConvoyFeature::CG_CANCEL_REQUEST_SABER);
        on(OpcodeTable::CG_CONVOY_SABER_ACCEPT, &ConvoyFeature::CG_CONVOY_SABER_ACCEPT);
        on(OpcodeTable::CG_CONVOY_ATTACKED_MAIL_CALL_BACK, &ConvoyFeature::CG_CONVOY_ATTACKED_MAIL_CALL_BACK);
        event("patrol", &ConvoyFeature::patrol);
        event("raid", &ConvoyFeature::raid);
        event("ambush", &ConvoyFeature::ambush);
        event("feast", &ConvoyFeature::feast);
        // The formula spreads the grades: numbers 1 to 5 get the grades 4, 1, 3, 5 and 2. The end
        // stays 0, so the first look at the river sends these boats off.
        for (const DemoNeighbour& who : DemoNeighbour::nearby())
            boats_.push_back({.owner = &who, .grade = (who.number * 2 + 1) % BEST + 1});
        // One boat that can no longer be attacked, one with a single attack left and one with an
        // escort, so each state can be seen from the start. raid() uses the boat at index 4 again.
        boats_[1].attacks = MOST_ATTACKS;
        boats_[2].attacks = 1;
        boats_[4].escort = &person(3);
    }

    void enter() override {
        // A stored landing time means that the boat was still under way when the player left, so
        // it is put back on the river.
        if (landsAt())
            sail();
    }

private:
    struct Boat {
        const DemoNeighbour* owner; // nobody: the player
        int grade = 1;
        int end = 0;
        int attacks = 0;
        const DemoNeighbour* escort = nullptr;
        bool isGuardedByPlayer = false;
    };

    // A null owner stands for the player here as in the other methods. His level is read anew each
    // time, so his boat pays by the level he has on landing.
    int level(const Boat& boat) const {
        return boat.owner ? boat.owner->level : player.feature<PlayerFeature>().has(Keys::LEVEL);
    }
    // A sampan of a level 30 owner carries 20,000 + 30 * 2000 = 80,000 coins.
    int coins(const Boat& boat) const { return GRADES[boat.grade - 1].coins + level(boat) * 2000; }
    int prestige(const Boat& boat) const { return GRADES[boat.grade - 1].prestige; }
    bool pay(int gold) { return player.feature<PlayerFeature>().pay(gold); }
    int left(int counter) const { return player.feature<DailyCountersFeature>().left(counter); }
    void count(int counter, int by = -1) { player.feature<DailyCountersFeature>().count(counter, by); }
    // The pointer leads into the vector and holds only until a boat is added or removed. There is
    // at most one such boat, because CG_START_CONVOY refuses a second.
    Boat* ownBoat() {
        const auto found = std::ranges::find(boats_, nullptr, &Boat::owner);
        return found == boats_.end() ? nullptr : &*found;
    }

    // ---- The river

    void CG_ENTER_CONVOY(ByteReader&) {
        ByteWriter grades;
        grades.writeShort(BEST);
        // The ids sent here are the grades that write() later names for each boat, so the client
        // needs this list to show them.
        for (int id = 1; id <= BEST; ++id) {
            const Grade& grade = GRADES[id - 1];
            grades.writeInt(id).writeUTF(grade.picture).writeUTF("").writeInt(0).writeUTF(grade.name);
            grades.writeInt(grade.prestige).writeInt(grade.coins).writeInt(id - 1).writeShort(0);
        }
        player.send(OpcodeTable::GC_CONVOY_BOAT_TEMPLATES, grades);

        ByteWriter boats;
        boats.writeShort(int(boats_.size()));
        for (Boat& boat : boats_) {
            if (boat.end < now()) // it has come back meanwhile
                boat.end = now() + CROSSING - level(boat) * 4;
            write(boats, boat);
        }
        player.send(OpcodeTable::GC_CONVOY_BOAT_LIST, boats);
        player.send(OpcodeTable::GC_CONVOY_ENEMY_LIST, ByteWriter().writeShort(1).write(person(7).roleId()));
    }

    // The layout of one boat, shared by the full list and by single updates. Every field is
    // written in every case, with a zero id and an empty name where there is no escort, because
    // the fields behind would shift otherwise.
    void write(ByteWriter& body, const Boat& boat) const {
        body.write(boat.owner ? boat.owner->roleId() : player.roleId()).writeInt(level(boat));
        body.writeUTF(boat.owner ? boat.owner->name : player.account->role)
            .writeUTF(boat.owner ? boat.owner->guild : "");
        body.writeInt(coins(boat)).writeInt(prestige(boat)).writeInt(boat.escort || boat.isGuardedByPlayer ? 1 : -1);
        // The player's own protection is shown in place of any escort the boat already had.
        if (boat.isGuardedByPlayer)
            body.write(player.roleId()).writeUTF(player.account->role);
        else
            body.write(boat.escort ? boat.escort->roleId() : Long64()).writeUTF(boat.escort ? boat.escort->name : "");
        body.writeInt(boat.grade).writeInt(boat.end).writeInt(boat.attacks).writeShort(0);
    }

    void tell(const Boat& boat) {
        ByteWriter body;
        write(body, boat);
        player.send(OpcodeTable::GC_CONVOY_BOAT_UPDATE, body);
    }

    void CG_EXIT_CONVOY(ByteReader&) { player.send(OpcodeTable::GC_CONVOY_PANEL_CLOSE); }

    // ---- The player's boat. What he has made of it is his until it has landed, also after the next login.

    int& grade() const { return player.number("boat", 1); }      // and the slot that is worked on
    int& guard() const { return player.number("boat guard"); }   // the number of a neighbour who has agreed
    int& landsAt() const { return player.number("boat lands"); } // 0 before it has set sail

    void CG_PREPARE_CONVOY(ByteReader&) {
        player.send(OpcodeTable::GC_CONVOY_PREPARE_INFO,
                    ByteWriter().writeInt(grade()).writeInt(grade()).writeInt(TO_DO).writeInt(TO_DO).writeInt(DONE));
    }

    // Whoever was asked for an escort no longer answers once the panel is closed. A guard who has
    // already agreed stays.
    void CG_CLOSE_CONVOY_PANEL(ByteReader&) { answering_.stop(); }

    void CG_REPAIR_CONVOY_BOAT(ByteReader& body) {
        const bool toTheBest = body.readInt() == 2;
        if (grade() > SLOTS)
            return player.refuse("This is the best boat there is.");
        // This counter counts upwards, so left() gives the refits already made today. It is read
        // before the count is raised, and both the price and the leak go by the old value.
        const int tries = left(Counters::CONVOY_REPAIR_COUNT);
        // Ordinary refits cost 10, 12, 14, 16 and 18 gold, then 20 each. Going straight to the
        // best grade has a fixed price.
        if (!pay(toTheBest ? BEST_PRICE : std::min(10 + 2 * tries, 20)))
            return;
        if (!toTheBest)
            count(Counters::CONVOY_REPAIR_COUNT, 1);
        // The second, fifth and eighth refit of the day spring a leak, and so on in steps of
        // three. Gold and try are spent, but the grade stays. The direct way to the best neither
        // leaks nor counts as a try.
        if (!toTheBest && tries % 3 == 1)
            return player.send(OpcodeTable::GC_CONVOY_REPAIR_FAIL, ByteWriter().writeInt(LEAK));
        grade() = toTheBest ? BEST : grade() + 1;
        player.send(OpcodeTable::GC_CONVOY_REPAIR_SUCCESS, ByteWriter().writeInt(grade()).writeInt(grade()));
    }

    void CG_START_CONVOY(ByteReader&) {
        if (ownBoat() || left(Counters::CONVOY_COUNT) <= 0)
            return player.server.complain("he can send no boat now");
        // The landing time must be stored before sail(), which works out the remaining time from
        // it.
        count(Counters::CONVOY_COUNT);
        landsAt() = now() + CROSSING;
        sail();
        // sail() has just added the player's boat at the end of the vector.
        tell(boats_.back());
    }

    // Called both for a new departure and after a login. Grade and guard are copied from the
    // account into the boat.
    void sail() {
        // If the landing time passed while the player was away, one second is left, so the boat
        // still lands through the timer and pays in the usual way.
        const int rest = std::max(landsAt() - now(), 1);
        const DemoNeighbour* escort = guard() ? &DemoNeighbour::all()[size_t(guard()) - 1] : nullptr;
        boats_.push_back({.owner = nullptr, .grade = grade(), .end = now() + rest, .escort = escort});
        player.feature<QueuesFeature>().begin(CdQueueTypes::CONVOY, rest);
        landing_.setInterval(rest * 1000);
        landing_.start();
    }

    // Mode 2 lands the boat now for 100 gold per grade, any other halves the remaining time for
    // 50. With grade 3 and 400 seconds left that is 300 gold for landing, or 150 gold for 200
    // seconds less.
    void CG_QUICK_FINISH_CONVOY(ByteReader& body) {
        const bool atOnce = body.readInt() == 2;
        Boat* boat = ownBoat();
        if (!boat)
            return player.server.complain("he has no boat on the river");
        if (!pay(boat->grade * (atOnce ? 100 : 50)))
            return;
        const int rest = atOnce ? 0 : (boat->end - now()) / 2;
        player.feature<QueuesFeature>().end(CdQueueTypes::CONVOY, rest);
        if (atOnce)
            return land();
        // The river and the account must hold the same time, or the boat would return with the old
        // one after the next login.
        boat->end = landsAt() = now() + rest;
        landing_.setInterval(rest * 1000);
        landing_.start();
        tell(*boat);
    }

    // Reached from the timer or from CG_QUICK_FINISH_CONVOY, so the timer is stopped first to keep
    // it from firing later for a boat that is gone.
    void land() {
        landing_.stop();
        const Boat* boat = ownBoat();
        if (!boat)
            return;
        PlayerFeature& role = player.feature<PlayerFeature>();
        role.change(Keys::COIN, coins(*boat) * (isFeast_ ? 2 : 1));
        role.change(Keys::PRESTIGE, prestige(*boat));
        player.feature<ChatFeature>().tell("Your boat has landed, and all goods are dry.");
        // The rewards have to be paid before this, as the boat pointer is no longer valid
        // afterwards. Only the player's boat goes, so the neighbours keep their places.
        std::erase_if(boats_, [](const Boat& other) { return !other.owner; });
        grade() = 1;
        // A landing time of 0 keeps enter() from sending the boat out again. The next boat starts
        // without a guard and at the lowest grade.
        guard() = landsAt() = 0;
        player.send(OpcodeTable::GC_CONVOY_BOAT_REMOVE, ByteWriter().writeShort(1).write(player.roleId()));
    }

    void CG_BUY_CONVOY_COUNT(ByteReader&) {
        // The counter holds the purchases made today, so the first costs 50 gold, the second 100
        // and the third 150.
        if (!pay(50 * (left(Counters::CONVOY_BUY_COUNT) + 1)))
            return;
        count(Counters::CONVOY_BUY_COUNT, 1);
        count(Counters::CONVOY_LEFT_BUY_COUNT);
        count(Counters::CONVOY_COUNT, 1);
    }

    // ---- Its escort

    void CG_CONVOY_FRIEND_LIST(ByteReader&) {
        FriendsFeature& friends = player.feature<FriendsFeature>();
        // The number of rows stands in front of them in the message but is known only after the
        // loop, so the rows are collected separately.
        ByteWriter rows;
        int count = 0;
        for (const DemoNeighbour& who : DemoNeighbour::all()) {
            if (!friends.isFriend(who))
                continue;
            // Offline neighbours get state 3, even number 3, who has a state of his own only while
            // online.
            const int state = !who.isOnline() ? 3 : who.number == 3 ? 1 : 2;
            rows.write(who.roleId()).writeInt(who.level).writeUTF(who.name).writeInt(8).writeInt(state).writeShort(0);
            ++count;
        }
        player.send(OpcodeTable::GC_CONVOY_FRIEND_LIST, ByteWriter().writeShort(count).writeBytes(rows.bytes()));
    }

    void CG_CONVOY_STRANGE_LIST(ByteReader&) {
        ByteWriter rows;
        int count = 0;
        for (const DemoNeighbour& who : DemoNeighbour::nearby())
            if (!player.feature<FriendsFeature>().isFriend(who)) {
                rows.write(who.roleId()).writeInt(who.level).writeUTF(who.name).writeShort(0);
                ++count;
            }
        player.send(OpcodeTable::GC_CONVOY_STRANGE_LIST, ByteWriter().writeShort(count).writeBytes(rows.bytes()));
    }

    void CG_REQUIRE_CONVOY_HELP(ByteReader& body) {
        const bool isFriend = body.readInt() == 1;
        // answer() uses this pointer when the timer fires, so it must be set before the timer
        // starts. Another request replaces the person asked.
        asked_ = &DemoNeighbour::read(body);
        if (isFriend != player.feature<FriendsFeature>().isFriend(*asked_))
            player.server.complain(asked_->name + " stands in the other list");
        player.send(OpcodeTable::GC_CONVOY_INVITE_TIME, ByteWriter().writeInt(now() + MOST_ANSWER));
        answering_.start();
    }

    // Runs four seconds after the request, well within the time shown to the client. The guard's
    // number goes into the account, where sail() picks it up.
    void answer() {
        guard() = asked_->number;
        player.feature<ChatFeature>().tell(asked_->name + " guards your boat.");
        player.send(OpcodeTable::GC_CONVOY_INVITE_CLEAR);
    }

    void CG_CANCEL_REQUEST_SABER(ByteReader&) {
        answering_.stop();
        player.send(OpcodeTable::GC_CONVOY_INVITE_CLEAR);
    }

    // The neighbours ask for an escort, too, see "letter 3".
    void CG_CONVOY_SABER_ACCEPT(ByteReader& body) {
        const DemoNeighbour& asker = DemoNeighbour::read(body);
        // The answer is read before the counter is looked at, and a yes without any escorts left
        // today is treated as a no. Only an accepted escort uses up the counter.
        const bool agrees = body.readInt() == 1 && left(Counters::CONVOY_SABER_COUNT) > 0;
        player.feature<ChatFeature>().tell(agrees ? "You sail with " + asker.name + "." : asker.name + " sails alone.");
        if (!agrees)
            return;
        count(Counters::CONVOY_SABER_COUNT);
        std::ranges::find(boats_, &asker, &Boat::owner)->isGuardedByPlayer = true;
    }

    // ---- Attacks

    void CG_ATTACK_CONVOY_BOAT(ByteReader& body) {
        Boat& boat = *std::ranges::find(boats_, &DemoNeighbour::read(body), &Boat::owner);
        if (boat.attacks >= MOST_ATTACKS || left(Counters::CONVOY_ATTACK_COUNT) <= 0)
            return player.server.complain("he cannot stop the boat of " + boat.owner->name);
        // begin() starts the rest and fails while an earlier one lasts. It comes after the other
        // tests so that a refused attack costs no rest, and before the count so that tired men
        // cost no attempt.
        if (!player.feature<QueuesFeature>().begin(CdQueueTypes::CONVOY_ATTAKER, REST))
            return player.server.complain("his men still rest");
        count(Counters::CONVOY_ATTACK_COUNT);
        // Each level above the owner takes 2.5 percent off the loot. At level 40 against a level
        // 30 sampan with 80,000 coins, a fifth is 16,000, less 25 percent 12,000; the prestige is
        // 40 / 5 * 0.75 = 6.
        const double weaker = std::max(0, player.feature<PlayerFeature>().has(Keys::LEVEL) - level(boat)) * 0.025;
        DemoBattle battle = battleWith(*boat.owner);
        battle.coins = int(coins(boat) / 5.0 * (1 - weaker));
        battle.prestige = int(prestige(boat) / 5.0 * (1 - weaker));
        battle.isWon = true;
        player.feature<BattleFeature>().fight(battle);
        // Raised before tell(), so that the update already carries the new number of attacks.
        ++boat.attacks;
        tell(boat);
        notice(boat, player.roleId(), player.account->role, battle.coins, battle.prestige);
    }

    // The enemies are copies of four of the player's own generals, the first with the neighbour's
    // name and picture. Changing the copy leaves the army as it is. The army needs at least nine
    // entries for these places.
    DemoBattle battleWith(const DemoNeighbour& other) const {
        const std::vector<DemoFighter> generals = player.feature<BattleFeature>().army();
        DemoBattle battle{.kind = BattleConstants::CONVOY_PVE,
                          .enemies = {generals[0], generals[4], generals[6], generals[8]}};
        battle.enemies[0].name = other.name;
        battle.enemies[0].picture = std::to_string(other.figure);
        return battle;
    }

    // Only announces an attack. Paying the loot and counting the attack are left to the caller.
    void notice(const Boat& boat, const Long64& attackerId, const std::string& attacker, int coins, int prestige) {
        player.send(OpcodeTable::GC_CONVOY_ATTACK_NOTICE,
                    ByteWriter()
                        .write(boat.owner ? boat.owner->roleId() : player.roleId())
                        .write(attackerId)
                        .writeUTF(attacker)
                        .writeInt(coins)
                        .writeInt(prestige));
    }

    void CG_CONVOY_ATTACKED_MAIL_CALL_BACK(ByteReader& body) {
        // The neighbour is read but makes no difference to the reply.
        DemoNeighbour::read(body);
        player.feature<ChatFeature>().tell("The pirates have fled.");
    }

    // ---- What happens by itself

    void patrol() {
        player.send(OpcodeTable::GC_CONVOY_HELP_INVITE, ByteWriter()
                                                            .write(person(3).roleId())
                                                            .writeInt(now() + 600)
                                                            .writeUTF(person(3).name)
                                                            .writeUTF(std::to_string(person(3).figure))
                                                            .writeInt(0));
    }

    // An attack between two neighbours for show: no battle is fought and no daily counter changes.
    // The number of attacks stops at the limit, though the notice is sent each time.
    void raid() {
        Boat& boat = boats_[4];
        boat.attacks = std::min(boat.attacks + 1, MOST_ATTACKS);
        tell(boat);
        notice(boat, person(7).roleId(), person(7).name, coins(boat) / 5, prestige(boat) / 5);
    }

    // Only a report is written and sent. The player's boat and its cargo stay as they are, and
    // none needs to be on the river.
    void ambush() {
        const std::string& report = player.feature<BattleFeature>().write(battleWith(person(7)));
        player.send(OpcodeTable::GC_CONVOY_ATTACK_REPORT, ByteWriter().writeUTF(report).writeUTF(person(7).name));
    }

    void feast() {
        // land() looks at this flag when the boat arrives, so the feast that counts is the one on
        // at landing, not at departure. It is not stored in the account.
        isFeast_ = !isFeast_;
        player.send(isFeast_ ? OpcodeTable::GC_CONVOY_ACT_START : OpcodeTable::GC_CONVOY_ACT_END);
    }

    // The neighbours' boats come first, in the order of the constructor, and the player's is added
    // behind them. The fixed indices above rely on this.
    std::vector<Boat> boats_;
    const DemoNeighbour* asked_ = nullptr;
    bool isFeast_ = false;
    Timer answering_{4000, 1, {this, &ConvoyFeature::answer}};
    // The interval given here is only a start value, since sail() sets the real one before
    // starting the timer.
    Timer landing_{CROSSING * 1000, 1, {this, &ConvoyFeature::land}};
};

const DemoFeature::Listed<ConvoyFeature> convoyFeature;

} // namespace
