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

// The player's own guild: on the left what it is and what he can do about it, on the right one of four pages, with its
// members, its log, its level, and who wants to join.
class GuildHomeView : public WindowPanel {
public:
    GuildHomeView();

    void setInfo(const GuildInfoRecord& guild);
    void applyPrivilege(int privilege); // shows the buttons and pages that go with it
    void updateMembers(const std::vector<Ref<GuildMemberRecord>>& members);
    void setLogs(const std::vector<Ref<GuildLogRecord>>& logs);
    void setActivities(const std::vector<GuildFunctionRecord>& activities);
    void updateApplicants(const std::vector<Ref<GuildApplicantRecord>>& applicants);
    void clear(); // for another guild, or the next player

    // All numbers are of GuildConstants.
    Callback<void(int tab)> tabCallBack;
    Callback<void(int button)> buttonCallBack;
    Callback<void(const Long64& memberId, int operation)> memberCallBack; // of GuildMemberRow
    Callback<void(const Long64& roleId)> agreeCallBack;                   // this applicant may join
    Callback<void()> ignoreCallBack;                                      // turns away all who want to join

private:
    Ref<Button> addButton(const char* key, int id);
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
