/*
 * Shows the details of one guild in a window that is built once and refilled for each guild. The
 * constructor lays out the title, facts, notice and member list, and showOtherGuild overwrites all
 * of them from a GuildInfoRecord. The back button only calls backCallBack, so the owner decides
 * where it leads.
 */
#include "game/features/guild/GuildOtherInfoView.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/datagrid/ColumnHead.h"
#include "core/ui/datagrid/GridList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/utils/Html.h"
#include "game/config/PanelIds.h"
#include "game/features/guild/GuildFacts.h"
#include "game/features/guild/GuildInfoRecord.h"
#include "game/features/guild/GuildOtherMemberRow.h"

// The labels given to GuildFacts fix the order in which showOtherGuild has to pass its values.
GuildOtherInfoView::GuildOtherInfoView()
    : title_(BaseTextField::styled("guildother_title")),
      facts_(make<GuildFacts>("guildother_facts",
                              std::vector<std::string>{"guildother_name", "guildother_chair", "guildother_level",
                                                       "guildother_rank", "guildother_numMember", "guildother_exp"})),
      notice_(make<ScrollTextArea>("", "guildother_notice")),
      members_(make<GridList>(&GridList::row<GuildOtherMemberRow>, "guildother_members")) {
    panelId = PanelIds::GUILD_OTHER;
    title_->setDefaultFormat(BaseTextField::getTextFormat(FontSizes::FONT_SIZE_BIG, QualityColors::WHITE));
    add(title_);
    // The lambda looks up backCallBack at the time of the tap, so the owner may set it after the
    // window is built.
    addButton(*this, "guildother_back", "", {this, [this] { backCallBack(); }}, ButtonLook::RETURN);
    addFrame(*this, "guildother_factsBg");
    add(facts_);
    add(make<StyledLabel>("guildother_outnoticeLabel", "guildother_outnoticeLabel"));
    add(notice_);
    add(make<ColumnHead>("guildother_members",
                         std::vector<std::string>{"guildother_guildMemeber", "guild_member_job", "guild_member_rank"}));
    add(members_);
}

void GuildOtherInfoView::showOtherGuild(const GuildInfoRecord& guild) {
    title_->singleLineHtml(ResourceStore::getHtmlLang("guildother_title", {Html::plain(guild.name)}));
    // The title is centred after its text is set, because its width depends on the name.
    centre(*title_, 0, StageLayers::WIN_WIDTH_MIN);
    // Six values in the order of the labels: name, chair, level, rank, members and experience. The
    // last two are pairs, so 23 members of at most 50 read "23/50".
    facts_->setValues({guild.name, guild.chairName, std::to_string(guild.level), std::to_string(guild.rank),
                       std::to_string(guild.memberCount) + "/" + std::to_string(guild.memberMax),
                       std::to_string(guild.exp) + "/" + std::to_string(guild.expMax)});
    notice_->fitHtml(guild.outerNotice);
    // The rows and the selection of the guild shown before have to go first, or its members would
    // stay in the list beside the new ones.
    members_->recycleItems();
    members_->deselect();
    for (const Ref<GuildMemberRecord>& member : guild.members)
        members_->addItem(member, false);
    members_->reorderItems();
    // Without this, the list could open at the place to which the player had scrolled for another
    // guild.
    members_->resetScroll();
}
