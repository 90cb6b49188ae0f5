/*
 * Shows one guild member as a row of three columns and offers a menu on a tap. setData passes the
 * record to the base class and writes the texts; onClick later reads the record back through
 * data() and opens the menu. The choice ends in choose, which sends a friend request or opens a
 * private chat.
 */
#include "game/features/guild/GuildOtherMemberRow.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/utils/Html.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/guild/GuildMemberRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr int HEIGHT = 60;
constexpr uint32_t ONLINE = QualityColors::ORANGE;
constexpr uint32_t OFFLINE = QualityColors::GRAY;

enum MenuAction { BEFRIEND = 1, TALK = 2 };

// Every action other than BEFRIEND opens the chat, so a further menu entry needs a branch of its
// own here.
void choose(const Long64& memberId, int action) {
    if (action == BEFRIEND)
        FriendMessages::CG_FRIEND_ADD(memberId, ChatConfig::FRINEND_LIST);
    else
        controllers().chat().openPrivateChat(memberId);
}

} // namespace

GuildOtherMemberRow::GuildOtherMemberRow() : ColumnRow("guildother_members", HEIGHT) {}

void GuildOtherMemberRow::setData(const Ref<DataGridRowBase>& data) {
    ColumnRow::setData(data);
    const Ref<GuildMemberRecord> member = data.as<GuildMemberRecord>();
    // A record that is missing or of another type leaves the row's texts as they were.
    if (!member)
        return;
    const std::string name =
        ResourceStore::getHtmlLang("guildother_datagrid_render", {member->level, Html::plain(member->name)});
    // The texts follow the order of the column heads: name with level, job, rank. The job comes
    // from a key made of the privilege, so privilege 2 looks up "guild_priv_2". One colour for the
    // whole row tells whether the member is online.
    setTexts({Html::textOf(name), ResourceStore::getLang("guild_priv_" + std::to_string(member->privilege)),
              std::to_string(member->rankLevel)},
             member->online ? ONLINE : OFFLINE);
}

// The row may show somebody else by the time of the choice, so the menu keeps the id of the member.
void GuildOtherMemberRow::onClick() {
    ColumnRow::onClick();
    const Ref<GuildMemberRecord> member = Ref(data()).as<GuildMemberRecord>();
    // A member with a zero id gets no menu, as both actions need an id to address.
    if (member && !member->memberId.isZero())
        PopupMenu::showAtPointer({{ResourceStore::getLang("other_hero_option_1"), BEFRIEND},
                                  {ResourceStore::getLang("other_hero_option_3"), TALK}},
                                 [memberId = member->memberId](int action) { choose(memberId, action); });
}
