/*
 * Sends the player through missions stage by stage, and lets him sweep stages that he has won. A
 * stage id is the mission id times 1000 plus the number of the stage, and Stage derives enemies,
 * rewards, cost and strength from it. Progress consists of stars and sweep marks among the
 * player's numbers, from which the stateOf() functions work out what is open. A fight hands its
 * rewards to BattleFeature, while a sweep pays them through reward(). Both spend stamina first and
 * draw their loot from find(), which shares one counter among all stages.
 */
#include "demo/server/MissionFeature.h"

#include "demo/server/BattleFeature.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DailyQuestFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QuestFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/items/BagPackIds.h"
#include "game/features/mission/MissionStageStates.h"

#include <algorithm>

using Keys = GamePropertyKeys;
using States = MissionStageStates;

// Stands outside the unnamed namespace because member functions of MissionFeature take it as a
// parameter, and the header must mean the same type.
struct DemoMission {
    int id;
    int city;  // 0 for an elite one
    int level; // that the player needs
    std::string name, picture;
    std::vector<std::string> stages;  // the last one ends with the boss
    std::vector<std::string> enemies; // the boss comes last
    int won = 0;                      // stages, of players who don't begin at level 1
    std::string general{};            // whom the player needs
    std::string quest{};              // which he must have done, as it is said
};

