#pragma once
#include "game/features/tavern/TavernCollectionRecord.h"
#include "game/features/tavern/TavernController.h"
#include "runtime/display/Sprite.h"

class TavernHeroGridCell;

// One collection: on the left the heroes whom the player can hire, on the right those whom he needs for that.
class TavernCollectionSetRow : public Sprite {
public:
    TavernCollectionSetRow(const TavernCollectionRecord& set, const TavernController::Heroes& heroes);

    Callback<void(const Ref<TavernCollectionHeroRecord>&)> clickCallBack; // a hero was tapped

private:
    Ref<TavernHeroGridCell> addCell(Sprite& area, const Ref<TavernCollectionHeroRecord>& hero, bool isLit);
    void addReward(int collectId, const Ref<TavernCollectionHeroRecord>& hero, bool isComplete);

    const Ref<Sprite> rewards_;
    const Ref<Sprite> members_;
};
