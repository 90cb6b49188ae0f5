#pragma once
#include "runtime/base/Ref.h"

// Stands between one feature's window and the rest of the game. It owns the window; it is no display object itself.
class IView : public Object {
public:
    virtual void relayout() {} // the window size has changed
    virtual void show() = 0;
    virtual void close() = 0;
    // The start screen is about to be shown. The view ends right after, so there is nothing to tidy: only what goes on
    // without it has to be stopped here.
    virtual void clear() {}
    // Every view ends with its player, so that the next player finds no page, filter or choice of the last one. A view
    // that belongs to the device says true.
    virtual bool outlastsPlayer() const { return false; }
};
