/*
 * Shows one step of the hero ladder and lets the player start the battle from the hero or the
 * button. Each showStep clears the former pictures, loads the new ones and, once the hero's
 * picture has come, lets him move from FAR to NEAR while he grows to full size. Holding the hero
 * or the button makes both glow and, with the hero at full size, makes him pulse, unless
 * isTooStrong_ is set.
 */
#include "game/features/oil/TwelveHeroChallengeWindow.h"

#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/Html.h"
#include "game/config/PanelIds.h"
#include "game/features/oil/OilHeroImageButton.h"
#include "game/features/oil/OilMessages.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/time/Tween.h"

namespace {

constexpr int HEROES = 5;          // pictures; they are used again after the fifth step
constexpr int STEPS_OF_A_GATE = 5; // these steps share a picture
constexpr Point FAR{300, 100}, NEAR{220, 130};
constexpr double PULSE = 1.05;

// The remainder picks the picture: step 1 gives hero_1, step 5 gives hero_0 and step 6 gives
// hero_1 again.
std::string heroOf(int step) {
    return ResourcePaths::getTwelveHero("hero_" + std::to_string(step % HEROES));
}

// The level that opens more steps; 0 when there are no more.
int levelOfMore(int level) {
    // A level of 100 gives 101, a level of 101 gives 111, and from 111 on the result is 0.
    return level < 101 ? 101 : level < 111 ? 111 : 0;
}

} // namespace

TwelveHeroChallengeWindow::TwelveHeroChallengeWindow() : hero_(make<OilHeroImageButton>()) {
    panelId = PanelIds::TWELVEHERO;
    setTitle(ResourceStore::getLang("twelveHero_viewTitle"));
    addImage("twelveHero_backBG")->load(ResourcePaths::getTwelveHero("twelveherobg"));
    previous_ = addImage("twelveHero_leftHero");
    next_ = addImage("twelveHero_rightHero");
    stepText_ = addImage("twelveHero_stepTxtBG");
    for (const Ref<LoadImage>& neighbour : {previous_, next_})
        neighbour->setAlpha(0.5);

    hero_->clickCallBack = {this, &TwelveHeroChallengeWindow::fight};
    add(hero_);
    startButton_ = make<Button>("", "oil_startwar", "oil_startwar");
    startButton_->setStyleName("twelveHero_startWar");
    startButton_->clickCallBack = {this, &TwelveHeroChallengeWindow::fight};
    add(startButton_);
    startButton_->tipShowCallBack = hero_->tipShowCallBack = {this, &TwelveHeroChallengeWindow::pulse};
    startButton_->tipHideCallBack = hero_->tipHideCallBack = {this, [this] { glow(false); }};

    addButton(*this, "twelveHero_exchangeBtn", "twelveHero_exchangeBtn", &OilMessages::CG_OPEN_EXCHANGE_OIL_SHOP);
    comment_ = addText(*this, "twelveHero_commantLabel");
    add(closeBtn);
}

Ref<LoadImage> TwelveHeroChallengeWindow::addImage(const std::string& styleName) {
    const Ref<LoadImage> image = make<LoadImage>();
    image->setStyleName(styleName);
    add(image);
    return image;
}

void TwelveHeroChallengeWindow::showStep(int step, bool isTop, bool isTooStrong) {
    isTooStrong_ = isTooStrong;
    ++challenges_;
    // A tween still running from the former step would go on moving the hero after his position
    // and scale are set anew.
    Tween::stopAll(hero_);
    for (LoadImage* image : {previous_.get(), next_.get(), stepText_.get(), static_cast<LoadImage*>(hero_.get())})
        image->destroy();
    if (!isTop) {
        if (step > 1)
            previous_->load(heroOf(step - 1));
        next_->load(heroOf(step + 1));
        // Rounds up, so that steps 1 to 5 give gate 1 and step 6 gives (6 + 4) / 5 = 2.
        const int gate = (step + STEPS_OF_A_GATE - 1) / STEPS_OF_A_GATE;
        stepText_->load(ResourcePaths::getTwelveHeroStepImg("step_" + std::to_string(gate)));
        hero_->setPosition(FAR);
        hero_->setScale(0.5);
        // The approach waits for the picture, so the hero doesn't start to move before he can be
        // seen.
        hero_->load(heroOf(step), {this, &TwelveHeroChallengeWindow::approach});
    }
    startButton_->setVisible(!isTop);
    startButton_->setDisabled(isTooStrong);
    for (LoadImage* image : {previous_.get(), next_.get(), static_cast<LoadImage*>(hero_.get())})
        ColorStateFilters::setColorState(image, isTooStrong ? ColorStateFilters::DISABLE : ColorStateFilters::DEFAULT);

    // The label that names a level appears just at the top and below level 111; in the other cases
    // more is 0 and the usual label is shown.
    const int more = isTop ? levelOfMore(controllers().playerProps().level()) : 0;
    const std::string comment = more ? ResourceStore::getHtmlLang("twelveHero_topLabel", {more})
                                     : ResourceStore::getHtmlLang("twelveHero_commantLabel");
    comment_->fitHtml("<p align='center'>" + Html::coloured(comment, QualityColors::WHITE) + "</p>");
}

void TwelveHeroChallengeWindow::fight() {
    PriceQuestion::pay({.pay = &OilMessages::CG_START_OIL_BATTLE, .subject = {challenges_}, .costsMoney = false});
}

void TwelveHeroChallengeWindow::approach() {
    Tween::to(hero_, 0.4).x(NEAR.x).y(NEAR.y).scale(1);
}

// ---- While the player holds the hero, or the button

void TwelveHeroChallengeWindow::glow(bool on) {
    if (isTooStrong_)
        return;
    ColorStateFilters::setGlow(hero_, on);
    ColorStateFilters::setGlow(startButton_, on);
}

void TwelveHeroChallengeWindow::pulse() {
    glow(true);
    // The scale also differs from 1 in the midst of a pulse, so a second hold then adds no new
    // tween.
    if (isTooStrong_ || hero_->scaleX() != 1) // the hero still approaches
        return;
    // Half of the growth goes to each side to keep the centre in place: with a width of 200, x
    // goes from 220 to 220 - 200 * 0.025 = 215.
    const double grown = (PULSE - 1) / 2; // on each side
    Tween::to(hero_, 0.3).scale(PULSE).x(NEAR.x - hero_->width() * grown).y(NEAR.y - hero_->height() * grown).yoyo(3);
}
