/*
 * Draws the hunting scene: the row of masters on a band at the bottom, the strip of hunted fates,
 * the buttons, and the texts and lights that fly over them. It decides nothing itself; taps go out
 * through the callbacks, and the owner feeds it the masters, the calls and the cards. The cards
 * are kept in fateSlotList_ and shown in cardList_, and the two must change together. A card that
 * is being picked up has left the first but stays in the second, and leaving_ counts such cards,
 * so that the rest do not move meanwhile.
 */
#include "game/features/fates/FateHuntSceneView.h"

#include "core/ani/Effect.h"
#include "core/config/FontSizes.h"
#include "core/config/QualityColors.h"
#include "core/config/ResourcePaths.h"
#include "core/config/SceneTypeIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "core/utils/Html.h"
#include "core/utils/StringUtil.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/fates/FateHunterHead.h"
#include "game/features/fates/FateSlotFloatingText.h"
#include "game/features/fates/FateSlotNumberBadge.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/FeatureGate.h"
#include "runtime/time/Tween.h"

#include <algorithm>
#include <ranges>

namespace {

constexpr double SIDE = 5; // between a button and the edge of the window
constexpr double ABOVE_BAND = 20;
constexpr double HEAD_GAP = 15;
constexpr double CARD_GAP = 50, CARD_TOP = 23;
// Counts from zero, so it is the fourth head, and MAX has to be greater than 3.
constexpr size_t CALL_HEAD = 3; // the master over whom the call button stands

} // namespace

FateHuntSceneView::FateHuntSceneView()
    : noticeLuan_(make<FateSlotNumberBadge>()), debrisText_(make<BaseTextField>()),
      cardBg_(make<SkinBitmap>("component_bg_sysPropBg", "FateSlotSceneUI.cardBg")) {
    id = SceneTypeIds::FATESLOT;
    layerType = SceneTypeIds::MIDDLE;
    addExitButton({this, [this] { closeCallBack(); }});

    const auto band = make<SkinBitmap>("component_bg_headBg");
    const double bandHeight = band->height();
    band->setWidth(StageLayers::WIN_WIDTH);
    band->setY(StageLayers::WIN_HEIGHT - bandHeight);
    offsetLayer->add(band);

    cardBg_->setPosition(0, StageLayers::WIN_HEIGHT / 10);
    cardBg_->setWidth(StageLayers::WIN_WIDTH);
    cardBg_->setAlpha(0.5);
    offsetLayer->add(cardBg_);
    // Takes its rectangle from cardBg_, which therefore has to be placed and sized before.
    cardList_ = make<ScrollList>("", offsetLayer, true, false, false,
                                 Rect{0, cardBg_->y(), double(StageLayers::WIN_WIDTH), cardBg_->height()});
    // A strip as wide as a gap that follows the last card, so that the list can scroll a little
    // beyond it.
    DisplayUtil::drawHitByRect(endOfCards_, {0, 0, CARD_GAP, 1});
    // Brings the still empty list into its starting state, with the strip in it; this needs
    // cardList_ to exist.
    forgetCards();
    addButtons(bandHeight);
    addHeads(bandHeight);
    offerTargets();
}

// ---- Buttons

Ref<Button> FateHuntSceneView::addAction(const std::string& skin, const Callback<void()> FateHuntSceneView::*tapped,
                                         const std::string& pressed, const std::string& label) {
    // Without a label the button is a mere picture, and without a second skin it looks the same
    // when pressed.
    const auto button =
        make<Button>(label.empty() ? "" : ResourceStore::getLang(label), skin, pressed.empty() ? skin : pressed);
    // Keeps which callback is meant, not its value: the owner sets the callbacks after the
    // constructor, and a copy taken now would be empty.
    button->clickCallBack = {this, [this, tapped](Button&) { (this->*tapped)(); }};
    offsetLayer->add(button);
    return button;
}

