/*
 * Types a text by showing a longer part of it from frame to frame. fitText() first lays out the
 * whole text to learn where its lines break, then empties the field and lets type() run each frame
 * until finishTyping() puts in the original text.
 */
#include "core/ui/txt/TypewriterText.h"

#include "core/mvc/NotificationBus.h"
#include "runtime/base/Text.h"
#include "runtime/time/Clock.h"

namespace {

constexpr double PAUSE = 50; // milliseconds between two letters, at least

} // namespace

void TypewriterText::fitText(const std::string& text) {
    setWordWrap(true);
    setMultiline(true);
    setText(text);
    text_ = text;
    typed_ = lineText(0);
    for (int line = 1; line < lineCount(); ++line)
        typed_ += '\n' + lineText(line);
    setText("");
    shown_ = 0;
    lastTime_ = Clock::milliseconds();
    typingDone = false;
    NotificationBus::addToFrameProcessList({this, &TypewriterText::type});
}

void TypewriterText::type(int now) {
    // When `typed_` is empty, the first frame already finishes.
    if (shown_ >= textLength(typed_))
        return finishTyping();
    // At most one letter comes per frame, and after a slow frame nothing is caught up.
    if (now - lastTime_ <= PAUSE)
        return;
    lastTime_ = now;
    show(textPart(typed_, 0, ++shown_));
}

void TypewriterText::show(const std::string& part) {
    setText(part);
    setHeight(textHeight() + 6);
}

void TypewriterText::stop() {
    NotificationBus::removeFromFrameProcessList({this, &TypewriterText::type});
}

void TypewriterText::finishTyping() {
    stop();
    show(text_);
    typingDone = true;
}

void TypewriterText::clear() {
    stop();
    text_.clear();
    setText("");
    typingDone = false;
}
