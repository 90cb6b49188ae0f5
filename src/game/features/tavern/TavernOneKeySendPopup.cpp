/*
 * Shows what a general gains and pays if the teachers of the ticked values teach him, and asks
 * before the request goes out. setData() stores the general and the teachers; it and each click on
 * a box run onChange(), which counts the lessons anew into cost_. confirm() offers lessons() at
 * that cost_, so onChange() must have run for the current ticks.
 */
#include "game/features/tavern/TavernOneKeySendPopup.h"

#include "core/config/NotificationIds.h"
#include "core/config/QualityColors.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr double DISTANCE = 50;        // from one value to the next
constexpr Point GAIN_PLACE = {140, 2}; // from its value

} // namespace

TavernOneKeySendPopup::TavernOneKeySendPopup()
    : TavernOneKeyPopupBase("oneKeySend", "oneKeycbk", "oneKeySend_oneKeycbk", "oneKeySend_sendBtn"),
      petName_(addText(*this, "oneKeySend_petName")), sendMaxLimit_(addText(*this, "oneKeySend_sendMaxLimit")),
      payCostText_(addText(*this, "oneKeySend_payCostText")) {
    addText(*this, "oneKeySend_sendDesc", "oneKeySend_sendDesc");
    for (size_t i = 0; i < BOXES; ++i) {
        attributes_[i] = addText(*this, "oneKeySend_wuli");
        // One index joins box, value and gain. Text 0 keeps the height from its style, texts 1 and
        // 2 lie 50 and 100 below it.
        attributes_[i]->setY(attributes_[0]->y() + double(i) * DISTANCE);
        gains_[i] = addText(*this, "oneKeySend_wuliadd");
        gains_[i]->setPosition(attributes_[i]->position() + GAIN_PLACE);
    }
    sendMaxLimit_->setY(gains_.back()->y() + DISTANCE);
}

void TavernOneKeySendPopup::setData(const TavernHeroData& general, const std::vector<Ref<TavernHeroRecord>>& heroes) {
    general_ = general;
    heroes_ = heroes;
    petName_->singleLineHtml(general.petName);
    for (size_t i = 0; i < BOXES; ++i)
        attributes_[i]->singleLineHtml(general.attributes[i]);
    sendMaxLimit_->singleLineHtml(general.sendMaxText);
    onChange();
}

void TavernOneKeySendPopup::onChange() {
    // clear() can get here before setData() has named a general.
    if (!general_)
        return;
    std::array<int, BOXES> gained{};
    std::array<bool, BOXES> isFull{};
    cost_ = 0;
    for (const Ref<TavernHeroRecord>& hero : heroes_) {
        const int attribute = TavernHeroData::attributeOf(*hero);
        // The test for -1 comes before the cast, since size_t(-1) would index far outside the
        // arrays.
        if (attribute == -1 || !isTicked(size_t(attribute)))
            continue;
        int& gain = gained[size_t(attribute)];
        const int dispatched = general_->dispatched[size_t(attribute)] + gain;
        // Lessons counted in this run also count for the price of the next. With 8 dispatched, a
        // maximum of 10 and three teachers without a team skill, two lessons cost lessonCost(8) +
        // lessonCost(9); the third finds 10 and only marks the value as full.
        if (dispatched >= general_->dispatchMax) {
            isFull[size_t(attribute)] = true;
        } else if (hero->getExtAttrInfo(GamePropertyKeys::TEAM_SKILL).empty()) { // the others are taught one by one
            cost_ += TavernHeroData::lessonCost(dispatched);
            ++gain;
        }
    }
    for (size_t i = 0; i < BOXES; ++i)
        gains_[i]->fitText(!isTicked(i) ? ""
                                        : "+" + std::to_string(gained[i]) +
                                              (isFull[i] ? ResourceStore::getLang("oneKeySend_propLimitDesc") : ""));
    const bool isTooDear = controllers().playerProps().coin() < cost_;
    const std::string coins = std::to_string(cost_);
    payCostText_->singleLineHtml(ResourceStore::getHtmlLang(
        "oneKeySend_payCostText", {isTooDear ? Html::coloured(coins, QualityColors::RED) : coins}));
    // Centred after the text is set, because the width depends on it.
    payCostText_->setX((frame->width() - payCostText_->width()) / 2);
}

void TavernOneKeySendPopup::confirm() {
    PriceQuestion::ask(*this, {this, &TavernOneKeySendPopup::lessons});
}

Offer TavernOneKeySendPopup::lessons() const {
    if (!general_)
        return Offer::none();
    const Value::List ticked = {isTicked(0), isTicked(1), isTicked(2)};
    // Copies the id and the ticks, so later clicks do not change a request that has been offered.
    const auto teach = [pet = general_->generalId, ticked] {
        NotificationBus::sendNotification(NotificationIds::ONEKEY_SEND, Value::of(pet), {}, ticked);
    };
    return {.question = ResourceStore::getLang("oneKeyAllSendTip", {cost_}),
            .pay = teach,
            .subject = {general_->generalId.toHexString(), ticked, cost_},
            .neverAskKey = LocalSettingKeys::TAVERN_ONEKEY_SEND};
}
