/*
 * Shows the teachers of one kind as a scrolling grid and finds their cells by hero or by place.
 * cells_ holds the order and layout() rebuilds the scroll list from it, so a change of cells_ has
 * to be followed by layout(). The cells get a copy of clickCallBack when setHeroes() makes them,
 * so it must be set before that call.
 */
#include "game/features/tavern/TavernFoodHeroGrid.h"

#include "core/ui/scroll/ScrollList.h"
#include "game/features/tavern/TavernHeroGridCell.h"

#include <algorithm>
#include <tuple>

namespace {

constexpr size_t COLUMNS = 5;
constexpr double DISTANCE = 118;
constexpr double LEFT = 30, TOP = 25;

} // namespace

TavernFoodHeroGrid::TavernFoodHeroGrid() : list_(make<ScrollList>("TavernFoodPetArea_sb", this, false, true, true)) {}

void TavernFoodHeroGrid::setHeroes(const std::vector<Ref<TavernHeroRecord>>& heroes, int kind) {
    std::vector<Ref<TavernHeroRecord>> shown;
    std::ranges::copy_if(heroes, std::back_inserter(shown),
                         [kind](const Ref<TavernHeroRecord>& hero) { return hero->kind == kind; });
    // The id decides between heroes of one colour, so their places do not depend on the order of
    // the incoming list.
    std::ranges::sort(shown, {}, [](const Ref<TavernHeroRecord>& hero) { return std::tuple(hero->color, hero->id); });
    cells_.clear();
    for (const Ref<TavernHeroRecord>& hero : shown) {
        cells_.push_back(make<TavernHeroGridCell>(hero));
        cells_.back()->clickCallBack = clickCallBack;
    }
    layout();
}

void TavernFoodHeroGrid::toStart() {
    list_->reset();
}

int TavernFoodHeroGrid::removeHero(const TavernHeroRecord& hero) {
    // Compares addresses, unlike cellOf(): the record must be the very object that the cell holds.
    // For an equal copy nothing is removed.
    const auto cell =
        std::ranges::find(cells_, &hero, [](const Ref<TavernHeroGridCell>& held) { return held->data().get(); });
    if (cell == cells_.end())
        return 0;
    const int place = int(cell - cells_.begin());
    cells_.erase(cell);
    layout();
    return place;
}

TavernHeroGridCell* TavernFoodHeroGrid::cellOf(const TavernHeroRecord& hero) const {
    const auto isHis = [&](const Ref<TavernHeroGridCell>& cell) {
        // Compares ids, so another record of the same hero finds his cell too.
        return cell->data().as<TavernHeroRecord>()->id == hero.id;
    };
    const auto found = std::ranges::find_if(cells_, isHis);
    return found == cells_.end() ? nullptr : found->get();
}

TavernHeroGridCell* TavernFoodHeroGrid::cellNear(int index) const {
    if (cells_.empty())
        return nullptr;
    // Fits the place that removeHero() returns: the next hero has moved up into it. If the last of
    // 8 has left, 7 is out of range and the first cell is taken.
    return cells_[index >= 0 && index < int(cells_.size()) ? size_t(index) : 0].get();
}

void TavernFoodHeroGrid::turn(TavernHeroGridCell* open) {
    // With nullptr no cell is spared.
    for (const Ref<TavernHeroGridCell>& cell : cells_)
        if (cell != open)
            cell->setState(TavernCardButton::CLOSE);
}

void TavernFoodHeroGrid::layout() {
    list_->removeAll();
    for (size_t i = 0; i < cells_.size(); ++i) {
        // Cell 7 goes to column 2 of row 1: x = 30 + 2 * 118 = 266, y = 25 + 118 = 143.
        cells_[i]->setPosition(LEFT + double(i % COLUMNS) * DISTANCE, TOP + double(i / COLUMNS) * DISTANCE);
        list_->add(cells_[i]);
    }
    list_->settle();
}
