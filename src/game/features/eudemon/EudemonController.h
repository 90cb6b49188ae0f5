#pragma once
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/NotBuilt.h"

class EudemonController : public UnbuiltController {
public:
    // Who walks with the hero, if there is one: an effect's name, or nobody.
    void updateEudemonFollower(HeroAvatar* hero, const std::string& image) {
        if (hero)
            hero->setFollower(image, FollowerTypes::EUDEMON_TYPE);
    }
    void mergeTalent(int) { notBuilt("EudemonController::mergeTalent"); } // a slot of the player's bag
};
