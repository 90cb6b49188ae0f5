#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"

#include <vector>

class NoticeBoardActivityPage;
class NoticeBoardLoginBonusPage;
class TabBar;

// The notice board's window. The page for logging in is there only as long as it has something to give.
class NoticeBoardView : public WindowPanel {
public:
    enum Tab { ACTIVITY_TAB = 0, LOGIN_TAB = 1 };

    NoticeBoardView();

    void setLoginTab(bool has);
    void showTab(int tab); // without that page, the first one
    int currentTab() const;
    void setActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards);
    void setDays(const std::vector<Ref<NoticeBoardEntryRecord>>& days, int loginBonusTimes);

    Callback<void()> tabCallBack;
    Callback<void(int type, int bonusId)> claimCallBack; // NoticeBoardTypes

private:
    void onTab();

    const Ref<TabBar> tabs_;
    const Ref<NoticeBoardActivityPage> activityPage_;
    const Ref<NoticeBoardLoginBonusPage> loginPage_;
};
