/*
 * Keeps the player's daily counters as named numbers in his account, so they outlast a login on
 * the same day. enter() clears them when the stored date is not today's and sends the full list;
 * count() changes one and reports it. lookAtClock() does the same reset for a player who stays
 * past midnight.
 */
#include "demo/server/DailyCountersFeature.h"

#include "game/config/DailyCounterTypes.h"
#include "game/config/OpcodeTable.h"

namespace {

using Types = DailyCounterTypes;

const DemoFeature::Listed<DailyCountersFeature> dailyCountersFeature(DemoFeature::FIRST);

// Those that count upwards: how often he has done it already.
bool countsUp(int counter) {
    return counter == Types::TODAY_BOUGHT_CHALLENGE_COUNT || counter == Types::CALL_HUNTER_TIMES ||
           counter == Types::BLESS || counter == Types::CONVOY_REPAIR_COUNT || counter == Types::CONVOY_BUY_COUNT;
}

int firstOf(int counter) {
    if (countsUp(counter))
        return 0;
    return counter == Types::BEAUTY_SIGN_TIMES ? 1 : DailyCountersFeature::OF_EACH;
}

void write(ByteWriter& body, int counter, int left) {
    body.writeShort(counter).writeInt(left).writeInt(DailyCountersFeature::OF_EACH);
}

} // namespace

int DailyCountersFeature::today() {
    // Year 2024, month 3 and day 7 give 20240307, so each date has a number of its own.
    const Clock::Fields date = Clock::local(now());
    return (date.year * 100 + date.month) * 100 + date.day;
}

void DailyCountersFeature::lookAtClock() {
    if (player.ended())
        return midnight_.stop();
    if (player.number("day") == today())
        return;
    enter();
    // Adding 0 changes nothing but sends one update for each counter.
    for (int counter = 1; counter <= Types::BEAUTY_SIGN_TIMES; ++counter)
        count(counter, 0); // open windows listen to changes only
}

// A missing counter starts with its first value, so erasing it is enough to reset it. The key must
// begin with "today's " for enter() to find it.
int& DailyCountersFeature::left(int counter) const {
    return player.number("today's counter " + std::to_string(counter), firstOf(counter));
}

void DailyCountersFeature::count(int counter, int by) {
    ByteWriter body;
    write(body, counter, left(counter) += by);
    player.send(OpcodeTable::GC_DAILY_COUNTER_UPDATE, body);
}

void DailyCountersFeature::enter() {
    if (std::exchange(player.number("day"), today()) != today())
        std::erase_if(player.account->numbers, [](const auto& number) { return number.first.starts_with("today's "); });
    midnight_.start();
    ByteWriter body;
    body.writeShort(Types::BEAUTY_SIGN_TIMES);
    for (int counter = 1; counter <= Types::BEAUTY_SIGN_TIMES; ++counter)
        write(body, counter, left(counter));
    player.send(OpcodeTable::GC_DAILY_COUNTER_LIST, body);
}
