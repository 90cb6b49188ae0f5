/*
 * Connects the six arts window with the controller's state and with the requests to the server.
 * News from the controller is ignored while the panel is closed, because onShow draws everything
 * from the stored state. Taps pass through onButtonClick, which limits their rate and gives
 * PriceQuestion a function that makes an Offer. That function works out from the present counters
 * what to ask, what to send and whether it costs money.
 */
#include "game/features/sixarts/SixArtsPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/sixarts/SixArtsController.h"
#include "game/features/sixarts/SixArtsMessages.h"
#include "game/features/sixarts/SixArtsView.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/time/Clock.h"

#include <limits>

namespace {

constexpr double CLICKBTN_DELAYTIME = 600;             // milliseconds between two taps that count
constexpr int NO_FREE_CULTURE = 5, CULTURE_PRICE = 10; // the last throws of a day cost gold

enum Operation { THROW = 0, THROW_AGAIN = 1, TAKE = 2 };

SixArtsController& game() {
    return controllers().sixarts();
}

int timesLeft(int counter) {
    return controllers().dailyCounter().times(counter);
}

// The offer for a new throw. With 6 or more times left it is free and its question is empty; with
// 5 to 1 left the question names the price of 10. With none left there is no offer.
Offer culture() {
    const int times = timesLeft(DailyCounterTypes::SIXART_CULTURE);
    if (times <= 0)
        return Offer::none();
    const bool isFree = times > NO_FREE_CULTURE;
    return {.question = isFree ? "" : ResourceStore::getLang("sixArtsPanel_gasBtnTip3", {CULTURE_PRICE}),
            .pay = [] { SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(THROW); },
            .subject = {times},
            .costsMoney = !isFree};
}

// Once the free throws are used up, the price comes from the controller and grows with each paid
// throw: 20 at first, then 25. Unlike culture(), this makes an offer whatever the counter says.
Offer reculture() {
    const int free = timesLeft(DailyCounterTypes::SIXART_FREE_RECULTURE);
    return {.question = free > 0 ? "" : ResourceStore::getLang("sixArtsPanel_recultureAsk", {game().reculturePrice()}),
            .pay = [] { SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(THROW_AGAIN); },
            .subject = {free, game().recultureCount},
            .costsMoney = free <= 0};
}

Offer repose() {
    const int times = timesLeft(DailyCounterTypes::SIXART_FULL_AIR);
    if (times <= 0)
        return Offer::none();
    // A full vessel is refused with a text that tells the reason, whereas a used up counter above
    // is refused without one.
    if (game().gas >= SixArtsController::MAXGAS)
        return Offer::none(ResourceStore::getLang("sixArtsPanel_fullair"));
    return {.question = ResourceStore::getLang("sixArtsPanel_reposeBtnAsk", {0}),
            .pay = &SixArtsMessages::CG_SIX_ARTS_STORE_GAS,
            .subject = {times},
            .costsMoney = false};
}

} // namespace

// Minus infinity as the time of the last tap makes the first tap count, whatever the clock reads.
SixArtsPanel::SixArtsPanel()
    : window_(own<SixArtsView>()), clickBtnLastTime_(-std::numeric_limits<double>::infinity()) {
    window_->buttonCallBack = {this, &SixArtsPanel::onButtonClick};
    window_->buffCallBack = &SixArtsMessages::CG_CHOOSE_SIX_ARTS_BUFF;
}

SixArtsPanel::~SixArtsPanel() = default;

void SixArtsPanel::onShow() {
    heard.add(NotificationIds::DAILY_UPDATE, {window_, &SixArtsView::refreshButtons});
    heard.add(NotificationIds::HUMAN_LEVELUP, {window_, &SixArtsView::updateArts}); // the level limits each art
    heard.add(NotificationIds::PROP_CHANGE, {window_, &SixArtsView::refreshAssistPoints});
    window_->setGasMoving(true);
    // Draws what the controller already knows, so that the window is filled before the server
    // answers.
    window_->updateValues(false);
    window_->updateArts();
    window_->updateBuff();
    if (game().mode == SixArtsController::UNKNOWN) // once it has answered, the server tells of changes by itself
        SixArtsMessages::CG_SIX_ARTS_OPEN_PANEL();
}

void SixArtsPanel::onClose() {
    window_->setGasMoving(false);
}

void SixArtsPanel::updateValues() {
    if (isOpen())
        window_->updateValues(true);
}

void SixArtsPanel::updateArts(bool isGasUsedUp) {
    if (!isOpen())
        return;
    window_->updateArts();
    if (isGasUsedUp)
        window_->playBurst();
}

void SixArtsPanel::updateBuff() {
    if (isOpen())
        window_->updateBuff();
}

// ---- Buttons

void SixArtsPanel::onButtonClick(int action) {
    // All buttons share one time, so a tap on a second button within 600 milliseconds of the first
    // is dropped too. A dropped tap does not set the time and so does not lengthen the wait.
    if (!Clock::reached(clickBtnLastTime_ + CLICKBTN_DELAYTIME))
        return;
    clickBtnLastTime_ = Clock::milliseconds();
    switch (action) {
    case SixArtsView::CULTURE:
        // One button serves two purposes. While a throw is pending it keeps that throw, which is
        // sent without a question; in the other modes it offers a new throw.
        if (game().mode == SixArtsController::PENDING)
            return SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(TAKE);
        return PriceQuestion::ask(*window_, &culture);
    case SixArtsView::RECULTURE:
        return PriceQuestion::ask(*window_, &reculture);
    case SixArtsView::REPOSE:
        return PriceQuestion::ask(*window_, &repose);
    case SixArtsView::PERFUSION:
        return PriceQuestion::ask(*window_, {this, &SixArtsPanel::perfusion});
    }
}

// Without a chosen art, the server takes any of them.
Offer SixArtsPanel::perfusion() const {
    // Read once, so that the question, the request and the subject all mean the same art, even if
    // the player selects another one while the question is open.
    const int art = window_->selectedArt();
    const std::string question =
        art == 0 ? "" : ResourceStore::getLang("sixArtsPanel_guardAsk", {window_->selectedArtName()});
    // With no art chosen, the question is empty and the offer is marked as repeated; a chosen art
    // is named in the question first.
    return {.question = question,
            .pay = [art] { SixArtsMessages::CG_SIX_ARTS_UPGRADE(art); },
            .subject = {art, game().culture},
            .isRepeated = art == 0,
            .costsMoney = false};
}
