#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"
#include "runtime/display/Sprite.h"

class IconHeadItem;

// A card that a visit to the tavern has drawn: who he is, what he can do, and a button that takes him.
class TavernHeroCard : public Sprite, public IClickable {
public:
    TavernHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place);

    static bool isKnown(int kind); // others have no card

    const Ref<TavernCollectionHeroRecord> data;
    const int index; // in the server's list
    const Ref<IconHeadItem> gridCell;

    void onClick() override; // the player looks at him

private:
    void addLine(const char* style, const std::string& html);
    void fillJunk();
    void fillFood();
    void fillWell();
    void fillUnique();
    void onTake();
};
