/*
 * Draws the band's counters, countdowns and buttons, and works out which of them can be seen. The
 * counts, the two cooldown records and the button switch are stored as they come in, and each of
 * those updates ends in refresh, which derives visibility from all of them together, so they may
 * arrive in any order. Paid actions hand PriceQuestion a method that builds an Offer from the
 * present state, not a finished price. Paying calls ConvoyMessages and changes nothing here; the
 * numbers move when updateCounters is called.
 */
#include "game/features/convoy/ConvoyStatusBar.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/Html.h"
#include "game/config/DailyCounterTypes.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/convoy/ConvoyCdItem.h"
#include "game/features/convoy/ConvoyMessages.h"
#include "game/features/convoy/ConvoySpeedTypes.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/PriceQuestion.h"

namespace {

constexpr int FONT_SIZE = 16;
constexpr int PRICE = 50; // gold for another crossing; for a faster boat, so much for each grade
constexpr Point LOG_PLACE{24, 60};

// Any kind other than CONVOY_SPEED counts as finishing at once, in the texts as well as in the
// price.
bool isFast(int kind) {
    return kind == ConvoySpeedTypes::CONVOY_SPEED;
}

} // namespace

ConvoyStatusBar::ConvoyStatusBar()
    : convoyCd_(make<ConvoyCdItem>(ConvoyCdItem::CONVOY, "convoymain_crossCD")),
      interceptCd_(make<ConvoyCdItem>(ConvoyCdItem::INTERCEPT, "convoymain_interceptCD")) {
    const Ref<SkinBitmap> background = make<SkinBitmap>("convoy_di");
    background->setWidth(StageLayers::WIN_WIDTH);
    add(background);
    crossings_ = addText(*this, "convoymain_cross");
    escorts_ = addText(*this, "convoymain_convoy");
    // The log shares its key with the crossings text, so it is given a place of its own.
    log_ = addText(*this, "convoymain_cross");
    log_->setPosition(LOG_PLACE);
    // These two go into interceptArea, which is not added to this bar, because the scene places
    // that sprite itself.
    intercepts_ = addText(*interceptArea, "convoymain_intercept");
    interceptArea->add(interceptCd_);
    add(convoyCd_);

    // The lambda reads startCallBack at the tap, so the owner can set it after the bar has been
    // built.
    startButton_ = addButton(*this, "convoymain_btn", "convoymain_btn", {this, [this] { startCallBack(); }});
    speedButton_ = addSpeedButton(ConvoySpeedTypes::CONVOY_SPEED);
    finishButton_ = addSpeedButton(ConvoySpeedTypes::CONVOY_SPEEDFINISH);
    const auto buy = [this] { PriceQuestion::ask(*this, {this, &ConvoyStatusBar::anotherCrossing}); };
    buyButton_ = addButton(*this, "convoyitem_buyTimes", "convoypanel_buyTimes", {this, buy}, ButtonLook::BRONZE);
    buyButton_->tipShowCallBack = {this, &ConvoyStatusBar::showBuyTip};
    buyButton_->tipHideCallBack = &ToolTip::hide;
    // Has to stay last: it ends in refresh, which uses the texts, cooldowns and buttons made
    // above. With all counts at zero, neither the start button nor the buy button shows.
    updateCounters(0, 0, 0, 0);
}

ConvoyStatusBar::~ConvoyStatusBar() = default;

Ref<Button> ConvoyStatusBar::addSpeedButton(int kind) {
    const std::string key = isFast(kind) ? "convoymain_speed" : "convoymain_speedfinish";
    const auto ask = [this, kind] { PriceQuestion::ask(*this, {this, [this, kind] { return speed(kind); }}); };
    const Ref<Button> button =
        addButton(*this, key, isFast(kind) ? "convoymain_speedConvoy" : "convoymain_speedFinishConvoy", {this, ask},
                  ButtonLook::PLAIN);
    button->glowOnPress = true;
    button->resetScaleOnRelease = true;
    // The price depends on the grade at the moment the tip opens. Without a boat it would come out
    // as 0, so no tip is shown then.
    button->tipShowCallBack = {this, [this, kind, key] {
                                   if (ownGrade_)
                                       ToolTip::show(ResourceStore::getHtmlLang(key, {speedPrice(kind)}));
                               }};
    button->tipHideCallBack = &ToolTip::hide;
    return button;
}

// ---- What is left for today, and what runs

void ConvoyStatusBar::updateCounters(int crossings, int escorts, int intercepts, int purchases) {
    crossingsLeft_ = crossings;
    interceptsLeft_ = intercepts;
    purchasesLeft_ = purchases;
    // One key gives both the wording and the style whose width is handed to narrow, so text and
    // limit belong together.
    const auto write = [](BaseTextField& text, const char* key, int left) {
        text.singleLineHtml(ResourceStore::getHtmlLang(key, {left}));
        narrow(text, ResourceStore::getStyle(key).w);
    };
    write(*crossings_, "convoymain_cross", crossings);
    write(*escorts_, "convoymain_convoy", escorts);
    write(*intercepts_, "convoymain_intercept", intercepts);
    refresh();
}

void ConvoyStatusBar::updateConvoyCd(const Ref<CdRecord>& record) {
    convoyCd_->setData(record);
    refresh();
}

