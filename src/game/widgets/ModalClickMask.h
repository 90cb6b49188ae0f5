#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

// Darkens the whole window behind a popup, which adds it as its bottom-most child. A tap on it, which mostly closes the
// popup, reaches nothing below.
class ModalClickMask : public Sprite, public IMouseBlocker, public IClickable {
public:
    explicit ModalClickMask(const Callback<void()>& clicked);

    void onClick() override { clicked_(); }

private:
    const Callback<void()> clicked_;
};
