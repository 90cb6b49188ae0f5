#pragma once
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class MainChatBox : public Sprite {
public:
    void close() { notBuilt("MainChatBox::close"); } // folds back to its one line
    void clear() { notBuilt("MainChatBox::clear"); }
    void showSimpleIn(Sprite&, bool /*folded*/) { notBuilt("MainChatBox::showSimpleIn"); }
};
