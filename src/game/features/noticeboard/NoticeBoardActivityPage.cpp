/*
 * Keeps one row for each reward in a scrolling list and passes their claims on to the owner. Rows
 * are used again from one call to the next, and only the difference in number is added or removed.
 */
#include "game/features/noticeboard/NoticeBoardActivityPage.h"

#include "core/ui/scroll/ScrollList.h"
#include "game/features/noticeboard/GiftCodeInputRow.h"
#include "game/features/noticeboard/NoticeBoardActivityItem.h"
#include "mobile/MobilePlatformUtils.h"

namespace {

constexpr double MARGIN = 20;
// Each row takes 151 + 13 = 164, so the third one, with i = 2, stands at y 20 + 2 * 164 = 348.
constexpr double STEP = NoticeBoardActivityItem::HEIGHT + 13;

} // namespace

NoticeBoardActivityPage::NoticeBoardActivityPage() : list_(make<ScrollList>("NoticeBoard_Active", this)) {
    if (!MobilePlatformUtils::VIP_CLOSE())
        add(make<GiftCodeInputRow>());
}

void NoticeBoardActivityPage::setActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards) {
    // Rows go only from the end, so the others keep their index and the position that was set when
    // they were made.
    while (rows_.size() > rewards.size()) {
        list_->remove(rows_.back());
        rows_.pop_back();
    }
    for (size_t i = 0; i < rewards.size(); ++i) {
        if (i == rows_.size()) {
            rows_.push_back(make<NoticeBoardActivityItem>());
            rows_[i]->setPosition(MARGIN, MARGIN + double(i) * STEP);
            rows_[i]->claimCallBack = {this, [this](int type, int bonusId) { claimCallBack(type, bonusId); }};
            list_->addListItem(rows_[i]);
        }
        rows_[i]->setData(rewards[i]);
    }
    list_->settle();
}
