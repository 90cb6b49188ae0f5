/*
 * Builds the whole window once, is then filled piece by piece through its setters, and reports
 * taps through callbacks without sending anything itself. Tabs and buttons work alike: addTab and
 * addAction bind a number of GuildConstants, which tabCallBack or buttonCallBack receives at the
 * tap. The four pages live as long as the view and take turns in content_, so a setter can fill a
 * page that is not on show. applyPrivilege decides what the player may use and has to be called
 * again when his rank changes.
 */
#include "game/features/guild/GuildHomeView.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/NarrowText.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "game/config/PanelIds.h"
#include "game/features/guild/GuildApplicantReviewList.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildFacts.h"
#include "game/features/guild/GuildInfoRecord.h"
#include "game/features/guild/GuildLogList.h"
#include "game/features/guild/GuildMemberRow.h"
#include "game/features/guildactivities/GuildActivityLevelPanel.h"

namespace {

// The text about this week stands in the middle of a band.
constexpr double BAND_LEFT = 16;
constexpr double BAND_RIGHT = 271;

std::string outOf(int number, int most) {
    return std::to_string(number) + "/" + std::to_string(most);
}

} // namespace

// The buttons are made in the initialiser list because their members are const. addAction needs
// only the base class and buttonCallBack there, and both are constructed before the buttons.
GuildHomeView::GuildHomeView()
    : facts_(make<GuildFacts>("guildUI_facts", std::vector<std::string>{"guild_name", "guild_level", "guild_rank",
                                                                        "guild_numMember", "guild_exp"})),
      weekExp_(BaseTextField::styled("guildUI_weekexp")),
      notice_(make<ScrollTextArea>("", "guildui_inner", false, true, false, false)),
      members_(make<GridList>(
          [this] {
              // The callback is set where the row is made, so every row that the list gets from
              // here reports to memberCallBack, whichever member it shows.
              const Ref<GuildMemberRow> row = make<GuildMemberRow>();
              row->operateCallBack = {this, [this](const Long64& id, int operation) { memberCallBack(id, operation); }};
              return row;
          },
          "guildUI_datagrid")),
      logs_(make<GuildLogList>()), level_(make<GuildActivityLevelPanel>()),
      applicants_(make<GuildApplicantReviewList>()), tabs_(make<TabBar>()),
      changeChair_(addAction("guild_changechair", GuildConstants::CHANGECHAIR)),
      dismiss_(addAction("guild_dismiss", GuildConstants::DISMISS_GUILD)),
      setting_(addAction("guild_set", GuildConstants::GUILD_SETTING)),
      exit_(addAction("guild_exit", GuildConstants::GUILD_EXIT)) {
    panelId = PanelIds::GUILD_MINE;
    setTitle(ResourceStore::getLang("guild_title"));
    addAction("guild_other", GuildConstants::OTHERGUILDLIST);

    // The buttons from the initialiser list are children already; index 0 puts this background
    // beneath them.
    addAt(SkinResources::getRectShape("component_bg_rect", "guildUI_factsBg"), 0);
    add(facts_);
    add(weekExp_);
    add(make<StyledLabel>("guild_info_inner", "guildUI_innerLabel"));
    add(notice_);
    add(make<StyledLabel>("guild_desc", "guildUI_desc"));

    addFrame(*this, "guildUI_contentBg");
    content_->setPosition(ResourceStore::getStyle("guildUI_content").place());
    add(content_);
    const Ref<Sprite> members = make<Sprite>();
    members->add(make<ColumnHead>("guildUI_datagrid",
                                  std::vector<std::string>{"guild_member", "guild_member_level", "guild_member_job",
                                                           "guild_member_rank", "guild_member_todayexp",
                                                           "guild_member_totalexp", "guild_member_login"},
                                  "Column_member"));
    members->add(members_);
    applicants_->agreeCallBack = {this, [this](const Long64& roleId) { agreeCallBack(roleId); }};
    applicants_->ignoreCallBack = {this, [this] { ignoreCallBack(); }};
    tabs_->setStyleName("guild_tabbar");
    // The GuildConstants numbers also serve as positions in the tab bar, in selectIndex and
    // setItemVisible, so the tabs have to be added in the order of those numbers.
    addTab("guild_tab_member", GuildConstants::TAB_MEMBER, members);
    addTab("guild_tab_log", GuildConstants::TAB_LOG, logs_);
    addTab("guild_tab_active", GuildConstants::TAB_ACTIVE, level_);
    addTab("guild_tab_check", GuildConstants::TAB_CHECK, applicants_);
    add(tabs_);
    tabs_->selectIndex(GuildConstants::TAB_MEMBER);
}

