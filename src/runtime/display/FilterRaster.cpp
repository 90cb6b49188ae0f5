/*
 * Changes the pixels of a cairo surface in place by a list of filters or by a colour transform.
 * Colour changes go straight to recolour, block by block. Glow, blur and bevel first copy numbers
 * into a Plane, blur that, and write the result back through lay or packed. Pixels hold colours
 * already multiplied by their alpha, so each step keeps a colour between 0 and its alpha. The
 * filters run in list order, each on what the one before left, within an area that is worked out
 * once beforehand.
 */
#include "runtime/display/FilterRaster.h"

#include "runtime/display/Pixels.h"

#include <algorithm>
#include <cmath>
#include <cstring>
#include <numbers>
#include <vector>

namespace {

// The inner loops here run over a constant number of neighbours without a branch, so that compilers turn them into
// vectors: pixels of a row in blocks, and lines that are blurred side by side in lanes.
constexpr int BLOCK = 16;
// LANES divided by the numbers per pixel has to come out whole: one-number planes blur four rows
// at once, four-number planes the four channels of one row. The signed type lets offsets before
// the start of a line be negative.
constexpr ptrdiff_t LANES = 4;

// Rounds up to a multiple of the unit: 17 in units of 16 gives 32, while 16 stays 16.
int filledUp(int count, int unit) {
    return (count + unit - 1) / unit * unit;
}

// Hands over all pixels in blocks: the block, its row, and the place of its first pixel.
template <class Work> void eachBlock(const Pixels& pixels, Work work) {
    const int whole = pixels.width() / BLOCK * BLOCK;
    const int rest = pixels.width() - whole;
    for (int y = 0; y < pixels.height(); ++y) {
        uint32_t* row = pixels.row(y);
        for (int x = 0; x < whole; x += BLOCK)
            work(row + x, y, x);
        if (rest) {
            // The last pixels of a row go through a block filled up with transparent ones, so the
            // work may read and write all 16 places. Only the real pixels are copied back,
            // whatever the work left in the others.
            uint32_t last[BLOCK] = {};
            std::copy_n(row + whole, rest, last);
            work(last, y, whole);
            std::copy_n(last, rest, row + whole);
        }
    }
}

float channel(uint32_t pixel, int shift) {
    return float(int(pixel >> shift & 0xFF));
}

float between(float value, float least, float most) {
    value = value > least ? value : least;
    return value < most ? value : most;
}

// Expects values from 0 to 255. Adding 0.5 before the cut rounds to the nearest number; a larger
// value would spill into the bits of the next channel.
uint32_t packed(float alpha, float red, float green, float blue) {
    const auto rounded = [](float value) {
        value += 0.5F;
        return uint32_t(int(value));
    };
    return rounded(alpha) << 24 | rounded(red) << 16 | rounded(green) << 8 | rounded(blue);
}

// Rows and columns in the order red, green, blue, alpha; the last column is added.
using ColourMatrix = std::array<std::array<float, 5>, 4>;

void recolour(const Pixels& pixels, const ColourMatrix& matrix) {
    const std::array<float, 5>& forAlpha = matrix[3];
    const float opacity = forAlpha[3];
    // Holds when the new alpha is just the old one times a factor from 0 to 1, with no share from
    // the colours and nothing added.
    if (forAlpha == std::array<float, 5>{0, 0, 0, opacity, 0} && opacity >= 0 && opacity <= 1) {
        // The usual cases are quick: as the alpha only shrinks, the colours can stay multiplied with it, and what
        // becomes grey needs only one of them.
        const auto work = [&](auto isGrey) {
            // isGrey is a type rather than a flag, so the choice is settled for each of the two
            // loops and costs nothing per pixel.
            eachBlock(pixels, [m = matrix, opacity, isGrey](uint32_t* block, int, int) {
                for (int i = 0; i < BLOCK; ++i) {
                    const float a = channel(block[i], 24), r = channel(block[i], 16), g = channel(block[i], 8),
                                b = channel(block[i], 0);
                    const auto row = [&](const std::array<float, 5>& f) {
                        // The old colours carry the alpha already, but what is added does not and
                        // has to be multiplied here. With alpha 128, an added 51 counts as 25.6,
                        // so a stored red of 64 becomes 89.6 and is rounded to 90.
                        const float added = (f[3] * a + f[4]) * (a * (1 / 255.0F));
                        return opacity * between(f[0] * r + f[1] * g + f[2] * b + added, 0, a);
                    };
                    const float red = row(m[0]);
                    block[i] = packed(opacity * a, red, isGrey ? red : row(m[1]), isGrey ? red : row(m[2]));
                }
            });
        };
        if (matrix[0] == matrix[1] && matrix[0] == matrix[2])
            work(std::true_type());
        else
            work(std::false_type());
        return;
    }
    eachBlock(pixels, [m = matrix](uint32_t* block, int, int) {
        for (int i = 0; i < BLOCK; ++i) {
            const float a = channel(block[i], 24);
            // Takes the alpha out of the colours, since the matrix is meant for plain ones. An
            // alpha of 0 is divided as 1, which avoids a division by zero; the colours are 0 there
            // anyway.
            const float plain = 255 / between(a, 1, 255);
            const float r = channel(block[i], 16) * plain, g = channel(block[i], 8) * plain,
                        b = channel(block[i], 0) * plain;
            const auto row = [&](const std::array<float, 5>& f) {
                return f[0] * r + f[1] * g + f[2] * b + f[3] * a + f[4];
            };
            const float alpha = between(row(m[3]), 0, 255);
            const auto colour = [&](const std::array<float, 5>& f) {
                // Multiplies with the new alpha, not the old one, and keeps the colour from
                // exceeding it.
                return between(row(f) * (alpha * (1 / 255.0F)), 0, alpha);
            };
            block[i] = packed(alpha, colour(m[0]), colour(m[1]), colour(m[2]));
        }
    });
}

// The average over a stretch that is centred on a pixel. A stretch of 2 takes half of each neighbour.
struct Box {
    // A size of 6 gives a side of 2.5: two full neighbours and half of a third on each side, with
    // a share of 1/6. Sizes below 1 count as 1 and leave everything as it is; the upper limit also
    // bounds the margins that blur sets aside.
    explicit Box(double size) {
        const double side = (std::clamp(size, 1.0, 4000.0) - 1) / 2;
        whole = int(side);
        part = float(side - whole);
        share = float(1 / (1 + 2 * side));
    }
    bool isNothing() const { return share == 1; }

