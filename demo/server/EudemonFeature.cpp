/*
 * Keeps a player's spirit beasts and answers the client's requests about them: listing, taking one
 * along, letting one go, growing souls, rolling the meridian and studying talents. Everything a
 * beast owns lies in numbers of the player, named by the beast's id and reached through of(), so a
 * beast has no object of its own. Requests pass readId() first when they name a beast, then change
 * those numbers, and mostly end by sending the beast or the list anew. Ids count up and are not
 * used again: a beast that was let go keeps its id with kind 0.
 */
#include "demo/server/EudemonFeature.h"

#include "demo/server/DemoItemKinds.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<EudemonFeature> eudemonFeature(DemoFeature::LAST);

// Colours are numbers with a meaning elsewhere: needOf() multiplies by them, and the hunt compares
// them with the width of a square of tokens. Renumbering them changes prices and prizes.
constexpr int GREEN = 1, BLUE = 2, PURPLE = 3, ORANGE = 4;
constexpr int PLACES = 15, FIRST_PLACES = 2, GOLD_FOR_PLACE = 20;
constexpr int JING = 1, QI = 2, SHEN = 3;
constexpr int FORCE_OF_SHEN = 6; // what each general gains by a level of it
// Index 0 is only a filler, so that a soul's number, or the digit in a farewell, can be the index
// directly. There is no entry for orange.
constexpr int SOULS[] = {0, Keys::EUDEMON_GREEN_SPRIT, Keys::EUDEMON_BLUD_SPRIT, Keys::EUDEMON_PURPLE_SPRIT};

// The meridian: at which level of the beast its cells open, what they can give, and the price of a new one by the
// number of cells that are kept.
constexpr int CELLS_OPEN[] = {1, 1, 3, 6, 10, 15, 20, 30, 40};
// The range of a power includes least but not most, because of the way rollMeridian() draws:
// HP_MAX goes from 40 to 319.
const struct {
    int key, least, most;
} POWERS[] = {{Keys::HP_MAX, 40, 320},     {Keys::PHY_ATTACK, 8, 60},    {Keys::PHY_DEFENCE, 8, 50},
              {Keys::MAGIC_ATTACK, 8, 60}, {Keys::MAGIC_DEFENCE, 8, 50}, {Keys::HIT_RATE, 4, 30},
              {Keys::DODGE, 4, 30},        {Keys::CRIT, 4, 30}};
const std::vector<int> NEW_MERIDIAN = {20, 50, 100, 180, 280, 400, 550, 720, 900};

// Souls for a beast that is let go, by its colour.
const std::pair<int, const char*> FAREWELLS[] = {{GREEN, "1=60"}, {BLUE, "2=60"}, {PURPLE, "3=60"}, {ORANGE, "3=150"}};

// Talents.
constexpr int BOOK = 2061, GREAT_BOOK = 2062, BOOKS_FOR_GREAT_ONE = 3;
// The number "steps" of a beast counts through all layers, from 0 to 16 * 8 = 128, so layer and
// step are both derived from it.
constexpr int STEPS = 16, LAYERS = 8;

} // namespace

