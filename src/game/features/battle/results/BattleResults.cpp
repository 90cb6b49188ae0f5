#include "game/features/battle/results/BattleResults.h"

#include "game/features/battle/results/PlainBattleResult.h"
#include "runtime/display/Sprite.h"

void BattleResults::show(Sprite& layer, const std::vector<Ref<BattleFighterData>>& /*attackers*/,
                         const BattleReportParser& report) {
    layer.add(make<PlainBattleResult>(report.result.hasWon()));
}
