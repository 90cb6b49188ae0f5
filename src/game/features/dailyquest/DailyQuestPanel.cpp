/*
 * Links the quest window with the controller's data and with the requests to the server. On
 * showing, the kind of the accepted quest is set first, then the info and the day's count are
 * filled in; later updates come through the public methods and through RIGHT_UPDATE. Both star
 * buttons lead to a price question, whose offer carries the request to send.
 */
#include "game/features/dailyquest/DailyQuestPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/dailyquest/DailyQuestConstants.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/features/dailyquest/DailyQuestWindow.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int MANY_STARS = 7; // so many that the player may want to be warned before he loses them

const DailyQuestController& controller() {
    return controllers().dailyTask();
}

} // namespace

DailyQuestPanel::DailyQuestPanel() : window_(own<DailyQuestWindow>()) {
    // The question gets the method and not a finished offer, so the stars and the cost are read
    // when the offer is built.
    window_->refreshCallBack = {this, [this] { PriceQuestion::ask(*window_, {this, &DailyQuestPanel::otherStars}); }};
    window_->allStarCallBack = {this, &DailyQuestPanel::fillStars};
}

void DailyQuestPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &DailyQuestPanel::showInfo});
    // Must precede showInfo, which uses the wanted kind to pick the row.
    window_->selectKind(controller().info().chooseType);
    showInfo();
    updateQuestTimes();
}

void DailyQuestPanel::onClose() {
    window_->closePopups();
}

void DailyQuestPanel::showInfo() {
    if (isOpen())
        window_->showInfo(controller().info());
}

void DailyQuestPanel::updateQuestTimes() {
    const Ref<DailyCounterRecord> counter = controllers().dailyCounter().get(DailyCounterTypes::DAILY_QUEST_TIMES);
    // Without a counter the window keeps its earlier text. The first number is what is left: a
    // maximum of 20 with 5 used gives 15.
    if (counter)
        window_->setTimes(counter->maxTimes - counter->times, counter->maxTimes);
}

void DailyQuestPanel::openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces) {
    window_->openDebrisChoice(direct, cost, pieces);
}

Offer DailyQuestPanel::otherStars() const {
    const int star = controller().info().star, cost = controller().refreshCost();
    Offer offer{.pay = &DailyQuestMessages::CG_DQ_REFRESH, .subject = {star, cost}};
    // The warning goes before the other two questions. With the box ticked, 7 stars bring it up,
    // while 6 fall through to a plain question.
    if (window_->warnsOfManyStars() && star >= MANY_STARS) {
        offer.question = ResourceStore::getHtmlLang("tavernDrinkWager_cbConfirmRefresh", {star, cost});
    } else if (FeatureGate::isVisable(FunctionRightIds::SENIOR_DQ)) {
        offer.question = ResourceStore::getLang("dqui_alert_refreshStar", {cost});
    } else {
        offer.question = ResourceStore::getLang("dqui_alert_refresh", {cost, cost});
        // Only this question has a key for not being asked again; the warning and the senior
        // question go without one.
        offer.neverAskKey = LocalSettingKeys::DAILYQUEST;
    }
    return offer;
}

void DailyQuestPanel::fillStars() {
    if (controller().isStarFull())
        return FloatingNotice::showFailTip(ResourceStore::getLang("dqui_alert_starfull"));
    PriceQuestion::ask(*window_, {this, &DailyQuestPanel::allStars});
}

Offer DailyQuestPanel::allStars() const {
    // Checked here as well as in fillStars, so that an offer built when the stars are full holds a
    // reason and no payment.
    if (controller().isStarFull())
        return Offer::none(ResourceStore::getLang("dqui_alert_starfull"));
    return {.question = ResourceStore::getLang("dqui_alert_allstar", {controller().fullStarCost()}),
            .pay = &DailyQuestMessages::CG_DQ_FULL_STAR};
}
