#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"

class ScrollList;
class TavernCollectionHeroDetail;

// All collections: who belongs together, and whom the player can hire when he has them all. A tap on a hero tells of
// him.
class TavernCollectionView : public WindowPanel {
public:
    TavernCollectionView();

    void updateView(); // the sets, or the player's generals, have changed

private:
    const Ref<TavernCollectionHeroDetail> detail_;
    const Ref<ScrollList> list_;
};
