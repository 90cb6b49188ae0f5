#include "runtime/display/Picture.h"

#include "runtime/display/Pixels.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace {

// The last copies that were asked for stay, the newest first.
constexpr size_t MOST_COPIES = 16;
constexpr size_t COPIES_OF_ANY_SIZE = 2;
constexpr int64_t PIXELS_OF_SMALL_COPIES = 1 << 20;
constexpr int64_t PIXELS_OF_ONE_COPY = 8 << 20;
constexpr int TIMES_UNTIL_COPIED = 3;

struct Surface {
    void operator()(cairo_surface_t *surface) const { cairo_surface_destroy(surface); }
};
using OwnedSurface = std::unique_ptr<cairo_surface_t, Surface>;

OwnedSurface stretched(cairo_surface_t *source, bool opaque, int width, int height) {
    OwnedSurface copy(cairo_image_surface_create(opaque ? CAIRO_FORMAT_RGB24 : CAIRO_FORMAT_ARGB32, width, height));
    if (cairo_surface_status(copy.get()) != CAIRO_STATUS_SUCCESS)
        return nullptr;
    const double across = double(width) / cairo_image_surface_get_width(source);
    const double down = double(height) / cairo_image_surface_get_height(source);
    cairo_t *context = cairo_create(copy.get());
    cairo_scale(context, across, down);
    cairo_set_source_surface(context, source, 0, 0);
    cairo_pattern_set_extend(cairo_get_source(context), CAIRO_EXTEND_PAD); // or the edges would fade
    cairo_pattern_set_filter(cairo_get_source(context), smoothFilter(across, down));
    cairo_set_operator(context, CAIRO_OPERATOR_SOURCE);
    cairo_paint(context);
    cairo_destroy(context);
    return copy;
}

// The nearest whole number, kept where sums of a few of them fit.
int64_t whole(double value) {
    return std::llround(std::fmin(std::fmax(value, -1e9), 1e9));
}

// The whole pixels that a stretch of one axis means.
struct Stretch {
    int begin = 0;
    int end = 0;
    int size() const { return std::max(0, end - begin); }
};

Stretch cut(double from, double length, int size) {
    return {int(std::clamp<int64_t>(whole(from), 0, size)), int(std::clamp<int64_t>(whole(from + length), 0, size))};
}

// One axis of a copy: where it reads and where it writes, cut at the edges of both pictures.
struct Move {
    Move(double from, double length, double to, int sourceSize, int targetSize) {
        const int64_t shift = whole(to) - whole(from);
        const int64_t begin = std::max({whole(from), int64_t(0), -shift});
        const int64_t end = std::min({whole(from + length), int64_t(sourceSize), targetSize - shift});
        if (begin >= end)
            return;
        source = int(begin);
        target = int(begin + shift);
        size = int(end - begin);
    }
    int source = 0;
    int target = 0;
    int size = 0;
};

} // namespace

struct Picture::Copies {
    struct Copy {
        int width;
        int height;
        int timesAsked;
        OwnedSurface surface{};

        int64_t pixels() const { return surface ? int64_t(width) * height : 0; }
    };

    void dropOld() {
        int64_t pixels = 0;
        size_t kept = 0;
        for (const Copy &copy : scaled) {
            pixels += copy.pixels();
            if (kept >= MOST_COPIES || (kept >= COPIES_OF_ANY_SIZE && pixels > PIXELS_OF_SMALL_COPIES))
                break;
            ++kept;
        }
        scaled.resize(kept);
    }

    std::vector<Copy> scaled;
    OwnedSurface withoutAlpha; // the picture's own pixels
};

Picture::Picture(int width, int height) : width_(width), height_(height) {
    if (width < 1 || height < 1 || int64_t(width) * height > MAX_PIXELS)
        throw DataError("no picture can have " + std::to_string(width) + " x " + std::to_string(height) + " pixels");
    surface_ = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height);
    if (cairo_surface_status(surface_) != CAIRO_STATUS_SUCCESS) {
        cairo_surface_destroy(surface_);
        throw DataError("there is no room for " + std::to_string(width) + " x " + std::to_string(height) + " pixels");
    }
}

Picture::~Picture() {
    copies_.reset();
    cairo_surface_destroy(surface_);
}

Ref<Picture> Picture::fromArgb(int width, int height, ByteView argb) {
    if (width < 1 || height < 1 || int64_t(width) * height * 4 != int64_t(argb.size()))
        throw DataError("a picture's pixels do not fit its size");
    Ref<Picture> picture = make<Picture>(width, height);
    const Pixels pixels(picture->surface_);
    const uint8_t *byte = argb.data();
    for (int y = 0; y < height; ++y) {
        uint32_t *row = pixels.row(y);
        for (int x = 0; x < width; ++x, byte += 4)
            row[x] = multiplied(uint32_t(byte[0]) << 24 | byte[1] << 16 | byte[2] << 8 | byte[3]);
    }
    picture->changed();
    return picture;
}

