/*
 * Connects the landlord window with the server and the clock. Opening it shows the known identity
 * and counters, requests fresh information and starts a frame callback, which closing takes away
 * again. Answers arrive through the public update methods and go on to LandlordsView, whether or
 * not the window is open. Daily counters come by notification instead.
 */
#include "game/features/landlords/LandlordsPanel.h"

#include "core/config/NotificationIds.h"
#include "core/net/ServerClock.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/arena/ArenaMapView.h"
#include "game/features/landlords/LandlordConstants.h"
#include "game/features/landlords/LandlordMessages.h"
#include "game/features/landlords/LandlordsView.h"
#include "game/features/landlords/LandownerController.h"
#include "game/features/player/DailyCounterController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>
#include <utility>

namespace {

constexpr int COUNTERS[] = {DailyCounterTypes::LANDOWNER_CAPTURE, DailyCounterTypes::LANDOWNER_RESCUE,
                            DailyCounterTypes::LANDOWNER_SEEK_HELP, DailyCounterTypes::LANDOWNER_INTERACT,
                            DailyCounterTypes::LANDOWNER_AGAINST};

} // namespace

LandlordsPanel::LandlordsPanel() : window_(own<LandlordsView>()) {
    window_->arenaCallBack = [] { views().arena().show(); };
}

void LandlordsPanel::onShow() {
    // Uses the identity the controller already has, so the window need not wait for the answer to
    // the request below.
    window_->setIdentity(controllers().landowner().identity());
    LandlordMessages::CG_LANDOWNER_INFO();
    for (const int type : COUNTERS)
        showCounter(type);
    heard.add(NotificationIds::DAILY_UPDATE, {this, &LandlordsPanel::onCounter});
    NotificationBus::addToFrameProcessList({this, &LandlordsPanel::tick});
}

void LandlordsPanel::onClose() {
    // Must name the same object and method as in onShow(), or the countdowns would go on running
    // behind a closed window.
    NotificationBus::removeFromFrameProcessList({this, &LandlordsPanel::tick});
    // The next opening starts with the list of players to catch. Until then showPlayers() drops
    // lists of other kinds that still come in.
    window_->resetListKind();
}

void LandlordsPanel::onCounter(const Notification& news) {
    const Ref<DailyCounterRecord> counter = news.body.object<DailyCounterRecord>();
    // News without a counter record, or about counters of other features, is ignored.
    if (counter && std::ranges::find(COUNTERS, counter->dataType) != std::end(COUNTERS))
        showCounter(counter->dataType);
}

void LandlordsPanel::showCounter(int type) {
    // A negative number of times is shown as 0.
    window_->setCounter(type, std::max(0, controllers().dailyCounter().times(type)));
}

void LandlordsPanel::tick() {
    const int second = ServerClock::getServerNowSec();
    // Runs every frame but passes on only a change of second: several frames in second 100 give
    // one tick, and the first frame of 101 gives the next. Since it tests for a difference, a
    // clock that is set back also causes a tick.
    if (std::exchange(lastSecond_, second) != second)
        window_->tick();
}

void LandlordsPanel::updateIdentity(int identity) {
    window_->setIdentity(identity);
}

void LandlordsPanel::updateLandownerInfo(const std::string& expText1, const std::string& expText2,
                                         const std::vector<LandlordListRecord>& logs) {
    window_->setExperience(expText1, expText2);
    window_->setLogs(logs);
}

void LandlordsPanel::updatePlayerList(int listKind, const std::vector<Ref<LandlordPlayerRecord>>& players) {
    window_->showPlayers(listKind, players);
}

void LandlordsPanel::appendLog(const LandlordListRecord& log) {
    window_->appendLog(log);
}

void LandlordsPanel::updateOwnerInfo(const LandlordOwnerRecord& owner) {
    window_->showOwner(owner);
}

void LandlordsPanel::expExtracted() {
    window_->hideExperience();
    LandlordMessages::CG_LANDOWNER_PLAYER_LIST(LandlordConstants::BLEEDBTN); // it tells less experience now
}

void LandlordsPanel::playerListChanged(int listKind) {
    // A closed window sends no request for the changed list.
    if (isOpen())
        LandlordMessages::CG_LANDOWNER_PLAYER_LIST(listKind);
}
