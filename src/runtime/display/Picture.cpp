/*
 * Holds pictures as premultiplied 32-bit pixels and keeps scaled copies of them for quick
 * painting. Every writing method ends in changed(), which raises the version and drops what was
 * derived from the old pixels. A copy is made only after its size has been asked for repeatedly,
 * and a large one is stretched in pieces through Piecework while scaled() returns null. The copies
 * of all pictures share one pixel budget, and those of the pictures used least recently go first.
 */
#include "runtime/display/Picture.h"

#include "runtime/display/Pixels.h"

#include <algorithm>
#include <list>

namespace {

// The last copies that were asked for stay, the newest first.
constexpr size_t MOST_COPIES = 16;
constexpr size_t COPIES_OF_ANY_SIZE = 2;
constexpr int64_t PIXELS_OF_SMALL_COPIES = 1 << 20;
constexpr int64_t PIXELS_OF_ONE_COPY = 8 << 20;
constexpr int64_t PIXELS_OF_ALL_PICTURES = 12 << 20;
constexpr int TIMES_UNTIL_COPIED = 3;
// A copy of up to 32768 pixels, such as 181 x 181, gets its first piece at once instead of waiting
// for Piecework.
constexpr int PIXELS_AT_ONCE = 32 << 10;

int64_t pixelsOfCopies = 0;

struct Surface {
    // Stays 0 for a surface that only borrows a picture's memory, so that it does not count
    // towards the budget.
    int64_t pixels = 0; // of its own
    void operator()(cairo_surface_t* surface) const {
        pixelsOfCopies -= pixels;
        cairo_surface_destroy(surface);
    }
};
using OwnedSurface = std::unique_ptr<cairo_surface_t, Surface>;

// Nothing is in it yet, not even zeros: to write it twice would take as long as to stretch or decode a picture.
cairo_surface_t* unfilledSurface(cairo_format_t format, int width, int height) {
    // Cairo tells user data apart by the address of the key, so it has to be static. The pixels
    // are freed together with the surface.
    static const cairo_user_data_key_t memory = {};
    const auto free = [](void* pixels) { delete[] static_cast<uint32_t*>(pixels); };
    auto pixels = std::make_unique_for_overwrite<uint32_t[]>(size_t(width) * size_t(height));
    cairo_surface_t* const surface =
        cairo_image_surface_create_for_data(reinterpret_cast<uint8_t*>(pixels.get()), format, width, height, width * 4);
    // A surface that is wider or higher than Cairo can do takes nothing over.
    if (cairo_surface_set_user_data(surface, &memory, pixels.get(), free) == CAIRO_STATUS_SUCCESS)
        pixels.release();
    return surface;
}

OwnedSurface surfaceFor(bool opaque, int width, int height) {
    OwnedSurface surface(unfilledSurface(opaque ? CAIRO_FORMAT_RGB24 : CAIRO_FORMAT_ARGB32, width, height),
                         {int64_t(width) * height});
    pixelsOfCopies += surface.get_deleter().pixels;
    return surface;
}

// Passes the wish of unfilledPicture to the constructor. It is kept for each thread, so pictures
// made on others are not affected.
thread_local bool isFilledNext = true; // whether a new picture is transparent

void stretch(cairo_surface_t* source, cairo_surface_t* copy, int firstRow, int rows) {
    const int width = cairo_image_surface_get_width(copy);
    const double across = double(width) / cairo_image_surface_get_width(source);
    const double down = double(cairo_image_surface_get_height(copy)) / cairo_image_surface_get_height(source);
    cairo_t* context = cairo_create(copy);
    // Added before the scaling, so the rows are those of the copy. The scale spans the whole
    // picture in each call, which lets the pieces join without seams.
    cairo_rectangle(context, 0, firstRow, width, rows);
    cairo_scale(context, across, down);
    cairo_set_source_surface(context, source, 0, 0);
    cairo_pattern_set_extend(cairo_get_source(context), CAIRO_EXTEND_PAD); // or the edges would fade
    cairo_pattern_set_filter(cairo_get_source(context), smoothFilter(across, down));
    // The copy's memory is not initialised, so it has to be replaced and not blended with.
    cairo_set_operator(context, CAIRO_OPERATOR_SOURCE);
    cairo_fill(context);
    cairo_destroy(context);
}

} // namespace

