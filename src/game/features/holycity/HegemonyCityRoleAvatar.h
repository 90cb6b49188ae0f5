#pragma once
#include "game/data/PlayerListRowRecord.h"
#include "game/features/scene/HeroAvatar.h"
#include "runtime/time/Timer.h"

class HegemonyCityNamePlate;

// Another player in the holy city, who walks about there as long as he can be seen. A tap shows what one can do with
// him.
class HegemonyCityRoleAvatar : public HeroAvatar {
public:
    HegemonyCityRoleAvatar();
    static Ref<HegemonyCityRoleAvatar> fetch(); // from the pool

    void setPlayer(const PlayerListRowRecord& player); // somewhere in the city
    void startWander();
    void stopWander();

    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override; // back to the pool

private:
    void wander();
    void rest();

    const Ref<HegemonyCityNamePlate> name_;
    Timer next_; // begins the next walk
};
