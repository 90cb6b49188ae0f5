/*
 * Reads, refuses, copies and scales pictures. The helpers build PNG and JPEG files in memory with
 * libpng and libjpeg, so that a test can choose the layout, the passes and the extra texts of a
 * file, damage it and hand it to the decoder. Other tests check the arithmetic of alpha, copying
 * with clipped areas, and the scaled copies that a picture keeps. Those copies depend on what was
 * asked for before, so the order and number of requests matter, and Piecework has to run before a
 * large one is ready.
 */
#include "runtime/display/Bitmap.h"
#include "runtime/display/PictureReader.h"
#include "runtime/display/Stage.h"
#include "tests/support/MostMemory.h"

#include <algorithm>
#include <cairo.h>
#include <cstdio>
#include <gtest/gtest.h>
#include <jpeglib.h>
#include <png.h>
#include <zlib.h>

namespace {

constexpr uint32_t RED = 0xFFFF0000, GREEN = 0xFF00FF00, BLUE = 0xFF0000FF;

// A file whose rows all hold the same bytes.
Bytes pngFile(int width, int height, int depth, int kind, bool interlaced, const Bytes& row,
              const std::string& words = "", int times = 0) {
    Bytes file;
    png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    png_infop info = png_create_info_struct(png);
    png_set_write_fn(
        png, &file,
        [](png_structp writer, png_bytep bytes, size_t size) {
            auto& written = *static_cast<Bytes*>(png_get_io_ptr(writer));
            written.insert(written.end(), bytes, bytes + size);
        },
        nullptr);
    png_set_IHDR(png, info, png_uint_32(width), png_uint_32(height), depth, kind,
                 interlaced ? PNG_INTERLACE_ADAM7 : PNG_INTERLACE_NONE, PNG_COMPRESSION_TYPE_DEFAULT,
                 PNG_FILTER_TYPE_DEFAULT);
    const png_color palette[] = {{255, 0, 0}, {0, 0, 255}};
    if (kind == PNG_COLOR_TYPE_PALETTE)
        png_set_PLTE(png, info, palette, 2);
    png_text text{};
    text.compression = PNG_TEXT_COMPRESSION_zTXt;
    text.key = const_cast<char*>("words");
    text.text = const_cast<char*>(words.c_str());
    text.text_length = words.size();
    for (; times > 0; --times)
        png_set_text(png, info, &text, 1);
    png_write_info(png, info);
    // All rows point to the same bytes, which are only read. png_write_image wants the whole
    // picture and goes over it once for each pass if it is interlaced.
    std::vector<png_bytep> rows(size_t(height), const_cast<png_bytep>(row.data()));
    png_write_image(png, rows.data());
    png_write_end(png, info);
    png_destroy_write_struct(&png, &info);
    return file;
}

// A file of one colour.
Bytes jpegFile(int width, int height, J_COLOR_SPACE colours, const Bytes& pixel, bool adobe = true,
               bool progressive = false, const std::vector<jpeg_scan_info>& passes = {}) {
    jpeg_compress_struct jpeg{};
    jpeg_error_mgr errors{};
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    unsigned char* memory = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &memory, &size);
    jpeg.image_width = JDIMENSION(width);
    jpeg.image_height = JDIMENSION(height);
    jpeg.input_components = int(pixel.size());
    jpeg.in_color_space = colours;
    // The defaults depend on the colour space, so that is set before; the special settings come
    // after, or they would be overwritten.
    jpeg_set_defaults(&jpeg);
    if (progressive)
        jpeg_simple_progression(&jpeg);
    if (!passes.empty()) {
        jpeg.scan_info = passes.data();
        jpeg.num_scans = int(passes.size());
    }
    // For inks the defaults ask for this marker, so the plain variant has to switch it off.
    jpeg.write_Adobe_marker = colours == JCS_CMYK && adobe;
    jpeg_start_compress(&jpeg, TRUE);
    Bytes row;
    for (int x = 0; x < width; ++x)
        row.insert(row.end(), pixel.begin(), pixel.end());
    JSAMPROW line = row.data();
    for (int y = 0; y < height; ++y)
        jpeg_write_scanlines(&jpeg, &line, 1);
    jpeg_finish_compress(&jpeg);
    jpeg_destroy_compress(&jpeg);
    // Address and size are right only once the compressor has finished, since its buffer may move
    // while it grows. The memory comes from jpeg_mem_dest and is ours to free.
    Bytes file(memory, memory + size);
    std::free(memory);
    return file;
}

