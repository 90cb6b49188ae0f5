/*
 * Lays all roster places side by side on one strip behind a clipped window, and slides the strip
 * from page to page. The cards stay where they were built; news from outside only changes or
 * shifts the data they hold. A new list or a removal ends in select, which moves the highlight and
 * hands the place's eudemon to selectCallBack. Once a turn has finished, just the cards of the
 * current page count as visible. After close they all stand still until showPage or another turn
 * wakes the current ones.
 */
#include "game/features/eudemon/EudemonRosterPager.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/Button.h"
#include "game/features/eudemon/EudemonConstants.h"

#include <algorithm>

namespace {

// Rounds down from the last index: with 15 places, 14 / 4 gives page 3, which holds only the
// places 12 to 14.
constexpr int LAST_PAGE = (EudemonConstants::EUDEMON_TOTALNUM - 1) / EudemonRosterPager::PAGE_NUM;

} // namespace

EudemonRosterPager::EudemonRosterPager() : cardWidth_(ResourceStore::getStyle("EudemonMap_eudemonEquipUI_render").w) {
    const StyleRecord view = ResourceStore::getStyle("EudemonMap_eudemonEquipUI_scrollRect");
    const auto window = make<Sprite>();
    window->setX(view.x);
    window->setClip(Rect{0, 0, double(view.w), double(view.h)});
    window->add(strip_);
    add(window);
    for (int i = 0; i < EudemonConstants::EUDEMON_TOTALNUM; ++i) {
        const auto card = make<EudemonRosterCard>(i);
        card->setX(cardX(i));
        card->clickCallBack = {this, [this](EudemonRosterCard& tapped) { select(tapped, EudemonConstants::CLICK); }};
        card->unlockCallBack = {this, [this](EudemonRosterCard& tapped) { unlockCallBack(tapped.index); }};
        card->battleCallBack = {this, [this](EudemonRosterCard& tapped) {
                                    // An empty place has no id to pass on.
                                    if (tapped.data())
                                        battleCallBack(tapped.data()->eudemonId);
                                }};
        strip_->add(card);
        cards_.push_back(card);
    }
    const auto addArrow = [&](int by) {
        const auto arrow = make<Button>("", "eudemon_rightTurn_up", "eudemon_rightTurn_down");
        arrow->clickCallBack = {this, [this, by](Button&) { turnPage(by); }};
        const double y = (view.h - arrow->height()) / 2;
        if (by < 0) {
            // Mirroring flips the picture to the left of its origin, so the arrow is moved right
            // by its own width.
            arrow->setScaleX(-1);
            arrow->setPosition(arrow->width(), y);
        } else {
            arrow->setPosition(view.x + view.w, y);
        }
        add(arrow);
        return arrow;
    };
    previous_ = addArrow(-1);
    next_ = addArrow(1);
    updateArrows();
}

// ---- Pages

void EudemonRosterPager::turnPage(int by) {
    page_ = std::clamp(page_ + by, 0, LAST_PAGE);
    updateArrows();
    for (const Ref<EudemonRosterCard>& card : cards_) // the cards that slide out can still be seen
        if (card->index / PAGE_NUM == page_)
            card->setVisiblePage(true);
    // Page 2 begins with card 8, so the strip goes to minus eight card widths. When it arrives,
    // showPage puts the cards of the page left behind to rest.
    turning_ = Tween::to(strip_, EudemonConstants::TURNPAGE_DURATION)
                   .x(-cardX(page_ * PAGE_NUM))
                   .done({this, &EudemonRosterPager::showPage});
}

void EudemonRosterPager::showPage() {
    for (const Ref<EudemonRosterCard>& card : cards_)
        card->setVisiblePage(card->index / PAGE_NUM == page_);
}

void EudemonRosterPager::updateArrows() {
    previous_->setVisible(page_ > 0);
    next_->setVisible(page_ < LAST_PAGE);
}

void EudemonRosterPager::close() {
    // The slide ends first, or it would go on moving the strip after the reset below.
    turning_.stop();
    page_ = 0;
    strip_->setX(0);
    updateArrows();
    for (const Ref<EudemonRosterCard>& card : cards_)
        card->setVisiblePage(false);
}

