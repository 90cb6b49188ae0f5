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
    Heroes drawnCards; // of the last visit, without those that are taken: the server names them by their places
    std::vector<Ref<TavernHeroRecord>> foodHeroes; // who can teach a general, of both kinds
    Heroes collectionHeroes;
    std::vector<TavernCollectionRecord> collections;

    const TavernStateRecord* getTavernOperData(int operType) const; // nothing until the server has told
    bool hasFoodHero(int kind) const;

    // ---- What the server says

    void onOperStates(const std::vector<TavernStateRecord>& states);
    void onVisitResult(const Heroes& cards);
    void onCardRemove(int index);
    void onFoodHeroList(const std::vector<Ref<TavernHeroRecord>>& heroes);
    void onFoodHeroAdd(const Ref<TavernHeroRecord>& hero);
    void onFoodHeroEaten(int id);  // he has taught somebody,
    void onFoodHeroRemove(int id); // or has left without that
    void onCollectInfo(const Heroes& heroes, const std::vector<TavernCollectionRecord>& sets);

    void clear() override;

private:
    Ref<TavernHeroRecord> takeFoodHero(int id);
};
