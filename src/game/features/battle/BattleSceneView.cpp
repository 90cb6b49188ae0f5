/*
 * Builds the standing parts of a battle once and refills them for one battle after another. The
 * constructor, open() and clear() all go through reset(), so a battle finds nothing left of the
 * one before. open() fills title, eudemons, substitutes and side heads from the report and then
 * hands its callback to the curtain; fighters come separately through addFighter(). The skip mode
 * decides whether the skip button is seen, and together with FeatureGate whether a tap reaches
 * skipHandler or only brings a tip. At the end showResult() puts a window into its own layer above
 * the rest.
 */
#include "game/features/battle/BattleSceneView.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/sound/SoundManager.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/ToolTip.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/battle/BattleConstants.h"
#include "game/features/battle/BattleEudemonEffect.h"
#include "game/features/battle/BattleFighter.h"
#include "game/features/battle/BattleFighterTip.h"
#include "game/features/battle/BattleSideHead.h"
#include "game/features/battle/BattleSubstituteHead.h"
#include "game/features/battle/BattleTopBanner.h"
#include "game/features/battle/BattleTransitionEffect.h"
#include "game/features/battle/results/BattleResults.h"
#include "game/frame/FeatureGate.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Tween.h"

#include <algorithm>

BattleSceneView::BattleSceneView()
    : banner_(make<BattleTopBanner>()),
      skipButton_(make<Button>("", "battle_txt_btn_skip_up", "battle_txt_btn_skip_down")),
      transition_(make<BattleTransitionEffect>()) {
    id = SceneTypeIds::BATTLE;
    layerType = SceneTypeIds::TOP;
    // Each layer goes in at the index of frontLayer and pushes that one up, so the order from
    // below is blows, numbers, frontLayer. Neither takes the pointer, so a flash or a number does
    // not catch a tap meant for what lies under it.
    for (const Ref<Sprite>& layer : {blowLayer, numberLayer}) {
        addAt(layer, indexOf(frontLayer));
        layer->setTakesPointer(false);
        layer->setChildrenTakePointer(false);
    }
    // Added last, so they lie above the buttons in frontLayer, and the curtain lies above a
    // result.
    for (const Ref<Sprite>& layer : {resultLayer_, transition_.as<Sprite>()}) {
        add(layer);
        ScreenAlign::setOffset(layer);
    }
    // Index 0 is the left side and 1 the right, so the index itself can serve as the flag for the
    // right side. The rest of the class picks sides by the same numbers.
    for (size_t right = 0; right < sides_.size(); ++right) {
        Side& side = sides_[right];
        side.head = make<BattleSideHead>(right ? BattleSideHead::RIGHT : BattleSideHead::LEFT);
        side.substitute = make<BattleSubstituteHead>(right);
        side.eudemon = make<BattleEudemonEffect>(right);
        offsetLayer->add(side.head);
        offsetLayer->add(side.substitute);
        offsetLayer->add(side.eudemon);
    }

    frontLayer->add(banner_);
    exitButton_ = &addExitButton({this, &BattleSceneView::onExit});
    ScreenAlign::alginScreenRB(skipButton_);
    skipButton_->clickCallBack = {this, &BattleSceneView::onSkip};
    skipButton_->tipShowCallBack = {this, &BattleSceneView::showSkipTip};
    skipButton_->tipHideCallBack = &ToolTip::hide;
    frontLayer->add(skipButton_);
    reset();
}

void BattleSceneView::open(const BattleReportParser& report, const Callback<void()>& raised) {
    // Also stops a curtain that is still down from an earlier call, so the earlier `raised` does
    // not come in the middle of this battle.
    reset();
    const BattleResultData& result = report.result;
    loadBackground(result.background);
    banner_->setTitle(result.title);
    sides_[0].eudemon->playEudemon(result.attackerEudemon);
    sides_[1].eudemon->playEudemon(result.defencerEudemon);
    showSubstitutes(report);
    if (report.sides) {
        sides_[0].head->setSide(report.sides->attacker, result.attackFirstBattVal);
        sides_[1].head->setSide(report.sides->defender, result.defenceFirstBattVal);
    }
    // A report can come without sides. The heads then stay hidden, because nothing has filled
    // them.
    for (const Side& side : sides_)
        side.head->setVisible(bool(report.sides));
    transition_->play(raised);
}

