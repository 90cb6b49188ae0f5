/*
 * Shows the way to visit, its price and the drawn cards, and lets one start button serve two ends:
 * it asks for a visit while there are no cards, and for all the cards while there are some.
 * setOperType() and setDrawnCards() both end in refreshVisit(), which reads the controller and
 * sets the button's look, lock and effect. Wishes leave as notifications; answers come back
 * through calls such as removeCard() and onHireableList(). The feed and collection views are built
 * at first use, and hide() closes what is open without dropping them.
 */
#include "game/features/tavern/TavernVisitView.h"

#include "core/ani/Effect.h"
#include "core/config/NotificationIds.h"
#include "core/config/ResourcePaths.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/FloatingNotice.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/core/WindowParts.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/ColorStateFilters.h"
#include "game/config/PanelIds.h"
#include "game/features/generals/GeneralRecruitPanel.h"
#include "game/features/tavern/TavernCollectionView.h"
#include "game/features/tavern/TavernController.h"
#include "game/features/tavern/TavernDrawnCardRow.h"
#include "game/features/tavern/TavernFeedView.h"
#include "game/features/tavern/TavernHeroCard.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/FlyingPicture.h"
#include "game/widgets/IconHeadItem.h"

namespace {

constexpr Point EFFECT_PLACE = {110, 37}; // from the start button
constexpr double MODE_SCALE = 0.9;
constexpr double FLIGHT = 0.6; // seconds, longer for the first cards
constexpr double FLIGHT_DELAY = 0.2;

TavernController& controller() {
    return controllers().tavern();
}

} // namespace

TavernVisitView::TavernVisitView()
    : cards_(make<TavernDrawnCardRow>()),
      freeBtn_(addPictureButton("tavern_modelBtn1", {this, [this] { setOperType(TavernStateRecord::FREE); }})),
      goldBtn_(addPictureButton("tavern_modelBtn2", {this, [this] { setOperType(TavernStateRecord::GOLD); }})),
      startBtn_(addPictureButton("tavern_startBtn", {this, &TavernVisitView::onStart})),
      hireBtn_(addPictureButton("tavern_bottomBtn1", {this, &TavernVisitView::openHireList})),
      foodBtn_(addPictureButton("tavern_bottomBtn2", {this, &TavernVisitView::openFood})),
      wellBtn_(addPictureButton("tavern_bottomBtn3", {this, &TavernVisitView::openWell})),
      detail_(addText(*this, "tavernPanel_detail")), cost_(addText(*this, "tavernPanel_cost")),
      leftTimes_(addText(*this, "tavernPanel_leftTimes")) {
    panelId = PanelIds::NEWTAVERN;
    setTitle(ResourceStore::getLang("tavernPanelTitle"));
    addPictureButton("tavern_bottomBtn4", {this, &TavernVisitView::openCollections});

    const auto ground = make<Sprite>();
    SkinResources::drawByScaleBitmap("component_bg_rect", ground->drawing(), 930, 450);
    ground->setPosition(15, 60);
    ground->add(make<SkinBitmap>("tavern_room", "tavernPanel_bg"));
    ground->add(make<SkinBitmap>("component_bg_line", "tavernPanel_vline"));
    // The buttons and texts were added by the initialisers already, so the ground goes in at the
    // bottom; add() would lay it over them.
    addAt(ground, 0);

    cards_->setStyleName("tavernPanel_petListArea");
    cards_->setPosition(ResourceStore::getStyle("tavernPanel_petListArea").place());
    add(cards_);
    add(make<StyledLabel>("tavernPanel_modelText", "tavernPanel_modelText"));
    for (const Ref<Button>& button : {freeBtn_, goldBtn_})
        button->setScale(MODE_SCALE);
}

Ref<Button> TavernVisitView::addPictureButton(const std::string& style, const Callback<void()>& onPress) {
    const auto button = make<Button>("", style, style);
    button->setStyleName(style);
    button->glowOnPress = true;
    // Holds its own copy of onPress, as the reference may end with this call, and drops the Button
    // argument that onPress does not take.
    button->clickCallBack = [onPress](Button&) { onPress(); };
    add(button);
    return button;
}

