/*
 * Merges the menus of the server into groups, makes a branch for each and stacks the branches in a
 * scrolling list. Taps on categories are passed on through selectCallBack, and each opening or
 * closing of a group leads to relayout.
 */
#include "game/features/shop/MarketCategoryTree.h"

#include "core/ui/scroll/ScrollList.h"
#include "game/features/shop/MarketCategoryBranch.h"

#include <algorithm>
#include <map>

MarketCategoryTree::MarketCategoryTree() : list_(make<ScrollList>("sortArea_scroll", this, false, true, true)) {
    setStyleName("market_sortBox");
}

MarketCategoryTree::~MarketCategoryTree() = default;

void MarketCategoryTree::setMenus(const std::vector<MarketMenuRecord>& menus) {
    if (menus == menus_)
        return;
    menus_ = menus;
    list_->removeAll();
    branches_.clear();
    std::map<int, MarketMenuRecord> groups; // menus with the same id are one group, under the name of the first
    for (const MarketMenuRecord& menu : menus) {
        const MarketMenuRecord title{menu.menuId, menu.menuName};
        // try_emplace leaves an existing group alone, so a later menu of the same id only adds its
        // categories at the end.
        std::vector<MarketMenuRecord>& categories = groups.try_emplace(menu.menuId, title).first->second.subMenus;
        categories.insert(categories.end(), menu.subMenus.begin(), menu.subMenus.end());
    }
    for (const auto& [id, group] : groups) {
        branches_.push_back(make<MarketCategoryBranch>(group));
        branches_.back()->selectCallBack = {this, [this](int menuId) { selectCallBack(menuId); }};
        branches_.back()->toggled = {this, &MarketCategoryTree::relayout};
        list_->add(branches_.back());
    }
    // The branches are new and know nothing of the category that was lit before.
    setChosen(chosen_);
    relayout();
}

void MarketCategoryTree::setChosen(int menuId) {
    chosen_ = menuId;
    for (const Ref<MarketCategoryBranch>& branch : branches_)
        branch->setChosen(menuId);
}

void MarketCategoryTree::relayout() {
    double y = 0;
    for (const Ref<MarketCategoryBranch>& branch : branches_) {
        branch->setY(y);
        // An open group with two categories moves the next one down by 51 + 2 * 37 = 125.
        y += branch->openHeight();
    }
    list_->settle();
}
