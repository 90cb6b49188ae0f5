/*
 * Builds the house scene, stacks its parts in the front layer and shows one of three layers at a
 * time: the board, the fight with a ghost or the escape. The constructor gives the animated parts
 * one shared callback, through which they report each finished step to the turn logic. While turn_
 * is set, switchLayer() only notes the wanted layer in cacheState_, and the end of the turn
 * applies it. A choice bar that comes up while another scene is on the screen waits in waitingBar_
 * until show().
 */
#include "game/features/blackhouse/BlackHouseScene.h"

#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/OpcodeTable.h"
#include "game/features/blackhouse/BlackHouseBannerFrame.h"
#include "game/features/blackhouse/BlackHouseBattleDiceRoll.h"
#include "game/features/blackhouse/BlackHouseBonusChoiceBar.h"
#include "game/features/blackhouse/BlackHouseBonusMultiplierBar.h"
#include "game/features/blackhouse/BlackHouseBossDiceView.h"
#include "game/features/blackhouse/BlackHouseConstants.h"
#include "game/features/blackhouse/BlackHouseEscapeDiceView.h"
#include "game/features/blackhouse/BlackHouseFinishChest.h"
#include "game/features/blackhouse/BlackHouseFullDiceButton.h"
#include "game/features/blackhouse/BlackHouseGhostCard.h"
#include "game/features/blackhouse/BlackHouseLeftRoundBadge.h"
#include "game/features/blackhouse/BlackHouseMessages.h"
#include "game/features/blackhouse/BlackHouseRoadBoard.h"
#include "game/features/blackhouse/BlackHouseRoadCard.h"
#include "game/features/blackhouse/BlackHouseRoleInfoPanel.h"
#include "game/features/blackhouse/BlackHouseRoomDiceRoll.h"
#include "game/frame/FeatureGate.h"
#include "game/frame/ViewManager.h"

using Constants = BlackHouseConstants;

namespace {

constexpr double TITLE_Y = 10;
constexpr double BOARD_HEIGHT = 270; // above the lower edge
constexpr double CHEST_BELOW = 60;   // below the board's middle
constexpr double FINISH_HEIGHT = 200;
constexpr double RESET_RIGHT = 160, RESET_TEXT_RIGHT = 20; // from the right edge

} // namespace

// Members are built in the order of the header, not of this list, so baseInfoArea must stay
// declared before bossView and escapeView, which both take it as an argument.
BlackHouseScene::BlackHouseScene()
    : baseInfoArea(make<BlackHouseRoleInfoPanel>()), bossView(make<BlackHouseBossDiceView>(baseInfoArea)),
      escapeView(make<BlackHouseEscapeDiceView>(baseInfoArea)), roadArea_(make<BlackHouseRoadBoard>()),
      resetTxt_(make<BaseTextField>()), resetBtn_(make<Button>(ResourceStore::getLang("blackhouseui_resetBtn"))),
      leftBonusArea_(make<BlackHouseLeftRoundBadge>()), finishArea_(make<BlackHouseFinishChest>()),
      finishImage_(make<SkinBitmap>("blackhouse_finish")), oneKeyMaxBtn_(make<BlackHouseFullDiceButton>()),
      roomDice_(make<BlackHouseRoomDiceRoll>()), card_(make<BlackHouseRoadCard>()),
      cardDice_(make<BlackHouseBattleDiceRoll>()), cardGhost_(make<BlackHouseGhostCard>()),
      selectBonusArea_(make<BlackHouseBonusChoiceBar>()), vipBonusArea_(make<BlackHouseBonusMultiplierBar>()) {
    id = SceneTypeIds::BLACKHOUSE;
    layerType = SceneTypeIds::MIDDLE;

    frontLayer->add(make<BlackHouseBannerFrame>());
    baseInfoArea->setStyleName("blackhouseui_baseinfoarea");
    leftBonusArea_->setStyleName("blackhouseui_leftBonusArea");
    roadArea_->setStyleName("blackhouseui_roadArea");
    // The style places the board for the narrowest window, and half of the extra width is added:
    // in a window 200 wider it moves 100 to the right. The style has to be set before, since x()
    // is read here.
    roadArea_->setPosition(roadArea_->x() + (StageLayers::WIN_WIDTH - StageLayers::WIN_WIDTH_MIN) / 2.0,
                           StageLayers::WIN_HEIGHT - BOARD_HEIGHT);
    addResetButton();
    blackHouseLayer_->add(roadArea_);
    const auto title = make<LoadImage>();
    // The width is known only once the picture has loaded, so the title is centred in the
    // callback.
    title->load(ResourcePaths::getTextIcon("blackhouse", "title"),
                {title.get(), [title = title.get()] {
                     title->setPosition((StageLayers::WIN_WIDTH - title->width()) / 2, TITLE_Y);
                 }});
    oneKeyMaxBtn_->setX((StageLayers::WIN_WIDTH - oneKeyMaxBtn_->width()) / 2);
    frontLayer->add(baseInfoArea);
    frontLayer->add(blackHouseLayer_);
    frontLayer->add(bossView);
    frontLayer->add(escapeView);
    frontLayer->add(title);
    addExitButton([] { NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_EXIT); });
    frontLayer->add(oneKeyMaxBtn_);
    frontLayer->add(roomDice_);
    frontLayer->add(cardArea_);

    const Callback<void(int)> step{this, &BlackHouseScene::callBack};
    roomDice_->callBack = roadArea_->callBack = card_->callBack = cardDice_->callBack = cardGhost_->callBack = step;
    cardDice_->callBackIndex = Constants::CALLBACK_CARDDICEEND;
    bossView->handler = {this, &BlackHouseScene::setBusy};
    escapeView->handler = {oneKeyMaxBtn_, &BlackHouseFullDiceButton::setDisabled};
    selectBonusArea_->handler = &BlackHouseMessages::CG_BLACK_HOUSE_SELECT_STORY;
    vipBonusArea_->callBack = &BlackHouseMessages::CG_BLACK_HOUSE_SELECT_BONUS_RESULT;
    switchLayer(Constants::NORMALLAYER);
}

