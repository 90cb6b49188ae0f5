/*
 * Lights up the player's cell and the lines that lead on from it. Each play moves the whole sprite
 * to the given cell and makes the lines anew, while the border effect is loaded once and kept
 * until destroy. A play after that loads it again.
 */
#include "game/features/eudemon/hunt/EudemonHuntPathHighlighter.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/img/SkinBitmap.h"
#include "game/features/eudemon/hunt/EudemonHuntGridCell.h"

namespace {

constexpr Point BORDER{42, 48};    // the middle of the light
constexpr double LINE_LENGTH = 22; // a little more than from one cell to the next
constexpr double SPACE = 10;       // from the cell to the middle of a line

} // namespace

void EudemonHuntPathHighlighter::play(const EudemonHuntGridCell& cell, const std::vector<int>& neighbours) {
    setPosition(cell.position());
    add(lines_);
    lines_->removeAll();
    const double size = cell.width();
    for (const int neighbour : neighbours) {
        const int step = neighbour - cell.index;
        const auto line = make<SkinBitmap>("eudemon_lightGridLine");
        line->setWidth(LINE_LENGTH);
        const auto middle = make<Sprite>(); // about which it turns
        line->setPosition(-line->width() / 2, -line->height() / 2);
        middle->add(line);
        // Positions count from the cell's corner, where this sprite stands, and the cell is taken
        // as square. With a size of 90 the way to the right is lit at x 100, the one to the left
        // at -10, both at y 45.
        if (step == 1 || step == -1) {
            middle->setPosition(step > 0 ? size + SPACE : -SPACE, size / 2);
        } else {
            middle->setRotation(90);
            middle->setPosition(size / 2, step > 0 ? size + SPACE : -SPACE);
        }
        lines_->add(middle);
    }
    if (border_)
        return;
    border_ = Effect::fetch();
    border_->load(ResourcePaths::EUDEMON_HUNTBORDER);
    border_->setPosition(BORDER);
    add(border_);
}

void EudemonHuntPathHighlighter::destroy() {
    lines_->removeAll();
    // The member is emptied along with the destruction, so that the next play sees that it needs a
    // new border.
    if (const Ref<Effect> border = std::exchange(border_, nullptr))
        border->destroy();
}
