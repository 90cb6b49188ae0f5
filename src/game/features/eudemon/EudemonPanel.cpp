/*
 * Runs the hunt window: it joins the view, the card and the quick hunt popup, turns clicks into
 * offers for PriceQuestion, and shows what the server answers. The state of a hunt that brought
 * new tokens waits in coming_ while they fly. The first arrival applies it, and so does an
 * impatient greeting or closing the window. Offers are handed over as functions, so they are built
 * from the boards when PriceQuestion calls them.
 */
#include "game/features/eudemon/EudemonPanel.h"

#include "core/config/NotificationIds.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/features/eudemon/EudemonMessages.h"
#include "game/features/eudemon/hunt/EudemonExchangeShowCard.h"
#include "game/features/eudemon/hunt/EudemonHuntView.h"
#include "game/features/eudemon/hunt/EudemonQuickHuntPopup.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"

using Constants = EudemonConstants;
using Keys = GamePropertyKeys;

namespace {

constexpr double FIRST_FLIGHT = 0.05; // seconds until the first token leaves
constexpr double NEXT_FLIGHT = 0.2;   // seconds between two tokens, at most

EudemonController& eudemons() {
    return controllers().eudemon();
}

// Gives an index into the list, not a cell. The list must not be empty, or the upper bound would
// be -1.
size_t anyOf(const std::vector<int>& cells) {
    return size_t(randomInt(0, int(cells.size()) - 1));
}

Offer tenGreetings() {
    return {.question = ResourceStore::getLang("EudemonPanel_batchYouAlert"),
            .pay = [] { EudemonMessages::CG_EUDEMON_HUNT(Constants::BATCH_YOULI); },
            .neverAskKey = LocalSettingKeys::BATCH_YOULI};
}

} // namespace

EudemonPanel::EudemonPanel()
    : window_(own<EudemonHuntView>()), card_(make<EudemonExchangeShowCard>()),
      quickHunt_(make<EudemonQuickHuntPopup>()) {
    // The view and its map both offer a greeting, and both lead to greet().
    window_->huntCallBack = window_->map->huntCallBack = {this, &EudemonPanel::greet};
    window_->map->lockCallBack = {this, [this](int cell) { askFor(cell, &EudemonPanel::closedWay); }};
    window_->batchCallBack = {this, [this] { PriceQuestion::ask(*window_, &tenGreetings); }};
    window_->quickCallBack = {this, &EudemonPanel::openQuickHunt};
    window_->fragments->exchangeCallBack = {this, [this] {
                                                PriceQuestion::ask(*window_, {this, &EudemonPanel::invitation});
                                            }};
    window_->fragments->exchangeHunCallBack = {this, [this] {
                                                   PriceQuestion::ask(*window_, {this, &EudemonPanel::soulsForAll});
                                               }};
    window_->fragments->cellCallBack = {this, [this](int cell) { askFor(cell, &EudemonPanel::soulsFor); }};
    // Goes to the controller and does not touch this panel, so nothing is captured.
    quickHunt_->startCallBack = [](int choice) { eudemons().quickHunt(choice); };
}

// Defined here because the header only declares the three view classes, which are complete in this
// file.
EudemonPanel::~EudemonPanel() = default;

void EudemonPanel::onShow() {
    heard.add(NotificationIds::PROP_CHANGE, {this, &EudemonPanel::onPropChanged});
    heard.add(NotificationIds::RIGHT_UPDATE, {window_, &EudemonHuntView::applyAllRights});
    // The notifications tell only of later changes, so rights and money are also read once now.
    window_->applyAllRights();
    window_->updateProps(controllers().playerProps().playerPropMap);
}

void EudemonPanel::onClose() {
    // A waiting state must not outlive the window: at the next opening greet() would take the
    // first tap for a skip and send no request.
    if (coming_)
        apply(*coming_);
    window_->clear();
    card_->hide();
    quickHunt_->hide();
}

void EudemonPanel::onPropChanged() {
    const PlayerPropertyController& props = controllers().playerProps();
    for (const int key :
         {Keys::EUDEMON_GREEN_SPRIT, Keys::EUDEMON_BLUD_SPRIT, Keys::EUDEMON_PURPLE_SPRIT, Keys::COIN, Keys::YUANBAO})
        if (props.hasChanged(key))
            return window_->updateProps(props.playerPropMap);
}

// ---- What the server says

void EudemonPanel::open(const EudemonHuntRecord& hunt) {
    show();
    apply(hunt);
}

void EudemonPanel::setHuntInfo(const EudemonHuntRecord& hunt) {
    if (!isOpen())
        return;
    // Asked before the new counts are applied, while the board still has the old ones.
    std::vector<int> risen = window_->fragments->risenCells(hunt.counts);
    // With nothing in flight no arrival would apply the record, so it is shown at once.
    if (hunt.isQuick || risen.empty())
        return apply(hunt);
    // Replaces a record that still waits; a token already in the air then applies the newer one.
    coming_ = hunt;
    // Mixes the order in which tokens leave, with half as many swaps as cells: 6 cells get 3
    // swaps. A swap may pick the same cell twice and change nothing. One or two cells keep their
    // order.
    if (risen.size() > 2)
        for (size_t i = 0; i < risen.size() / 2; ++i)
            std::swap(risen[anyOf(risen)], risen[anyOf(risen)]);
    double delay = FIRST_FLIGHT;
    for (const int cell : risen) {
        // The delays add up, so the tokens leave one after another: draws of 0.5 and 0.25 give
        // 0.15 and 0.2 seconds.
        delay += randomReal() * NEXT_FLIGHT;
        window_->flyFragment(cell, delay, {this, [this, cell] { onArrived(cell); }});
    }
}

