#include "game/features/sixarts/SixArtsPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/config/DailyCounterTypes.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/sixarts/SixArtsController.h"
#include "game/features/sixarts/SixArtsMessages.h"
#include "game/features/sixarts/SixArtsView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/time/Clock.h"

#include <limits>

namespace {

constexpr double CLICKBTN_DELAYTIME = 600;
constexpr int NO_FREE_CULTURE = 5, CULTURE_PRICE = 10; // the last throws of a day cost something

enum Operation { THROW = 0, THROW_AGAIN = 1, TAKE = 2 };

SixArtsController& game() {
    return controllers().sixarts();
}

int left(int counter) {
    return controllers().dailyCounter().times(counter);
}

} // namespace

SixArtsPanel::SixArtsPanel()
    : window_(own<SixArtsView>()), clickBtnLastTime_(-std::numeric_limits<double>::infinity()) {
    window_->buttonCallBack = {this, &SixArtsPanel::onButtonClick};
    window_->buffCallBack = &SixArtsMessages::CG_CHOOSE_SIX_ARTS_BUFF;
}

SixArtsPanel::~SixArtsPanel() = default;

void SixArtsPanel::onShow() {
    uncounted_ = 0;
    heard.add(NotificationIds::DAILY_UPDATE, {this, [this] {
                                                  uncounted_ = 0;
                                                  window_->refreshButtons();
                                              }});
    heard.add(NotificationIds::HUMAN_LEVELUP, {window_, &SixArtsView::updateArts}); // it decides how far an art can go
    heard.add(NotificationIds::PROP_CHANGE, {window_, &SixArtsView::refreshAssistPoints});
    window_->setGasMoving(true);
    window_->updateValues(false);
    window_->updateArts();
    window_->updateBuff();
    if (!std::exchange(hasRequest_, true))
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
    if (!Clock::reached(clickBtnLastTime_ + CLICKBTN_DELAYTIME))
        return;
    clickBtnLastTime_ = Clock::milliseconds();
    switch (action) {
    case SixArtsView::CULTURE:
        return culture();
    case SixArtsView::RECULTURE:
        return reculture();
    case SixArtsView::REPOSE:
        return repose();
    case SixArtsView::PERFUSION:
        return perfuse();
    }
}

void SixArtsPanel::throwFree(int operation) {
    ++uncounted_;
    SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(operation);
}

void SixArtsPanel::culture() {
    if (game().mode == SixArtsController::PENDING)
        return SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(TAKE);
    const int times = left(DailyCounterTypes::SIXART_CULTURE);
    if (times - uncounted_ > NO_FREE_CULTURE)
        return throwFree(THROW);
    if (times > 0)
        PriceQuestion::ask(*window_, ResourceStore::getLang("sixArtsPanel_gasBtnTip3", {CULTURE_PRICE}),
                           [] { SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(THROW); });
}

void SixArtsPanel::reculture() {
    if (left(DailyCounterTypes::SIXART_FREE_RECULTURE) > uncounted_)
        return throwFree(THROW_AGAIN);
    PriceQuestion::ask(*window_, ResourceStore::getLang("sixArtsPanel_recultureAsk", {game().reculturePrice()}),
                       [] { SixArtsMessages::CG_SIX_ARTS_CULTURE_OPER(THROW_AGAIN); });
}

void SixArtsPanel::repose() {
    if (left(DailyCounterTypes::SIXART_FULL_AIR) <= 0)
        return;
    if (game().gas >= SixArtsController::MAXGAS)
        return FloatingNotice::showFailTip(ResourceStore::getLang("sixArtsPanel_fullair"));
    PriceQuestion::ask(*window_, ResourceStore::getLang("sixArtsPanel_reposeBtnAsk", {0}),
                       &SixArtsMessages::CG_SIX_ARTS_STORE_GAS);
}

void SixArtsPanel::perfuse() {
    const int art = window_->selectedArt();
    if (art == 0)
        return SixArtsMessages::CG_SIX_ARTS_UPGRADE(art);
    PriceQuestion::ask(*window_, ResourceStore::getLang("sixArtsPanel_guardAsk", {window_->selectedArtName()}),
                       [art] { SixArtsMessages::CG_SIX_ARTS_UPGRADE(art); });
}
