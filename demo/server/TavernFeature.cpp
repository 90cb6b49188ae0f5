/*
 * Runs visits to the tavern, where guests come to the table as cards and are sold or hired. Hired
 * generals go to GeneralsFeature, while teachers and storytellers get a numbered slot and wait
 * there until a general learns from them or they are sold. Cards, slots, lessons and team skills
 * are kept as player's numbers under composed names, and cards_ is the working copy of the table,
 * which has to be written back after each change. Collections stand apart: they give a general to
 * whoever has all members of a set in his team.
 */
#include "demo/server/TavernFeature.h"

#include "demo/server/DailyCountersFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Keys = GamePropertyKeys;

// The order is part of the protocol: write() sends the kind as a byte, and CG_SELL_ALL_FOOD
// compares it with a byte from the client.
enum GuestKind { NOBODY, JUNK, TEACHER, STORYTELLER, GENERAL };

// One record serves for all kinds of guests. Which of the later fields are filled depends on the
// kind, and for a general they stay empty, since his values come from GeneralsFeature.
struct DemoGuest {
    int id; // his picture is named after it
    GuestKind kind;
    std::string name;
    // From 1 to 3 for teachers and storytellers. It also selects the price of a story and what a
    // sale brings.
    int color;
    int attribute = 0;          // that he teaches
    std::string teamSkill = {}; // too, perhaps
    std::string teamWords = {};
    std::string words = {};
    int price = 0; // that he leaves
};

namespace {

const DemoFeature::Listed<TavernFeature> tavernFeature;

// The entry with id 0 stands for an empty slot. Without it guestOf(0) would go on and look for a
// general with that id.
const std::vector<DemoGuest> GUESTS = {
    {0, NOBODY, "", 0},
    {35001, JUNK, "Bao the cook", 0, 0, {}, {}, {}, 900},
    {35002, JUNK, "Old Fisher Lao", 0, 0, {}, {}, {}, 600},
    {35003, JUNK, "Sleepy Guard", 0, 0, {}, {}, {}, 750},
    {35011, TEACHER, "Dian Wei", 3, 1, "Iron Gate", "The front row blocks more blows."},
    {35012, TEACHER, "Zhou Cang", 1, 1},
    {35013, TEACHER, "Gan Ning", 2, 1},
    {35021, TEACHER, "Xu Huang", 1, 2},
    {35022, TEACHER, "Taishi Ci", 2, 2},
    {35023, TEACHER, "Zhang He", 3, 2, "Swift March", "All strike a little sooner."},
    {35031, TEACHER, "Lu Su", 1, 3},
    {35032, TEACHER, "Cai Wenji", 2, 3},
    {35033, TEACHER, "Sima Hui", 3, 3, "Water Mirror", "Tricks of the enemy fail more often."},
    {35041, STORYTELLER, "Lord Qiao", 1, 0, {}, {}, "Two daughters, a garden, and a tale for every tree in it."},
    {35042, STORYTELLER, "Hua Tuo", 2, 0, {}, {}, "A doctor on the road since forty years. He forgets no patient."},
    {35043, STORYTELLER, "Zuo Ci", 3, 0, {}, {}, "Says that he once walked through a wall. Nobody saw it."},
};

// What visits bring, one after the other.
using Guests = std::array<int, 3>;
// Ids that are missing in GUESTS, such as 21015, belong to generals.
const std::vector<Guests> FREE_VISITS = {
    {21015, 35001, 35021}, {35013, 35041, 35002}, {35032, 35003, 35012}, {35022, 35042, 35031}};
const std::vector<Guests> GOLD_VISITS = {{21016, 35033, 35011}, {35043, 21017, 35023}, {21018, 35032, 35013}};

// Whoever is no beginner starts with these in slots 1 to 9. teacherCount() and teacher() both take
// their starting values from here and have to agree.
const std::vector<int> FIRST_TEACHERS = {35012, 35031, 35021, 35013, 35022, 35033, 35041, 35042, 35032};

// All members must be in the team at the same time before one of the rewards can be had.
struct Collection {
    int id;
    std::vector<int> members, rewards;
};
const std::vector<Collection> COLLECTIONS = {
    {1, {21001, 21002}, {21019}}, {2, {21011, 21012, 21017}, {21020}}, {3, {21006, 21009, 21013, 21018}, {21021}}};

enum Visit { FREE = 1, GOLD };
constexpr int GOLD_PRICE = 50;
constexpr int MOST_LESSONS = 20;

} // namespace

