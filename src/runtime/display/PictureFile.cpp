#include "runtime/display/Picture.h"
#include "runtime/display/Pixels.h"
#include "runtime/files/Files.h"

#include <algorithm>
#include <bit>
#include <csetjmp>
#include <cstdio>
#include <jerror.h>
#include <jpeglib.h>
#include <png.h>

// Both libraries write a pixel's four bytes in the order in which Cairo reads them as one number.
static_assert(std::endian::native == std::endian::little);

namespace {

bool beginsWith(ByteView data, std::initializer_list<uint8_t> bytes) {
    return data.size() >= bytes.size() && std::equal(bytes.begin(), bytes.end(), data.begin());
}

// What a file claims is checked before it costs memory: a few kilobytes from a foreign network must not become
// gigabytes. Large pictures of a game have some detail, too.
void checkSize(uint64_t width, uint64_t height, ByteView file) {
    constexpr uint64_t MOST = 16 << 20, MOST_PLAIN = 4 << 20, PIXELS_A_BYTE = 128;
    const uint64_t pixels = width * height;
    if (pixels > MOST || (pixels > MOST_PLAIN && pixels > file.size() * PIXELS_A_BYTE))
        throw DataError("a picture that is too large");
}

Ref<Picture> decodePng(ByteView data) {
    struct Image : png_image {
        Image() : png_image{} { version = PNG_IMAGE_VERSION; }
        ~Image() { png_image_free(this); }
        void check(int done) const {
            if (!done)
                throw DataError("a damaged PNG: " + std::string(message));
        }
    } image;
    image.check(png_image_begin_read_from_memory(&image, data.data(), data.size()));
    image.format = PNG_FORMAT_BGRA;
    image.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;
    checkSize(image.width, image.height, data);
    Ref<Picture> picture = make<Picture>(int(image.width), int(image.height));
    const Pixels pixels(picture->surface());
    image.check(png_image_finish_read(&image, nullptr, pixels.row(0),
                                      cairo_image_surface_get_stride(picture->surface()), nullptr));
    for (int y = 0; y < pixels.height(); ++y) {
        uint32_t* row = pixels.row(y);
        for (int x = 0; x < pixels.width(); ++x)
            row[x] = multiplied(row[x]);
    }
    picture->changed();
    return picture;
}

// Reads a JPEG with libjpeg, which reports an error by a call that must not return.
class JpegReader {
public:
    JpegReader() {
        jpeg_.err = jpeg_std_error(&errors_);
        jpeg_.client_data = this;
        errors_.error_exit = [](j_common_ptr jpeg) {
            auto& self = *static_cast<JpegReader*>(jpeg->client_data);
            jpeg->err->format_message(jpeg, self.message_);
            std::longjmp(self.back_, 1);
        };
        errors_.emit_message = [](j_common_ptr jpeg, int) {
            // libjpeg would go on and make the missing pixels up.
            for (const int damage : {JWRN_JPEG_EOF, JWRN_HIT_MARKER, JWRN_HUFF_BAD_CODE, JWRN_MUST_RESYNC})
                if (jpeg->err->msg_code == damage)
                    jpeg->err->error_exit(jpeg);
        };
        progress_.progress_monitor = [](j_common_ptr jpeg) {
            // A few bytes can make one more pass over all pixels. Real pictures need about ten.
            if (reinterpret_cast<j_decompress_ptr>(jpeg)->input_scan_number > 100)
                ERREXIT(jpeg, JERR_BAD_PROGRESSION);
        };
    }
    ~JpegReader() { jpeg_destroy_decompress(&jpeg_); }
    JpegReader(const JpegReader&) = delete;

    // Reads as far as the size and the colours.
    void open(ByteView data) {
        run([&](jpeg_decompress_struct& jpeg) {
            jpeg_create_decompress(&jpeg);
            jpeg.progress = &progress_;
            jpeg_mem_src(&jpeg, data.data(), data.size());
            jpeg_read_header(&jpeg, TRUE);
        });
    }
    // An error jumps out of the step, so nothing in there may need a destructor.
    template <class Step> void run(Step step) {
        if (setjmp(back_))
            throw DataError("a damaged JPEG: " + std::string(message_));
        step(jpeg_);
    }
    jpeg_decompress_struct& jpeg() { return jpeg_; }

private:
    jpeg_decompress_struct jpeg_{};
    jpeg_error_mgr errors_{};
    jpeg_progress_mgr progress_{};
    std::jmp_buf back_{};
    char message_[JMSG_LENGTH_MAX]{};
};

// Cyan, magenta, yellow and black in four bytes. Files with Adobe's marker hold them inverted.
uint32_t printed(uint32_t ink, bool inverted) {
    if (!inverted)
        ink = ~ink;
    const uint32_t light = ink >> 24;
    const auto channel = [&](int shift) { return ((ink >> shift & 0xFF) * light + 127) / 255; };
    return 0xFF000000 | channel(0) << 16 | channel(8) << 8 | channel(16);
}

Ref<Picture> decodeJpeg(ByteView data) {
    JpegReader reader;
    reader.open(data);
    const int width = int(reader.jpeg().image_width);
    const int height = int(reader.jpeg().image_height);
    checkSize(reader.jpeg().image_width, reader.jpeg().image_height, data);
    const J_COLOR_SPACE colours = reader.jpeg().jpeg_color_space;
    const bool inks = colours == JCS_CMYK || colours == JCS_YCCK;
    reader.jpeg().out_color_space = inks ? JCS_CMYK : JCS_EXT_BGRA;
    Ref<Picture> picture = make<Picture>(width, height);
    const Pixels pixels(picture->surface());
    reader.run([&](jpeg_decompress_struct& jpeg) {
        jpeg_start_decompress(&jpeg);
        while (jpeg.output_scanline < jpeg.output_height) {
            auto* row = reinterpret_cast<JSAMPROW>(pixels.row(int(jpeg.output_scanline)));
            jpeg_read_scanlines(&jpeg, &row, 1);
        }
    });
    for (int y = 0; inks && y < height; ++y) {
        uint32_t* row = pixels.row(y);
        for (int x = 0; x < width; ++x)
            row[x] = printed(row[x], reader.jpeg().saw_Adobe_marker);
    }
    picture->changed();
    return picture;
}

} // namespace

Ref<Picture> Picture::decode(ByteView data) {
    if (beginsWith(data, {0x89, 'P', 'N', 'G', '\r', '\n', 0x1A, '\n'}))
        return decodePng(data);
    if (beginsWith(data, {0xFF, 0xD8, 0xFF}))
        return decodeJpeg(data);
    throw DataError("neither a PNG nor a JPEG");
}

Bytes Picture::png() const {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(width_);
    image.height = png_uint_32(height_);
    image.format = PNG_FORMAT_ARGB;
    image.flags = PNG_IMAGE_FLAG_FAST; // a third of the time for a quarter more bytes
    const Bytes pixels = argb();
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    Bytes file(size);
    if (!png_image_write_to_memory(&image, file.data(), &size, 0, pixels.data(), 0, nullptr))
        throw DataError("no PNG could be made: " + std::string(image.message));
    file.resize(size);
    return file;
}

bool Picture::savePng(const std::string& path) const {
    return Files::write(path, png());
}
