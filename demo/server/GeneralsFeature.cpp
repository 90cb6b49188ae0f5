/*
 * Manages the player's generals: who is in the team, how strong each one is, and what the client
 * is told about it. Standing, experience and other progress are numbers of the player, while the
 * table in all() holds the unchanging basics. Values build on each other: find() gives the basics,
 * trained() adds what was learned, force() and figures() add level and equipment. told_ remembers
 * the figures last reported, and tellForces() compares against it, sends what differs and passes
 * the gain on to the player's battle force. muster() has to fill told_ before that comparison
 * means anything for the team.
 */
#include "demo/server/GeneralsFeature.h"

#include "demo/server/ChatFeature.h"
#include "demo/server/Companions.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/DraugFeature.h"
#include "demo/server/EudemonFeature.h"
#include "demo/server/FateFeature.h"
#include "demo/server/FormationFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/KitsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/RightsFeature.h"
#include "demo/server/TavernFeature.h"
#include "demo/server/TrainingFeature.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<GeneralsFeature> generalsFeature(DemoFeature::FIRST);

// Kept as a number for each general. IN_TEAM makes him part of team(), HAS_LEFT lets him come back
// without paying again, and UNKNOWN keeps him out of the offer until meet() changes it.
enum Standing { NEVER_HERE, IN_TEAM, HAS_LEFT, UNKNOWN };

constexpr int MOST = 15; // generals in a team, with the hero

// Experience of a general, for each of his levels.
constexpr int LEVEL_BEGINS = 700, LEVEL_TAKES = 1'500;

// Writes values as texts after short keys. sendProps() below uses whole numbers for both, so the
// two formats cannot be exchanged.
void writeProps(ByteWriter& body, const std::map<int, std::string>& props) {
    body.writeShort(int(props.size()));
    for (const auto& [key, value] : props)
        body.writeShort(key).writeUTF(value);
}

} // namespace

// What a friend wants from a beginner. Only the first one comes for nothing.
static void askBeginner(DemoGeneral& general) {
    constexpr int FIRST_FRIEND = 21001;
    // No price marks the friends whom a veteran has from the start. 21001 stays free, while 21003
    // asks for 60 * 2 = 120 prestige and 4'000 * 2 = 8'000 coins. Only a copy may be passed, as
    // standing() still needs the 0 in the table.
    if (general.coins == 0) {
        general.prestige = 60 * (general.id - FIRST_FRIEND);
        general.coins = 4'000 * (general.id - FIRST_FRIEND);
    }
}

