/*
 * Makes a card for each kind in advance and keeps it in cards_, while the scroll box gets the
 * cards page by page. showList() lays out the cards and opens page 1; after that the scroll box
 * calls back, once to preview a page and once when the page has changed. A page change also stops
 * the effects of the cards that are no longer in the box.
 */
#include "game/features/eudemon/EudemonCatalogueView.h"

#include "core/res/ResourceStore.h"
#include "core/ui/scroll/PagedScrollBox.h"
#include "core/utils/DisplayUtil.h"
#include "game/config/PanelIds.h"
#include "game/features/eudemon/EudemonCatalogueCard.h"

#include <algorithm>

namespace {

constexpr int PER_PAGE = 3;
constexpr Point PAGES{14, 57};
constexpr Rect VIEW{0, 0, 934, 500};
constexpr double ARROWS = -36; // inside
constexpr Point FIRST{47, 25};
constexpr double GAP = 5;

} // namespace

EudemonCatalogueView::EudemonCatalogueView() : pages_(make<PagedScrollBox>()) {
    panelId = PanelIds::EUDEMONSHOW;
    setTitle(ResourceStore::getLang("EudemonPropertyUI_showBtn"));
    pages_->setPosition(PAGES);
    pages_->setViewRect(VIEW, true, ARROWS);
    pages_->preShowCallBack = {this, [this](int page) { addPage(page, true); }};
    pages_->pageChangeCallBack = {this, &EudemonCatalogueView::showPage};
    add(pages_);
}

void EudemonCatalogueView::showList(const std::vector<Ref<EudemonTemplateRecord>>& kinds) {
    empty();
    for (const Ref<EudemonTemplateRecord>& kind : kinds) {
        const auto card = make<EudemonCatalogueCard>(kind);
        // Before push_back the size is this card's index, and its remainder is the column. With
        // cards 300 wide, index 3 gives column 0 and x = 47, index 4 gives column 1 and x = 47 +
        // 305 = 352.
        card->setPosition(FIRST.x + double(cards_.size() % PER_PAGE) * (card->width() + GAP), FIRST.y);
        cards_.push_back(card);
    }
    // Rounds up: 7 kinds make (7 + 2) / 3 = 3 pages.
    pages_->setPages(1, int(kinds.size() + PER_PAGE - 1) / PER_PAGE);
    showPage(1);
}

void EudemonCatalogueView::empty() {
    DisplayUtil::clearChildren(&pages_->container());
    cards_.clear();
}

void EudemonCatalogueView::addPage(int page, bool preShow) {
    // Pages count from 1, and a lower number is taken as 1. With 7 cards, page 3 starts at index 6
    // and holds that card alone; a page beyond the last adds none.
    const size_t first = size_t(std::max(page, 1) - 1) * PER_PAGE;
    for (size_t i = first; i < std::min(first + PER_PAGE, cards_.size()); ++i) {
        pages_->addItem(cards_[i], preShow);
        cards_[i]->play();
    }
}

void EudemonCatalogueView::showPage(int page) {
    DisplayUtil::clearChildren(&pages_->container());
    addPage(page, false);
    // Has to come after addPage(): a card that was taken out above and added again has a parent by
    // now and keeps its effect.
    for (const Ref<EudemonCatalogueCard>& card : cards_)
        if (!card->parent())
            card->stop();
}
