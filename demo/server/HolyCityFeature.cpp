/*
 * Fills one scene with residents and a changing crowd, and tells the client about both. A first
 * arrival sends the city with its residents, then tops the crowd up and sends it as one page; any
 * arrival starts the timer, and leave stops it. Each later change swaps the newest visitor for
 * another. The counter next_ is shared by both paths, so the choice of people goes on where it
 * stopped.
 */
#include "demo/server/HolyCityFeature.h"

#include "demo/server/DemoItemKinds.h"
#include "demo/server/DemoNeighbours.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<HolyCityFeature> holyCityFeature;

constexpr size_t VISITORS = 30;

struct Resident {
    int id; // as SceneFeature knows him
    const char *name, *picture;
    int x, y;
};
constexpr Resident RESIDENTS[] = {{401, "Master Sima Hui", "36101", 480, 268},
                                  {402, "Flower seller Lan", "36102", 236, 300},
                                  {403, "Drummer Gao", "36103", 700, 290},
                                  {404, "Storyteller Yue", "36104", 170, 470}};

// The first guild in the list holds the city; its name here and its id in arrive must come from
// the same entry.
const std::string& holder() {
    return DemoGuild::all().front().name;
}

} // namespace

HolyCityFeature::HolyCityFeature(DemoPlayer& owner) : DemoFeature(owner) {
    event("visitor", &HolyCityFeature::change);
}

void HolyCityFeature::writeMapPlace(ByteWriter& map) const {
    map.writeInt(SCENE).writeUTF("holycity").writeShort(640).writeShort(270);
    DemoItemKind::writeProps(map, {{Keys::CITY_DESC, "held by " + holder()}});
}

void HolyCityFeature::arrive(bool isNew) {
    changing_.start();
    if (!isNew)
        return;
    ByteWriter city;
    city.writeInt(SCENE).writeUTF("").write(DemoGuild::all().front().id()).writeUTF(holder());
    city.writeShort(int(std::size(RESIDENTS)));
    for (const Resident& resident : RESIDENTS) {
        city.writeInt(resident.id).writeUTF(resident.name);
        for (int i = 0; i < 4; ++i) // as he stands there, on the map, among others, and as he talks
            city.writeUTF(resident.picture);
        city.writeShort(resident.x).writeShort(resident.y).writeShort(0);
    }
    player.send(OpcodeTable::GC_HEGEMONY_CITY_INFO, city);

    // An invitation may add nobody, so this counts the visitors and not the calls. It ends only if
    // the neighbours offer thirty different people besides the player.
    while (visitors_.size() < VISITORS)
        invite(next_++);
    ByteWriter page;
    page.writeShort(1).writeShort(1).writeShort(int(visitors_.size()));
    for (const DemoNeighbour* visitor : visitors_)
        write(page, *visitor);
    player.send(OpcodeTable::GC_HEGEMONY_CITY_PLAYERS, page);
}

// First those nearby, then people from everywhere.
void HolyCityFeature::invite(size_t number) {
    // The nearby people must stand at the front of the whole list. With 10 nearby and 100 in all,
    // number 3 takes entry 3, while number 12 takes 10 + 156 % 90 = 76. Whoever is already there,
    // or bears the player's name, is passed over.
    const std::vector<DemoNeighbour>& people = DemoNeighbour::all();
    const size_t nearby = DemoNeighbour::nearby().size();
    const DemoNeighbour& who = people[number < nearby ? number : nearby + number * 13 % (people.size() - nearby)];
    if (std::ranges::find(visitors_, &who) == visitors_.end() && who.name != player.account->role)
        visitors_.push_back(&who);
}

void HolyCityFeature::write(ByteWriter& body, const DemoNeighbour& who) {
    body.write(who.roleId()).writeUTF(who.name).writeShort(who.level).writeByte(who.sex);
    DemoItemKind::writeProps(body, {{Keys::BODY_IMG, std::to_string(who.figure)},
                                    {Keys::FASHION_BODY, who.number % 9 == 5 ? "30050" : ""},
                                    {Keys::SHOW_COLOR, std::to_string((who.number * 3 + 3) % 5)},
                                    {Keys::CITY_GUILD_NAME, who.guild},
                                    {Keys::BEAUTY, who.number % 11 == 6 ? "24901" : ""}});
}

void HolyCityFeature::change() {
    // Before the first arrival has filled the crowd there is no last visitor to take away.
    if (player.ended() || player.hearsNothing() || visitors_.size() < VISITORS)
        return;
    player.send(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_EXIT, ByteWriter().write(visitors_.back()->roleId()));
    visitors_.pop_back();
    while (visitors_.size() < VISITORS)
        invite(next_++);
    ByteWriter body;
    // The place that was freed is the last one, so the newcomer is found at the back.
    write(body, *visitors_.back());
    player.send(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_ENTER, body);
}
