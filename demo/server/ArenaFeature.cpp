/*
 * Keeps the arena: a ladder of neighbours with the player among them, his challenges, their log
 * and a regular prize. The ladder is built on the first entry from the neighbours' levels and the
 * stored rank, and the rank is afterwards read from the player's place in it. A challenge checks
 * the request, starts the rest, fights, swaps places after a victory, and then reports the new
 * state along with the battle. The prize goes its own way: a timer looks whether it is due, the
 * rank of that moment is stored, and the coins are paid only when the player fetches them.
 */
#include "demo/server/BattleFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DailyQuestFeature.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "runtime/time/Timer.h"

#include <algorithm>
#include <deque>

namespace {

using Counters = DailyCounterTypes;
using Keys = GamePropertyKeys;

constexpr int REST = 5 * 60;                                            // seconds after a challenge
constexpr int FIRST_PRIZE = 3 * 3600 + 25 * 60, NEXT_PRIZE = 24 * 3600; // seconds until it is due
constexpr int CHALLENGERS = 5;
constexpr int STRONGER = 5; // somebody who is more levels above the player wins against him

// Rank 1 gets 11200 coins and each rank below 800 less. From rank 14 on it stays at 800.
int coinsFor(int rank) {
    return std::max(12'000 - rank * 800, 800);
}

// Falls from 240 at rank 1 by 20 a rank and stays at 20 from rank 12 on.
int prestigeFor(int rank) {
    return std::max(260 - rank * 20, 20);
}

// The neighbours stand on a ladder, and the player begins below them all. Whoever beats somebody above him takes his
// place. "arena-prize" pays for the player's rank, and "arena-tired" leaves him no challenge for today.
class ArenaFeature : public DemoFeature {
public:
    explicit ArenaFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_ENTER_ARENA, &ArenaFeature::CG_ENTER_ARENA);
        on(OpcodeTable::CG_START_CHALLENGE, &ArenaFeature::CG_START_CHALLENGE);
        on(OpcodeTable::CG_HERO_LIST, &ArenaFeature::CG_HERO_LIST);
        on(OpcodeTable::CG_BUY_CHALLENGE_COUNT, &ArenaFeature::CG_BUY_CHALLENGE_COUNT);
        on(OpcodeTable::CG_GET_ARENA_BONUS, &ArenaFeature::CG_GET_ARENA_BONUS);
        event("arena-prize", &ArenaFeature::offerPrize);
        event("arena-tired", &ArenaFeature::tire);
    }

    void enter() override {
        if (ladder_.empty()) // else he comes again
            begin();
        // A prize that was offered earlier and not fetched is still stored, so he is told of it
        // again.
        if (prizeRank() != 0)
            tellPrize();
        prizes_.start();
    }

private:
    // One line of the log. The change is the number of places he rose, and the rank is the one he
    // had afterwards. The neighbour is only pointed to and must outlive the log.
    struct Fought {
        const DemoNeighbour* other;
        bool isWon, wasChallenger;
        int change, rank, time;
        std::string report;
    };

    // A veteran starts with 12 wins, a beginner with none.
    int& wins() const { return player.number("arena wins", player.feature<PlayerFeature>().isBeginner() ? 0 : 12); }
    // Counts the places down to the null entry. There must be exactly one on the ladder, and begin
    // puts it there.
    int rank() const { return int(std::ranges::find(ladder_, nullptr) - ladder_.begin()) + 1; }

    void begin() {
        for (const DemoNeighbour& person : DemoNeighbour::nearby())
            ladder_.push_back(&person);
        // Highest level first; neighbours of equal level keep their order. The novices are added
        // after the sorting and so stay at the bottom whatever their level.
        std::ranges::stable_sort(ladder_, std::greater(), &DemoNeighbour::level);
        if (player.feature<PlayerFeature>().isBeginner())
            for (const DemoNeighbour& person : DemoNeighbour::novices())
                ladder_.push_back(&person);
        // With 20 neighbours the last rank is 21. The stored rank is held between 1 and 21, so
        // that the insertion stays within the ladder even when that has become shorter.
        const int last = int(ladder_.size()) + 1;
        ladder_.insert(ladder_.begin() + std::clamp(player.number("arena rank", last), 1, last) - 1, nullptr);
    }

    // What a veteran has fought before, who has not risen yet.
    void recall() {
        // Takes ranks 6 and 8. The caller makes sure that the player stands last, so neither is
        // his null entry as long as there are at least eight neighbours.
        const DemoNeighbour &attacker = *ladder_[5], &winner = *ladder_[7];
        // The log runs from new to old, so the battle of three hours ago goes in before the one of
        // 26 hours ago.
        log_.push_back({&attacker, false, false, -1, rank(), now() - 3 * 3600,
                        player.feature<BattleFeature>().write(battleWith(attacker, false))});
        log_.push_back({&winner, true, false, 0, rank() - 1, now() - 26 * 3600,
                        player.feature<BattleFeature>().write(battleWith(winner, true))});
    }