namespace {

// Ids must be unique and a mission must keep below 1000 stages, or stage ids would collide. Stages
// and enemies are addressed by position, and saved stars by stage number, so putting a stage in
// the middle would move the player's stars to others.
const std::vector<DemoMission> MISSIONS = {
    {1,
     1,
     1,
     "Yellow Turbans",
     "turbans",
     {"Burning Fence", "Bridge", "Reed Bank", "Old Mill", "Pine Camp", "Fox Hollow", "Hill Top", "Silent Archer"},
     {"Turban rebel", "Turban archer", "Turban captain", "Zhang Jiao"},
     7},
    {11,
     1,
     12,
     "Hulao Gate",
     "hulao",
     {"River Si", "Dust Road", "Hua Xiong's Camp", "Stone Ditch", "Outer Wall", "Three Brothers", "Drum Tower",
      "Hulao Gate"},
     {"Xiliang rider", "Gate guard", "Halberdier", "Lu Bu"},
     4},
    {12,
     1,
     26,
     "White Gate Tower",
     "whitegate",
     {"Xiaopei", "Wheat Fields", "Broken Dam", "Flooded Road", "Xiapi Harbour", "White Gate Tower"},
     {"Xu spearman", "Xu archer", "Xu guard", "Chen Gong"}},
    {13,
     1,
     50,
     "Guandu",
     "guandu",
     {"White Horse Ford", "Yan Ford", "Long Trench", "Archers' Mound", "Tunnel", "Night March", "Wuchao Granary",
      "Guandu"},
     {"Hebei spearman", "Hebei crossbow", "Grain guard", "Yuan Shao"}},

    {2,
     2,
     8,
     "River Pirates",
     "pirates",
     {"Night Watch", "Pirate Boat", "Fog Bank", "Salt Island", "Hidden Cove", "Brocade Sail"},
     {"Pirate", "Harpooner", "Helmsman", "Gan Ning"},
     2},
    {21,
     2,
     20,
     "Bowang Slope",
     "bowang",
     {"Thatched Cottage", "Narrow Path", "Reed Valley", "Ambush", "Burning Slope", "Xinye", "White River"},
     {"Wei footman", "Wei archer", "Wei rider", "Xiahou Dun"}},
    {22,
     2,
     34,
     "Long Slope",
     "longslope",
     {"Xiangyang Gate", "Refugees", "Jingshan", "Seven Charges", "Dry Well", "Long Slope Bridge", "Han Ford"},
     {"Tiger rider", "Leopard rider", "Wei spearman", "Cao Ren"}},
    {23,
     2,
     52,
     "Red Cliffs",
     "redcliffs",
     {"Straw Boats", "Water Gate", "Chained Ships", "Altar of the Wind", "Fire Boats", "Black Forest", "Hulu Pass",
      "Rain Camp", "Muddy Road", "Huarong Trail"},
     {"Wei sailor", "Wei crossbow", "Ship's guard", "Cao Cao"}},

    {3,
     3,
     40,
     "Iron Pass",
     "ironpass",
     {"Iron Pass", "Frozen Ford", "Watch Fire", "Wolf Valley", "Snow Bridge", "Northern Camp"},
     {"Xianbei rider", "Xianbei archer", "Ice guard", "Tadun"}},
    {31,
     3,
     46,
     "Tong Pass",
     "tongpass",
     {"Wei River", "Ice Wall", "Pontoon", "Spear Wood", "Xu Chu's Duel", "Torn Letter", "Tong Pass"},
     {"Qiang rider", "Qiang spearman", "Ma clan guard", "Han Sui"}},
    {32,
     3,
     54,
     "Mount Dingjun",
     "dingjun",
     {"Jiameng Pass", "Tiandang Hill", "Mi Granary", "Opposite Hill", "Midday Drums", "Mount Dingjun"},
     {"Wei guard", "Wei archer", "Mountain rider", "Xiahou Yuan"}},
    {33,
     3,
     62,
     "Wuzhang Plains",
     "wuzhang",
     {"Jie Ting", "Empty City", "Chencang", "Wooden Oxen", "Shangfang Valley", "Seven Lamps", "Wuzhang Plains"},
     {"Wei spearman", "Wei crossbow", "Iron rider", "Sima Yi"}},

    {101,
     0,
     30,
     "The Flying General",
     "flying",
     {"Red Hare", "Painted Halberd", "Phoenix Pavilion", "Stables", "Night Feast", "The Flying General"},
     {"Xiliang veteran", "Halberdier", "Zhang Liao", "Lu Bu"},
     4,
     "Guan Yu"},
    {102,
     0,
     42,
     "The Eastern Wind",
     "chains",
     {"Borrowed Arrows", "Seven Stars", "Silent Oars", "Wall of Ships", "Eastern Wind", "Fire on the River"},
     {"Admiral's guard", "Fire archer", "Zhang Yun", "Cao Cao"},
     1,
     "Zhuge Liang"},
    {103,
     0,
     48,
     "Tigers of Xiliang",
     "tigers",
     {"Silver Helmets", "Snow Field", "Broken Spears", "Night Duel", "Ice Fort", "Ma the Splendid"},
     {"Silver rider", "Qiang chief", "Pang De", "Ma Chao"},
     0,
     "Ma Chao"},
    {104,
     0,
     60,
     "The Eight Gates",
     "eightgates",
     {"Gate of Rest", "Gate of Life", "Gate of Harm", "Gate of View", "Gate of Fear", "Gate of Dawn"},
     {"Stone soldier", "Stone archer", "Stone captain", "Lu Xun"},
     0,
     "Pang Tong",
     "Thunder over Iron Pass"},
};

// Ids from requests pass through here, so an unknown one ends in a DataError before anything is
// changed. The reference leads into the constant table and stays valid.
const DemoMission& missionOf(int id) {
    const auto found = std::ranges::find(MISSIONS, id, &DemoMission::id);
    if (found == MISSIONS.end())
        throw DataError("there is no mission " + std::to_string(id));
    return *found;
}

// One stage, by its id.
struct Stage {
    // Splits the id: 11003 is mission 11, stage 3. Numbers count from 1, so 11000 is refused as
    // well as a number past the last stage.
    explicit Stage(int id) : mission(missionOf(id / 1000)), number(id % 1000), id(id) {
        if (number < 1 || number > int(mission.stages.size()))
            throw DataError("there is no stage " + std::to_string(id));
    }

