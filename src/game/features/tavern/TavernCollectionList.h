#pragma once
#include "core/ui/scroll/ScrollList.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"

// The collections, one below the other.
class TavernCollectionList : public ScrollList {
public:
    explicit TavernCollectionList(Sprite& parent);

    void updateView(); // the collections, or the player's generals, have changed

    Callback<void(const Ref<TavernCollectionHeroRecord>&)> clickCallBack; // a hero was tapped
};
