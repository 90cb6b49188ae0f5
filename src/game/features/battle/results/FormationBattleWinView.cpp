/*
 * Adds up to two lines below the word of victory: the experience, which counts up, and the names
 * of the items in the colours of their quality. Each text is filled before it goes to addLine(),
 * which needs its height.
 */
#include "game/features/battle/results/FormationBattleWinView.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/features/battle/BattleResultData.h"
#include "game/features/battle/results/BattleSpoils.h"
#include "game/features/battle/results/CountingText.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

FormationBattleWinView::FormationBattleWinView(const BattleResultData& result) : FormationBattleResultView(true) {
    constexpr double INDENT = 20;
    const auto experience = make<CountingText>();
    experience->setStyleName("matrix_battleEXP");
    experience->run(
        [gained = result.expBonus](double counted) {
            return ResourceStore::getHtmlLang("matrix_raidsRewordForExp", {"+" + BattleSpoils::part(gained, counted)});
        },
        0.3);
    addLine(experience, INDENT, 30);
    // Without items there is no second line, and so no empty gap either.
    if (result.bonusItems.empty())
        return;

    std::string names;
    for (const BattleResultData::Item& item : result.bonusItems) {
        // "Iron Sword x 1" thus holds together as one piece. The two ordinary spaces put after
        // each item stay outside the replacement and are where the line may break.
        const std::string name = replaceAll(item.name + " x 1", " ", "\u00A0"); // a line breaks between items only
        names += StringUtil::styleStr(Html::plain(name), QualityColors::getColorByType(toInt(item.color))) + "  ";
    }
    const auto items = BaseTextField::styled("matrix_battleProp");
    items->fitHtml(names);
    addLine(items, INDENT, 10);
}
