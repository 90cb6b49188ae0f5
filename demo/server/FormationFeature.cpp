/*
 * Answers the player's requests about formations and talents, and tells battles who fights. What
 * it remembers are numbers of the player under text keys; small methods return references to them,
 * so assigning to their result changes what is kept. fighters() and stands() compare the formation
 * in use with the team that GeneralsFeature reports at that moment. The handlers read a request,
 * change such numbers and mostly answer through writeFormation() or writeTalent(), which also fill
 * the complete lists, so an update has the layout of a list entry.
 */
#include "demo/server/FormationFeature.h"

#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QueuesFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<FormationFeature> formationFeature;

constexpr int HERO = GeneralsFeature::HERO;
constexpr int SUBSTITUTE = 100; // his position

// The order of open is the order of turns. Its first position is where the hero stands and leads
// at the start, and the next three go to the first generals.
struct Formation {
    const char *name, *desc;
    std::vector<int> open; // positions
};
// The index of a formation is part of the keys of the player's numbers and of its talent's id, so
// a new one belongs at the end. Moving one would hand its places and its level to another. The
// percentages are words for the player here, not values that this code reads.
const std::vector<Formation> FORMATIONS = {
    {"Fish Scale", "One close wedge. Those in front block 8% more blows.", {1, 3, 4, 5, 7}},
    {"Crane's Wing", "Open sides that close around the enemy: 6% more critical blows.", {0, 2, 4, 6, 8}},
    {"Long Snake", "Three behind each other. Whoever strikes first strikes 10% harder.", {1, 0, 4, 7, 8}},
    {"Arrowhead", "Breaks through the middle: 8% more damage to the front row.", {1, 3, 5, 6, 8}},
    {"Crescent", "Gives way and comes back: 7% of all blows miss.", {0, 2, 3, 5, 7}},
    {"Square", "Nobody stands alone: 5% more life for all.", {1, 0, 3, 4, 7}}};

struct Talent {
    std::string name, icon, desc;
    int needLevel, needYueli; // of the first level; each one takes more
};
constexpr int ABILITY = 1, FORMATION = 2; // the kinds; an id is the kind and a number
constexpr int TOP_LEVEL = 10;
constexpr int STUDY_SECONDS = 90;
constexpr int FORCE_OF_TALENT = 60; // that a level brings
const std::vector<Talent> ABILITIES = {{"Sword Drill", "sword_2", "All generals strike harder.", 5, 400},
                                       {"Iron Wall", "armour_2", "All generals stand firmer.", 6, 450},
                                       {"Swift Riders", "horse_1", "Your line strikes earlier.", 8, 700},
                                       {"Field Medicine", "potion_1", "The wounded stay on their feet.", 10, 900},
                                       {"Archery", "bow_2", "Fewer arrows miss.", 14, 1'400},
                                       {"Art of War", "book_3", "Ruses cost the enemy more.", 60, 3'000}};

// Gives 100 to 105 for the abilities and 200 to 205 for the formations. talentOf() undoes it by
// division and remainder, so a kind has room for 100 numbers.
constexpr int talentId(int kind, size_t number) {
    return kind * 100 + int(number);
}

// Id 203 is kind 2, number 3: Arrowhead, with the icon formation_4, a base level of 5 + 2 * 3 = 11
// and a base price of 600. Whatever is not an ability is taken for a formation, and the number has
// to lie within its table.
Talent talentOf(int id) {
    const size_t number = size_t(id % 100);
    if (id / 100 == ABILITY)
        return ABILITIES[number];
    const Formation& formation = FORMATIONS[number];
    return {formation.name, "formation_" + std::to_string(number + 1), formation.desc, 5 + 2 * int(number), 600};
}

} // namespace

FormationFeature::FormationFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_ARRAY_LIST, &FormationFeature::CG_ARRAY_LIST);
    on(OpcodeTable::CG_CHANGE_PET_ARRAY, &FormationFeature::CG_CHANGE_PET_ARRAY);
    on(OpcodeTable::CG_USE_ARRAY, &FormationFeature::CG_USE_ARRAY);
    on(OpcodeTable::CG_CHANGE_LEADER, &FormationFeature::CG_CHANGE_LEADER);
    on(OpcodeTable::CG_TALENT_LIST, &FormationFeature::CG_TALENT_LIST);
    on(OpcodeTable::CG_UPDATE_TALENT, &FormationFeature::CG_UPDATE_TALENT);
}

// ---- Who stands where

int& FormationFeature::inUse() const {
    return player.number("formation");
}