    int whole;   // neighbours on each side that count fully
    float part;  // how much the next one counts
    float share; // of one pixel
};

// One or four numbers for each pixel. Rows are long enough for whole blocks, and their count fills the lanes.
class Plane {
public:
    // The stride is a multiple of 16 already, so setting that bit adds a block only to an even
    // number of them: 32 becomes 48, and 48 stays. Rows are filled up to a multiple of four,
    // because blur handles four at a time even at the bottom.
    Plane(const Pixels& pixels, int numbers)
        : width_(pixels.width()), height_(pixels.height()), numbers_(numbers),
          // An odd number of blocks, or the numbers of a column would push each other out of the processor's cache.
          stride_(filledUp(width_, BLOCK) * numbers | BLOCK), values_(size_t(stride_) * filledUp(height_, LANES)) {}

    float* row(int y, int x = 0) { return values_.data() + int64_t(y) * stride_ + int64_t(x) * numbers_; }
    const float* row(int y, int x = 0) const { return const_cast<Plane*>(this)->row(y, x); }

    // Outside the plane everything is 0. The index fits planes with one number per pixel only.
    float at(int x, int y) const { return x < 0 || y < 0 || x >= width_ || y >= height_ ? 0 : row(y)[x]; }
    // Mixes the four nearest values by distance: at x = 2.25, column 2 counts 0.75 and column 3
    // counts 0.25. Rounding down with floor matters left of 0, where a plain cut to int would pick
    // the wrong column.
    float at(double x, double y) const {
        const double left = std::floor(x), top = std::floor(y);
        const float right = float(x - left), down = float(y - top);
        const int i = int(left), j = int(top);
        return (at(i, j) * (1 - right) + at(i + 1, j) * right) * (1 - down) +
               (at(i, j + 1) * (1 - right) + at(i + 1, j + 1) * right) * down;
    }

