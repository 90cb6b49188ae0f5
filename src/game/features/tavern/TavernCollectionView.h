#pragma once
#include "core/ui/core/WindowPanel.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"

class TavernCollectionHeroDetail;
class TavernCollectionList;

// All collections: which heroes belong together, and whom the player can hire when he has them all. A tap on a hero
// shows what is known of him.
class TavernCollectionView : public WindowPanel {
public:
    TavernCollectionView();

    void updateView(); // the collections, or the player's generals, have changed

private:
    const Ref<TavernCollectionHeroDetail> detail_;
    const Ref<TavernCollectionList> list_;
};