void BlackHouseScene::addResetButton() {
    resetTxt_->setStyleName("blackhouseui_resetTxt");
    resetBtn_->setStyleName("blackhouseui_resetBtn");
    resetBtn_->setX(StageLayers::WIN_WIDTH - RESET_RIGHT);
    resetBtn_->setDisabled(true);
    resetBtn_->clickCallBack = {this, &BlackHouseScene::reset};
    blackHouseLayer_->add(resetTxt_);
    blackHouseLayer_->add(resetBtn_);
}

void BlackHouseScene::show() {
    loadPicture(ResourcePaths::getBlackHouseImg("bg"));
    // waitingBar_ is emptied before the bar is shown, so the same bar does not come up again on
    // the next visit.
    if (waitingBar_)
        std::exchange(waitingBar_, nullptr)->show();
}

void BlackHouseScene::leave() {
    Ref<PromptPopup> shown;
    for (const Ref<PromptPopup>& bar : {selectBonusArea_.as<PromptPopup>(), vipBonusArea_.as<PromptPopup>()})
        if (bar->parent())
            shown = bar;
    // hideBars() also empties waitingBar_, so the bar found above may be stored only after this
    // call.
    hideBars();
    waitingBar_ = shown;
}

void BlackHouseScene::clear() {
    // Has to come first: while turn_ is set, switchLayer() would only note the layer, and settling
    // later would put the player back on a board already cleared.
    settleTurn();
    hideBars();
    switchLayer(Constants::NORMALLAYER);
    roomDice_->clear();
    roadArea_->clear();
    SceneBackground::clear();
}

// ---- The player

void BlackHouseScene::setInfo(const BlackHouseRoleRecord& role) {
    if (turn_) { // the record holds already what the turn would have brought
        turn_->omenNum = role.omenNum;
        // Without slots slot() returns null, so neither showOutcome() nor settleTurn() adds a buff
        // that the record already counts.
        turn_->slots.clear();
    }
    baseInfoArea->setInfo(role);
    setFullDiceState(role.fullDiceState);
    FeatureGate::setVisable(FunctionRightIds::BLACK_HOUSE_FULL_DICE, *oneKeyMaxBtn_);
    setBusy(false);
}

void BlackHouseScene::setFullDiceState(int state) {
    oneKeyMaxBtn_->setState(state);
}

void BlackHouseScene::setHp(int hp) {
    baseInfoArea->setHp(hp);
}

void BlackHouseScene::setBusy(bool busy) {
    baseInfoArea->lockAddHp(busy);
    oneKeyMaxBtn_->setDisabled(busy);
}

void BlackHouseScene::updateResetTimes(int times) {
    runsLeft_ = times;
    const bool isLeft = times > 0;
    resetTxt_->fitText(isLeft ? ResourceStore::getLang("blackhouseui_resetTxt", {times})
                              : ResourceStore::getLang("blackhouseui_resetTxt1"));
    // Set after the text, because the width depends on it: a text 140 wide starts 160 from the
    // right edge and ends 20 from it.
    resetTxt_->setX(StageLayers::WIN_WIDTH - resetTxt_->width() - RESET_TEXT_RIGHT);
    resetBtn_->setDisabled(!isLeft);
    baseInfoArea->lockAddHp(!isLeft);
}

void BlackHouseScene::reset() {
    PriceQuestion::ask(*this, {this, &BlackHouseScene::newRun});
}

