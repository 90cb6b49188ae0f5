/*
 * Ties one SocketConnection to the rest of the game: requests go out through send(), which also
 * notes them in Awaited, while messages reach the handler classes registered in init(). What
 * happens to the link itself comes back as events to onLinkEvent(), which starts the login, writes
 * the log or leads the player out. init() must run before connect(), send(), isWaiting() and
 * close(), since they use socket_ without asking whether it exists. A lost link and a failed
 * attempt to connect both end in askToLeave(), and from there in exitGame().
 */
#include "game/frame/NetworkFacade.h"

#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/net/SocketConnection.h"
#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/LoginMessageHandlers.h"
#include "game/boot/LoginSessionController.h"
#include "game/boot/SystemEnvironment.h"
#include "game/boot/WebPageBridge.h"
#include "game/features/activity/ActivityMessageHandlers.h"
#include "game/features/arena/ArenaMessageHandlers.h"
#include "game/features/battle/BattleMessageHandlers.h"
#include "game/features/beauty/BeautyMessageHandlers.h"
#include "game/features/blackhouse/BlackHouseMessageHandlers.h"
#include "game/features/bless/BlessMessageHandlers.h"
#include "game/features/boss/WorldBossMessageHandlers.h"
#include "game/features/camp/CampBattleMessageHandlers.h"
#include "game/features/chargereward/ChargeRewardMessageHandlers.h"
#include "game/features/chat/ChatMessageHandlers.h"
#include "game/features/convoy/ConvoyMessageHandlers.h"
#include "game/features/cooldowns/CdQueueMessageHandlers.h"
#include "game/features/dailyquest/DailyQuestMessageHandlers.h"
#include "game/features/draug/DraugMessageHandlers.h"
#include "game/features/dungeon/FormationDungeonMessageHandlers.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonMessageHandlers.h"
#include "game/features/fashion/FashionMessageHandlers.h"
#include "game/features/fates/FateSlotMessageHandlers.h"
#include "game/features/formation/FormationArrayMessageHandlers.h"
#include "game/features/friends/FriendMessageHandlers.h"
#include "game/features/gems/JewelMessageHandlers.h"
#include "game/features/generals/AssistRoleLevelMessageHandlers.h"
#include "game/features/generals/PetMessageHandlers.h"
#include "game/features/generals/PetTrainMessageHandlers.h"
#include "game/features/goddart/GodDartMessageHandlers.h"
#include "game/features/guild/GuildMessageHandlers.h"
#include "game/features/holycity/HegemonyMessageHandlers.h"
#include "game/features/items/ItemMessageHandlers.h"
#include "game/features/kits/KitsMessageHandlers.h"
#include "game/features/landlords/LandlordMessageHandlers.h"
#include "game/features/mission/MissionMessageHandlers.h"
#include "game/features/newactivity/NewActivityMessageHandlers.h"
#include "game/features/noticeboard/ActivityBonusMessageHandlers.h"
#include "game/features/notices/MessagePromptHandlers.h"
#include "game/features/notices/SystemMessageHandlers.h"
#include "game/features/oil/OilMessageHandlers.h"
#include "game/features/player/BuffMessageHandlers.h"
#include "game/features/player/DailyCounterMessageHandlers.h"
#include "game/features/player/PlayerPropertyMessageHandlers.h"
#include "game/features/player/StaminaPriceMessageHandlers.h"
#include "game/features/practice/PracticeMessageHandlers.h"
#include "game/features/quest/QuestMessageHandlers.h"
#include "game/features/scene/FunctionOpenMessageHandlers.h"
#include "game/features/scene/SceneMessageHandlers.h"
#include "game/features/shop/MarketMessageHandlers.h"
#include "game/features/shop/ShopMessageHandlers.h"
#include "game/features/sixarts/SixArtsMessageHandlers.h"
#include "game/features/story/StoryMessageHandlers.h"
#include "game/features/tavern/TavernMessageHandlers.h"
#include "game/features/tax/TaxMessageHandlers.h"
#include "game/features/timereward/TimeRewardMessageHandlers.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

NetworkFacade& NetworkFacade::instance() {
    return NotificationBus::createObject<NetworkFacade>();
}