    void CG_ENTER_ARENA(ByteReader&) { sendInfo(); }

    void sendInfo() {
        // Only for a veteran at the bottom without any battle. Once the log has an entry, this
        // does not happen again.
        if (log_.empty() && rank() == int(ladder_.size()) && !player.feature<PlayerFeature>().isBeginner())
            recall();
        ByteWriter body;
        writeState(body);
        body.writeShort(int(log_.size()));
        for (const Fought& battle : log_)
            write(body, battle);
        DemoNeighbour::nearby().front().roleId().write(body);
        body.writeUTF("").writeInt(0).writeUTF("");
        player.send(OpcodeTable::GC_ARENA_INFO, body);
    }

    void writeState(ByteWriter& body) const {
        const PlayerFeature& role = player.feature<PlayerFeature>();
        const int own = rank();
        body.writeInt(own).writeInt(wins()).writeInt(role.has(Keys::BATTLE_FORCE));
        body.writeInt(prestigeFor(own)).writeInt(coinsFor(own)).writeInt(prizeTime()).writeInt(0).writeInt(0);
        // Shows up to five neighbours directly above him. Rank 21 sees 16 to 20, rank 3 sees 1 and
        // 2, and rank 1 sees nobody. The player's own place is left out, so the pointers below are
        // not null.
        const int first = std::max(1, own - CHALLENGERS);
        body.writeShort(own - first);
        for (int place = first; place < own; ++place) {
            const DemoNeighbour& person = *ladder_[size_t(place - 1)];
            body.writeInt(place);
            person.roleId().write(body);
            body.writeUTF(std::to_string(person.figure)).writeUTF(person.name).writeInt(person.level);
            body.writeInt(prestigeFor(place)).writeInt(coinsFor(place)).writeShort(0);
        }
    }

    void write(ByteWriter& body, const Fought& battle) const {
        player.roleId().write(body);
        battle.other->roleId().write(body);
        body.writeUTF(battle.other->name).writeByte(battle.isWon).writeByte(battle.wasChallenger);
        body.writeInt(battle.change).writeInt(battle.rank).writeUTF(battle.report);
        // The client gets the age of the battle in seconds, not its time.
        body.writeInt(now() - battle.time).writeShort(0);
    }

    void CG_START_CHALLENGE(ByteReader& body) {
        const int place = body.readInt(), own = rank();
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        // The same five places that writeState offers: from rank 10 he may challenge 5 to 9. The
        // lower bound of 1 also protects the index into the ladder.
        if (place < own - CHALLENGERS || place >= own || place < 1 ||
            counters.left(Counters::LEFT_CHALLENGE_COUNT) <= 0)
            return player.server.complain("nobody can challenge rank " + std::to_string(place));
        // Comes after the other checks because a success already starts the rest. The challenge is
        // counted only once this has worked, so a refusal costs him nothing.
        if (!player.feature<QueuesFeature>().begin(CdQueueTypes::ARENA, REST))
            return player.server.complain("he still has to rest");
        counters.count(Counters::LEFT_CHALLENGE_COUNT);
        player.feature<DailyQuestFeature>().did(DailyQuestConstants::ARENA);

        const DemoNeighbour& other = *ladder_[size_t(place - 1)];
        const int level = player.feature<PlayerFeature>().has(Keys::LEVEL);
        // The outcome is settled before the fight: at level 30 he beats a neighbour of level 35
        // and loses to one of level 36.
        const bool isWon = player.feature<BattleFeature>().fight(battleWith(other, other.level <= level + STRONGER));
        wins() += isWon;
        if (isWon) {
            // The loser drops to the place the player came from; those between them stay where
            // they are. The rank is stored as well, for the ladder is built anew from it.
            std::swap(ladder_[size_t(place - 1)], ladder_[size_t(own - 1)]);
            player.number("arena rank") = place;
        }
        // Written after the swap, so rank() is the new one: from 10 to 7 the change is 3, and
        // after a defeat it is 0. The report's number has to be read before another battle is
        // fought.
        log_.push_front({&other, isWon, true, own - rank(), rank(), now(), player.feature<BattleFeature>().lastId()});
        if (log_.size() > 5)
            log_.pop_back();
        ByteWriter result;
        writeState(result);
        write(result, log_.front());
        player.send(OpcodeTable::GC_ARENA_CHALLENGE_RESULT, result);
    }

