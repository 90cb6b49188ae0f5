/*
 * Turns what the server sends into chat lines, answers taps on links, and decides whether a
 * private talk opens now or waits. A private line first goes into held_ under its partner's id. If
 * that talk is open, deliver moves the line there at once; otherwise callPartner marks a notice,
 * puts the talk into waiting_, or asks the server for it. The server's answer reaches
 * onPrivateChatOpened, which compares it with wanted_ to tell the player's own request from one
 * that callPartner made. Held lines stay in held_ until that method has opened the talk.
 */
#include "game/features/chat/ChatController.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/OpcodeTable.h"
#include "game/features/chat/ChatDebugCommands.h"
#include "game/features/chat/ChatMessages.h"
#include "game/features/chat/ChatPartnerRecord.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/chat/PrivateChatPanel.h"
#include "game/features/friends/FriendController.h"
#include "game/features/friends/FriendMessages.h"
#include "game/features/guild/GuildController.h"
#include "game/features/guild/GuildMessages.h"
#include "game/features/guildactivities/SevenStarConstants.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/items/ItemMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <algorithm>

namespace {

constexpr double STRIP_PAUSE = 1'000; // milliseconds for which the strip takes no other line
constexpr double CALL_PAUSE = 5'000;  // between two requests to open the talk with somebody who goes on writing

// PopupMenu hands these numbers back as the action, which clickMenu tells apart.
enum MenuAction { TALK = 1, ADD_FRIEND = 2, REPORT = 3, INVITE = 7 };

MainChatBox& chatBox() {
    return views().mainHud().chatBox();
}

PrivateChatPanel& privateChat() {
    return views().privateChat();
}

const PlayerBriefData& player() {
    return controllers().playerProps().playerBrief;
}

// A battle, a story or the world map covers all windows, and closes them at its end.
bool areWindowsCovered() {
    return !StageLayers::panel().visible();
}

// The channel can be a number the server sent, so it is checked before it becomes an index.
// CHANNELS has five entries: 4 gives the private channel, while 9 or -1 gives that of CHANNEL_ALL.
const ChatConfig::Channel& channelOf(int channel) {
    const bool isKnown = channel >= 0 && channel < int(ChatConfig::CHANNELS.size());
    return ChatConfig::CHANNELS[size_t(isKnown ? channel : ChatConfig::CHANNEL_ALL)];
}

// Before the panel is made there is nothing to ask, and the null pointer counts as no.
bool isPartner(const Long64& roleId) {
    const PrivateChatPanel* talks = views().privateChat.ifMade();
    return talks && talks->isPartner(roleId);
}

} // namespace

// Both halves are rich text before the channel's colour goes around them: the name as a link, the
// words through formatTyped.
void ChatController::receiveChatMessage(const ChatConfig::Message& message, const std::string& content) {
    appendMessage(formatChannelLine(message.scope, ChatConfig::getChatName(message, player().roleId) +
                                                       ChatConfig::formatTyped(content)),
                  message.scope);
}

std::string ChatController::formatChannelLine(int channel, const std::string& html) const {
    const auto [colour, tagKey] = channelOf(channel);
    const std::string tag = *tagKey ? ResourceStore::getLang(tagKey) : "";
    return StringUtil::styleStr("[" + tag + "]" + html, colour);
}

void ChatController::appendMessage(const std::string& line, int channel, bool force) {
    chatBox().appendMessage(line, channel);
    // The box has the line already; only the strip is choosy. After a line at 10'000 ms, one at
    // 10'400 is left out and one at 11'000 is shown. A forced line starts the pause anew.
    if (!force && !Clock::reached(stripTime_ + STRIP_PAUSE))
        return;
    stripTime_ = Clock::milliseconds();
    chatBox().showStripLine(line);
}

void ChatController::sendMsg(int channel, const std::string& text) {
    // The prefix is looked for in the raw words, before they are escaped for the server. "~~!Dir
    // 2" runs as the words "dir" and "2", and is not sent as chat. Arguments lose their capitals
    // too.
    const std::string command = ChatConfig::DEBUG_CMD_PREFIX;
    if (text.starts_with(command))
        ChatDebugCommands::run(split(lowerCase(text.substr(command.size())), " "));
    else
        ChatMessages::CG_CHAT_MSG(channel, ChatConfig::formatLinkForServer(text));
}

