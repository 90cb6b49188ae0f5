/*
 * Paints artwork on a grid finer than the final pixels. Callers give places and sizes in px; cut()
 * lets Cairo draw a path through the current matrix and returns its coverage as a Stencil in dots.
 * The painting methods lay colour through such stencils, nearly all by way of each() and blend(),
 * onto one shared buffer, so the order of calls decides what covers what. The buffer holds colours
 * already multiplied by their alpha, and picture() averages the dots down to pixels at the end.
 */
#include "demo/artist/Artwork.h"

#include "demo/artist/Outline.h"
#include "runtime/base/Bytes.h"
#include "runtime/display/Picture.h"

#include <algorithm>
#include <cairo.h>
#include <cmath>
#include <pango/pangocairo.h>

namespace {

// The light, as seen from the surface.
constexpr float LIGHT_X = -0.28f;
// Together the two have length 1 (0.0784 + 0.9216). As y grows downwards, the light comes from
// above and slightly from the left.
constexpr float LIGHT_Y = -0.96f;

// How high a rounded edge stands at each place, in dots.
Stencil heights(const Stencil& shape, float reach) {
    // The edge rises as a quarter of a circle and is flat from reach inwards: with reach 10, a
    // depth of 2 gives in = 0.8 and a height of 6.
    Stencil height = shape.depth();
    for (float& value : height.values) {
        const float in = 1 - std::min(value / reach, 1.0f);
        value = reach * std::sqrt(1 - in * in);
    }
    // Smooths the creases, which paint() would otherwise show as hard lines in the light.
    return height.blurred(std::max(2.0f, reach * 0.45f));
}

const std::pair<const char*, const char*> FONTS[] = {
    {"title", "Quattrocento Bold"}, {"thin", "Quattrocento"},
    {"brush", "Kaushan Script"},    {"seal", "cwTeXKai,Noto Serif CJK SC Bold,WenQuanYi Micro Hei"},
    {"plain", "Open Sans Bold"},
};

} // namespace

// The size is rounded before it is multiplied, so that each pixel has its full square of dots;
// picture() relies on that. The first matrix turns px into dots.
Artwork::Artwork(double width, double height, int dotsPerPx)
    : width_(std::round(width)), height_(std::round(height)), columns_(int(width_) * dotsPerPx),
      rows_(int(height_) * dotsPerPx), dots_(dotsPerPx), placed_(Matrix::scaling(dotsPerPx, dotsPerPx)),
      dotsOf_(size_t(columns_) * rows_) {}

// The new matrix applies first and the surrounding one after it, so calls can be nested. It only
// affects stencils cut while the work runs, because a finished stencil already lies in dots.
void Artwork::inside(const Matrix& placed, const std::function<void()>& work) {
    const Matrix before = placed_;
    placed_ = placed.then(before);
    work();
    placed_ = before;
}