// In each formation the hero stands first, and the first generals behind him.
int& FormationFeature::general(int formation, int position) const {
    const std::vector<int>& open = FORMATIONS[size_t(formation)].open;
    const std::vector<int> first = {HERO, 21001, 21002, 21003};
    // In Fish Scale, position 4 is the third open one, so turn is 2 and 21002 starts there. The
    // fifth open position has no name in the list and starts free. A position that is not open
    // gives turn 5 and so nobody, too.
    const size_t turn = size_t(std::ranges::find(open, position) - open.begin());
    const std::vector<int> team = player.feature<GeneralsFeature>().team();
    int who = position == SUBSTITUTE ? 21004 : turn < first.size() ? first[turn] : 0;
    // A beginner may lack these generals. Without this check a place would start with somebody who
    // is not in the team.
    if (std::ranges::find(team, who) == team.end())
        who = 0;
    // What was worked out above is only a starting value; assignments through the returned
    // reference replace it.
    return player.number("formation " + std::to_string(formation) + " " + std::to_string(position), who);
}

int& FormationFeature::leaderPosition(int formation) const {
    return player.number("leader of " + std::to_string(formation), FORMATIONS[size_t(formation)].open[0]);
}

// Walks through the open positions in the order of turns. A free place holds 0, which is no member
// of the team, so one test drops it together with generals who have left.
std::vector<FormationFeature::Fighter> FormationFeature::fighters() const {
    const std::vector<int> team = player.feature<GeneralsFeature>().team(); // some may have left
    std::vector<Fighter> all;
    for (const int position : FORMATIONS[size_t(inUse())].open)
        if (const int who = general(inUse(), position); std::ranges::count(team, who))
            all.push_back({position, who});
    return all;
}

// The substitute does not count, as his position 100 is not among the open ones.
bool FormationFeature::stands(int who) const {
    return std::ranges::count(fighters(), who, &Fighter::general);
}

int FormationFeature::leader() const {
    return general(inUse(), leaderPosition(inUse()));
}

void FormationFeature::writeFormation(ByteWriter& body, int formation) const {
    const auto& [name, desc, open] = FORMATIONS[size_t(formation)];
    // The number goes out counted from 1, while the requests below use theirs directly as an index
    // from 0.
    body.writeInt(formation + 1)
        .writeInt(talentLevel(talentId(FORMATION, size_t(formation))))
        .writeUTF(name)
        .writeUTF(desc);
    body.writeByte(formation == inUse()).writeShort(int(open.size()));
    const auto idAt = [&](int position) {
        const int who = general(formation, position);
        // A free position is still sent, with an empty id, because the count before covers each
        // open one.
        return who ? GeneralsFeature::idOf(who) : Long64();
    };
    for (const int position : open) {
        idAt(position).write(body);
        body.writeInt(position);
    }
    const Long64 substitute = idAt(SUBSTITUTE);
    // Two properties follow, each a key and a text. The count has to grow with them.
    body.writeShort(2);
    body.writeShort(Keys::TEAM_LEADER_POSITION).writeUTF(std::to_string(leaderPosition(formation)));
    body.writeShort(Keys::ARRAY_SUPPLEMENT_PET).writeUTF(substitute.isZero() ? "-1" : substitute.toHexString());
}

void FormationFeature::CG_ARRAY_LIST(ByteReader&) {
    ByteWriter body;
    body.writeShort(int(FORMATIONS.size()));
    for (int i = 0; i < int(FORMATIONS.size()); ++i)
        writeFormation(body, i);
    player.send(OpcodeTable::GC_ARRAY_LIST, body);
}

// Gathers the whole request before it changes anything, since only the new places taken together
// show whether the hero leaves. A position named twice keeps the last general given for it.
void FormationFeature::CG_CHANGE_PET_ARRAY(ByteReader& request) {
    const int formation = request.readInt();
    std::map<int, int> changes; // who stands at these positions then
    for (int i = request.readShort(); i > 0; --i) {
        const Long64 id = Long64::read(request);
        const int position = request.readInt();
        const std::vector<int> team = player.feature<GeneralsFeature>().team();
        const auto who = std::ranges::find(team, id, &GeneralsFeature::idOf);
        // An id that is not in the team clears the position.
        changes[position] = who == team.end() ? 0 : *who;
    }
    // Say the hero stands at 1. The changes 1: 21001 and 3: hero pass, because he turns up again
    // at 3. The change 1: 21001 alone is refused.
    const auto leavesHero = [&](const auto& change) {
        return general(formation, change.first) == HERO &&
               std::ranges::none_of(changes, [](const auto& other) { return other.second == HERO; });
    };
    if (std::ranges::any_of(changes, leavesHero))
        return player.refuse("Your hero never leaves the field.");
    for (const auto& [position, who] : changes)
        general(formation, position) = who;
    // The lead stays with the position as long as anybody stands there, even a different general
    // than before. Otherwise it moves to the hero's place.
    if (!general(formation, leaderPosition(formation))) // nobody leads from a free position
        for (const int position : FORMATIONS[size_t(formation)].open)
            if (general(formation, position) == HERO)
                leaderPosition(formation) = position;
    ByteWriter body;
    writeFormation(body, formation);
    player.send(OpcodeTable::GC_ARRAY_UPDATE, body);
}

