/*
 * Holds two halves, each with the number of its current page, and makes the pages on demand. PAGES
 * says which half a page belongs to, what usually stands beside it and how it is made. While the
 * window is closed, turnTo only changes the stored number, and openPages later opens whatever is
 * stored. Opening puts the page into its half, lets it subscribe and fill itself, and then reports
 * it through pageOpened; only after that do both pages learn their neighbours.
 */
#include "game/features/role/RoleBagWindow.h"

#include "core/res/ResourceStore.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/PanelIds.h"
#include "game/features/gems/RoleGemInlayPage.h"
#include "game/features/generals/RoleAssistPage.h"
#include "game/features/generals/RoleTrainPage.h"
#include "game/features/role/RoleBagPage.h"
#include "game/features/role/RoleInfoPage.h"
#include "game/features/role/RolePropertyPage.h"
#include "game/features/role/RoleStorePage.h"
#include "game/features/shop/RoleMallPage.h"

#include <algorithm>

namespace {

struct PageKind {
    int id;
    bool isLeft;
    int partner;
    Ref<RolePageBase> (*make)();
};

template <class Page> PageKind left() {
    return {Page::ID, true, RoleBagPage::ID, []() -> Ref<RolePageBase> { return make<Page>(); }};
}

template <class Page> PageKind right() {
    return {Page::ID, false, RoleInfoPage::ID, []() -> Ref<RolePageBase> { return make<Page>(); }};
}

// The first entry also serves unknown numbers, through kindOf, so the general's page must stay in
// front.
const PageKind PAGES[] = {left<RoleInfoPage>(),     left<RoleStorePage>(),  left<RoleMallPage>(),
                          left<RoleGemInlayPage>(), right<RoleBagPage>(),   right<RolePropertyPage>(),
                          right<RoleTrainPage>(),   right<RoleAssistPage>()};

const PageKind& kindOf(int pageId) {
    const auto found = std::ranges::find(PAGES, pageId, &PageKind::id);
    return found == std::end(PAGES) ? PAGES[0] : *found;
}

} // namespace

RoleBagWindow::Half::Half(const char* styleName) {
    place->setPosition(ResourceStore::getStyle(styleName).place());
}

RoleBagWindow::RoleBagWindow() {
    panelId = PanelIds::ROLEINFO;
    tips->fitText(ResourceStore::getLang("panel_bag"));
    add(right_.place);
    add(left_.place); // above the right half, into which some pages stick out
    left_.pageId = RoleInfoPage::ID;
    right_.pageId = RoleBagPage::ID;
}

int RoleBagWindow::partnerOf(int pageId) {
    return kindOf(pageId).partner;
}

RolePageBase& RoleBagWindow::page(int pageId) {
    const PageKind& kind = kindOf(pageId);
    // Stored under kind.id and not pageId, so that unknown numbers share the general's page
    // instead of each making a new one.
    Ref<RolePageBase>& made = pages_[kind.id];
    if (!made)
        made = kind.make();
    return *made;
}

void RoleBagWindow::turnTo(int pageId) {
    PopupMenu::hide();
    const PageKind& kind = kindOf(pageId);
    Half& half = kind.isLeft ? left_ : right_;
    // Without this, turning to the page already shown would close and reopen it.
    if (half.pageId == kind.id)
        return;
    // The new number is stored before the closed window returns, so the choice is kept for the
    // next opening.
    const int former = std::exchange(half.pageId, kind.id);
    if (!parent())
        return;
    half.place->removeAll();
    page(former).close();
    open(kind.id);
    introducePages();
}

void RoleBagWindow::open(int pageId) {
    const Ref<RolePageBase> opened = &page(pageId);
    (kindOf(pageId).isLeft ? left_ : right_).place->add(opened);
    opened->open();
    pageOpened(*opened);
}

void RoleBagWindow::introducePages() {
    page(left_.pageId).setNeighbour(right_.pageId);
    page(right_.pageId).setNeighbour(left_.pageId);
}

void RoleBagWindow::openPages() {
    open(left_.pageId);
    open(right_.pageId);
    // Told only when both halves are open, since a page may change its look for its neighbour.
    introducePages();
}

void RoleBagWindow::closePages() {
    for (const Half* half : {&left_, &right_}) {
        half->place->removeAll();
        page(half->pageId).close();
    }
}
