#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "game/frame/NotBuilt.h"
#include "runtime/display/Sprite.h"

class PetHeadStrip : public Sprite, public IMouseBlocker {
public:
    PetHeadStrip() { notBuilt("PetHeadStrip::PetHeadStrip"); }
};
