/*
 * Fills the four columns of a ranking line, whose styles are found by the board's prefix, and
 * writes damage as a share of the boss's life.
 */
#include "game/features/boss/BossDamageRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/utils/Html.h"
#include "runtime/base/Numbers.h"

namespace {

constexpr size_t DIGITS = 4; // with the point

} // namespace

BossDamageRow::BossDamageRow(const std::string& board)
    : rank_(addText(*this, board + "_num")), name_(addText(*this, board + "_name")),
      damage_(addText(*this, board + "_damede")), percent_(addText(*this, board + "_percent")) {}

void BossDamageRow::setData(int rank, const BossRankRecord& player, int total) {
    rank_->fitText(std::to_string(rank) + ".");
    // The name gets the room up to the damage column.
    name_->singleLineHtml(ResourceStore::getHtmlLang("bossDamage_name", {Html::plain(player.name)}),
                          damage_->x() - name_->x());
    damage_->fitText(std::to_string(player.totalDamage));
    percent_->fitText(share(player.totalDamage, total));
}

std::string BossDamageRow::share(int damage, int total) {
    if (damage <= 0 || total <= 0)
        return "0%";
    // The number is cut, not rounded: 2 of 3 gives "66.6". A share of 0.004 is cut to "0.00" and
    // then raised to "0.01" below.
    std::string number = numberText(double(damage) / total * 100).substr(0, DIGITS);
    if (number.ends_with('.'))
        number.pop_back();
    return (number == "0.00" ? "0.01" : number) + "%";
}