    // Describes a battle whose winner is already chosen. When it has ended, the arena's state is
    // sent again. A beginner meets four opponents, others five.
    DemoBattle battleWith(const DemoNeighbour& other, bool isWon) {
        const int level = player.feature<PlayerFeature>().has(Keys::LEVEL);
        const int men = player.feature<PlayerFeature>().isBeginner() ? 4 : 5;
        return {.kind = BattleConstants::ARENA_PVP, // the prestige arrives when he has seen it
                .enemies = player.feature<BattleFeature>().company(other.name, other.figure, other.level, men),
                .coins = level * 30,
                .prestige = 20,
                .isWon = isWon,
                .ended = {this, [this](bool) { sendInfo(); }}};
    }

    void CG_HERO_LIST(ByteReader&) {
        const PlayerFeature& role = player.feature<PlayerFeature>();
        ByteWriter body;
        body.writeShort(int(ladder_.size()));
        for (size_t i = 0; i < ladder_.size(); ++i) {
            // Null stands for the player, whose name, level and id are then taken from his own
            // data.
            const DemoNeighbour* person = ladder_[i];
            const int level = person ? person->level : role.has(Keys::LEVEL);
            (person ? person->roleId() : player.roleId()).write(body);
            body.writeInt(int(i) + 1).writeUTF(person ? person->name : player.account->role).writeInt(level);
            body.writeInt(person ? person->sex : 1).writeInt(level * 414).writeByte(1);
            // For neighbours the value goes round through -1, 1 and 0. The player gets 1 once he
            // has more than 12 wins, the number a veteran starts with, and 0 before.
            body.writeInt(person ? int(i * 2 % 3) - 1 : wins() > 12).writeShort(0);
        }
        player.send(OpcodeTable::GC_HERO_LIST, body);
    }

    void CG_BUY_CHALLENGE_COUNT(ByteReader&) {
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        // The price rises with each purchase of the day: 2, 4, 6. If he can't pay, neither counter
        // changes.
        const int price = 2 * (counters.left(Counters::TODAY_BOUGHT_CHALLENGE_COUNT) + 1);
        if (!player.feature<PlayerFeature>().pay(price))
            return;
        counters.count(Counters::TODAY_BOUGHT_CHALLENGE_COUNT, 1);
        counters.count(Counters::LEFT_CHALLENGE_COUNT, 1);
        player.send(OpcodeTable::GC_BUY_CHALLENGE_COUNT, ByteWriter().writeInt(0).writeInt(0).writeByte(1));
    }

    // Without a stored time, the first prize is due 3 hours and 25 minutes from now.
    int& prizeTime() const { return player.number("arena prize is due", now() + FIRST_PRIZE); }
    int& prizeRank() const { return player.number("arena prize"); } // while it waits

    void lookForPrize() {
        // The timer stops itself when it finds that the player has gone.
        if (player.ended())
            return prizes_.stop();
        // While the arena is closed to him the due time stays as it is, so a prize that is overdue
        // comes at the first look after the opening.
        if (now() < prizeTime() || !player.feature<RightsFeature>().isOpen(FunctionRightIds::ARENA))
            return;
        // Counted from now and not from the old due time, so days he missed do not pile up.
        prizeTime() = now() + NEXT_PRIZE;
        offerPrize();
    }

    void offerPrize() {
        // Replaces a prize that still waits and does not add to it. A rank is at least 1, which
        // leaves 0 to mean that there is none.
        prizeRank() = rank();
        tellPrize();
    }

    void tellPrize() {
        const int own = prizeRank();
        player.send(OpcodeTable::GC_ARENA_BONUS_INFO,
                    ByteWriter().writeInt(own).writeInt(coinsFor(own)).writeInt(prestigeFor(own)));
    }

    void CG_GET_ARENA_BONUS(ByteReader&) {
        // Reads and clears in one step, so a second request finds 0 and is not paid. The sums
        // follow the rank at the time of the offer, even if he has moved since.
        const int own = std::exchange(prizeRank(), 0);
        if (own == 0)
            return player.server.complain("there is no prize");
        player.feature<PlayerFeature>().change(Keys::COIN, coinsFor(own));
        player.feature<PlayerFeature>().change(Keys::PRESTIGE, prestigeFor(own));
        player.send(OpcodeTable::GC_ARENA_BONUS_CLEAR);
    }

    void tire() {
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        // Takes away exactly what is left, so nothing remains.
        counters.count(Counters::LEFT_CHALLENGE_COUNT, -counters.left(Counters::LEFT_CHALLENGE_COUNT));
    }

    // Changes its order only by the swap after a victory. The neighbours are not owned here.
    std::vector<const DemoNeighbour*> ladder_; // from the top; nullptr is the player
    std::deque<Fought> log_;                   // the newest first
    Timer prizes_{5'000, 0, {this, &ArenaFeature::lookForPrize}};
};

const DemoFeature::Listed<ArenaFeature> arenaFeature;

} // namespace
