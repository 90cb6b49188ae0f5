#pragma once
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class TopFunctionPanel : public Sprite {
public:
    void addTopFunc(int, const std::string &, const std::string &) { notBuilt("TopFunctionPanel::addTopFunc"); }

    const Ref<Sprite> content = make<Sprite>(); // its buttons
};