struct Picture::Copies {
    struct Copy {
        int width;
        int height;
        int timesAsked;
        OwnedSurface surface{};
        int rows = 0; // of the surface that are there already
    };

    Copies() : recent(all.insert(all.begin(), this)) {}
    ~Copies() { all.erase(recent); }

    std::vector<Copy>::iterator find(int width, int height) {
        return std::find_if(scaled.begin(), scaled.end(),
                            [&](const Copy& copy) { return copy.width == width && copy.height == height; });
    }

    void dropOld() {
        int64_t pixels = 0;
        size_t kept = 0;
        // Goes from the newest on and drops everything from the first copy that does not fit. With
        // 3 million, 2 million and 10000 pixels the first two stay, whatever their size, but the
        // third goes because the sum is over 1048576. Entries without a surface count as 0 pixels.
        for (const Copy& copy : scaled) {
            pixels += copy.surface.get_deleter().pixels;
            if (kept >= MOST_COPIES || (kept >= COPIES_OF_ANY_SIZE && pixels > PIXELS_OF_SMALL_COPIES))
                break;
            ++kept;
        }
        scaled.resize(kept);
    }

    // Of those pictures that were not shown for the longest time. They may be cached for long.
    static void makeRoom() {
        // Stops before the front, where scaled() has just put the picture in use. The total may
        // therefore stay above the limit if that picture alone exceeds it.
        for (auto oldest = std::prev(all.end()); pixelsOfCopies > PIXELS_OF_ALL_PICTURES && oldest != all.begin();)
            (*oldest--)->scaled.clear();
    }

    // Never destroyed, so pictures that are released at the end of the program can still take
    // themselves off the list.
    static inline std::list<Copies*>& all = *new std::list<Copies*>; // the last used first
    const std::list<Copies*>::iterator recent;
    std::vector<Copy> scaled;
    OwnedSurface withoutAlpha; // the picture's own pixels
};

Picture::Picture(int width, int height) : width_(width), height_(height) {
    // Multiplied in 64 bits, as the product of two large sizes would overflow an int.
    if (width < 1 || height < 1 || int64_t(width) * height > MAX_PIXELS)
        throw DataError("no picture can have " + std::to_string(width) + " x " + std::to_string(height) + " pixels");
    if (!isFilledNext)
        memory_.emplace(int64_t(width) * height * 4);
    surface_ = isFilledNext ? cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height)
                            : unfilledSurface(CAIRO_FORMAT_ARGB32, width, height);
    if (cairo_surface_status(surface_) != CAIRO_STATUS_SUCCESS) {
        // The destructor does not run when the constructor throws, so the surface is released
        // here.
        cairo_surface_destroy(surface_);
        throw DataError("there is no room for " + std::to_string(width) + " x " + std::to_string(height) + " pixels");
    }
}

Ref<Picture> unfilledPicture(int width, int height) {
    // The destructor sets the flag back even when making the picture throws; otherwise the
    // thread's next picture would not be cleared.
    struct Unfilled {
        Unfilled() { isFilledNext = false; }
        ~Unfilled() { isFilledNext = true; }
    } const unfilled;
    return make<Picture>(width, height);
}

Picture::~Picture() {
    // The copies go first, because withoutAlpha points into the pixels of surface_.
    copies_.reset();
    cairo_surface_destroy(surface_);
}