// ---- Links

void ChatController::linkClickHandler(const std::string& payload, int channel, const std::string& line) {
    const ChatConfig::Link link = ChatConfig::parseLinkInfo(payload);
    if (link.type == ChatConfig::CHAR_INFO) {
        PopupMenu::Items menu = {{ResourceStore::getLang("chatMenu_privateChat"), TALK},
                                 {ResourceStore::getLang("FriendItem_menu3"), ADD_FRIEND}};
        if (controllers().guild().isGuildManager())
            menu.emplace_back(ResourceStore::getLang("guild_invite_option_6"), INVITE);
        // A report concerns whoever wrote the line, so the entry appears only when the tapped link
        // is the name at its beginning, not one within the words. With the default empty line
        // there is no match and no entry.
        if (channel != ChatConfig::CHANNEL_PRIVATE && ChatConfig::isSpeaker(payload, line))
            menu.emplace_back(ResourceStore::getLang("FriendItem_menu4"), REPORT);
        // Not under the finger, where a second tap would choose.
        const Point place = StageLayers::stage->pointerPosition() + Point{20, 20};
        // The id and the line are copied into the callback, because the choice comes later, when
        // the list may have dropped that line.
        PopupMenu::show(menu, int(place.x), int(place.y),
                        {this, [this, roleId = Long64::hexToLong(link.id), channel, line](int action) {
                             clickMenu(action, roleId, channel, line);
                         }});
    } else if (link.type == ChatConfig::ITEM_INFO) {
        ItemMessages::CG_GET_ITEMINFO(link.id);
    } else if (link.type == ChatConfig::PANEL_OPEN) {
        // This check comes first, so a refused tap leaves the chat box open.
        if (areWindowsCovered())
            return FloatingNotice::showFailTip(ResourceStore::getLang("PrivateChatError2"));
        if (toInt(link.id) == SevenStarLinkTypes::SEVENSTAR)
            controllers().guild().openActivity(SevenStarLinkTypes::SEVENSTAR_ACTIVE);
        chatBox().close();
    }
}

void ChatController::clickMenu(int action, const Long64& roleId, int channel, const std::string& line) {
    switch (action) {
    case TALK:
        chatBox().close();
        return openPrivateChat(roleId);
    case ADD_FRIEND:
        return FriendMessages::CG_FRIEND_ADD(roleId, ChatConfig::FRINEND_LIST);
    case INVITE:
        return GuildMessages::CG_INVITE_GUILD(roleId);
    case REPORT:
        return ChatMessages::CG_REPORT_PLAYER(roleId, channel, line);
    }
}

// ---- Private talks

void ChatController::openPrivateChat(const Long64& roleId) {
    if (roleId.isZero())
        return;
    // Each early return leaves wanted_ as it was, so an earlier request still counts as the
    // player's own.
    if (Long64::compare(roleId, player().roleId))
        return FloatingNotice::showFailTip(ResourceStore::getLang("PrivateChatError"));
    if (areWindowsCovered())
        return FloatingNotice::showFailTip(ResourceStore::getLang("PrivateChatError2"));
    // Only the last request is remembered. Asking for A and then for B makes A's answer count as
    // one the player did not ask for.
    wanted_ = roleId;
    ChatMessages::CG_PRIVATECHAT_PANEL(roleId);
}

bool ChatController::openHeldPrivateChats() {
    views().mainHud().showFriendNotice(false);
    // The whole list is moved out first, so the loop does not depend on waiting_, which is empty
    // and can fill again. The result tells that talks were waiting, not that they have opened.
    const std::vector<Long64> waiting = std::exchange(waiting_, {});
    for (const Long64& roleId : waiting)
        openPrivateChat(roleId);
    return !waiting.empty();
}

