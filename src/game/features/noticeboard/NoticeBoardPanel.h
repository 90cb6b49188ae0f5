#pragma once
#include "core/ui/core/WindowView.h"
#include "game/features/noticeboard/NoticeBoardActivityRecord.h"
#include "game/features/noticeboard/NoticeBoardEntryRecord.h"

#include <set>
#include <vector>

class NoticeBoardView;

// The notice board: what the player gets for logging in day by day, for activities and events, and for gift codes. Its
// button on the HUD glows while something can be taken. After a login the board may open for that by itself, once.
class NoticeBoardPanel : public WindowView {
public:
    void setLoginBonusList(const std::vector<Ref<NoticeBoardEntryRecord>>& days);
    // Adds rewards; those that can be taken stand first. The events that were on the board before are dropped.
    void setBoardActivities(const std::vector<Ref<NoticeBoardActivityRecord>>& rewards);
    // Does nothing when the board has a reward of the same id and type.
    void addActivity(const Ref<NoticeBoardActivityRecord>& reward);
    void updateStatus(int bonusId, int status, int type);

private:
    void makeWindow() override;
    void onShow() override;
    void onClose() override;
    void onTab();
    void fill();

    void setUpLoginTab(const std::vector<Ref<NoticeBoardEntryRecord>>& days);
    void tellOfDays(const std::vector<Ref<NoticeBoardEntryRecord>>& days);
    void insert(const Ref<NoticeBoardActivityRecord>& reward);
    void claim(int type, int bonusId);

    void light(int tab); // something on that page can be taken, so the button on the HUD glows
    void unlight(int tab);
    void openByItself();
    void onArrival();

    Ref<NoticeBoardView> window_;
    std::vector<Ref<NoticeBoardActivityRecord>> rewards_; // in the order of the page, from the top
    std::vector<Ref<NoticeBoardEntryRecord>> days_;
    std::set<int> claimedDays_;   // the player has claimed their rewards, and the server has not answered yet
    std::set<int> litTabs_;       // pages on which something can be taken
    int openTabIndex_ = 0;        // the page that the board shows when it opens next
    bool hasLoginTab_ = false;    // there are rewards for logging in
    bool autoOpenPending_ = true; // the board has not opened by itself yet
    bool firstLoginList_ = true;  // the server has not told of any days yet
    bool opensOnArrival_ = false; // the board opens as soon as the player's first scene is shown
    Subscriptions arrival_;
};
