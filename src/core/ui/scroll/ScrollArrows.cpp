/*
 * Puts two looping arrow effects on a sprite, one before and one after a view, both hidden at
 * first. place() sets them around a view and can be called again for a new size, while update()
 * only acts on an arrow whose visibility really changes.
 */
#include "core/ui/scroll/ScrollArrows.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"

namespace {

Ref<Effect> createArrow(Sprite& on, double rotation) {
    const Ref<Effect> arrow = Effect::fetch();
    arrow->loopCount = FrameAnimation::LOOP_INFINITER;
    arrow->setVisible(false); // until there is more
    arrow->setRotation(rotation);
    on.add(arrow);
    return arrow;
}

// The early return lets callers report in every frame: an arrow that already plays is not loaded
// again and does not start over.
void show(Effect& arrow, bool visible) {
    if (visible == arrow.visible())
        return;
    arrow.setVisible(visible);
    if (!visible)
        return arrow.stop();
    arrow.load(ResourcePaths::SCROLL_ARROW);
    arrow.play();
}

} // namespace

// The picture points down.
ScrollArrows::ScrollArrows(Sprite& on, bool horizontal)
    : horizontal_(horizontal), backArrow_(createArrow(on, horizontal ? 90 : 180)),
      forwardArrow_(createArrow(on, horizontal ? -90 : 0)) {}

ScrollArrows::~ScrollArrows() {
    backArrow_->destroy();
    forwardArrow_->destroy();
}

void ScrollArrows::place(double width, double height, double distance) {
    for (const Ref<Effect>& arrow : {backArrow_, forwardArrow_})
        arrow->setScale(distance < 0 ? 0.6 : 1); // small within the view, where other things are
    const Point middle{width / 2, height / 2};
    // A vertical view of 200 by 100 with a distance of 20 puts the arrows at (100, -20) and (100,
    // 120).
    backArrow_->setPosition(horizontal_ ? Point{-distance, middle.y} : Point{middle.x, -distance});
    forwardArrow_->setPosition(horizontal_ ? Point{width + distance, middle.y} : Point{middle.x, height + distance});
}

void ScrollArrows::update(bool back, bool forward) {
    show(*backArrow_, back);
    show(*forwardArrow_, forward);
}
