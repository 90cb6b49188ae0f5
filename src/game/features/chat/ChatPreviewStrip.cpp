#include "game/features/chat/ChatPreviewStrip.h"

#include "core/ui/emote/EmoteTextField.h"

#include <algorithm>

namespace {

constexpr double SCALE = 0.7; // leaves room for three short lines
constexpr double GAP = 5;     // between two lines, before they are scaled
constexpr double MARGIN = 4;

} // namespace

ChatPreviewStrip::ChatPreviewStrip() {
    drawing().fill(0x000000, 0.8).roundRect({0, 0, W, H}, 3);
    setClip(Rect{0, 0, W, H});
    setChildrenTakePointer(false);
    for (Ref<EmoteTextField>& line : lines_) {
        line = make<EmoteTextField>(-1, 0xFFFFFF, int((W - 2 * MARGIN) / SCALE));
        line->setScale(SCALE);
        line->setX(MARGIN);
    }
}

void ChatPreviewStrip::showLine(const std::string& line) {
    std::rotate(lines_.begin(), lines_.begin() + 1, lines_.end());
    lines_.back()->setHtmlText(line);
    add(lines_.back());
    double y = H;
    for (size_t i = lines_.size(); i-- > 0;) {
        y -= (lines_[i]->textHeight() + GAP) * SCALE;
        lines_[i]->setY(y);
        lines_[i]->setVisible(y >= 0 || lines_[i] == lines_.back()); // only the last line may be cut, when it is long
    }
}

void ChatPreviewStrip::clear() {
    for (const Ref<EmoteTextField>& line : lines_) {
        line->clear();
        line->removeFromParent();
    }
}
