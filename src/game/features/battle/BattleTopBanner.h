#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class LoadImage;

// The band across the upper edge of a battle, with a title that says what is fought for.
class BattleTopBanner : public Sprite {
public:
    BattleTopBanner();
    void setTitle(const std::string& picture); // see ResourcePaths::getSceneTextIcon; an empty one: no title

private:
    const Ref<LoadImage> title_;
};
