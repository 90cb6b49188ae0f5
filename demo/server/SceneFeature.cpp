/*
 * Answers the client about cities, their buildings and the people in them out of constant tables,
 * and passes shopping, missions, quests and hiring on to the features that do them. What it keeps
 * for a player is the number of his scene, which the building clicks and the world map depend on.
 * The lookups throw a DataError for an unknown number, and the handlers make them before they
 * store or send anything that depends on it. The holy city is not in the tables, so its scene
 * number is tested before a city is looked up on entering and leaving.
 */
#include "demo/server/SceneFeature.h"

#include "demo/server/CarryShopFeature.h"
#include "demo/server/ChatFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/HolyCityFeature.h"
#include "demo/server/MissionFeature.h"
#include "demo/server/QuestFeature.h"
#include "demo/server/RightsFeature.h"
#include "demo/server/StoryFeature.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

namespace {

struct Person {
    int id;
    std::string name, picture, words;
};

// What a building opens: as the client's SceneTypeIds name it.
constexpr int SERVICE = 3; // a choice in a talk that is no quest
// These numbers go to the client, as the function of a building and as the id of a service, and
// come back in CG_CLICK_NPC_FUNC. A new order here would change the messages.
enum Function { PEOPLE = 0, SHOP = 1, MISSIONS = 2, FATE = 3, HIRE = 4, STORE = 5 };

struct Building {
    int id;
    std::string name, sign;
    Function function;
    int x, y; // before its door, on the map
    // Each number must be in PEOPLE_OF_THE_WORLD, or sendScene throws for the whole city. One
    // person may stand in several buildings, as 301 does.
    std::vector<int> people;
};

// A city needs at least one building, since sendScene reads the first without asking whether there
// is one.
struct City {
    int id;
    std::string name, map, icon;
    int mapX, mapY; // on the world map
    std::vector<Building> buildings;
};

// The numbers must be unique, because personOf stops at the first that fits.
const std::vector<Person> PEOPLE_OF_THE_WORLD = {
    {101, "Governor Tao", "governor",
     "Welcome! The roads are not safe these days. Somebody like you could change that."},
    {102, "Scribe Wen", "scribe", "I write down what heroes do. My brush is still dry today."},
    {103, "Innkeeper Hua", "innkeeper", "Sit down! Whoever looks for strong friends finds them at my tables."},
    {104, "Smith Lu", "smith", "A blade is as good as the arm behind it. Mine are very good."},
    {105, "Merchant Ding", "merchant", "Silk from the south, salt from the sea. For you I make a price."},
    {201, "Ferryman Bo", "ferryman", "The river has its moods, and so have I. Today we both stay in bed."},
    {202, "Tea maid Lian", "teamaid", "The first pour is for the cup, the second for the guest."},
    {301, "Captain Xu", "captain", "Nobody passes without my word. You look as if you had earned it."},
    {401, "Master Sima Hui", "36101",
     "Three paths lead here, and all of them begin with a question. Have you met the Sleeping Dragon?"},
    {402, "Flower seller Lan", "36102", "Peonies for the palace, plum blossoms for a friend! Smell this one."},
    {403, "Drummer Gao", "36103", "When I strike the great drum, all under heaven knows who holds the city."},
    {404, "Storyteller Yue", "36104", "Where was I? Ah: three brothers, one peach tree, and a jar of wine..."},
    {900, "The wanderer", "wanderer", "I am here today and gone tomorrow. Ask quickly."},
};
// What somebody does for the player besides his quests.
const std::multimap<int, std::pair<std::string, Function>> SERVICES = {
    {103, {"Keep my things for me", STORE}},
    {103, {"I look for brave friends", HIRE}},
    {104, {"Show me what you have", SHOP}},
    {105, {"Show me what you have", SHOP}},
};
constexpr int WANDERER = 900; // comes to the town hall for a while

// The order counts. The first city and its first building receive the wanderer, the first building
// of each city goes into the head of its scene message, and placeOf takes the first match.
const std::vector<City> CITIES = {
    {1,
     "Peach Garden",
     "10001",
     "peachgarden",
     430,
     240,
     {{11, "Town Hall", "townhall", PEOPLE, 600, 370, {101, 102}},
      {17, "War Gate", "wargate", MISSIONS, 820, 370, {}},
      {14, "Market", "market", SHOP, 950, 370, {105}}, // left of the HUD's buttons
      {15, "Forge", "smithy", PEOPLE, 262, 576, {104}},
      {12, "Tavern", "tavern", PEOPLE, 283, 370, {103}}, // the guide to the first general counts on its place
      {13, "Tower of Fate", "tower", FATE, 425, 370, {}},
      {16, "Vault", "store", STORE, 948, 576, {}}}},
    {2,
     "Willow Ford",
     "10002",
     "willowford",
     790,
     440,
     {{21, "Ferry", "ferry", PEOPLE, 330, 392, {201}},
      {22, "Shipyard", "shipyard", MISSIONS, 640, 394, {}},
      {23, "Lookout", "lookout", PEOPLE, 868, 394, {301}},
      {24, "Fish Market", "fishmarket", SHOP, 262, 576, {}},
      {25, "Tea House", "teahouse", PEOPLE, 938, 576, {202, 105}}}},
    {3,
     "Iron Pass",
     "10003",
     "ironpass",
     230,
     400,
     {{31, "Iron Pass", "ironpass", MISSIONS, 600, 386, {}},
      {32, "Barracks", "barracks", PEOPLE, 262, 576, {301}},
      {33, "Training Hall", "dojo", PEOPLE, 946, 576, {301, 104}}}},
};

// The reference points into the constant table, so it stays good as long as the program runs.
const Person& personOf(int id) {
    const auto found = std::ranges::find(PEOPLE_OF_THE_WORLD, id, &Person::id);
    if (found == PEOPLE_OF_THE_WORLD.end())
        throw DataError("nobody has the number " + std::to_string(id));
    return *found;
}

// Appends to the message in place, so the caller writes the number of people before the first of
// them.
void write(ByteWriter& message, const Person& person) {
    message.writeInt(person.id).writeUTF(person.name).writeShort(10);
    for (int i = 0; i < 3; ++i) // small, among others, and as he talks
        message.writeUTF(person.picture);
}

const City& cityOf(int id) {
    const auto found = std::ranges::find(CITIES, id, &City::id);
    if (found == CITIES.end())
        throw DataError("there is no city " + std::to_string(id));
    return *found;
}

// Goes through cities and buildings in the order of the table and returns the first that fits.
// Person 301 stands in 23, 32 and 33, and is found in 23, "Lookout, Willow Ford". When nothing
// fits it throws, as it would for person 401, who stands in no building of the table.
template <class Wanted> DemoPlace placeOf(const Wanted& wanted) {
    for (const City& city : CITIES)
        for (const Building& building : city.buildings)
            if (wanted(city, building))
                return {city.id, building.id, building.name + ", " + city.name};
    throw std::logic_error("there is no such place");
}

const DemoFeature::Listed<SceneFeature> sceneFeature(DemoFeature::LAST);

} // namespace

