/*
 * Paints stars side by side into one picture, which setMaxStars() creates and update() fills.
 */
#include "core/ui/img/StarRating.h"

#include "core/res/ResourceStore.h"

#include <algorithm>

StarRating::StarRating(int places) {
    setMaxStars(places);
}

void StarRating::setStyleName(const std::string& name) {
    setPosition(ResourceStore::getStyle(name).place());
}

void StarRating::setMaxStars(int places) {
    setPicture(places > 0 ? make<Picture>(places * WIDTH, HEIGHT) : nullptr);
}

void StarRating::update(int count, int max) {
    if (!picture())
        return;
    if (max == 0)
        picture()->fill(picture()->area(), 0);
    // A row made for 5 stars is 215 wide, so update(3, 7) draws five, the first three of them lit.
    const int places = std::min(max, picture()->width() / WIDTH);
    for (int i = 0; i < places; ++i)
        if (const Ref<Picture> star = ResourceStore::getImgData(i < count ? LIGHTSTAR : BLACKSTAR))
            picture()->copy(*star, star->area(), {double(i * WIDTH), 0});
}
