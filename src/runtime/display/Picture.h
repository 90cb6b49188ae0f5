#pragma once
#include "runtime/app/Piecework.h"
#include "runtime/base/Bytes.h"
#include "runtime/base/Ref.h"
#include "runtime/display/Geometry.h"
#include "runtime/display/PictureMemory.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>

class DisplayObject;
struct _cairo_surface;

// The pixels of one picture. Any number of bitmaps and fills may show it; none of them changes or frees it. What draws
// into a picture makes it first (`make<Picture>(width, height)`), and everything that shows it is painted again.
//
// Colours are 0xAARRGGBB, not multiplied with their alpha.
class Picture : public Object {
public:
    // The most pixels that a picture may have. Whoever decodes outside data checks the size against it first.
    static constexpr int64_t MAX_PIXELS = 64 << 20;

    // Transparent. Throws DataError for a size below 1 or above MAX_PIXELS.
    Picture(int width, int height);
    ~Picture() override;

    // A PNG or JPEG. Throws DataError for anything else, for damaged data and for pictures that are too large.
    static Ref<Picture> decode(ByteView data);
    // width * height pixels of four bytes: alpha, red, green, blue. Throws DataError when the sizes do not fit.
    static Ref<Picture> fromArgb(int width, int height, ByteView argb);

    int width() const { return width_; }
    int height() const { return height_; }
    Rect area() const { return {0, 0, double(width_), double(height_)}; }

    uint32_t pixel(int x, int y) const; // 0 outside
    void setPixel(int x, int y, uint32_t colour);
    Bytes argb() const;

    // Copies a rectangle of another picture to a place in this one: as it is, or blended over what is there. What lies
    // outside either picture is left out; with a plain copy, places that the source does not cover stay as they are.
    void copy(const Picture& source, const Rect& from, Point to, bool blended = false);
    void fill(const Rect& area, uint32_t colour); // replaces what is there, so 0 clears
    // Draws an object as it looks, its own place and scale left out.
    void draw(DisplayObject& object, const Matrix& placed = {});

    // The smallest rectangle around all pixels with at least this alpha; empty when there is none.
    Rect boundsOfAlpha(int least) const;

    Bytes png() const;
    bool savePng(const std::string& path) const;

    // Whether no pixel lets anything through. Costs nothing until the pixels change again.
    bool opaque() const;

    // Grows with every change of the pixels.
    uint32_t version() const { return version_; }
    // Grows with every change of any picture: while it stands still, nobody has to look at the versions.
    static uint32_t changes() { return changes_; }

    // For drawing into it: the pixels as Cairo wants them. Say `changed` afterwards.
    _cairo_surface* surface() const { return surface_; }
    void changed();

    // For painting it: the same pixels, without an alpha channel when the picture is opaque, which is much cheaper.
    // The surface belongs to the picture and lasts until its next change.
    _cairo_surface* source() const;

    // The same in another size, so that it can be painted pixel by pixel. A copy costs more than to paint the picture
    // in that size, so there is none before the size has been asked for a few times: while a picture's scale moves,
    // nothing is returned, and neither is for a size that is too large to keep. The last two copies of any size stay,
    // and up to sixteen small ones.
    // A picture that fills much of the window gets its copy when it is first asked for: it is a landscape, which stays
    // as it is. A large copy is made between the frames, and returned when it is ready.
    _cairo_surface* scaled(int width, int height, bool fillsWindow = false) const;

private:
    struct Copies;
    Piecework::Piece stretchNext(int width, int height) const;

    static uint32_t changes_;

    int width_;
    int height_;
    uint32_t version_ = 0;
    std::optional<PictureMemory> memory_; // of one from outside
    _cairo_surface* surface_;
    mutable std::optional<bool> opaque_;
    mutable std::unique_ptr<Copies> copies_;
};