// A second call would put a new, unconnected socket in the place of the current one, and whatever
// is sent afterwards would go to the new one.
void NetworkFacade::init() {
    socket_ = make<SocketConnection>();
    // Set before connect() can be called, so that the events of the very first attempt already
    // find their receiver.
    socket_->infoCallBack = {this, &NetworkFacade::onLinkEvent};

    // The handlers belong to this socket object, not to a single link, so connecting again needs
    // no new registration. A new handler class needs its own line in this list; including its
    // header alone does not add it.
    socket_->addMessageHandler<LoginMessageHandlers>();
    socket_->addMessageHandler<SystemMessageHandlers>();
    socket_->addMessageHandler<PlayerPropertyMessageHandlers>();
    socket_->addMessageHandler<DailyCounterMessageHandlers>();
    socket_->addMessageHandler<FunctionOpenMessageHandlers>();
    socket_->addMessageHandler<StaminaPriceMessageHandlers>();
    socket_->addMessageHandler<PracticeMessageHandlers>();
    socket_->addMessageHandler<SceneMessageHandlers>();
    socket_->addMessageHandler<QuestMessageHandlers>();
    socket_->addMessageHandler<ChatMessageHandlers>();
    socket_->addMessageHandler<MissionMessageHandlers>();
    socket_->addMessageHandler<FormationArrayMessageHandlers>();
    socket_->addMessageHandler<PetMessageHandlers>();
    socket_->addMessageHandler<BuffMessageHandlers>();
    socket_->addMessageHandler<ItemMessageHandlers>();
    socket_->addMessageHandler<DailyQuestMessageHandlers>();
    socket_->addMessageHandler<ActivityMessageHandlers>();
    socket_->addMessageHandler<CdQueueMessageHandlers>();
    socket_->addMessageHandler<ArenaMessageHandlers>();
    socket_->addMessageHandler<FateSlotMessageHandlers>();
    socket_->addMessageHandler<PetTrainMessageHandlers>();
    socket_->addMessageHandler<BattleMessageHandlers>();
    socket_->addMessageHandler<StoryMessageHandlers>();
    socket_->addMessageHandler<TaxMessageHandlers>();
    socket_->addMessageHandler<ShopMessageHandlers>();
    socket_->addMessageHandler<FriendMessageHandlers>();
    socket_->addMessageHandler<WorldBossMessageHandlers>();
    socket_->addMessageHandler<CampBattleMessageHandlers>();
    socket_->addMessageHandler<MessagePromptHandlers>();
    socket_->addMessageHandler<ActivityBonusMessageHandlers>();
    socket_->addMessageHandler<ConvoyMessageHandlers>();
    socket_->addMessageHandler<GuildMessageHandlers>();
    socket_->addMessageHandler<TavernMessageHandlers>();
    socket_->addMessageHandler<DraugMessageHandlers>();
    socket_->addMessageHandler<FormationDungeonMessageHandlers>();
    socket_->addMessageHandler<SixArtsMessageHandlers>();
    socket_->addMessageHandler<AssistRoleLevelMessageHandlers>();
    socket_->addMessageHandler<BlessMessageHandlers>();
    socket_->addMessageHandler<BeautyMessageHandlers>();
    socket_->addMessageHandler<HegemonyMessageHandlers>();
    socket_->addMessageHandler<TimeRewardMessageHandlers>();
    socket_->addMessageHandler<KitsMessageHandlers>();
    socket_->addMessageHandler<JewelMessageHandlers>();
    socket_->addMessageHandler<FashionMessageHandlers>();
    socket_->addMessageHandler<ChargeRewardMessageHandlers>();
    socket_->addMessageHandler<MarketMessageHandlers>();
    socket_->addMessageHandler<BlackHouseMessageHandlers>();
    socket_->addMessageHandler<NewActivityMessageHandlers>();
    socket_->addMessageHandler<GodDartMessageHandlers>();
    socket_->addMessageHandler<LandlordMessageHandlers>();
    socket_->addMessageHandler<OilMessageHandlers>();
    socket_->addMessageHandler<EudemonMessageHandlers>();
}

// With the ports "8001,8002", a failure at 8001 puts its text into portError_, a failure at 8002
// replaces it, and TRYEND then shows the text of 8002. If 8002 takes the link, CONNECT comes
// instead and the stored text stays unread.
void NetworkFacade::connect(const std::string& host, const std::string& ports) {
    if (!socket_->connected())
        socket_->connect(host, ports);
}