// The ids must count up from 1 without a gap, because of() finds a kind by its place. The order
// from green to orange matters too, as CG_EUDEMON_SUPER_STAR reads the list backwards. The hunt
// draws from the kinds of one colour, so no colour from 1 to 4 may be left without a kind.
const std::vector<DemoEudemonKind>& DemoEudemonKind::all() {
    static const std::vector<DemoEudemonKind> kinds = {
        {1, "Moon rabbit", GREEN, 60, 40, 20, "It pounds medicine on the moon, and always has some left for you."},
        {2, "Iron eater", GREEN, 80, 20, 20, "Chi You rode it to war. It prefers bamboo, and the forks it comes with."},
        {3, "Golden toad", GREEN, 50, 50, 20, "It has three legs and a coin for everybody who greets it."},
        {4, "Jingwei", GREEN, 40, 40, 50, "A small bird that fills up the sea, pebble by pebble."},
        {5, "Dragon carp", GREEN, 50, 40, 40, "One more leap, and it will be a dragon."},
        {6, "Cloud crane", BLUE, 60, 90, 60, "The immortals trust it with their letters."},
        {7, "Nine-coloured deer", BLUE, 90, 70, 60, "Flowers open where it has been."},
        {8, "Stone lion", BLUE, 120, 60, 40, "It guards every gate, and plays with the ball when nobody looks."},
        {9, "Mist serpent", BLUE, 60, 80, 80, "It flies without wings, through rain that is not there yet."},
        {10, "Xiezhi", BLUE, 90, 60, 80, "It knows who lies, and nudges him with its horn."},
        {11, "Nine-tailed fox", PURPLE, 90, 130, 130, "From Qingqiu. One tail is for listening, eight are for show."},
        {12, "Golden crow", PURPLE, 130, 120, 100, "It carries the sun across the sky, and is home for supper."},
        {13, "Pixiu", PURPLE, 150, 100, 100, "It eats gold and silver, and guards what it cannot finish."},
        {14, "Blue luan", PURPLE, 100, 140, 110, "It sings when there is peace, and practises meanwhile."},
        {15, "Winged tiger", PURPLE, 140, 100, 110, "The mountains are too small for it."},
        {16, "Qilin", ORANGE, 180, 200, 180, "It comes when a good ruler is near, and steps on no blade of grass."},
        {17, "Azure Dragon", ORANGE, 190, 190, 190, "Guardian of the east. Spring begins when it wakes."},
        {18, "White Tiger", ORANGE, 230, 170, 160, "Guardian of the west, and of everybody who sleeps there."},
        {19, "Vermilion Bird", ORANGE, 170, 190, 210, "Guardian of the south. What it touches is young again."},
        {20, "Black Tortoise", ORANGE, 220, 180, 170,
         "Guardian of the north, and its friend, the snake, who is never lost."},
    };
    return kinds;
}

const DemoEudemonKind& DemoEudemonKind::of(int id) {
    // An id of 0, the mark of a beast that was let go, wraps around to a huge index here, and at()
    // throws instead of returning a wrong kind.
    return all().at(size_t(id) - 1);
}

void DemoEudemonKind::write(ByteWriter& body) const {
    body.writeInt(id).writeUTF(name).writeUTF(image()).writeUTF(std::to_string(jing)).writeUTF(std::to_string(qi));
    body.writeUTF(std::to_string(shen)).writeInt(0).writeInt(colour).writeUTF(desc);
}

EudemonFeature::EudemonFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_EUDEMON_INFO, &EudemonFeature::CG_EUDEMON_INFO);
    on(OpcodeTable::CG_EUDEMON_BATTLE, &EudemonFeature::CG_EUDEMON_BATTLE);
    on(OpcodeTable::CG_EUDEMON_SELL, &EudemonFeature::CG_EUDEMON_SELL);
    on(OpcodeTable::CG_OPEN_EUDEMON_BAG, &EudemonFeature::CG_OPEN_EUDEMON_BAG);
    on(OpcodeTable::CG_EUDEMON_SUPER_STAR, &EudemonFeature::CG_EUDEMON_SUPER_STAR);
    on(OpcodeTable::CG_EUDEMON_POWER_UPDATE, &EudemonFeature::CG_EUDEMON_POWER_UPDATE);
    on(OpcodeTable::CG_ACUPOINT_POWER_REFRESH, &EudemonFeature::CG_ACUPOINT_POWER_REFRESH);
    on(OpcodeTable::CG_EUDEMON_REFESH_LOCK, &EudemonFeature::CG_EUDEMON_REFESH_LOCK);
    on(OpcodeTable::CG_EUDEMON_TALENT_OPEN, &EudemonFeature::CG_EUDEMON_TALENT_OPEN);
    on(OpcodeTable::CG_EUDEMON_TALENT_UPDATE, &EudemonFeature::CG_EUDEMON_TALENT_UPDATE);
    on(OpcodeTable::CG_MERGE_TALENT, &EudemonFeature::CG_MERGE_TALENT);
    on(OpcodeTable::CG_CONFIRM_MERGE_TALENT, &EudemonFeature::CG_CONFIRM_MERGE_TALENT);
}

