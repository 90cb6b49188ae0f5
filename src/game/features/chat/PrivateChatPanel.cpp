/*
 * Moves private talks between a map, keyed by role id, and the one window that shows the talk of
 * current_. select() is the way from one talk to another: it stores the unsent words of the old
 * one, fills the window from the new one and redraws the heads. An incoming line goes to the
 * window, turns the window to its sender or marks the sender's head, depending on what the player
 * is doing. Closing empties the window but keeps the talks.
 */
#include "game/features/chat/PrivateChatPanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/Html.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/chat/ChatMessages.h"
#include "game/features/chat/PrivateChatWindow.h"
#include "game/features/friends/FriendController.h"
#include "game/features/friends/FriendMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

PrivateChatPanel::PrivateChatPanel() : window_(own<PrivateChatWindow>()) {
    window_->selectCallBack = {this, &PrivateChatPanel::select};
    window_->removeCallBack = {this, &PrivateChatPanel::remove};
    window_->sendCallBack = {this, &PrivateChatPanel::send};
    window_->addFriendCallBack = {this, [this] { controllers().friends().search(talks_.at(current_).partner.name); }};
    window_->blackListCallBack = {this, &PrivateChatPanel::askToBlackList};
}

void PrivateChatPanel::openPartner(const ChatPartnerRecord& partner, bool isWanted) {
    const bool isDisturbed = isOpen() && !window_->typed().empty() && !isWanted;
    // A known partner gets fresh data here and keeps his lines and unsent words.
    talks_[partner.roleId].partner = partner;
    if (!isDisturbed)
        select(partner.roleId);
    if (isOpen())
        showHeads();
    else
        show();
}

void PrivateChatPanel::appendMessage(const Long64& partnerId, const std::string& line) {
    Talk& talk = talks_.at(partnerId);
    talk.lines.push_back(line);
    if (talk.lines.size() > ChatConfig::MAX_ROW)
        talk.lines.pop_front(); // the window shows no more
    if (partnerId == current_)
        return window_->appendMessage(line);
    if (window_->typed().empty())
        return select(partnerId);
    // The old value tells whether the mark was there already, so a second unread line does not
    // build the heads again.
    if (!std::exchange(talk.hasNews, true))
        showHeads();
}

// leave() has to run first, while the input still holds the old partner's words. It also empties
// current_, so partnerId must not be a reference to current_. Choosing the current partner again
// stores his words and puts them back.
void PrivateChatPanel::select(const Long64& partnerId) {
    leave();
    current_ = partnerId;
    Talk& talk = talks_.at(partnerId);
    talk.hasNews = false;
    window_->showTalk(talk.partner, talk.lines, talk.typed);
    showHeads();
}

// The heads stand in the order of their pictures, and of their names where the pictures are the same.
void PrivateChatPanel::showHeads() {
    std::vector<PrivateChatWindow::Head> heads;
    for (const auto& [roleId, talk] : talks_)
        heads.push_back({talk.partner, roleId == current_, talk.hasNews});
    std::ranges::sort(
        heads, {}, [](const PrivateChatWindow::Head& head) { return head.partner.headName + "," + head.partner.name; });
    window_->setPartners(heads);
}

void PrivateChatPanel::remove(const Long64& partnerId) {
    // With the entry gone, leave() finds nothing to store, and the unsent words go with the talk.
    talks_.erase(partnerId);
    if (talks_.empty())
        return close();
    // The next talk is the one with the lowest role id, which need not be the topmost head.
    if (partnerId == current_)
        return select(talks_.begin()->first);
    showHeads();
}

void PrivateChatPanel::send(const std::string& text) {
    ChatMessages::CG_PRIVATECHAT_MSG(current_, ChatConfig::formatLinkForServer(text));
}

// The answer is for the partner of this moment, whoever writes meanwhile.
void PrivateChatPanel::askToBlackList() {
    const ChatPartnerRecord& partner = talks_.at(current_).partner;
    AlertDialog::askshow(ResourceStore::getLang("FriendItem_move", {Html::plain(partner.name)}),
                         {this, [roleId = partner.roleId](int, uint32_t button) {
                              if (button == AlertType::YESBTN)
                                  FriendMessages::CG_FRIEND_ADD(roleId, ChatConfig::BLACK_LIST);
                          }});
}

void PrivateChatPanel::onShow() {
    window_->open();
}

void PrivateChatPanel::onClose() {
    // Another scene closes all windows as it begins. The player had not finished, so the talk waits for him.
    const SceneBackground* scene = views().stageLayers->currentScene();
    const bool isInterrupted = scene && scene->id != views().curSceneType;
    // This loop needs current_, which leave() empties, and leave() needs the input, which clear()
    // empties; hence the order.
    for (const auto& [roleId, talk] : talks_)
        if (talk.hasNews || (isInterrupted && roleId == current_))
            controllers().chat().holdPrivateChat(roleId);
    leave();
    window_->clear();
}

// What the player has typed stays with the partner for whom it is meant.
void PrivateChatPanel::leave() {
    // current_ may be empty or belong to a removed talk; operator[] would make an empty talk for
    // it.
    if (const auto left = talks_.find(current_); left != talks_.end())
        left->second.typed = window_->typed();
    current_ = {};
}
