/*
 * Holds the tavern's state and passes the server's messages on to its window. Each handler changes
 * the lists first and tells the window afterwards, since views such as the one for teachers read
 * the lists back from here. Teachers are found by their id, drawn cards by their place in the
 * list.
 */
#include "game/features/tavern/TavernController.h"

#include "game/config/DailyCounterTypes.h"
#include "game/features/player/DailyCounterController.h"
#include "game/features/tavern/TavernPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"

#include <algorithm>

// The pointer leads into operStates, so it must not be kept beyond the next onOperStates or clear.
const TavernStateRecord* TavernController::getTavernOperData(int operType) const {
    const auto found = std::ranges::find(operStates, operType, &TavernStateRecord::operType);
    return found == operStates.end() ? nullptr : &*found;
}

int TavernController::visitsLeft(int operType) const {
    // Every type other than FREE is counted with the visits for gold.
    return controllers().dailyCounter().times(operType == TavernStateRecord::FREE
                                                  ? DailyCounterTypes::TAVERN_FREE_TIME
                                                  : DailyCounterTypes::TAVERN_YUANBAO_TIME);
}

bool TavernController::hasFoodHero(int kind) const {
    return std::ranges::any_of(foodHeroes, [kind](const Ref<TavernHeroRecord>& hero) { return hero->kind == kind; });
}

// Empties the lists without telling the window.
void TavernController::clear() {
    operStates.clear();
    drawnCards.clear();
    foodHeroes.clear();
    collectionHeroes.clear();
    collections.clear();
}

void TavernController::onOperStates(const std::vector<TavernStateRecord>& states) {
    operStates = states;
    views().tavernVisit.tell(&TavernPanel::setOperStates);
}

void TavernController::onVisitResult(const Heroes& cards) {
    drawnCards = cards;
    views().tavernVisit.tell(&TavernPanel::setDrawnCards);
}

void TavernController::onCardRemove(int index) {
    // A place outside the list is dropped before the window hears of it.
    if (index < 0 || index >= int(drawnCards.size()))
        return;
    // The later cards move up: when card 1 of 0 to 2 goes, card 2 becomes card 1. The window is
    // told the place as it was before this.
    drawnCards.erase(drawnCards.begin() + index);
    views().tavernVisit.tell(&TavernPanel::onCardTaken, index);
}

void TavernController::onFoodHeroList(const std::vector<Ref<TavernHeroRecord>>& heroes) {
    foodHeroes = heroes;
    views().tavernVisit.tell(&TavernPanel::setFoodHeroes);
}

void TavernController::onFoodHeroAdd(const Ref<TavernHeroRecord>& hero) {
    foodHeroes.push_back(hero);
    views().tavernVisit.tell(&TavernPanel::setFoodHeroes);
}

void TavernController::onFoodHeroEaten(int id) {
    // An id that is not in the list changes nothing and tells the window nothing. The flag true
    // lets the window show the effect of the lesson.
    if (const Ref<TavernHeroRecord> hero = takeFoodHero(id))
        views().tavernVisit.tell(&TavernPanel::removeFoodHero, *hero, true);
}

void TavernController::onFoodHeroRemove(int id) {
    if (const Ref<TavernHeroRecord> hero = takeFoodHero(id))
        views().tavernVisit.tell(&TavernPanel::removeFoodHero, *hero, false);
}

Ref<TavernHeroRecord> TavernController::takeFoodHero(int id) {
    const auto found = std::ranges::find(foodHeroes, id, &TavernHeroRecord::id);
    if (found == foodHeroes.end())
        return nullptr;
    // Holds the hero before his entry is erased, because the window still needs his kind and
    // values.
    const Ref<TavernHeroRecord> hero = *found;
    foodHeroes.erase(found);
    return hero;
}

void TavernController::onCollectInfo(const Heroes& heroes, const std::vector<TavernCollectionRecord>& sets) {
    // Both lists are replaced before the window is told, as the rows look up the ids of the sets
    // among these heroes.
    collectionHeroes = heroes;
    collections = sets;
    views().tavernVisit.tell(&TavernPanel::updateCollections);
}
