/*
 * Stands between the server's ranking and the popup that shows it. The ranking comes in through
 * update, and a menu choice travels from the row through the popup to onMenuChoice, which turns it
 * into a notification or a friend request.
 */
#include "game/features/arena/ArenaHeroListPanel.h"

#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "game/config/OpcodeTable.h"
#include "game/features/arena/ArenaHeroListPopup.h"
#include "game/features/arena/ArenaHeroListRow.h"
#include "game/features/chat/ChatConfig.h"
#include "game/features/friends/FriendMessages.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ViewManager.h"

ArenaHeroListPanel::ArenaHeroListPanel() : window_(own<ArenaHeroListPopup>()) {
    window_->closeCallBack = {this, &ArenaHeroListPanel::close};
    window_->menuCallBack = {this, &ArenaHeroListPanel::onMenuChoice};
}

void ArenaHeroListPanel::update(const std::vector<ArenaOpponentRecord>& players) {
    // A ranking that counts as late, or that arrives after the player has left the arena, is
    // dropped, so the window does not open over another scene.
    const bool isLate = AwaitedWindow<OpcodeTable::CG_HERO_LIST>::takeLate(views().arenaPlayerList);
    if (isLate || views().curSceneType != SceneTypeIds::ARENA)
        return;
    show();
    window_->update(players);
}

// The choices are those of ArenaHeroListRow; any other value does nothing.
void ArenaHeroListPanel::onMenuChoice(const Long64& playerId, int choice) {
    if (choice == ArenaHeroListRow::LOOK)
        NotificationBus::sendNotification(NotificationIds::WATCH_OTHERPET_INFO, Value::of(playerId));
    if (choice == ArenaHeroListRow::BEFRIEND)
        FriendMessages::CG_FRIEND_ADD(playerId, ChatConfig::FRINEND_LIST);
}
