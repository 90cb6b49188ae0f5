#include "runtime/display/Damage.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr int FARTHEST = 1 << 24;
constexpr size_t MOST_AREAS = 12;
constexpr int64_t COST_OF_AN_AREA = 4096; // what one more rectangle costs, in painted pixels

int whole(double edge) {
    return static_cast<int>(std::fmin(std::fmax(edge, -FARTHEST), FARTHEST));
}

// How many more pixels are painted when two areas become one.
int64_t waste(const Area& a, const Area& b) {
    return a.joined(b).size() - a.size() - b.size();
}

} // namespace

Area Area::around(const Rect& rect) {
    if (rect.isEmpty())
        return {};
    return {whole(std::floor(rect.x)), whole(std::floor(rect.y)), whole(std::ceil(rect.right())),
            whole(std::ceil(rect.bottom()))};
}

Area Area::nearest(const Rect& rect) {
    // Halves go up on both sides of 0, also those that a sum has made a little smaller.
    const auto round = [](double edge) { return whole(std::floor(edge + 0.501)); };
    return {round(rect.x), round(rect.y), round(rect.right()), round(rect.bottom())};
}

Area Area::everything() {
    return {-FARTHEST, -FARTHEST, FARTHEST, FARTHEST};
}

Area Area::joined(const Area& other) const {
    if (isEmpty())
        return other;
    if (other.isEmpty())
        return *this;
    return {std::min(left, other.left), std::min(top, other.top), std::max(right, other.right),
            std::max(bottom, other.bottom)};
}

Area Area::intersected(const Area& other) const {
    const Area common{std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
                      std::min(bottom, other.bottom)};
    return common.isEmpty() ? Area{} : common;
}

void Damage::add(Area area) {
    if (area.isEmpty())
        return;
    for (size_t i = 0; i < areas_.size();) {
        if (areas_[i].contains(area))
            return;
        const bool full = areas_.size() == MOST_AREAS && i + 1 == areas_.size();
        if (!full && waste(areas_[i], area) > COST_OF_AN_AREA) {
            ++i;
            continue;
        }
        if (full) // none of them lies close: take the one that wastes least
            i = size_t(std::min_element(areas_.begin(), areas_.end(),
                                        [&](const Area& a, const Area& b) { return waste(a, area) < waste(b, area); }) -
                       areas_.begin());
        area = areas_[i].joined(area);
        areas_.erase(areas_.begin() + int(i));
        i = 0; // the larger one may now lie close to others
    }
    areas_.push_back(area);
}
