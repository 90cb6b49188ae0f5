/*
 * Stands between the window of the player's own guild and the rest of the game. What the window
 * reports as a tab, a button or a member's menu entry becomes a message to the server or a call to
 * another controller or view; news comes in through the show and update methods, which pass it on
 * to the window. The panel itself remembers the last known chair, against whom an impeachment is
 * checked, and the question about leaving, which is withdrawn on closing.
 */
#include "game/features/guild/GuildMainPanel.h"

#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/utils/StringUtil.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/guild/GuildChangeChairPanel.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildHomeView.h"
#include "game/features/guild/GuildInfoEditPanel.h"
#include "game/features/guild/GuildMemberRow.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

constexpr int LONG_AWAY = 12; // days, the first one counted; then a chair can be impeached for nothing

} // namespace

GuildMainPanel::GuildMainPanel() : window_(own<GuildHomeView>()) {
    window_->tabCallBack = {this, &GuildMainPanel::onTab};
    window_->buttonCallBack = {this, &GuildMainPanel::onButton};
    window_->memberCallBack = {this, &GuildMainPanel::onMember};
    window_->agreeCallBack = {
        this, [](const Long64& roleId) { GuildMessages::CG_PRIV_OPER(GuildConstants::APPLYCATION_AGREE, roleId); }};
    // Unlike agreeing, this names no applicant: the id is a default one.
    window_->ignoreCallBack = {this, [] { GuildMessages::CG_PRIV_OPER(GuildConstants::IGNORE, {}); }};
}

// ---- What the server says

void GuildMainPanel::showGuildInfo(const Ref<GuildInfoRecord>& guild) {
    window_->setInfo(*guild);
    // The panel for editing gets the notices whether or not the player has opened it, so they are
    // there when he does.
    views().guildInfoEdit().setInfo(guild->innerNotice, guild->outerNotice);
    if (!isOpen())
        show();
}

void GuildMainPanel::updateMembers(const std::vector<Ref<GuildMemberRecord>>& members) {
    // The last argument picks the field to compare, so this finds the first member whose privilege
    // is that of the chair. If there is none, the chair known before stays.
    const auto chair = std::ranges::find(members, GuildConstants::PRIV_CHAIR,
                                         [](const Ref<GuildMemberRecord>& member) { return member->privilege; });
    if (chair != members.end())
        curGuildChair_ = *chair;
    window_->updateMembers(members);
    const PropertyMap& player = controllers().playerProps().playerPropMap;
    window_->applyPrivilege(player[GamePropertyKeys::GUILDPRIV].toInt());
    if (!isOpen())
        show();
}

void GuildMainPanel::updateLog(const std::vector<Ref<GuildLogRecord>>& logs) {
    window_->setLogs(logs);
}

void GuildMainPanel::updateApplicants(const std::vector<Ref<GuildApplicantRecord>>& applicants) {
    window_->updateApplicants(applicants);
}

void GuildMainPanel::updateActivities(const std::vector<GuildFunctionRecord>& activities) {
    window_->setActivities(activities);
}

// ---- What the player does

void GuildMainPanel::onTab(int tab) {
    // Nothing is asked of the server while the window is closed.
    if (!isOpen())
        return;
    switch (tab) {
    case GuildConstants::TAB_MEMBER:
        GuildMessages::CG_QUERY_GUILD_MEMBERS();
        break;
    case GuildConstants::TAB_LOG:
        GuildMessages::CG_QUERY_GUILD_LOGS();
        break;
    case GuildConstants::TAB_CHECK:
        GuildMessages::CG_QUERY_GUILD_APPLYS();
        break;
    case GuildConstants::TAB_ACTIVE:
        controllers().guild().requestActivities();
        break;
    }
    // The guild's figures are asked for anew with every tab, also with one that has no request of
    // its own.
    GuildMessages::CG_QUERY_GUILD_INFO();
}

