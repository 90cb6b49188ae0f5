/*
 * Draws one player in the friend window and turns taps on him into chats, menus, gifts and
 * requests to the server. The window reuses its items, so setData may put somebody else here at
 * any refresh. The taps therefore check isSettled first, and the delayed menu checks that the same
 * player is still here. An unread message takes precedence: a single or double tap then opens the
 * chat and ends the flashing, and no menu appears.
 */
#include "game/features/friends/FriendListItem.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/friends/FriendController.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/time/Clock.h"

namespace {

constexpr double FLASH = 150;      // milliseconds
constexpr double SECOND_TAP = 0.3; // seconds in which a second tap may follow
constexpr double WIDTH = 170;      // of one player's place in the list
constexpr double HEIGHT = 160;
constexpr uint32_t MAN = 0x72C7E6;
constexpr uint32_t WOMAN = 0xFF85FA;

enum MenuAction { REMOVE = 0, TALK = 1, BLACK_LIST = 2, ADD = 3, INVITE = 7 };

void talkTo(const FriendRecord& player) {
    controllers().chat().openPrivateChat(player.roleId);
}

// A friend can be removed, talked to or blocked, and a recent contact talked to or blocked.
// Players in the scene and blocked ones can only be added as friends. A guild manager may also
// invite anybody but a blocked player.
PopupMenu::Items menuOf(int group) {
    const auto entry = [](const char* key, int action) { return std::pair(ResourceStore::getLang(key), action); };
    PopupMenu::Items menu;
    if (group == ChatConfig::FRINEND_LIST)
        menu.push_back(entry("FriendItem_menu0", REMOVE));
    if (group == ChatConfig::FRINEND_LIST || group == ChatConfig::RECENT_LIST) {
        menu.push_back(entry("FriendItem_menu1", TALK));
        menu.push_back(entry("FriendItem_menu2", BLACK_LIST));
    } else {
        menu.push_back(entry("FriendItem_menu3", ADD));
    }
    if (group != ChatConfig::BLACK_LIST && controllers().guild().isGuildManager())
        menu.push_back(entry("guild_invite_option_6", INVITE));
    return menu;
}

// Acts once the player has said yes.
template <class Action> void ask(const Ref<FriendRecord>& player, const char* key, const Action& action) {
    // The action is copied into the callback, because the answer comes after this function has
    // returned.
    AlertDialog::askshow(ResourceStore::getLang(key, {Html::plain(player->roleName)}), [action](int, uint32_t button) {
        if (button == AlertType::YESBTN)
            action();
    });
}

// Acts on the player for whom the menu was opened, also when another one has his place by now.
void choose(const Ref<FriendRecord>& player, int action) {
    const Long64 id = player->roleId;
    switch (action) {
    case REMOVE:
        // The group is copied when the question is asked, so a yes removes the player from the
        // list he was in at that moment.
        return ask(player, "FriendItem_fire",
                   [id, group = player->group] { FriendMessages::CG_FRIEND_DEL(group, id); });
    case TALK:
        return talkTo(*player);
    case BLACK_LIST:
        return ask(player, "FriendItem_move", [id] { FriendMessages::CG_FRIEND_ADD(id, ChatConfig::BLACK_LIST); });
    case ADD:
        return FriendMessages::CG_FRIEND_ADD(id, ChatConfig::FRINEND_LIST);
    case INVITE:
        return GuildMessages::CG_INVITE_GUILD(id);
    }
}

} // namespace

FriendListItem::FriendListItem()
    : picture_(make<SkinBitmap>()), name_(make<BaseTextField>()), level_(make<BaseTextField>()),
      present_(addButton(*this, "FriendItem_present", "", {this, &FriendListItem::givePresent},
                         {"friend_interact", "friend_interact"})),
      flashing_(FLASH, 0, {this, &FriendListItem::flash}) {
    DisplayUtil::drawHitByRect(this, {0, 0, WIDTH, HEIGHT});
    name_->setStyleName("FriendItem_name");
    level_->setStyleName("FriendItem_level");
    present_->tipText = ResourceStore::getLang("FriendItem_husong");
    present_->glowOnPress = true;
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{picture_, name_, level_, present_})
        add(part);
}

