#pragma once
#include "runtime/display/Composed.h"
#include "runtime/display/Damage.h"
#include "runtime/display/DisplayObject.h"

// What is remembered of an object from the last frame. Areas are in pixels of the surface that it is painted on: the
// frame, or the picture that is kept of a composed container around it.
struct DisplayObject::Painted {
    Area place; // the object with all that it holds, as far as it can be seen
    Area own;   // its own drawing
    std::unique_ptr<Composed> composed;
    uint32_t picturesVersion = 0; // of what its own drawing shows
};
