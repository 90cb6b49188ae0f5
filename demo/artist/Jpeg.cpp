/*
 * Compresses a picture to a JPEG in memory with libjpeg, one row at a time, after laying its
 * pixels on black. The library needs its calls in this order.
 */
#include "demo/artist/Jpeg.h"

#include "runtime/display/Picture.h"

#include <cstdio>
#include <cstdlib>
#include <jpeglib.h>

Bytes jpegOf(const Picture& picture, int quality) {
    jpeg_compress_struct jpeg;
    jpeg_error_mgr errors;
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    unsigned char* data = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &data, &size);
    jpeg.image_width = unsigned(picture.width());
    jpeg.image_height = unsigned(picture.height());
    jpeg.input_components = 3;
    jpeg.in_color_space = JCS_RGB;
    // Needs the colour space from above, and resets the sampling factors, which are therefore set
    // after it.
    jpeg_set_defaults(&jpeg);
    jpeg_set_quality(&jpeg, quality, TRUE);
    jpeg.comp_info[0].h_samp_factor = jpeg.comp_info[0].v_samp_factor = 1; // colours as fine as the light
    jpeg_start_compress(&jpeg, TRUE);
    const Bytes argb = picture.argb();
    Bytes line(size_t(picture.width()) * 3);
    for (int y = 0; y < picture.height(); ++y) {
        const uint8_t* from = &argb[size_t(y) * picture.width() * 4];
        // Alpha comes first of the four bytes: a channel of 200 at alpha 128 becomes 200 * 128 /
        // 255 = 100.
        for (int x = 0; x < picture.width(); ++x, from += 4)
            for (int channel = 0; channel < 3; ++channel)
                line[size_t(x) * 3 + channel] = uint8_t(from[1 + channel] * from[0] / 255);
        JSAMPROW row = line.data();
        jpeg_write_scanlines(&jpeg, &row, 1);
    }
    jpeg_finish_compress(&jpeg);
    // Copied only now, as finishing writes the last bytes and settles `data` and `size`. The
    // buffer is ours to free.
    const Bytes result(data, data + size);
    jpeg_destroy_compress(&jpeg);
    std::free(data);
    return result;
}
