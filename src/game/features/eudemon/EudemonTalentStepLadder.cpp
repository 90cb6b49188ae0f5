/*
 * Builds the steps once in the constructor; update then only exchanges pictures for the sky, the
 * direction and the one lit step. The sixteen steps of a layer share eight places, as the way down
 * uses the same ones in reverse.
 */
#include "game/features/eudemon/EudemonTalentStepLadder.h"

#include "core/ui/img/SkinBitmap.h"

EudemonTalentStepLadder::EudemonTalentStepLadder() : sky_(make<SkinBitmap>()), direction_(make<SkinBitmap>()) {
    add(sky_);
    const auto put = [this](const Ref<SkinBitmap>& part, const std::string& style, int place) {
        part->setStyleName(style + std::to_string(place));
        // The shift is added to the position read after the style is set, so the style has to come
        // first.
        part->setPosition(part->x() + 70, part->y() + (place < STEP_MAX ? 50 : 15));
        add(part);
    };
    for (int place = 1; place <= STEP_MAX; ++place) {
        const auto step = make<SkinBitmap>("eudemon_step");
        put(step, "eudemon_step_", place);
        if (place % 2 == 0) { // the steps wind to and fro
            step->setX(step->x() + step->width());
            step->setScaleX(-step->scaleX());
        }
        steps_[size_t(place) - 1] = step;
        put(make<SkinBitmap>("eudemon_step" + std::to_string(place)), "eudemon_step_text_", place);
    }
    add(direction_);
}

void EudemonTalentStepLadder::update(int skyLayer, int step) {
    sky_->setBg("eudemon_sky" + std::to_string(skyLayer));
    sky_->setStyleName("eudemon_skyImg");
    direction_->setBg(climbs(step) ? "eudemon_up" : "eudemon_down");
    direction_->setStyleName("eudemon_dirImg");
    // Step 11 lights place 17 - 11 = 6. Steps 8 and 9 both light place 8, and only the direction
    // tells them apart.
    for (int place = 1; place <= STEP_MAX; ++place)
        steps_[size_t(place) - 1]->setBg(place == placeOf(step) ? "eudemon_step_light" : "eudemon_step");
}
