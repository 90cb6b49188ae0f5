#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

// The way to the login of an operator's own kit.
class PlatformLoginButtonScreen : public Sprite {
public:
    PlatformLoginButtonScreen();

    Callback<void()> loginCallback;
};