void FateHuntSceneView::addButtons(double bandHeight) {
    using Scene = FateHuntSceneView;
    const double right = StageLayers::WIN_WIDTH - SIDE, band = StageLayers::WIN_HEIGHT - bandHeight;
    const auto put = [&](const Ref<Button>& button, double x, double bottom) {
        // Takes the bottom edge, so that buttons of different heights stand on one line.
        button->setPosition(x, bottom - button->height());
    };
    bagButton_ = addAction("fateslot_bag", &Scene::bagCallBack);
    put(bagButton_, right - bagButton_->width(), band - ABOVE_BAND);
    debrisButton_ = addAction("fateslot_exchange", &Scene::exchangeCallBack);
    put(debrisButton_, bagButton_->x() - 10 - debrisButton_->width(), band - ABOVE_BAND);
    discoverButton_ = addAction("fateslot_autoDiscover", &Scene::autoHuntCallBack);
    put(discoverButton_, SIDE, band - ABOVE_BAND);
    pickButton_ = addAction("fateslot_pick", &Scene::pickAllCallBack);
    // Centres the button in the band, although put wants its bottom: with a band of 100 and a
    // button of 60 the bottom lies 80 below the upper edge of the band, which leaves 20 above and
    // 20 below.
    put(pickButton_, right - pickButton_->width(), band + (bandHeight + pickButton_->height()) / 2);
    sellButton_ = addAction("fateslot_sell", &Scene::sellAllCallBack);
    put(sellButton_, SIDE, band + (bandHeight + sellButton_->height()) / 2);
    debrisText_->setStyleName("FateSlotSceneUI.debrisText");
    offsetLayer->add(debrisText_);
}

void FateHuntSceneView::setDebrisCount(int count) {
    debrisText_->fitText(std::to_string(count));
    // Placed anew for each number, because the width of the text changes with its digits.
    debrisText_->setPosition(debrisButton_->x() + (debrisButton_->width() - debrisText_->width()) / 2,
                             debrisButton_->y() + 1);
}

void FateHuntSceneView::applyRights() {
    // The call button depends on a right as well, but also on the calls left, so it has its own
    // method.
    FeatureGate::setVisable(FunctionRightIds::FATE_AUTO, *discoverButton_);
    updateCallButton();
}

// ---- The masters

void FateHuntSceneView::addHeads(double bandHeight) {
    for (int i = 0; i < MAX; ++i) {
        const auto head = make<FateHunterHead>();
        const double wide = head->extent().x + HEAD_GAP, tall = head->extent().y;
        // wide includes the gap behind a head, so the row is one gap too long; adding HEAD_GAP
        // takes that off before halving. Two heads of 100 take 2 * 115 - 15 = 215.
        head->setPosition((StageLayers::WIN_WIDTH - wide * MAX + HEAD_GAP) / 2 + wide * i,
                          StageLayers::WIN_HEIGHT - (bandHeight + tall) / 2);
        head->setState(false);
        head->clickCallBack = {this, [this](int hunterIndex) { huntCallBack(hunterIndex); }};
        offsetLayer->add(head);
        huntList_.push_back(head);
    }
    // The heads must all exist by now, since the call button is placed by one of them.
    const FateHunterHead& head = *huntList_[CALL_HEAD];
    luanButton_ =
        addAction(ButtonLook::PLAIN.up, &FateHuntSceneView::callCallBack, ButtonLook::PLAIN.down, "luanButton");
    // Centred on the upper edge of the head, so half of the button rises above it.
    luanButton_->setPosition(head.x() + (head.extent().x - luanButton_->width()) / 2,
                             head.y() - luanButton_->height() / 2);
    // The badge overlaps the right end of the button by 12 and is added after it, which puts it on
    // top.
    noticeLuan_->setPosition(luanButton_->x() + luanButton_->width() - 12,
                             luanButton_->y() + (luanButton_->height() - noticeLuan_->height()) / 2);
    offsetLayer->add(noticeLuan_);
    updateCallButton();
}

void FateHuntSceneView::setHunters(const std::vector<FateHunterRecord>& hunters, int callPrice, int mostCalls) {
    // The index in the record chooses the head, not the place in the list. Records with an index
    // outside the row are passed over, and heads that are not mentioned keep their data.
    for (const FateHunterRecord& hunter : hunters | std::views::take(MAX))
        if (hunter.index >= 0 && hunter.index < MAX)
            huntList_[size_t(hunter.index)]->setData(hunter);
    callPrice_ = callPrice;
    maxCallTimes_ = mostCalls;
    updateCallButton();
}

void FateHuntSceneView::setHunterState(int mask) {
    // Bit i stands for head i: a mask of 5 has bits 0 and 2 set, so heads 0 and 2 are switched on
    // and the others off. The shift binds tighter than the &, so no brackets are needed.
    for (int i = 0; i < MAX; ++i)
        huntList_[size_t(i)]->setState(mask & 1 << i);
    for (int i = 0; i < MAX; ++i) // the last one, who is the best of them, keeps the border
        if (mask & 1 << i)
            huntList_[size_t(i)]->select();
}

