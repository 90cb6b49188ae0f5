/*
 * Builds the five buttons below the boss and packs whichever are visible into fixed places from
 * the left. A click leaves through one of two callbacks, chosen by the kind the button was made
 * with. The cooldown and the rebirth info decide which buttons show, and both setters end in
 * layout() so that the row closes up again. Two texts go with the buttons: one keeps the current
 * percentage, the other drifts upwards with the outcome of an inspiration.
 */
#include "game/features/boss/BossActionRow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/ClosingRow.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/FadeDriftText.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/boss/BossInspireTypes.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"

namespace {

// One x for each button that can be visible at once. layout() reads them without a bounds check,
// so a sixth button needs a sixth place.
constexpr double PLACES[] = {20, 150, 280, 400, 515};
constexpr int RISE = 1; // seconds
// Shares its numbers with BossInspireTypes, which starts at 1, so it must stay different from all
// of those.
constexpr int END_WAIT = 0;

} // namespace

// Each addAction() call appends to buttons_, so the order in which the header declares the button
// fields is their order from the left. buttons_ itself must be declared before them.
BossActionRow::BossActionRow()
    : endWait_(addAction("campboss_lijifuhuo", "boss_lijifuhuo", END_WAIT)),
      experience_(addAction("campboss_experience", "boss_experience", BossInspireTypes::BOSSINSPIRE_EXPERIENCE)),
      ingot_(addAction("campboss_ingot", "boss_ingot", BossInspireTypes::BOSSINSPIRE_INGOT)),
      rebirth_(addAction("campboss_rebirth", "boss_rebirth", BossInspireTypes::BOSSINSPIRE_REBIRTH)),
      deploy_(addAction("toolbar_deploy", "boss_deploy", BossInspireTypes::BOSSINSPIRE_DEPLOY)),
      hearten_(make<BaseTextField>()), news_(make<FadeDriftText>()) {
    endWait_->setVisible(false);
    ingot_->tipText = ResourceStore::getLang("boss_ingot");
    // The text is built whenever the tip opens, so it tells the player's amount at that moment.
    experience_->tipShowCallBack = [] {
        const PlayerPropertyController& player = controllers().playerProps();
        ToolTip::show(ResourceStore::getLang("boss_experience", {player.playerPropMap[GamePropertyKeys::YUELI]}));
    };
    experience_->tipHideCallBack = &ToolTip::hide;
    hearten_->setStyleName("boss_curHearten");
    add(hearten_);
    news_->setAlpha(0);
    add(news_);
    setRebirthInfo(0, 0);
    setHeartenValue(0);
}

Ref<Button> BossActionRow::addAction(const std::string& skin, const std::string& styleName, int kind) {
    const auto button = make<Button>("", skin, skin);
    button->setStyleName(styleName);
    button->glowOnPress = true;
    button->clickCallBack = {this, [this, kind] { kind == END_WAIT ? endWaitCallBack() : inspireCallBack(kind); }};
    add(button);
    buttons_.push_back(button);
    return button;
}

// The finger that spoke to the men must not find the wine for gold in the same place.
void BossActionRow::layout() {
    // While endWait_ is hidden, experience_ stands at 20; once the cooldown shows it, endWait_
    // takes 20 and experience_ moves to 150.
    size_t place = 0;
    ClosingRow row;
    for (const Ref<Button>& button : buttons_)
        if (button->visible())
            row.move(*button, PLACES[place++], button->y());
}

void BossActionRow::setCooling(bool cooling) {
    endWait_->setVisible(cooling);
    layout();
}

void BossActionRow::setRebirthInfo(int times, int cost) {
    rebirth_->tipText = ResourceStore::getLang("boss_rebirth", {cost});
    rebirth_->setVisible(times != 0 && FeatureGate::isVisable(FunctionRightIds::BOSS_REVIVE));
    FeatureGate::setVisable(FunctionRightIds::BOSS_HEARTEN, *ingot_);
    FeatureGate::setVisable(FunctionRightIds::ARRAY, *deploy_);
    layout();
}

void BossActionRow::setHeartenValue(int percent) {
    hearten_->singleLineHtml(ResourceStore::getHtmlLang("boss_curHearten", {percent}));
}

void BossActionRow::showHeartenSuccess() {
    news_->setStyleName("boss_heartsuccess");
    showNews("inspire_success");
}

void BossActionRow::showHeartenFail() {
    news_->setStyleName("boss_heartfail");
    showNews("inspire_fail");
}

void BossActionRow::showNews(const char* key) {
    news_->fitHtml(ResourceStore::getHtmlLang(key));
    news_->move(RISE, FadeDriftText::UP);
}
