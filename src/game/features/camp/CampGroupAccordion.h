#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/camp/CampBattleRecords.h"

#include <array>

class GridList;

// One side of the battle, in two groups of which one is open.
class CampGroupAccordion : public StyledSprite {
public:
    explicit CampGroupAccordion(const std::string& background);
    ~CampGroupAccordion() override;

    void setSide(const CampSideRecord& side);
    void clearGroups();

private:
    std::array<Ref<GridList>, 2> groups_; // the high one first
};
