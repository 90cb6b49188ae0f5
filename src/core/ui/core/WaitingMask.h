#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "runtime/display/Sprite.h"

#include <string>
#include <vector>

class BaseTextField;

// Darkens the window and takes all taps while the server is asked. The letters of its text hop one after the other.
class WaitingMask : public Sprite, public IMouseBlocker {
public:
    WaitingMask();

    void info(const std::string& text);
    void close();

private:
    void hop(int now);

    const Ref<Sprite> content_ = make<Sprite>();
    std::vector<Ref<BaseTextField>> letterFields_;
    size_t curIndex_ = 0; // number of the letter that hops next
    int lastTime_ = 0;
};
