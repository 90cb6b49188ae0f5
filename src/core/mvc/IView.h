#pragma once
#include "runtime/base/Ref.h"

// Stands between one feature's window and the rest of the game. It owns the window; it is no display object itself.
class IView : public Object {
public:
    virtual void relayout() {} // the window size has changed
    virtual void show() = 0;
    virtual void close() = 0;
    virtual void clear() = 0; // whenever the start screen is shown
    // The view ends there with its player, so that the next one finds no page, filter or choice of his. Those that
    // belong to the device say true.
    virtual bool outlastsPlayer() const { return false; }
};
