/*
 * Runs one quest at a time for a player: he accepts a kind, other features report deeds through
 * did(), and progress climbs to the number of stars, when the quest can be handed in. The stars
 * are both the goal and the measure of the reward, and each handing in draws new ones. The state
 * lives in the player's numbers, reached through small methods that return references, so the
 * object itself keeps nothing.
 */
#include "demo/server/DailyQuestFeature.h"

#include "core/net/ServerClock.h"
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/dailyquest/DailyQuestConstants.h"

#include <algorithm>

using Constants = DailyQuestConstants;
using Keys = GamePropertyKeys;

namespace {

const DemoFeature::Listed<DailyQuestFeature> dailyQuestFeature;

constexpr int KINDS[] = {Constants::TRAIN, Constants::ENHANCE, Constants::RAID, Constants::CONSUMEYUANBAO,
                         Constants::ARENA};
constexpr int SENIOR_LEVEL = 24;
constexpr int COSTS[] = {10, 10, 15, 15, 20, 20, 25, 25, 30, 30}; // of new stars, by those of the week
constexpr int EXTRA_ITEM = 2011;
constexpr int ORANGE = 4;
constexpr int DAY = 86'400;

} // namespace

DailyQuestFeature::DailyQuestFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_DQ_ACCEPT, &DailyQuestFeature::CG_DQ_ACCEPT);
    on(OpcodeTable::CG_DQ_REFRESH, &DailyQuestFeature::CG_DQ_REFRESH);
    on(OpcodeTable::CG_DQ_FULL_STAR, &DailyQuestFeature::CG_DQ_FULL_STAR);
    on(OpcodeTable::CG_DQ_FINISH2, &DailyQuestFeature::CG_DQ_FINISH2);
}

// From level 24 on, stars are drawn up to a limit of their own, a refresh is priced by the week's
// best, and star iron joins the reward.
bool DailyQuestFeature::isSenior() const {
    return player.feature<PlayerFeature>().has(Keys::LEVEL) >= SENIOR_LEVEL;
}

// The name does not begin with "today's", so an accepted quest outlives midnight, as does its
// progress.
int& DailyQuestFeature::accepted() const {
    return player.number("daily quest", Constants::NO_CHOOSE_TYPE);
}

int& DailyQuestFeature::progress() const {
    return player.number("daily quest's progress");
}

int& DailyQuestFeature::star() const {
    return player.number("daily quest's stars", 2);
}

int& DailyQuestFeature::weekStars() const {
    // Day 0 of the epoch was a Thursday, so the added 3 lets the number change on Mondays: day 3
    // gives 6 / 7 = 0, day 4 gives 7 / 7 = 1. A new week means a new name and thus a fresh count.
    const int week = (now() / DAY + 3) / 7; // from Monday on
    return player.number("stars of week " + std::to_string(week), 3);
}

void DailyQuestFeature::draw() {
    const int tries = ++player.number("stars drawn");
    // No chance is involved: the remainder is less than the limit, so the stars lie between 1 and
    // the limit. With a limit of 5, say, the draws would run 4, 2, 5, 3, 1 and begin again.
    star() = 1 + tries * 3 % (isSenior() ? Constants::WEEK_MAX_STAR : Constants::MAX_STAR);
}

// Must agree with what CG_DQ_FINISH2() hands out for the same stars.
void DailyQuestFeature::writeReward(ByteWriter& body) const {
    const DemoItemKind& item = DemoItemKind::all().at(EXTRA_ITEM);
    body.writeByte(star()).writeShort(400 * star()).writeUTF(item.name).writeShort(star()).writeByte(item.quality);
}

void DailyQuestFeature::writeQuests(ByteWriter& body) const {
    body.writeShort(int(std::size(KINDS)));
    for (const int kind : KINDS)
        body.writeByte(kind).writeByte(kind == accepted() ? progress() : 0);
}