    const std::string& name() const { return mission.stages[size_t(number - 1)]; }
    bool isElite() const { return mission.city == 0; }
    bool isLast() const { return number == int(mission.stages.size()); }
    // Each stage is one level above the one before: the third of a mission for level 12 has level
    // 14.
    int level() const { return mission.level + number - 1; }
    int cost() const { return isElite() ? 8 : 5; }
    // In the first hour a hero wins alone, if only just.
    int force() const {
        // The square term begins above level 8, so early stages grow evenly. Stage 11008 has level
        // 19 and is the last: 80 + 1900 + 9 * 11 * 11 + 900 = 3969. An elite stage of level 30
        // needs 80 + 3000 + 9 * 22 * 22 + 1800 = 9236.
        const int later = std::max(level() - 8, 0);
        return 80 + 100 * level() + 9 * later * later + (isElite() ? 2 * level() * level() : 0) + (isLast() ? 900 : 0);
    }
    int experience() const { return 40 + 22 * level(); }
    int coins() const { return 150 + 60 * level(); }
    int insight() const { return experience() / 2; }

    int quality() const { // of the equipment that lies there
        // Every twelve levels move one place on, and an elite stage one more. Level 30 gives place
        // 2, or 3 if it is elite; place 6 holds 7, so 6 itself does not occur. min keeps higher
        // levels on the last place.
        static constexpr int QUALITIES[] = {0, 1, 2, 3, 4, 5, 7};
        return QUALITIES[std::min<int>(level() / 12 + isElite(), std::size(QUALITIES) - 1)];
    }
    std::vector<int> finds() const {
        // The second entry must remain the ore, because find() takes usual[1] for each search.
        // Comparisons count as 0 or 1, so ore 2010 turns into 2011 above level 20.
        std::vector<int> kinds = {DemoItemKind::equipment(number % 6, quality()), 2010 + (level() > 20),
                                  2001 + (level() > 30)};
        if (number % 2 == 0)
            kinds.push_back(2020 + std::min(level() / 20, 2));
        if (isLast())
            kinds.push_back(level() > 30 ? 2005 : 2004);
        return kinds;
    }
    // Only each third stage and the last have rare pieces, and the others return an empty list,
    // which callers must expect. Stage 11003 has quality 1, so it offers kinds 4 and 0 of quality
    // 2. The quality is capped at 5.
    std::vector<int> rareFinds() const {
        if (number % 3 != 0 && !isLast())
            return {};
        return {DemoItemKind::equipment((number + 1) % 6, std::min(quality() + 1, 5)),
                DemoItemKind::equipment((number + 3) % 6, std::min(quality() + 1, 5))};
    }

