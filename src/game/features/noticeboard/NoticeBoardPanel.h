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

    void clear() override;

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

    void light(int tab); // something can be taken there
    void unlight(int tab);
    void openByItself();
    void onArrival();

    Ref<NoticeBoardView> window_;
    std::vector<Ref<NoticeBoardActivityRecord>> rewards_; // from the top
    std::vector<Ref<NoticeBoardEntryRecord>> days_;
    std::set<int> claimedDays_; // asked for, without an answer yet
    std::set<int> litTabs_;
    int openTabIndex_ = 0; // when it opens next
    bool hasLoginTab_ = false;
    bool autoOpenPending_ = true;
    bool firstLoginList_ = true;  // none has come since the login
    bool opensOnArrival_ = false; // in the player's first scene
    Subscriptions arrival_;
};