// A line of 0 fills the path, anything above strokes it. The result carries its own position in
// dots, which may be negative.
Stencil Artwork::cut(const Trace& path, double line) const {
    // Used for measuring and for drawing alike, so that both see the same path and pen.
    const auto prepare = [&](cairo_surface_t* surface, double x, double y) {
        cairo_t* context = cairo_create(surface);
        // Comes before the matrix, so x and y count in dots of the surface and not in px.
        cairo_translate(context, -x, -y);
        const cairo_matrix_t matrix{placed_.a, placed_.b, placed_.c, placed_.d, placed_.tx, placed_.ty};
        cairo_transform(context, &matrix);
        cairo_set_line_width(context, line);
        cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
        cairo_set_line_join(context, CAIRO_LINE_JOIN_ROUND);
        cairo_set_tolerance(context, 0.05);
        path(context);
        return context;
    };
    // First how large it is, then only that part is drawn. (Of a text, letters far outside of a surface are left out,
    // so it is measured on one without end.)
    cairo_surface_t* measure = cairo_recording_surface_create(CAIRO_CONTENT_ALPHA, nullptr);
    cairo_t* context = prepare(measure, 0, 0);
    double left, top, right, bottom;
    (line > 0 ? cairo_stroke_extents : cairo_fill_extents)(context, &left, &top, &right, &bottom);
    // Cairo reports the extents in the path's own units, so the matrix has to take them to dots.
    // One dot more on each side leaves room for soft edges. The margin outside of the artwork lets
    // a blur or a shadow still draw on what lies just beyond the border.
    const Rect box = placed_.apply({left, top, right - left, bottom - top})
                         .grown(1)
                         .intersected(Rect{0, 0, double(columns_), double(rows_)}.grown(
                             12 * dots_)); // shapes may lie partly outside
    cairo_destroy(context);
    cairo_surface_destroy(measure);
    // An empty path has extents without any size and gives an empty stencil.
    if (right <= left || bottom <= top || box.isEmpty())
        return {};

    const int x = int(std::floor(box.x)), y = int(std::floor(box.y));
    // Rounded outwards to whole dots: a box from 3.4 to 9.2 starts at 3 and is 7 wide.
    Stencil stencil(x, y, int(std::ceil(box.right())) - x, int(std::ceil(box.bottom())) - y);
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, stencil.width, stencil.height);
    context = prepare(surface, x, y);
    (line > 0 ? cairo_stroke : cairo_fill)(context);
    cairo_destroy(context);
    // Cairo must finish its drawing before the bytes are read directly.
    cairo_surface_flush(surface);
    // Rows are padded, so a row starts at a multiple of the stride and not of the width.
    const int stride = cairo_image_surface_get_stride(surface);
    const unsigned char* data = cairo_image_surface_get_data(surface);
    for (int row = 0; row < stencil.height; ++row)
        for (int column = 0; column < stencil.width; ++column)
            stencil.values[size_t(row) * stencil.width + column] = float(data[size_t(row) * stride + column]) / 255;
    cairo_surface_destroy(surface);
    return stencil;
}

Stencil Artwork::shape(const Trace& path) const {
    return cut(path, 0);
}

Stencil Artwork::line(const Trace& path, double width) const {
    return cut(path, width);
}

Stencil Artwork::path(const std::string& outline) const {
    return cut([&](cairo_t* context) { traceOutline(context, outline); }, 0);
}

Stencil Artwork::pathLine(const std::string& outline, double width) const {
    return cut([&](cairo_t* context) { traceOutline(context, outline); }, width);
}

Stencil Artwork::rect(const Rect& rect, double radius) const {
    return path(outline("R # # # # #", rect.x, rect.y, rect.width, rect.height, radius));
}

Stencil Artwork::ellipse(Point middle, double radiusX, double radiusY) const {
    return path(outline("O # # # #", middle.x, middle.y, radiusX, radiusY));
}

// The text is centred on the middle and shrunk if it is wider than most. The font is one of the
// short names in FONTS; an unknown one throws.
Stencil Artwork::text(const std::string& text, const std::string& font, double size, Point middle, double most) const {
    const auto known =
        std::find_if(std::begin(FONTS), std::end(FONTS), [&](auto& entry) { return font == entry.first; });
    if (known == std::end(FONTS))
        throw DataError("there is no lettering \"" + font + "\"");
    return cut(
        [&](cairo_t* context) {
            PangoLayout* layout = pango_cairo_create_layout(context);
            PangoFontDescription* description = pango_font_description_from_string(known->second);
            // An absolute size does not depend on the resolution set for fonts, so it stays in px
            // like everything else here.
            pango_font_description_set_absolute_size(description, size * PANGO_SCALE);
            pango_layout_set_font_description(layout, description);
            pango_font_description_free(description);
            pango_layout_set_alignment(layout, PANGO_ALIGN_CENTER);
            pango_layout_set_text(layout, text.c_str(), -1);
            PangoRectangle ink, logical;
            pango_layout_get_pixel_extents(layout, &ink, &logical);
            // Ink 200 wide with room for 150 is scaled by 0.75; shorter text is never enlarged.
            // The 1 avoids a division by zero for text without ink.
            const double shrink = std::min(1.0, most / std::max(1, ink.width));
            cairo_save(context);
            cairo_translate(context, middle.x, middle.y);
            cairo_scale(context, shrink, shrink);
            // Across by what is seen, down by the height of capitals, so that neighbours share a line.
            const double base = pango_layout_get_baseline(layout) / double(PANGO_SCALE);
            // Several lines, or the seal font, are centred by their ink. Otherwise the baseline is
            // set: at size 40 with the baseline at 30, down is -16.2, which puts it 13.8 below the
            // middle whatever the letters are.
            const double down = pango_layout_get_line_count(layout) > 1 || font == "seal" ? -(ink.y + ink.height / 2.0)
                                                                                          : size * 0.345 - base;
            cairo_translate(context, -(ink.x + ink.width / 2.0), down);
            pango_cairo_layout_path(context, layout);
            // The path stays where it is, since Cairo keeps it in device coordinates.
            cairo_restore(context);
            g_object_unref(layout);
        },
        0);
}