    std::vector<int> fighters() const { // by their place in the list of enemies
        const int kinds = int(mission.enemies.size()) - 1;
        std::vector<int> all;
        // The first stage of the first mission has min(4 + 1, 1 + 1 + 1) = 3 fighters. They come
        // from min(3, 2) = 2 kinds, which gives the places 1, 0, 1.
        const int count = std::min(4 + number % 3, mission.level + 1 + number); // a first battle is soon over
        for (int i = 0; i < count; ++i)
            all.push_back((number + i) % std::min(kinds, 1 + number));
        // The boss is not part of count, and he stands in front. Stage 1008 has six others, so
        // seven fighters in all.
        if (isLast())
            all.insert(all.begin(), kinds);
        return all;
    }
    // Leaves isWon, stars and ended to the caller, since the same battle serves the player's own
    // fight and the reports of the victors.
    DemoBattle battle() const {
        static const std::map<std::string, std::string> FIGURES = {
            {"Zhang Jiao", "31004"}, {"Lu Bu", "31006"}, {"Ma Chao", "21005"}, {"Xiahou Dun", "31009"}};
        // Snow is tested before the river, and the parity of the mission id decides among the
        // rest: 11 gets 50001 and 12 gets 50002.
        const bool isInSnow = mission.city == 3 || mission.id == 103,
                   isAtRiver = mission.city == 2 || mission.id == 102;
        DemoBattle battle{.map = isInSnow         ? "44007"
                                 : isAtRiver      ? "44003"
                                 : mission.id % 2 ? "50001"
                                                  : "50002",
                          .title = "mission_" + mission.picture,
                          .exp = experience(),
                          .insight = insight(),
                          .coins = coins()};
        for (const int enemy : fighters()) {
            const bool isBoss = enemy + 1 == int(mission.enemies.size());
            DemoFighter fighter{.name = mission.enemies[size_t(enemy)], .picture = std::to_string(31001 + enemy)};
            fighter.skill = isBoss ? "War Cry" : "Charge";
            fighter.skillEffect = isBoss ? "25001" : "25005";
            fighter.quality = isBoss ? 4 : enemy;
            fighter.shoots = enemy == 1;
            // Later enemies in the list are stronger. On stage 1008, of level 8, the boss at place
            // 3 has level 11, a life of 11 * 160 = 1760 and a power of 1760 * 2 / 5 = 704.
            fighter.level = level() + enemy;
            fighter.life = fighter.level * (isBoss ? 160 : 100);
            fighter.power = fighter.life * 2 / 5;
            if (isBoss) {
                // A boss without an entry gets the common picture 31008.
                const auto known = FIGURES.find(fighter.name);
                fighter.picture = known == FIGURES.end() ? "31008" : known->second;
            }
            battle.enemies.push_back(fighter);
        }
        return battle;
    }

    // A reference into MISSIONS, so it outlives the Stage that holds it; tellStage() relies on
    // that.
    const DemoMission& mission;
    const int number;
    const int id;
};

constexpr int VICTORS = 4; // the best of the arena, who have won each stage before the player

// Writes the count before the numbers. Besides kinds of items it also serves for the ids of swept
// stages.
void writeKinds(ByteWriter& body, const std::vector<int>& kinds) {
    body.writeShort(int(kinds.size()));
    for (const int kind : kinds)
        body.writeInt(kind);
}

const DemoFeature::Listed<MissionFeature> missionFeature;

} // namespace

MissionFeature::MissionFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_GET_NORMAL_MISSION_LIST, &MissionFeature::CG_GET_NORMAL_MISSION_LIST);
    on(OpcodeTable::CG_GET_ELITE_MISSION_LIST, &MissionFeature::CG_GET_ELITE_MISSION_LIST);
    on(OpcodeTable::CG_GET_STAGE_LIST, &MissionFeature::CG_GET_STAGE_LIST);
    on(OpcodeTable::CG_GET_STAGE_DETAIL, &MissionFeature::CG_GET_STAGE_DETAIL);
    on(OpcodeTable::CG_ENTER_STAGE, &MissionFeature::CG_ENTER_STAGE);
    on(OpcodeTable::CG_STAGE_WIPEOUT, &MissionFeature::CG_STAGE_WIPEOUT);
    on(OpcodeTable::CG_ELITE_STAGE_WIPEOUT, &MissionFeature::CG_ELITE_STAGE_WIPEOUT);
    on(OpcodeTable::CG_REFRESH_RAID, &MissionFeature::CG_REFRESH_RAID);
}

// ---- How far the player has come

int& MissionFeature::stars(int stage) const {
    // Building a Stage checks the id, so no number is created for a stage that does not exist.
    const Stage at(stage);
    const int firstLevel = player.feature<PlayerFeature>().firstLevel();
    // Somebody who begins at a higher level finds earlier stages already won. In Hulao Gate, with
    // won = 4, a start at level 12 or more gives 3, 3, 2, 3 stars and then 0.
    const bool isOld = firstLevel >= at.mission.level && firstLevel > 1;
    const int first = isOld && at.number <= at.mission.won ? (at.number % 3 == 0 ? 2 : 3) : 0;
    // first serves as the initial value. The result is a reference, through which won() stores the
    // stars.
    return player.number("stage " + std::to_string(stage), first);
}