// Only buildings of the kind PEOPLE count. Merchant 105 is therefore found in the Tea House, 25,
// and not in the Market, 14, which comes earlier but is a SHOP.
DemoPlace DemoPlace::ofPerson(int person) {
    return placeOf([&](const City&, const Building& building) {
        return building.function == PEOPLE && std::ranges::count(building.people, person) > 0;
    });
}

// Each city of the table has one such building, so ofMissions(2) gives 22, "Shipyard, Willow
// Ford". A number outside the table ends in the exception of placeOf.
DemoPlace DemoPlace::ofMissions(int city) {
    return placeOf(
        [&](const City& there, const Building& building) { return there.id == city && building.function == MISSIONS; });
}

SceneFeature::SceneFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_ENTER_SCENE, &SceneFeature::CG_ENTER_SCENE);
    on(OpcodeTable::CG_LEAVE_SCENE, &SceneFeature::CG_LEAVE_SCENE);
    on(OpcodeTable::CG_OPEN_WORLDMAP, &SceneFeature::CG_OPEN_WORLDMAP);
    on(OpcodeTable::CG_CLICK_BUILDING, &SceneFeature::CG_CLICK_BUILDING);
    on(OpcodeTable::CG_CLICK_NPC, &SceneFeature::CG_CLICK_NPC);
    on(OpcodeTable::CG_CLICK_NPC_FUNC, &SceneFeature::CG_CLICK_NPC_FUNC);
}

// Brings a player back to the scene where he was last, which is city 1 for a new one. The holy
// city is told that he is new there, so that it is described to him like any other scene here.
void SceneFeature::enter() {
    sendWanderer();
    if (current() == HolyCityFeature::SCENE)
        player.feature<HolyCityFeature>().arrive(true);
    else
        sendScene(current());
}

void SceneFeature::CG_ENTER_SCENE(ByteReader& body) {
    const int scene = body.readInt();
    const bool isNew = body.readBoolean(); // the client does not know it yet
    if (scene == HolyCityFeature::SCENE) {
        current() = scene;
        return player.feature<HolyCityFeature>().arrive(isNew);
    }
    // cityOf throws before the assignment, so an unknown number never becomes the player's scene.
    current() = cityOf(scene).id;
    if (isNew)
        sendScene(scene);
    // The story hears of every arrival in a city of the table, also when the client knew the scene
    // and got no description. It comes after the description, so that what the story sends follows
    // the scene.
    player.feature<StoryFeature>().arrived(scene);
}

// The client also says so when it enters the same scene again.
void SceneFeature::CG_LEAVE_SCENE(ByteReader& body) {
    const int scene = body.readInt();
    // Leaving does not change current(), which moves on with the next CG_ENTER_SCENE. For a city
    // of the table the lookup is made just for its exception on an unknown number.
    if (scene == HolyCityFeature::SCENE)
        player.feature<HolyCityFeature>().leave();
    else
        cityOf(scene);
}

