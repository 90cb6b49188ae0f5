#pragma once
#include "core/data/Long64.h"
#include "core/ui/core/WindowPanel.h"

#include <vector>

class GridList;
class GuildActivityLevelPanel;
class GuildApplicantReviewList;
class GuildFacts;
class GuildLogList;
class ScrollTextArea;
class TabBar;
struct GuildApplicantRecord;
struct GuildFunctionRecord;
struct GuildInfoRecord;
struct GuildLogRecord;
struct GuildMemberRecord;

// The window of the player's own guild. Its facts and the player's buttons are on the left. On the right is one of four
// pages: the members, the log, the level with its activities, and the applicants.
class GuildHomeView : public WindowPanel {
public:
    GuildHomeView();

    void setInfo(const GuildInfoRecord& guild);
    void applyPrivilege(int privilege); // shows the buttons and pages that the player may use
    void updateMembers(const std::vector<Ref<GuildMemberRecord>>& members);
    void setLogs(const std::vector<Ref<GuildLogRecord>>& logs);
    void setActivities(const std::vector<GuildFunctionRecord>& activities);
    void updateApplicants(const std::vector<Ref<GuildApplicantRecord>>& applicants);
    void clear(); // the player has left the guild

    // Tabs and buttons bear the numbers of GuildConstants.
    Callback<void(int tab)> tabCallBack;
    Callback<void(int button)> buttonCallBack;
    Callback<void(const Long64& memberId, int operation)> memberCallBack; // of GuildMemberRow
    Callback<void(const Long64& roleId)> agreeCallBack;                   // the applicant is let in
    Callback<void()> ignoreCallBack;                                      // all applicants are turned away

private:
    Ref<Button> addAction(const char* key, int id);
    void addTab(const char* key, int tab, const Ref<Sprite>& page);

    const Ref<GuildFacts> facts_;
    const Ref<BaseTextField> weekExp_;
    const Ref<ScrollTextArea> notice_;
    const Ref<Sprite> content_ = make<Sprite>();
    const Ref<GridList> members_;
    const Ref<GuildLogList> logs_;
    const Ref<GuildActivityLevelPanel> level_;
    const Ref<GuildApplicantReviewList> applicants_;
    const Ref<TabBar> tabs_;
    const Ref<Button> changeChair_;
    const Ref<Button> dismiss_;
    const Ref<Button> setting_;
    const Ref<Button> exit_;
};
