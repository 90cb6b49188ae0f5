#include "game/features/chat/ChatPreviewStrip.h"

#include "core/ui/emote/EmoteTextField.h"

#include <algorithm>

namespace {

constexpr double SCALE = 0.7; // so that the last three short lines can be read
constexpr double GAP = 5;     // between them, in unscaled letters
constexpr double MARGIN = 4;

} // namespace

ChatPreviewStrip::ChatPreviewStrip() {
    drawGround(H);
    setClip(Rect{0, 0, W, H});
    setChildrenTakePointer(false);
    for (Ref<EmoteTextField>& line : lines_) {
        line = make<EmoteTextField>(-1, 0xFFFFFF, int((W - 2 * MARGIN) / SCALE));
        line->setScale(SCALE);
        line->setX(MARGIN);
    }
}

// It takes taps on its whole size, but only what lies behind letters is dark.
void ChatPreviewStrip::drawGround(double top) {
    drawing().clear().fill(0x000000, 0).rect({0, 0, W, H});
    drawing().fill(0x000000, 0.8).roundRect({0, top, W, H - top}, 3);
}

void ChatPreviewStrip::showLine(const std::string& line) {
    std::rotate(lines_.begin(), lines_.begin() + 1, lines_.end());
    lines_.back()->setHtmlText(line);
    add(lines_.back());
    double y = H, top = H;
    for (size_t i = lines_.size(); i-- > 0;) {
        y -= (lines_[i]->textHeight() + GAP) * SCALE;
        lines_[i]->setY(y);
        lines_[i]->setVisible(y >= 0 || lines_[i] == lines_.back()); // none is cut, but a long last one
        if (lines_[i]->visible() && lines_[i]->parent())
            top = std::max(0.0, y - MARGIN);
    }
    drawGround(top);
}

void ChatPreviewStrip::clear() {
    for (const Ref<EmoteTextField>& line : lines_) {
        line->clear();
        line->removeFromParent();
    }
    drawGround(H);
}
