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

constexpr int MANY_STARS = 7; // of which the player may not want to lose any by mistake

const DailyQuestController& controller() {
    return controllers().dailyTask();
}

} // namespace

DailyQuestPanel::DailyQuestPanel() : window_(own<DailyQuestWindow>()) {
    window_->refreshCallBack = {this, &DailyQuestPanel::refreshStars};
    window_->allStarCallBack = {this, &DailyQuestPanel::fillStars};
}

void DailyQuestPanel::onShow() {
    heard.add(NotificationIds::RIGHT_UPDATE, {this, &DailyQuestPanel::showInfo});
    window_->selectKind(controller().info().chooseType);
    showInfo();
    updateQuestTimes();
}

void DailyQuestPanel::onClose() {
    window_->closePopups();
}

void DailyQuestPanel::showInfo() {
    window_->showInfo(controller().info());
}

void DailyQuestPanel::updateQuestTimes() {
    const Ref<DailyCounterRecord> counter = controllers().dailyCounter().get(DailyCounterTypes::DAILY_QUEST_TIMES);
    if (counter)
        window_->setTimes(counter->maxTimes - counter->times, counter->maxTimes);
}

void DailyQuestPanel::openDebrisChoice(int direct, int cost, const std::vector<DailyQuestItemRecord>& pieces) {
    window_->openDebrisChoice(direct, cost, pieces);
}

void DailyQuestPanel::refreshStars() {
    const int star = controller().info().star, cost = controller().refreshCost();
    std::string question, neverAskKey;
    if (window_->warnsOfManyStars() && star >= MANY_STARS) {
        question = ResourceStore::getHtmlLang("tavernDrinkWager_cbConfirmRefresh", {star, cost});
    } else if (FeatureGate::isVisable(FunctionRightIds::SENIOR_DQ)) {
        question = ResourceStore::getLang("dqui_alert_refreshStar", {cost});
    } else {
        question = ResourceStore::getLang("dqui_alert_refresh", {cost, cost});
        neverAskKey = LocalSettingKeys::DAILYQUEST;
    }
    PriceQuestion::ask(*window_, question, &DailyQuestMessages::CG_DQ_REFRESH, neverAskKey);
}

void DailyQuestPanel::fillStars() {
    if (controller().isStarFull())
        return FloatingNotice::showFailTip(ResourceStore::getLang("dqui_alert_starfull"));
    PriceQuestion::ask(*window_, ResourceStore::getLang("dqui_alert_allstar", {controller().fullStarCost()}),
                       &DailyQuestMessages::CG_DQ_FULL_STAR);
}
