/*
 * Builds a row of three stars and lets each fly into its place, shrinking and fading in, one after
 * the other. update() clears the row first, so it can be called again for another count.
 */
#include "game/features/battle/results/BattleStarRating.h"

#include "core/ani/Effect.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "runtime/time/Tween.h"

void BattleStarRating::update(int count, const Callback<void()>& landed) {
    constexpr int STARS = 3;
    constexpr double WIDTH = 90;
    removeAll();
    for (int i = 0; i < STARS; ++i) {
        const bool isLit = i < count;
        const Ref<Bitmap> star = ResourceStore::getImg(isLit ? "battle_star" : "battle_stargray");
        // A star without a picture is left out, and landed is not called for it.
        if (!star)
            continue;
        // The centre of the star at rest, taken before it is enlarged: a second star 80 wide has
        // it at 90 + 40 = 130.
        const Point middle{i * WIDTH + star->width() / 2, star->height() / 2};
        star->setX(-i * WIDTH);
        star->setAlpha(0);
        star->setScale(3);
        add(star);
        // The stars start after 0.4, 0.8 and 1.2 seconds and land 0.2 seconds later. The first
        // begins at x 0 and so only shrinks in place.
        Tween::to(star, 0.2)
            .delay((i + 1) * 0.4)
            .x(i * WIDTH)
            .alpha(1)
            .scale(1)
            .ease(Ease::inOut)
            .done({this, [this, isLit, middle, landed] {
                       if (isLit)
                           Effect::play(*this, ResourcePaths::UPGRADE, middle);
                       landed();
                   }});
    }
}
