#pragma once
#include "runtime/display/Geometry.h"

#include <cstdint>
#include <vector>

// A rectangle of whole pixels.
struct Area {
    int left = 0;
    int top = 0;
    int right = 0;
    int bottom = 0;

    bool operator==(const Area&) const = default;
    static Area around(const Rect& rect);  // all pixels that the rectangle touches
    static Area nearest(const Rect& rect); // its edges moved to the nearest pixel
    static Area everything();
    Rect rect() const { return {double(left), double(top), double(width()), double(height())}; }

    int width() const { return right - left; }
    int height() const { return bottom - top; }
    int64_t size() const { return int64_t(width()) * height(); }
    bool isEmpty() const { return left >= right || top >= bottom; }
    bool contains(const Area& other) const {
        return left <= other.left && top <= other.top && right >= other.right && bottom >= other.bottom;
    }
    bool intersects(const Area& other) const { return !intersected(other).isEmpty(); }
    Area joined(const Area& other) const;      // an empty one adds nothing
    Area intersected(const Area& other) const; // {} when they do not meet
    Area moved(int dx, int dy) const { return {left + dx, top + dy, right + dx, bottom + dy}; }
    Area grown(int by) const { return isEmpty() ? Area{} : Area{left - by, top - by, right + by, bottom + by}; }
};

// What has to be painted again: a few rectangles. Those that lie close together become one as soon as that is cheaper
// to paint than both.
class Damage {
public:
    void add(Area area);
    void clear() { areas_.clear(); }
    bool isEmpty() const { return areas_.empty(); }
    const std::vector<Area>& areas() const { return areas_; }

private:
    std::vector<Area> areas_;
};
