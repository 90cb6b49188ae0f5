/*
 * Lays out the window, with the tabs and their three pages on the left and the bag of skill stones
 * on the right. The tab bar's index decides which page is current, and the title, the marks and
 * the paging of the bag follow from that page. turnTo closes the pages, opens the current one and
 * resets the filter through setJob. Every change of filter, page or stones ends in showStones,
 * which fills the grid from job_ and pageOfBag_.
 */
#include "game/features/skillstones/SkillStoneView.h"

#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/tab/PagingBar.h"
#include "core/ui/tab/TabBar.h"
#include "core/ui/txt/BaseTextField.h"
#include "game/config/FunctionRightIds.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/PanelIds.h"
#include "game/data/ItemTemplateRecord.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/skillstones/SkillStoneEmbedView.h"
#include "game/features/skillstones/SkillStoneMergeView.h"
#include "game/features/skillstones/SkillStoneQuenchView.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/FeatureGate.h"
#include "game/widgets/BagItemCell.h"
#include "game/widgets/ItemGrid.h"
#include "runtime/base/Numbers.h"

#include <algorithm>

namespace {

constexpr double CELL = 88;
constexpr int PAGE = 54; // stones on a page of the bag, and in all of it
const ItemGrid::Look LOOK{"bagGrid", "skillStone_grids_scroll", ""};

} // namespace

SkillStoneView::SkillStoneView()
    : merging(make<SkillStoneMergeView>()),
      quenching(make<SkillStoneQuenchView>()), pages_{make<SkillStoneEmbedView>(), merging, quenching},
      title_(BaseTextField::styled("bag_title")), count_(BaseTextField::styled("bagPack_usedNumText")),
      grid_(make<ItemGrid>(BagPackIds::WEAPON_SKILL, PAGE, LOOK)), paging_(make<PagingBar>()), tabs_(make<TabBar>()) {
    panelId = PanelIds::SKILLSTONEPANEL;
    const auto left = make<Sprite>(), right = make<Sprite>();
    left->setPosition(ResourceStore::getStyle("roleinfo_left").place());
    left->add(SkinResources::getRectShape("component_bg_rect", "roleinfo_frame"));
    left->add(make<SkinBitmap>("component_bg_line", "roleinfo_line"));
    add(left);
    right->setPosition(ResourceStore::getStyle("roleinfo_right").place());
    right->add(SkinResources::getRectShape("component_bg_rect", "mybag_frame"));
    add(right);

    right->add(title_);
    // The right end is noted once, because showStones moves the text to keep it there.
    countEnd_ = count_->x() + count_->width();
    right->add(count_);
    right->add(grid_);
    for (const Ref<BagItemCell>& cell : grid_->cells) {
        cell->doubleClickFun = {this, &SkillStoneView::onStone};
        cell->dropFun = {}; // a page takes stones, the bag does not
        marks_.push_back(make<SkinBitmap>("weaponskill_mixSuccessBg"));
        // Centres the mark in its cell: one 60 wide stands at (88 - 60) / 2 = 14.
        marks_.back()->setPosition((CELL - marks_.back()->width()) / 2, (CELL - marks_.back()->height()) / 2);
        cell->add(marks_.back());
    }
    paging_->setStyleName("skillStone_pageButton");
    paging_->clickCallBack = {this, [this](int page, int) {
                                  pageOfBag_ = page;
                                  showStones();
                              }};
    right->add(paging_);

    for (const Ref<SkillStonePage>& page : pages_)
        left->add(page);
    tabs_->setStyleName("skillStone_skillStone_tabBar");
    // The names must stand in the order of pages_, since a tab's index picks its page. The size of
    // the list before an item is added is that item's index, so the first gets 0.
    for (const char* name : {"xiangqian", "hecheng", "cuilian"})
        tabs_->addItem(std::string("skillStone_tabBar_skillStone_") + name,
                       {this, [this, tab = int(tabs_->list.size())] { turnTo(tab); }});
    left->add(tabs_);
}

void SkillStoneView::open() {
    applyRights();
    // At the first opening no tab is selected, and selecting one turns to its page. Later the tab
    // is still selected, so its page is opened directly.
    if (tabs_->selectedIndex() < 0)
        tabs_->selectIndex(EMBED);
    else
        turnTo(tabs_->selectedIndex());
}

void SkillStoneView::closePages() {
    for (const Ref<SkillStonePage>& page : pages_)
        page->close();
}