int& MissionFeature::isSwept(int stage) const {
    // Other than 0 once an elite sweep has taken the stage; CG_REFRESH_RAID sets it back to 0.
    return player.number("today's sweep of " + std::to_string(stage));
}

int MissionFeature::stateOf(int stage) const {
    // A stage with stars is passed, or limited once it has been swept.
    if (stars(stage) > 0)
        return isSwept(stage) ? States::STAGE_LIMITED : States::STAGE_PASS;
    // The first stage has none before it, so it must be tested first: stars(11000) would throw.
    return stage % 1000 == 1 || stars(stage - 1) > 0 ? States::STAGE_OPEN : States::STAGE_LOCK;
}

int MissionFeature::stateOf(const DemoMission& mission) const {
    const std::vector<int> team = player.feature<GeneralsFeature>().team();
    const auto& generals = GeneralsFeature::all();
    // A mission whose general is not found in the list asks for nobody.
    const auto needed = std::ranges::find(generals, mission.general, &DemoGeneral::name);
    // This comes before the question whether the mission is won, so a finished one also shows as
    // locked while its general is out of the team.
    if (player.feature<PlayerFeature>().has(Keys::LEVEL) < mission.level ||
        (needed != generals.end() && std::ranges::find(team, needed->id) == team.end()))
        return States::STAGE_LOCK;
    // The last stage alone decides, since each stage opens only after the one before it.
    return stars(mission.id * 1000 + int(mission.stages.size())) > 0 ? States::STAGE_PASS : States::STAGE_OPEN;
}

int MissionFeature::starsOf(const DemoMission& mission) const {
    int all = 0;
    for (size_t i = 1; i <= mission.stages.size(); ++i)
        all += stars(mission.id * 1000 + int(i));
    return all;
}

void MissionFeature::won(int stage, int gained) {
    const Stage at(stage);
    // max keeps the best result, so a repeated fight with 2 stars does not lower 3.
    stars(stage) = std::max(stars(stage), gained);
    tellStage(stage);
    // The next stage may just have opened, so its state goes out as well. After the last there is
    // none, and tellStage() would throw.
    if (!at.isLast())
        tellStage(stage + 1);
    player.send(
        OpcodeTable::GC_MISSION_STATE,
        ByteWriter().writeInt(at.mission.id).writeInt(stateOf(at.mission)).writeInt(3 * int(at.mission.stages.size())));
    player.feature<QuestFeature>().won(stage);
}

void MissionFeature::tellStage(int stage) {
    // The Stage is gone after this line, but mission refers to the table and not to it.
    const DemoMission& mission = Stage(stage).mission;
    const int all = int(mission.stages.size()), gained = starsOf(mission);
    ByteWriter body;
    body.writeInt(stage).writeInt(mission.id).writeInt(stateOf(stage)).writeInt(stars(stage)).writeInt(gained);
    // The share is a whole percentage: 11 stars of 8 stages make 1100 / 24 = 45.
    player.send(OpcodeTable::GC_STAGE_STATE, body.writeInt(100 * gained / (3 * all)));
}

// ---- What there is

void MissionFeature::writeMissions(ByteWriter& body, const std::vector<const DemoMission*>& missions) const {
    body.writeShort(int(missions.size()));
    for (const DemoMission* mission : missions) {
        const int all = 3 * int(mission->stages.size()), gained = starsOf(*mission);
        body.writeInt(mission->id).writeUTF(mission->name);
        body.writeShort(mission->city == 0 ? States::MISSION_BEST : States::MISSION_NORMAL).writeInt(stateOf(*mission));
        body.writeInt(100 * gained / all).writeInt(gained).writeInt(all);
        body.writeUTF(mission->picture).writeUTF("").writeUTF("");
        body.writeInt(mission->level).writeUTF(mission->general).writeUTF(mission->quest).writeShort(0);
    }
}