Ref<Button> GuildHomeView::addAction(const char* key, int id) {
    return addButton(*this, key, key, {this, [this, id] { buttonCallBack(id); }}, ButtonLook::PLAIN);
}

void GuildHomeView::addTab(const char* key, int tab, const Ref<Sprite>& page) {
    // The closure holds a Ref to its page. This keeps the members' sprite alive while another page
    // is in content_, since no field of the view refers to it. The menu is hidden first, or it
    // could stay open over a page it does not belong to.
    tabs_->addItem(key, {this, [this, tab, page] {
                             PopupMenu::hide();
                             content_->removeAll();
                             content_->add(page);
                             tabCallBack(tab);
                         }});
}

void GuildHomeView::setInfo(const GuildInfoRecord& guild) {
    // The order has to match the labels given to facts_ in the constructor. With 23 of 50 members
    // the fourth value reads 23/50.
    facts_->setValues({guild.name, std::to_string(guild.level), std::to_string(guild.rank),
                       outOf(guild.memberCount, guild.memberMax), outOf(guild.exp, guild.expMax)});
    weekExp_->fitText(ResourceStore::getLang("guild_weekexp", {guild.weekExp}));
    // The band is 271 - 16 = 255 wide. The text is narrowed before it is centred, because centring
    // depends on its final width.
    narrow(*weekExp_, BAND_RIGHT - BAND_LEFT);
    centre(*weekExp_, BAND_LEFT, BAND_RIGHT);
    notice_->fitHtml(guild.innerNotice);
    level_->updateGuildLevel(guild.exp, guild.expMax, guild.level);
}

// The chair gets the three buttons for changing the chair, dismissing and settings, but no exit.
// An assistant gets the exit and the applicants, and any other member the exit alone. The button
// to the other guilds is not touched here.
void GuildHomeView::applyPrivilege(int privilege) {
    const bool isChair = privilege == GuildConstants::PRIV_CHAIR;
    for (const Ref<Button>& button : {changeChair_, dismiss_, setting_})
        button->setVisible(isChair);
    exit_->setVisible(!isChair);
    const bool canReview = isChair || privilege == GuildConstants::PRIV_ASSITCHAIR;
    tabs_->setItemVisible(GuildConstants::TAB_CHECK, canReview);
    // A player who loses the right while he looks at the applicants is taken to the members;
    // otherwise that page would stay in content_ with its tab hidden.
    if (!canReview && tabs_->selectedIndex() == GuildConstants::TAB_CHECK)
        tabs_->selectIndex(GuildConstants::TAB_MEMBER);
}

void GuildHomeView::updateMembers(const std::vector<Ref<GuildMemberRecord>>& members) {
    // Each call replaces the whole list, so the old rows are given back first. An empty vector, as
    // clear() passes it, leaves no rows.
    members_->recycleItems();
    for (const Ref<GuildMemberRecord>& member : members)
        members_->addItem(member, false);
    members_->reorderItems();
}

void GuildHomeView::setLogs(const std::vector<Ref<GuildLogRecord>>& logs) {
    logs_->updateLog(logs);
}

void GuildHomeView::setActivities(const std::vector<GuildFunctionRecord>& activities) {
    level_->setActivities(activities);
}

void GuildHomeView::updateApplicants(const std::vector<Ref<GuildApplicantRecord>>& applicants) {
    applicants_->update(applicants);
}

// Empties the three lists and goes back to the first page. The facts, the notices and the
// activities keep their last contents until their setters are called again.
void GuildHomeView::clear() {
    tabs_->selectIndex(GuildConstants::TAB_MEMBER);
    updateMembers({});
    setLogs({});
    updateApplicants({});
}
