/*
 * Lists the leading players with their inspiration and writes the player's own damage and rank
 * apart from the list. The view keeps the whole ranking and the last own damage, because the own
 * rank depends on both and either may change alone. Each setter therefore works out the own line
 * anew.
 */
#include "game/features/boss/BossDamageDetailView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"

#include <algorithm>

namespace {

constexpr int ROW = 25;
constexpr double DIM = 0.7;

} // namespace

BossDamageDetailRow::BossDamageDetailRow()
    : BossDamageRow("bossDamageDetail"), hearten_(addText(*this, "bossDamageDetailItem_heartlen")) {}

// The base method is not virtual, so this one is reached only through the derived type, as rows_
// holds it.
void BossDamageDetailRow::setData(int rank, const BossRankRecord& player, int total) {
    BossDamageRow::setData(rank, player, total);
    hearten_->fitText(
        player.heartenPercent == 0
            ? ResourceStore::getLang("bossDamageDetail_noHeartlen")
            : ResourceStore::getLang("bossDamageDetail_heartPercent", {std::to_string(player.heartenPercent) + "%"}));
}

BossDamageDetailView::BossDamageDetailView() {
    DisplayUtil::drawRect(this, StageLayers::window(), DIM);
    content_->setX((StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0);
    add(content_);
    addFrame(*content_, "bossDamageDetail_bg");
    for (const char* key : {"bossDamageDetail_Title", "bossDamageDetail_rank", "bossDamageDetail_output"})
        content_->add(make<StyledLabel>(key, key));
    content_->add(make<StyledLabel>("bossDamageDetail_heartLen", "bossDamageDetail_heartlen"));
    for (const char* line : {"bossDamageDetail_line1", "bossDamageDetail_line2"})
        content_->add(make<SkinBitmap>("component_bg_line2", line));
    own_ = addText(*content_, "bossDamageDetail_myself");
    list_ = make<ScrollList>("bossDamageDetail_area", content_, false, true, true);

    addButton(*this, "bossDamageDetail_ExitBtn", "", {this, [this](Button&) { returnCallBack(); }}, ButtonLook::RETURN);
}

void BossDamageDetailView::setOwnDamage(int damage, int total) {
    damage_ = damage;
    const int rank = ownRank();
    // Ranks up to 25 use the first wording, 26 and beyond the second.
    own_->singleLineHtml(
        ResourceStore::getHtmlLang("boss_selfDamage", {damage, BossDamageRow::share(damage, total)}) + "   " +
        ResourceStore::getHtmlLang(rank <= MOST ? "boss_selfDamage_rank1" : "boss_selfDamage_rank2", {rank}));
}

// Relies on a ranking sorted by falling damage. With 900, 500 and 300, an own damage of 500 stops
// at the second entry and gives rank 2, while 100 finds nobody and gives 4. An empty ranking gives
// 1.
int BossDamageDetailView::ownRank() const {
    const auto worse =
        std::ranges::find_if(ranking_, [this](const BossRankRecord& player) { return player.totalDamage <= damage_; });
    return int(worse - ranking_.begin()) + 1;
}

void BossDamageDetailView::setRanking(const std::vector<BossRankRecord>& ranking, int total) {
    ranking_ = ranking;
    // Only the rows are limited; ranking_ stays complete so that ownRank() can count past them.
    const size_t shown = std::min<size_t>(ranking.size(), MOST);
    // Rows are added when needed and never removed; a shorter ranking hides the surplus.
    while (rows_.size() < shown) {
        rows_.push_back(make<BossDamageDetailRow>());
        list_->addListItem(rows_.back());
    }
    for (size_t i = 0; i < rows_.size(); ++i) {
        rows_[i]->setVisible(i < shown);
        if (i < shown)
            rows_[i]->setData(int(i) + 1, ranking[i], total);
    }
    list_->layoutRows(ROW);
    // The same damage may mean another rank now, so this has to follow the new ranking_.
    setOwnDamage(damage_, total);
}
