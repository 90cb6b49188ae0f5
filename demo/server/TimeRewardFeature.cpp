#include "demo/server/ItemsFeature.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

namespace {

struct Reward {
    int seconds; // in the game until the reward is due
    std::vector<DemoItem> items;
};
const std::vector<Reward> REWARDS = {{60, {{2004}, {2001, 3}, {2010, 10}}},
                                     {300, {{2012, 5}, {2002, 2}, {2011, 2}, {2070}}},
                                     {900, {{2003}, {2060, 2}}},
                                     {1'800, {{2005}, {2061}, {2020, 2}}}};

// Whoever stays in the game gets a gift, after a minute for the first time, and later after longer ones.
class TimeRewardFeature : public DemoFeature {
public:
    explicit TimeRewardFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_GET_TIMEREWARD, &TimeRewardFeature::CG_GET_TIMEREWARD);
    }

    void enter() override { begin(); }
    void depart() override { secondsLeft() = std::max(due_ - now(), 0); }

private:
    int& secondsLeft() { return player.number("seconds to the time reward", reward().seconds); }
    const Reward& reward() { return REWARDS[std::min(size_t(player.number("time rewards")), REWARDS.size() - 1)]; }

    void begin() {
        due_ = now() + secondsLeft();
        ByteWriter body;
        body.writeInt(due_).writeShort(int(reward().items.size()));
        for (const DemoItem& item : reward().items)
            ItemsFeature::describe(body, item);
        player.send(OpcodeTable::GC_TIMEREWARD_INFO, body);
    }

    void CG_GET_TIMEREWARD(ByteReader&) {
        if (now() < due_)
            return player.server.complain("the time reward is not due yet");
        player.feature<ItemsFeature>().present(reward().items);
        ++player.number("time rewards");
        secondsLeft() = reward().seconds;
        player.send(OpcodeTable::GC_TIMEREWARD_GOT, ByteWriter().writeByte(1));
        begin();
    }

    int due_ = 0; // when the next reward is due, by the server's clock
};
const DemoFeature::Listed<TimeRewardFeature> timeRewardFeature;

} // namespace
