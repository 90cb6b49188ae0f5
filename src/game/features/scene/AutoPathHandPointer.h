#pragma once
#include "core/interactive/MouseDispatcher.h"
#include "runtime/display/Sprite.h"

// Where a finger would lead the hero on. The hand itself is not drawn.
class AutoPathHandPointer : public Sprite {
public:
    void pointAt(DisplayObject* /*target*/) {}
    void show() {}
    void onClick() { MouseDispatcher::effectHandler(position()); } // as if the player had touched it
    void close() { removeFromParent(); }
};