void GuildMainPanel::onButton(int button) {
    switch (button) {
    case GuildConstants::CHANGECHAIR:
        return views().guildChangeChair().updateList(controllers().guild().assistants);
    case GuildConstants::DISMISS_GUILD:
        return askToLeave("guild_ask_dismiss", ResourceStore::getLang("guild_dismiss"),
                          ResourceStore::getLang("guildinfo_cancel"), &GuildMessages::CG_DISMISS_GUILD);
    case GuildConstants::GUILD_SETTING:
        return views().guildInfoEdit().show();
    case GuildConstants::GUILD_EXIT:
        return askToLeave("guild_exitconfirm", "", "", [] { GuildMessages::CG_SELF_OPER(GuildConstants::QUIT); });
    case GuildConstants::OTHERGUILDLIST:
        return controllers().guild().openList();
    }
}

void GuildMainPanel::onMember(const Long64& memberId, int operation) {
    switch (operation) {
    case GuildMemberRow::TALK:
        return controllers().chat().openPrivateChat(memberId);
    case GuildMemberRow::BEFRIEND:
        return FriendMessages::CG_FRIEND_ADD(memberId, ChatConfig::FRINEND_LIST);
    case GuildMemberRow::IMPEACH:
        // A function is handed over, not a finished offer, so that chair and price are worked out
        // at the time it is called.
        return PriceQuestion::ask(*window_, {this, [this, memberId] { return impeachment(memberId); }});
    case GuildMemberRow::EXPEL:
        return GuildMessages::CG_PRIV_OPER(GuildConstants::TI_EXIT, memberId);
    case GuildMemberRow::PROMOTE:
        return GuildMessages::CG_PRIV_OPER(GuildConstants::UP_RIGHT, memberId);
    case GuildMemberRow::DEMOTE:
        return GuildMessages::CG_PRIV_OPER(GuildConstants::DOWN_RIGHT, memberId);
    }
}

// A yes is for the guild that the player was in when he was asked.
void GuildMainPanel::askToLeave(const char* key, const std::string& yes, const std::string& no,
                                const Callback<void()>& agreed) {
    // Kept in a member so that onClose() can withdraw this very question. The guild's id is copied
    // at the asking: if the player has moved from one guild to another before he answers, the ids
    // differ and a yes does nothing.
    question_ = [agreed, guildId = controllers().guild().guildId()](int, uint32_t button) {
        if (button == AlertType::YESBTN && guildId == controllers().guild().guildId())
            agreed();
    };
    AlertDialog::askshow(ResourceStore::getLang(key), question_, 0, yes, no);
}

Offer GuildMainPanel::impeachment(const Long64& chairId) const {
    if (!curGuildChair_ || !Long64::compare(curGuildChair_->memberId, chairId))
        return Offer::none(); // there is another chair by now
    // A chair who is online counts as 0 days away, so impeaching him costs money. For others the
    // days come from the last login: 11 still cost, 12 are free.
    const int days =
        curGuildChair_->online
            ? 0
            : StringUtil::secondToDelayTimeNum(ServerClock::getServerNowSec() - curGuildChair_->lastLoginTime);
    // The same message goes out with or without a price; only the question and costsMoney differ.
    return {.question = ResourceStore::getHtmlLang(days >= LONG_AWAY ? "guild_impeachNoPay" : "guild_impeach"),
            .pay = [chairId] { GuildMessages::CG_PRIV_OPER(GuildConstants::IMPEACH, chairId); },
            .subject = {chairId.toHexString()},
            .costsMoney = days < LONG_AWAY};
}

void GuildMainPanel::onShow() {
    // The controller holds the activities, so the window takes them afresh each time it is shown.
    window_->setActivities(controllers().guild().activities());
}

// What stands above the window would stay on the screen.
void GuildMainPanel::onClose() {
    // question_ is already empty when withdraw() runs, so a second closing does not hand over the
    // old answer.
    AlertDialog::withdraw(std::exchange(question_, {}));
    views().guildChangeChair.close();
    views().guildInfoEdit.close();
}

void GuildMainPanel::leaveGuild() {
    close();
    // Otherwise impeachment() would go on comparing with the chair of the guild just left. Without
    // a chair it makes no offer.
    curGuildChair_ = nullptr;
    window_->clear();
}