// The pointers lead into the constant table and need no owner. A city without missions gives an
// empty list, which is sent with the count 0.
static std::vector<const DemoMission*> missionsIn(int city) {
    std::vector<const DemoMission*> found;
    for (const DemoMission& mission : MISSIONS)
        if (mission.city == city)
            found.push_back(&mission);
    return found;
}

void MissionFeature::showMissions(int city) {
    ByteWriter body;
    // writeInt() hands back the writer, so the missions follow the city in the same body.
    writeMissions(body.writeInt(city), missionsIn(city));
    player.send(OpcodeTable::GC_MISSION_LIST, body);
}

void MissionFeature::CG_GET_NORMAL_MISSION_LIST(ByteReader& body) {
    showMissions(body.readInt());
}

void MissionFeature::CG_GET_ELITE_MISSION_LIST(ByteReader&) {
    ByteWriter body;
    writeMissions(body, missionsIn(0));
    player.send(OpcodeTable::GC_ELITE_MISSION_LIST, body);
}

void MissionFeature::CG_GET_STAGE_LIST(ByteReader& body) {
    sendStages(missionOf(body.readInt()));
}

void MissionFeature::sendStages(const DemoMission& mission) {
    ByteWriter body;
    body.writeInt(mission.id).writeUTF("mission_" + mission.picture);
    body.writeShort(mission.city == 0 ? States::MISSION_BEST : States::MISSION_NORMAL);
    body.writeShort(int(mission.stages.size()));
    for (size_t i = 1; i <= mission.stages.size(); ++i) {
        // Built from the id, so name, cost and finds follow the same rules as in a fight.
        const Stage stage(mission.id * 1000 + int(i));
        body.writeInt(stage.id).writeUTF(stage.name()).writeInt(stage.cost()).writeInt(stateOf(stage.id));
        body.writeInt(stars(stage.id)).writeUTF(stage.isLast() ? "10003" : "10001").writeShort(0).writeShort(0);
        // This list shows only the rare pieces; the usual ones come with CG_GET_STAGE_DETAIL.
        writeKinds(body, stage.rareFinds());
        body.writeShort(0);
    }
    player.send(OpcodeTable::GC_STAGE_LIST, body);
}

void MissionFeature::CG_GET_STAGE_DETAIL(ByteReader& request) {
    const Stage stage(request.readInt());
    ByteWriter body;
    body.writeInt(stage.id).writeInt(stage.mission.id).writeUTF(stage.name());
    body.writeInt(stage.experience()).writeInt(stage.coins()).writeInt(stage.insight());

    const std::vector<int> fighters = stage.fighters();
    const int boss = int(stage.mission.enemies.size()) - 1;
    body.writeShort(int(fighters.size()));
    for (const int enemy : fighters)
        body.writeInt(stage.mission.id * 10 + enemy)
            .writeUTF(stage.mission.enemies[size_t(enemy)])
            .writeInt(stage.level() + enemy)
            .writeShort(enemy == boss ? 5 : enemy + 1);

    writeKinds(body, stage.finds());
    // Reports are written once for each stage and used again as long as this object lives.
    std::vector<std::string>& reports = reports_[stage.id];
    BattleFeature& battles = player.feature<BattleFeature>();
    // The count goes out ahead of the entries, so nearby() must hold exactly VICTORS neighbours of
    // rank 4 or better.
    body.writeShort(VICTORS);
    size_t number = 0;
    for (const DemoNeighbour& who : DemoNeighbour::nearby()) {
        if (who.rank() > VICTORS)
            continue;
        // The better victors come out of it stronger, but nobody above his own level: on a stage
        // of level 14 the limits are 17, 16, 15 and 14.
        const int level = std::min(stage.level() + 3 - int(number), who.level);
        // reports grows in step with number, so equal sizes mean that this victor's report has not
        // been written yet.
        if (reports.size() == number) {
            DemoBattle battle = stage.battle();
            battle.others = battles.company(who.name, who.figure, level, 5);
            battle.isWon = true;
            reports.push_back(battles.write(battle));
        }
        body.write(who.roleId()).writeUTF(who.name).writeInt(level).writeUTF(reports[number++]);
    }
    player.send(OpcodeTable::GC_STAGE_DETAIL, body.writeInt(stage.force()));
}

