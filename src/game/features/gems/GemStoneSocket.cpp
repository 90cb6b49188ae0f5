/*
 * Shows a grey stone or a coloured one with an effect running over it. `setActive` changes the
 * picture and starts the effect, and `stop` ends the effect but leaves the picture.
 */
#include "game/features/gems/GemStoneSocket.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/ui/img/SkinBitmap.h"

namespace {

constexpr Point EFFECT_PLACE{22, 17};

// Indexed by the colour itself, so it needs an entry for each grade from 0 to 4.
const char* const EFFECTS[] = {ResourcePaths::GEMSTONE_INLAY_EFFECT1, ResourcePaths::GEMSTONE_INLAY_EFFECT2,
                               ResourcePaths::GEMSTONE_INLAY_EFFECT3, ResourcePaths::GEMSTONE_INLAY_EFFECT4,
                               ResourcePaths::GEMSTONE_INLAY_EFFECT5};

} // namespace

GemStoneSocket::GemStoneSocket(int socketColor) : color(socketColor), stone_(make<SkinBitmap>("gem_grayStone")) {
    add(stone_);
}

void GemStoneSocket::setActive(bool active) {
    // Picture names count from 1: colour 0 uses "gem_inlay1".
    stone_->setBg(active ? "gem_inlay" + std::to_string(color + 1) : "gem_grayStone");
    if (!active)
        return stop();
    // A mark that already shines keeps its effect, so repeated calls neither restart nor double
    // it.
    if (effect_)
        return;
    effect_ = Effect::fetch();
    effect_->setPosition(EFFECT_PLACE);
    effect_->load(EFFECTS[color]);
    add(effect_);
}

void GemStoneSocket::stop() {
    // The member is emptied before the effect is destroyed, so a second `stop` finds nothing to
    // do.
    if (const Ref<Effect> shown = std::exchange(effect_, nullptr))
        shown->destroy();
}
