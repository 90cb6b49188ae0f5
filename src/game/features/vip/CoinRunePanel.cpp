#include "game/features/vip/CoinRunePanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/vip/CoinRuneDialog.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"

#include <algorithm>

namespace {

constexpr int BATCH = 10;

// The gold for the day's first rune, the second, and so on.
int priceOf(int use) {
    return use <= 10 ? 2 * use : use <= 30 ? 20 : use <= 50 ? 50 : use <= 100 ? 100 : 200;
}

} // namespace

CoinRunePanel::CoinRunePanel() : dialog_(make<CoinRuneDialog>()) {
    dialog_->used = {this, &CoinRunePanel::use};
    dialog_->batchUsed = {this, &CoinRunePanel::askForBatch};
}

void CoinRunePanel::setRuneInfo(int cost, int coinsPerUse) {
    perBonus_ = coinsPerUse;
    dialog_->setCostAndGain(cost, coinsPerUse);
}

void CoinRunePanel::show() {
    const Ref<DailyCounterRecord> counter = controllers().dailyCounter().get(DailyCounterTypes::COIN_RUNE);
    curTime_ = counter ? counter->times : 0;
    totalTimes_ = counter ? counter->maxTimes : 0;
    dialog_->setTimes(curTime_, totalTimes_, batchCount());
    if (curTime_ <= 0)
        return close();
    if (!FeatureGate::isVisable(FunctionRightIds::COIN_RUNE))
        return;
    dialog_->untickAutoUse(); // it spends much, so it is wanted anew each time
    dialog_->show();
    dialog_->setUseRights(FeatureGate::isVisable(FunctionRightIds::COIN_RUNE_BATCH_USE),
                          FeatureGate::isVisable(FunctionRightIds::COIN_RUNE_AUTO_USE));
}

void CoinRunePanel::close() {
    dialog_->hide();
}

bool CoinRunePanel::autoUseChecked() const {
    return dialog_->autoUseTicked();
}

void CoinRunePanel::use() {
    DailyQuestMessages::CG_USE_CR();
    controllers().dailyTask().autoUseCoinRune();
    close();
}

void CoinRunePanel::askForBatch() {
    const std::string question =
        ResourceStore::getLang("batchCoinRuneAlert", {batchCost(), batchCount(), batchCount() * perBonus_});
    AlertDialog::askshow(question, {this, [this](int, uint32_t button) {
                                        if (button == AlertType::YESBTN)
                                            useBatch();
                                        else
                                            close();
                                    }});
}

void CoinRunePanel::useBatch() {
    DailyQuestMessages::CG_BATCH_USE_CR();
    controllers().dailyTask().autoUseCoinRune();
    close();
}

int CoinRunePanel::batchCount() const {
    return std::clamp(curTime_, 0, BATCH);
}

int CoinRunePanel::batchCost() const {
    const int used = totalTimes_ - curTime_;
    int cost = 0;
    for (int use = used + 1; use <= used + batchCount(); ++use)
        cost += priceOf(use);
    return cost;
}