void DailyQuestFeature::sendInfo() const {
    ByteWriter body;
    writeReward(body.writeByte(accepted()));
    writeQuests(body);
    body.writeByte(weekStars()).writeUTF("Star iron").writeShort(isSenior() ? star() / 2 : 0).writeByte(ORANGE);
    player.send(OpcodeTable::GC_DQ_INFO, body);
}

void DailyQuestFeature::sendStars() const {
    ByteWriter body;
    writeReward(body);
    player.send(OpcodeTable::GC_DQ_STAR_REWARD, body);
    if (isSenior()) // there is star iron, too
        sendInfo();
}

void DailyQuestFeature::enter() {
    sendInfo();
    ByteWriter costs;
    costs.writeShort(int(std::size(COSTS)));
    for (size_t i = 0; i < std::size(COSTS); ++i)
        costs.writeByte(int(i) + 1).writeInt(COSTS[i]);
    player.send(OpcodeTable::GC_DQ_STATE_LIST, costs);
}

void DailyQuestFeature::did(int kind) {
    // The test is not for equality, because a refresh may draw fewer stars than the progress
    // already made.
    if (kind != accepted() || progress() >= star())
        return;
    ++progress();
    ByteWriter body;
    writeQuests(body);
    player.send(OpcodeTable::GC_DQ_TARGET_LIST, body);
}

void DailyQuestFeature::CG_DQ_ACCEPT(ByteReader& request) {
    const int kind = request.readByte();
    if (kind != Constants::DROP_QUEST && accepted() != Constants::NO_CHOOSE_TYPE)
        return player.refuse("Finish the quest that you have, or give it up first.");
    if (player.feature<DailyCountersFeature>().left(DailyCounterTypes::DAILY_QUEST_TIMES) <= 0)
        return player.refuse("You have done enough for today.");
    accepted() = kind;
    progress() = 0;
    sendInfo();
}

void DailyQuestFeature::CG_DQ_REFRESH(ByteReader&) {
    // The week's best picks the price, 3 stars giving COSTS[2] = 15; the clamp keeps the index
    // within 0 to 9.
    const int cost = isSenior() ? COSTS[std::clamp(weekStars(), 1, 10) - 1] : Constants::REFRESH_YB;
    if (!player.feature<PlayerFeature>().pay(cost))
        return;
    draw();
    sendStars();
}

void DailyQuestFeature::CG_DQ_FULL_STAR(ByteReader&) {
    // Each later day makes it 50 cheaper: day 1 costs 350, day 7 costs 50.
    if (!player.feature<PlayerFeature>().pay(50 * (8 - ServerClock::getCurrentDay())))
        return;
    star() = Constants::MAX_STAR;
    sendStars();
}

void DailyQuestFeature::CG_DQ_FINISH2(ByteReader& request) {
    const bool isQuick = request.readByte() == Constants::FINISH_QUICK;
    if (accepted() == Constants::NO_CHOOSE_TYPE || (!isQuick && progress() < star()))
        return player.server.complain("no daily quest can be handed in");
    PlayerFeature& role = player.feature<PlayerFeature>();
    if (isQuick && !role.pay(Constants::QUICK_FINISH_YB))
        return;
    // The reward has to be reckoned before draw() replaces the stars. Five stars bring 2000, five
    // items and, for a senior, 5 / 2 = 2 debris.
    role.change(Keys::YUELI, 400 * star());
    player.feature<ItemsFeature>().present({{EXTRA_ITEM, star()}});
    if (isSenior())
        role.change(Keys::SHENBINGDEBRIS, star() / 2);
    player.feature<DailyCountersFeature>().count(DailyCounterTypes::DAILY_QUEST_TIMES);
    // The week keeps its best quest, not the sum.
    weekStars() = std::max(weekStars(), star());
    accepted() = Constants::NO_CHOOSE_TYPE;
    progress() = 0;
    draw();
    sendInfo();
}
