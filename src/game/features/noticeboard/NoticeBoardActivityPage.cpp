#include "game/features/noticeboard/NoticeBoardActivityPage.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/InputBox.h"
#include "core/utils/StringUtil.h"
#include "game/features/noticeboard/ActivityBonusMessages.h"
#include "game/features/noticeboard/NoticeBoardActivityItem.h"
#include "mobile/MobilePlatformUtils.h"

namespace {

constexpr double MARGIN = 20;
constexpr double STEP = NoticeBoardActivityItem::HEIGHT + 13;
constexpr double BUTTON_GAP = 12;

} // namespace

NoticeBoardActivityPage::NoticeBoardActivityPage() : list_(make<ScrollList>("NoticeBoard_Active", this)) {
    if (!MobilePlatformUtils::VIP_CLOSE())
        addGiftCode();
}

void NoticeBoardActivityPage::setActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards) {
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

void NoticeBoardActivityPage::addGiftCode() {
    const auto row = make<Sprite>();
    row->setPosition(ResourceStore::getStyle("NoticeBoard_Active_CodeItem").place());
    codeInput_ = make<InputBox>("NoticeBoard_Active_KeyCode", "noticeboard_active_keycode", "chat_input");
    codeInput_->clearOnFocus();
    codeInput_->enterCallBack = {this, &NoticeBoardActivityPage::sendGiftCode};
    row->add(codeInput_);
    const auto button = make<Button>(ResourceStore::getLang("noticeboard_get_gift"));
    button->clickCallBack = {this, &NoticeBoardActivityPage::sendGiftCode};
    button->setX(codeInput_->x() + codeInput_->width() + BUTTON_GAP);
    row->add(button);
    add(row);
}

void NoticeBoardActivityPage::sendGiftCode() {
    if (const std::string code = StringUtil::trim(codeInput_->value()); !code.empty())
        ActivityBonusMessages::CG_PRIZE_PLATFORM_ACTIVE(code);
}