// ---- What the player does there

bool MissionFeature::spend(int stamina) {
    // Takes all of the stamina or none, and tells the player itself when there is too little, so
    // callers just return. It should come after their other checks, because nothing gives the
    // stamina back.
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (role.has(Keys::CURRENT_PHY) < stamina) {
        notice("Your troops are tired. Give them some rest, or something strong to drink.");
        return false;
    }
    role.change(Keys::CURRENT_PHY, -stamina);
    return true;
}

std::string MissionFeature::reward(int id, int times) {
    // Pays for one or more sweeps and returns the words for the notice, so calling it just for the
    // text would pay again.
    const Stage stage(id);
    const int experience = times * stage.experience(), coins = times * stage.coins(), insight = times * stage.insight();
    player.feature<PlayerFeature>().change(Keys::COIN, coins);
    player.feature<PlayerFeature>().change(Keys::YUELI, insight);
    std::map<int, int> found;
    // Each round searches anew, because find() moves its counter on and may give something else
    // each time.
    for (int i = 0; i < times; ++i) {
        player.feature<DailyQuestFeature>().did(DailyQuestConstants::RAID);
        for (const int kind : find(id)) {
            player.feature<ItemsFeature>().give(BagPackIds::PRIM, kind);
            ++found[kind];
        }
    }
    player.feature<RightsFeature>().learn(experience);
    std::string words = std::to_string(experience) + " experience, " + std::to_string(coins) + " coins, " +
                        std::to_string(insight) + " insight";
    // The first kind follows a line break and the others a comma: exchange returns the old
    // separator and leaves ", " for the next round.
    for (std::string before = "<br>"; const auto& [kind, count] : found)
        words += std::exchange(before, ", ") + std::to_string(count) + " × " + DemoItemKind::all().at(kind).name;
    return words;
}

// There is always ore, each third time also something else that may lie there, and now and then a rare piece.
std::vector<int> MissionFeature::find(int id) {
    const Stage stage(id);
    const std::vector<int> usual = stage.finds(), rare = stage.rareFinds();
    // One counter runs through all stages and starts at 0, so the turns that bring more are the
    // third, sixth, ninth and so on.
    const size_t turn = size_t(player.number("stages searched")++);
    std::vector<int> found = {usual[1]};
    // Turn 8 takes rare[0] and turn 17 takes rare[1], since turn / 9 moves through the list. This
    // must be tested first, because such a turn also fits the rule below, which takes over where
    // nothing rare lies.
    if (turn % 9 == 8 && !rare.empty())
        found.push_back(rare[turn / 9 % rare.size()]);
    else if (turn % 3 == 2)
        found.push_back(usual[turn / 3 % usual.size()]);
    return found;
}

void MissionFeature::notice(const std::string& text) {
    player.send(OpcodeTable::GC_MISSION_NOTICE, ByteWriter().writeUTF(text));
}

// The server decides at once, and the player sees how it came about.
void MissionFeature::CG_ENTER_STAGE(ByteReader& body) {
    const Stage stage(body.readInt());
    // Tested before the stamina is taken, so a closed stage costs nothing.
    if (!States::isEnterable(stateOf(stage.id)))
        return player.server.complain("stage " + std::to_string(stage.id) + " is closed");
    if (!spend(stage.cost()))
        return;
    const int mine = player.feature<PlayerFeature>().has(Keys::BATTLE_FORCE);
    DemoBattle battle = stage.battle();
    // Equal force is enough to win, and three stars need more than double. On stage 11008, with
    // 3969, a force of 7938 still gets two stars and 7939 gets three.
    battle.isWon = mine >= stage.force();
    battle.stars = mine > 2 * stage.force() ? 3 : 2;
    // The star reads the result itself and not just whether one is set. A lost fight finds nothing
    // and leaves the search counter where it is.
    if (*battle.isWon)
        for (const int kind : find(stage.id))
            ++battle.items[kind];
    // The daily quest counts when the match has ended. Stars and the next stage are settled below,
    // as soon as fight() returns.
    battle.ended = {this, [this](bool won) {
                        if (won)
                            player.feature<DailyQuestFeature>().did(DailyQuestConstants::RAID);
                    }};
    if (player.feature<BattleFeature>().fight(battle))
        won(stage.id, battle.stars);
}

