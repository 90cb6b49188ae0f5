#include "demo/server/HolyCityFeature.h"

#include "demo/server/DemoGuilds.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/GeneralsFeature.h"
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

    while (visitors_.size() < VISITORS)
        invite(next_++);
    ByteWriter page;
    page.writeShort(1).writeShort(1).writeShort(int(visitors_.size()));
    for (const Visitor& visitor : visitors_)
        write(page, visitor);
    player.send(OpcodeTable::GC_HEGEMONY_CITY_PLAYERS, page);
}

// First the neighbours, then people from all guilds. Whoever is famous looks like himself.
void HolyCityFeature::invite(int number) {
    const std::vector<DemoNeighbour>& neighbours = DemoNeighbour::all();
    const DemoGuild& guild = DemoGuild::all()[size_t(number * 7 % 19)];
    Visitor visitor{{}, "", "", "", guild.name, "", 0, 1, (number * 3 + 1) % 5};
    if (number < int(neighbours.size())) {
        const DemoNeighbour& who = neighbours[size_t(number)];
        visitor = {who.roleId(), who.name,       std::to_string(who.figure), "", guild.name, "", who.level,
                   who.sex(),    visitor.quality};
    } else {
        const DemoMember who = DemoGuild::applicant(number * 5);
        visitor.roleId = who.roleId;
        visitor.name = who.name;
        visitor.level = who.level;
        visitor.sex = who.sex;
        const auto famous = std::ranges::find(GeneralsFeature::all(), who.name, &DemoGeneral::name);
        visitor.figure = std::to_string(famous != GeneralsFeature::all().end() ? famous->id
                                        : who.sex                              ? 36001 + number % 12
                                                                               : 36021 + number % 4);
    }
    if (number % 9 == 4)
        visitor.fashion = "30050";
    if (number % 11 == 5)
        visitor.companion = "24901";
    const bool isKnown = std::ranges::find(visitors_, visitor.name, &Visitor::name) != visitors_.end();
    if (!isKnown && visitor.name != player.account->role)
        visitors_.push_back(visitor);
}

void HolyCityFeature::write(ByteWriter& body, const Visitor& visitor) const {
    body.write(visitor.roleId).writeUTF(visitor.name).writeShort(visitor.level).writeByte(visitor.sex);
    DemoItemKind::writeProps(body, {{Keys::BODY_IMG, visitor.figure},
                                    {Keys::FASHION_BODY, visitor.fashion},
                                    {Keys::SHOW_COLOR, std::to_string(visitor.quality)},
                                    {Keys::CITY_GUILD_NAME, visitor.guild},
                                    {Keys::BEAUTY, visitor.companion}});
}

void HolyCityFeature::change() {
    if (player.ended() || player.hearsNothing() || visitors_.size() < VISITORS)
        return;
    const Visitor gone = visitors_.back();
    visitors_.pop_back();
    player.send(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_EXIT, ByteWriter().write(gone.roleId));
    while (visitors_.size() < VISITORS)
        invite(next_++);
    ByteWriter body;
    write(body, visitors_.back());
    player.send(OpcodeTable::GC_HEGEMONY_CITY_PLAYER_ENTER, body);
}