void BattleSceneView::reset() {
    BattleFighterTip::hide();
    // A battle can be left during a quake. The callback must leave the list, or it would go on
    // shaking the next battle.
    NotificationBus::removeFromFrameProcessList({this, &BattleSceneView::quake});
    adjustLayout();
    clearItems();
    const auto blows = blowLayer->children(); // they leave while we walk
    for (const Ref<DisplayObject>& blow : blows)
        if (const Ref<IDisposable> effect = blow.as<IDisposable>())
            effect->destroy();
    numberLayer->removeAll();
    resultLayer_->removeAll();
    transition_->stop();
    banner_->setTitle("");
    for (Side& side : sides_) {
        side.head->setVisible(false);
        side.substitute->setHead("");
        side.eudemon->playEudemon("");
    }
    exitButton_->setVisible(false);
    setSkipMode(BattleConstants::SKIP_NO);
}

void BattleSceneView::clear() {
    reset();
    SceneBackground::clear();
}

void BattleSceneView::addFighter(const Ref<BattleFighter>& fighter) {
    addItem(fighter);
}

void BattleSceneView::showSubstitutes(const BattleReportParser& report) {
    constexpr std::array HIDDEN = {BattleConstants::ASSISTROLE_PVE, BattleConstants::CAMP_PVP,
                                   BattleConstants::HEGEMONWAR_PVP, BattleConstants::GUILD_PVP};
    // In these kinds of battle nobody is shown waiting, even if the report has substitutes. The
    // heads stay empty as reset() has left them.
    if (std::ranges::find(HIDDEN, report.result.battleType) != HIDDEN.end())
        return;
    // There is one place on each side, so of several substitutes for the same side the last in the
    // list decides what is seen.
    for (const Ref<BattleFighterData>& fighter : report.substitutes)
        sides_[fighter->isAttacker ? 0 : 1].substitute->setHead(fighter->head);
}

void BattleSceneView::hideSubstitute(const BattleFighterData& fighter) {
    sides_[fighter.isAttacker ? 0 : 1].substitute->setHead("");
}

void BattleSceneView::startQuake() {
    // quake() subtracts this from the time of each frame, so both must come from the same clock. A
    // call during a quake starts its time anew.
    quakeBegin_ = toInt(Clock::milliseconds());
    NotificationBus::addToFrameProcessList({this, &BattleSceneView::quake});
}

// Runs once a frame while it is on the list: still for the first 200 ms, shaking until 800, then
// it takes itself off. Begun at 5000, it leaves the scene in place at 5150, shifts it at 5400 and
// ends at 5801. The layout is restored first in each frame, so the random shifts of up to 3 do not
// add up and the last frame leaves the scene where it belongs.
void BattleSceneView::quake(int now) {
    constexpr int BEGIN = 200, END = 800, SWING = 3;
    adjustLayout();
    if (now - quakeBegin_ > END)
        NotificationBus::removeFromFrameProcessList({this, &BattleSceneView::quake});
    else if (now - quakeBegin_ > BEGIN)
        setPosition(x() + randomInt(-SWING, SWING), y() + randomInt(-SWING, SWING));
}

void BattleSceneView::showExitButton() {
    exitButton_->setVisible(true);
}

void BattleSceneView::onExit() {
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE);
}

void BattleSceneView::setSkipMode(int mode) {
    skipMode_ = mode;
    skipButton_->setVisible(mode != BattleConstants::SKIP_NO);
}

// Only SKIP_RIGHT asks whether the function is open to the player. Any other mode gives true, even
// SKIP_NO, where the hidden button is what keeps the player from skipping.
bool BattleSceneView::maySkip() const {
    return skipMode_ != BattleConstants::SKIP_RIGHT || FeatureGate::isVisable(FunctionRightIds::JUMP_PVE_FIGHT);
}

// A refused tap shows the reason itself and has it hidden after a delay, so the tip goes away even
// if the button never calls its tipHideCallBack.
void BattleSceneView::onSkip() {
    if (maySkip())
        return skipHandler();
    showSkipTip();
    Tween::call(1, &ToolTip::hide);
}

// Also called by the button when it wants its tip, so it checks again: whoever may skip gets no
// tip.
void BattleSceneView::showSkipTip() {
    if (!maySkip())
        ToolTip::showPos(ResourceStore::getLang("rechangeTip"), skipButton_);
}

void BattleSceneView::showResult(const BattleReportParser& report) {
    constexpr double IMPATIENCE = 1000;
    // The result windows bring their own ways out of the battle.
    exitButton_->setVisible(false);
    // Whoever still taps to skip the battle would leave its result unseen.
    TapVeil::cover(*skipButton_, IMPATIENCE);
    SoundManager::playAudio(report.result.hasWon() ? SoundEffectIds::BATTLE_VICTORY : SoundEffectIds::BATTLE_DEFEAT);
    BattleResults::show(*resultLayer_, report);
}
