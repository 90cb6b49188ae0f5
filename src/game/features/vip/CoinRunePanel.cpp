#include "game/features/vip/CoinRunePanel.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/dailyquest/DailyQuestController.h"
#include "game/features/dailyquest/DailyQuestMessages.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/vip/CoinRuneDialog.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

namespace {

constexpr int BATCH = 10;
constexpr int MOST = 100'000; // more than anybody can count, should the server ever say so

// Runes of this day.
int left() {
    return std::min(controllers().dailyCounter().times(DailyCounterTypes::COIN_RUNE), MOST);
}

int total() {
    const Ref<DailyCounterRecord> counter = controllers().dailyCounter().get(DailyCounterTypes::COIN_RUNE);
    return counter ? std::min(counter->maxTimes, MOST) : 0;
}

// The gold for the day's first rune, the second, and so on.
int priceOf(int use) {
    return use <= 10 ? 2 * use : use <= 30 ? 20 : use <= 50 ? 50 : use <= 100 ? 100 : 200;
}

// The gold for so many runes, from the next one on.
int costOf(int runes) {
    const int used = total() - left();
    int cost = 0;
    for (int use = used + 1; use <= used + runes; ++use)
        cost += priceOf(use);
    return cost;
}

} // namespace

CoinRunePanel::CoinRunePanel() : dialog_(make<CoinRuneDialog>()) {
    dialog_->used = {this, [this] { use({this, &CoinRunePanel::one}); }};
    dialog_->batchUsed = {this, [this] {
                              use({this, [this] { return several(&DailyQuestMessages::CG_BATCH_USE_CR); }});
                          }};
}

void CoinRunePanel::setRuneInfo(int cost, int coinsPerUse) {
    perBonus_ = coinsPerUse;
    dialog_->setCostAndGain(cost, coinsPerUse);
}

void CoinRunePanel::show() {
    dialog_->setTimes(left(), total(), std::clamp(left(), 0, BATCH));
    if (left() <= 0)
        return close();
    if (!FeatureGate::isVisable(FunctionRightIds::COIN_RUNE))
        return;
    dialog_->untickAutoUse(); // it spends much, so the player ticks it anew each time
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

// The dialog goes whatever the answer is.
void CoinRunePanel::use(const Callback<Offer()>& offer) {
    close();
    PriceQuestion::ask(StageLayers::prompt(), offer);
}

// The dialog has named the price of one rune, so that needs no question.
Offer CoinRunePanel::one() const {
    if (autoUseChecked())
        return several(&DailyQuestMessages::CG_USE_CR);
    return {.pay = &DailyQuestMessages::CG_USE_CR, .subject = {left()}};
}

// Where the player wants all runes of today, a second request uses those that the first one leaves.
Offer CoinRunePanel::several(const Callback<void()>& request) const {
    const int runes = autoUseChecked() ? left() : std::clamp(left(), 0, BATCH);
    if (runes <= 0)
        return Offer::none();
    const char* question = autoUseChecked() ? "allCoinRunesAlert" : "batchCoinRuneAlert";
    const auto pay = [request] {
        request();
        controllers().dailyTask().autoUseCoinRune();
    };
    return {.question = ResourceStore::getLang(question, {costOf(runes), runes, runes * perBonus_}),
            .pay = pay,
            .subject = {left()}};
}
