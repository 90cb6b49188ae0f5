#include "demo/server/ChatFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

namespace {

constexpr int PRIZES[] = {5, 88, 10, 200, 20, 50};
constexpr int HITS[] = {4, 2, 0, 1, 5}; // the prizes of the day's throws, as places in PRIZES
constexpr int THROWS = int(std::size(HITS));
constexpr int GOLD = 10; // the price of a throw
constexpr int LEVEL = 7; // of whoever may play, from his next visit on
constexpr int DAY = 24 * 3600;

// A wheel on the market: five throws, each for some gold.
class GodDartFeature : public DemoFeature {
public:
    explicit GodDartFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_THROW_DART_START, &GodDartFeature::CG_THROW_DART_START);
        on(OpcodeTable::CG_THROW_DART, &GodDartFeature::CG_THROW_DART);
        on(OpcodeTable::CG_DART_CONTINUE, &GodDartFeature::CG_DART_CONTINUE);
    }

    void enter() override {
        if (thrown() < THROWS && player.feature<PlayerFeature>().has(GamePropertyKeys::LEVEL) >= LEVEL)
            tellInfo();
    }
    void depart() override { // he gets back what he has paid for a throw that he could not make
        if (isSpinning_)
            player.feature<PlayerFeature>().change(GamePropertyKeys::YUANBAO, GOLD);
    }

private:
    int& thrown() const { return player.number("darts thrown"); }

    void tellInfo() {
        const int today = now() / DAY * DAY;
        ByteWriter body;
        body.writeInt(thrown()).writeInt(THROWS).writeInt(1).writeInt(GOLD).writeShort(int(std::size(PRIZES)));
        for (const int prize : PRIZES)
            body.writeInt(prize);
        player.send(OpcodeTable::GC_GOD_DART_INFO, body.writeInt(today).writeInt(today + 3 * DAY));
    }

    void CG_THROW_DART_START(ByteReader&) {
        isSpinning_ = thrown() < THROWS && player.feature<PlayerFeature>().pay(GOLD);
        player.send(OpcodeTable::GC_THROW_DART_START, ByteWriter().writeInt(isSpinning_));
    }

    void CG_THROW_DART(ByteReader&) {
        if (!std::exchange(isSpinning_, false))
            return player.server.complain("the wheel does not turn");
        const int prize = PRIZES[HITS[thrown()++]];
        player.feature<PlayerFeature>().change(GamePropertyKeys::YUANBAO, prize);
        player.send(OpcodeTable::GC_THROW_DART_RESULT, ByteWriter().writeInt(prize).writeInt(thrown() == THROWS));
        player.feature<ChatFeature>().tell("You win " + std::to_string(prize) + " gold.");
    }

    void CG_DART_CONTINUE(ByteReader&) { tellInfo(); }

    bool isSpinning_ = false;
};
const DemoFeature::Listed<GodDartFeature> godDartFeature;

} // namespace
