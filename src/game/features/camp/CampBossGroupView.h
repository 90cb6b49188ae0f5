#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/features/camp/CampBattleRecords.h"
#include "runtime/display/Sprite.h"

class CampGroupAccordion;

// The players of both sides, side by side. It covers the whole screen.
class CampBossGroupView : public Sprite, public IMouseBlocker {
public:
    CampBossGroupView();
    ~CampBossGroupView() override;

    void setData(const std::vector<CampSideRecord>& sides);
    void clear();

private:
    const Ref<CampGroupAccordion> left_, right_; // sides 1 and 2
};