// ---- A visit

void TavernVisitView::setOperType(int operType) {
    curOperType_ = operType;
    const bool isFree = operType == TavernStateRecord::FREE;
    detail_->fitHtml(ResourceStore::getHtmlLang(isFree ? "tavernPanel_detail1" : "tavernPanel_detail2"));
    narrow(*detail_, "tavernPanel_detail");
    ColorStateFilters::setGlow(freeBtn_, isFree);
    ColorStateFilters::setGlow(goldBtn_, !isFree);
    refreshVisit();
}

void TavernVisitView::refreshVisit() {
    const TavernStateRecord* price = controller().getTavernOperData(curOperType_);
    cost_->fitHtml(!price ? ""
                          : ResourceStore::getHtmlLang(price->costType == TavernStateRecord::COSTS_GOLD
                                                           ? "tavernPanel_cost1"
                                                           : "tavernPanel_cost2",
                                                       {price->costNum}));
    narrow(*cost_, "tavernPanel_cost");
    const int left = controller().visitsLeft(curOperType_);
    leftTimes_->fitHtml(ResourceStore::getHtmlLang("tavernPanel_leftTimes", {left}));
    narrow(*leftTimes_, "tavernPanel_leftTimes");

    const bool hasCards = !controller().drawnCards.empty();
    const std::string look = hasCards ? "tavern_startBtn1" : "tavern_startBtn";
    // Kept because refreshVisit() also runs when the look stays the same. The button is covered
    // only if the picture really changed, as when the last card goes and a tap would start a new
    // visit instead of taking cards.
    const Ref<Picture> before = startBtn_->upSkin;
    startBtn_->setStyle(look, look);
    if (startBtn_->upSkin != before && stage())
        TapVeil::cover(*startBtn_); // it means something else from now on
    // Cards on the table can be taken even with no visits left: 0 visits and 2 cards leave the
    // button usable, 0 visits and no card lock it.
    startBtn_->setDisabled(!hasCards && left <= 0);
    playEffect(!startBtn_->disabled());
}

void TavernVisitView::playEffect(bool play) {
    // startEffect_ itself tells whether the effect plays, so repeated calls from refreshVisit()
    // neither restart nor double it.
    if (play == bool(startEffect_))
        return;
    if (!play)
        return std::exchange(startEffect_, nullptr)->destroy();
    startEffect_ = Effect::play(*this, ResourcePaths::TAVERN_EFFECT1, startBtn_->position() + EFFECT_PLACE, {},
                                Effect::LOOP_INFINITER);
    startEffect_->clickCallBack = {this, &TavernVisitView::onStart};
    // Takes the button's own index, so that the effect lies right behind it; a tap that lands on
    // the effect works like one on the button.
    addAt(startEffect_, indexOf(startBtn_));
}

void TavernVisitView::setDrawnCards() {
    cards_->setDrawnCards(controller().drawnCards);
    refreshVisit();
}

void TavernVisitView::removeCard(int index) {
    // The flight must start before setDrawnCards() renews the row, since it begins at the cell of
    // the old card.
    if (const Ref<TavernHeroCard> card = cards_->cardAt(index)) {
        const std::map<int, Ref<Button>> places = {{TavernCollectionHeroRecord::FOOD, foodBtn_},
                                                   {TavernCollectionHeroRecord::WELL, wellBtn_},
                                                   {TavernCollectionHeroRecord::UNIQUE, hireBtn_}};
        // Card 0 flies for MAXHEROS times 0.6 seconds, each later one 0.6 seconds less.
        if (const auto place = places.find(card->data->kind); place != places.end()) // heroes of other kinds go home
            FlyingPicture::fly(*card->gridCell, *place->second, (TavernDrawnCardRow::MAXHEROS - index) * FLIGHT,
                               FLIGHT_DELAY);
    }
    setDrawnCards();
}