void FateHuntSceneView::setCallTimes(int made) {
    curCallTimes_ = made;
    updateCallButton();
}

void FateHuntSceneView::updateCallButton() {
    // The right and a remaining call are both needed. Whatever changes one of them or the price
    // has to call this method, as the badge and the tip are written here too.
    const bool isOpen = FeatureGate::isVisable(FunctionRightIds::FATE_DIRECT) && callsLeft() > 0;
    luanButton_->setVisible(isOpen);
    noticeLuan_->setVisible(isOpen);
    noticeLuan_->setNumber(callsLeft());
    luanButton_->tipText = ResourceStore::getHtmlLang("luan", {curCallTimes_, maxCallTimes_, callPrice_});
}

void FateHuntSceneView::showFateGot(const FateRecord& fate) {
    // Gives null for an index outside the row, NOBODY included if it lies there, so the check
    // below covers wrong numbers from the server.
    const auto headOf = [this](int index) {
        return index >= 0 && index < MAX ? huntList_[size_t(index)].get() : nullptr;
    };
    const FateHunterHead *hunter = headOf(fate.hunterIndex), *next = headOf(fate.nextHunterIndex);
    const bool isAlone = fate.nextHunterIndex == FateRecord::NOBODY;
    // Nothing is shown if the master is unknown, or if a next one is named whose data has not come
    // yet, because the second text needs his name.
    if (!hunter || (!isAlone && !(next && next->record())))
        return;
    const std::string name = StringUtil::styleStr(Html::plain(fate.name), QualityColors::getFateColor(fate.color),
                                                  FontSizes::FONT_SIZE_SMALLL);
    floatText(isAlone ? ResourceStore::getHtmlLang("getFate1", {name})
                      : ResourceStore::getHtmlLang("getFate2", {name, next->record()->name}),
              *hunter, {hunter->extent().x / 2, -50});
}

// The text floats between the buttons, where it can be read.
void FateHuntSceneView::floatText(const std::string& html, const DisplayObject& from, Point place) {
    // Both edges are converted to the coordinates of itemLayer, in which the text moves: the right
    // edge of the left button and the left edge of the right one.
    const double left = discoverButton_->toObject(*itemLayer, {discoverButton_->width(), 0}).x;
    const double right = debrisButton_->toObject(*itemLayer, {}).x;
    FateSlotFloatingText::play(*itemLayer, html, from.toObject(*itemLayer, place), {left, right});
}

// ---- The hunted fates

void FateHuntSceneView::fill(const std::vector<Ref<ItemInstanceRecord>>& fates) {
    clearItems(); // lights that still fly
    forgetCards();
    for (const Ref<ItemInstanceRecord>& fate : fates)
        addHuntedCard(fate);
}

void FateHuntSceneView::addHuntedCard(const Ref<ItemInstanceRecord>& fate) {
    if (fateSlotList_.size() >= MOST_CARDS)
        return DebugLogConsole::info("FateSlot total > 20");
    // A slot that already has a card gets new contents instead of a second card. A card being
    // picked up is no longer in this list, so a new fate in its slot gets a card of its own.
    for (const Ref<FateSlotCard>& card : fateSlotList_)
        if (card->record().index == fate->index)
            return card->setData(fate);
    const auto card = make<FateSlotCard>();
    card->setData(fate);
    card->clickCallBack = {this, [this](FateSlotCard& tapped) { cardCallBack(tapped); }};
    card->setPosition(endOfCards_->x() + CARD_GAP, CARD_TOP); // if the others cannot close up yet
    // Moves the end along at once, since layoutCards does nothing while a card is leaving. With
    // the end at 300, a card 100 wide goes to 350 and the end to 450, so the next card goes to 500
    // and not on top of it.
    endOfCards_->setX(card->x() + card->cellWidth());
    cardList_->add(card);
    fateSlotList_.push_back(card);
    layoutCards();
    // Comes after the layout, so that the new card is in its final place when the list scrolls to
    // it.
    cardList_->scrollToEnd();
}

