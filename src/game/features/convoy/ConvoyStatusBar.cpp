#include "game/features/convoy/ConvoyStatusBar.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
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
constexpr int PRICE = 50; // of a crossing more, and for each grade of a boat that is to be faster
constexpr Point LOG_PLACE{24, 60};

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
    log_ = addText(*this, "convoymain_cross");
    log_->setPosition(LOG_PLACE);
    intercepts_ = addText(*interceptArea, "convoymain_intercept");
    interceptArea->add(interceptCd_);
    add(convoyCd_);

    startButton_ = addButton("convoymain_btn", "convoymain_btn", {this, [this] { startCallBack(); }});
    speedButton_ = addSpeedButton(ConvoySpeedTypes::CONVOY_SPEED);
    finishButton_ = addSpeedButton(ConvoySpeedTypes::CONVOY_SPEEDFINISH);
    buyButton_ = addButton("convoypanel_buyTimes", "convoyitem_buyTimes", {this, &ConvoyStatusBar::askBuy},
                           "component_btn_up4", "component_btn_down4");
    buyButton_->tipShowCallBack = {this, &ConvoyStatusBar::showBuyTip};
    buyButton_->tipHideCallBack = &ToolTip::hide;
    updateCounters(0, 0, 0, 0);
}

ConvoyStatusBar::~ConvoyStatusBar() = default;

Ref<BaseTextField> ConvoyStatusBar::addText(Sprite& parent, const std::string& styleName) {
    const Ref<BaseTextField> text = BaseTextField::styled(styleName);
    parent.add(text);
    return text;
}

Ref<Button> ConvoyStatusBar::addButton(const std::string& key, const std::string& styleName,
                                       const Callback<void()>& tapped, const std::string& up, const std::string& down) {
    const Ref<Button> button = make<Button>(ResourceStore::getLang(key), up, down);
    button->setStyleName(styleName);
    button->clickCallBack = tapped;
    add(button);
    return button;
}

Ref<Button> ConvoyStatusBar::addSpeedButton(int kind) {
    const std::string key = isFast(kind) ? "convoymain_speed" : "convoymain_speedfinish";
    const Ref<Button> button =
        addButton(isFast(kind) ? "convoymain_speedConvoy" : "convoymain_speedFinishConvoy", key,
                  {this, [this, kind] { askSpeed(kind); }}, "component_btn_up2", "component_btn_down2");
    button->glowOnPress = true;
    button->resetScaleOnRelease = true;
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
    const auto write = [](BaseTextField& text, const char* key, int left) {
        text.singleLineHtml(ResourceStore::getHtmlLang(key, {left}));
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

void ConvoyStatusBar::setSelfBoatTemplate(const ConvoyBoatTemplateRecord* grade) {
    ownGrade_ = grade ? grade->id : 0;
}

void ConvoyStatusBar::setButtonsVisible(bool visible) {
    showsButtons_ = visible;
    refresh();
}

void ConvoyStatusBar::refresh() {
    convoyCd_->updateCountdown();
    interceptCd_->updateCountdown();
    const bool isCrossing = convoyCd_->isCooling(), isWaiting = interceptCd_->isCooling() && interceptsLeft_ > 0;
    convoyCd_->setVisible(isCrossing);
    interceptCd_->setVisible(isWaiting);
    intercepts_->setVisible(!isWaiting);
    speedButton_->setVisible(isCrossing && FeatureGate::isVisable(FunctionRightIds::CONVOY_SPEED));
    finishButton_->setVisible(isCrossing && FeatureGate::isVisable(FunctionRightIds::CONVOY_FINISH));
    startButton_->setVisible(!isCrossing && showsButtons_ && crossingsLeft_ > 0);
    buyButton_->setVisible(crossingsLeft_ <= 0 && purchasesLeft_ > 0);
}

void ConvoyStatusBar::tick() {
    if (convoyCd_->visible() || interceptCd_->visible())
        refresh();
}

void ConvoyStatusBar::clear() {
    convoyCd_->clear();
    interceptCd_->clear();
    ownGrade_ = 0;
    log_->setText("");
    refresh();
}

// ---- What can be paid for

int ConvoyStatusBar::speedPrice(int kind) const {
    return ownGrade_ * PRICE * (isFast(kind) ? 1 : 2);
}

void ConvoyStatusBar::askSpeed(int kind) {
    if (ownGrade_)
        PriceQuestion::ask(*this,
                           ResourceStore::getLang(isFast(kind) ? "convoymain_speedAsk" : "convoymain_speedfinishAsk",
                                                  {speedPrice(kind)}),
                           {this, [this, kind] { speedCallBack(kind); }});
}

void ConvoyStatusBar::askBuy() {
    const int bought = controllers().dailyCounter().times(DailyCounterTypes::CONVOY_BUY_COUNT);
    PriceQuestion::ask(*this, ResourceStore::getLang("convoypanel_buyTimesInfo", {PRICE * (bought + 1)}),
                       &ConvoyMessages::CG_BUY_CONVOY_COUNT);
}

void ConvoyStatusBar::showBuyTip() const {
    const int vip = controllers().playerProps().playerPropMap[GamePropertyKeys::VIP_LEVEL].toInt();
    if (vip >= 5)
        return ToolTip::show(ResourceStore::getLang("convoypanel_buyTimesBtnTipForV5"));
    const bool isHigher = vip >= 3;
    ToolTip::show(ResourceStore::getLang("convoypanel_buyTimesBtnTip", {isHigher ? 5 : 3, isHigher ? 2 : 1}));
}

// ---- The last attack

void ConvoyStatusBar::addLog(const ConvoyAttackNoticeRecord& notice, const ConvoyBoatRecord& boat,
                             const ConvoyBoatTemplateRecord& grade) {
    const std::string kind =
        Html::coloured(Html::plain(grade.name), QualityColors::getColorByType(grade.color), FONT_SIZE);
    log_->singleLineHtml(
        ResourceStore::getHtmlLang("convoylog_succ", {Html::plain(notice.attackerName), Html::plain(boat.ownerName),
                                                      kind, notice.firstAmount, notice.secondAmount}));
}
