#pragma once
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class RightSideWidgetStack : public Sprite {
public:
    void show() { notBuilt("RightSideWidgetStack::show"); }
    void close() { notBuilt("RightSideWidgetStack::close"); }
};
