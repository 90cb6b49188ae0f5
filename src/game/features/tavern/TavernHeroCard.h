#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/tavern/TavernCollectionHeroRecord.h"
#include "runtime/display/Sprite.h"

class Button;
class IconHeadItem;

// A card that a visit to the tavern has drawn: the hero, what he can do, and a button that takes him. Each kind of hero
// has a card of its own.
class TavernHeroCard : public Sprite, public IClickable {
public:
    // Nothing for an unknown kind.
    static Ref<TavernHeroCard> create(const Ref<TavernCollectionHeroRecord>& hero, int place);

    const Ref<TavernCollectionHeroRecord> data;
    const int index; // the hero's place in the server's list
    const Ref<IconHeadItem> gridCell;

    void onClick() override; // the player looks at him

protected:
    TavernHeroCard(const Ref<TavernCollectionHeroRecord>& hero, int place, const char* buttonText);

    // At the place of its style, or below the line before when that is a long one.
    void addLine(const char* style, const std::string& html);
    void addValue(const char* style, int property); // the text of that name, with the value

private:
    void onTake();

    const Ref<Sprite> lines_ = make<Sprite>();
    const Ref<Button> take_;
};
