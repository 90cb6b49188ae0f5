/*
 * Each purchase takes the current price from the player, adds a fixed portion of stamina, counts
 * the purchase for the day and sends the client the next price. The price is a member of the
 * feature, so it rises as long as this object lives and a new object begins at 20.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

namespace {

// The server sells stamina, dearer each time.
class StaminaFeature : public DemoFeature {
public:
    explicit StaminaFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_BUY_STAMINA, &StaminaFeature::CG_BUY_STAMINA);
    }
    void enter() override { sendPrice(); }

private:
    static constexpr int PORTION = 20;

    void CG_BUY_STAMINA(ByteReader&) {
        PlayerFeature& role = player.feature<PlayerFeature>();
        // A refused payment returns before stamina, count or price have changed. Three purchases
        // in a row cost 20, 30 and 40.
        if (!role.pay(price_))
            return;
        role.change(GamePropertyKeys::CURRENT_PHY, PORTION);
        player.feature<DailyCountersFeature>().count(DailyCounterTypes::BUY_STAMINA);
        price_ += 10;
        sendPrice();
    }
    void sendPrice() {
        player.send(OpcodeTable::GC_STAMINA_PRICE, ByteWriter().writeShort(price_).writeShort(PORTION));
    }

    int price_ = 20;
};
const DemoFeature::Listed<StaminaFeature> staminaFeature;

} // namespace