// ---- Who is chosen

void EudemonRosterPager::select(EudemonRosterCard& card, const std::string& why) {
    // The old highlight goes before the new one comes, so choosing the same card again leaves it
    // lit.
    if (selected_)
        selected_->setHighlight(false);
    selected_ = &card;
    selected_->setHighlight(true);
    selectCallBack(card.data(), card.isBattle(), why);
}

void EudemonRosterPager::selectFirst() {
    // This is the first place of the page in view. It may be empty, and selectCallBack then gets
    // null.
    select(*cards_[size_t(page_ * PAGE_NUM)]);
}

// ---- What the server says

void EudemonRosterPager::setOpenCount(int count) {
    openNum_ = std::min(count, EudemonConstants::EUDEMON_TOTALNUM);
    // A count of 6 opens the places 0 to 5 and locks the rest.
    for (const Ref<EudemonRosterCard>& card : cards_)
        card->setLock(card->index >= openNum_);
}

void EudemonRosterPager::eudemonList(const Long64& battleId, const std::vector<Ref<EudemonRecord>>& eudemons) {
    eudemonNum_ = int(eudemons.size());
    Ref<EudemonRosterCard> deployed;
    for (size_t i = 0; i < cards_.size(); ++i) {
        // Places beyond the end of the list get null, which clears what an earlier list left
        // there.
        const Ref<EudemonRecord> eudemon = i < eudemons.size() ? eudemons[i] : nullptr;
        const bool isBattle = eudemon && Long64::compare(eudemon->eudemonId, battleId);
        cards_[i]->setData(eudemon, isBattle);
        if (isBattle)
            deployed = cards_[i];
    }
    if (deployed)
        select(*deployed);
    else
        selectFirst();
}

void EudemonRosterPager::removeEudemon(const Long64& id) {
    const auto removed =
        std::ranges::find_if(cards_, [&](const Ref<EudemonRosterCard>& card) { return card->holds(id); });
    if (removed == cards_.end())
        return;
    // When the eudemon that goes along has gone, the next one moves into its place, and rests.
    Ref<EudemonRosterCard> deployed = (*removed)->isBattle() ? *removed : nullptr;
    // Each place copies its right neighbour before that one is overwritten, so the loop has to run
    // forwards. When place 2 of 0 to 4 is removed, 3 moves to 2, 4 to 3, and place 4 takes the
    // emptiness of 5.
    for (auto card = removed; card != cards_.end(); ++card) {
        const bool isLast = card + 1 == cards_.end();
        (*card)->setData(isLast ? nullptr : card[1]->data(), !isLast && card[1]->isBattle());
    }
    // The eudemon that goes along may have moved up a place, so it is looked for again after the
    // shift.
    for (const Ref<EudemonRosterCard>& card : cards_)
        if (card->isBattle())
            deployed = card;
    --eudemonNum_;
    if (deployed)
        select(*deployed);
    else
        selectFirst();
}

void EudemonRosterPager::updateEudemon(const Ref<EudemonRecord>& eudemon) {
    for (const Ref<EudemonRosterCard>& card : cards_)
        if (card->holds(eudemon->eudemonId)) {
            // The new record does not tell who goes along, so the card's own flag is handed back
            // to it.
            card->setData(eudemon, card->isBattle());
            if (card == selected_)
                selectCallBack(eudemon, card->isBattle(), EudemonConstants::UPDATA);
        }
}

void EudemonRosterPager::setBattleEudemon(const Long64& id) {
    Ref<EudemonRosterCard> deployed, former;
    for (const Ref<EudemonRosterCard>& card : cards_) {
        // Read before setData replaces the flag, else the eudemon that has just come to rest could
        // not be found.
        if (card->isBattle())
            former = card;
        card->setData(card->data(), card->holds(id));
        if (card->isBattle())
            deployed = card;
    }
    // The newly deployed eudemon comes first, then the one put to rest. With neither, the choice
    // stays as it was.
    if (deployed || former)
        select(deployed ? *deployed : *former);
}
