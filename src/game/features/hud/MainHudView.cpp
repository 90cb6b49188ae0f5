/*
 * Owns the parts of the HUD, places them and passes news and taps on to them. The constructor
 * builds the parts and subscribes to notifications, but show() is what puts them on the layer.
 * Their depth there matters for touches, so the order of the calls that raise them counts. close()
 * takes parts off the stage but keeps their contents, while clear() empties them for another
 * server. Player data is pulled from PlayerPropertyController on each refresh and not kept here.
 */
#include "game/features/hud/MainHudView.h"

#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/net/ServerClock.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/cooldowns/CdQueueBar.h"
#include "game/features/cooldowns/LeftQueueBar.h"
#include "game/features/generals/PetMessages.h"
#include "game/features/hud/MainToolBar.h"
#include "game/features/hud/RightSideWidgetStack.h"
#include "game/features/hud/SceneNamePlate.h"
#include "game/features/hud/TopFunctionPanel.h"
#include "game/features/noticeboard/NoticeBoardPanel.h"
#include "game/features/notices/HelperHintDialog.h"
#include "game/features/notices/NewsBox.h"
#include "game/features/player/PlayerBuffBar.h"
#include "game/features/player/PlayerMoneyBar.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/player/StaminaMessages.h"
#include "game/features/player/StaminaPurchaseController.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

// After a look at second 100, one at 104 is refused and one at 105 goes through.
constexpr int WATCH_INTERVAL = 5; // seconds between two looks at other players
constexpr int PLATE_MARGIN = 8;
constexpr int PLATE_OVERLAP = 27; // the plate hangs from behind the handle of the board
constexpr int PLATE_HEIGHT = 70;

Sprite& hudLayer() {
    return views().stageLayers->ui();
}

} // namespace

// leftBar_ is given *cdBar_. Members are built in the order of their declaration in the class, not
// of this list, so cdBar_ must be declared before leftBar_.
MainHudView::MainHudView()
    : moneyBar_(make<PlayerMoneyBar>()), buffBar_(make<PlayerBuffBar>()), cdBar_(make<CdQueueBar>()),
      leftBar_(make<LeftQueueBar>(*cdBar_)), toolBar_(make<MainToolBar>()), topBar_(make<TopFunctionPanel>()),
      questTrack_(make<QuestTrackBar>()), chatBox_(make<MainChatBox>()), rightStack_(make<RightSideWidgetStack>()),
      namePlate_(make<SceneNamePlate>()), helperHint_(make<HelperHintDialog>()),
      windowGround_(ResourceStore::getImgData("component_bg_panelBg")) {
    toolBar_->setToolButtonHandler({this, &MainHudView::toolButtonHandler});
    helperHint_->buttonCallBack = {this, &MainHudView::hintButtonHandler};
    relayout();
    NotificationBus::subscribeNotification(NotificationIds::CLICK_BUYPHY, {this, &MainHudView::buyPhyHandler});
    NotificationBus::subscribeNotification(NotificationIds::WATCH_OTHERPET_INFO,
                                           {this, &MainHudView::watchOtherPlayer});
    NotificationBus::subscribeNotification(NotificationIds::TOPFUNC_BUTTON, {this, &MainHudView::topFuncHandler});
    NotificationBus::subscribeNotification(NotificationIds::MAIN_MENU, {this, &MainHudView::menuHandler});
    // Such a click carries a tool button's id and is treated just like a tap on the tool bar.
    NotificationBus::subscribeNotification(NotificationIds::MAIN_SYSCLICK, {this, [this](const Notification& click) {
                                                                                toolButtonHandler(click.body.toInt());
                                                                            }});
}

// The order matters, as later parts are measured from earlier ones: the tool bar from the quest
// track, the right stack from the plate and the track. With a menu button 60 high the plate lies
// at 60 - 27 = 33 and the stack at 33 + 70 = 103. A track at 500 then leaves the stack 397 of
// height.
void MainHudView::relayout() {
    ScreenAlign::alginScreenRB(questTrack_);
    toolBar_->setX(questTrack_->x() - MainToolBar::pageWidth());
    ScreenAlign::alginScreenR(namePlate_);
    namePlate_->setPosition(namePlate_->x() - PLATE_MARGIN, topBar_->menuButtonHeight() - PLATE_OVERLAP);
    rightStack_->setY(namePlate_->y() + PLATE_HEIGHT);
    rightStack_->setViewHeight(int(questTrack_->y() - rightStack_->y()));
}

void MainHudView::show() {
    Sprite& layer = hudLayer();
    DisplayUtil::addBottom(&layer, leftBar_);
    // Raised one after another, so the part named last, the tool bar, ends in front of the others.
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{rightStack_, questTrack_, topBar_, toolBar_})
        DisplayUtil::bringToFront(&layer, part);
    DisplayUtil::addBottom(&layer, namePlate_);
    DisplayUtil::addBottom(&layer, buffBar_);
    NewsBox::raise();
    DisplayUtil::bringTop(helperHint_); // the guide may have spoken before the city was there
    topBar_->show();
    // Repeated here because the constructor laid the parts out before they were on any layer.
    relayout();
}

// Also takes off the money bar and the chat box, which show() does not add. Each part leaves
// whatever parent it has, so a money bar raised among the panels goes too. The hint dialog is not
// touched.
void MainHudView::close() {
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{buffBar_, moneyBar_, toolBar_, chatBox_, topBar_,
                                                                     leftBar_, questTrack_, rightStack_, namePlate_})
        part->removeFromParent();
}