void EudemonFeature::enter() {
    ByteWriter tables;
    // Each table goes out with its length in front, and the client gets no names for them, so the
    // order of the four is part of the protocol.
    for (const std::vector<int>& prices : {NEW_MERIDIAN, LOCKS, SOULS_FOR_PIECE, std::vector<int>{100, 100, 100}}) {
        tables.writeShort(int(prices.size()));
        for (const int price : prices)
            tables.writeInt(price);
    }
    tables.writeShort(int(std::size(FAREWELLS)));
    for (const auto& [colour, souls] : FAREWELLS)
        tables.writeShort(colour).writeUTF(souls);
    player.send(OpcodeTable::GC_EUDEMON_COST_TABLES, tables);
    // This tests the highest id ever given and not the beasts still there. Whoever lets all of
    // them go does not get the three starters again.
    if (player.number("eudemons") == 0)
        for (const int kind : {1, 16, 11})
            add(kind);
}

// ---- The player's eudemons

std::vector<int> EudemonFeature::eudemons() const {
    std::vector<int> ids;
    for (int id = 1; id <= player.number("eudemons"); ++id)
        if (of(id, "kind") > 0) // otherwise the player has sold it
            ids.push_back(id);
    return ids;
}

// The reference is the stored number itself, so callers change a beast by assigning to the result,
// even though the method is const.
int& EudemonFeature::of(int id, const std::string& what, int first) const {
    return player.number("eudemon " + std::to_string(id) + " " + what, first);
}

int EudemonFeature::readId(ByteReader& request) const {
    // The id travels as a Long64 but is used as an int. The three tests refuse ids below 1, ids
    // not given yet, and beasts that were let go, so handlers can call kindOf() afterwards.
    const int id = int(Long64::read(request).bits);
    if (id < 1 || id > player.number("eudemons") || of(id, "kind") == 0)
        throw DataError("he has no eudemon " + std::to_string(id));
    return id;
}

// Adds up one property over all beasts, whether they go along or not. PET_BATTLE_FORCE is not in
// the list of givenBySpirit(); it comes from the shen level alone, so two beasts with shen 2 and 3
// give 6 * 5 = 30.
int EudemonFeature::given(int property) const {
    int sum = 0;
    for (const int id : eudemons()) {
        const int shen = of(id, "shen");
        // Without this test a beast with shen 0 would give something already, since
        // givenBySpirit() starts from 9 + 0 and not from 0.
        if (shen == 0) // it sleeps
            continue;
        for (const auto& [key, value] : givenBySpirit(id))
            sum += key == property ? value : 0;
        sum += property == Keys::PET_BATTLE_FORCE ? FORCE_OF_SHEN * shen : 0;
    }
    return sum;
}

std::vector<std::pair<int, int>> EudemonFeature::givenBySpirit(int id) const {
    // The kind's shen is multiplied by 9 + level, so level 1 counts tenfold. A Qilin with shen
    // level 1 has 180 * 10 = 1800, which gives 1800 / 30 = 60 attack and 1800 / 36 = 50 defence.
    const int power = kindOf(id).shen * (9 + of(id, "shen"));
    return {{Keys::MAGIC_ATTACK, power / 30}, {Keys::MAGIC_DEFENCE, power / 36}};
}

// Neither looks for a free place nor tells the client; win() does both around it. The new id is
// the raised counter, which is what keeps ids unique.
int EudemonFeature::add(int kind) {
    const int id = ++player.number("eudemons");
    of(id, "kind") = kind;
    of(id, "level") = 1;
    of(id, "open") = 1; // jing
    // All cells get their power now, also those that open at a higher level, so write() has
    // something to show for them.
    for (int cell = 0; cell < int(std::size(CELLS_OPEN)); ++cell)
        rollMeridian(id, cell);
    return id;
}

bool EudemonFeature::win(int kind) {
    // Counts the beasts that are there, not the ids given, so letting one go makes room for
    // another.
    if (int(eudemons().size()) >= player.feature<PlayerFeature>().has(Keys::EUDEMON_BAG_SIZE)) {
        player.refuse("Your spirit beasts need another place first.");
        return false;
    }
    add(kind);
    sendList();
    return true;
}