// One table serves every player, so nothing about a single player may be written into it; find()
// and offer() work on copies. Coins of 0 mean a friend from the start, which is why those at the
// end ask for 1 and not for nothing. A closing true keeps a general hidden until the player meets
// him.
std::vector<DemoGeneral>& GeneralsFeature::all() {
    static std::vector<DemoGeneral> generals = {
        {21001, "Guan Yu", 2, 7, 96, 92, 75, "Crescent Blade", "Strikes a whole row and takes its courage.", 0, 0},
        {21002, "Zhang Fei", 1, 4, 98, 84, 40, "Roar at the Bridge", "Frightens all who stand before him.", 0, 0},
        {21003, "Zhuge Liang", 3, 7, 38, 95, 100, "Eastern Wind", "Fire rains on every enemy.", 0, 0},
        {21004, "Huang Zhong", 1, 3, 90, 80, 60, "Hundred Paces", "An arrow that never misses.", 0, 0},
        {21005, "Ma Chao", 1, 4, 94, 86, 50, "Silver Charge", "Rides through a column.", 3'000, 80'000},
        {21006, "Sun Shangxiang", 3, 3, 72, 78, 82, "Bow of the Lady", "Hits the weakest enemy twice.", 1'500, 40'000},
        {21007, "Pang Tong", 3, 4, 35, 90, 97, "Chained Ships", "Binds the enemies to each other.", 6'000, 150'000},
        {21008, "Wei Yan", 2, 2, 85, 70, 48, "Ambush", "The first blow of a battle is his.", 400, 12'000},
        {21009, "Zhou Yu", 3, 4, 71, 94, 96, "Red Cliffs", "Fire leaps from one ship to the next.", 4'500, 120'000},
        {21010, "Diao Chan", 3, 4, 42, 84, 88, "Moon Dance", "Enemies forget whom they fight.", 2'400, 60'000},
        {21011, "Zhang Liao", 1, 4, 92, 84, 78, "Night Raid", "Strikes twice when he strikes first.", 3'600, 90'000},
        {21012, "Xu Chu", 2, 3, 95, 70, 30, "Tiger's Anger", "The less life he has, the harder he hits.", 1'200,
         30'000},
        {21013, "Lu Xun", 3, 3, 68, 80, 92, "Patience", "Gives back what he had to take.", 2'000, 50'000},
        {21014, "Lu Bu", 1, 7, 100, 98, 35, "Sky Piercer", "Nobody has ever stopped this blow.", 9'000, 300'000},
        {21015, "Jiang Wei", 1, 4, 90, 88, 88, "Heir of the Dragon", "Learns a trick from every enemy.", 2'000, 40'000,
         true},
        {21016, "Huang Yueying", 3, 3, 48, 82, 95, "Wooden Oxen", "What she builds carries and bites.", 1'800, 35'000,
         true},
        {21017, "Xiahou Dun", 2, 3, 92, 84, 62, "One Clear Eye", "Gives back every blow at once.", 1'600, 30'000, true},
        {21018, "Xiao Qiao", 3, 3, 40, 80, 86, "Spring Breeze", "A song that heals the weakest.", 1'500, 28'000, true},
        {21019, "Liu Bei", 2, 4, 78, 88, 84, "Oath of the Garden", "His brothers fight with new courage.", 1, 1, true},
        {21020, "Cao Cao", 3, 5, 80, 92, 96, "Short Song", "All his men strike harder.", 1, 1, true},
        {21021, "Sun Quan", 2, 4, 76, 86, 88, "Tiger Rider", "The river guards whom he guards.", 1, 1, true}};
    return generals;
}

GeneralsFeature::GeneralsFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_PET_B_PROPS, &GeneralsFeature::CG_PET_B_PROPS);
    on(OpcodeTable::CG_HIREABLE_PET_LIST, &GeneralsFeature::CG_HIREABLE_PET_LIST);
    on(OpcodeTable::CG_HIRE_PET, &GeneralsFeature::CG_HIRE_PET);
    on(OpcodeTable::CG_REMOVE_BATTLE_PET, &GeneralsFeature::CG_REMOVE_BATTLE_PET);
    on(OpcodeTable::CG_WATCH_HUMAN_PET, &GeneralsFeature::CG_WATCH_HUMAN_PET);
}

// The hero always comes first, the others in the order of the table. The list is built anew on
// each call, so it stays as it is while a caller changes somebody's standing.
std::vector<int> GeneralsFeature::team() const {
    std::vector<int> ids = {HERO};
    for (const DemoGeneral& general : all())
        if (standing(general.id) == IN_TEAM)
            ids.push_back(general.id);
    return ids;
}

// Unlike find(), which falls back to the hero, this throws when the id is of nobody in the team.
// So a request cannot ask for the figures of others.
int GeneralsFeature::inTeam(const Long64& id) const {
    for (const int general : team())
        if (idOf(general) == id)
            return general;
    throw DataError("there is no general " + id.toHexString());
}

void GeneralsFeature::enter() {
    const std::vector<int> ids = team();
    ByteWriter body;
    body.writeShort(int(ids.size()));
    for (const int general : ids)
        write(body, general);
    player.send(OpcodeTable::GC_PET_LIST, body);
}

int& GeneralsFeature::standing(int general) const {
    // Uses the price in the table, not the one that askBeginner() sets. Hidden generals start as
    // UNKNOWN whatever they cost, and friends are in the team from the start only if the player
    // began above level 1.
    const DemoGeneral who = find(general);
    const bool isFriend =
        who.coins == 0 && player.feature<PlayerFeature>().firstLevel() > 1; // beginners have to win them first
    return player.number("general " + std::to_string(general), who.isHidden ? UNKNOWN
                                                               : isFriend   ? IN_TEAM
                                                                            : NEVER_HERE);
}