TavernFeature::TavernFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_OPEN_TAVERN, &TavernFeature::CG_OPEN_TAVERN);
    on(OpcodeTable::CG_OPEN_TAVERN_COLLECT, &TavernFeature::CG_OPEN_TAVERN_COLLECT);
    on(OpcodeTable::CG_VISIT_TAVERN, &TavernFeature::CG_VISIT_TAVERN);
    on(OpcodeTable::CG_SELL_HERO, &TavernFeature::CG_SELL_HERO);
    on(OpcodeTable::CG_HIRE_HERO, &TavernFeature::CG_HIRE_HERO);
    on(OpcodeTable::CG_HIRE_COLLECT_HERO, &TavernFeature::CG_HIRE_COLLECT_HERO);
    on(OpcodeTable::CG_EAT_FOOD_HERO, &TavernFeature::CG_EAT_FOOD_HERO);
    on(OpcodeTable::CG_EAT_ALL_FOOD_HERO, &TavernFeature::CG_EAT_ALL_FOOD_HERO);
    on(OpcodeTable::CG_SELL_ALL_FOOD, &TavernFeature::CG_SELL_ALL_FOOD);
}

// This is the highest slot number given out so far, not the number of teachers present. It doesn't
// fall when one leaves, so a slot number is not used twice and loops over the slots must skip the
// empty ones.
int& TavernFeature::teacherCount() const {
    return player.number("teachers", player.feature<PlayerFeature>().isBeginner() ? 0 : int(FIRST_TEACHERS.size()));
}

int& TavernFeature::teacher(int id) const {
    // The range is tested before the array is read, so numbers from the client may be passed in.
    // For a player who is no beginner slot 1 starts with guest 35012, and slot 10 is empty until
    // somebody is hired.
    const bool isFirst = id >= 1 && id <= int(FIRST_TEACHERS.size()) && !player.feature<PlayerFeature>().isBeginner();
    return player.number("teacher " + std::to_string(id), isFirst ? FIRST_TEACHERS[size_t(id) - 1] : 0);
}

// An id that is not in GUESTS is taken for a general. The result is a copy, so it stays valid when
// the slot or card it came from is cleared.
DemoGuest TavernFeature::guestOf(int id) const {
    const auto found = std::ranges::find(GUESTS, id, &DemoGuest::id);
    if (found != GUESTS.end())
        return *found;
    const DemoGeneral general = player.feature<GeneralsFeature>().find(id);
    return {id, GENERAL, general.name, general.quality};
}

void TavernFeature::write(ByteWriter& body, int id) const {
    const DemoGuest guest = guestOf(id);
    const auto picture = std::to_string(guest.id);
    // The properties are collected first because their number precedes them in the message. Which
    // ones there are depends on the kind of guest, and a team skill is added just where there is
    // one.
    std::map<int, std::string> props;
    if (guest.kind == GENERAL) {
        const DemoGeneral general = player.feature<GeneralsFeature>().find(guest.id);
        props = {{Keys::TEMPLATE_ID, picture},
                 {Keys::BASE_STRENGTH, std::to_string(general.strength)},
                 {Keys::BASE_UNIQUESKILL, std::to_string(general.uniqueSkill)},
                 {Keys::BASE_INTELLECT, std::to_string(general.intellect)},
                 {Keys::SKILL_NAME, general.skill},
                 {Keys::SKILL_DESC, general.skillDesc},
                 {Keys::SERVER_UNIQUE, guest.color > 4 ? "1" : "0"}};
    }
    if (guest.kind == TEACHER)
        props[Keys::HERO_PROP_TYPE] = std::to_string(guest.attribute);
    if (guest.kind == STORYTELLER)
        props[Keys::HERO_DESC] = guest.words;
    if (guest.kind == JUNK)
        props[Keys::HERO_PRICE] = std::to_string(guest.price);
    if (!guest.teamSkill.empty()) {
        props[Keys::TEAM_SKILL] = guest.teamSkill;
        props[Keys::TEAM_SKILL_DESC] = guest.teamWords;
    }
    body.writeUTF(guest.name).writeByte(1).writeByte(guest.kind).writeUTF(picture).writeByte(guest.color);
    body.writeShort(int(props.size()));
    for (const auto& [key, value] : props)
        body.writeShort(key).writeUTF(value);
}

