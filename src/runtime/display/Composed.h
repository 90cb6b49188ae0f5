#pragma once
#include "runtime/display/Damage.h"
#include "runtime/display/Filter.h"

#include <list>

struct _cairo_surface;

// The picture that is made of an object before it is shown, because it has filters, other colours or a blend of its
// own. It is kept until something in the object changes; moving the object needs no new one.
//
// Its pixels are counted from the object's origin. All such pictures together have a limit: those that were not painted
// for the longest time lose their pixels first.
class Composed {
public:
    static constexpr int64_t MOST_PIXELS = 8 << 20;

    Composed();
    ~Composed();
    Composed(const Composed&) = delete;
    Composed& operator=(const Composed&) = delete;

    // What it is made of.
    Matrix shape{0, 0, 0, 0, 0, 0}; // how the object is scaled and turned
    Area area;                      // what it covers, with the reach of its filters
    Filters filters;
    ColorTransform color;
    bool stale = true; // the pixels are older than that

    // Takes over finished pixels that begin in the corner of `area`, without the transparent ones around them.
    void keep(_cairo_surface* finished);
    _cairo_surface* surface();                       // for painting it now; nothing when nothing can be seen
    const Area& covered() const { return covered_; } // where its pixels lie

private:
    void forget();

    std::list<Composed*>::iterator recent_; // the place among all of them
    Area covered_;
    std::vector<uint32_t> pixels_;
    _cairo_surface* surface_ = nullptr;
};