Stencil Artwork::everything() const {
    Stencil all(0, 0, columns_, rows_);
    std::fill(all.values.begin(), all.values.end(), 1.0f);
    return all;
}

Stencil Artwork::silhouette() const {
    Stencil all(0, 0, columns_, rows_);
    // Half transparent or less counts as nothing, and the rest is stretched to the full range:
    // 0.75 becomes 0.5. This keeps faint glows and shadows out.
    for (size_t i = 0; i < dotsOf_.size(); ++i)
        all.values[i] = std::max(0.0f, dotsOf_[i].alpha * 2 - 1);
    return all;
}

// The dot below holds colours multiplied by alpha, while the given colour is not multiplied.
// SCREEN and MULTIPLY leave the alpha alone, so they change only what is already painted and do
// nothing on an empty dot.
void Artwork::blend(Dot& below, Rgb colour, float alpha, Mix mix) {
    if (mix == SCREEN) {
        const Rgb light = colour * alpha;
        // Moves towards the dot's alpha, the highest value a multiplied colour may have: with
        // alpha 1, red 0.5 and light 0.5 it becomes 0.75.
        below.red += light.red * (below.alpha - below.red);
        below.green += light.green * (below.alpha - below.green);
        below.blue += light.blue * (below.alpha - below.blue);
        return;
    }
    if (mix == MULTIPLY) {
        // At alpha 0 the factor is white, which changes nothing.
        const Rgb dim = Rgb(1, 1, 1).towards(colour, alpha);
        below.red *= dim.red;
        below.green *= dim.green;
        below.blue *= dim.blue;
        return;
    }
    const float rest = 1 - alpha;
    below = {colour.red * alpha + below.red * rest, colour.green * alpha + below.green * rest,
             colour.blue * alpha + below.blue * rest, alpha + below.alpha * rest};
}

// Visits the part of the shape that lies on the artwork and asks for a tone only where the shape
// covers something. Coordinates are those of the artwork, also for the index into a stencil's row.
template <typename Tones> void Artwork::each(const Stencil& shape, Mix mix, const Tones& tones) {
    const int right = std::min(columns_, shape.x + shape.width);
    const int bottom = std::min(rows_, shape.y + shape.height);
    for (int y = std::max(0, shape.y); y < bottom; ++y) {
        const float* line = shape.row(y);
        for (int x = std::max(0, shape.x); x < right; ++x) {
            if (line[x] <= 0)
                continue;
            const Tone tone = tones(x, y);
            blend(dotsOf_[size_t(y) * columns_ + x], tone.colour, std::min(1.0f, line[x] * tone.alpha), mix);
        }
    }
}

void Artwork::paint(const Stencil& shape, const Paint& paint, double alpha) {
    const float pxPerDot = 1.0f / float(dots_);
    const bool rounded = paint.relief > 0 && paint.light != 0;
    // The relief is given in px, the stencil is in dots.
    const Stencil height = rounded ? heights(shape, paint.relief * float(dots_)) : Stencil();
    const float top = float(shape.y), tall = float(std::max(1, shape.height));
    each(shape, NORMAL, [&](int x, int y) {
        // The slope adds half of itself at the top and takes half away towards the bottom: 0.4
        // gives +0.2 in the first row and 0 halfway down.
        float tone = paint.tone + paint.slope * (0.5f - (float(y) - top) / tall);
        if (rounded) {
            const float across = height.at(x + 1, y) - height.at(x - 1, y);
            const float down = height.at(x, y + 1) - height.at(x, y - 1);
            // The constant keeps the root above zero on flat ground, where the light then adds
            // nothing.
            const float steep = std::sqrt(across * across + down * down + 1.6f);
            // With a positive light, edges that rise towards the right or downwards, the left and
            // the upper ones, get brighter and those opposite darker.
            tone -= paint.light * (across * LIGHT_X + down * LIGHT_Y) / steep;
        }
        if (paint.texture != Paint::NONE)
            tone += paint.grain * paint.texel(float(x) * pxPerDot, float(y) * pxPerDot);
        return Tone{paint.at(tone), float(alpha)};
    });
}

