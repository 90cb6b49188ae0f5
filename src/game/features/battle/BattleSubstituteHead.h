#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class LoadImage;

// The head of the substitute, who waits at the edge of the screen to take the place of a fighter who falls.
class BattleSubstituteHead : public Sprite {
public:
    explicit BattleSubstituteHead(bool isRight);
    void setHead(const std::string& head); // an empty name: nobody waits

private:
    const Ref<LoadImage> icon_;
};
