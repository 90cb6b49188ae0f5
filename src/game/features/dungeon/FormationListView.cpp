/*
 * Turns a tab of the strip into a formation and reports it through showFormation, with the texts
 * on how it opens if it is still closed. fillList brings the formations and setFormationStates
 * their states, which are kept apart and joined by id only when a tab is chosen. The strip itself
 * holds the current choice, so moving, reselecting and the checks for neighbours all go by its
 * index.
 */
#include "game/features/dungeon/FormationListView.h"

#include "core/log/DebugLogConsole.h"
#include "core/ui/scroll/TabScrollList.h"

#include <algorithm>

namespace {

const Rect CHOSEN_TAB = {229, 0, 128, 61};

} // namespace

FormationListView::FormationListView()
    : tabScroll_(make<TabScrollList>("formation_listBg2", "formation_listBg", CHOSEN_TAB)) {
    add(tabScroll_);
}

void FormationListView::fillList(const FormationDungeonList& formations) {
    tabScroll_->removeAllItems();
    // Stored before the first tab is chosen, since tabClick looks the formation up in this list.
    matrixItemList_ = formations;
    for (const auto& formation : formations)
        tabScroll_->addItem(formation->formationName, {this, &FormationListView::tabClick});
    tabScroll_->selectIndex(0);
}

void FormationListView::setFormationStates(const std::vector<FormationDungeonStateRecord>& states) {
    // States are merged in: a formation that is not in `states` keeps the one it had.
    for (const auto& [id, state] : states)
        formationList_[id] = state;
}

bool FormationListView::isOpen(int formationId) const {
    const auto found = formationList_.find(formationId);
    return found != formationList_.end() && found->second == FORMATION_OPEN;
}

const FormationDungeonInfoRecord* FormationListView::find(int formationId) const {
    const auto found =
        std::ranges::find(matrixItemList_, formationId, [](const auto& formation) { return formation->formationId; });
    // The pointer belongs to the list, so it must not be kept beyond the next fillList or destroy.
    return found == matrixItemList_.end() ? nullptr : found->get();
}

void FormationListView::tabClick() {
    // Ids are taken to run from 1 in the order of the tabs. Tab index 2 means formation 3; if that
    // is closed, the texts are its name, its condition and the name of formation 2.
    const int id = tabScroll_->currentIndex + 1;
    const FormationDungeonInfoRecord* chosen = find(id);
    if (!chosen)
        return DebugLogConsole::error("there is no such formation", id);
    if (id == 1 || isOpen(id))
        return showFormation(*chosen, {});
    const FormationDungeonInfoRecord* previous = find(id - 1);
    showFormation(*chosen,
                  {chosen->formationName, chosen->openCondition, previous ? previous->formationName : std::string()});
}

void FormationListView::reselect() {
    // With no formations tabClick would find nothing and log an error.
    if (!matrixItemList_.empty())
        tabClick();
}

void FormationListView::moveSelection(uint32_t direction) {
    direction == DragScrollBox::LEFT ? tabScroll_->selectNext() : tabScroll_->selectPrevious();
}

bool FormationListView::hasPrevious() const {
    return tabScroll_->currentIndex > 0;
}

bool FormationListView::hasNext() const {
    return tabScroll_->currentIndex + 1 < tabScroll_->len();
}

void FormationListView::destroy() {
    tabScroll_->removeAllItems();
    matrixItemList_.clear();
    formationList_.clear();
}
