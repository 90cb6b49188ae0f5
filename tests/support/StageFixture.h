#pragma once
#include "runtime/display/Stage.h"

#include <gtest/gtest.h>

// A stage without a window, for tests of whatever is shown and touched. The clock is held, and the frame loop of the
// notification bus runs with it.
//
//   class ButtonTest : public StageFixture {};
//
//   TEST_F(ButtonTest, ...) {
//       stage->add(button);
//       button->click = {this, [&] { ++clicks; }};    // the callback ends with the test
//       tap({40, 30});
//       pass(300);
//   }
class StageFixture : public testing::Test, public Object {
protected:
    explicit StageFixture(int width = 960, int height = 640); // the window, in design units
    ~StageFixture() override;

    void press(Point at) { stage->press(at); }
    void move(Point to) { stage->move(to); }
    void release(Point at) { stage->release(at); }
    void tap(Point at, double heldMilliseconds = 0);
    void drag(Point from, Point to, int frames = 5); // the pointer moves with each of them

    void frames(int count = 1);
    void pass(double milliseconds); // frame by frame

    const Ref<Stage> stage;
};