// Before a tab is selected the index is below 0; the first page is given then, so callers need no
// check.
SkillStonePage& SkillStoneView::page() const {
    return *pages_[size_t(std::max(tabs_->selectedIndex(), 0))];
}

// The page to open is found by the bar's own index, not by tab, so the bar must have moved its
// index before it calls this.
void SkillStoneView::turnTo(int tab) {
    closePages();
    count_->setVisible(tab != QUENCH);
    page().open();
    // Comes after the page is open and shows the bag afresh, with the stones for all jobs.
    setJob(0);
}

void SkillStoneView::applyRights() {
    tabs_->setItemVisible(QUENCH, FeatureGate::isVisable(FunctionRightIds::WEAPON_REFINE));
    for (const Ref<SkillStonePage>& page : pages_)
        page->applyRights();
}

void SkillStoneView::refresh() {
    page().refresh();
    showStones();
}

// ---- The bag

void SkillStoneView::setJob(int job) {
    job_ = job;
    // Another filter gives another list, so the old page number means nothing. Job 0 stands for no
    // filter and leaves the bracketed name out of the title.
    pageOfBag_ = 1;
    const std::string forWhom = job == 0 ? "" : "[" + ResourceStore::getLang("job_" + std::to_string(job)) + "]";
    title_->fitText(&page() == quenching ? ResourceStore::getLang("skillstone_sellforcuilian")
                                         : ResourceStore::getLang("skillbag_title", {forWhom}));
    showStones();
}

void SkillStoneView::showStones() {
    if (!parent())
        return; // a template has come late
    // Counts every stack in the bag, whatever the filter leaves in view.
    const size_t owned = controllers().item().getBagItems(BagPackIds::WEAPON_SKILL).size();
    count_->singleLineHtml(ResourceStore::getLang("grid_usedNum", {int(owned), PAGE}));
    count_->setX(countEnd_ - count_->textWidth());

    const std::vector<Ref<ItemInstanceRecord>> stones = stonesForJob();
    // Rounds up: 54 stacks need one page, 55 need two, and none give 0.
    const int pages = (int(stones.size()) + PAGE - 1) / PAGE;
    // When stacks have gone, page 2 may no longer exist and the last one is shown instead. The
    // inner max keeps the upper bound from falling below 1 when there are no stones.
    pageOfBag_ = std::clamp(pageOfBag_, 1, std::max(pages, 1));
    const auto first = stones.begin() + (pageOfBag_ - 1) * PAGE;
    // The last page may be short: of 60 stacks, page 2 starts at 54 and takes 6.
    grid_->fillInOrder({first, first + std::min<ptrdiff_t>(PAGE, stones.end() - first)});
    paging_->update(pages, pageOfBag_);
    paging_->setVisible(pages > 1 && &page() != quenching);
    // Only the merge page marks the stacks that are large enough to merge.
    for (size_t i = 0; i < marks_.size(); ++i)
        marks_[i]->setVisible(&page() == merging && grid_->cells[i]->count() >= SkillStoneMergeView::NEEDED);
}

std::vector<Ref<ItemInstanceRecord>> SkillStoneView::stonesForJob() {
    ItemBagController& items = controllers().item();
    std::vector<Ref<ItemInstanceRecord>> stones = items.getBagItems(BagPackIds::WEAPON_SKILL);
    if (job_ == 0)
        return stones;
    std::erase_if(stones, [&](const Ref<ItemInstanceRecord>& stone) {
        const auto kind = items.itemTmplMap.find(stone->templateId);
        if (kind == items.itemTmplMap.end()) { // it is shown when the server has told about it
            // The stone is left out for now, and showStones runs again once its template has come.
            items.getItemTemplate(stone->templateId, {this, &SkillStoneView::showStones});
            return true;
        }
        const int job = toInt(ItemTemplateRecord::getSpecProByKey(kind->second, GamePropertyKeys::EQUIP_NEED_JOB));
        // A stone that asks for job 0 suits everyone: with job_ 2, stones for 0 and 2 stay and
        // those for 3 go.
        return job != 0 && job != job_;
    });
    return stones;
}

void SkillStoneView::onStone(ItemCell& cell) {
    PopupMenu::hide();
    // What a double tap does is up to the current page; the quench page does not override
    // takeStone, so nothing happens there.
    if (cell.data())
        page().takeStone(cell.data());
}
