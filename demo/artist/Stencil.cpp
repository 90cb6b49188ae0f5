/*
 * Computes with shapes given as coverage per dot: softens them, measures distances to their edges,
 * makes them fatter or thinner and combines them. Each operation returns a new stencil and leaves
 * its operands alone. Positions are shared artwork coordinates, so stencils with different
 * rectangles can be combined directly. Blurring, depth and spreading first take a larger copy
 * through grown, since their results need room or an empty rim around the shape.
 */
#include "demo/artist/Stencil.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace {

// Averages each line over a window of 2 * reach + 1 dots and writes it as a column, so that two calls blur both ways.
void blurTurned(const std::vector<float>& from, std::vector<float>& to, int width, int height, int reach) {
    // Dividing by the full window even at the ends treats dots beyond the line as uncovered.
    const float share = 1.0f / float(2 * reach + 1);
    for (int y = 0; y < height; ++y) {
        const float* line = &from[size_t(y) * width];
        double sum = 0;
        // The window's sum is carried along, one dot entering and one leaving, so the cost does
        // not grow with reach.
        for (int x = 0; x <= std::min(reach, width - 1); ++x)
            sum += line[x];
        for (int x = 0; x < width; ++x) {
            to[size_t(x) * height + y] = float(sum) * share;
            if (x + reach + 1 < width)
                sum += line[x + reach + 1];
            if (x - reach >= 0)
                sum -= line[x - reach];
        }
    }
}

// The squared distances of one line: the lower envelope of parabolas that stand on every dot.
void nearest(const float* from, float* to, int count, int step, std::vector<int>& feet, std::vector<float>& borders) {
    // feet is a stack of the parabolas still in the envelope, and number k is the lowest between
    // borders[k] and borders[k + 1]. So feet needs room for count entries and borders for one
    // more. The result must go to another array, as from is read again at the end.
    int last = 0;
    feet[0] = 0;
    borders[0] = -std::numeric_limits<float>::max();
    borders[1] = std::numeric_limits<float>::max();
    for (int q = 1; q < count; ++q) {
        float border;
        do {
            const int p = feet[last];
            // Where the parabolas of p and q cross: with equal heights at 0 and 2 this is 4 / 4 =
            // 1, halfway. If it lies at or before the start of the last one's range, that one is
            // lowest nowhere and is dropped.
            border = (from[size_t(q) * step] + float(q) * float(q) - from[size_t(p) * step] - float(p) * float(p)) /
                     float(2 * q - 2 * p);
        } while (border <= borders[last] && --last >= 0);
        ++last;
        feet[last] = q;
        borders[last] = last == 0 ? -std::numeric_limits<float>::max() : border;
        borders[last + 1] = std::numeric_limits<float>::max();
    }
    last = 0;
    for (int q = 0; q < count; ++q) {
        while (borders[last + 1] < float(q))
            ++last;
        const float away = float(q - feet[last]);
        to[q] = away * away + from[size_t(feet[last]) * step];
    }
}

// How far each dot is from the nearest place that is not covered (or covered, of the outside).
std::vector<float> distances(const Stencil& shape, bool outside) {
    constexpr float FAR = 1e8f;
    std::vector<float> grid(shape.values.size());
    for (size_t i = 0; i < grid.size(); ++i) {
        const float value = outside ? 1 - shape.values[i] : shape.values[i];
        const float part = std::max(0.0f, value - 0.5f); // an edge dot says where in it the edge lies
        // Squared, as nearest expects: coverage 0.8 gives 0.3 * 0.3 = 0.09. FAR leaves a dot's
        // distance to be decided by others.
        grid[i] = value <= 0 ? 0 : value >= 1 ? FAR : part * part;
    }
    const int longest = std::max(shape.width, shape.height);
    std::vector<int> feet(longest + 1);
    std::vector<float> borders(longest + 2);
    std::vector<float> line(longest);
    // Columns first, then rows over their result: squared distances along the two directions add
    // up, so the root is taken only at the end.
    for (int x = 0; x < shape.width; ++x) {
        nearest(&grid[x], line.data(), shape.height, shape.width, feet, borders);
        for (int y = 0; y < shape.height; ++y)
            grid[size_t(y) * shape.width + x] = line[y];
    }
    for (int y = 0; y < shape.height; ++y) {
        float* row = &grid[size_t(y) * shape.width];
        nearest(row, line.data(), shape.width, 1, feet, borders);
        for (int x = 0; x < shape.width; ++x)
            row[x] = std::sqrt(line[x]);
    }
    return grid;
}

} // namespace

