/*
 * Runs a dungeon whose formations are a fixed table and whose progress lies in the player's
 * numbers. Opening it sends the table and then the states; after that, requests fight or sweep
 * away single keepers, or reset them all. Both ways of beating a keeper pass through readKeeper,
 * which decides whether he can be met, and beat, which stores the result and sends all states
 * anew. Two things are remembered: how each keeper was beaten, which a reset wipes, and how many
 * points were ever broken, which it leaves alone.
 */
#include "demo/server/BattleFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

namespace {

using Keys = GamePropertyKeys;
using Counters = DailyCounterTypes;

struct Place {
    const char* name;
    int cell;
    const char* leader;
};
struct Stage {
    const char *name, *area;
    int level;
    // At most eight: the turn is one decimal digit of the id, and 9 belongs to the hidden path.
    std::vector<Place> points; // one after the other
};
// The place in this table makes the ids, and the player's progress is stored under them. A
// formation or point put in between would shift the later ones and hand them the progress of
// others, so new formations belong at the end.
const std::vector<Stage> STAGES = {{"Eight Gates",
                                    "Cao Ren's men stand behind gates that never stay in place.",
                                    20,
                                    {{"Gate of Life", 7, "Niu Jin"},
                                     {"Gate of Sight", 4, "Cao Hong"},
                                     {"Gate of Fear", 2, "Yue Jin"},
                                     {"Gate of Harm", 6, "Li Dian"},
                                     {"Gate of Rest", 9, "Cao Ren"}}},
                                   {"Long Snake",
                                    "Strike its head, and the tail comes round to strike you.",
                                    30,
                                    {{"Tail", 3, "Zhu Ling"},
                                     {"Scales", 6, "Lu Zhao"},
                                     {"Coil", 5, "Yu Jin"},
                                     {"Heart", 4, "Zang Ba"},
                                     {"Head", 1, "Zhang Liao"}}},
                                   {"Nine Halls",
                                    "In every hall somebody has waited for guests.",
                                    40,
                                    {{"Hall of Wind", 4, "Wen Pin"},
                                     {"Hall of Rain", 2, "Xu Huang"},
                                     {"Hall of Frost", 6, "Pang De"},
                                     {"Hall of Thunder", 8, "Zhang He"}}},
                                   {"Star Field",
                                    "Its banners stand as the stars do. Read them to find the way.",
                                    50,
                                    {{"Dipper", 7, "Dian Wei"},
                                     {"Weaver", 5, "Xu Chu"},
                                     {"Herdsman", 3, "Xiahou Dun"},
                                     {"North Star", 6, "Xiahou Yuan"}}},
                                   {"Stone Maze",
                                    "Zhuge Liang's stones are worth a hundred thousand men.",
                                    60,
                                    {{"Heaven", 2, "Guo Huai"},
                                     {"Earth", 5, "Deng Ai"},
                                     {"Clouds", 4, "Zhong Hui"},
                                     {"Tiger", 8, "Sima Zhao"},
                                     {"Dragon", 9, "Sima Yi"}}}};
const char* const SOLDIERS[] = {"Spearmen", "Archers", "Riders", "Shields"};
// Picked by the keeper's id modulo the length; 0 means that he leaves nothing.
constexpr int SWEPT_ITEMS[] = {0, 2010, 0, 2012, 2011};
constexpr int RESET_PRICE = 100;

// The dungeon of formations. Its points are beaten in their order, and in each the leader waits until his men are
// beaten. Who has been fought can be fought again, though only once for a reward; who was swept away has gone until the
// reset.
class DungeonFeature : public DemoFeature {
public:
    explicit DungeonFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_OPEN_FORMATION, &DungeonFeature::CG_OPEN_FORMATION);
        on(OpcodeTable::CG_BREAK_FROMATION, &DungeonFeature::CG_BREAK_FROMATION);
        on(OpcodeTable::CG_WIPOUT_FORMATION_START, &DungeonFeature::CG_WIPOUT_FORMATION_START);
        on(OpcodeTable::CG_WIPOUT_FORMATION, &DungeonFeature::CG_WIPOUT_FORMATION);
        on(OpcodeTable::CG_WIPOUT_CANCEL, &DungeonFeature::CG_WIPOUT_CANCEL);
        on(OpcodeTable::CG_RESET_FORMATION, &DungeonFeature::CG_RESET_FORMATION);
    }

