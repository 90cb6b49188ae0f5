#pragma once
#include "runtime/base/Ref.h"

// Stands between one feature's window and the rest of the game. It owns the window; it is no display object itself.
class IView : public Object {
public:
    virtual void relayout() {} // the window size has changed
    virtual void show() = 0;
    virtual void close() = 0;
    virtual void clear() = 0; // whenever the start screen is shown
};