// Each token bursts on arrival, but only the first finds coming_ filled and changes the boards.
// Tokens that arrive after the window has closed are ignored.
void EudemonPanel::onArrived(int cell) {
    if (!isOpen())
        return;
    window_->fragments->playFragmentBomb(cell);
    if (coming_)
        apply(*coming_);
}

// The reset must come last: callers pass *coming_ itself, and the reference would no longer be
// valid after it.
void EudemonPanel::apply(const EudemonHuntRecord& hunt) {
    window_->setHuntInfo(hunt);
    coming_.reset();
}

void EudemonPanel::setHuntLocks(const std::vector<int>& cells) {
    window_->map->setHuntLocks(cells);
}

void EudemonPanel::showExchanged(const Ref<EudemonTemplateRecord>& kind) {
    if (!isOpen())
        return; // the player finds the eudemon at home
    card_->setData(*kind);
    // Half of the room that the card leaves free goes on each side of it.
    card_->setPosition((StageLayers::WIN_WIDTH_MIN - card_->width()) / 2,
                       (StageLayers::WIN_HEIGHT_MIN - card_->height()) / 2);
    DisplayUtil::bringToFront(window_, card_);
}

void EudemonPanel::refreshQuickHunt() {
    quickHunt_->setData(eudemons().quickHuntTimes);
}

void EudemonPanel::openQuickHunt() {
    // Lengths that are already known are used again without a request. Otherwise the popup opens
    // before the answer is here.
    if (eudemons().quickHuntTimes.empty())
        EudemonMessages::CG_EUDEMON_QUICK_HUNT_OPEN(); // the answer fills the popup
    else
        refreshQuickHunt();
    quickHunt_->show();
}

// ---- What costs something

void EudemonPanel::askFor(int cell, Offer (EudemonPanel::*offer)(int) const) {
    PriceQuestion::ask(*window_, {this, [this, cell, offer] { return (this->*offer)(cell); }});
}

// The price stands below the map. While a token is still flying, that is the price of the place before: a quick tap
// shows the next one, and greets nobody yet.
void EudemonPanel::greet() {
    // Sends nothing; applying empties coming_, so the next tap does pay.
    if (coming_)
        return apply(*coming_);
    PriceQuestion::pay({.pay = [] { EudemonMessages::CG_EUDEMON_HUNT(Constants::SINGLE_YOULI); },
                        .subject = {window_->map->curIndex()}});
}

// Refuses without a word when the cell is not open or has no price, and with the map's reason when
// there is one. The reason is checked before the price so that the player gets to hear it.
Offer EudemonPanel::closedWay(int cell) const {
    if (!window_->map->isOpen(cell))
        return Offer::none();
    if (const std::string reason = window_->map->whyNot(); !reason.empty())
        return Offer::none(reason);
    const int gold = window_->map->lockPrice(cell);
    if (gold <= 0)
        return Offer::none();
    return {.question = ResourceStore::getLang("EudemonPanel_lockGridPayYuan", {gold}),
            .pay = [cell] { EudemonMessages::CG_EUDEMON_HUNT_LOCK(cell); },
            .subject = {window_->map->curIndex(), cell}};
}

Offer EudemonPanel::invitation() const {
    if (!window_->fragments->hasOffer())
        return Offer::none(ResourceStore::getLang("EudemonPanel_ExchangEudemonFailTips"));
    // Tokens pay for this, not money, and their counts are kept as the subject of the offer.
    return {.question = ResourceStore::getLang("EudemonPanel_exchangeEudemonAlert"),
            .pay = &EudemonMessages::CG_EUDEMON_EXCHANGE,
            .subject = window_->fragments->counts(),
            .costsMoney = false};
}

// One token of each place always stays.
Offer EudemonPanel::soulsForAll() const {
    if (!window_->fragments->hasSpares())
        return Offer::none(ResourceStore::getLang("EudemonPanel_ExchangHunFailTips"));
    return {.question = ResourceStore::getLang("EudemonPanel_exchangeHunAlert"),
            .pay = &EudemonMessages::CG_SPRITS_EXCHANGE_ALL,
            .subject = window_->fragments->counts(),
            .costsMoney = false};
}

Offer EudemonPanel::soulsFor(int cell) const {
    const EudemonHuntGridCell& place = window_->fragments->cell(cell);
    // One token stays, so a count of 4 leaves 3 to give; counts of 1 and 0 leave 0 and -1, and
    // both are refused.
    const int spare = place.count() - 1, kind = EudemonFragmentBoard::kindOf(place);
    if (spare < 1)
        return Offer::none(ResourceStore::getLang("EudemonPanel_canjuanClickCountsFail"));
    // The player reads places from 1 and the server gets cells from 0: for cell 6 the question
    // says 7 and the request sends 6.
    return {.question = ResourceStore::getHtmlLang(
                "EudemonPanel_canjuanClickAlert",
                {spare, cell + 1, Constants::getHunCountsByType(kind, spare), Constants::getHunNameByType(kind)}),
            .pay = [cell] { EudemonMessages::CG_SPRITS_EXCHANGE_ONE(cell); },
            .costsMoney = false};
}