void ChatController::holdPrivateChat(const Long64& roleId) {
    views().mainHud().showFriendNotice(true);
    // A partner who writes ten lines still waits only once, at the place of his first.
    if (std::ranges::find(waiting_, roleId) == waiting_.end())
        waiting_.push_back(roleId);
}

void ChatController::receivePrivateMessage(const Long64& partnerId, const std::string& speaker,
                                           const std::string& content) {
    // Whose line it is shows only by the name: the player's own lines are yellow, all others red.
    const uint32_t colour = speaker == player().name ? QualityColors::YELLOW : QualityColors::RED;
    std::deque<std::string>& lines = held_[partnerId].lines;
    lines.push_back(StringUtil::styleStr(ResourceStore::getHtmlLang(
        "privateChat", {hexText(colour), Html::plain(speaker), ChatConfig::formatTyped(content)})));
    // With MAX_ROW at 35, the 36th line pushes out the oldest.
    if (lines.size() > ChatConfig::MAX_ROW)
        lines.pop_front(); // no list shows more

    // Even a line for an open talk has passed through held_, so deliver shows it after those held
    // before it. The player's own line calls nobody; it stays held until the talk opens.
    if (isPartner(partnerId) && privateChat().isOpen())
        deliver(partnerId);
    else if (speaker != player().name)
        callPartner(partnerId);
}

void ChatController::callPartner(const Long64& partnerId) {
    // The friends' controller is asked first; when it takes the notice, the server is not asked
    // and nothing is put into waiting_.
    if (controllers().friends().showFriendNotice(partnerId))
        return;
    if (areWindowsCovered() || isPartner(partnerId)) { // the player has closed that talk himself
        holdPrivateChat(partnerId);
    } else if (Held& held = held_[partnerId]; Clock::reached(held.askedAt + CALL_PAUSE)) {
        // Since askedAt begins far in the past, the first line asks at once. With lines at 0, 2
        // and 6 seconds, the server is asked at 0 and at 6.
        held.askedAt = Clock::milliseconds();
        ChatMessages::CG_PRIVATECHAT_PANEL(partnerId);
    }
}

void ChatController::onPrivateChatOpened(const ChatPartnerRecord& partner) {
    const bool isWanted = Long64::compare(partner.roleId, wanted_);
    if (isWanted)
        wanted_ = {};
    // This stands outside the condition so that it is called for every answer; the && below would
    // skip it for talks that the player did not request.
    const bool isLate = AwaitedWindow<OpcodeTable::CG_PRIVATECHAT_PANEL>::takeLate();
    if (areWindowsCovered() || (isWanted && isLate && !privateChat().isOpen())) // since the server was asked
        return holdPrivateChat(partner.roleId);
    // The partner must be in the panel before deliver appends his lines there by id. The notice
    // goes last, once they are shown.
    privateChat().openPartner(partner, isWanted);
    controllers().friends().addRecentContact(partner);
    deliver(partner.roleId);
    forgetNotice(partner.roleId);
}

// Whatever has led to this talk, the partner's lines are read now.
void ChatController::forgetNotice(const Long64& partnerId) {
    // Both sources of the notice are cleared before the button is worked out again, or it would
    // stay marked for this partner.
    std::erase(waiting_, partnerId);
    controllers().friends().clearFriendNotice(partnerId);
    refreshFriendNotice();
}

void ChatController::refreshFriendNotice() const {
    views().mainHud().showFriendNotice(!waiting_.empty() || controllers().friends().hasUnread());
}

// Shows the lines that have been held, in their order.
void ChatController::deliver(const Long64& partnerId) {
    // Extracting removes the whole entry, askedAt included, so a later line starts afresh. A
    // partner without held lines gives an empty node.
    const auto held = held_.extract(partnerId);
    if (held.empty())
        return;
    for (const std::string& line : held.mapped().lines)
        privateChat().appendMessage(partnerId, line);
}

// Forgets all partners at once. stripTime_ stays, so a pause of the strip runs on.
void ChatController::clear() {
    held_.clear();
    waiting_.clear();
    wanted_ = {};
}
