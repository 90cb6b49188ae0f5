#pragma once
#include "game/features/practice/PracticeFigures.h"
#include "runtime/display/Sprite.h"
#include "runtime/time/Timer.h"

#include <cstdint>

class BaseTextField;

// Two lines, which count on by themselves: the experience that the practice has brought, and the time that is left.
class PracticeProgressOverlay : public Sprite {
public:
    PracticeProgressOverlay();

    void setFigures(const PracticeFigures& figures);
    void stop(); // the last figures stay

private:
    void refresh();

    const Ref<BaseTextField> exp_;
    const Ref<BaseTextField> time_;
    PracticeFigures figures_;
    int64_t end_ = 0; // in server seconds
    Timer second_{1000, 0, {this, &PracticeProgressOverlay::refresh}};
};
