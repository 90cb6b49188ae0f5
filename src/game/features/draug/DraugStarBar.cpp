/*
 * Draws up to three star images side by side into one bitmap, made on the first update and reused
 * afterwards.
 */
#include "game/features/draug/DraugStarBar.h"

#include "core/res/ResourceStore.h"

#include <algorithm>

namespace {

constexpr int SIZE = 18; // of a star

} // namespace

void DraugStarBar::update(int count) {
    if (!picture())
        setPicture(make<Picture>(MAXSTAR * SIZE, SIZE));
    picture()->fill(picture()->area(), 0);
    const Ref<Picture> star = ResourceStore::getImgData("draug_star");
    // A count of 5 draws three stars; zero, a negative count or a null image leaves the bar empty.
    for (int i = 0; star && i < std::min(count, MAXSTAR); ++i)
        picture()->copy(*star, star->area(), {double(i * SIZE), 0});
}