void FriendListItem::setData(const Ref<FriendRecord>& player) {
    // Only a different player starts the wait anew; a refresh with the same one leaves it as it
    // is. The first player set here has no wait, as changedAt_ begins far in the past.
    if (player_ && !Long64::compare(player_->roleId, player->roleId))
        changedAt_ = Clock::milliseconds();
    player_ = player;
    picture_->setBg("chat_" + std::to_string(player->sex));
    picture_->setX((WIDTH - picture_->width()) / 2);
    name_->fitText(player->roleName, WIDTH);
    name_->setTextColor(player->sex == 1 ? MAN : WOMAN);
    level_->fitText(" LV." + std::to_string(player->level));
    centre(*name_, 0, WIDTH);
    centre(*level_, 0, WIDTH);
    present_->setVisible(player->group == ChatConfig::FRINEND_LIST && !player->hasPresent);
    showLook();
}

// The timer is started only when it stands still, so a refresh does not begin the flashing again.
// Grey, for status 0, is applied only when no message waits, because flash sets the colours of the
// same object.
void FriendListItem::showLook() {
    if (!player_->unread)
        flashing_.stop();
    else if (!flashing_.running())
        flashing_.start();
    if (!player_->unread)
        ColorStateFilters::setbwBitmap(this, player_->status == 0);
}

void FriendListItem::flash() {
    // Odd ticks light the item and even ones put it back, so each state lasts one tick of 150
    // milliseconds.
    const bool isLit = flashing_.ticks() % 2 == 1;
    ColorStateFilters::setColorState(this, isLit ? ColorStateFilters::HIGHTLIGHT : ColorStateFilters::DEFAULT);
}

bool FriendListItem::isSettled() const {
    return Clock::reached(changedAt_ + TapVeil::SECOND_TAP);
}

void FriendListItem::onClick() {
    if (!isSettled())
        return;
    menuComes_.stop();
    // The menu waits 0.3 seconds so that a double tap can still stop it. The callback holds the
    // tapped player, since player_ may be somebody else by then.
    menuComes_ = Tween::call(SECOND_TAP, {this, [this, player = player_] { showMenu(player); }});
}

// The list may have changed since the tap.
void FriendListItem::showMenu(const Ref<FriendRecord>& player) {
    if (!stage() || !Long64::compare(player_->roleId, player->roleId))
        return;
    // A message may have arrived while the menu was waiting, so this is looked at now and not at
    // the tap.
    if (player_->unread)
        return readMessage();
    PopupMenu::showBeside(menuOf(player->group), *this, [player](int action) { choose(player, action); });
}

void FriendListItem::doubleClick() {
    // Stopped before the check below, so that the menu of the first tap does not follow a double
    // tap, even one that is otherwise ignored.
    menuComes_.stop();
    if (!isSettled())
        return;
    if (player_->unread)
        readMessage();
    else if (player_->group != ChatConfig::BLACK_LIST)
        talkTo(*player_);
}

// The mark must go before showLook, which decides from it whether to stop the flashing.
void FriendListItem::readMessage() {
    controllers().friends().clearFriendNotice(player_->roleId);
    showLook();
    talkTo(*player_);
}

// Pressing does not hide the button. It goes once the server's confirmation has set hasPresent and
// the list is drawn again.
void FriendListItem::givePresent() {
    if (!isSettled())
        return;
    if (player_->status != 0)
        FriendMessages::CG_FRIEND_PRESENT(player_->roleId);
    else
        FloatingNotice::showFailTip(
            ResourceStore::getLang("friendItem_underline_husong", {Html::plain(player_->roleName)}));
}