void Artwork::tint(const Stencil& shape, Rgb colour, double alpha, Mix mix) {
    each(shape, mix, [&](int, int) { return Tone{colour, float(alpha)}; });
}

// The function gets the middle of each dot in px: at 4 dots per px the first one is at 0.125.
void Artwork::wash(const Stencil& shape, const std::function<Tone(float, float)>& tone, Mix mix) {
    const float pxPerDot = 1.0f / float(dots_);
    each(shape, mix, [&](int x, int y) { return tone((float(x) + 0.5f) * pxPerDot, (float(y) + 0.5f) * pxPerDot); });
}

// This lies over whatever is there, also under the shape itself, so the shape has to be painted
// afterwards.
void Artwork::shadow(const Stencil& shape, double down, double blur, double alpha, Rgb colour) {
    tint(shape.moved(0, int(std::lround(down * dots_))).blurred(float(blur * dots_)), colour, alpha);
}

void Artwork::innerShadow(const Stencil& shape, double down, double blur, double alpha, Rgb colour) {
    // Enough surroundings for the shift and the blur, so that the end of the stencil does not
    // show: blur 3 and down 1 at 4 dots give 18.
    const int room = int(std::ceil((blur + std::abs(down)) * dots_)) + 2;
    Stencil around = shape.grown(room);
    for (float& value : around.values)
        value = 1 - value;
    // The shadow is cast by what surrounds the shape; multiplying by the shape then keeps only
    // what falls inside it.
    const Stencil dark = around.moved(0, int(std::lround(down * dots_))).blurred(float(blur * dots_));
    tint(shape * dark, colour, alpha);
}

void Artwork::glow(const Stencil& shape, double size, Rgb colour, double alpha, Mix mix) {
    // Spreading by a quarter of the size first keeps the glow strong at the shape's edge, which a
    // blur alone would weaken.
    tint(shape.spread(float(size * dots_ * 0.25)).blurred(float(size * dots_)), colour, alpha, mix);
}

void Artwork::erase(const Stencil& shape) {
    const int right = std::min(columns_, shape.x + shape.width);
    const int bottom = std::min(rows_, shape.y + shape.height);
    for (int y = std::max(0, shape.y); y < bottom; ++y)
        for (int x = std::max(0, shape.x); x < right; ++x) {
            Dot& dot = dotsOf_[size_t(y) * columns_ + x];
            // All four values shrink alike, because the colours contain the alpha: a coverage of
            // 0.25 leaves three quarters of each.
            const float rest = 1 - shape.row(y)[x];
            dot = {dot.red * rest, dot.green * rest, dot.blue * rest, dot.alpha * rest};
        }
}

void Artwork::fade(double alpha) {
    const float rest = float(alpha);
    for (Dot& dot : dotsOf_)
        dot = {dot.red * rest, dot.green * rest, dot.blue * rest, dot.alpha * rest};
}

// Dots are matched by index, so both artworks need the same number of columns to line up. The
// smaller size only ends the loop.
void Artwork::draw(const Artwork& other, double alpha, Mix mix) {
    for (size_t i = 0; i < std::min(dotsOf_.size(), other.dotsOf_.size()); ++i) {
        const Dot& dot = other.dotsOf_[i];
        if (dot.alpha > 0)
            blend(dotsOf_[i], Rgb(dot.red, dot.green, dot.blue) * (1 / dot.alpha), dot.alpha * float(alpha), mix);
    }
}