Bytes Picture::argb() const {
    Bytes bytes(size_t(width_) * height_ * 4);
    const Pixels pixels(surface_);
    uint8_t *byte = bytes.data();
    for (int y = 0; y < height_; ++y) {
        const uint32_t *row = pixels.row(y);
        for (int x = 0; x < width_; ++x) {
            const uint32_t colour = unmultiplied(row[x]);
            for (const int shift : {24, 16, 8, 0})
                *byte++ = uint8_t(colour >> shift);
        }
    }
    return bytes;
}

uint32_t Picture::pixel(int x, int y) const {
    if (x < 0 || y < 0 || x >= width_ || y >= height_)
        return 0;
    return unmultiplied(Pixels(surface_).row(y)[x]);
}

void Picture::setPixel(int x, int y, uint32_t colour) {
    if (x < 0 || y < 0 || x >= width_ || y >= height_)
        return;
    Pixels(surface_).row(y)[x] = multiplied(colour);
    changed();
}

void Picture::copy(const Picture &source, const Rect &from, Point to, bool blended) {
    const Move across(from.x, from.width, to.x, source.width_, width_);
    const Move down(from.y, from.height, to.y, source.height_, height_);
    if (!across.size || !down.size)
        return;
    if (&source == this) { // the places may overlap
        const Ref<Picture> part = make<Picture>(across.size, down.size);
        part->copy(source, {double(across.source), double(down.source), double(across.size), double(down.size)}, {});
        copy(*part, part->area(), {double(across.target), double(down.target)}, blended);
        return;
    }
    if (blended) {
        cairo_t *context = cairo_create(surface_);
        cairo_set_source_surface(context, source.surface_, across.target - across.source, down.target - down.source);
        cairo_rectangle(context, across.target, down.target, across.size, down.size);
        cairo_fill(context);
        cairo_destroy(context);
    } else {
        const Pixels read(source.surface_);
        const Pixels written(surface_);
        for (int y = 0; y < down.size; ++y)
            std::copy_n(read.row(down.source + y) + across.source, across.size,
                        written.row(down.target + y) + across.target);
    }
    changed();
}

void Picture::fill(const Rect &area, uint32_t colour) {
    const Stretch across = cut(area.x, area.width, width_);
    const Stretch down = cut(area.y, area.height, height_);
    if (!across.size() || !down.size())
        return;
    const Pixels pixels(surface_);
    for (int y = down.begin; y < down.end; ++y)
        std::fill_n(pixels.row(y) + across.begin, across.size(), multiplied(colour));
    changed();
}

Rect Picture::boundsOfAlpha(int least) const {
    const Pixels pixels(surface_);
    int left = width_, right = 0, top = height_, bottom = 0;
    for (int y = 0; y < height_; ++y) {
        const uint32_t *row = pixels.row(y);
        const auto seen = [&](uint32_t pixel) { return int(pixel >> 24) >= least; };
        const int first = int(std::find_if(row, row + width_, seen) - row);
        if (first == width_)
            continue;
        int last = width_ - 1;
        while (!seen(row[last]))
            --last;
        left = std::min(left, first);
        right = std::max(right, last + 1);
        top = std::min(top, y);
        bottom = y + 1;
    }
    return bottom ? Rect{double(left), double(top), double(right - left), double(bottom - top)} : Rect{};
}

bool Picture::opaque() const {
    if (!opaque_) {
        const Pixels pixels(surface_);
        opaque_ = true;
        for (int y = 0; y < height_ && *opaque_; ++y) {
            const uint32_t *row = pixels.row(y);
            uint32_t common = ~0u;
            for (int x = 0; x < width_; ++x)
                common &= row[x];
            opaque_ = common >> 24 == 255;
        }
    }
    return *opaque_;
}

uint32_t Picture::changes_ = 0;

void Picture::changed() {
    ++version_;
    ++changes_;
    opaque_.reset();
    copies_.reset();
    cairo_surface_mark_dirty(surface_);
}

cairo_surface_t *Picture::source() const {
    if (!opaque())
        return surface_;
    if (!copies_)
        copies_ = std::make_unique<Copies>();
    if (!copies_->withoutAlpha)
        copies_->withoutAlpha.reset(cairo_image_surface_create_for_data(cairo_image_surface_get_data(surface_),
                                                                        CAIRO_FORMAT_RGB24, width_, height_,
                                                                        cairo_image_surface_get_stride(surface_)));
    return copies_->withoutAlpha.get();
}

cairo_surface_t *Picture::scaled(int width, int height) const {
    if (width == width_ && height == height_)
        return source();
    if (width < 1 || height < 1 || int64_t(width) * height > PIXELS_OF_ONE_COPY)
        return nullptr;
    if (!copies_)
        copies_ = std::make_unique<Copies>();

    std::vector<Copies::Copy> &scaled = copies_->scaled;
    const auto found = std::find_if(scaled.begin(), scaled.end(), [&](const Copies::Copy &copy) {
        return copy.width == width && copy.height == height;
    });
    if (found != scaled.end())
        std::rotate(scaled.begin(), found, found + 1);
    else
        scaled.insert(scaled.begin(), Copies::Copy{width, height, 0});
    Copies::Copy &copy = scaled.front();
    if (!copy.surface && ++copy.timesAsked == TIMES_UNTIL_COPIED)
        copy.surface = stretched(surface_, opaque(), width, height);
    copies_->dropOld();
    return scaled.front().surface.get();
}