Ref<Picture> Picture::fromArgb(int width, int height, ByteView argb) {
    // The exact size is checked before anything is read, so the loop below cannot run past the end
    // of the bytes.
    if (width < 1 || height < 1 || int64_t(width) * height * 4 != int64_t(argb.size()))
        throw DataError("a picture's pixels do not fit its size");
    Ref<Picture> picture = unfilledPicture(width, height);
    const Pixels pixels(picture->surface_);
    const uint8_t* byte = argb.data();
    for (int y = 0; y < height; ++y) {
        uint32_t* row = pixels.row(y);
        for (int x = 0; x < width; ++x, byte += 4)
            row[x] = multiplied(uint32_t(byte[0]) << 24 | byte[1] << 16 | byte[2] << 8 | byte[3]);
    }
    picture->changed();
    return picture;
}

Bytes Picture::argb() const {
    Bytes bytes(size_t(width_) * height_ * 4);
    const Pixels pixels(surface_);
    uint8_t* byte = bytes.data();
    for (int y = 0; y < height_; ++y) {
        const uint32_t* row = pixels.row(y);
        for (int x = 0; x < width_; ++x) {
            // Colours are divided by their alpha again, which cannot bring back what rounding lost
            // at low alpha.
            const uint32_t colour = unmultiplied(row[x]);
            for (const int shift : {24, 16, 8, 0})
                *byte++ = uint8_t(colour >> shift);
        }
    }
    return bytes;
}

