/*
 * Draws a row of named pictures into one new picture and shows that. setNumber() turns a number
 * into names and hands them to setPictures(), which rebuilds the picture when the names have
 * changed.
 */
#include "game/widgets/DigitNumber.h"

#include "core/res/ResourceStore.h"

#include <cmath>

void DigitNumber::setNumber(int64_t number, const std::string& sign) {
    std::vector<std::string> names;
    if (!sign.empty())
        names.push_back(sign);
    // The minus is dropped here, not by negating, so even the lowest int64_t works.
    for (const char character : std::to_string(number))
        if (character != '-')
            names.push_back(family_ + character);
    setPictures(names);
}

void DigitNumber::setPictures(const std::vector<std::string>& names) {
    if (names == names_)
        return;
    names_ = names;
    struct Placed {
        Ref<Picture> picture;
        double x;
    };
    std::vector<Placed> placed;
    double x = 0;
    Point size;
    for (const std::string& name : names) {
        const Ref<Picture> picture = ResourceStore::getImgData(name);
        if (picture) {
            placed.push_back({picture, x});
            size = {std::max(size.x, x + picture->width()), std::max(size.y, double(picture->height()))};
        }
        // A missing picture still takes its place with a fixed step, but none otherwise. Step 30
        // puts three digits at 0, 30 and 60.
        x += spacing_.step != 0 ? spacing_.step : picture ? picture->width() + spacing_.gap : 0;
    }
    if (placed.empty())
        return setPicture(nullptr);
    const Ref<Picture> number = make<Picture>(int(std::ceil(size.x)), int(size.y));
    for (const Placed& digit : placed)
        number->copy(*digit.picture, digit.picture->area(), {digit.x, 0}, true);
    setPicture(number);
}
