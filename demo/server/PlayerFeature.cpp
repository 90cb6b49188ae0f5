#include "demo/server/PlayerFeature.h"

#include "demo/server/DailyQuestFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/dailyquest/DailyQuestConstants.h"

using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<PlayerFeature> playerFeature(DemoFeature::FIRST);

// What a player begins with: enough to try everything. The battle force is what his generals bring along.
const std::map<int, int> BELONGINGS = {{Keys::LEVEL, 45},
                                       {Keys::COIN, 860'000},
                                       {Keys::YUANBAO, 5'000},
                                       {Keys::PRIZE_YUANBAO, 240},
                                       {Keys::CURRENT_PHY, 120},
                                       {Keys::VIP_LEVEL, 3},
                                       {Keys::VIP_EXP, 620},
                                       {Keys::VIP_LEVELUP_EXP, 1'000},
                                       {Keys::BATTLE_FORCE, 0},
                                       {Keys::PRESTIGE, 5'200},
                                       {Keys::RECHARGE_CHANGE, 350},
                                       {Keys::YUELI, 64'000},
                                       {Keys::ROLEBASE_XIUWEI, 300},
                                       {Keys::ROLEBASE_CULTILEVEL, 1},
                                       {Keys::STONE, 80},
                                       {Keys::LOCK_STONE, 30},
                                       {Keys::GOLD_STONE, 12},
                                       {Keys::REFINE_STONE, 60},
                                       {Keys::FATESLOT_DEBRIS, 240},
                                       {Keys::SHENBINGDEBRIS, 50},
                                       {Keys::JINJUANSHOPNUM, 10},
                                       {Keys::JEWEL_SLOT_STONE, 20},
                                       {Keys::GREENSTONEDEBRIS, 90},
                                       {Keys::BLUESTONEDEBRIS, 60},
                                       {Keys::PURPLESTONEDEBRIS, 30},
                                       {Keys::EUDEMON_BAG_SIZE, 4},
                                       {Keys::EUDEMON_GREEN_SPRIT, 900},
                                       {Keys::EUDEMON_BLUD_SPRIT, 600},
                                       {Keys::EUDEMON_PURPLE_SPRIT, 400},
                                       {Keys::INTEGRATION, 350},
                                       {Keys::GENERAL_SOUL, 25}};

// The same for beginners, who have nothing else but their level.
const std::map<int, int> BEGINNERS = {{Keys::PRIZE_YUANBAO, 100},     {Keys::CURRENT_PHY, 120},
                                      {Keys::VIP_LEVELUP_EXP, 100},   {Keys::YUELI, 600},
                                      {Keys::ROLEBASE_CULTILEVEL, 1}, {Keys::EUDEMON_BAG_SIZE, 4}};

} // namespace

int& PlayerFeature::has(int property) const {
    const std::map<int, int>& owned = isBeginner() ? BEGINNERS : BELONGINGS;
    const auto found = owned.find(property);
    const int first = property == Keys::LEVEL                  ? firstLevel()
                      : property == Keys::COIN && isBeginner() ? 1'000 * firstLevel()
                      : property == Keys::CURRENT_EXP          ? (isBeginner() ? 0 : 46 * firstLevel())
                      : found == owned.end()                   ? 0
                                                               : found->second;
    return player.number("property " + std::to_string(property), first);
}

void PlayerFeature::change(int property, int by) {
    ByteWriter body;
    body.writeShort(Keys::PLAYER);
    player.roleId().write(body);
    body.writeShort(1).writeInt(property).writeInt(has(property) += by);
    player.send(OpcodeTable::GC_PROPS_INT_CHANGE, body);
    if (by < 0)
        player.server.taken.push_back({player.answered.opcode, player.answered.at, property, -by});
    if (property == Keys::YUANBAO && by < 0)
        player.feature<DailyQuestFeature>().did(DailyQuestConstants::CONSUMEYUANBAO);
}

int PlayerFeature::canSpend(int property) const {
    return has(property) + (property == Keys::YUANBAO ? has(Keys::PRIZE_YUANBAO) : 0);
}

bool PlayerFeature::pay(int price, int property) {
    if (price > canSpend(property)) {
        player.refuse(property == Keys::YUANBAO ? "You have not got so much gold." : "That is more than you have.");
        return false;
    }
    const int gift = std::max(price - std::max(has(property), 0), 0); // what is paid with gold that was one
    if (price > gift)
        change(property, gift - price);
    if (gift > 0)
        change(Keys::PRIZE_YUANBAO, -gift);
    if (gift > 0 && gift == price)
        player.feature<DailyQuestFeature>().did(DailyQuestConstants::CONSUMEYUANBAO);
    return true;
}

// All that a client is told when he enters.
std::map<int, std::string> PlayerFeature::texts() const {
    std::map<int, std::string> all = {{Keys::NAME, player.account->role},
                                      {Keys::GUILDID, "0"},
                                      {Keys::ROLEBASE_PASSPORT_ID, "demo"},
                                      {Keys::HEAD, std::to_string(figure())}};
    for (const auto& [property, text] : player.account->texts)
        all[property] = text;
    return all;
}

void PlayerFeature::change(int property, const std::string& text) {
    player.account->texts[property] = text;
    ByteWriter body;
    body.writeShort(Keys::PLAYER);
    player.roleId().write(body);
    body.writeShort(1).writeInt(property).writeUTF(text);
    player.send(OpcodeTable::GC_PROPS_STRING_CHANGE, body);
}

// Men have odd numbers.
int PlayerFeature::figure() const {
    const auto& templates = Keys::TEMPLATE_ID_LIST;
    const auto chosen = std::find(templates.begin(), templates.end(), player.account->roleTemplate);
    return Keys::CHARIMG_ID_LIST[chosen == templates.end() ? 0 : size_t(chosen - templates.begin())];
}

void PlayerFeature::enter() {
    player.feature<GeneralsFeature>().muster();
    const std::string& name = player.account->role;
    const std::string picture = std::to_string(figure());
    ByteWriter body;
    player.roleId().write(body);
    body.writeInt(has(Keys::LEVEL)).writeInt(figure() % 2).writeUTF(name).writeUTF(picture).writeUTF(picture);
    body.writeShort(int(BELONGINGS.size()));
    for (const auto& [property, first] : BELONGINGS)
        body.writeInt(property).writeInt(has(property));
    const std::map<int, std::string> known = texts();
    body.writeShort(int(known.size()));
    for (const auto& [property, text] : known)
        body.writeInt(property).writeUTF(text);
    player.send(OpcodeTable::GC_PLAYER_INFO, body);

    player.send(OpcodeTable::GC_SERVER_CONSTANTS, ByteWriter().writeShort(2).writeInt(100).writeInt(200));
}
