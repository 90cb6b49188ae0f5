#pragma once
#include "runtime/base/Ref.h"

// Keeps what the server last said about one feature, for the views that show it. One object of each class lives in the
// object pool for the whole run.
class IController : public Object {
public:
    virtual void init() {}  // once, right after the object was made
    virtual void clear() {} // the start screen is about to be shown: forget the last player
};
