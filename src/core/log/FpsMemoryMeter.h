#pragma once
#include "runtime/display/Sprite.h"
#include "runtime/display/TextField.h"

#include <array>
#include <deque>

// Shows how smoothly the client runs and how much memory it takes. It measures only while it runs.
class FpsMemoryMeter : public Sprite {
public:
    FpsMemoryMeter();

    void setRunning(bool running);

private:
    enum Line { FPS, MINUTE_AVERAGE, FRAME_TIME, DIRECT, MAX_DIRECT, TOTAL, GARBAGE, WIDTH, HEIGHT, CHILDREN, LINES };

    void onFrame();
    void measureSecond(int now);
    void writeText();

    Ref<TextField> text_;
    std::array<std::string, LINES> values_;
    std::deque<int> history_; // the frames of each second of the last minute
    int frames_ = 0;          // of the running second
    int lastSecond_ = 0;      // when it began, in milliseconds
    int lastFrame_ = 0;
    int64_t maxDirect_ = 0;
};
