/*
 * Reuses its cells between calls: setDays drops surplus cells from the end, makes the missing
 * ones, then gives each its record, while a claim in a cell leaves through the page's own
 * claimCallBack.
 */
#include "game/features/noticeboard/NoticeBoardLoginBonusPage.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/features/noticeboard/LoginBonusDayItem.h"

namespace {

constexpr size_t COLUMNS = 4;
constexpr Point FIRST{50, 25};
constexpr Point STEP{LoginBonusDayItem::SIZE + 40, LoginBonusDayItem::SIZE + 50};
constexpr double BAND_TOP = 407; // for the words below them
constexpr double BAND_HEIGHT = 55;

} // namespace

NoticeBoardLoginBonusPage::NoticeBoardLoginBonusPage() {
    const auto text = BaseTextField::styled("NoticeBoard_LoginBounds_descTxt");
    text->fitHtml(ResourceStore::getHtmlLang("noticeboard_8login_desc"));
    text->setY(BAND_TOP + (BAND_HEIGHT - text->height()) / 2);
    add(text);
}

void NoticeBoardLoginBonusPage::setDays(const std::vector<Ref<NoticeBoardEntryRecord>>& days, int loginBonusTimes) {
    while (cells_.size() > days.size()) {
        remove(cells_.back());
        cells_.pop_back();
    }
    for (size_t i = 0; i < days.size(); ++i) {
        if (i == cells_.size()) {
            cells_.push_back(make<LoginBonusDayItem>());
            // A cell stays where it was made, so its place follows from the index alone: i = 5 is
            // column 1 of row 1, at x = 50 + STEP.x and y = 25 + STEP.y.
            cells_[i]->setPosition(FIRST.x + double(i % COLUMNS) * STEP.x, FIRST.y + double(i / COLUMNS) * STEP.y);
            cells_[i]->claimCallBack = {this, [this](int type, int bonusId) { claimCallBack(type, bonusId); }};
            add(cells_[i]);
        }
        cells_[i]->setData(days[i], loginBonusTimes);
    }
}