    // Runs over the filled-up places too, so the change must cope with the zeros there.
    template <class Change> void change(Change change) {
        for (float *block = values_.data(), *end = block + values_.size(); block < end; block += BLOCK)
            for (int i = 0; i < BLOCK; ++i)
                block[i] = change(block[i]);
    }

    // Blurs along the rows first and then along the columns, which together average over a
    // rectangle. The last group of lanes may reach into the filled-up rows or columns, which the
    // constructor has made room for.
    void blur(double x, double y, int times) {
        if (const Box box(x); !box.isNothing())
            for (int i = 0; i < height_; i += LANES / numbers_)
                blur(row(i), width_, numbers_, numbers_ == 1 ? stride_ : 1, box, times);
        if (const Box box(y); !box.isNothing())
            for (int i = 0; i < width_ * numbers_; i += LANES)
                blur(row(0) + i, height_, stride_, 1, box, times);
    }

private:
    // Blurs LANES lines side by side. `along` and `across` lead to the next number of a line and to the next line.
    void blur(float* first, int length, int along, int across, const Box& box, int times) {
        // The average looks one pixel further than the full neighbours on each side, so that many
        // empty places are needed at both ends. They stay 0 in both buffers, as only the line
        // itself is written; what a pass spreads beyond the line is therefore lost to the next
        // one.
        const size_t margin = (box.whole + 1) * LANES;
        from_.assign(length * LANES + 2 * margin, 0);
        to_.assign(from_.size(), 0);
        float* line = from_.data() + margin;
        for (int i = 0; i < length; ++i)
            for (int lane = 0; lane < LANES; ++lane)
                line[i * LANES + lane] = first[int64_t(i) * along + int64_t(lane) * across];
        for (int i = 0; i < times; ++i) {
            average(from_.data() + margin, to_.data() + margin, length, box);
            // The newest result is always in from_ after this, also when there were no passes at
            // all. The swap exchanges the buffers, so pointers into them have to be fetched anew.
            from_.swap(to_);
        }
        line = from_.data() + margin;
        for (int i = 0; i < length; ++i)
            for (int lane = 0; lane < LANES; ++lane)
                first[int64_t(i) * along + int64_t(lane) * across] = line[i * LANES + lane];
    }

    // Keeps a running sum, so the cost per pixel doesn't grow with the box. The two stretches must
    // not overlap.
    static void average(const float* __restrict from, float* __restrict to, int length, const Box box) {
        float sum[LANES] = {};
        // Starts one neighbour short, as the loop below adds the last one before using the sum.
        // With one full neighbour, the sum starts with places -1 and 0; pixel 0 then adds place 1,
        // takes its part of -2 and 2, and drops -1.
        for (int i = -box.whole; i < box.whole; ++i)
            for (int lane = 0; lane < LANES; ++lane)
                sum[lane] += from[i * LANES + lane];
        const float* before = from - (box.whole + 1) * LANES;
        const float* last = from + box.whole * LANES;
        for (int i = 0; i < length; ++i, before += LANES, last += LANES, to += LANES)
            for (int lane = 0; lane < LANES; ++lane) {
                sum[lane] += last[lane];
                to[lane] = (sum[lane] + box.part * (before[lane] + last[lane + LANES])) * box.share;
                sum[lane] -= before[lane + LANES];
            }
    }