void NetworkFacade::send(int opcode, ByteView body) {
    // Noted before it is sent, so that the record holds the window, scene and input field of the
    // moment of asking, and is there before any answer. Two sends of one opcode within 30 seconds
    // count as 2 unanswered, so two answers can be taken; after a longer pause the count starts
    // again at 1. A request that fails to go out is counted too, until its 30 seconds are over.
    Awaited::onRequest(opcode);
    socket_->send(opcode, body);
    DebugLogConsole::info("Send:" + std::to_string(opcode));
}

bool NetworkFacade::isWaiting() const {
    return socket_->isWaiting();
}

// Shares only the stopping of the clock with connectionLost(): music, panels and controllers are
// left as they are, and no question is asked.
void NetworkFacade::close() {
    ServerClock::stop();
    socket_->close();
}

// Runs on the CLOSE event, but is public, so others can report a loss too. It does not touch the
// socket; whoever must also end the link calls close().
void NetworkFacade::connectionLost() {
    GamePreloader::instance().forget(); // else the game would open without a server
    SoundManager::stopMusic();
    ServerClock::stop();
    // The panels go before the question is asked, so nothing of the old session stays open behind
    // it.
    StageLayers::panel().closeAll();
    // Of all controllers, only these two are cleared here; the others keep what they hold. As a
    // controller is made when it is first asked for, this makes one that nobody has used yet.
    controllers().tutor().clear();
    controllers().eudemon().clear();
    askToLeave(ResourceStore::getLang("closeLink"));
}

// The kinds are strings that SocketConnection defines, and one that matches no branch is ignored
// without a log entry. Most branches only log; CONNECT, CLOSE, TRYEND and the two errors of a port
// also change something.
void NetworkFacade::onLinkEvent(const std::string& kind, const std::string& detail) {
    const std::string event = kind + ":" + detail;
    if (kind == SocketConnection::CONNECT) {
        DebugLogConsole::info("connect server success");
        // Must come before login(): it forgets all requests noted so far, and afterwards it would
        // also wipe out those that login() sends. Requests of an earlier link get no answer on
        // this one.
        Awaited::onConnect();
        controllers().player().login();
    } else if (kind == SocketConnection::CLOSE) {
        connectionLost();
    } else if (kind == SocketConnection::MESSAGE) {
        // Only the log entry is made here; the content of a message is the business of the
        // registered handlers.
        DebugLogConsole::info("Rev:" + event);
    } else if (kind == SocketConnection::EXCUTEERROR) {
        DebugLogConsole::error("No Found:" + event);
    } else if (kind == SocketConnection::SENDERROR) {
        DebugLogConsole::error("Net:" + event);
    } else if (kind == SocketConnection::PORT) {
        DebugLogConsole::error("Port:" + event);
    } else if (kind == SocketConnection::TRYEND) {
        DebugLogConsole::error("PortEnd:" + event);
        // No game is running behind a failed attempt to connect, so unlike connectionLost() this
        // closes no panels and clears no controllers.
        SoundManager::stopMusic();
        askToLeave(portError_);
    } else if (kind == SocketConnection::IO_ERROR || kind == SocketConnection::SECURITY_ERROR) {
        DebugLogConsole::error("Port:" + event);
        // Only kept, not shown, because another port may still succeed. Each failure overwrites
        // the one before, so the player reads about the last.
        portError_ = ResourceStore::getLang("lognError", {kind, detail});
    }
}

// The order counts: older questions are withdrawn first, since doing so after confirm() could take
// away the new one as well. exitGame() is handed over as the answer's callback, and nothing here
// waits for it.
void NetworkFacade::askToLeave(const std::string& why) {
    GamePreloader::instance().giveWay();
    AlertDialog::withdrawQuestions();
    AlertDialog::confirm(why, {this, &NetworkFacade::exitGame});
}

void NetworkFacade::exitGame() {
    // The address is continued with "&", so DOMAIN_URL must already contain a "?" with at least
    // one parameter. This branch does not return: the steps below follow for every player.
    if (ResourceStore::IS_AUTOLOGIN && !SystemEnvironment::isMobile())
        WebPageBridge::openOmbrixLogin(ResourceStore::DOMAIN_URL + "&logout=1");
    views().show();
    // Without a web page around the game there is nothing to reload, and leaving ends with the
    // view shown above.
    if (WebPageBridge::available())
        WebPageBridge::call("window.location.reload");
}
