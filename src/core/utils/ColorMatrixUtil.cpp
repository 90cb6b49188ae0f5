/*
 * Turns an amount into a colour matrix and sets it as the only filter of an object. Each
 * adjustment yields the three colour rows; concat() completes them and multiplies them into the
 * working matrix, whose first rows are copied to the filter. This matrix is shared by all callers,
 * so adjust() resets it first and adjustments do not add up.
 */
#include "core/utils/ColorMatrixUtil.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

using Rows = std::vector<double>;

const Rows IDENTITY = {1, 0, 0, 0, 0, //
                       0, 1, 0, 0, 0, //
                       0, 0, 1, 0, 0, //
                       0, 0, 0, 1, 0, //
                       0, 0, 0, 0, 1};
Rows working = IDENTITY;

// Each colour times `factor` plus `offset`.
Rows evenly(double factor, double offset) {
    return {factor, 0,      0,      0, offset, //
            0,      factor, 0,      0, offset, //
            0,      0,      factor, 0, offset};
}

Rows saturation(double amount) {
    // Negative amounts go down to s = 0, which is grey; positive ones count three times, so 50
    // gives 2.5 and 100 gives 4. The weights add up to 1, and so does each row, which leaves greys
    // as they are.
    const double s = 1 + amount / 100 * (amount > 0 ? 3 : 1);
    const double r = 0.3086 * (1 - s), g = 0.6094 * (1 - s), b = 0.082 * (1 - s);
    return {r + s, g,     b,     0, 0, //
            r,     g + s, b,     0, 0, //
            r,     g,     b + s, 0, 0};
}

Rows brightness(double amount) {
    return evenly(1, amount);
}

// How much a positive amount strengthens the contrast: slowly at first.
double contrastFactor(double amount) {
    constexpr Point BENDS[] = {{0, 0}, {50, 1}, {67, 2}, {100, 10}};
    const Point* end = BENDS + 1;
    // Finds the piece of the curve that holds the amount. It must not exceed 100, or the search
    // would leave the table; adjust() sees to that. For 25 the result is 0.5, halfway between the
    // first two bends.
    while (amount > end->x)
        ++end;
    return std::lerp(end[-1].y, end->y, (amount - end[-1].x) / (end->x - end[-1].x));
}

Rows contrast(double amount) {
    // An amount of 50 gives c = 254, so a factor of 2 and an offset of -63.5; -50 gives c = 63.5,
    // a factor of 0.5 and an offset of 31.75.
    const double c = 127 + 127 * (amount < 0 ? amount / 100 : contrastFactor(amount));
    return evenly(c / 127, (127 - c) / 2);
}

// As SVG's hueRotate.
Rows hue(double degrees) {
    // At 0 degrees this is the identity. Each row adds up to 1 at any angle, so greys keep their
    // colour.
    const double c = std::cos(degrees * std::numbers::pi / 180);
    const double s = std::sin(degrees * std::numbers::pi / 180);
    return {0.213 + c * 0.787 - s * 0.213, 0.715 - c * 0.715 - s * 0.715, 0.072 - c * 0.072 + s * 0.928, 0, 0, //
            0.213 - c * 0.213 + s * 0.143, 0.715 + c * 0.285 + s * 0.140, 0.072 - c * 0.072 - s * 0.283, 0, 0, //
            0.213 - c * 0.213 - s * 0.787, 0.715 - c * 0.715 + s * 0.715, 0.072 + c * 0.928 + s * 0.072, 0, 0};
}

void adjust(DisplayObject* object, Rows (*adjustment)(double), double amount, double limit, bool on) {
    if (!on) {
        if (object)
            object->setFilters({});
        return;
    }
    ColorMatrixUtil::reset();
    amount = std::clamp(amount, -limit, limit);
    // The filters that the object has stay, but the working matrix is the identity by now.
    if (amount == 0 || std::isnan(amount))
        return;
    ColorMatrixUtil::concat(adjustment(amount));
    ColorMatrixFilter filter;
    std::copy_n(working.begin(), filter.matrix.size(), filter.matrix.begin());
    if (object)
        object->setFilters({filter});
}

} // namespace

void ColorMatrixUtil::adjustSaturation(DisplayObject* object, double amount, bool on) {
    adjust(object, saturation, amount, 100, on);
}

void ColorMatrixUtil::adjustBrightness(DisplayObject* object, double amount, bool on) {
    adjust(object, brightness, amount, 100, on);
}

void ColorMatrixUtil::adjustContrast(DisplayObject* object, double amount, bool on) {
    adjust(object, contrast, amount, 100, on);
}

void ColorMatrixUtil::adjustHue(DisplayObject* object, double degrees, bool on) {
    adjust(object, hue, degrees, 180, on);
}

void ColorMatrixUtil::concat(std::vector<double> matrix) {
    // Rows that were not given come from the identity: after 15 values, the last two rows are
    // filled in.
    const size_t given = std::min(matrix.size(), IDENTITY.size());
    matrix.resize(IDENTITY.size());
    std::copy(IDENTITY.begin() + static_cast<long>(given), IDENTITY.end(), matrix.begin() + static_cast<long>(given));
    // Needs a place of its own, since `working` is read until the last sum. The new matrix stands
    // on the right, so it acts on a colour before those joined earlier.
    Rows product(IDENTITY.size());
    for (size_t row = 0; row < 5; ++row)
        for (size_t column = 0; column < 5; ++column)
            for (size_t k = 0; k < 5; ++k)
                product[row * 5 + column] += working[row * 5 + k] * matrix[k * 5 + column];
    working = product;
}

void ColorMatrixUtil::reset() {
    working = IDENTITY;
}
