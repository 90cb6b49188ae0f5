#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class LoadImage;

// The head of whoever waits at the edge of the screen to take the place of somebody who falls.
class BattleSubstituteHead : public Sprite {
public:
    explicit BattleSubstituteHead(bool isRight);
    void setHead(const std::string& head); // without one, nobody waits

private:
    const Ref<LoadImage> icon_;
};