// A picture in which every pixel differs from its neighbours.
Ref<Picture> colourful(int width, int height, uint32_t alpha = 0xFF000000) {
    Ref<Picture> picture = make<Picture>(width, height);
    // From x = 7 on the product outgrows 24 bits and runs into the alpha bits, which makes no
    // difference with a full alpha.
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x)
            picture->setPixel(x, y, alpha | (uint32_t(x) * 2654435 + uint32_t(y) * 40503));
    return picture;
}

// Compares byte by byte: as whole numbers, a red that is off by one would look like a difference
// of 65536.
void expectNear(uint32_t colour, uint32_t expected, int most, const char* what) {
    for (const int shift : {24, 16, 8, 0})
        EXPECT_NEAR(int(colour >> shift & 0xFF), int(expected >> shift & 0xFF), most) << what;
}

} // namespace

TEST(Picture, ReadsEveryKindOfPng) {
    // Palette number 0 is red and 1 is blue, so 0x40, whose bits begin with 01, reads as red,
    // blue. At 2 bits, 0x60 begins with 01 10, and the greys are 1 * 85 = 0x55 and 2 * 85 = 0xAA.
    const struct {
        const char* name;
        int depth;
        int kind;
        Bytes row; // two pixels
        uint32_t left, right;
    } cases[] = {
        {"palette", 1, PNG_COLOR_TYPE_PALETTE, {0x40}, RED, BLUE},
        {"grey", 8, PNG_COLOR_TYPE_GRAY, {0x10, 0xEE}, 0xFF101010, 0xFFEEEEEE},
        {"grey of 2 bits", 2, PNG_COLOR_TYPE_GRAY, {0x60}, 0xFF555555, 0xFFAAAAAA},
        {"grey with alpha", 8, PNG_COLOR_TYPE_GRAY_ALPHA, {0xFF, 0x80, 0x80, 0xFF}, 0x80FFFFFF, 0xFF808080},
        {"colours", 8, PNG_COLOR_TYPE_RGB, {0xFF, 0, 0, 0x12, 0x34, 0x56}, RED, 0xFF123456},
        {"colours with alpha", 8, PNG_COLOR_TYPE_RGB_ALPHA, {0, 0, 0xFF, 0x33, 0, 0xFF, 0, 0xFF}, 0x330000FF, GREEN},
        {"16 bits",
         16,
         PNG_COLOR_TYPE_RGB,
         {0x12, 0x12, 0x34, 0x34, 0x56, 0x56, 0xFF, 0xFF, 0, 0, 0, 0},
         0xFF123456,
         RED},
    };
    for (const auto& [name, depth, kind, row, left, right] : cases)
        for (const bool interlaced : {false, true}) {
            // Of an interlaced file, (0, 8) comes with the first of the seven passes and (1, 0)
            // with the sixth; at a width of 2 the second and fourth hold nothing.
            const Ref<Picture> picture = Picture::decode(pngFile(2, 9, depth, kind, interlaced, row));
            EXPECT_EQ(picture->area(), (Rect{0, 0, 2, 9})) << name;
            EXPECT_EQ(picture->pixel(0, 8), left) << name;
            EXPECT_EQ(picture->pixel(1, 0), right) << name;
        }
}

TEST(Picture, ReadsEveryKindOfJpeg) {
    // Without the marker 255 means full ink: black 51 leaves 255 - 51 = 204, or 0xCC, of red,
    // while magenta and yellow take away green and blue. With the marker the bytes are inverted,
    // so 255, 0, 0, 204 is the same colour.
    const struct {
        const char* name;
        Bytes file;
        uint32_t colour;
    } cases[] = {
        {"colours", jpegFile(20, 9, JCS_RGB, {200, 100, 50}), 0xFFC86432},
        {"progressive", jpegFile(20, 9, JCS_RGB, {200, 100, 50}, false, true), 0xFFC86432},
        {"grey", jpegFile(20, 9, JCS_GRAYSCALE, {77}), 0xFF4D4D4D},
        {"inks", jpegFile(20, 9, JCS_CMYK, {0, 255, 255, 51}, false), 0xFFCC0000},
        {"inverted inks", jpegFile(20, 9, JCS_CMYK, {255, 0, 0, 204}, true), 0xFFCC0000},
    };
    for (const auto& [name, file, colour] : cases) {
        const Ref<Picture> picture = Picture::decode(file);
        EXPECT_EQ(picture->area(), (Rect{0, 0, 20, 9})) << name;
        // The last pixel lies in blocks that the picture fills only in part, as neither 20 nor 9
        // is a multiple of 8.
        expectNear(picture->pixel(19, 8), colour, 3, name);
    }
}