void FateHuntSceneView::removeHuntedCard(int slot) {
    const auto found =
        std::ranges::find_if(fateSlotList_, [slot](const auto& card) { return card->record().index == slot; });
    // A slot without a card is no error; there is just nothing to take away.
    if (found == fateSlotList_.end())
        return;
    // A copy of the reference, because erase makes found invalid and drops the reference of the
    // list, while the card is still needed below.
    const Ref<FateSlotCard> card = *found;
    fateSlotList_.erase(found);
    if (card->isGray()) {
        // A grey fate that goes was sold, so its price floats up. The text comes before the
        // removal, as its starting point is worked out from the card's place in the scene.
        floatText(ResourceStore::getHtmlLang("getMoney", {card->record().price}), *card,
                  {card->cellWidth() / 2, card->height()});
        card->removeFromParent();
    } else {
        pickUp(card);
    }
    layoutCards();
}

// The card stays in its place until its light has gone out. Then another light flies to the button.
void FateHuntSceneView::pickUp(const Ref<FateSlotCard>& card) {
    // Worked out now and kept for both lights, because the card is off the display when the second
    // one starts.
    const Point place = card->toObject(*itemLayer, {card->cellWidth() / 2, card->height()});
    const bool isDebris = card->record().templateId == FateSlotCard::DEBRIS;
    card->clickCallBack = nullptr; // another fate may have its place by now
    // Holds back layoutCards, also the call that removeHuntedCard makes right after this, until
    // the effect has ended.
    ++leaving_;
    // The callback holds a reference to the card, which keeps it alive although fateSlotList_ has
    // let go of it.
    Effect::play(*itemLayer, ResourcePaths::FATESLOT_DEBRIS, place, {this, [this, card, place, isDebris] {
                                                                         card->removeFromParent();
                                                                         fly(place,
                                                                             isDebris ? *debrisButton_ : *pickButton_);
                                                                         --leaving_;
                                                                         // With two cards leaving, the first to end lowers
                                                                         // the count from 2 to 1 and this call does nothing;
                                                                         // the second brings it to 0 and the gaps close.
                                                                         layoutCards();
                                                                     }});
}

void FateHuntSceneView::fly(Point from, const DisplayObject& button) {
    const Point to = button.toObject(*itemLayer, {50, 50});
    const Ref<Effect> light =
        Effect::play(*itemLayer, ResourcePaths::FATESLOT_DEBRIS_ROAD, from, {}, FrameAnimation::LOOP_INFINITER);
    // The effect repeats without end, so it has to be destroyed when it arrives. Only the light
    // itself is tied to the tween.
    Tween::to(light, 1).x(to.x).y(to.y).done({light, &Effect::destroy});
}

// The cards close up once none of them is being picked up any more.
void FateHuntSceneView::layoutCards() {
    if (leaving_ > 0)
        return;
    // Two cards 100 wide come to 50 and 200, and x ends at 350. Taking off the last gap puts the
    // end at 300, the right edge of the second card. Without cards the end is at 0.
    double x = CARD_GAP;
    for (const Ref<FateSlotCard>& card : fateSlotList_) {
        card->setPosition(x, CARD_TOP);
        x += card->cellWidth() + CARD_GAP;
    }
    endOfCards_->setX(x - CARD_GAP);
    cardBg_->setVisible(!fateSlotList_.empty());
    // The list has to take note of its new length after the cards and the strip have moved.
    cardList_->settle();
}

bool FateHuntSceneView::hasMoreThanGray() const {
    // False for an empty list as well, since all_of holds when there is nothing to check; the
    // owner then asks no question.
    return !std::ranges::all_of(fateSlotList_, [](const auto& card) { return card->isGray(); });
}

void FateHuntSceneView::forgetCards() {
    cardList_->removeAll();
    // removeAll has taken out the strip too, so it is put back as the first child.
    cardList_->add(endOfCards_);
    fateSlotList_.clear();
    // Must be zero before layoutCards, which would otherwise return at once and leave the strip
    // and the background as they were.
    leaving_ = 0;
    layoutCards();
}

// ---- Its life

void FateHuntSceneView::show() {
    loadBackground(ResourcePaths::FATESLOT_BG);
}

void FateHuntSceneView::clear() {
    // The cards are dropped with the scene, so the owner has to call fill after each opening.
    forgetCards();
    SceneBackground::clear();
}

void FateHuntSceneView::offerTargets() {
    // Hands over functions instead of the objects, so the head is looked up when the tutorial
    // wants it; an index outside the row gives null.
    TutorTargets::offer(TutorTargets::HUNTER, {this, [this](int index) -> DisplayObject* {
                                                   return index >= 0 && index < MAX ? huntList_[size_t(index)].get()
                                                                                    : nullptr;
                                               }});
    TutorTargets::offer(TutorTargets::FATE_BAG, {this, [this] { return bagButton_.get(); }});
}