uint32_t Picture::pixel(int x, int y) const {
    // Outside the picture there is transparent black, while setPixel ignores such places.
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

void Picture::copy(const Picture& source, const Rect& from, Point to, bool blended) {
    const Pixels read(source.surface_);
    const Pixels written(surface_);
    const Area wanted = Area::nearest(from);
    const Area corner = Area::nearest({to.x, to.y, 0, 0});
    const int right = corner.left - wanted.left, down = corner.top - wanted.top; // how far the pixels move
    // Cut to the source first, then moved, then cut to this picture. Taking from x = 10 to x = 0
    // gives right = -10; if the source ends at 15, columns 10 to 15 become 0 to 5.
    const Area target = wanted.intersected(read.area()).moved(right, down).intersected(written.area());
    if (target.isEmpty())
        return;
    if (&source == this) { // the places may overlap
        // The part goes through a picture of its own, so no pixel is read after it has been
        // overwritten.
        const Ref<Picture> part = make<Picture>(target.width(), target.height());
        part->copy(source, target.moved(-right, -down).rect(), {});
        copy(*part, part->area(), {double(target.left), double(target.top)}, blended);
        return;
    }
    if (blended) {
        cairo_t* context = cairo_create(surface_);
        cairo_set_source_surface(context, source.surface_, right, down);
        cairo_rectangle(context, target.left, target.top, target.width(), target.height());
        cairo_fill(context);
        cairo_destroy(context);
    } else {
        // Takes the pixels over with their alpha, replacing what was there. Subtracting right and
        // down leads from the target back to the source.
        for (int y = target.top; y < target.bottom; ++y)
            std::copy_n(read.row(y - down) + target.left - right, target.width(), written.row(y) + target.left);
    }
    changed();
}

void Picture::fill(const Rect& area, uint32_t colour) {
    const Pixels pixels(surface_);
    const Area part = Area::nearest(area).intersected(pixels.area());
    if (part.isEmpty())
        return;
    // Sets the pixels without blending, so a transparent colour erases.
    for (int y = part.top; y < part.bottom; ++y)
        std::fill_n(pixels.row(y) + part.left, part.width(), multiplied(colour));
    changed();
}

Rect Picture::boundsOfAlpha(int least) const {
    // A negative value would become huge as an unsigned number, so it is raised to 0.
    return Pixels(surface_).seen(uint32_t(std::max(least, 0))).rect();
}

bool Picture::opaque() const {
    if (!opaque_) {
        const Pixels pixels(surface_);
        opaque_ = true;
        for (int y = 0; y < height_ && *opaque_; ++y) {
            const uint32_t* row = pixels.row(y);
            // One alpha below 255 leaves a zero bit in the common value: 255 and 254 give 254. The
            // search ends after the first row that has one.
            uint32_t common = ~0u;
            for (int x = 0; x < width_; ++x)
                common &= row[x];
            opaque_ = common >> 24 == 255;
        }
    }
    return *opaque_;
}

uint32_t Picture::changes_ = 0;

// Has to follow every direct write to the pixels. Surfaces handed out earlier by scaled(), or by
// source() for an opaque picture, are no longer valid afterwards.
void Picture::changed() {
    ++version_;
    ++changes_;
    opaque_.reset();
    copies_.reset();
    cairo_surface_mark_dirty(surface_);
}

cairo_surface_t* Picture::source() const {
    if (!opaque())
        return surface_;
    if (!copies_)
        copies_ = std::make_unique<Copies>();
    // A second surface over the same memory, without an alpha channel, so Cairo can tell that
    // nothing shows through.
    if (!copies_->withoutAlpha)
        copies_->withoutAlpha.reset(cairo_image_surface_create_for_data(cairo_image_surface_get_data(surface_),
                                                                        CAIRO_FORMAT_RGB24, width_, height_,
                                                                        cairo_image_surface_get_stride(surface_)));
    return copies_->withoutAlpha.get();
}

cairo_surface_t* Picture::scaled(int width, int height, bool fillsWindow) const {
    if (width == width_ && height == height_)
        return source();
    if (width < 1 || height < 1 || int64_t(width) * height > PIXELS_OF_ONE_COPY)
        return nullptr;
    if (!copies_)
        copies_ = std::make_unique<Copies>();
    // Moves the picture to the front without copying its entry, so the iterator in recent stays
    // valid.
    Copies::all.splice(Copies::all.begin(), Copies::all, copies_->recent);

    std::vector<Copies::Copy>& scaled = copies_->scaled;
    const auto found = copies_->find(width, height);
    // Brings the found copy to the front and keeps the others in their order, which dropOld relies
    // on.
    if (found != scaled.end())
        std::rotate(scaled.begin(), found, found + 1);
    else
        scaled.insert(scaled.begin(),
                      Copies::Copy{width, height, fillsWindow && scaled.empty() ? TIMES_UNTIL_COPIED - 1 : 0});
    Copies::Copy& copy = scaled.front();
    // A count that starts at 0 gets its surface at the third request. The first size asked for by
    // a picture that fills the window starts at 2 and gets it at once.
    if (!copy.surface && ++copy.timesAsked == TIMES_UNTIL_COPIED) {
        copy.surface = surfaceFor(opaque(), width, height);
        const bool isLarge = width * height > PIXELS_AT_ONCE; // a new scene wants many copies in one frame
        if (isLarge || stretchNext(width, height).goesOn)
            Piecework::add({this, [this, width, height] { return stretchNext(width, height); }});
        Copies::makeRoom();
    }
    // The newest entry passes both limits, so front() still exists below.
    copies_->dropOld();
    // A partly stretched copy is held back, as its remaining rows are not written yet.
    return scaled.front().rows == height ? scaled.front().surface.get() : nullptr;
}

Piecework::Piece Picture::stretchNext(int width, int height) const {
    if (!copies_)
        return {}; // the picture has changed
    // Looked up by size for each piece, because between two pieces the copy can move in the list,
    // be dropped or be made anew.
    const auto copy = copies_->find(width, height);
    if (copy == copies_->scaled.end() || !copy->surface)
        return {};
    // To look at all pixels that become one takes a few times as long as to look at the nearest.
    const int effort = smoothFilter(double(width) / width_, double(height) / height_) == CAIRO_FILTER_GOOD ? 4 : 1;
    // The added row guarantees progress, and the minimum stops at the copy's end. A row of 1000
    // pixels counts as 4000 bytes of work, or 16000 with the slower filter.
    const int rows = std::min(int(Piecework::PIECE) / (4 * width * effort) + 1, height - copy->rows);
    stretch(surface_, copy->surface.get(), copy->rows, rows);
    copy->rows += rows;
    return {size_t(rows) * size_t(width) * 4 * size_t(effort), copy->rows < height};
}