Offer BlackHouseScene::newRun() const {
    if (runsLeft_ <= 0)
        return Offer::none();
    // FINISH_NOBONUS has a question of its own, FINISH goes without one, and the other states
    // share blackhouse_rest2.
    const char* question = houseState == Constants::FINISH_NOBONUS ? "blackhouse_rest1" : "blackhouse_rest2";
    return {.question = houseState == Constants::FINISH ? "" : ResourceStore::getLang(question),
            .pay = [] { NotificationBus::sendNotification(NotificationIds::BLACKHOUSE_RESET); },
            .subject = {houseState, runsLeft_},
            .costsMoney = false};
}

// ---- The layers

void BlackHouseScene::initRoad(const BlackHouseRoadRecord& road) {
    // Settling moves the player to the target of the old turn, so it has to happen before the new
    // road is laid. It also lets switchLayer() take effect.
    settleTurn();
    hideBars();
    switchLayer(Constants::NORMALLAYER);
    roadArea_->initRoad(road);
    roomDice_->init();
}

// Shows a layer, or only notes it in cacheState_ while a turn is played. If BOSSLAYER is asked for
// in the middle of a walk, currentState_ stays at NORMALLAYER until finish() calls again with
// cacheState_. That call passes force as false and so leaves a layer alone that is already shown;
// with force the same layer is set up afresh, without card, ghost or signs.
void BlackHouseScene::switchLayer(int layer, bool force) {
    cacheState_ = layer;
    if (turn_ || (layer == currentState_ && !force))
        return;
    currentState_ = layer;
    removeCard();
    cardGhost_->clear();
    // The switch takes these signs away, so showLeftRound(), placeFinishChest() and
    // showFinishImage() have to be called after it, not before.
    for (DisplayObject* sign :
         {leftBonusArea_.as<DisplayObject>(), finishArea_.as<DisplayObject>(), finishImage_.as<DisplayObject>()})
        sign->removeFromParent();
    blackHouseLayer_->setVisible(layer == Constants::NORMALLAYER);
    // This also brings the die back after placeFinishChest() or showFinishImage() has hidden it.
    roomDice_->setVisible(layer == Constants::NORMALLAYER);
    bossView->setVisible(layer == Constants::BOSSLAYER);
    escapeView->setVisible(layer == Constants::ESCAPELAYER);
    if (layer != Constants::BOSSLAYER)
        bossView->clear();
    if (layer != Constants::ESCAPELAYER)
        escapeView->clear();
}

// Goes by the layer on the screen: a fight asked for during a turn counts only when finish() has
// switched to it.
bool BlackHouseScene::isInFight() const {
    return currentState_ == Constants::BOSSLAYER || currentState_ == Constants::ESCAPELAYER;
}

void BlackHouseScene::showLeftRound(int rounds) {
    leftBonusArea_->setLeftRound(rounds);
    blackHouseLayer_->addAt(leftBonusArea_, 0);
}

// ---- Cards and choices

void BlackHouseScene::showEventCard(const BlackHouseEventRecord& card) {
    removeCard();
    card_->setData(card);
    cardArea_->add(card_);
    cardArea_->add(cardDice_);
    card_->show();
}

void BlackHouseScene::removeCard() {
    card_->clear();
    cardDice_->clear();
}

// Only one bar can wait, and a later one takes the place of an earlier one.
void BlackHouseScene::showBar(const Ref<PromptPopup>& bar) {
    if (views().stageLayers->currentScene() == this)
        bar->show();
    else
        waitingBar_ = bar; // now the bar would lie above another scene
}

void BlackHouseScene::showSelectBonus() {
    showBar(selectBonusArea_);
}

void BlackHouseScene::hideSelectBonus() {
    selectBonusArea_->hide();
    // A bar that is still waiting has to be withdrawn too, or show() would bring it up later; a
    // waiting reward bar is left alone.
    if (waitingBar_ == selectBonusArea_)
        waitingBar_ = nullptr;
}

void BlackHouseScene::showVipBonus() {
    vipBonusArea_->setResultText(resultText);
    showBar(vipBonusArea_);
    removeCard();
}

bool BlackHouseScene::isChoosingReward() const {
    return vipBonusArea_->parent() || waitingBar_ == vipBonusArea_;
}

void BlackHouseScene::hideBars() {
    selectBonusArea_->hide();
    vipBonusArea_->hide();
    waitingBar_ = nullptr;
}

void BlackHouseScene::placeFinishChest() {
    roomDice_->setVisible(false);
    // Centred on the board, then 60 lower. A chest 200 wide on a board 800 wide at x 100 starts at
    // 100 + 300 = 400.
    finishArea_->setPosition(roadArea_->x() + (roadArea_->width() - finishArea_->width()) / 2,
                             roadArea_->y() + (roadArea_->height() - finishArea_->height()) / 2 + CHEST_BELOW);
    blackHouseLayer_->add(finishArea_);
}

void BlackHouseScene::showFinishImage() {
    roomDice_->setVisible(false);
    finishImage_->setPosition((StageLayers::WIN_WIDTH - finishImage_->width()) / 2,
                              StageLayers::WIN_HEIGHT - FINISH_HEIGHT);
    frontLayer->add(finishImage_);
}
