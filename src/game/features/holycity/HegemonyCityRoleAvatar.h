#pragma once
#include "game/data/PlayerListRowRecord.h"
#include "game/features/scene/HeroAvatar.h"
#include "runtime/time/Timer.h"

class HegemonyCityNamePlate;

// The figure of another player in the holy city. It walks about as long as it is shown. A tap opens a menu with what
// one can do with the player.
class HegemonyCityRoleAvatar : public HeroAvatar {
public:
    HegemonyCityRoleAvatar();
    static Ref<HegemonyCityRoleAvatar> fetch(); // from the pool

    void setPlayer(const PlayerListRowRecord& player); // places the figure by chance, too
    void startWander();
    void stopWander();

    void showLongPressTip() override;
    void hideLongPressTip() override;
    void destroy() override; // back to the pool

    const Ref<HegemonyCityNamePlate> plate;

private:
    void wander();
    void rest();

    Timer next_; // begins the next walk
};