    int width_;
    int height_;
    int numbers_;
    int stride_;
    std::vector<float> values_;
    std::vector<float> from_; // the lanes while they are blurred, with empty places before and after
    std::vector<float> to_;
};

Plane alphaOf(const Pixels& pixels) {
    Plane plane(pixels, 1);
    eachBlock(pixels, [&](const uint32_t* block, int y, int x) {
        float* values = plane.row(y, x);
        for (int i = 0; i < BLOCK; ++i)
            values[i] = channel(block[i], 24);
    });
    return plane;
}

// OUTSIDE fills only what the pixel's transparency leaves free; INSIDE replaces part of the pixel
// and keeps its alpha, unless the object is knocked out.
enum class Place { OUTSIDE, INSIDE };

// Lays a colour behind the object or over it, as strong (0 to 1) as the plane says.
void lay(const Pixels& pixels, const Plane& strengths, uint32_t colour, Place place, bool knockout) {
    const bool inside = place == Place::INSIDE;
    const float room = inside ? 0 : 255, perAlpha = inside ? 1 : -1; // how much of the pixel it can take
    const float kept = knockout ? 0 : 1, covered = inside && !knockout ? 1 : 0;
    const float red = channel(colour, 16) / 255, green = channel(colour, 8) / 255, blue = channel(colour, 0) / 255;
    eachBlock(pixels, [=, &strengths](uint32_t* block, int y, int x) {
        const float* strength = strengths.row(y, x);
        for (int i = 0; i < BLOCK; ++i) {
            const float alpha = channel(block[i], 24);
            // At strength 0.5, a pixel of alpha 55 takes 100 from outside and ends at 155. Inside,
            // at 0.25, a pixel of alpha 200 takes 50 and keeps 150 of its own. Strengths above 1
            // would overflow in packed.
            const float added = strength[i] * (room + perAlpha * alpha);
            const float old = kept - covered * strength[i];
            block[i] = packed(alpha * old + added, channel(block[i], 16) * old + red * added,
                              channel(block[i], 8) * old + green * added, channel(block[i], 0) * old + blue * added);
        }
    });
}

void apply(const Pixels& pixels, const ColorMatrixFilter& filter, double) {
    ColourMatrix matrix;
    // Entry 7 lands in row 1, column 2.
    for (size_t i = 0; i < filter.matrix.size(); ++i)
        matrix[i / 5][i % 5] = float(filter.matrix[i]);
    recolour(pixels, matrix);
}

void apply(const Pixels& pixels, const GlowFilter& filter, double pixelsPerUnit) {
    Plane plane = alphaOf(pixels);
    plane.blur(filter.blurX * pixelsPerUnit, filter.blurY * pixelsPerUnit, filter.quality);
    const float alpha = float(std::clamp(filter.alpha, 0.0, 1.0));
    const float factor = alpha * float(filter.strength / 255) * (filter.inner ? -1 : 1);
    // An inner glow is strongest where the blurred alpha is low, near the edges: with alpha 1 and
    // strength 2, a blurred 204 gives 2 - 1.6 = 0.4. An outer glow grows with the blurred alpha
    // instead, and 64 gives about 0.5.
    const float start = filter.inner ? alpha * float(filter.strength) : 0;
    plane.change([=](float blurred) { return between(start + factor * blurred, 0, alpha); });
    lay(pixels, plane, filter.color, filter.inner ? Place::INSIDE : Place::OUTSIDE, filter.knockout);
}

void apply(const Pixels& pixels, const BlurFilter& filter, double pixelsPerUnit) {
    Plane plane(pixels, 4);
    eachBlock(pixels, [&](const uint32_t* block, int y, int x) {
        // Reads the channels in memory order, which is blue, green, red, alpha on a little-endian
        // processor; packed gets them back in reverse. As the colours carry their alpha,
        // transparent neighbours don't tint the average.
        const auto* bytes = reinterpret_cast<const uint8_t*>(block);
        float* values = plane.row(y, x);
        for (int i = 0; i < 4 * BLOCK; ++i)
            values[i] = bytes[i];
    });
    plane.blur(filter.blurX * pixelsPerUnit, filter.blurY * pixelsPerUnit, filter.quality);
    eachBlock(pixels, [&](uint32_t* block, int y, int x) {
        const float* values = plane.row(y, x);
        for (int i = 0; i < BLOCK; ++i, values += 4)
            block[i] = packed(values[3], values[2], values[1], values[0]);
    });
}

void apply(const Pixels& pixels, const BevelFilter& filter, double pixelsPerUnit) {
    Plane blurred = alphaOf(pixels);
    blurred.blur(filter.blurX * pixelsPerUnit, filter.blurY * pixelsPerUnit, filter.quality);
    const double angle = filter.angle * std::numbers::pi / 180;
    const double dx = std::cos(angle) * filter.distance * pixelsPerUnit;
    const double dy = std::sin(angle) * filter.distance * pixelsPerUnit;
    Plane light(pixels, 1);
    Plane shadow(pixels, 1);
    for (int y = 0; y < pixels.height(); ++y)
        for (int x = 0; x < pixels.width(); ++x) {
            // Compares the blurred alpha ahead along the angle with that behind. At 45 degrees, a
            // top left edge has the object ahead and emptiness behind, so it rises and is lit; the
            // bottom right edge falls and is shaded. A pixel gets one of the two at most, so the
            // order of laying them doesn't matter.
            const float rise = (blurred.at(x + dx, y + dy) - blurred.at(x - dx, y - dy)) * float(filter.strength / 255);
            light.row(y)[x] = between(rise, 0, 1) * float(std::clamp(filter.highlightAlpha, 0.0, 1.0));
            shadow.row(y)[x] = between(-rise, 0, 1) * float(std::clamp(filter.shadowAlpha, 0.0, 1.0));
        }
    lay(pixels, light, filter.highlightColor, Place::INSIDE, false);
    lay(pixels, shadow, filter.shadowColor, Place::INSIDE, false);
}

// The part that the filters change. Most objects leave much of their area empty, a text above all.
Area changedBy(const Filters& filters, const Pixels& pixels, double pixelsPerUnit) {
    // A transparent pixel has 0 in all channels, so only the last matrix entry can make it
    // visible.
    const auto needsAll = [](const Filter& filter) {
        const auto* colours = std::get_if<ColorMatrixFilter>(&filter);
        const auto* glow = std::get_if<GlowFilter>(&filter);
        if (colours)
            return colours->matrix.back() > 0;                                       // shows what was transparent
        return std::holds_alternative<BevelFilter>(filter) || (glow && glow->inner); // blur more than they change
    };
    if (std::any_of(filters.begin(), filters.end(), needsAll))
        return pixels.area();
    // The reach is in the units of the filters; it is turned into pixels and rounded up, so that a
    // partly touched pixel is included.
    const int reach = int(std::ceil(FilterRaster::reach(filters) * pixelsPerUnit));
    return pixels.seen(1).grown(reach).intersected(pixels.area());
}

} // namespace