// Writes one beast in the layout shared by the full list and the update of a single beast. The
// fields must keep their order, because the client reads them by position.
void EudemonFeature::write(ByteWriter& body, int id) const {
    const DemoEudemonKind& kind = kindOf(id);
    const int level = of(id, "level"), shen = of(id, "shen"), talent = of(id, "talent");
    Long64(0, uint32_t(id)).write(body);
    body.writeInt(kind.id).writeInt(level).writeInt(kind.colour).writeInt(talent);
    body.writeUTF(kind.image()).writeUTF(kind.image()).writeUTF(kind.name).writeByte(of(id, "open"));
    body.writeShort(3);
    for (const int soul : {JING, QI, SHEN})
        body.writeInt(needOf(id, soul));
    // The three levels stand in the same order as the three prices before them: jing, qi, shen.
    // The level of jing is the level of the beast.
    body.writeShort(3).writeInt(level).writeInt(of(id, "qi")).writeInt(shen);
    const auto writeProps = [&](const std::vector<std::pair<int, int>>& props) {
        body.writeShort(int(props.size()));
        for (const auto& [key, value] : props)
            body.writeShort(key).writeUTF(std::to_string(value));
    };
    // Both values follow jing. A Moon rabbit of level 1 has 60 * 10 / 5 = 120 HP and 60 * 10 / 30
    // = 20 attack; at level 11 it has twice as much.
    writeProps({{Keys::HP_MAX, kind.jing * (9 + level) / 5}, {Keys::PHY_ATTACK, kind.jing * (9 + level) / 30}});
    body.writeShort(int(std::size(CELLS_OPEN)));
    for (int cell = 0; cell < int(std::size(CELLS_OPEN)); ++cell) {
        const std::string name = "cell " + std::to_string(cell);
        // Qi strengthens the meridian by a twentieth for each level, and only in what is sent: the
        // rolled value stays as it was. A roll of 60 with qi 5 shows as 60 * 25 / 20 = 75.
        const int value = of(id, name + " value") * (20 + of(id, "qi")) / 20;
        body.writeInt(CELLS_OPEN[cell]).writeInt(cell).writeInt(of(id, name)).writeUTF(std::to_string(value));
        // The client gets the opposite of what is stored: 1 for a cell that may be rolled again, 0
        // for one that is kept.
        body.writeInt(!of(id, name + " kept"));
    }
    writeProps(givenBySpirit(id));
    // Even an empty list writes its length, 0, so the client still finds a count at this position.
    writeProps({});
}

void EudemonFeature::sendList() {
    ByteWriter body;
    Long64(0, uint32_t(deployed())).write(body);
    body.writeShort(int(eudemons().size()));
    for (const int id : eudemons())
        write(body, id);
    player.send(OpcodeTable::GC_EUDEMON_LIST, body);
}

void EudemonFeature::sendChanged(int id) {
    ByteWriter body;
    write(body, id);
    player.send(OpcodeTable::GC_EUDEMON_UPDATE, body);
}

void EudemonFeature::CG_EUDEMON_INFO(ByteReader&) {
    sendList();
}

void EudemonFeature::CG_EUDEMON_SUPER_STAR(ByteReader&) {
    ByteWriter body;
    body.writeShort(int(DemoEudemonKind::all().size()));
    for (auto kind = DemoEudemonKind::all().rbegin(); kind != DemoEudemonKind::all().rend(); ++kind) // the best first
        kind->write(body);
    player.send(OpcodeTable::GC_EUDEMON_TEMPLATES, body);
}

// The eudemon that goes along, 0 for none. All players see it beside the hero.
void EudemonFeature::goAlong(int id) {
    deployed() = id;
    // With id 0 the kind must not be looked up, as of() would throw. The empty text takes the
    // place of the image.
    player.feature<PlayerFeature>().change(Keys::EUDEMON_IMG, id ? kindOf(id).follower() : "");
}

std::string EudemonFeature::companion() const {
    return deployed() ? kindOf(deployed()).image() : "";
}

void EudemonFeature::CG_EUDEMON_BATTLE(ByteReader& request) {
    const int id = readId(request);
    // The same request works as a switch: naming the beast that goes along already sends it home,
    // and the answer then carries 0.
    goAlong(id == deployed() ? 0 : id);
    ByteWriter body;
    Long64(0, uint32_t(deployed())).write(body);
    player.send(OpcodeTable::GC_EUDEMON_BATTLE, body);
}

