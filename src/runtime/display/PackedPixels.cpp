/*
 * Turns packed ARGB bytes into a picture without a second buffer. Both entries hand makePicture a
 * function that unpacks into the picture's own memory, where the pixels are then converted in
 * place.
 */
#include "runtime/display/PackedPixels.h"

#include "runtime/display/Pixels.h"
#include "runtime/files/Packing.h"

namespace {

template <class Fill> Ref<Picture> makePicture(int width, int height, Fill fill) {
    const Ref<Picture> picture = unfilledPicture(width, height);
    const Pixels pixels(picture->surface());
    uint32_t* const first = pixels.row(0); // no gaps between the rows: a pixel has 32 bits
    const size_t count = size_t(width) * size_t(height);
    // The memory holds nothing defined yet, so the filling has to write every byte.
    fill(std::span(reinterpret_cast<uint8_t*>(first), count * 4));
    for (uint32_t* pixel = first; pixel != first + count; ++pixel) {
        // A zero pixel is the same before and after multiplying.
        if (*pixel == 0)
            continue; // as most of a frame or a glow is
        const auto* argb = reinterpret_cast<const uint8_t*>(pixel);
        *pixel = multiplied(uint32_t(argb[0]) << 24 | argb[1] << 16 | argb[2] << 8 | argb[3]);
    }
    // The pixels were written directly, so Cairo and the cached copies must be told.
    picture->changed();
    return picture;
}

} // namespace

Ref<Picture> readPicture(PackedReader& stream, int width, int height) {
    return makePicture(width, height, [&](std::span<uint8_t> room) { stream.fill(room); });
}

Ref<Picture> unpackPicture(ByteView packed, int width, int height) {
    return makePicture(width, height, [&](std::span<uint8_t> room) { Packing::inflate(packed, room); });
}