// ---- Visits

void TavernFeature::CG_OPEN_TAVERN(ByteReader&) {
    ByteWriter prices;
    prices.writeShort(2);
    prices.writeByte(FREE).writeByte(0).writeInt(0);
    prices.writeByte(GOLD).writeByte(1).writeInt(GOLD_PRICE);
    player.send(OpcodeTable::GC_TAVERN_OPER_STATES, prices);

    ByteWriter teachers;
    // The number of teachers comes first in the message, but is known only after the empty slots
    // have been skipped. Therefore the entries go into a writer of their own and are appended
    // behind the count.
    int count = 0;
    for (int id = 1; id <= teacherCount(); ++id) {
        if (teacher(id) == 0)
            continue;
        write(teachers.writeInt(id), teacher(id));
        ++count;
    }
    ByteWriter list;
    list.writeShort(count).writeBytes(teachers.bytes());
    player.send(OpcodeTable::GC_TAVERN_FOOD_HERO_LIST, list);
}

void TavernFeature::CG_VISIT_TAVERN(ByteReader& request) {
    const int way = request.readByte();
    // Every way but FREE picks the gold counter here; the next condition rejects the unknown ones.
    const int counter = way == FREE ? DailyCounterTypes::TAVERN_FREE_TIME : DailyCounterTypes::TAVERN_YUANBAO_TIME;
    DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
    // A visit needs an empty table, so its cards fit into the three places that keepCards()
    // writes.
    if ((way != FREE && way != GOLD) || !cards_.empty() || counters.left(counter) == 0)
        return player.server.complain("there can be no visit now");
    // Payment comes after the other checks, so a visit that is not possible costs nothing.
    if (way == GOLD && !player.feature<PlayerFeature>().pay(GOLD_PRICE))
        return;
    const std::vector<Guests>& visits = way == FREE ? FREE_VISITS : GOLD_VISITS;
    // Each way has its own count, which goes round through its rows: the fifth free visit has 4 %
    // 4 = 0 and brings the first row again.
    int& visit = player.number("visits " + std::to_string(way));
    // Generals whom the player knows already are left out, so a visit can bring fewer than three
    // cards.
    for (const int id : visits[size_t(visit++) % visits.size()])
        if (guestOf(id).kind != GENERAL || !player.feature<GeneralsFeature>().isKnown(id))
            cards_.push_back(id);
    counters.count(counter);
    keepCards();
    sendCards();
}

void TavernFeature::sendCards() {
    ByteWriter body;
    body.writeInt(1).writeShort(int(cards_.size()));
    for (const int guest : cards_)
        write(body, guest);
    player.send(OpcodeTable::GC_TAVERN_VISIT_RESULT, body);
}

int& TavernFeature::keptCard(size_t place) const {
    return player.number("guest at the table " + std::to_string(place));
}

// All three places are written, with 0 behind the last card. Otherwise a guest who was sold or
// hired would be back at the next enter(). If the middle one of A, B, C leaves, the places hold A,
// C, 0.
void TavernFeature::keepCards() const {
    for (size_t place = 0; place < std::tuple_size_v<Guests>; ++place)
        keptCard(place) = place < cards_.size() ? cards_[place] : 0;
}

// Whoever has come is still there after the next login.
void TavernFeature::enter() {
    for (size_t place = 0; place < std::tuple_size_v<Guests>; ++place)
        if (const int guest = keptCard(place))
            cards_.push_back(guest);
    if (!cards_.empty())
        sendCards();
}

// The index is a position in cards_ at this moment, and the cards behind it move up after the
// removal. Junk can only be sold and the others only be hired, so a card of the wrong sort throws
// just as a wrong index does, before anything has changed.
DemoGuest TavernFeature::take(ByteReader& request, bool isJunk) {
    const int index = request.readByte();
    if (index < 0 || index >= int(cards_.size()) || (guestOf(cards_[size_t(index)]).kind == JUNK) != isJunk)
        throw DataError("there is no such card " + std::to_string(index));
    const int guest = cards_[size_t(index)];
    cards_.erase(cards_.begin() + index);
    // The stored places must follow the removal at once, since enter() fills the table from them.
    keepCards();
    player.send(OpcodeTable::GC_TAVERN_CARD_REMOVE, ByteWriter().writeByte(index));
    return guestOf(guest);
}