int& GeneralsFeature::cultivation(const Long64& general) const {
    // Starts at 1, and figures() subtracts that 1 again, so an uncultivated general gets no
    // additional life.
    return player.number("cultivation " + general.toHexString(), 1);
}

DemoGeneral GeneralsFeature::hero() const {
    // The id in the result is the hero's figure, not HERO, so code that has to recognise him must
    // compare the number it was given. The value after the name comes from the figure as well:
    // 12'001 / 1000 - 10 = 2.
    const int figure = player.feature<PlayerFeature>().figure();
    return {figure, player.account->role, figure / 1000 - 10,     4, 88, 88,
            88,     "Dragon's Breath",    "Burns whom it meets.", 0, 0};
}

// The hero is not in the table, so HERO ends up in the fallback. So does any unknown number,
// without an error.
DemoGeneral GeneralsFeature::find(int general) const {
    const auto found = std::ranges::find(all(), general, &DemoGeneral::id);
    return found == all().end() ? hero() : *found;
}

// Works on a copy and adds the gains from training and from lessons to each of the three
// attributes, where lessons 1, 2 and 3 stand for strength, unique skill and intellect. What
// strengthen() has given counts for strength only.
DemoGeneral GeneralsFeature::trained(int general) const {
    DemoGeneral now = find(general);
    const auto [strength, uniqueSkill, intellect] = player.feature<TrainingFeature>().trained(general);
    const TavernFeature& tavern = player.feature<TavernFeature>();
    now.strength += strength + tavern.lessons(general, 1) + strengthened(general);
    now.uniqueSkill += uniqueSkill + tavern.lessons(general, 2);
    now.intellect += intellect + tavern.lessons(general, 3);
    return now;
}

int& GeneralsFeature::strengthened(int general) const {
    return player.number("strengthened " + std::to_string(general));
}

void GeneralsFeature::strengthen(int general, int by) {
    strengthened(general) += by;
    tell(general);
}

int GeneralsFeature::levelOf(int general) const {
    // The last digit of the number says how many levels he trails the player, less those he has
    // gained himself. With a player of level 30, 21007 starts at 23 and reaches 25 after rising
    // twice. He can overtake the player but never falls below level 1.
    const int behind = general == HERO ? 0 : general % 10 - risen(general);
    return std::max(1, player.feature<PlayerFeature>().has(Keys::LEVEL) - behind);
}

int& GeneralsFeature::firstForce(int general) const {
    return player.number("first force of " + std::to_string(idOf(general).bits));
}

// What a veteran's general has brought along makes him no stronger, but he misses it when he takes it off.
int GeneralsFeature::force(int general) const {
    const DemoGeneral now = trained(general);
    const Long64 id = idOf(general);
    // Guan Yu at level 30 without training has 30 * 263 / 3 = 2630. The type is 64 bits wide
    // because the product in the last line can exceed an int.
    const int64_t own = levelOf(general) * (now.strength + now.uniqueSkill + now.intellect) / 3;
    const int worn = player.feature<ItemsFeature>().forceOfWorn(id) + player.feature<FateFeature>().forceOfWorn(id) +
                     player.feature<DraugFeature>().forceOfWorn(general);
    const int first = firstForce(general);
    // With own 2630 and first 1000, wearing 1000 gives 2630, wearing 1500 gives 3130, and wearing
    // 500 gives 2630 * 3130 / 3630 = 2267. Both branches meet where worn equals first. The
    // quotient keeps the force above zero where a plain subtraction could fall below it.
    return int(worn < first ? own * (own + worn) / (own + first) : own + worn - first);
}