TEST(Picture, IsDecodedRowByRow) {
    const Bytes row(160, 7);
    for (const Bytes& file : {colourful(40, 30)->png(), pngFile(40, 30, 8, PNG_COLOR_TYPE_RGB_ALPHA, true, row),
                              jpegFile(40, 30, JCS_RGB, {200, 100, 50}, false, true)}) {
        PictureReader reader(file);
        // Starts at 1 for the call that ends the loop.
        int pieces = 1;
        while (reader.next(1).goesOn)
            ++pieces;
        EXPECT_GE(pieces, 30);
        EXPECT_EQ(reader.picture()->argb(), Picture::decode(file)->argb());
    }
}

// It is painted piece by piece, and not kept as smaller objects are.
TEST(Picture, OfALandscapeTurnsGreyLikeAnyOther) {
    const Ref<Stage> stage = make<Stage>(1000, 700);
    const Ref<Sprite> landscape = make<Sprite>();
    const Ref<Bitmap> ground = make<Bitmap>(colourful(1000, 700));
    const Ref<Bitmap> figure = make<Bitmap>(colourful(50, 80));
    landscape->add(ground);
    landscape->add(figure);
    landscape->setFilters(
        {ColorMatrixFilter{{0.3, 0.6, 0.1, 0, 9, 0.3, 0.6, 0.1, 0, 0, 0.3, 0.6, 0.1, 0, 0, 0, 0, 0, 1, 0}}});
    stage->add(landscape);
    for (const double x : {20.0, 470.5}) {
        figure->setPosition(x, x);
        stage->paintFrame();
        // The same scene drawn in one go over black, which is what an empty stage shows. The frame
        // has to match it byte for byte, also after the figure has moved to half a pixel.
        const Ref<Picture> expected = make<Picture>(1000, 700);
        expected->fill(expected->area(), 0xFF000000);
        expected->draw(*landscape);
        EXPECT_EQ(stage->frame().argb(), expected->argb()) << x;
    }
}

TEST(Picture, RefusesFilesThatAreCutShort) {
    const Bytes noisy = colourful(40, 40)->png();
    const Bytes row(160, 7);
    for (const Bytes& file :
         {noisy, pngFile(40, 40, 8, PNG_COLOR_TYPE_RGB_ALPHA, true, row), jpegFile(400, 400, JCS_RGB, {200, 100, 50}),
          jpegFile(400, 400, JCS_RGB, {200, 100, 50}, false, true)}) {
        EXPECT_NO_THROW(Picture::decode(file));
        // From an empty file up to seven eighths. Interlaced and progressive files may by then
        // hold a coarse version of the whole picture, and must be refused all the same.
        for (size_t eighths = 0; eighths < 8; ++eighths)
            EXPECT_THROW(Picture::decode(ByteView(file).first(file.size() * eighths / 8)), DataError) << eighths;
    }
    EXPECT_THROW(Picture::decode(bytesOf("GIF89a")), DataError);
}

TEST(Picture, RefusesSizesThatLie) {
    Bytes png = colourful(40, 40)->png();
    Bytes jpeg = jpegFile(400, 400, JCS_RGB, {200, 100, 50});
    const Bytes size{1, 0x90, 1, 0x90}; // how a JPEG says 400 x 400
    const auto found = std::search(jpeg.begin(), jpeg.end(), size.begin(), size.end());
    ASSERT_NE(found, jpeg.end());
    for (const uint8_t high : {0x07, 0xFF}) { // of both sides: more than the file holds, and more than is allowed
        // Bytes 16 to 19 are the width and 20 to 23 the height, highest first. 40 is 0x28, so both
        // become 0x0728 = 1832 and then 0xFF28 = 65320.
        png[18] = png[22] = high;
        // The checksum at 29 covers the 17 bytes from the chunk's name on. It has to be right, or
        // the file would be refused for that and not for its size.
        const uint32_t sum = uint32_t(crc32(0, png.data() + 12, 17));
        for (size_t i = 0; i < 4; ++i)
            png[29 + i] = uint8_t(sum >> (24 - 8 * i));
        EXPECT_THROW(Picture::decode(png), DataError);
        // The high bytes of height and width. This header has no checksum to renew.
        found[0] = found[2] = high;
        EXPECT_THROW(Picture::decode(jpeg), DataError);
    }
    EXPECT_THROW(make<Picture>(0, 5), DataError);
    EXPECT_THROW(make<Picture>(1 << 20, 1 << 20), DataError);
    EXPECT_THROW(Picture::fromArgb(2, 2, Bytes(15)), DataError);
    // -2 * -2 * 4 is 16, so the length fits, and the signs have to be checked for themselves.
    EXPECT_THROW(Picture::fromArgb(-2, -2, Bytes(16)), DataError);
}

