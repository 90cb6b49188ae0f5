#pragma once
#include "game/features/blackhouse/BlackHouseInfoPanel.h"

class BlackHouseBuffBar;
class BlackHouseHpCounter;
class BlackHouseOmenCounter;
struct BlackHouseCardRecord;
struct BlackHouseRoleRecord;

// The panel of the player. It also shows his omens, and the charms and frights that stay with him.
class BlackHouseRoleInfoPanel : public BlackHouseInfoPanel {
public:
    BlackHouseRoleInfoPanel();

    void setInfo(const BlackHouseRoleRecord& role);
    void setHp(int hp);
    void setOmen(int omens);
    void lockAddHp(bool locked); // the player cannot buy spirits now

    void flashOmen(const Callback<void()>& done);
    Point getOmenPoint() const; // on the stage
    void addBuff(const BlackHouseCardRecord& card, Point from, const Callback<void()>& done);
    void settle(); // shows all that was announced, and ends all flights at once; their `done` does not come

private:
    const Ref<BlackHouseHpCounter> hp_;
    const Ref<BlackHouseOmenCounter> omens_;
    const Ref<BlackHouseBuffBar> buffs_;
};