// Takes all heroes, the last one first, so that the places of the others stay as they are.
void TavernVisitView::onStart() {
    const TavernController::Heroes& cards = controller().drawnCards;
    if (cards.empty())
        return NotificationBus::sendNotification(NotificationIds::TAVERN_OPEN, curOperType_);
    // The order matters to TavernPanel::getHero() too, which refuses places at or behind the one
    // last asked for: 2, 1, 0 all pass, whereas 0 first would block 1 and 2.
    for (int i = int(cards.size()) - 1; i >= 0; --i)
        NotificationBus::sendNotification(NotificationIds::TAVERN_GETHERO, i, cards[size_t(i)]->kind);
}

// ---- Who has been met before

void TavernVisitView::openHireList() {
    // openCollections() sends the same request without this flag, so only here does the answer
    // open the window.
    wantsHireList_ = true;
    NotificationBus::sendNotification(NotificationIds::TAVERN_GETHIREHEROS);
}

void TavernVisitView::onHireableList() {
    // exchange() stands first in the condition, so the wish is used up by one answer even if
    // another panel is open.
    if (std::exchange(wantsHireList_, false) && childPanels.empty()) // else the player has gone on to the teachers
        views().tavern().showIn(*this);
    else
        views().tavern.tell(&GeneralRecruitPanel::update);
    updateCollections();
}

void TavernVisitView::openFood() {
    openFeedView(TavernCollectionHeroRecord::FOOD, "tavernPanel_nofoodpet");
}

void TavernVisitView::openWell() {
    openFeedView(TavernCollectionHeroRecord::WELL, "tavernPanel_nowellpet");
}

void TavernVisitView::openFeedView(int kind, const char* nobody) {
    if (!controller().hasFoodHero(kind))
        return FloatingNotice::showFailTip(ResourceStore::getLang(nobody));
    if (!feedView_)
        feedView_ = make<TavernFeedView>();
    feedView_->showIn(*this, kind);
}

void TavernVisitView::setFoodHeroes() {
    if (feedView_)
        feedView_->setFoodHeroes();
}

void TavernVisitView::removeFoodHero(const TavernHeroRecord& hero, bool eaten) {
    if (feedView_)
        feedView_->removeFoodHero(hero, eaten);
}

void TavernVisitView::setFeedTarget(const Long64& petId) {
    if (feedView_)
        feedView_->setTargetGeneral(petId);
}

void TavernVisitView::refreshView() {
    if (feedView_)
        feedView_->refreshView();
}

void TavernVisitView::openCollections() {
    // The sets are requested once for each view built; clear() drops the view, so the next
    // player's sets are requested again.
    if (!collectionView_) {
        collectionView_ = make<TavernCollectionView>();
        NotificationBus::sendNotification(NotificationIds::TAVERN_GETTAVERNCOLDATA);
    }
    // Shown before the request, because updateCollections() skips a view that has no parent.
    addChildPanel(collectionView_);
    NotificationBus::sendNotification(NotificationIds::TAVERN_GETHIREHEROS); // tells whom the player can have
}

void TavernVisitView::updateCollections() {
    if (collectionView_ && collectionView_->parent())
        collectionView_->updateView();
}

// ---- The end

void TavernVisitView::hide() {
    // Works on a copy, since a panel that hides may leave childPanels during the loop.
    const std::vector<Ref<BasePanel>> opened = childPanels;
    for (const Ref<BasePanel>& panel : opened)
        panel->hide();
    wantsHireList_ = false;
    playEffect(false);
    // Empties only the row on the screen; the controller keeps its cards. The method
    // setDrawnCards() of this class would run refreshVisit() and could start the effect again.
    cards_->setDrawnCards({});
    WindowPanel::hide();
}

void TavernVisitView::clear() {
    if (feedView_)
        feedView_->clear();
    collectionView_ = nullptr; // its sets may be others for the next player
}