void FormationFeature::CG_USE_ARRAY(ByteReader& request) {
    inUse() = request.readInt();
    player.send(OpcodeTable::GC_USE_ARRAY_RESULT, ByteWriter().writeByte(1));
}

void FormationFeature::CG_CHANGE_LEADER(ByteReader& request) {
    const int formation = request.readInt();
    const int position = leaderPosition(formation) = request.readInt();
    player.send(OpcodeTable::GC_ARRAY_LEADER_POSITION, ByteWriter().writeInt(formation).writeInt(position));
}

// ---- What he studies. A formation is as good as its talent.

// Whoever begins early has studied nothing, so that he can raise one as soon as he is shown how.
int& FormationFeature::talentLevel(int talent) const {
    // Veterans start with levels 1 to 3, taken from a remainder: talent 100 gives 100 % 3 + 1 = 2,
    // talent 102 gives 1.
    return player.number("talent " + std::to_string(talent),
                         player.feature<PlayerFeature>().isBeginner() ? 1 : talent % 3 + 1);
}

void FormationFeature::writeTalent(ByteWriter& body, int id) const {
    const Talent talent = talentOf(id);
    const int level = talentLevel(id);
    body.writeInt(id).writeInt(id / 100).writeUTF(talent.name).writeByte(level == TOP_LEVEL).writeInt(level);
    body.writeUTF(talent.icon);
    body.writeUTF(talent.desc + " Battle force +" + std::to_string(FORCE_OF_TALENT) + " a level.");
    body.writeInt(id); // in the order of their ids
    // Price and needed level grow with the present level: Sword Drill at level 2 takes 400 * 2 =
    // 800 and a player of level 5 + 2 * 2 = 9. CG_UPDATE_TALENT checks by the same sums, so both
    // have to change together.
    body.writeInt(talent.needYueli * level).writeInt(talent.needLevel + 2 * level).writeInt(0).writeShort(0);
}

void FormationFeature::CG_TALENT_LIST(ByteReader&) {
    ByteWriter body;
    body.writeByte(0).writeInt(0).writeByte(0).writeShort(int(ABILITIES.size() + FORMATIONS.size()));
    for (size_t i = 0; i < ABILITIES.size(); ++i)
        writeTalent(body, talentId(ABILITY, i));
    for (size_t i = 0; i < FORMATIONS.size(); ++i)
        writeTalent(body, talentId(FORMATION, i));
    player.send(OpcodeTable::GC_TALENT_LIST, body);
}

void FormationFeature::CG_UPDATE_TALENT(ByteReader& request) {
    const int id = request.readInt();
    request.readBoolean(); // nobody here studies faster for gold
    const Talent talent = talentOf(id);
    const int level = talentLevel(id), price = talent.needYueli * level;
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (level == TOP_LEVEL || role.has(Keys::YUELI) < price || role.has(Keys::LEVEL) < talent.needLevel + 2 * level)
        return player.server.complain("talent " + std::to_string(id) + " cannot be raised");
    // The queue is asked after the checks and before the payment. So a request that fails them
    // does not occupy it, and a busy queue costs the player nothing.
    if (!player.feature<QueuesFeature>().begin(CdQueueTypes::TYPE_TALENT, STUDY_SECONDS))
        return player.refuse("Your scholars still study the last one.");
    role.change(Keys::YUELI, -price);
    role.change(Keys::BATTLE_FORCE, FORCE_OF_TALENT);
    // The new level holds at once; the 90 seconds only keep the next study waiting.
    ++talentLevel(id);
    ByteWriter body;
    writeTalent(body, id);
    player.send(OpcodeTable::GC_TALENT_UPDATE, body);
}