std::map<int, int> GeneralsFeature::figures(int general) const {
    const DemoGeneral own = trained(general);
    const Long64 id = idOf(general);
    const int level = levelOf(general);
    const int cultivated = LIFE_BY_CULTIVATION * (cultivation(id) - 1);
    // Attributes are multiplied by the level before the division, so little is lost by rounding.
    // Strength 96 at level 30 gives 30 * 156 = 4680 life before cultivation.
    std::map<int, int> all = {{Keys::HP_MAX, level * (60 + own.strength) + cultivated},
                              {Keys::PHY_ATTACK, level * own.strength / 2},
                              {Keys::PHY_DEFENCE, level * own.strength / 3},
                              {Keys::SKILL_ATTACK, level * own.uniqueSkill / 2},
                              {Keys::SKILL_DEFENCE, level * own.uniqueSkill / 3},
                              {Keys::MAGIC_ATTACK, level * own.intellect / 2},
                              {Keys::MAGIC_DEFENCE, level * own.intellect / 3},
                              {Keys::CRIT, 1'250}, // hundredths of a percent, as those up to the next one
                              {Keys::TOUGHNESS, 840},
                              {Keys::HIT_RATE, 10'400},
                              {Keys::DODGE, 620},
                              {Keys::DESTORY, 300},
                              {Keys::PARRY, 975},
                              {Keys::CRITICAL, 15'000},
                              {Keys::FIRST_ATTACK, level * 12},
                              {Keys::PET_BATTLE_FORCE, force(general)}};
    ItemsFeature& items = player.feature<ItemsFeature>();
    FateFeature& fates = player.feature<FateFeature>();
    DraugFeature& draugs = player.feature<DraugFeature>();
    const EudemonFeature& beasts = player.feature<EudemonFeature>();
    const Companions& companions = player.feature<Companions>();
    // Adds the bonuses only to properties listed above, so a new kind of bonus needs an entry
    // there first. Beasts help every general, companions only the hero.
    for (auto& [property, value] : all) {
        value += items.given(id, property) + fates.given(id, property) + draugs.given(general, property);
        value += beasts.given(property) + (general == HERO ? companions.given(property) : 0);
    }
    return all;
}

void GeneralsFeature::write(ByteWriter& body, int id) const {
    const DemoGeneral general = trained(id);
    const std::map<int, int> now = figures(id);
    const int level = levelOf(id), life = now.at(Keys::HP_MAX);
    idOf(id).write(body);
    body.writeByte(id == HERO).writeByte(player.feature<FormationFeature>().stands(id));
    body.writeUTF(general.name).writeShort(level).writeUTF(std::to_string(general.id)).writeByte(general.job);
    const bool isHero = id == HERO;
    // Other generals show their experience as a sum that does not begin at 0. At level 10 the bar
    // runs from 7'000 to 15'000, and learned() is the part above 7'000. The difference of 8'000 is
    // what learn() asks for at that level.
    const int experience =
        isHero ? player.feature<PlayerFeature>().has(Keys::CURRENT_EXP) : level * LEVEL_BEGINS + learned(id);
    body.writeInt(life).writeInt(life).writeInt(0).writeInt(experience);
    body.writeInt(0).writeInt(isHero ? RightsFeature::neededAt(level) : level * LEVEL_TAKES);
    body.writeUTF(general.skill).writeUTF(general.skillDesc);
    body.writeInt(general.strength).writeInt(general.intellect).writeInt(general.uniqueSkill);
    // The tavern's entries come first, so those set here win if a key occurs in both.
    std::map<int, std::string> props = player.feature<TavernFeature>().props(id);
    props[Keys::HERO_COLOR] = std::to_string(general.quality);
    props[Keys::TEMPLATE_ID] = std::to_string(general.id);
    props[Keys::PET_BATTLE_FORCE] = std::to_string(now.at(Keys::PET_BATTLE_FORCE));
    props[Keys::ROLEBASE_CULTILEVEL] = std::to_string(cultivation(idOf(id)));
    writeProps(body, props);
}

void GeneralsFeature::CG_PET_B_PROPS(ByteReader& request) {
    const int id = inTeam(Long64::read(request));
    std::map<int, int> props = figures(id);
    props[Keys::ROLEBASE_CULTILEVEL] = cultivation(idOf(id));
    sendProps(id, props);
}

// Sends the three attributes of this one. Figures that follow from them, and the player's force,
// are left to tellForces().
void GeneralsFeature::tell(int general) {
    const DemoGeneral now = trained(general);
    sendProps(general,
              {{Keys::STRENGTH, now.strength}, {Keys::UNIQUESKILL, now.uniqueSkill}, {Keys::INTELLECT, now.intellect}});
    tellForces();
}

// Levels of generals depend on that of the player, so when his rises, each of them has to be
// written anew.
void GeneralsFeature::rise() {
    for (const int general : team())
        tellAll(general);
}

int& GeneralsFeature::musteredForce() const {
    // The sum of forces already counted for the player. It starts with his present battle force,
    // so the first muster() brings that to the sum of his generals: from 4'000 with a sum of
    // 4'600, the gain is 600.
    return player.number("mustered force", player.feature<PlayerFeature>().has(Keys::BATTLE_FORCE));
}

// Returns the change since the last call and remembers the new sum, so a second call gives 0 and a
// result that is dropped is lost. Each entry of told_ must be filled by now, because at() throws
// for an empty one.
int GeneralsFeature::gained() {
    int sum = 0;
    for (const auto& [general, told] : told_)
        sum += told.at(Keys::PET_BATTLE_FORCE);
    return sum - std::exchange(musteredForce(), sum);
}

void GeneralsFeature::muster() {
    for (const int general : team())
        told_[general] = figures(general);
    // Writes the number directly and sends no figures, whereas tellForces() reports the
    // differences. Both go through gained(), so nothing is counted twice.
    player.feature<PlayerFeature>().has(Keys::BATTLE_FORCE) += gained();
}

void GeneralsFeature::tellForces() {
    // Checks everybody in told_, since one change can touch several generals. The new figures are
    // stored in the same step that sends them, so the next comparison starts from what the client
    // knows.
    for (auto& [general, told] : told_)
        if (const std::map<int, int> now = figures(general); now != told)
            sendProps(general, told = now);
    if (const int gain = gained()) // the player has it, too
        player.feature<PlayerFeature>().change(Keys::BATTLE_FORCE, gain);
}

void GeneralsFeature::sendProps(int general, const std::map<int, int>& props) {
    ByteWriter body;
    body.writeShort(Keys::PET);
    idOf(general).write(body);
    body.writeShort(int(props.size()));
    for (const auto& [key, value] : props)
        body.writeInt(key).writeInt(value);
    player.send(OpcodeTable::GC_PROPS_INT_CHANGE, body);
}

void GeneralsFeature::offer() {
    std::vector<DemoGeneral> free;
    // Copies the generals, as askBeginner() below alters their prices. Those who have left are
    // offered again and flagged; those still unknown are left out.
    std::ranges::copy_if(all(), std::back_inserter(free), [this](const DemoGeneral& general) {
        return standing(general.id) != IN_TEAM && isKnown(general.id);
    });
    ByteWriter body;
    body.writeInt(MOST).writeShort(int(free.size()));
    for (DemoGeneral& general : free) {
        if (player.feature<PlayerFeature>().isBeginner())
            askBeginner(general);
        // The same life as in figures(), but from the basic strength and without cultivation or
        // equipment.
        const int level = levelOf(general.id), life = level * (60 + general.strength);
        body.writeInt(general.quality > 3).writeInt(general.prestige).writeInt(0).writeInt(general.coins).writeInt(0);
        body.writeInt(standing(general.id) == HAS_LEFT);
        body.writeInt(general.id).writeUTF(general.name).writeInt(level).writeInt(life).writeInt(life);
        body.writeInt(general.strength).writeInt(general.uniqueSkill).writeInt(general.intellect);
        body.writeInt(general.job).writeUTF(general.skill).writeUTF(general.skillDesc);
        body.writeUTF(std::to_string(general.id));
        writeProps(body, {{Keys::HERO_COLOR, std::to_string(general.quality)}});
    }
    player.send(OpcodeTable::GC_HIREABLE_PET_LIST, body);
}

void GeneralsFeature::CG_HIRE_PET(ByteReader& request) {
    const int id = request.readInt();
    DemoGeneral general = find(id);
    PlayerFeature& role = player.feature<PlayerFeature>();
    // The price has to be set as in offer(), or a beginner would pay another one than he was
    // shown.
    if (role.isBeginner())
        askBeginner(general);
    if (standing(id) == IN_TEAM)
        return player.refuse(general.name + " rides with you already.");
    // The hero counts, so there is room for 14 others.
    if (team().size() >= MOST)
        return player.refuse("Your camp has no tent left for him.");
    if (standing(id) == NEVER_HERE) {
        // Prestige only has to be reached, while coins are spent. One who has left before skips
        // this block and returns for nothing.
        if (role.has(Keys::PRESTIGE) < general.prestige || role.has(Keys::COIN) < general.coins)
            return player.server.complain(general.name + " wants more");
        role.change(Keys::COIN, -general.coins);
    }
    join(id);
}

void GeneralsFeature::join(int general) {
    standing(general) = IN_TEAM;
    // The empty entry differs from any real figures, so tellForces(), reached through tellAll(),
    // sends them and adds his force to the player's. Without an entry he would be passed over
    // there. It has to be filled before gained() reads it, which the loop in tellForces() does.
    told_.try_emplace(general); // he makes the player stronger
    player.feature<ItemsFeature>().sendWorn(idOf(general));
    tellAll(general);
    player.send(OpcodeTable::GC_HIRE_PET_SUCCESS, ByteWriter().writeInt(general));
    player.feature<RightsFeature>().earn(FunctionRightIds::ARRAY);
    player.feature<KitsFeature>().check();
}

// Sends one general complete, then his fates, and last whatever his change means for the forces.
void GeneralsFeature::tellAll(int general) {
    ByteWriter body;
    write(body, general);
    player.send(OpcodeTable::GC_PET_INFO, body);
    player.feature<FateFeature>().sendBag(BagPackIds::PET_FATESLOT, idOf(general)); // his places for fates
    tellForces();
}

bool GeneralsFeature::isKnown(int general) const {
    return standing(general) != UNKNOWN;
}

void GeneralsFeature::meet(int general) {
    // Touches only those still unknown, so meeting somebody again neither removes him from the
    // team nor makes him pay twice.
    if (!isKnown(general))
        standing(general) = NEVER_HERE;
}

int& GeneralsFeature::learned(int general) const {
    return player.number("learned " + std::to_string(general));
}

int& GeneralsFeature::risen(int general) const {
    return player.number("risen " + std::to_string(general));
}

void GeneralsFeature::learn(int general, int experience) {
    if (general == HERO)
        return player.feature<RightsFeature>().learn(experience);
    // A reference to the kept number, so the subtraction below is stored, too. It has to stay
    // valid while risen() and levelOf() look up other numbers.
    int& sum = learned(general) += experience;
    // Asked anew each round because the level rises within the loop. With 17'000 at level 10, the
    // first step takes 8'000 and the second 11 * 800 = 8'800, which leaves 200 at level 12. A
    // level is at least 1, so the need never becomes 0 and the loop ends.
    const auto needed = [&] { return levelOf(general) * (LEVEL_TAKES - LEVEL_BEGINS); };
    for (; sum >= needed(); ++risen(general))
        sum -= needed();
    tellAll(general);
}

void GeneralsFeature::CG_REMOVE_BATTLE_PET(ByteReader& request) {
    const Long64 id = Long64::read(request);
    // Goes through the table, where the hero does not appear, so he cannot be sent away.
    for (const DemoGeneral& general : all())
        if (idOf(general.id) == id) {
            standing(general.id) = HAS_LEFT;
            // His entry has to go before tellForces(), so that the new sum lacks his force and the
            // player's falls by as much.
            told_.erase(general.id);
            tellForces();
        }
    ByteWriter body;
    id.write(body);
    player.send(OpcodeTable::GC_PET_REMOVED, body);
}

void GeneralsFeature::CG_WATCH_HUMAN_PET(ByteReader& request) {
    const DemoNeighbour* other = DemoNeighbour::find(Long64::read(request));
    player.feature<ChatFeature>().tell( // no window shows them
        other ? other->name + ", level " + std::to_string(other->level) + ", leads Ma Chao, Wei Yan and Pang Tong."
              : "The tents are closed.");
}