// One pass with a blur of 6 touches three pixels on each side, and (6 + 1) / 2 = 3.5 covers them;
// two passes count 7. The filters add up, since each spreads what the one before has spread. Inner
// glows stay within the object and count nothing.
double FilterRaster::reach(const Filters& filters) {
    const auto blurred = [](const auto& filter) {
        return filter.quality * (std::max(filter.blurX, filter.blurY) + 1) / 2;
    };
    double reach = 0;
    for (const Filter& filter : filters) {
        if (const auto* blur = std::get_if<BlurFilter>(&filter))
            reach += blurred(*blur);
        if (const auto* glow = std::get_if<GlowFilter>(&filter); glow && !glow->inner)
            reach += blurred(*glow);
    }
    return reach;
}

void FilterRaster::apply(cairo_surface_t* surface, const Filters& filters, double pixelsPerUnit) {
    const Pixels all(surface);
    const Area changed = changedBy(filters, all, pixelsPerUnit);
    if (changed.isEmpty())
        return;
    for (const Filter& filter : filters)
        std::visit([&](const auto& kind) { ::apply(all.part(changed), kind, pixelsPerUnit); }, filter);
    // Cairo has to be told that pixels were changed without its drawing calls.
    cairo_surface_mark_dirty(surface);
}

void FilterRaster::apply(cairo_surface_t* surface, const ColorTransform& transform) {
    // Each channel depends on itself and its offset alone: a factor of 0.5 and an offset of 20
    // turn 200 into 120. With no alpha offset and an alpha factor from 0 to 1, recolour takes its
    // quick way.
    const auto row = [](int channel, double factor, double added) {
        std::array<float, 5> numbers{};
        numbers[channel] = float(factor);
        numbers[4] = float(added);
        return numbers;
    };
    recolour(Pixels(surface),
             {row(0, transform.red, transform.redOffset), row(1, transform.green, transform.greenOffset),
              row(2, transform.blue, transform.blueOffset), row(3, transform.alpha, transform.alphaOffset)});
    cairo_surface_mark_dirty(surface);
}
