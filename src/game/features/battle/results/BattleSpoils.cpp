/*
 * Builds the rich texts for amounts won in battle. The part() functions scale an amount by how far
 * the counting has come, and the others set such parts into the texts for money and prestige.
 */
#include "game/features/battle/results/BattleSpoils.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "runtime/base/Numbers.h"

// The cast cuts off the fraction: 120 at 0.99 gives 118, and the full 120 shows only at 1.
std::string BattleSpoils::part(int amount, double counted) {
    return std::to_string(int(amount * counted));
}

// Only a text that survives the way to a number and back is counted up. "120" does, while "007"
// would come back as "7" and so is shown unchanged, escaped for markup.
std::string BattleSpoils::part(const std::string& amount, double counted) {
    const int number = toInt(amount);
    return std::to_string(number) == amount ? part(number, counted) : Html::plain(amount);
}

// The kind of money is the end of the text's key, so each kind needs a text of its own. The amount
// may itself carry markup.
std::string BattleSpoils::coin(const BattleResultData::Money& money, const std::string& amount) {
    return ResourceStore::getHtmlLang("battle_coinBonus_" + money.type, {amount});
}

std::string BattleSpoils::coins(const BattleResultData& result, double counted) {
    std::string all;
    for (const BattleResultData::Money& money : result.coinBonuses)
        all += coin(money, part(money.count, counted));
    return all;
}

std::string BattleSpoils::prestige(const BattleResultData& result, double counted) {
    return StringUtil::styleStr(part(result.prestigeBonus, counted), QualityColors::GREEN);
}