// The colour is read while the beast still has its kind, and it must stop going along before the
// kind is cleared; otherwise companion() would look up kind 0 and throw. Its other numbers stay
// behind, but nothing lists them any more.
void EudemonFeature::CG_EUDEMON_SELL(ByteReader& request) {
    const int id = readId(request);
    // The text is one digit for the soul, a sign, and the amount: "3=150" gives 150 of SOULS[3].
    // Every colour from green to orange has an entry, so the search does not run past the end.
    const std::string souls =
        std::ranges::find(FAREWELLS, kindOf(id).colour, &std::pair<int, const char*>::first)->second;
    player.feature<PlayerFeature>().change(SOULS[souls[0] - '0'], std::stoi(souls.substr(2)));
    if (id == deployed())
        goAlong(0);
    of(id, "kind") = 0;
    // Comes after the kind is cleared, so that given() leaves this beast out by now.
    player.feature<GeneralsFeature>().tellForces();
    ByteWriter body;
    Long64(0, uint32_t(id)).write(body);
    player.send(OpcodeTable::GC_EUDEMON_REMOVED, body);
}

void EudemonFeature::CG_OPEN_EUDEMON_BAG(ByteReader&) {
    const int places = player.feature<PlayerFeature>().has(Keys::EUDEMON_BAG_SIZE);
    // Each further place costs 20 more than the one before: 20 for the third, 40 for the fourth,
    // up to 13 * 20 = 260 for the fifteenth.
    if (places < PLACES && player.feature<PlayerFeature>().pay((places - FIRST_PLACES + 1) * GOLD_FOR_PLACE))
        player.feature<PlayerFeature>().change(Keys::EUDEMON_BAG_SIZE, 1);
}

// ---- How they grow

int EudemonFeature::needOf(int id, int soul) const {
    const int level = soul == JING ? of(id, "level") : of(id, soul == QI ? "qi" : "shen");
    // The price rises with level and colour and falls with the number of the soul, rounded down.
    // Green jing at level 1 costs 12 * 1 / 1 = 12, orange shen at level 0 costs 10 * 4 / 3 = 13.
    return (10 + 2 * level) * kindOf(id).colour / soul;
}

void EudemonFeature::CG_EUDEMON_POWER_UPDATE(ByteReader& request) {
    const bool isOpen = request.readBoolean();
    const int id = readId(request), soul = request.readInt();
    // The range is tested first, because soul is used for the shift here and as an index into
    // SOULS below. Bit soul - 1 of "open" says whether the soul is awake, and the client must
    // agree with it.
    if (soul < JING || soul > SHEN || isOpen != bool(of(id, "open") >> (soul - 1) & 1))
        throw DataError("no such soul");
    int& level = of(id, soul == JING ? "level" : soul == QI ? "qi" : "shen");
    if (level >= player.feature<PlayerFeature>().has(Keys::LEVEL))
        return player.refuse("No beast grows above its master.");
    if (!player.feature<PlayerFeature>().pay(needOf(id, soul), SOULS[soul]))
        return;
    // Waking a soul and raising it are one path: for a sleeping one this sets its bit, and the
    // next line takes it from 0 to 1. For an open one the bit is set already.
    of(id, "open") |= 1 << (soul - 1);
    ++level;
    player.feature<GeneralsFeature>().tellForces();
    sendChanged(id);
}

// Draws power and value anew and leaves the "kept" mark alone. Cells are drawn independently, so
// one beast can have the same power several times.
void EudemonFeature::rollMeridian(int id, int cell) {
    const std::string name = "cell " + std::to_string(cell);
    const auto& power = POWERS[dice_() % std::size(POWERS)];
    of(id, name) = power.key;
    of(id, name + " value") = power.least + int(dice_() % uint32_t(power.most - power.least));
}

void EudemonFeature::CG_ACUPOINT_POWER_REFRESH(ByteReader& request) {
    const int id = readId(request);
    std::vector<int> free;
    for (int cell = 0; cell < int(std::size(CELLS_OPEN)); ++cell)
        if (!of(id, "cell " + std::to_string(cell) + " kept"))
            free.push_back(cell);
    // The index is the number of kept cells. With two of nine kept, free has 7 entries and the
    // price is NEW_MERIDIAN[2] = 100.
    if (!player.feature<PlayerFeature>().pay(NEW_MERIDIAN[std::size(CELLS_OPEN) - free.size()]))
        return;
    for (const int cell : free)
        rollMeridian(id, cell);
    sendChanged(id);
}

void EudemonFeature::CG_EUDEMON_REFESH_LOCK(ByteReader& request) {
    const int id = readId(request), cell = request.readInt();
    of(id, "cell " + std::to_string(cell) + " kept") = request.readInt() == 0;
    sendChanged(id);
}

