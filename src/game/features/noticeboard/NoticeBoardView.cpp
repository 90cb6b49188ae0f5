/*
 * Puts two pages in the same place and shows the one whose tab is selected. When the selection
 * changes, onTab swaps the pages and then tells the owner through tabCallBack. Claims from either
 * page leave through claimCallBack, and the data for the pages passes through unchanged.
 */
#include "game/features/noticeboard/NoticeBoardView.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/TabBar.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/noticeboard/NoticeBoardActivityPage.h"
#include "game/features/noticeboard/NoticeBoardLoginBonusPage.h"

namespace {

constexpr double TABS_TOP = 30; // below the upper end of their line
constexpr double ACTIVITY_TOP = 8;

} // namespace

NoticeBoardView::NoticeBoardView()
    : tabs_(make<TabBar>("up2", "down2", "down2", true)), activityPage_(make<NoticeBoardActivityPage>()),
      loginPage_(make<NoticeBoardLoginBonusPage>()) {
    applyWindowStyle("NoticeBoard");
    add(SkinResources::getRectShape("component_bg_embed", "NoticeBoard_redBg"));
    add(make<SkinBitmap>("component_bg_line2", "NoticeBoard_Hline"));
    const auto line = make<SkinBitmap>("component_bg_vline", "NoticeBoard_Vline");
    add(line);

    const Point content = ResourceStore::getStyle("NoticeBoard_content").place();
    activityPage_->setPosition(content + Point{0, ACTIVITY_TOP});
    loginPage_->setPosition(content);
    // The owner's claimCallBack is looked up only when a claim comes, so it can be set after the
    // window is made.
    activityPage_->claimCallBack =
        loginPage_->claimCallBack = {this, [this](int type, int bonusId) { claimCallBack(type, bonusId); }};
    add(activityPage_);
    add(loginPage_);

    tabs_->addItem("noticeboard_actionReward", {this, &NoticeBoardView::onTab});
    tabs_->setPosition(line->x() - tabs_->width(), line->y() + TABS_TOP);
    tabs_->selectIndex(ACTIVITY_TAB);
    add(tabs_);
}

void NoticeBoardView::onTab() {
    const bool isLogin = currentTab() == LOGIN_TAB;
    // The pages are swapped before tabCallBack, so the owner finds the window in its new state.
    activityPage_->setVisible(!isLogin);
    loginPage_->setVisible(isLogin);
    tabCallBack();
}

void NoticeBoardView::setLoginTab(bool has) {
    // Removing first leaves a single tab when this is called twice with true. The new one lands at
    // LOGIN_TAB because only the activity tab stands before it.
    tabs_->removeItemAt(LOGIN_TAB);
    if (has)
        tabs_->addItem("noticeboard_8login", {this, &NoticeBoardView::onTab});
    if (currentTab() < 0) // the page for logging in was shown, and has gone
        tabs_->selectIndex(ACTIVITY_TAB);
}

void NoticeBoardView::showTab(int tab) {
    tabs_->selectIndex(tab);
}

int NoticeBoardView::currentTab() const {
    return tabs_->selectedIndex();
}

void NoticeBoardView::setActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards) {
    activityPage_->setActivities(rewards);
}

void NoticeBoardView::setDays(const std::vector<Ref<NoticeBoardEntryRecord>>& days, int loginBonusTimes) {
    loginPage_->setDays(days, loginBonusTimes);
}
