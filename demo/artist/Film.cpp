/*
 * Turns a still picture into an AVI film held in memory. For each moment lookAt draws a view of
 * the picture, whose JPEG bytes become one chunk of the pictures while a matching entry goes into
 * the index. Part gathers bytes and wraps finished ones, so filmOf builds the file from the
 * innermost chunks outwards.
 */
#include "demo/artist/Film.h"

#include "demo/artist/Jpeg.h"
#include "runtime/display/Bitmap.h"

#include <string_view>
#include <vector>

namespace {

constexpr int WIDTH = 600, HEIGHT = 400;
constexpr int PICTURES = 60, A_SECOND = 10;
constexpr double NEAR = 0.5; // the part of the picture's height that the first look shows

// Numbers of such files begin with their lowest byte.
struct Part {
    Bytes bytes;

    Part& name(std::string_view four) {
        bytes.insert(bytes.end(), four.begin(), four.end());
        return *this;
    }
    // The low half goes first; half keeps only the lowest 16 bits, so the shifted value supplies
    // the rest.
    Part& number(uint32_t value) { return half(value).half(value >> 16); }
    Part& half(uint32_t value) {
        bytes.push_back(uint8_t(value));
        bytes.push_back(uint8_t(value >> 8));
        return *this;
    }
    Part& chunk(std::string_view four, const Bytes& content) {
        name(four).number(uint32_t(content.size()));
        bytes.insert(bytes.end(), content.begin(), content.end());
        // RIFF pads odd content with one byte that the length leaves out: 5 bytes still say 5 but
        // take 6.
        if (content.size() % 2)
            bytes.push_back(0);
        return *this;
    }
};

Bytes lookAt(Picture& picture, double way) {
    const double eased = way * way * (3 - 2 * way);
    const double far = NEAR + (1 - NEAR) * eased;
    const double scale = HEIGHT / (picture.height() * far);
    const double left = (picture.width() - WIDTH / scale) * eased / 2;
    // At the start far is 0.5, so the view spans 0.35 to 0.85 of the picture's height; at the end
    // top is 0.
    const double top = picture.height() * (1 - far) * 0.7;
    const Ref<Picture> look = make<Picture>(WIDTH, HEIGHT);
    look->fill(look->area(), 0xFF000000);
    Bitmap seen{Ref<Picture>(&picture)};
    seen.setAlpha(std::min(1.0, way * 8)); // it rises out of the dark
    look->draw(seen, Matrix{scale, 0, 0, scale, -left * scale, -top * scale});
    return jpegOf(*look, 72);
}

} // namespace

Bytes filmOf(Picture& picture) {
    Part pictures, index;
    pictures.name("movi");
    size_t largest = 0;
    for (int i = 0; i < PICTURES; ++i) {
        // Dividing by 59 rather than 60 lets the last look reach way 1 exactly.
        const Bytes look = lookAt(picture, double(i) / (PICTURES - 1));
        largest = std::max(largest, look.size());
        // The offset must be read before the chunk is appended. It counts from the word movi, so
        // the first entry says 4.
        index.name("00dc").number(0x10).number(uint32_t(pictures.bytes.size())).number(uint32_t(look.size()));
        pictures.chunk("00dc", look);
    }

    Part film, stream, format;
    film.number(1'000'000 / A_SECOND).number(0).number(0).number(0x10).number(PICTURES).number(0).number(1);
    film.number(uint32_t(largest)).number(WIDTH).number(HEIGHT).number(0).number(0).number(0).number(0);
    stream.name("vids").name("MJPG").number(0).number(0).number(0).number(1).number(A_SECOND).number(0);
    stream.number(PICTURES).number(uint32_t(largest)).number(~0u).number(0).half(0).half(0).half(WIDTH).half(HEIGHT);
    format.number(40).number(WIDTH).number(HEIGHT).half(1).half(24).name("MJPG").number(WIDTH * HEIGHT * 3);
    format.number(0).number(0).number(0).number(0);

    Part track, head, all, file;
    track.name("strl").chunk("strh", stream.bytes).chunk("strf", format.bytes);
    head.name("hdrl").chunk("avih", film.bytes).chunk("LIST", track.bytes);
    all.name("AVI ").chunk("LIST", head.bytes).chunk("LIST", pictures.bytes).chunk("idx1", index.bytes);
    return file.chunk("RIFF", all.bytes).bytes;
}
