#pragma once
#include "game/features/blackhouse/BlackHouseInfoPanel.h"

class BlackHouseBuffBar;
class BlackHouseHpCounter;
class BlackHouseOmenCounter;
struct BlackHouseCardRecord;
struct BlackHouseRoleRecord;

// The player in the black house. He also has omens, and what has stayed with him.
class BlackHouseRoleInfoPanel : public BlackHouseInfoPanel {
public:
    BlackHouseRoleInfoPanel();

    void setInfo(const BlackHouseRoleRecord& role);
    void setHp(int hp);
    void setOmen(int omens);
    void lockAddHp(bool locked); // he cannot buy a life

    void flashOmen(const Callback<void()>& done);
    Point getOmenPoint() const; // on the stage
    void addBuff(const BlackHouseCardRecord& card, Point from, const Callback<void()>& done);
    void settle(); // all that is announced or flies is there at once; nobody is called back

private:
    const Ref<BlackHouseHpCounter> hp_;
    const Ref<BlackHouseOmenCounter> omens_;
    const Ref<BlackHouseBuffBar> buffs_;
};
