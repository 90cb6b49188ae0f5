#pragma once
#include "runtime/base/Ref.h"
#include "runtime/display/Damage.h"

#include <cairo.h>
#include <cstdint>

class Picture;

// What the runtime's .cpp files share that paint or read single pixels.

inline void setSource(cairo_t* context, uint32_t colour, double alpha) {
    cairo_set_source_rgba(context, (colour >> 16 & 0xFF) / 255.0, (colour >> 8 & 0xFF) / 255.0, (colour & 0xFF) / 255.0,
                          alpha);
}

// The pixels of a Cairo surface with 32 bits a pixel: 0xAARRGGBB, each colour multiplied with its alpha.
class Pixels {
public:
    explicit Pixels(cairo_surface_t* surface)
        : data_(cairo_image_surface_get_data(surface)), stride_(cairo_image_surface_get_stride(surface)),
          width_(cairo_image_surface_get_width(surface)), height_(cairo_image_surface_get_height(surface)) {}

    // A part that lies inside, as pixels of its own.
    Pixels part(const Area& area) const {
        Pixels part = *this;
        part.data_ = reinterpret_cast<uint8_t*>(row(area.top) + area.left);
        part.width_ = area.width();
        part.height_ = area.height();
        return part;
    }

    int width() const { return width_; }
    int height() const { return height_; }
    Area area() const { return {0, 0, width_, height_}; }
    // The smallest part around all pixels with at least this alpha; empty when there is none.
    Area seen(uint32_t leastAlpha) const;
    uint32_t* row(int y) const { return reinterpret_cast<uint32_t*>(data_ + int64_t(y) * stride_); }

private:
    uint8_t* data_;
    int stride_;
    int width_;
    int height_;
};

// A new picture from outside, for whoever writes all its pixels: until then they are anything. To fill a large one with
// zeros first may make a frame late.
Ref<Picture> unfilledPicture(int width, int height);

// A plain colour as a surface keeps it, rounded.
inline uint32_t multiplied(uint32_t colour) {
    const uint32_t alpha = colour >> 24;
    uint32_t redBlue = (colour & 0xFF00FF) * alpha + 0x800080; // two channels at once, with room between them
    redBlue = ((redBlue + (redBlue >> 8 & 0xFF00FF)) >> 8) & 0xFF00FF;
    uint32_t green = (colour >> 8 & 0xFF) * alpha + 0x80;
    green = (green + (green >> 8)) & 0xFF00;
    return alpha << 24 | redBlue | green;
}

// Back to the nearest plain colour.
inline uint32_t unmultiplied(uint32_t pixel) {
    const uint32_t alpha = pixel >> 24;
    if (alpha == 255 || alpha == 0)
        return alpha ? pixel : 0;
    const auto channel = [&](int shift) {
        const uint32_t value = ((pixel >> shift & 0xFF) * 255 + alpha / 2) / alpha;
        return (value < 255 ? value : 255) << shift;
    };
    return alpha << 24 | channel(16) | channel(8) | channel(0);
}

// How pictures are stretched. Down to half their size the cheap way leaves no pixel out.
inline cairo_filter_t smoothFilter(double scaleX, double scaleY) {
    return scaleX < 0.5 || scaleY < 0.5 ? CAIRO_FILTER_GOOD : CAIRO_FILTER_BILINEAR;
}
