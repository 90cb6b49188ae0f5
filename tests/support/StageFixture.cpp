/*
 * Sets up the global window, clock and frame loop around a stage, and undoes this in reverse
 * order. Gestures are built from press, move and release, with time passing through Loop::advance
 * in between.
 */
#include "tests/support/StageFixture.h"

#include "core/mvc/NotificationBus.h"
#include "core/ui/core/StageLayers.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Clock.h"

namespace {

void setWindow(Stage* stage, int width, int height) {
    StageLayers::stage = stage;
    StageLayers::WIN_WIDTH = StageLayers::FULL_WIDTH = width;
    StageLayers::WIN_HEIGHT = StageLayers::FULL_HEIGHT = height;
    StageLayers::OFFSET_W = StageLayers::OFFSET_H = 0;
}

} // namespace

StageFixture::StageFixture(int width, int height) : stage(make<Stage>(width, height)) {
    Clock::hold();
    setWindow(stage, width, height);
    Loop::frame().add(&NotificationBus::enterFrameHandler);
}

StageFixture::~StageFixture() {
    Loop::frame().remove(&NotificationBus::enterFrameHandler);
    setWindow(nullptr, StageLayers::WIN_WIDTH_MIN, StageLayers::WIN_HEIGHT_MIN);
    Clock::release();
}

void StageFixture::tap(Point at, double heldMilliseconds) {
    press(at);
    pass(heldMilliseconds);
    release(at);
}

void StageFixture::drag(Point from, Point to, int frames) {
    press(from);
    for (int i = 1; i <= frames; ++i) {
        // The parameter hides the method of the same name, hence this. A drag from x 0 to 100 in 5
        // frames moves to 20, 40, 60, 80 and 100, so the last move already reaches the release
        // point.
        this->frames();
        move(from + (to - from) * (double(i) / frames));
    }
    release(to);
}

void StageFixture::frames(int count) {
    pass(count * Loop::FRAME);
}

void StageFixture::pass(double milliseconds) {
    Loop::advance(milliseconds);
}
