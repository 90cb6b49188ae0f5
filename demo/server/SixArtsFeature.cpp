#include "demo/server/DailyCountersFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Counters = DailyCounterTypes;
using Keys = GamePropertyKeys;

namespace {

constexpr int FULL = 35;                 // qi
constexpr int FLOWING = 7, RESTING = 21; // qi that a throw takes, and that a rest brings
constexpr int FREE = 5, PRICE = 10;      // the last throws of a day cost gold
constexpr int PERCENT_OF_LEVEL = 22;     // hundredths of a percent for each level of an art

constexpr struct {
    int property, level;
} ARTS[] = {{Keys::HP_MAX, 150},      {Keys::MAGIC_ATTACK, 124},  {Keys::PHY_ATTACK, 196},
            {Keys::FIRST_ATTACK, 88}, {Keys::MAGIC_DEFENCE, 225}, {Keys::CRIT, 112}};
constexpr int ART_LEVELS = 5, FORCE_OF_STUDY = 25; // what studying an art once brings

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

private:
    int& culture() { return player.number("culture", 260); }
    int& qi() { return player.number("qi", 14); }
    int& level(int art) { return player.number("art " + std::to_string(art), ARTS[art].level); }
    DailyCountersFeature& counters() { return player.feature<DailyCountersFeature>(); }
    PlayerFeature& role() { return player.feature<PlayerFeature>(); }

    void CG_SIX_ARTS_OPEN_PANEL(ByteReader&) {
        sendDice();
        sendInfo();
        ByteWriter body;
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
        if (isThrown_ || left <= 0)
            return player.server.complain("the dice cannot be thrown now");
        if (!role().pay(left > FREE ? 0 : PRICE))
            return;
        counters().count(Counters::SIXART_CULTURE);
        successes_ = THROWS[size_t(player.number("practised")++) % std::size(THROWS)];
        isThrown_ = true;
        sendDice();
    }

    void practiseAgain() {
        if (!isThrown_)
            return player.server.complain("there is nothing to throw again");
        if (counters().left(Counters::SIXART_FREE_RECULTURE) > 0)
            counters().count(Counters::SIXART_FREE_RECULTURE);
        else if (role().pay(std::min(50, 20 + 5 * again_)))
            ++again_;
        else
            return;
        successes_ = std::min(successes_ + 1 + successes_ % 2, 6);
        sendDice();
    }

    void take() {
        if (!isThrown_)
            return player.server.complain("there is nothing to take");
        const bool flows = qi() > 0;
        culture() += CULTURE[successes_] * (flows ? 3 : 2) / 2;
        qi() = std::max(qi() - FLOWING, 0);
        if (INSIGHT[successes_])
            role().change(Keys::ROLEBASE_XIUWEI, INSIGHT[successes_]);
        isThrown_ = false;
        sendDice();
        sendInfo();
    }

    void CG_SIX_ARTS_STORE_GAS(ByteReader&) {
        if (counters().left(Counters::SIXART_FULL_AIR) <= 0)
            return player.server.complain("nobody rests all day");
        counters().count(Counters::SIXART_FULL_AIR);
        qi() = std::min(qi() + RESTING, FULL);
        sendInfo();
    }

    void CG_SIX_ARTS_UPGRADE(ByteReader& body) {
        const int chosen = body.readByte();
        const int art = chosen > 0 ? chosen - 1 : player.number("studied")++ % int(std::size(ARTS));
        if (art >= int(std::size(ARTS)))
            return player.server.complain("there is no such art");
        const int price = level(art) * PERCENT_OF_LEVEL < 5'000 ? 100 : 200;
        if (level(art) >= role().has(Keys::LEVEL) * 5)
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
        role().change(Keys::SIX_ART_BUFF_INDEX, buff - role().has(Keys::SIX_ART_BUFF_INDEX));
    }

    void sendDice() {
        player.send(OpcodeTable::GC_SIX_ARTS_DICE,
                    ByteWriter().writeByte(isThrown_ ? 0 : 1).writeByte(successes_).writeByte(again_));
    }

    void sendInfo() {
        ByteWriter body;
        body.writeInt(culture()).writeByte(qi()).writeShort(int(std::size(ARTS)));
        for (int art = 0; art < int(std::size(ARTS)); ++art) {
            body.writeByte(art).writeShort(level(art)).writeShort(1);
            body.writeShort(ARTS[art].property).writeUTF(std::to_string(level(art) * PERCENT_OF_LEVEL));
        }
        player.send(OpcodeTable::GC_SIX_ARTS_INFO, body);
    }

    bool isThrown_ = false; // the player has thrown, and not kept the result yet
    int successes_ = 0;
    int again_ = 0; // how often the player has thrown again for gold
};
const DemoFeature::Listed<SixArtsFeature> sixArtsFeature;

} // namespace
