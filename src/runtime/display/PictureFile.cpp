#include "runtime/display/PictureReader.h"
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

class PictureReader::Format {
public:
    virtual ~Format() = default;

    Piecework::Piece next(size_t bytes) {
        const size_t rowBytes = size_t(picture->width()) * 4;
        const int rows = int(std::clamp<size_t>(bytes / rowBytes, 1, size_t(rowsOfAllPasses() - rowsRead)));
        readRows(rows);
        rowsRead += rows;
        const bool goesOn = rowsRead < rowsOfAllPasses();
        if (!goesOn)
            picture->changed();
        return {size_t(rows) * rowBytes, goesOn};
    }

    Ref<Picture> picture;

protected:
    virtual void readRows(int rows) = 0;
    virtual int rowsOfAllPasses() const { return picture->height(); }

    int rowsRead = 0;
};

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

// libpng, too, reports an error by a call that must not return.
class Png : public PictureReader::Format {
public:
    explicit Png(ByteView file) : left_(file) {
        const auto fail = [](png_structp png, const char* message) {
            auto& self = *static_cast<Png*>(png_get_error_ptr(png));
            std::snprintf(self.message_, sizeof(self.message_), "%s", message); // it stands on a stack that ends here
            std::longjmp(self.back_, 1);
        };
        png_ = png_create_read_struct(PNG_LIBPNG_VER_STRING, this, fail, [](png_structp, const char*) {});
        info_ = png_ ? png_create_info_struct(png_) : nullptr;
        if (!info_)
            throw std::bad_alloc();
        run([&] { readHeader(); });
        checkSize(png_get_image_width(png_, info_), png_get_image_height(png_, info_), file);
        run([&] { chooseColours(); });
        picture = unfilledPicture(int(png_get_image_width(png_, info_)), int(png_get_image_height(png_, info_)));
    }

private:
    // An error jumps out of the step, so nothing in there may need a destructor.
    template <class Step> void run(Step step) {
        if (setjmp(back_))
            throw DataError("a damaged PNG: " + std::string(message_));
        step();
    }

    void readHeader() {
        png_set_read_fn(png_, this, [](png_structp png, png_bytep to, size_t size) {
            ByteView& left = static_cast<Png*>(png_get_io_ptr(png))->left_;
            if (size > left.size())
                png_error(png, "it ends too early");
            std::copy_n(left.data(), size, to);
            left = left.subspan(size);
        });
        png_set_benign_errors(png_, 1);
        png_set_chunk_cache_max(png_, 1); // no texts: packed ones can be a thousand times as large as the file
        png_read_info(png_, info_);
    }

    // Whatever the file holds becomes blue, green, red and alpha of eight bits, as a screen shows them.
    void chooseColours() {
        png_set_expand(png_);
        png_set_gray_to_rgb(png_);
        png_set_scale_16(png_);
        png_set_add_alpha(png_, 255, PNG_FILLER_AFTER);
        png_set_alpha_mode_fixed(png_, PNG_ALPHA_PNG, PNG_DEFAULT_sRGB);
        png_set_bgr(png_);
        passes_ = png_set_interlace_handling(png_);
        png_read_update_info(png_, info_);
    }

    int rowsOfAllPasses() const override { return picture->height() * passes_; }

    void readRows(int rows) override {
        const Pixels pixels(picture->surface());
        const int height = pixels.height();
        run([&] {
            for (int row = rowsRead; row < rowsRead + rows; ++row)
                png_read_row(png_, reinterpret_cast<png_bytep>(pixels.row(row % height)), nullptr);
        });
        for (int row = std::max(rowsRead, height * (passes_ - 1)); row < rowsRead + rows; ++row) {
            uint32_t* pixel = pixels.row(row % height);
            for (int x = 0; x < pixels.width(); ++x)
                pixel[x] = multiplied(pixel[x]);
        }
    }

    ByteView left_;
    struct Structs {
        ~Structs() { png_destroy_read_struct(&png, &info, nullptr); }
        png_structp png = nullptr;
        png_infop info = nullptr;
    } structs_; // they go even when the constructor throws
    png_structp& png_ = structs_.png;
    png_infop& info_ = structs_.info;
    int passes_ = 1;
    char message_[128]{};
    std::jmp_buf back_{};
};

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

class Jpeg : public PictureReader::Format {
public:
    explicit Jpeg(ByteView file) {
        reader_.open(file);
        jpeg_decompress_struct& jpeg = reader_.jpeg();
        checkSize(jpeg.image_width, jpeg.image_height, file);
        inks_ = jpeg.jpeg_color_space == JCS_CMYK || jpeg.jpeg_color_space == JCS_YCCK;
        jpeg.out_color_space = inks_ ? JCS_CMYK : JCS_EXT_BGRA;
        picture = unfilledPicture(int(jpeg.image_width), int(jpeg.image_height));
    }

private:
    void readRows(int rows) override {
        const Pixels pixels(picture->surface());
        reader_.run([&](jpeg_decompress_struct& jpeg) {
            if (rowsRead == 0)
                jpeg_start_decompress(&jpeg);
            for (int y = rowsRead; y < rowsRead + rows; ++y) {
                auto* row = reinterpret_cast<JSAMPROW>(pixels.row(y));
                jpeg_read_scanlines(&jpeg, &row, 1);
            }
        });
        for (int y = rowsRead; inks_ && y < rowsRead + rows; ++y) {
            uint32_t* row = pixels.row(y);
            for (int x = 0; x < pixels.width(); ++x)
                row[x] = printed(row[x], reader_.jpeg().saw_Adobe_marker);
        }
    }

    JpegReader reader_;
    bool inks_;
};

std::unique_ptr<PictureReader::Format> formatOf(ByteView file) {
    if (beginsWith(file, {0x89, 'P', 'N', 'G', '\r', '\n', 0x1A, '\n'}))
        return std::make_unique<Png>(file);
    if (beginsWith(file, {0xFF, 0xD8, 0xFF}))
        return std::make_unique<Jpeg>(file);
    throw DataError("neither a PNG nor a JPEG");
}

} // namespace

PictureReader::PictureReader(ByteView file) : format_(formatOf(file)) {}

PictureReader::~PictureReader() = default;

Piecework::Piece PictureReader::next(size_t bytes) {
    return format_->next(bytes);
}

const Ref<Picture>& PictureReader::picture() const {
    return format_->picture;
}

Ref<Picture> Picture::decode(ByteView data) {
    PictureReader reader(data);
    while (reader.next(SIZE_MAX).goesOn)
        continue;
    return reader.picture();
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
