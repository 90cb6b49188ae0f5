#pragma once
#include "core/mvc/IController.h"
#include "game/features/tavern/TavernCollectionRecord.h"
#include "game/features/tavern/TavernHeroRecord.h"
#include "game/features/tavern/TavernStateRecord.h"

// The heroes whom the player has met in the tavern, and what a visit costs. They stay here while its window is closed.
class TavernController : public IController {
public:
    using Heroes = std::vector<Ref<TavernCollectionHeroRecord>>;

    std::vector<TavernStateRecord> operStates;
    Heroes drawnCards; // the cards of the last visit that nobody has taken; the server names them by their places
    std::vector<Ref<TavernHeroRecord>> foodHeroes; // heroes who can teach a general, of kind FOOD and WELL
    Heroes collectionHeroes;
    std::vector<TavernCollectionRecord> collections;

    const TavernStateRecord* getTavernOperData(int operType) const; // nothing until the server has sent the prices
    int visitsLeft(int operType) const;                             // today, of those for nothing or those for gold
    bool hasFoodHero(int kind) const;

    // ---- What the server says

    void onOperStates(const std::vector<TavernStateRecord>& states);
    void onVisitResult(const Heroes& cards);
    void onCardRemove(int index);
    void onFoodHeroList(const std::vector<Ref<TavernHeroRecord>>& heroes);
    void onFoodHeroAdd(const Ref<TavernHeroRecord>& hero);
    void onFoodHeroEaten(int id);  // this teacher has given his lesson, and leaves
    void onFoodHeroRemove(int id); // this teacher has left without a lesson
    void onCollectInfo(const Heroes& heroes, const std::vector<TavernCollectionRecord>& sets);

    void clear() override;

private:
    Ref<TavernHeroRecord> takeFoodHero(int id);
};