private:
    // The numbers go to the client and into the player's numbers. LOCKED has to stay 0, because a
    // stored 0 means that the keeper has not been beaten.
    enum State { LOCKED, PASSED, GONE, OPEN };

    // A point's id is its formation and its turn there, counted from 1; a keeper's is his point and his own turn.
    static int keepersOf(int point) { return 3 + point % 10 / 3; } // the leader is the last one
    // Point 23 is the third of the second formation, the Coil. There is no check, so the point
    // must be one of points().
    static const Place& placeOf(int point) { return STAGES[size_t(point / 10 - 1)].points[size_t(point % 10 - 1)]; }
    // Points of turn 1 and 2 have three keepers, those of turn 3 to 5 have four. So 113 leads
    // point 11, and 134 leads point 13.
    static bool isLeader(int keeper) { return keeper % 10 == keepersOf(keeper / 10); }
    static std::string nameOf(int keeper) {
        // Keeper 111 is called Spearmen, and 134 is Yue Jin. SOLDIERS must have a name for each
        // keeper before the leader.
        return isLeader(keeper) ? placeOf(keeper / 10).leader : SOLDIERS[keeper % 10 - 1];
    }
    // The ids in the order in which they have to be beaten: 11 to 15, then 21 and so on. The place
    // in this list is what broken() is compared with.
    static std::vector<int> points() {
        std::vector<int> all;
        for (size_t i = 0; i < STAGES.size(); ++i)
            for (size_t j = 0; j < STAGES[i].points.size(); ++j)
                all.push_back(int(i + 1) * 10 + int(j + 1));
        return all;
    }

    int& beaten(int keeper) const { return player.number("keeper " + std::to_string(keeper)); } // PASSED or GONE
    int& broken() const { return player.number("broken points"); } // ever; the next one is open then

    // With nothing broken only point 11 is open; once five are broken, 21 is next, but the player
    // also needs level 30 for it. The point has to exist, as its formation's level is looked up.
    bool isOpen(int point) const {
        const std::vector<int> all = points();
        return std::ranges::find(all, point) - all.begin() <= broken() &&
               player.feature<PlayerFeature>().has(Keys::LEVEL) >= STAGES[size_t(point / 10 - 1)].level;
    }
    // How the keepers of a point stand who are not its leader, or all of them: the least of it.
    bool areBeaten(int point, int count) const {
        for (int i = 1; i <= count; ++i)
            if (!beaten(point * 10 + i))
                return false;
        return true;
    }
    // A stored result comes first, so a beaten keeper keeps his state whatever else holds. A
    // leader waits for all his men only until his point has been broken once; after a reset he can
    // be fought at once.
    State keeperState(int keeper) const {
        const int point = keeper / 10;
        if (beaten(keeper))
            return State(beaten(keeper));
        const std::vector<int> all = points();
        const bool wasBroken = std::ranges::find(all, point) - all.begin() < broken();
        const bool canFight = !isLeader(keeper) || wasBroken || areBeaten(point, keepersOf(point) - 1);
        return isOpen(point) && canFight ? OPEN : LOCKED;
    }
    // A point is OPEN until its last keeper is beaten. Then a single one who was fought and not
    // swept makes it PASSED, and it is GONE only when all were swept away.
    State pointState(int point) const {
        if (!isOpen(point))
            return LOCKED;
        if (!areBeaten(point, keepersOf(point)))
            return OPEN;
        for (int i = 1; i <= keepersOf(point); ++i)
            if (beaten(point * 10 + i) == PASSED)
                return PASSED;
        return GONE;
    }

    void beat(int keeper, State state) {
        beaten(keeper) = state;
        const std::vector<int> all = points();
        const int turn = int(std::ranges::find(all, keeper / 10) - all.begin());
        // Only the leader's fall moves the way on: 113 has turn 0 and makes broken 1, which opens
        // point 12. The maximum keeps the count when an earlier leader is beaten again after a
        // reset.
        if (isLeader(keeper))
            broken() = std::max(broken(), turn + 1);
        sendStates(OpcodeTable::GC_FORMATION_STATE_UPDATE);
    }

    // Writes three lists, each after its length: formations, points and keepers. A formation
    // counts as open when its first point is.
    void sendStates(int opcode) const {
        ByteWriter body;
        body.writeShort(int(STAGES.size()));
        for (int i = 1; i <= int(STAGES.size()); ++i)
            body.writeInt(i).writeByte(isOpen(i * 10 + 1));
        const std::vector<int> all = points();
        int keepers = 0;
        body.writeShort(int(all.size()));
        for (const int point : all) {
            body.writeInt(point).writeByte(pointState(point));
            // The keepers' count has to stand before their list, so it is summed up while the
            // points are written. The five formations have 23 points and 82 keepers.
            keepers += keepersOf(point);
        }
        body.writeShort(keepers);
        for (const int point : all)
            for (int i = 1; i <= keepersOf(point); ++i)
                body.writeInt(point * 10 + i).writeByte(keeperState(point * 10 + i));
        player.send(opcode, body);
    }

    static void writePoint(ByteWriter& body, int id, const char* name, int cell, int keepers) {
        body.writeInt(id).writeUTF(name).writeByte(cell).writeShort(keepers);
    }

    // Fills two messages in one pass, since both begin each formation with the same head. The
    // states go last, when the client has the ids that they speak of.
    void CG_OPEN_FORMATION(ByteReader&) {
        ByteWriter list, templates;
        list.writeShort(int(STAGES.size()));
        templates.writeShort(int(STAGES.size()));
        for (int i = 1; i <= int(STAGES.size()); ++i) {
            const Stage& stage = STAGES[size_t(i - 1)];
            for (ByteWriter* body : {&list, &templates})
                body->writeInt(i).writeUTF(stage.name).writeUTF(stage.area).writeUTF("").writeInt(stage.level);
            list.writeShort(int(stage.points.size()));
            for (int point = i * 10 + 1; point <= i * 10 + int(stage.points.size()); ++point) {
                writePoint(list, point, placeOf(point).name, placeOf(point).cell, keepersOf(point));
                for (int keeper = point * 10 + 1; keeper <= point * 10 + keepersOf(point); ++keeper)
                    list.writeInt(keeper).writeUTF(nameOf(keeper)).writeInt(isLeader(keeper) ? 2 : 1);
            }
            // The ids, such as point 19 and keeper 199, are not among points(), so readKeeper
            // turns them down.
            templates.writeShort(1); // somebody walks there whom nobody sees
            writePoint(templates, i * 10 + 9, "Hidden path", 9, 1);
            templates.writeInt(i * 100 + 99).writeUTF("Wanderer").writeInt(1);
            list.writeShort(0);
            templates.writeShort(0);
        }
        player.send(OpcodeTable::GC_FORMATION_LIST, list);
        player.send(OpcodeTable::GC_FORMATION_TEMPLATES, templates);
        sendStates(OpcodeTable::GC_FORMATION_STATE);
    }

    // The keeper that a request names, when the player can fight him now; 0 else.
    int readKeeper(ByteReader& request) const {
        // The three ids must agree: keeper 134 goes with point 13 and formation 1. The state is
        // asked only after the point is known to exist, because isOpen reads its formation's
        // level. A keeper who is PASSED is let through and can be fought again or swept.
        const int keeper = request.readInt(), point = request.readInt(), formation = request.readInt();
        const std::vector<int> all = points();
        const bool isThere = std::ranges::count(all, point) && keeper / 10 == point && point / 10 == formation;
        if (isThere && keeperState(keeper) != LOCKED && keeperState(keeper) != GONE)
            return keeper;
        player.server.complain("keeper " + std::to_string(keeper) + " cannot be fought");
        return 0;
    }

    void CG_BREAK_FROMATION(ByteReader& request) {
        const int keeper = readKeeper(request);
        if (!keeper)
            return;
        // The formation's level and the point's turn: keeper 134 fights at 20 + 3 = 23 and is
        // worth 690 experience and 920 coins the first time.
        const int level = STAGES[size_t(keeper / 100 - 1)].level + keeper / 10 % 10;
        DemoBattle battle{.kind = BattleConstants::FORMATION_PVE, .enemies = BattleFeature::rebels(5, level)};
        battle.enemies.front().name = nameOf(keeper);
        // Asked before the fight, because the battle carries its reward with it. A keeper who is
        // PASSED gives none, and beating him again stores nothing.
        const bool isNew = keeperState(keeper) == OPEN;
        if (isNew) {
            battle.exp = level * 30;
            battle.coins = level * 40;
            battle.items = {{isLeader(keeper) ? 2011 : 2010, 1}};
        }
        if (player.feature<BattleFeature>().fight(battle) && isNew)
            beat(keeper, PASSED);
    }

    void CG_WIPOUT_FORMATION_START(ByteReader&) { isSweeping_ = true; }

    void CG_WIPOUT_FORMATION(ByteReader& request) {
        const int keeper = readKeeper(request);
        // The keeper is read first, so a wrong one draws a complaint even when no sweep has been
        // started.
        if (!keeper || !isSweeping_)
            return;
        // Once he is GONE, readKeeper refuses him, so the same keeper cannot be swept for a second
        // reward before the reset.
        beat(keeper, GONE);
        // Keeper 111 gives 111 % 5 = 1, item 2010; 112 meets a 0 and leaves nothing, but the
        // player still gets experience.
        const int item = SWEPT_ITEMS[size_t(keeper) % std::size(SWEPT_ITEMS)];
        if (item)
            player.feature<ItemsFeature>().give(BagPackIds::PRIM, item);
        // Here the keeper's own turn counts and not the point's, as in a fight: 134 brings 20 *
        // (20 + 4) = 480.
        const int experience = 20 * (STAGES[size_t(keeper / 100 - 1)].level + keeper % 10);
        player.feature<RightsFeature>().learn(experience);
        player.send(OpcodeTable::GC_WIPOUT_FORMATION_INFO,
                    ByteWriter().writeInt(keeper).writeInt(experience).writeInt(item));
    }

    void CG_WIPOUT_CANCEL(ByteReader&) {
        isSweeping_ = false;
        player.send(OpcodeTable::GC_WIPOUT_FORMATION_END);
    }

    void CG_RESET_FORMATION(ByteReader&) {
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        const bool isFree = counters.left(Counters::FORMATION_FREE_FRESH) > 0;
        // Gold is asked for only when no free reset is left, and without it nothing is counted or
        // wiped.
        if (!isFree && !player.feature<PlayerFeature>().pay(RESET_PRICE))
            return;
        counters.count(isFree ? Counters::FORMATION_FREE_FRESH : Counters::FORMATION_VIP_FRESH);
        // All keepers stand again and bring their first reward once more. broken() stays, so the
        // points reached remain open, and the leaders of broken ones need not wait for their men.
        for (const int point : points())
            for (int i = 1; i <= keepersOf(point); ++i)
                beaten(point * 10 + i) = 0;
        sendStates(OpcodeTable::GC_FORMATION_STATE_UPDATE);
    }

    // Lives only as long as this object: a sweep has to be started anew after that, while the
    // keepers swept so far stay gone.
    bool isSweeping_ = false;
};
const DemoFeature::Listed<DungeonFeature> dungeonFeature;

} // namespace
