/*
 * Runs a cycle from dice to arts: a throw uses up one of the day's chances and leaves a number of
 * successes, throwing again raises it, and taking it turns it into culture, which studying spends
 * on the level of an art. At most one throw is open at a time, and isThrown() decides which of
 * these steps are allowed. The state lies in the named numbers of the player, and each step sends
 * the client the new values.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Counters = DailyCounterTypes;
using Keys = GamePropertyKeys;

namespace {

constexpr int FULL = 35;             // qi
constexpr int FLOWING = 7;           // qi that a throw takes
constexpr int FREE = 5, PRICE = 10;  // the last throws of a day cost gold
constexpr int PERCENT_OF_LEVEL = 22; // hundredths of a percent for each level of an art

// The place in this list is the art's number in the messages and in the names of the stored
// levels. The level is where a player starts who is no beginner.
constexpr struct {
    int property, level;
} ARTS[] = {{Keys::HP_MAX, 150},      {Keys::MAGIC_ATTACK, 124},  {Keys::PHY_ATTACK, 196},
            {Keys::FIRST_ATTACK, 88}, {Keys::MAGIC_DEFENCE, 225}, {Keys::CRIT, 112}};
constexpr int ART_LEVELS = 5, FORCE_OF_STUDY = 25; // what studying an art once brings

// Read by the number of successes, 0 to 6, so this list and INSIGHT need seven entries each.
constexpr int CULTURE[] = {40, 40, 50, 60, 100, 140, 200};
constexpr int INSIGHT[] = {0, 0, 0, 0, 3, 6, 9};
// The successes of one throw after the other; throwing again brings up to two more.
constexpr int THROWS[] = {2, 1, 3, 2, 4};

// The player practises the six arts with dice, and studies them with the culture that he has won.
class SixArtsFeature : public DemoFeature {
public:
    explicit SixArtsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_SIX_ARTS_OPEN_PANEL, &SixArtsFeature::CG_SIX_ARTS_OPEN_PANEL);
        on(OpcodeTable::CG_SIX_ARTS_CULTURE_OPER, &SixArtsFeature::CG_SIX_ARTS_CULTURE_OPER);
        on(OpcodeTable::CG_SIX_ARTS_STORE_GAS, &SixArtsFeature::CG_SIX_ARTS_STORE_GAS);
        on(OpcodeTable::CG_SIX_ARTS_UPGRADE, &SixArtsFeature::CG_SIX_ARTS_UPGRADE);
        on(OpcodeTable::CG_CHOOSE_SIX_ARTS_BUFF, &SixArtsFeature::CG_CHOOSE_SIX_ARTS_BUFF);
    }

    void enter() override { role().change(Keys::SIX_ART_BUFF_INDEX, 0); } // who goes with him

private:
    int& culture() { return player.number("culture", 260); }
    int& qi() { return player.number("qi", 14); }
    // The second argument is the value to start with: "art 0" begins at 150, or at 0 for a
    // beginner.
    int& level(int art) {
        return player.number("art " + std::to_string(art), role().isBeginner() ? 0 : ARTS[art].level);
    }
    // The limit is five times the player's level, 200 at level 40. It is tested before a step of
    // five, so an art at 196 may still rise to 201.
    bool isFull(int art) { return level(art) >= role().has(Keys::LEVEL) * 5; }
    int& isThrown() { return player.number("dice thrown"); } // and not kept yet
    int& successes() { return player.number("dice that succeeded"); }
    int& again() { return player.number("today's dice thrown again"); } // for gold
    DailyCountersFeature& counters() { return player.feature<DailyCountersFeature>(); }
    PlayerFeature& role() { return player.feature<PlayerFeature>(); }

    void CG_SIX_ARTS_OPEN_PANEL(ByteReader&) {
        sendDice();
        sendInfo();
        ByteWriter body;
        // The count belongs to the loop below, and both must change together.
        body.writeShort(3);
        for (int buff = 1; buff <= 3; ++buff)
            body.writeByte(buff)
                .writeInt(buff == 1 ? 1'200 : 160)
                .writeInt(buff == 1 ? 1'800 : 240)
                .writeInt(500)
                .writeShort(600);
        player.send(OpcodeTable::GC_SIX_ARTS_VALUES, body);
    }

    void CG_SIX_ARTS_CULTURE_OPER(ByteReader& body) {
        switch (body.readByte()) {
        case 0:
            return practise();
        case 1:
            return practiseAgain();
        case 2:
            return take();
        default:
            player.server.complain("nobody can do that with dice");
        }
    }

    void practise() {
        const int left = counters().left(Counters::SIXART_CULTURE);
        if (isThrown() || left <= 0)
            return player.server.complain("the dice cannot be thrown now");
        // With six throws left the next is free, with five it costs 10. Paying comes before
        // counting, so a player without the gold loses no throw.
        if (!role().pay(left > FREE ? 0 : PRICE))
            return;
        counters().count(Counters::SIXART_CULTURE);
        // "practised" runs on from throw to throw, and the remainder starts the list again: 2, 1,
        // 3, 2, 4, then 2 once more.
        successes() = THROWS[size_t(player.number("practised")++) % std::size(THROWS)];
        isThrown() = true;
        sendDice();
    }

    void practiseAgain() {
        if (!isThrown())
            return player.server.complain("there is nothing to throw again");
        if (successes() == 6)
            return player.refuse("All six dice have succeeded.");
        // Free repeats go first. After them the price climbs by 5 with each paid one, 20, 25, 30,
        // and stays at 50 from the seventh on.
        if (counters().left(Counters::SIXART_FREE_RECULTURE) > 0)
            counters().count(Counters::SIXART_FREE_RECULTURE);
        else if (role().pay(std::min(50, 20 + 5 * again())))
            ++again();
        else
            return;
        // An odd number gains two and an even one gains one, up to six. A throw of 2 goes to 3,
        // then 5, then 6.
        successes() = std::min(successes() + 1 + successes() % 2, 6);
        sendDice();
    }

    void take() {
        if (!isThrown())
            return player.server.complain("there is nothing to take");
        // Asked before the qi goes down, so even a rest smaller than 7 gives the full bonus.
        const bool flows = qi() > 0;
        // It multiplies before it halves, to lose nothing. Three successes bring 60 * 3 / 2 = 90
        // with qi and 60 without.
        culture() += CULTURE[successes()] * (flows ? 3 : 2) / 2;
        qi() = std::max(qi() - FLOWING, 0);
        if (INSIGHT[successes()])
            role().change(Keys::ROLEBASE_XIUWEI, INSIGHT[successes()]);
        isThrown() = false;
        sendDice();
        sendInfo();
    }

    void CG_SIX_ARTS_STORE_GAS(ByteReader&) {
        if (counters().left(Counters::SIXART_FULL_AIR) <= 0)
            return player.server.complain("nobody rests all day");
        counters().count(Counters::SIXART_FULL_AIR);
        // Sets the qi and does not add to it, so what was left is lost. 35 lasts for five throws.
        qi() = FULL;
        sendInfo();
    }

    // next is a reference to the stored number, so each call goes on after the art studied last.
    // If art 0 is full and art 1 is not, it returns 1 and keeps 2. After five full arts it returns
    // the sixth untested, and the caller refuses if that is full too.
    int anyArt() { // one that he has not learned to its end, when there is any
        int& next = player.number("studied");
        for (size_t i = 1; i < std::size(ARTS) && isFull(next % int(std::size(ARTS))); ++i)
            ++next;
        return next++ % int(std::size(ARTS));
    }

    void CG_SIX_ARTS_UPGRADE(ByteReader& body) {
        const int chosen = body.readByte();
        // The client counts arts from 1, and 0 or less leaves the choice to anyArt. The bound is
        // tested before level(), which reads ARTS with this number.
        const int art = chosen > 0 ? chosen - 1 : anyArt();
        if (art >= int(std::size(ARTS)))
            return player.server.complain("there is no such art");
        // Up to level 227 studying costs 100, since 227 * 22 = 4994. From 228 on, with 5016, it
        // costs 200.
        const int price = level(art) * PERCENT_OF_LEVEL < 5'000 ? 100 : 200;
        if (isFull(art))
            return player.refuse("You have learned all that there is to it. Come back with a higher level.");
        if (culture() < price)
            return player.refuse("That takes more culture.");
        culture() -= price;
        level(art) += ART_LEVELS;
        role().change(Keys::BATTLE_FORCE, FORCE_OF_STUDY);
        sendInfo();
    }

    void CG_CHOOSE_SIX_ARTS_BUFF(ByteReader& body) {
        const int buff = body.readByte();
        // change() takes a difference, so going from buff 1 to 3 passes 2.
        role().change(Keys::SIX_ART_BUFF_INDEX, buff - role().has(Keys::SIX_ART_BUFF_INDEX));
    }

    void sendDice() {
        player.send(OpcodeTable::GC_SIX_ARTS_DICE,
                    ByteWriter().writeByte(isThrown() ? 0 : 1).writeByte(successes()).writeByte(again()));
    }

    void sendInfo() {
        ByteWriter body;
        body.writeInt(culture()).writeByte(qi()).writeShort(int(std::size(ARTS)));
        for (int art = 0; art < int(std::size(ARTS)); ++art) {
            body.writeByte(art).writeShort(level(art)).writeShort(1);
            // The value goes as text in hundredths of a percent: level 150 gives "3300", which is
            // 33%.
            body.writeShort(ARTS[art].property).writeUTF(std::to_string(level(art) * PERCENT_OF_LEVEL));
        }
        player.send(OpcodeTable::GC_SIX_ARTS_INFO, body);
    }
};
const DemoFeature::Listed<SixArtsFeature> sixArtsFeature;

} // namespace