void MissionFeature::CG_STAGE_WIPEOUT(ByteReader& body) {
    const Stage stage(body.readInt());
    const int times = body.readInt();
    // Limiting times to 1 through 10 comes before any product with it, so a sweep costs 5 to 50
    // stamina. A stage without stars is refused, and elite ones have a request of their own.
    if (stateOf(stage.id) != States::STAGE_PASS || stage.isElite() || times < 1 || times > 10)
        return player.server.complain("stage " + std::to_string(stage.id) + " cannot be swept " +
                                      std::to_string(times) + " times");
    if (!spend(times * stage.cost()))
        return;
    // Each sweep adds a minute to the queue, though the rewards are paid at once.
    player.feature<QueuesFeature>().begin(CdQueueTypes::RAIDS, 60 * times);
    notice("Swept " + std::to_string(times) + " times:<br>" + reward(stage.id, times));
}

void MissionFeature::CG_ELITE_STAGE_WIPEOUT(ByteReader& body) {
    const DemoMission& mission = missionOf(body.readInt());
    std::vector<int> swept;
    for (size_t i = 1; i <= mission.stages.size(); ++i) {
        const Stage stage(mission.id * 1000 + int(i));
        // Leaves out stages that are not won as well as those already swept, which are limited.
        if (stateOf(stage.id) != States::STAGE_PASS)
            continue;
        // Once something has been swept, missing stamina ends the loop quietly, so that the result
        // below is still sent. With 20 stamina and a cost of 8, two stages are swept and 4
        // remains.
        if (!swept.empty() && player.feature<PlayerFeature>().has(Keys::CURRENT_PHY) < stage.cost())
            break;
        // Fails only for the first stage, where spend() has told the player why and there is
        // nothing to report.
        if (!spend(stage.cost()))
            return;
        // Turns the state from passed to limited, so a second request does not take the stage
        // again.
        isSwept(stage.id) = 1;
        swept.push_back(stage.id);
        reward(stage.id, 1);
    }
    if (swept.empty())
        return player.server.complain("there is nothing to sweep in mission " + std::to_string(mission.id));
    // Two minutes for each stage: three make 360 seconds.
    player.feature<QueuesFeature>().begin(CdQueueTypes::MISSION_WIPEOUT, 120 * int(swept.size()));
    ByteWriter limited;
    writeKinds(limited.writeInt(mission.id), swept);
    player.send(OpcodeTable::GC_STAGE_LIMITED_LIST, limited);
    notice("Stages swept: " + std::to_string(swept.size()) + ". What lay there is in your bag.");
}

void MissionFeature::CG_REFRESH_RAID(ByteReader& body) {
    // Looked up first, so that an unknown mission throws before a refresh is used up.
    const DemoMission& mission = missionOf(body.readInt());
    if (player.feature<DailyCountersFeature>().left(DailyCounterTypes::REFRESH_RAID) < 1)
        return player.server.complain("there is no refresh left");
    player.feature<DailyCountersFeature>().count(DailyCounterTypes::REFRESH_RAID);
    // Clears the marks of all stages, also of those that were not swept, where it changes nothing.
    // The won ones count as passed again, and the list sent afterwards shows it.
    for (size_t i = 1; i <= mission.stages.size(); ++i)
        isSwept(mission.id * 1000 + int(i)) = 0;
    sendStages(mission);
}