void SceneFeature::CG_OPEN_WORLDMAP(ByteReader&) {
    ByteWriter map;
    // One more than the table holds, 4 for three cities, because writeMapPlace adds the holy city
    // after the loop. It has to write exactly one entry, or the count is wrong.
    map.writeInt(current()).writeShort(int(CITIES.size()) + 1);
    for (const City& city : CITIES)
        map.writeInt(city.id).writeUTF(city.icon).writeShort(city.mapX).writeShort(city.mapY).writeShort(0);
    player.feature<HolyCityFeature>().writeMapPlace(map);
    player.send(OpcodeTable::GC_WORLDMAP_INFO, map);
}

void SceneFeature::CG_CLICK_BUILDING(ByteReader& body) {
    const int id = body.readInt();
    // The building is looked for only in the city where the player is, so a click on 21 while he
    // is in city 1 throws.
    const City& city = cityOf(current());
    const auto building = std::ranges::find(city.buildings, id, &Building::id);
    if (building == city.buildings.end())
        throw DataError("there is no building " + std::to_string(id) + " in " + city.name);
    // The kind of the building decides who answers. PEOPLE and STORE get no answer from here.
    if (building->function == SHOP)
        player.feature<CarryShopFeature>().offer();
    if (building->function == MISSIONS)
        player.feature<MissionFeature>().showMissions(city.id);
    if (building->function == HIRE)
        player.feature<GeneralsFeature>().offer();
    if (building->function == FATE) // the client opens it by itself as soon as the player may enter
        player.feature<ChatFeature>().tell("The " + building->name + " opens at level " +
                                           std::to_string(RightsFeature::levelOf(FunctionRightIds::FATE)) + ".");
}

void SceneFeature::CG_CLICK_NPC(ByteReader& body) {
    talk(body.readInt());
}

// Sends the person's words and then the choices. Services are written to a buffer of their own and
// handed to QuestFeature with their number, which is 2 for person 103 and 0 for 101.
void SceneFeature::talk(int id) {
    const Person& person = personOf(id);
    ByteWriter talk;
    talk.writeInt(id).writeUTF(person.words);
    ByteWriter services;
    // A multimap keeps entries of the same key in the order in which they were put in, so 103
    // offers to keep things first and to find friends second. The short SERVICE and the int after
    // it are the pair that CG_CLICK_NPC_FUNC reads when one is chosen.
    const auto [first, end] = SERVICES.equal_range(id);
    for (auto service = first; service != end; ++service)
        services.writeUTF(service->second.first)
            .writeShort(SERVICE)
            .writeInt(service->second.second)
            .writeShort(0)
            .writeByte(service->second.second)
            .writeInt(0);
    player.feature<QuestFeature>().writeChoices(talk, id, int(std::distance(first, end)), services);
    player.send(OpcodeTable::GC_NPC_DIALOG, talk);
}

// Throws for an unknown number, as personOf does.
std::string SceneFeature::nameOf(int person) {
    return personOf(person).name;
}

void SceneFeature::CG_CLICK_NPC_FUNC(ByteReader& body) {
    const int person = personOf(body.readInt()).id;
    // The two reads happen from left to right, so the kind must stay before the id, as it lies in
    // the message.
    const int kind = body.readShort(), id = body.readInt();
    // Any other kind belongs to a quest, and its id means something to QuestFeature alone. For a
    // service the id is a Function. STORE is not answered here.
    if (kind != SERVICE)
        player.feature<QuestFeature>().choose(person, id);
    else if (id == HIRE)
        player.feature<GeneralsFeature>().offer();
    else if (id == SHOP)
        player.feature<CarryShopFeature>().offer();
}

// Sends the buildings twice: first with function, place and people, then with their signs. Both
// lists carry the same count and go through the same vector, so they agree on order and length.
void SceneFeature::sendScene(int id) {
    const City& city = cityOf(id);
    ByteWriter scene;
    scene.writeInt(id).writeUTF(city.name).writeUTF(city.map).writeInt(city.buildings.front().id);
    scene.writeShort(int(city.buildings.size()));
    for (const Building& building : city.buildings) {
        scene.writeInt(building.id).writeUTF(building.name).writeUTF("");
        scene.writeShort(building.function).writeInt(id).writeShort(building.x).writeShort(building.y);
        scene.writeShort(int(building.people.size()));
        for (const int person : building.people)
            write(scene, personOf(person));
    }
    scene.writeShort(int(city.buildings.size()));
    for (const Building& building : city.buildings)
        scene.writeInt(building.id).writeUTF(building.sign).writeShort(0);
    player.send(OpcodeTable::GC_SCENE_INFO, scene);
}

void SceneFeature::sendWanderer() {
    ByteWriter visitors;
    // A list of one person, to which the numbers of his city and building are added below, 1 and
    // 11 with this table. The chained calls all write to the same buffer, so their order is the
    // order of the message.
    write(visitors.writeShort(1), personOf(WANDERER));
    const City& home = CITIES.front();
    player.send(OpcodeTable::GC_MYSTERIOUS_NPC_ADD, visitors.writeInt(home.id).writeInt(home.buildings[0].id));
}
