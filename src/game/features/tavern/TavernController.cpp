#include "game/features/tavern/TavernController.h"

#include "game/features/tavern/TavernPanel.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

namespace {

TavernPanel& view() {
    return views().tavernVisit();
}

} // namespace

const TavernStateRecord* TavernController::getTavernOperData(int operType) const {
    const auto found = std::ranges::find(operStates, operType, &TavernStateRecord::operType);
    return found == operStates.end() ? nullptr : &*found;
}

bool TavernController::hasFoodHero(int kind) const {
    return std::ranges::any_of(foodHeroes, [kind](const Ref<TavernHeroRecord>& hero) { return hero->kind == kind; });
}

void TavernController::clear() {
    operStates.clear();
    drawnCards.clear();
    foodHeroes.clear();
    collectionHeroes.clear();
    collections.clear();
}

void TavernController::onOperStates(const std::vector<TavernStateRecord>& states) {
    operStates = states;
    view().setOperStates();
}

void TavernController::onVisitResult(const Heroes& cards) {
    drawnCards = cards;
    view().setDrawnCards();
}

void TavernController::onCardRemove(int index) {
    if (index < 0 || index >= int(drawnCards.size()))
        return;
    drawnCards.erase(drawnCards.begin() + index);
    view().onCardTaken(index);
}

void TavernController::onFoodHeroList(const std::vector<Ref<TavernHeroRecord>>& heroes) {
    foodHeroes = heroes;
    view().setFoodHeroes();
}

void TavernController::onFoodHeroAdd(const Ref<TavernHeroRecord>& hero) {
    foodHeroes.push_back(hero);
    view().setFoodHeroes();
}

void TavernController::onFoodHeroEaten(int id) {
    if (const Ref<TavernHeroRecord> hero = takeFoodHero(id))
        view().removeFoodHero(*hero, true);
}

void TavernController::onFoodHeroRemove(int id) {
    if (const Ref<TavernHeroRecord> hero = takeFoodHero(id))
        view().removeFoodHero(*hero, false);
}

Ref<TavernHeroRecord> TavernController::takeFoodHero(int id) {
    const auto found = std::ranges::find(foodHeroes, id, &TavernHeroRecord::id);
    if (found == foodHeroes.end())
        return nullptr;
    const Ref<TavernHeroRecord> hero = *found;
    foodHeroes.erase(found);
    return hero;
}

void TavernController::onCollectInfo(const Heroes& heroes, const std::vector<TavernCollectionRecord>& sets) {
    collectionHeroes = heroes;
    collections = sets;
    view().updateCollections();
}
