#pragma once
#include "game/features/scene/HeroAvatar.h"
#include "game/frame/NotBuilt.h"

class BeautyController : public UnbuiltController {
public:
    void refresh() { notBuilt("BeautyController::refresh"); } // the button that tells of a beauty to win, or none
    // Who walks with the hero, if there is one: an effect's name, or nobody.
    void updateBeautyFollower(HeroAvatar* hero, const std::string& figure) {
        if (hero)
            hero->setFollower(figure, FollowerTypes::BEAUTY_TYPE);
    }
};
