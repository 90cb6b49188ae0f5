#pragma once
#include "core/ui/core/StyledSprite.h"
#include "game/features/camp/CampBattleRecords.h"

#include <array>

class CampGroupContent;

// The players of one side, in two groups of which one is open.
class CampGroupAccordion : public StyledSprite {
public:
    explicit CampGroupAccordion(const std::string& background);
    ~CampGroupAccordion() override;

    void setSide(const CampSideRecord& side);
    void clearGroups();

private:
    std::array<Ref<CampGroupContent>, 2> groups_; // that of the high levels first
};