// Somebody on a foreign network could fill the memory with a few of them, and they would stay on the device.
TEST(Picture, RefusesLargeOnesThatTakeOnlyAFewBytes) {
    // One bit a pixel, all zero, which packs to almost nothing. At four bytes a pixel, 3 million
    // pixels take 12 million bytes and 6 million take 24; the limit lies between.
    const Bytes row(3'000 / 8);
    const Bytes small = pngFile(3'000, 1'000, 1, PNG_COLOR_TYPE_GRAY, false, row);
    const Bytes large = pngFile(3'000, 2'000, 1, PNG_COLOR_TYPE_GRAY, false, row);
    EXPECT_LT(large.size(), 10'000u);
    EXPECT_NO_THROW(Picture::decode(small));
    EXPECT_THROW(Picture::decode(large), DataError);
}

TEST(Picture, TakesNoMemoryForTextsInItsFile) {
    // Ten texts of 7 MiB would unpack to 70 MiB, more than twice what is allowed below.
    const std::string words(7 << 20, 'x');
    Bytes file = pngFile(8, 1, 8, PNG_COLOR_TYPE_GRAY, false, Bytes(8), words, 10);
    EXPECT_LT(file.size(), 1u << 20);
    // Making the file took memory too, so the peak is reset first.
    forgetMostMemory();
    const int64_t before = mostMemory();
    EXPECT_EQ(Picture::decode(file)->width(), 8);
    EXPECT_LT(mostMemory() - before, 32 << 20);
}

TEST(Picture, FromOutsideHasRoomOnlyWithinALimitForAll) {
    // With a half and a quarter taken, another half does not fit, as that makes 1.25. Once
    // makeRoom has let go of the remembered half it does, with 0.75.
    std::optional<PictureMemory> remembered(PictureMemory::MOST / 2);
    const PictureMemory shown(PictureMemory::MOST / 4);
    const auto another = [] { const PictureMemory memory(PictureMemory::MOST / 2); };
    // Without a way to make room the request has to fail. The hook is shared beyond this test and
    // is put back at the end.
    const auto before = std::exchange(PictureMemory::makeRoom, nullptr);
    EXPECT_THROW(another(), DataError);
    PictureMemory::makeRoom = [&] { remembered.reset(); };
    EXPECT_NO_THROW(another());
    PictureMemory::makeRoom = before;
}

TEST(Picture, RefusesAJpegWithEndlessPasses) {
    // One pass for the averages, then one for each of the 63 other coefficients of three
    // components: 190 in all. The list itself makes the file progressive.
    std::vector<jpeg_scan_info> passes{{3, {0, 1, 2}, 0, 0, 0, 0}};
    for (int i = 1; i < 64; ++i)
        for (const int component : {0, 1, 2})
            passes.push_back({1, {component}, i, i, 0, 0});
    EXPECT_THROW(Picture::decode(jpegFile(20, 20, JCS_RGB, {200, 100, 50}, false, false, passes)), DataError);
    // Coefficients that no pass brings stay zero, so a short list still makes a valid file.
    passes.resize(20);
    EXPECT_NO_THROW(Picture::decode(jpegFile(20, 20, JCS_RGB, {200, 100, 50}, false, false, passes)));
}

TEST(Picture, LosesNoMoreThanMultiplyingMust) {
    Bytes argb;
    for (int alpha = 0; alpha < 256; ++alpha)
        for (int colour = 0; colour < 256; ++colour)
            for (const int byte : {alpha, colour, 255 - colour, 255})
                argb.push_back(uint8_t(byte));
    const Bytes once = Picture::fromArgb(256, 256, argb)->argb();
    for (size_t i = 0; i < argb.size(); i += 4) {
        ASSERT_EQ(once[i], argb[i]);
        // Rounding the multiplied colour costs up to 0.5, which grows to 127.5 / alpha when it is
        // divided again, and rounding that costs another 0.5. At alpha 51 this makes 3. With alpha
        // 0 no colour survives, so nothing is compared.
        for (size_t channel = 1; argb[i] && channel < 4; ++channel)
            ASSERT_LE(std::abs(once[i + channel] - argb[i + channel]), 127.5 / argb[i] + 0.5) << i;
    }
    EXPECT_EQ(Picture::fromArgb(256, 256, once)->argb(), once);
    EXPECT_EQ(Picture::decode(Picture::fromArgb(256, 256, once)->png())->argb(), once);
}

TEST(Picture, CopiesWhatLiesInBothPictures) {
    const Ref<Picture> source = colourful(4, 4);
    // From (-1, -2) with a size of 3 x 4, the source has columns 0 and 1 and rows 0 and 1. They
    // land 1 and 2 further in, so 2 x 2 pixels at (1, 2) are covered.
    const struct {
        const char* name;
        Rect from;
        Point to;
        Rect covered;
    } cases[] = {
        {"inside", {1, 1, 2, 2}, {3, 2}, {3, 2, 2, 2}},
        {"beyond the source's end", {2, 3, 5, 5}, {0, 0}, {0, 0, 2, 1}},
        {"before its beginning", {-1, -2, 3, 4}, {0, 0}, {1, 2, 2, 2}},
        {"beyond the target's end", {0, 0, 4, 4}, {4, 5}, {4, 5, 2, 1}},
        {"before its beginning, too", {0, 0, 4, 4}, {-3, -2}, {0, 0, 1, 2}},
        {"beside it", {0, 0, 4, 4}, {6, 0}, {}},
        {"far away", {1e300, 0, 4, 4}, {-1e300, 0}, {}},
    };
    for (const auto& [name, from, to, covered] : cases) {
        const Ref<Picture> target = make<Picture>(6, 6);
        target->copy(*source, from, to);
        // The source is opaque and the target empty, so the bounds show exactly what was copied.
        EXPECT_EQ(target->boundsOfAlpha(1), covered) << name;
        if (!covered.isEmpty()) {
            EXPECT_EQ(target->pixel(int(covered.x), int(covered.y)),
                      source->pixel(int(covered.x - to.x + from.x), int(covered.y - to.y + from.y)))
                << name;
        }
    }
}

TEST(Picture, CopiesPlainOrBlended) {
    const Ref<Picture> source = make<Picture>(2, 1);
    source->setPixel(0, 0, 0x80FF0000);
    const Ref<Picture> target = make<Picture>(2, 1);
    target->fill(target->area(), BLUE);
    // Red with 128 of 255 covers the blue, of which 127, or 0x7F, is left. A transparent pixel
    // changes nothing when blended, but in a plain copy it replaces what was there.
    target->copy(*source, source->area(), {}, true);
    expectNear(target->pixel(0, 0), 0xFF80007F, 1, "half red over blue");
    EXPECT_EQ(target->pixel(1, 0), BLUE);
    target->copy(*source, source->area(), {});
    EXPECT_EQ(target->pixel(0, 0), 0x80FF0000);
    EXPECT_EQ(target->pixel(1, 0), 0u);
}

TEST(Picture, CopiesWithinItself) {
    const Ref<Picture> picture = colourful(5, 5);
    const Ref<Picture> before = colourful(5, 5);
    // The areas overlap. Copied carelessly from the top, the first pixel would be read again from
    // where it was just written and smear along the diagonal.
    picture->copy(*picture, {0, 0, 4, 4}, {1, 1});
    for (int i = 1; i < 5; ++i)
        EXPECT_EQ(picture->pixel(i, i), before->pixel(i - 1, i - 1));
}

TEST(Picture, FindsTheBoundsOfItsAlpha) {
    const Ref<Picture> picture = make<Picture>(20, 10);
    EXPECT_TRUE(picture->boundsOfAlpha(16).isEmpty());
    picture->setPixel(0, 0, 0x0FFFFFFF);
    picture->setPixel(3, 7, 0x10FFFFFF);
    picture->setPixel(12, 4, BLUE);
    // Alpha 0x0F is just below 16 and 0x10 just reaches it. Columns 3 to 12 and rows 4 to 7 give
    // 10 x 4.
    EXPECT_EQ(picture->boundsOfAlpha(16), (Rect{3, 4, 10, 4}));
    EXPECT_EQ(picture->boundsOfAlpha(15), (Rect{0, 0, 13, 8}));
}

TEST(Picture, KnowsWhetherItIsOpaque) {
    const Ref<Picture> picture = colourful(20, 10);
    EXPECT_TRUE(picture->opaque());
    EXPECT_EQ(cairo_surface_get_content(picture->source()), CAIRO_CONTENT_COLOR);
    picture->setPixel(19, 9, 0xFE000000);
    EXPECT_FALSE(picture->opaque());
    EXPECT_EQ(picture->source(), picture->surface());
}

// A large one is made between the frames.
static cairo_surface_t* readyCopy(const Picture& picture, int width, int height) {
    // The first request lets the work begin, the second fetches the result, or null if there is
    // none.
    picture.scaled(width, height);
    while (Piecework::busy())
        Piecework::doPiece();
    return picture.scaled(width, height);
}

TEST(Picture, KeepsScaledCopiesWithinBounds) {
    const Ref<Picture> picture = colourful(150, 110);
    const auto asked = [&](int width, int height) {
        for (int i = 0; i < 3; ++i)
            picture->scaled(width, height);
        return readyCopy(*picture, width, height);
    };
    EXPECT_EQ(picture->scaled(150, 110), picture->source());
    EXPECT_EQ(picture->scaled(200, 150), nullptr); // its scale may be on the move
    cairo_surface_t* half = asked(200, 150);
    EXPECT_EQ(cairo_image_surface_get_width(half), 200);

    // One reference is the test's own, so a count above 1 means that the picture holds the surface
    // too. The own one also keeps it readable after the picture has let go.
    const auto alive = [](cairo_surface_t* surface) { return cairo_surface_get_reference_count(surface) > 1; };
    cairo_surface_reference(half);
    // Twenty-nine other sizes come by. This time the copy is asked for in between and stays; in
    // the next loop it is not, and has to go.
    for (int width = 201; width < 230; ++width) {
        asked(width, 150);
        EXPECT_EQ(picture->scaled(200, 150), half); // still in use
    }
    for (int width = 201; width < 230; ++width)
        asked(width, 150);
    EXPECT_FALSE(alive(half));
    cairo_surface_destroy(half);

    // Of these large copies two are kept at a time, and the third drops the oldest.
    cairo_surface_t* large = cairo_surface_reference(asked(1200, 900));
    asked(1201, 900);
    EXPECT_TRUE(alive(large));
    asked(1202, 900);
    EXPECT_FALSE(alive(large));
    cairo_surface_destroy(large);
    EXPECT_EQ(asked(100000, 100000), nullptr);

    const Ref<Picture> landscape = colourful(150, 110);
    EXPECT_FALSE(landscape->scaled(1200, 900, true)) << "it would take too long";
    EXPECT_TRUE(readyCopy(*landscape, 1200, 900));
    EXPECT_FALSE(landscape->scaled(1201, 900, true)) << "its scale is on the move";
}

TEST(Picture, ScaledCopiesOfAllPicturesHaveALimit) {
    std::vector<Ref<Picture>> pictures;
    const auto isCopied = [&](size_t index) { return readyCopy(*pictures[index], 1500, 1200) != nullptr; };
    for (size_t i = 0; i < 20; ++i) {
        pictures.push_back(make<Picture>(10, 10));
        for (int times = 0; times < 3; ++times)
            isCopied(i);
        // Picture 0 is asked for in each round and picture 1 only in its own, so the limit has to
        // drop the latter first. Twenty copies would take 1500 * 1200 * 4 * 20, or 144 million
        // bytes.
        EXPECT_TRUE(isCopied(0)) << "it is shown all the time";
    }
    EXPECT_TRUE(isCopied(19));
    EXPECT_FALSE(isCopied(1));
}

TEST(Picture, ScalesWithoutFadingAtTheEdges) {
    const Ref<Picture> red = make<Picture>(30, 30);
    red->fill(red->area(), RED);
    red->setPixel(15, 15, 0); // with an alpha channel
    red->scaled(47, 100);
    red->scaled(47, 100);
    const auto* pixels = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(red->scaled(47, 100)));
    // If the scaling mixed in the emptiness beyond the rim, the alpha here would fall below 255.
    // Index 46 is the last pixel of the first row.
    EXPECT_EQ(pixels[0], RED);
    EXPECT_EQ(pixels[46], RED);
}