Stencil Stencil::grown(int dots) const {
    Stencil result(x - dots, y - dots, width + 2 * dots, height + 2 * dots);
    for (int line = y; line < y + height; ++line)
        std::copy_n(row(line) + x, width, result.row(line) + x);
    return result;
}

Stencil Stencil::moved(int right, int down) const {
    Stencil result = *this;
    result.x += right;
    result.y += down;
    return result;
}

// Three box blurs in each direction come close to a Gaussian one. Each spreads the shape by reach,
// hence the added room: radius 4 gives reach 2 and 7 more dots on each side. A radius below 1
// changes nothing.
Stencil Stencil::blurred(float radius) const {
    const int reach = int(std::lround(radius / 2));
    if (reach < 1 || values.empty())
        return *this;
    Stencil result = grown(3 * reach + 1);
    std::vector<float> turned(result.values.size());
    for (int pass = 0; pass < 3; ++pass) {
        blurTurned(result.values, turned, result.width, result.height, reach);
        blurTurned(turned, result.values, result.height, result.width, reach);
    }
    return result;
}

// The values are now distances in dots and may exceed 1.
Stencil Stencil::depth() const {
    if (values.empty())
        return *this;
    Stencil result = grown(1); // the rim of the part counts as an edge
    result.values = distances(result, false);
    return result;
}

Stencil Stencil::spread(float by) const {
    if (values.empty())
        return *this;
    Stencil result = grown(int(std::ceil(std::max(0.0f, by))) + 1);
    const std::vector<float> away = distances(result, by > 0);
    // With by = 2, a dot 1 away from a full one gets 1.5, cut to 1, one 2 away gets 0.5 and one 3
    // away gets 0. With by = -2, depths 1, 2 and 3 give 0, 0.5 and 1. The extra half keeps covered
    // dots full even when by is small.
    for (size_t i = 0; i < away.size(); ++i)
        result.values[i] = by > 0 ? std::clamp(by - away[i] + 0.5f + 0.5f * (result.values[i] >= 0.5f), 0.0f, 1.0f)
                                  : std::clamp(away[i] + by + 0.5f, 0.0f, 1.0f);
    return result;
}

Stencil Stencil::operator+(const Stencil& other) const {
    // An empty stencil lies at 0, 0 and would needlessly stretch the common rectangle to there.
    if (values.empty() || other.values.empty())
        return values.empty() ? other : *this;
    const int left = std::min(x, other.x), top = std::min(y, other.y);
    Stencil result(left, top, std::max(x + width, other.x + other.width) - left,
                   std::max(y + height, other.y + other.height) - top);
    // Adding instead of taking the larger closes seams: two edges that each cover half a dot give
    // a full one.
    for (int line = top; line < top + result.height; ++line)
        for (int column = left; column < left + result.width; ++column)
            result.row(line)[column] = std::min(1.0f, at(column, line) + other.at(column, line));
    return result;
}

// Keeps this stencil's rectangle, since nothing outside it can be covered by both.
Stencil Stencil::operator*(const Stencil& other) const {
    Stencil result = *this;
    for (int line = y; line < y + height; ++line)
        for (int column = x; column < x + width; ++column)
            result.row(line)[column] *= other.at(column, line);
    return result;
}

// Where the other covers 0.25 of a dot, 0.75 of this one's coverage remains; outside the other's
// rectangle nothing changes.
Stencil Stencil::operator-(const Stencil& other) const {
    Stencil result = *this;
    for (int line = y; line < y + height; ++line)
        for (int column = x; column < x + width; ++column)
            result.row(line)[column] *= 1 - other.at(column, line);
    return result;
}

// The values are not limited, so a factor above 1 can lift them over 1.
Stencil Stencil::operator*(float factor) const {
    Stencil result = *this;
    for (float& value : result.values)
        value *= factor;
    return result;
}
