/*
 * Shows one member of the guild and, on a tap, a menu of what the player may do with him.
 * setData() fills the columns and picks the colour; onClick() gets the menu from getMenulist(),
 * which looks up the two ranks in a table, and reports the chosen operation with the member's id
 * through operateCallBack. The row carries out nothing itself.
 */
#include "game/features/guild/GuildMemberRow.h"

#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/StringUtil.h"
#include "game/features/guild/GuildConstants.h"
#include "game/features/guild/GuildMemberRecord.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

constexpr int HEIGHT = 60;
constexpr uint32_t ONLINE = QualityColors::ORANGE;
constexpr uint32_t OFFLINE = QualityColors::WHITE2;
constexpr uint32_t OWN = QualityColors::GREEN;

PlayerPropertyController& player() {
    return controllers().playerProps();
}

// The entries of the menu, by the rank of the player and then by that of the other member.
const std::vector<int> OFFERED[3][3] = {
    {{GuildMemberRow::TALK, GuildMemberRow::BEFRIEND},
     {GuildMemberRow::TALK, GuildMemberRow::BEFRIEND},
     {GuildMemberRow::TALK, GuildMemberRow::BEFRIEND}},
    {{GuildMemberRow::TALK, GuildMemberRow::BEFRIEND, GuildMemberRow::EXPEL},
     {GuildMemberRow::TALK, GuildMemberRow::BEFRIEND},
     {GuildMemberRow::TALK, GuildMemberRow::BEFRIEND, GuildMemberRow::IMPEACH}},
    {{GuildMemberRow::TALK, GuildMemberRow::BEFRIEND, GuildMemberRow::EXPEL, GuildMemberRow::PROMOTE},
     {GuildMemberRow::TALK, GuildMemberRow::BEFRIEND, GuildMemberRow::EXPEL, GuildMemberRow::DEMOTE},
     {}}};

// Both ranks serve as indexes into OFFERED, which has room for 0 to 2 only, so a number is checked
// here before the table is read.
bool isPrivilege(int number) {
    return number >= GuildConstants::PRIV_MEMBER && number <= GuildConstants::PRIV_CHAIR;
}

} // namespace

GuildMemberRow::GuildMemberRow()
    : ColumnRow("guildUI_datagrid", HEIGHT, FontSizes::FONT_SIZE_SMALLL_BEST, "Column_member") {}

void GuildMemberRow::setData(const Ref<DataGridRowBase>& data) {
    ColumnRow::setData(data);
    const Ref<GuildMemberRecord> member = data.as<GuildMemberRecord>();
    if (!member)
        return;
    // The player's own row is green whatever the online flag says; for the others the colour tells
    // who is in the game.
    const bool isPlayer = Long64::compare(member->memberId, player().playerBrief.roleId);
    setTexts({member->name, std::to_string(member->level),
              ResourceStore::getLang("guild_priv_" + std::to_string(member->privilege)),
              std::to_string(member->rankLevel), std::to_string(member->todayContribution),
              std::to_string(member->totalContribution),
              StringUtil::secondtoDelayTime(ServerClock::getServerNowSec() - member->lastLoginTime)},
             isPlayer         ? OWN
             : member->online ? ONLINE
                              : OFFLINE);
    // Set in both cases, since the row may have shown an absent member before.
    ColorStateFilters::setbwBitmap(this, !member->online);
}

void GuildMemberRow::onClick() {
    ColumnRow::onClick();
    // An older menu goes even if this row turns out to hold no member.
    PopupMenu::hide();
    // The row may show somebody else by the time of the choice.
    if (const Ref<GuildMemberRecord> member = Ref(data()).as<GuildMemberRecord>())
        PopupMenu::showAtPointer(getMenulist(),
                                 {this, [this, id = member->memberId](int option) { operateCallBack(id, option); }});
}

// Needs a member in the row, which onClick() makes sure of. The list stays empty if the player's
// rank is unknown, if either rank is out of range, or if the row is the player's own.
PopupMenu::Items GuildMemberRow::getMenulist() const {
    static constexpr const char* KEYS[] = {"other_hero_option_3", "other_hero_option_1", "guild_option_tanhe",
                                           "guild_option_kick",   "guild_option_up",     "guild_option_down"};
    const Ref<GuildMemberRecord> member = Ref(data()).as<GuildMemberRecord>();
    const Value& own =
        std::as_const(player().playerPropMap)[GamePropertyKeys::GUILDPRIV]; // the server may not have told
    PopupMenu::Items menu;
    if (own.isNone() || !isPrivilege(own.toInt()) || !isPrivilege(member->privilege) ||
        Long64::compare(member->memberId, player().playerBrief.roleId))
        return menu;
    // Operations count from 1 and KEYS from 0, so EXPEL, which is 4, takes KEYS[3],
    // "guild_option_kick". Rank 1 facing rank 2 gets TALK, BEFRIEND and IMPEACH.
    for (const int operation : OFFERED[own.toInt()][member->privilege])
        menu.emplace_back(ResourceStore::getLang(KEYS[operation - 1]), operation);
    return menu;
}