void ConvoyStatusBar::updateInterceptCd(const Ref<CdRecord>& record) {
    interceptCd_->setData(record);
    refresh();
}

void ConvoyStatusBar::clickInterceptCd() {
    interceptCd_->onClick();
}

// Needs no refresh, since the grade affects only prices, tips and offers, not what is visible. As
// 0 stands for no boat, a real grade cannot have the id 0.
void ConvoyStatusBar::setSelfBoatTemplate(const ConvoyBoatTemplateRecord* grade) {
    ownGrade_ = grade ? grade->id : 0;
}

void ConvoyStatusBar::setButtonsVisible(bool visible) {
    showsButtons_ = visible;
    refresh();
}

void ConvoyStatusBar::refresh() {
    // The countdowns are brought up to date first, so that the visibility set below has the last
    // word.
    convoyCd_->updateCountdown();
    interceptCd_->updateCountdown();
    // The wait between attacks matters only while attacks are left. With 0 left, the counter is
    // shown even if the cooldown still runs; otherwise the countdown takes the counter's place
    // until it ends.
    const bool isCrossing = convoyCd_->isCooling(), isWaiting = interceptCd_->isCooling() && interceptsLeft_ > 0;
    convoyCd_->setVisible(isCrossing);
    interceptCd_->setVisible(isWaiting);
    intercepts_->setVisible(!isWaiting);
    speedButton_->setVisible(isCrossing && FeatureGate::isVisable(FunctionRightIds::CONVOY_SPEED));
    finishButton_->setVisible(isCrossing && FeatureGate::isVisable(FunctionRightIds::CONVOY_FINISH));
    // Sending a boat needs a free river, the switch from setButtonsVisible and a crossing left.
    // The buy button below heeds neither the switch nor a running crossing: with 0 crossings and 2
    // purchases left it shows in both cases.
    startButton_->setVisible(!isCrossing && showsButtons_ && crossingsLeft_ > 0);
    buyButton_->setVisible(crossingsLeft_ <= 0 && purchasesLeft_ > 0);
}

// Once a wait ends, the countdown is still visible from the previous second, so one more refresh
// runs; it hides the countdown and can bring back the start button. After that nothing is done
// until an update method shows a countdown again.
void ConvoyStatusBar::tick() {
    if (convoyCd_->visible() || interceptCd_->visible())
        refresh();
}

// ---- What can be paid for

int ConvoyStatusBar::speedPrice(int kind) const {
    // For a boat of grade 3, the faster crossing costs 3 * 50 = 150 and finishing at once costs
    // 300.
    return ownGrade_ * PRICE * (isFast(kind) ? 1 : 2);
}

Offer ConvoyStatusBar::speed(int kind) const {
    if (!ownGrade_ || !convoyCd_->isCooling())
        return Offer::none(); // the boat has landed
    // The payment captures only the kind, so it does not depend on this bar or on the grade at the
    // time it runs.
    return {.question = ResourceStore::getLang(isFast(kind) ? "convoymain_speedAsk" : "convoymain_speedfinishAsk",
                                               {speedPrice(kind)}),
            .pay = [kind] { ConvoyMessages::CG_QUICK_FINISH_CONVOY(kind); }};
}

// Repeats the condition of the buy button, because the counters can change between drawing the
// button and building the offer.
Offer ConvoyStatusBar::anotherCrossing() const {
    if (crossingsLeft_ > 0 || purchasesLeft_ <= 0)
        return Offer::none();
    // The price rises with each purchase already counted: after 2 of them the next costs 50 * (2 +
    // 1) = 150.
    const int bought = controllers().dailyCounter().times(DailyCounterTypes::CONVOY_BUY_COUNT);
    return {.question = ResourceStore::getLang("convoypanel_buyTimesInfo", {PRICE * (bought + 1)}),
            .pay = &ConvoyMessages::CG_BUY_CONVOY_COUNT};
}

void ConvoyStatusBar::showBuyTip() const {
    const int vip = controllers().playerProps().playerPropMap[GamePropertyKeys::VIP_LEVEL].toInt();
    if (vip >= 5)
        return ToolTip::show(ResourceStore::getLang("convoypanel_buyTimesBtnTipForV5"));
    // Levels below 3 fill the text with 3 and 1, levels 3 and 4 with 5 and 2. From 5 on, the other
    // text above is used, which takes no numbers.
    const bool isHigher = vip >= 3;
    ToolTip::show(ResourceStore::getLang("convoypanel_buyTimesBtnTip", {isHigher ? 5 : 3, isHigher ? 2 : 1}));
}

// ---- The last attack

void ConvoyStatusBar::addLog(const ConvoyAttackNoticeRecord& notice, const ConvoyBoatRecord& boat,
                             const ConvoyBoatTemplateRecord& grade) {
    // The grade's name is made plain before the colour is put around it, because the result is
    // markup and goes into the log line as it is. The players' names carry no markup of ours and
    // are made plain below.
    const std::string kind =
        Html::coloured(Html::plain(grade.name), QualityColors::getColorByType(grade.color), FONT_SIZE);
    log_->singleLineHtml(
        ResourceStore::getHtmlLang("convoylog_succ", {Html::plain(notice.attackerName), Html::plain(boat.ownerName),
                                                      kind, notice.firstAmount, notice.secondAmount}));
}
