/*
 * Keeps the finished pixels of composed objects within one shared budget. Each instance stands in
 * a global list, and asking for its `surface` moves it to the front. `keep` trims and copies new
 * pixels, then empties instances from the back while the total is above the limit.
 */
#include "runtime/display/Composed.h"

#include "runtime/display/Pixels.h"

namespace {

// All of them, the last painted first. Objects may still be destroyed when the program ends, so this never is.
std::list<Composed*>& all = *new std::list<Composed*>;
int64_t pixelsOfAll = 0;

} // namespace

Composed::Composed() : recent_(all.insert(all.begin(), this)) {}

Composed::~Composed() {
    forget();
    all.erase(recent_);
}

void Composed::forget() {
    // Counted from `covered_`, so this comes before that is cleared.
    pixelsOfAll -= covered_.size();
    covered_ = {};
    cairo_surface_destroy(surface_);
    surface_ = nullptr;
    stale = true;
}

cairo_surface_t* Composed::surface() {
    all.splice(all.begin(), all, recent_);
    return surface_;
}

void Composed::keep(cairo_surface_t* finished) {
    forget();
    // After `forget`, which sets it. A wholly transparent picture is up to date too, just without
    // a surface.
    stale = false;
    const Pixels pixels(finished);
    const Area part = pixels.seen(1);
    covered_ = part.moved(area.left, area.top);
    if (part.isEmpty())
        return;

    pixelsOfAll += part.size();
    for (auto oldest = all.rbegin(); pixelsOfAll > MOST_PIXELS && oldest != all.rend(); ++oldest)
        if (*oldest != this && (*oldest)->surface_) {
            (*oldest)->forget();
            (*oldest)->pixels_ = {};
        }

    const size_t size = size_t(part.size());
    if (pixels_.capacity() > 2 * size)
        pixels_ = {};
    pixels_.resize(size);
    // The bits that all pixels share. Alphas 255 and 254 leave 254, so the alpha channel stays;
    // only 255 throughout allows the format without one.
    uint32_t common = ~0u;
    uint32_t* to = pixels_.data();
    for (int y = part.top; y < part.bottom; ++y) {
        const uint32_t* row = pixels.row(y);
        for (int x = part.left; x < part.right; ++x)
            common &= * to++ = row[x];
    }
    surface_ = cairo_image_surface_create_for_data(reinterpret_cast<uint8_t*>(pixels_.data()),
                                                   common >> 24 == 255 ? CAIRO_FORMAT_RGB24 : CAIRO_FORMAT_ARGB32,
                                                   part.width(), part.height(), part.width() * 4);
}
