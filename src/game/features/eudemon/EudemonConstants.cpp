/*
 * Looks up prices, soul counts and names for the windows of the eudemons. The tables lockCost,
 * spritExchange and removeExchangeHunInfo are empty until the server fills them, so a lookup that
 * finds no entry answers with 0 or an empty list.
 */
#include "game/features/eudemon/EudemonConstants.h"

#include "core/res/ResourceStore.h"
#include "game/widgets/ItemTipView.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <algorithm>

int EudemonConstants::getLockPayYuanBao(int type) {
    return type >= 0 && size_t(type) < lockCost.size() ? lockCost[size_t(type)] : 0;
}

int EudemonConstants::getHunCountsByType(int kind, int fragments) {
    // Kinds count from 1, the table from 0: with {10, 20, 30, 40}, 3 fragments of kind 2 give 3 *
    // 20 = 60. A table with fewer than 4 entries gives 0 for each kind.
    if (spritExchange.size() < 4 || fragments <= 0 || kind < 1 || size_t(kind) > spritExchange.size())
        return 0;
    return fragments * spritExchange[size_t(kind) - 1];
}

std::string EudemonConstants::getHunNameByType(int kind) {
    return ResourceStore::getLang(kind == JINGHUN ? "eudemon_jinghun"
                                  : kind == QIHUN ? "eudemon_qihun"
                                                  : "eudemon_shenhun");
}

std::string EudemonConstants::getEudemonColorNameByColorType(int color) {
    switch (color) {
    case GREEN_EUDEMON:
        return ResourceStore::getLang("eudemon_jingLevelName");
    case BLUE_EUDEMON:
        return ResourceStore::getLang("eudemon_qiLevelName");
    case PURPLE_EUDEMON:
    case ORANGE_EUDEMON:
        return ResourceStore::getLang("eudemon_shenLevelName");
    default:
        return "";
    }
}

std::vector<std::string> EudemonConstants::getHunInfoByRomoveEudemonColor(int color) {
    const auto found = std::ranges::find(removeExchangeHunInfo, color, &PropertyPair::key);
    if (found == removeExchangeHunInfo.end())
        return {};
    std::vector<std::string> info = split(found->value, "=");
    // A value of "2=15" is split into "2" and "15"; the number of the kind then gives way to its
    // name, and the count stays a text.
    info[0] = getHunNameByType(toInt(info[0]));
    return info;
}

std::vector<std::string> EudemonConstants::getPropArrsByAttrInfos(const std::vector<PropertyPair>& props) {
    return split(ItemTipView::getPropertyText(props), "<br>");
}