void MainHudView::clear() {
    leftBar_->clear();
    cdBar_->clear();
    buffBar_->clear();
    moneyBar_->clear();
    toolBar_->clear();
    topBar_->clear();
    questTrack_->clear();
    chatBox_->clear();
    rightStack_->clear();
    namePlate_->clear();
    lastWatchSecond_ = 0; // another server has another time
    // The next tap on the settings button asks the server for the assistant again.
    hasAskedForAssistant_ = false;
}

// Hiding spares the quest track, the chat box and the name plate. Showing brings back the bars
// removed here except the right stack, which returns with show().
void MainHudView::showHudBars(bool show) {
    if (!show) {
        for (DisplayObject* part :
             std::initializer_list<DisplayObject*>{moneyBar_, buffBar_, toolBar_, topBar_, rightStack_, leftBar_})
            part->removeFromParent();
        return;
    }
    Sprite& layer = hudLayer();
    // The handle of the board above reaches down into the tool bar, and must not take its drags.
    for (DisplayObject* part : std::initializer_list<DisplayObject*>{moneyBar_, buffBar_, topBar_, toolBar_})
        DisplayUtil::bringToFront(&layer, part);
    DisplayUtil::addBottom(&layer, leftBar_);
}

// Puts the track directly behind the top bar. It is taken out first, so that the index is counted
// without it: in the order track, x, top bar, the top bar moves to 1 and the track goes in there,
// giving x, track, top bar. If the top bar is not on the layer, max turns a negative index into 0,
// the very bottom.
void MainHudView::placeQuestTrack() {
    // A track that is not shown stays so; this only moves it.
    if (!questTrack_->parent())
        return;
    Sprite& layer = hudLayer();
    questTrack_->removeFromParent();
    layer.addAt(questTrack_, std::max(0, layer.indexOf(topBar_)));
}

void MainHudView::hideMoneyBar() {
    moneyBar_->removeFromParent();
}

// Moves the money bar from the HUD into the panel layer, in front of the open panels.
// showHudBars(true) fetches it back.
void MainHudView::raiseMoneyBar() {
    DisplayUtil::bringToFront(&StageLayers::panel(), moneyBar_);
}

void MainHudView::showNamePlate() {
    DisplayUtil::addBottom(&hudLayer(), namePlate_);
}

// Takes the number of a name plate's picture, as HegemonyCityView does with its own constant, and
// not the server's scene id.
void MainHudView::setSceneName(int sceneId) {
    namePlate_->showSceneName(sceneId);
}

void MainHudView::attachChatBox(Sprite& container) {
    chatBox_->showSimpleIn(container);
}

void MainHudView::showFriendNotice(bool on) {
    toolBar_->showFriendNotice(on);
}

void MainHudView::setBuffList(const std::vector<Ref<BuffRecord>>& buffs) {
    buffBar_->showBuffs(buffs);
}

// Like the three methods after it, this goes straight to topBar_; nothing is noted here about
// which buttons are shown.
void MainHudView::showTopFunc(int id, bool highlight) {
    topBar_->showTopFunc(id, highlight);
}

void MainHudView::hideTopFunc(int id) {
    topBar_->hideTopFunc(id);
}

void MainHudView::setTopFuncHighlight(int id, bool on) {
    topBar_->setHighlight(id, on);
}

void MainHudView::setTopFuncDesc(int id, const std::string& text) {
    topBar_->setDesc(id, text);
}

void MainHudView::refreshPlayerInfo() {
    const PlayerPropertyController& player = controllers().playerProps();
    // An id still at its default means that the player's data has not come, so the bar is left as
    // it is.
    if (player.playerBrief.roleId == Long64())
        return;
    const PropertyMap& props = player.playerPropMap;
    moneyBar_->setStamina(props[Keys::CURRENT_PHY].toInt());
    // The two kinds of yuanbao are shown as one sum: 300 and 50 appear as 350.
    moneyBar_->updateMoney(player.coin(), props[Keys::YUANBAO].toInt() + props[Keys::PRIZE_YUANBAO].toInt());
    moneyBar_->setLevel(player.level());
    moneyBar_->setPlayerName(player.playerBrief.name);
    moneyBar_->setBattleForce(props[Keys::BATTLE_FORCE].toInt());
}

// Other taps on the money bar may come by the same notification; only the one for stamina is
// answered.
void MainHudView::buyPhyHandler(const Notification& wish) {
    if (wish.body.toInt() != PlayerMoneyBar::BUYPHY)
        return;
    // The offer is built inside the function, so cost and amount are read when PriceQuestion calls
    // it and not at the tap.
    PriceQuestion::ask(*moneyBar_, [] {
        const StaminaPurchaseController& price = controllers().phyPrice();
        return Offer{.question = ResourceStore::getLang("buyphyalert", {price.cost(), price.get()}),
                     .pay = &StaminaMessages::CG_BUY_STAMINA,
                     .neverAskKey = LocalSettingKeys::ADDPHY};
    });
}

// A notification without a role id in its body is dropped silently.
void MainHudView::watchOtherPlayer(const Notification& wish) {
    const Long64* roleId = wish.body.as<Long64>();
    const int now = ServerClock::getServerNowSec();
    if (!roleId)
        return;
    // A refused look leaves lastWatchSecond_ alone, so trying again early does not lengthen the
    // wait.
    if (now - lastWatchSecond_ < WATCH_INTERVAL)
        return FloatingNotice::showFailTip(ResourceStore::getLang("deployOperateFreq"));
    PetMessages::CG_WATCH_HUMAN_PET(*roleId);
    lastWatchSecond_ = now;
}

// What the player does with the HUD closes the notice board.
void MainHudView::menuHandler() {
    views().noticeBoard.close();
}
