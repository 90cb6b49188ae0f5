/*
 * Counts frames and shows the result, with memory and stage figures, as coloured text on a dark
 * ground. While it runs, the loop calls in once a frame: the frame time is renewed each time, the
 * slower figures about once a second, and then the whole text is built anew. The figures wait as
 * strings in one array, in the same order as the table of labels.
 */
#include "core/log/FpsMemoryMeter.h"

#include "core/utils/Html.h"
#include "runtime/app/Loop.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/base/Numbers.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <cmath>
#include <cstdio>
#include <numeric>

namespace {

constexpr size_t MINUTE = 60;

std::string megabytes(int64_t bytes) {
    char text[32];
    std::snprintf(text, sizeof text, "%.3f", double(bytes) / 1'048'576);
    return text;
}

std::string sizes(double content, double stage) {
    return numberText(std::round(content)) + " / " + numberText(stage);
}

// Counts all descendants but not the container itself: two children, one of them a sprite with
// three of its own, give 5.
int countChildren(const Sprite& container) {
    int count = container.childCount();
    for (const Ref<DisplayObject>& child : container.children())
        if (const Sprite* inner = dynamic_cast<const Sprite*>(child.get()))
            count += countChildren(*inner);
    return count;
}

// The lines of the text, each with the title above it where it has one.
struct Row {
    const char* label;
    const char* title = nullptr;
};
constexpr Row ROWS[] = {{"FPS: ", "FPS MONITOR"},
                        {"Minute average: "},
                        {"ms per frame: "},
                        {"Direct: ", "MEMORY MONITOR"},
                        {"Max direct: "},
                        {"Total: "},
                        {"Garbage: "},
                        {"Width: ", "STAGE MONITOR"},
                        {"Height: "},
                        {"Children: "}};

} // namespace

FpsMemoryMeter::FpsMemoryMeter() : text_(make<TextField>()) {
    // This checks only the number of rows. Their order has to follow the enum by hand, since one
    // index serves both.
    static_assert(std::size(ROWS) == LINES);
    values_.fill("-");
    text_->setDefaultFormat({.font = "arial", .size = 9});
    text_->setMultiline(true);
    text_->setAutoSize(TextField::AutoSize::LEFT);
    text_->setTakesPointer(false);
    text_->setAlpha(0.8);
    add(text_);
    writeText();
}

void FpsMemoryMeter::setRunning(bool running) {
    const Callback<void()> frame = {this, &FpsMemoryMeter::onFrame};
    if (running)
        Loop::frame().add(frame);
    else
        Loop::frame().remove(frame);
}

void FpsMemoryMeter::onFrame() {
    const int now = toInt(Clock::milliseconds());
    // The frame that closes a second is counted in the next one, since the count is taken and
    // reset before it is raised.
    if (now - lastSecond_ > 1000)
        measureSecond(now);
    ++frames_;
    values_[FRAME_TIME] = std::to_string(now - lastFrame_);
    lastFrame_ = now;
    writeText();
}

void FpsMemoryMeter::measureSecond(int now) {
    history_.push_back(frames_);
    if (history_.size() > MINUTE)
        history_.pop_front();
    const int sum = std::accumulate(history_.begin(), history_.end(), 0);
    // Divides by the seconds held so far, not by 60: counts of 30, 28 and 29 give 87 / 3 = 29.
    values_[MINUTE_AVERAGE] = numberText(std::round(double(sum) / double(history_.size())));

    const MemoryUse memory = MemoryUse::now();
    maxDirect_ = std::max(maxDirect_, memory.used);
    values_[DIRECT] = megabytes(memory.used);
    values_[MAX_DIRECT] = megabytes(maxDirect_);
    values_[TOTAL] = megabytes(memory.total);
    values_[GARBAGE] = megabytes(memory.unused);

    // Off the stage these rows, the frame rate among them, keep their last text.
    if (const Stage* on = stage()) {
        values_[FPS] = std::to_string(frames_) + " / " + numberText(std::round(1000 / Loop::FRAME));
        values_[WIDTH] = sizes(on->width(), on->stageWidth());
        values_[HEIGHT] = sizes(on->height(), on->stageHeight());
        values_[CHILDREN] = std::to_string(countChildren(*on));
    }
    frames_ = 0;
    lastSecond_ = now;
}

void FpsMemoryMeter::writeText() {
    std::string text;
    for (int i = 0; i < LINES; ++i) {
        if (ROWS[i].title)
            text += (i > 0 ? "<br>" : "") + Html::coloured(ROWS[i].title, 0xFFAA00);
        text += "<br>" + Html::coloured(ROWS[i].label, 0xCCCCCC) + Html::coloured(values_[i], 0xFFFFFF);
    }
    text_->setMarkup(text);
    // Has to follow the new markup, since the ground takes its size from the field.
    drawing().clear().fill(0x000000, 0.8).rect({0, 0, text_->width(), text_->height()});
}
