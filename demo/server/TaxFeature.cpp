/*
 * Sends a general out to levy taxes at one of four grades. The client gets the grades with the
 * window and names one by its type when it begins; then the checks run, the gold is taken, the
 * general is busy for a quarter of an hour, and coins and experience are given at once. The
 * chances of the day are in DailyCountersFeature, so this class keeps no state of its own.
 */
#include "demo/server/DailyCountersFeature.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/server/QueuesFeature.h"
#include "demo/server/RightsFeature.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/cooldowns/CdQueueTypes.h"

#include <algorithm>

namespace {

using Counters = DailyCounterTypes;
using Rights = FunctionRightIds;

struct Grade {
    // The client sends this value back in CG_TAX_BEGIN to choose the grade.
    int type;
    // The two refer to different levels: crops are multiplied by the general's, experience by the
    // player's.
    float crops, experience; // a level
    int gold;
};
const std::vector<Grade> GRADES = {
    {Rights::TAX_DIAMOND, 90, 60, 50}, // in no order, as they may come
    {Rights::TAX_GENERAL, 30, 20, 0},
    {Rights::TAX_GOLD, 66, 44, 20},
    {Rights::TAX_SILVER, 45, 30, 5},
};
constexpr int GOLD_FOR_A_CHANCE = 10;
constexpr int AWAY = 15 * 60; // seconds

// Generals ride through the villages for coins. The player has them at once, and the general rides home. "levy" opens
// the window.
class TaxFeature : public DemoFeature {
public:
    explicit TaxFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_TAX_ACTION, &TaxFeature::CG_TAX_ACTION);
        on(OpcodeTable::CG_TAX_BEGIN, &TaxFeature::CG_TAX_BEGIN);
        on(OpcodeTable::CG_TAX_PURCHASE_CHANCE, &TaxFeature::CG_TAX_PURCHASE_CHANCE);
        event("levy", &TaxFeature::open);
    }

private:
    void CG_TAX_ACTION(ByteReader&) { open(); }

    void open() {
        ByteWriter body;
        body.writeInt(1).writeInt(GOLD_FOR_A_CHANCE).writeShort(int(GRADES.size()));
        for (const Grade& grade : GRADES)
            body.writeByte(grade.type).writeFloat(grade.crops).writeFloat(grade.experience).writeInt(grade.gold);
        player.send(OpcodeTable::GC_TAX_PANEL_INFO, body);
    }

    void CG_TAX_BEGIN(ByteReader& body) {
        const int general = player.feature<GeneralsFeature>().inTeam(Long64::read(body));
        // The queue is named after the general, so one who is away doesn't keep the others at
        // home.
        const std::string whose = GeneralsFeature::idOf(general).toHexString();
        // The search goes by type, so the order of GRADES doesn't matter. An unknown type ends at
        // end() and is refused below, before grade is used.
        const auto grade = std::ranges::find(GRADES, body.readByte(), &Grade::type);
        DailyCountersFeature& counters = player.feature<DailyCountersFeature>();
        if (grade == GRADES.end() || counters.left(Counters::TAX_CAN_DO_NUMBER) <= 0)
            return player.server.complain("nobody can levy now");
        QueuesFeature& queues = player.feature<QueuesFeature>();
        if (queues.isBusy(CdQueueTypes::TAX, whose))
            return player.server.complain("he is away already");
        PlayerFeature& role = player.feature<PlayerFeature>();
        // The last check, because it takes gold. Whoever has no chance left or a busy general has
        // paid nothing.
        if (!role.pay(grade->gold))
            return;
        queues.begin(CdQueueTypes::TAX, AWAY, whose);
        const int level = player.feature<GeneralsFeature>().levelOf(general);
        // With TAX_GOLD a general of level 10 brings 66 * 10 = 660 coins.
        role.change(GamePropertyKeys::COIN, int(grade->crops) * level); // as the window promises
        player.feature<RightsFeature>().learn(int(grade->experience) * role.has(GamePropertyKeys::LEVEL));
        counters.count(Counters::TAX_CAN_DO_NUMBER);
        player.send(OpcodeTable::GC_TAX_SUCCESS);
    }

    void CG_TAX_PURCHASE_CHANCE(ByteReader&) {
        if (!player.feature<PlayerFeature>().pay(GOLD_FOR_A_CHANCE))
            return;
        // A purchase touches two counters: the one of bought chances, and the one that
        // CG_TAX_BEGIN asks for what is left.
        player.feature<DailyCountersFeature>().count(Counters::TAX_INCREASE_NUM);
        player.feature<DailyCountersFeature>().count(Counters::TAX_CAN_DO_NUMBER, 1);
    }
};

const DemoFeature::Listed<TaxFeature> taxFeature;

} // namespace
