/*
 * Shows the leaders in a fixed set of rows that are made once and then refilled or hidden with
 * each new ranking. The player's own line is set separately, with the same share calculation as
 * the rows.
 */
#include "game/features/boss/BossDamageBoard.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/boss/BossDamageRow.h"

namespace {

constexpr double ROW = 24;

} // namespace

BossDamageBoard::BossDamageBoard() : own_(make<BaseTextField>()) {
    // A tap on a row or on the arrow thus counts as a tap on the board, whose onClick() opens the
    // details.
    setChildrenTakePointer(false);
    add(SkinResources::getRectShape("component_bg_rect", "boss_damagebg"));
    own_->setStyleName("bossDamage_myself");
    add(own_);
    area_->setPosition(ResourceStore::getStyle("bossDamage_area").place());
    add(area_);
    add(make<SkinBitmap>("story_arrow", "bossDamage_btn"));
    for (size_t i = 0; i < BEST; ++i) {
        rows_.push_back(make<BossDamageRow>("bossDamage"));
        rows_[i]->setY(ROW * double(i));
        area_->add(rows_[i]);
    }
}

void BossDamageBoard::setOwnDamage(int damage, int total) {
    own_->singleLineHtml(ResourceStore::getHtmlLang("boss_selfDamage", {damage, BossDamageRow::share(damage, total)}));
}

void BossDamageBoard::setRanking(const std::vector<BossRankRecord>& ranking, int total) {
    for (size_t i = 0; i < BEST; ++i) {
        // With two players in the ranking the third row is only hidden. Ranks come from the index,
        // so the list must arrive best first.
        rows_[i]->setVisible(i < ranking.size());
        if (i < ranking.size())
            rows_[i]->setData(int(i) + 1, ranking[i], total);
    }
}