// ---- Talents: eight layers of the sky, with eight steps up and eight down in each

void EudemonFeature::sendTalent(int id) {
    const int steps = of(id, "steps"), layer = steps / STEPS, talent = of(id, "talent");
    ByteWriter body;
    Long64(0, uint32_t(id)).write(body);
    // The client counts layers and steps from 1: 20 steps are layer 2, step 5. After all 128 steps
    // layer is 8, and the client is shown the end of the last layer, 8 and 16.
    body.writeInt(std::min(layer + 1, LAYERS)).writeInt(layer < LAYERS ? steps % STEPS + 1 : STEPS).writeInt(talent);
    body.writeInt(of(id, "lessons")).writeInt(BOOK).writeInt(BOOK).writeUTF("+" + std::to_string(talent / 2) + "%");
    body.writeInt(1 + layer).writeInt(100).writeUTF("").writeUTF("").writeShort(2);
    body.writeShort(Keys::HP_MAX).writeUTF(std::to_string(talent * 12));
    body.writeShort(Keys::PHY_DEFENCE).writeUTF(std::to_string(talent * 2));
    player.send(OpcodeTable::GC_EUDEMON_TALENT_INFO, body);
}

void EudemonFeature::CG_EUDEMON_TALENT_OPEN(ByteReader& request) {
    sendTalent(readId(request));
}

// Spends books for one lesson and returns false, with nothing spent, when the talents are complete
// or the books do not suffice. A lesson costs one book in the first layer and one more in each
// layer after it.
bool EudemonFeature::study(int id) {
    ItemsFeature& items = player.feature<ItemsFeature>();
    int &steps = of(id, "steps"), &lessons = of(id, "lessons");
    const int books = 1 + steps / STEPS;
    if (steps >= LAYERS * STEPS || items.owned(BOOK) < books)
        return false;
    items.spend(BOOK, books);
    lessons += dice_() % 4 == 0 ? 60 : 25; // now and then a lesson counts for more
    if (lessons >= 100) {
        // What goes beyond 100 is lost: 85 + 60 ends at 0, not at 45. A step therefore takes two
        // to four lessons.
        lessons = 0;
        ++steps;
        // Uses the raised steps, so the step that completes a layer counts like one of the next:
        // the 15th gives 1 talent, the 16th gives 2.
        of(id, "talent") += 1 + steps / STEPS;
    }
    return true;
}

void EudemonFeature::CG_EUDEMON_TALENT_UPDATE(ByteReader& request) {
    const bool isBatch = request.readInt() == 1;
    const int id = readId(request), before = of(id, "steps");
    if (!study(id))
        return player.refuse("It has read all the books that you have.");
    // A batch goes on until one step is won or a lesson is no longer possible. Running out of
    // books here is no refusal, since the first lesson has taken place.
    while (isBatch && of(id, "steps") == before && study(id)) {
    }
    sendTalent(id);
    sendChanged(id);
}

// Only shows what the book in this slot could become. Nothing is spent until
// CG_CONFIRM_MERGE_TALENT.
void EudemonFeature::CG_MERGE_TALENT(ByteReader& request) {
    const int slot = request.readShort();
    const DemoItem* book = player.feature<ItemsFeature>().find(BagPackIds::PRIM, slot);
    if (!book || book->kind != BOOK)
        return player.refuse("There is no greater book.");
    player.send(OpcodeTable::GC_MERGE_TALENT_INFO,
                ByteWriter().writeShort(slot).writeInt(GREAT_BOOK).writeUTF(DemoItemKind::all().at(GREAT_BOOK).name));
}

void EudemonFeature::CG_CONFIRM_MERGE_TALENT(ByteReader& request) {
    // Read only to get to the count behind it: the books are counted and spent by kind, not by
    // slot.
    request.readShort();
    const int count = request.readShort();
    ItemsFeature& items = player.feature<ItemsFeature>();
    if (items.owned(BOOK) < count * BOOKS_FOR_GREAT_ONE)
        return player.refuse("It takes three books for each great one.");
    items.spend(BOOK, count * BOOKS_FOR_GREAT_ONE);
    items.give(BagPackIds::PRIM, GREAT_BOOK, count);
}
