/*
 * Connects the friend window with FriendController and the server. Opening it fills in the player,
 * picks a list and draws it, and later changes in the controller come back through refreshList.
 * The list of the scene is asked for only when it is empty or old.
 */
#include "game/features/friends/FriendPanel.h"

#include "core/config/NotificationIds.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/chat/ChatController.h"
#include "game/features/friends/FriendController.h"
#include "game/features/friends/FriendListWindow.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/scene/SceneMessages.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/time/Clock.h"

namespace {

constexpr double CHECKTIME = 10 * 60 * 1000; // milliseconds for which the list of players in the same scene is good

FriendController& friends() {
    return controllers().friends();
}

} // namespace

FriendPanel::FriendPanel() : window_(own<FriendListWindow>()) {
    window_->tabCallBack = {this, &FriendPanel::showList};
    window_->addCallBack = {this, [](const std::string& name) { friends().search(name); }};
    window_->refreshCallBack = {this, [] { SceneMessages::CG_GET_SCENE_PLAYERS(); }};
}

void FriendPanel::toggle() {
    // When private chats were being held back, those open instead of this panel.
    if (!controllers().chat().openHeldPrivateChats())
        WindowView::toggle();
}

void FriendPanel::onShow() {
    const PlayerPropertyController& player = controllers().playerProps();
    window_->setPlayer(player.playerBrief.headImg, player.playerBrief.name, player.level());
    // A player without friends starts with the people around him instead of an empty list.
    const bool isAlone = friends().list(ChatConfig::FRINEND_LIST).empty();
    window_->selectList(isAlone ? ChatConfig::SCENE_LIST : ChatConfig::FRINEND_LIST);
    showList();
    controllers().chat().refreshFriendNotice();
}

void FriendPanel::onClose() {
    window_->clear();
    controllers().chat().refreshFriendNotice();
}

void FriendPanel::showList() {
    const bool isKnown = !friends().list(ChatConfig::SCENE_LIST).empty() && !Clock::reached(askedAt_ + CHECKTIME);
    if (window_->currentGroup() == ChatConfig::SCENE_LIST && !isKnown) {
        // The time is that of the request. The refresh button asks without consulting or changing
        // it.
        askedAt_ = Clock::milliseconds();
        SceneMessages::CG_GET_SCENE_PLAYERS();
    }
    // Shows what is known now; setScenePlayers draws the list again when new rows arrive.
    refreshList();
}

void FriendPanel::refreshList() {
    if (!isOpen())
        return;
    window_->setFriendTotal(int(friends().list(ChatConfig::FRINEND_LIST).size()), friends().friendLimit);
    window_->setPlayers(friends().list(window_->currentGroup()));
}
