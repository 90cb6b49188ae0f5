/*
 * Hands out four rewards in order as the player's total payments grow. On entering, he is shown
 * the next one he has not taken, or the client is told to close the panel if none is left. He may
 * look at any page, but take only the next, and only when his total reaches its need. A stored
 * page number is all that records his progress.
 */
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

struct Tier {
    int need;
    std::string words;
    std::vector<DemoItem> items;
};
const std::vector<Tier> TIERS = {
    {100,
     "A warm <font color='0xFFD200'>welcome</font> to everybody who helps this world to grow.",
     {{2001, 10}, {2004, 2}, {2010, 20}, {2012, 10}}},
    {300,
     "The harbour master sends <font color='0xFFD200'>three chests</font>, and his best regards.",
     {{2004, 3}, {2002, 5}, {2011, 5}, {2070, 3}, {2060}}},
    {980,
     "Liu Bei himself raises his cup to you: <font color='0xFF8400'>a robe of the red court</font> is yours.",
     {{2050}, {2005}, {2003, 3}, {2061, 5}, {2060, 5}, {2011, 20}, {2020, 10}}},
    {3'000,
     "Songs will be sung of you. Take what the <font color='0xFF8400'>palace</font> has saved for a friend.",
     {{2005, 5}, {2051}, {2003, 10}, {2061, 20}, {2060, 20}, {2002, 50}, {2070, 20}, {2022, 3}, {2021, 10}}}};

// Rewards for all that the player has paid so far: one tier after the other.
class ChargeRewardFeature : public DemoFeature {
public:
    explicit ChargeRewardFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_CALL_CHARGE_REWARD, &ChargeRewardFeature::CG_CALL_CHARGE_REWARD);
        on(OpcodeTable::CG_GET_CHARGE_REWARD, &ChargeRewardFeature::CG_GET_CHARGE_REWARD);
        event("pay", &ChargeRewardFeature::pay);
    }

    void enter() override { describeNext(); }

private:
    // Counts pages from 1 and is a reference, so ++next() changes the stored value. After the last
    // of four it stands at 5, which describeNext() takes as finished.
    int& next() { return player.number("charge reward", 1); }

    // The event counts in hundreds: 3 adds 300 to the total.
    void pay(int hundreds) { player.feature<PlayerFeature>().change(Keys::RECHARGE_CHANGE, hundreds * 100); }

    void describeNext() {
        if (next() <= int(TIERS.size()))
            describe(next());
        else
            player.send(OpcodeTable::GC_CHARGE_REWARD_CLOSE);
    }

    // The page must lie within the tiers, as the index is not tested here; exists() or
    // describeNext() has done that.
    void describe(int page) {
        const Tier& tier = TIERS[size_t(page) - 1];
        ByteWriter body;
        body.writeShort(int(TIERS.size())).writeShort(page).writeInt(tier.need).writeUTF(tier.words);
        body.writeShort(int(tier.items.size()));
        for (const DemoItem& item : tier.items)
            ItemsFeature::describe(body, item);
        player.send(OpcodeTable::GC_CHARGE_REWARD_INFO, body);
    }

    bool exists(int page) {
        if (page >= 1 && page <= int(TIERS.size()))
            return true;
        player.server.complain("there is no charge reward " + std::to_string(page));
        return false;
    }

    void CG_CALL_CHARGE_REWARD(ByteReader& request) {
        const int page = request.readShort();
        if (exists(page))
            describe(page);
    }

    void CG_GET_CHARGE_REWARD(ByteReader& request) {
        const int page = request.readShort();
        if (!exists(page))
            return;
        // The total is compared but not used up. With 980 paid, pages 1, 2 and 3 can be taken one
        // after another; with 250, page 2 is refused because it needs 300. Asking again for a page
        // already taken fails, since next() has moved on.
        if (page != next() || player.feature<PlayerFeature>().has(Keys::RECHARGE_CHANGE) < TIERS[size_t(page) - 1].need)
            return player.refuse("This gift is not yours now.");
        player.feature<ItemsFeature>().present(TIERS[size_t(page) - 1].items);
        // Has to come before describeNext(), which would otherwise show the same page again.
        ++next();
        player.send(OpcodeTable::GC_CHARGE_REWARD_GOT, ByteWriter().writeShort(page));
        describeNext(); // the client shows it at once
    }
};
const DemoFeature::Listed<ChargeRewardFeature> chargeRewardFeature;

} // namespace
