#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/tavern/TavernHeroRecord.h"

#include <array>

class BaseTextField;
class Effect;
class ScrollList;
class TavernGeneralHeadCell;
struct PetInfoRecord;
struct TavernHeroData;

// The general who is taught: his values, and what the chosen teacher would change.
class TavernFeedTargetItem : public StyledSprite {
public:
    TavernFeedTargetItem();

    // The general and his teacher; either may be missing. The kind is that of the teachers in the window: with FOOD,
    // the team skill shows as well.
    void show(const PetInfoRecord* pet, const TavernHeroRecord* hero, int kind);
    void updateEffect(int attribute); // plays on the value that a lesson has raised

private:
    enum Line { STRENGTH, UNIQUESKILL, INTELLECT, MAX, TEAM_SKILL, TEAM_SKILL_DESC, PROMPT, LINES };

    static std::string promptOf(const TavernHeroData& general, const TavernHeroRecord* hero, int kind);

    const Ref<TavernGeneralHeadCell> head_;
    const Ref<ScrollList> list_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> level_;
    std::array<Ref<BaseTextField>, LINES> lines_;
    Ref<Effect> effect_;
};
