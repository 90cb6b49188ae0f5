/*
 * Plays a beauty's animation and, for a greeting, the flowers over it. A new beauty and destroy
 * both end flowers that still fall.
 */
#include "game/features/beauty/BeautyStageFigure.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "game/features/beauty/BeautyRecords.h"
#include "game/features/scene/BeautyFollowerClip.h"

BeautyStageFigure::BeautyStageFigure() : figure_(make<BeautyFollowerClip>()) {}

void BeautyStageFigure::setData(const BeautyRecord& beauty) {
    endFlowers();
    add(figure_);
    if (figure_->load(beauty.body))
        figure_->playOnce();
}

void BeautyStageFigure::greet() {
    // A further greeting during the effect repeats only her movement. The callback at the end
    // clears the field, so flowers can start again.
    if (!flowers_)
        flowers_ = Effect::play(*this, ResourcePaths::BEAUTY_FLOWER, {}, {this, [this] { flowers_ = nullptr; }});
    figure_->playOnce(FrameAnimation::ATTACT);
}

void BeautyStageFigure::destroy() {
    endFlowers();
    figure_->destroy();
}

void BeautyStageFigure::endFlowers() {
    // The field is emptied first, so it never refers to a destroyed effect.
    if (const Ref<Effect> flowers = std::exchange(flowers_, nullptr))
        flowers->destroy();
}