// Puts the middle of the other's lower edge on the foot, given in px, and leaves out what falls
// outside. A finer artwork is averaged: 8 dots per px onto 2 makes finer 4, so 16 dots become one.
void Artwork::stand(const Artwork& other, Point foot, bool mirrored) {
    const int finer = std::max(1, other.dots_ / dots_); // so many of its dots make one of ours, each way
    const int left = int(std::lround((foot.x - other.width_ / 2) * dots_));
    const int top = int(std::lround((foot.y - other.height_) * dots_));
    for (int row = std::max(0, -top); row < std::min(other.rows_ / finer, rows_ - top); ++row)
        for (int column = std::max(0, -left); column < std::min(other.columns_ / finer, columns_ - left); ++column) {
            Dot sum;
            for (int i = 0; i < finer * finer; ++i) {
                const int y = row * finer + i / finer, x = column * finer + i % finer;
                const Dot& dot = other.dotsOf_[size_t(y) * other.columns_ + (mirrored ? other.columns_ - 1 - x : x)];
                sum.red += dot.red, sum.green += dot.green, sum.blue += dot.blue, sum.alpha += dot.alpha;
            }
            // Dividing by the summed alpha gives the mean colour of the visible dots only, so
            // empty ones do not darken the edge. The alpha is shared among all of them.
            if (sum.alpha > 0)
                blend(dotsOf_[size_t(top + row) * columns_ + left + column],
                      Rgb(sum.red, sum.green, sum.blue) * (1 / sum.alpha), sum.alpha / float(finer * finer), NORMAL);
        }
}

void Artwork::mirror(float line, const std::function<Glance(float, float)>& glance) {
    const float px = 1.0f / float(dots_);
    for (int y = int(line * float(dots_)) + 1; y < rows_; ++y)
        for (int x = 0; x < columns_; ++x) {
            const Glance seen = glance(float(x) * px, float(y) * px);
            const int row = std::clamp(int((line - seen.up) * float(dots_)), 0, rows_ - 1);
            const int column = std::clamp(x + int(seen.right * float(dots_)), 0, columns_ - 1);
            const Dot& dot = dotsOf_[size_t(row) * columns_ + column];
            if (dot.alpha > 0 && seen.alpha > 0)
                blend(dotsOf_[size_t(y) * columns_ + x], Rgb(dot.red, dot.green, dot.blue) * (1 / dot.alpha),
                      dot.alpha * seen.alpha, NORMAL);
        }
}

// The function sees the plain colour without its alpha, which stays as it was. Empty dots are
// skipped, as they have no colour to divide out.
void Artwork::recolour(const std::function<Rgb(Rgb)>& change) {
    for (Dot& dot : dotsOf_) {
        if (dot.alpha <= 0)
            continue;
        const Rgb colour = change(Rgb(dot.red, dot.green, dot.blue) * (1 / dot.alpha)) * dot.alpha;
        dot = {colour.red, colour.green, colour.blue, dot.alpha};
    }
}

// Each pixel averages its square of dots and is written as alpha, red, green, blue, with the
// colours no longer multiplied. At 2 dots per px, two opaque red dots of four give alpha 128 and
// red 255.
Ref<Picture> Artwork::picture() const {
    const int width = int(width_), height = int(height_);
    const float share = 1.0f / float(dots_ * dots_);
    Bytes argb;
    argb.reserve(size_t(width) * height * 4);
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            Dot sum;
            for (int row = 0; row < dots_; ++row)
                for (int column = 0; column < dots_; ++column) {
                    const Dot& dot = dotsOf_[size_t(y * dots_ + row) * columns_ + x * dots_ + column];
                    sum.red += dot.red;
                    sum.green += dot.green;
                    sum.blue += dot.blue;
                    sum.alpha += dot.alpha;
                }
            const float whole = sum.alpha > 0 ? 1 / sum.alpha : 0;
            for (const float value : {sum.alpha * share, sum.red * whole, sum.green * whole, sum.blue * whole})
                argb.push_back(uint8_t(std::lround(std::clamp(value, 0.0f, 1.0f) * 255)));
        }
    return Picture::fromArgb(width, height, argb);
}
