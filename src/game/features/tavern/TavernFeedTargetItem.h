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

    // A general and his teacher, either may be missing. Only teachers of kind FOOD know of team skills.
    void show(const PetInfoRecord* pet, const TavernHeroRecord* hero, int kind);
    void updateEffect(int attribute); // it has been raised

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