void TavernFeature::CG_SELL_HERO(ByteReader& request) {
    player.feature<PlayerFeature>().change(Keys::COIN, take(request, true).price);
}

void TavernFeature::CG_HIRE_HERO(ByteReader& request) {
    const DemoGuest guest = take(request, false);
    if (guest.kind == GENERAL)
        return player.feature<GeneralsFeature>().meet(guest.id);
    // The count is raised first and its new value is the slot, so the first guest hired by a
    // beginner gets slot 1.
    const int id = ++teacherCount();
    teacher(id) = guest.id;
    ByteWriter body;
    write(body.writeInt(id), guest.id);
    player.send(OpcodeTable::GC_TAVERN_FOOD_HERO_ADD, body);
}

// ---- Lessons

int& TavernFeature::lessons(int general, int attribute) const {
    return player.number("lessons " + std::to_string(general) + " " + std::to_string(attribute));
}

std::map<int, std::string> TavernFeature::props(int general) const {
    std::map<int, std::string> known = {{Keys::FED_STRENGTH, std::to_string(lessons(general, 1))},
                                        {Keys::FED_UNIQUESKILL, std::to_string(lessons(general, 2))},
                                        {Keys::FED_INTELLECT, std::to_string(lessons(general, 3))},
                                        {Keys::FED_MAX, std::to_string(MOST_LESSONS)}};
    // The number holds the guest who taught the team skill, not the skill itself; name and words
    // are looked up from him. At 0 the general has none, and the three properties are left out.
    if (const int guest = player.number("team skill of " + std::to_string(general))) {
        known[Keys::TEAM_SKILL] = guestOf(guest).teamSkill;
        known[Keys::TEAM_SKILL_DESC] = guestOf(guest).teamWords;
        // The level is part of the id: level 2 gives 1002.
        known[Keys::TEAM_SKILL_ID] =
            std::to_string(1'000 + player.number("team skill level of " + std::to_string(general)));
    }
    return known;
}

// Gives one lesson or story, takes the coins and empties the slot. False means that nothing was
// taken or learned, and the player has been told why. The slot must not be empty; the callers see
// to that.
bool TavernFeature::teach(int general, int id) {
    const DemoGuest guest = guestOf(teacher(id));
    PlayerFeature& role = player.feature<PlayerFeature>();
    constexpr std::array STORIES = {0, 10'000, 80'000, 500'000, 2'000'000}; // by quality
    // This price holds for storytellers. For a teacher it is replaced below by one that depends on
    // what the general knows.
    int price = STORIES[size_t(guest.color)];
    if (guest.kind == TEACHER) {
        int& learned = lessons(general, guest.attribute);
        if (learned == MOST_LESSONS) {
            player.refuse("Nobody can teach him more of that.");
            return false;
        }
        // The first lesson costs 100 * 100 * 100 / 100 = 10'000 coins, the twentieth 119 * 119 *
        // 119 / 100 = 16'851.
        price = (learned + 100) * (learned + 100) * (learned + 100) / 100;
        int& skill = player.number("team skill of " + std::to_string(general));
        int& level = player.number("team skill level of " + std::to_string(general));
        // A general has one team skill. The first teacher who offers one settles it, and after
        // that only the same guest raises its level; others still teach him their attribute at the
        // plain price.
        const bool learnsSkill = !guest.teamSkill.empty() && (skill == 0 || skill == guest.id);
        // The square makes later levels dearer: 10'000 for the first, 40'000 for the second. A
        // first lesson with Dian Wei is thus 20'000 in all.
        if (learnsSkill)
            price += (level + 1) * (level + 1) * 10'000;
        // The same comparison as in the refusal below, so lessons and skill change only if the
        // coins are then taken too.
        if (role.has(Keys::COIN) >= price) {
            ++learned;
            if (learnsSkill)
                skill = guest.id, ++level;
        }
    }
    if (role.has(Keys::COIN) < price) {
        player.refuse("You have not enough coins.");
        return false;
    }
    role.change(Keys::COIN, -price);
    teacher(id) = 0;
    GeneralsFeature& generals = player.feature<GeneralsFeature>();
    // A story is worth a twentieth of its price, so one for 10'000 coins passes 500 to learn().
    guest.kind == STORYTELLER ? generals.learn(general, price / 20) : generals.tellAll(general);
    player.send(OpcodeTable::GC_TAVERN_FOOD_HERO_EATEN, ByteWriter().writeInt(id));
    return true;
}

void TavernFeature::CG_EAT_FOOD_HERO(ByteReader& request) {
    const int general = player.feature<GeneralsFeature>().inTeam(Long64::read(request));
    const int id = request.readInt();
    // teach() doesn't test this itself. An empty slot would count there as a guest with price 0
    // and be reported as used up.
    if (teacher(id) == 0)
        return player.server.complain("the teacher " + std::to_string(id) + " has gone");
    teach(general, id);
}

void TavernFeature::CG_EAT_ALL_FOOD_HERO(ByteReader& request) {
    const int general = player.feature<GeneralsFeature>().inTeam(Long64::read(request));
    // Values in braces are read from left to right, so the flags keep the order of the message:
    // attributes 1, 2 and 3.
    const std::array taught = {request.readBoolean(), request.readBoolean(), request.readBoolean()};
    for (int id = 1; id <= teacherCount(); ++id) {
        const DemoGuest guest = guestOf(teacher(id));
        // Teachers with a team skill are left for a single lesson. The kind is tested first
        // because a storyteller has attribute 0, which would give an index below the array. The
        // first refusal ends the whole round.
        if (guest.kind == TEACHER && guest.teamSkill.empty() && taught[size_t(guest.attribute) - 1] &&
            !teach(general, id))
            return;
    }
}

void TavernFeature::CG_SELL_ALL_FOOD(ByteReader& request) {
    const int kind = request.readByte();
    const std::array colours = {request.readBoolean(), request.readBoolean(), request.readBoolean()};
    for (int id = 1; id <= teacherCount(); ++id) {
        const DemoGuest guest = guestOf(teacher(id));
        if (guest.kind != kind || !colours[size_t(guest.color) - 1])
            continue;
        // The slot is emptied and not removed, so the other teachers keep the numbers that the
        // client knows.
        teacher(id) = 0;
        // A guest of colour 3 brings 6'000 coins.
        player.feature<PlayerFeature>().change(Keys::COIN, guest.color * 2'000);
        player.send(OpcodeTable::GC_TAVERN_FOOD_HERO_REMOVE, ByteWriter().writeInt(id));
    }
}

// ---- Collections

void TavernFeature::CG_OPEN_TAVERN_COLLECT(ByteReader&) {
    std::vector<int> ids;
    // The message first describes each guest of all sets in full, and then repeats the sets as
    // mere ids that refer to those descriptions.
    for (const Collection& set : COLLECTIONS)
        for (const std::vector<int>* side : {&set.members, &set.rewards})
            ids.insert(ids.end(), side->begin(), side->end());
    ByteWriter body;
    body.writeShort(int(ids.size()));
    for (const int id : ids)
        write(body, id);
    body.writeShort(int(COLLECTIONS.size()));
    const auto writeIds = [&](const std::vector<int>& side) {
        body.writeShort(int(side.size()));
        for (const int id : side)
            body.writeInt(id);
    };
    for (const Collection& set : COLLECTIONS) {
        body.writeInt(set.id);
        writeIds(set.members);
        writeIds(set.rewards);
    }
    player.send(OpcodeTable::GC_TAVERN_COLLECT_INFO, body);
}

void TavernFeature::CG_HIRE_COLLECT_HERO(ByteReader& request) {
    const int id = request.readInt(), general = request.readInt();
    GeneralsFeature& generals = player.feature<GeneralsFeature>();
    const std::vector<int> team = generals.team();
    const auto set = std::ranges::find(COLLECTIONS, id, &Collection::id);
    // The test for end() must stay first, since the others read the set. For collection 1 the team
    // needs 21001 and 21002, and then 21019 can be had, but not by a player who knows him already.
    if (set == COLLECTIONS.end() || std::ranges::count(set->rewards, general) == 0 || generals.isKnown(general) ||
        std::ranges::any_of(set->members, [&](int member) { return std::ranges::count(team, member) == 0; }))
        return player.server.complain("the collection " + std::to_string(id) + " does not give that");
    generals.join(general);
    generals.offer();
}
