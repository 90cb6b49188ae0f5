/*
 * Paints a tree of objects onto a Cairo surface. For each object the clip and mask are set first;
 * then it is either drawn directly, followed by its children, or composed on a surface of its own,
 * where filters and colours are applied, and copied from there. Composing uses a second Painter,
 * which starts at the object's content. The matrix and alpha are set just before an object draws
 * itself, and drawPicture depends on them as well as on the window that upright cuts have left.
 */
#include "runtime/display/Painter.h"

#include "runtime/display/FilterRaster.h"
#include "runtime/display/Painted.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Pixels.h"
#include "runtime/display/Sprite.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace {

void setMatrix(cairo_t* context, const Matrix& matrix) {
    const cairo_matrix_t plain{matrix.a, matrix.b, matrix.c, matrix.d, matrix.tx, matrix.ty};
    cairo_set_matrix(context, &plain);
}

// Memory for pixels that are needed for a moment. The last piece is kept for the next one.
class Scratch {
public:
    // Takes over the spare memory and zeroes it, so the surface starts transparent. A Scratch made
    // while another one lives finds no spare and allocates its own.
    explicit Scratch(const Area& area) : pixels_(std::move(spare)) {
        pixels_.assign(size_t(area.size()), 0);
        surface = cairo_image_surface_create_for_data(reinterpret_cast<uint8_t*>(pixels_.data()), CAIRO_FORMAT_ARGB32,
                                                      area.width(), area.height(), area.width() * 4);
    }
    ~Scratch() {
        cairo_surface_destroy(surface);
        // The larger piece is kept, up to the limit; a piece beyond it is released with this
        // object.
        if (pixels_.capacity() > spare.capacity() && pixels_.capacity() <= MOST_SPARE)
            spare = std::move(pixels_);
    }

    cairo_surface_t* surface;

private:
    static constexpr size_t MOST_SPARE = 3 << 20; // the window of a large phone
    static std::vector<uint32_t> spare;
    std::vector<uint32_t> pixels_;
};
std::vector<uint32_t> Scratch::spare;

// The context's path when it is one upright rectangle, so that it can be cut at whole pixels.
std::optional<Rect> rectangleOf(cairo_t* context) {
    // Cairo gives the path in the coordinates of the current matrix, so the identity must be set
    // before if pixels are wanted.
    cairo_path_t* path = cairo_copy_path(context);
    const cairo_path_data_t* data = path->data;
    std::optional<Rect> rectangle;
    // To the first corner, along three sides, back, and to where the next figure would begin.
    if (path->num_data == 11 && data[2].header.type == CAIRO_PATH_LINE_TO &&
        data[4].header.type == CAIRO_PATH_LINE_TO && data[6].header.type == CAIRO_PATH_LINE_TO &&
        data[8].header.type == CAIRO_PATH_CLOSE_PATH) {
        // A move or line takes two entries, a header and its point, so corner i is at 2 * i + 1.
        // With the closing entry and the final move that makes 2 + 3 * 2 + 1 + 2 = 11.
        const auto corner = [&](int i) { return Point{data[2 * i + 1].point.x, data[2 * i + 1].point.y}; };
        const Point from = corner(0), to = corner(2);
        const Point beside{to.x, from.y}, below{from.x, to.y};
        // Corners 0 and 2 lie opposite each other; the other two must complete an upright
        // rectangle, in either direction of drawing. The comparison is exact, so a slightly turned
        // one stays a path.
        if ((corner(1) == beside && corner(3) == below) || (corner(1) == below && corner(3) == beside))
            rectangle = {std::min(from.x, to.x), std::min(from.y, to.y), std::abs(to.x - from.x),
                         std::abs(to.y - from.y)};
    }
    cairo_path_destroy(path);
    return rectangle;
}

void addRectangle(cairo_t* context, const Area& area) {
    cairo_identity_matrix(context);
    cairo_rectangle(context, area.left, area.top, area.width(), area.height());
}

// Whether so much turns grey or red that its pixels are better painted each time than kept: that takes much fresh
// memory, and a landscape changes its colours little by little.
bool isLandscapeInOtherColours(const DisplayObject& object, const Composed& composed) {
    constexpr int64_t MANY_PIXELS = 512 << 10;
    const auto isColours = [](const Filter& filter) { return std::holds_alternative<ColorMatrixFilter>(filter); };
    // An empty list of filters passes too, so a large object that only has a colour transform is
    // also painted each time. An area of 1024 x 512 is exactly the limit and is still kept.
    return composed.area.size() > MANY_PIXELS && object.blend() == Blend::NORMAL &&
           std::ranges::all_of(object.filters(), isColours);
}

// Where a picture that is not turned lies on one axis, in whole pixels. It has the same size wherever it stands, or it
// would tremble when it moves.
struct Side {
    Side(double from, double length, int cut) {
        const Area exact = Area::nearest({from, 0, length, 0});
        begin = exact.left;
        // The size comes from the length alone. With edges rounded to the nearest pixel, 10.4 with
        // a length of 20.3 begins at 10 and has the size 20, while its exact end is 31: pixel 30
        // is the repeated line.
        size = std::max(1, Area::nearest({0, 0, length, 0}).right);
        // For 10.6 with a length of 20.6 the size would be 21 and the end 32. If the cut is at 31,
        // the size shrinks to 20 so that the last line still shows.
        if (exact.right <= cut) // where it ends together with what cuts it, its last line must not be lost
            size = std::clamp(size, 1, std::max(1, cut - begin));
        end = std::max(begin + size, exact.right);
    }

    int begin;
    int size;
    int end; // a pixel later where its neighbour may begin there: the last line is repeated
};

} // namespace

Painter::Painter(cairo_surface_t* surface, const Canvas& canvas, bool remembered)
    : context_(cairo_create(surface)), canvas_(canvas), remembered_(remembered) {}

Painter::~Painter() {
    cairo_destroy(context_);
}

// The determinant tells how much an area grows, and its root is the mean scale: 2 across and 8
// down give 4.
double Painter::pixelsPerUnit() const {
    return std::sqrt(std::abs(matrix_.a * matrix_.d - matrix_.b * matrix_.c));
}

void Painter::clear(const Area& part) {
    addRectangle(context_, part);
    setSource(context_, 0, 1);
    cairo_fill(context_);
}

void Painter::paint(DisplayObject& object, const Matrix& matrix, const Area& part) {
    // paintContent and paintRecoloured skip what lies outside this part, while the Cairo clip cuts
    // what reaches over its edge. Both must describe the same area.
    part_ = part;
    cairo_save(context_);
    addRectangle(context_, part);
    cairo_clip(context_);
    paint(object, Placed(object, matrix, 1));
    cairo_restore(context_);
}

void Painter::paint(DisplayObject& object, const Placed& placed) {
    const bool isCut = object.clip_ || object.mask_;
    // cairo_save does not cover window_, so it is put back by hand; otherwise a cut would go on to
    // affect the siblings.
    const Area window = window_;
    if (isCut) {
        cairo_save(context_);
        // The cut comes before composing, so it applies to the finished image, including what the
        // filters add around the object.
        cut(object, placed);
    }
    if (placed.composed)
        paintComposed(object, placed);
    else
        paintContent(object, placed);
    if (isCut)
        cairo_restore(context_);
    window_ = window;
}

void Painter::paintContent(DisplayObject& object, const Placed& placed) {
    // The object's own drawing and its children are tested separately: a container whose drawing
    // is elsewhere may still have a child in this part.
    if (!remembered_ || object.painted_->own.intersects(part_)) {
        matrix_ = placed.matrix;
        alpha_ = placed.alpha;
        setMatrix(context_, matrix_);
        object.paint(*this);
    }
    const Sprite* container = object.asContainer();
    if (!container)
        return;
    for (const Ref<DisplayObject>& child : container->children()) {
        // A child that is not away must have been placed by the search for damage, since its
        // remembered place is read here.
        if (remembered_ && (child->isAway_ || !child->painted_->place.intersects(part_)))
            continue;
        const Placed inside(*child, child->matrix().then(placed.matrix), placed.alpha);
        if (remembered_ || inside.shows(*child))
            paint(*child, inside);
    }
}

void Painter::paintComposed(DisplayObject& object, const Placed& placed) {
    const Area origin = placed.origin();
    Composed passing;
    if (!remembered_) {
        const int reach = reachOfFilters(object, canvas_);
        // The shape has no translation, so the composed area is relative to the object's origin
        // and gets the origin added when it is copied.
        passing.shape = placed.matrix;
        passing.shape.tx = passing.shape.ty = 0;
        // The part is grown by the reach as well, because pixels just outside it can spread into
        // it through a filter.
        passing.area = Area::around(passing.shape.apply(object.contentBounds()))
                           .grown(1 + reach)
                           .intersected(part_.moved(-origin.left, -origin.top).grown(reach));
    }
    Composed& composed = remembered_ ? *object.painted_->composed : passing;
    if (remembered_ && isLandscapeInOtherColours(object, composed)) {
        // Nothing is kept for this object, so there is nothing left to renew; its colours are
        // worked out again for each painted part.
        composed.stale = false;
        return paintRecoloured(object, placed, composed.shape);
    }
    if (composed.stale)
        compose(object, composed);
    cairo_surface_t* surface = composed.surface();
    if (!surface)
        return;
    // The blend is applied when the finished image meets what lies below. The operator has to go
    // back to OVER afterwards, as later drawing on this context relies on it.
    cairo_set_operator(context_, object.blend() == Blend::SCREEN ? CAIRO_OPERATOR_SCREEN : CAIRO_OPERATOR_OVER);
    blit(surface, origin.left + composed.covered().left, origin.top + composed.covered().top, placed.alpha);
    cairo_set_operator(context_, CAIRO_OPERATOR_OVER);
}

// Some rows at a time, and only where it has to be painted.
void Painter::paintRecoloured(DisplayObject& object, const Placed& placed, const Matrix& shape) {
    constexpr int PIXELS = 128 << 10;
    const Area origin = placed.origin();
    const Area part = object.painted_->place.intersected(part_);
    // For a part 1000 pixels wide this gives 131072 / 1000 + 1 = 132 rows. The added row makes
    // sure that even a very wide part moves on.
    const int rows = PIXELS / std::max(part.width(), 1) + 1;
    for (Area band = part; band.top < part.bottom; band.top = band.bottom) {
        band.bottom = std::min(band.top + rows, part.bottom);
        // Bands can be composed on their own because only colour filters come here, and these need
        // no neighbouring pixels. The band is moved to the object's origin for composing and
        // copied to its place on the surface.
        const Area inside = band.moved(-origin.left, -origin.top);
        const Scratch scratch(inside);
        composeOn(scratch.surface, object, shape, inside);
        blit(scratch.surface, band.left, band.top, placed.alpha);
    }
}

void Painter::compose(DisplayObject& object, Composed& composed) {
    const Scratch scratch(composed.area);
    if (!composed.area.isEmpty())
        composeOn(scratch.surface, object, composed.shape, composed.area);
    // Also called for an empty area, with a surface of no pixels. The scratch memory is reused
    // after this, so the surface itself must not be held on to.
    composed.keep(scratch.surface);
}

void Painter::composeOn(cairo_surface_t* surface, DisplayObject& object, const Matrix& shape, const Area& area) {
    // Shifts drawing so that the area's upper left corner falls on pixel (0, 0): with left = -5, x
    // = -5 lands in column 0.
    cairo_surface_set_device_offset(surface, -area.left, -area.top);
    // Masks inside find their place through the stage, so the new canvas has to lead from the
    // stage back to the object and from there to its shape.
    Painter painter(surface, {object.stageMatrix().inverse().then(shape), canvas_.pixelsPerUnit}, remembered_);
    painter.part_ = area;
    Placed placed(object, shape, 1);
    // The object's alpha is applied when the finished image is copied; here it would count twice.
    placed.alpha = 1;
    painter.paintContent(object, placed);
    // The offset must go before the surface is copied, since Cairo also applies it to a surface
    // used as a source.
    cairo_surface_set_device_offset(surface, 0, 0);
    // The filters work on the object's original colours; the colour transform then changes their
    // result, glows and shadows included.
    if (!object.filters().empty())
        FilterRaster::apply(surface, object.filters(), canvas_.pixelsPerUnit);
    if (changesColours(object.colorTransform()))
        FilterRaster::apply(surface, object.colorTransform());
}

void Painter::cut(const DisplayObject& object, const Placed& placed) {
    if (const std::optional<Rect>& clip = object.clip()) {
        // An upright clip is cut at whole pixels and narrows window_. A turned one stays a path
        // and leaves window_ as it is.
        if (isUpright(placed.matrix)) {
            cutTo(Area::nearest(placed.matrix.apply(*clip)));
        } else {
            setMatrix(context_, placed.matrix);
            cairo_rectangle(context_, clip->x, clip->y, clip->width, clip->height);
        }
        cairo_clip(context_);
    }
    if (const DisplayObject* mask = object.mask()) {
        cairo_new_path(context_);
        // The mask is placed by its own position on the stage, not by that of the object it cuts.
        // If it covers nothing, the path stays empty and the clip hides the object entirely.
        if (outline(*mask, mask->stageMatrix().then(canvas_.fromStage)) > 1)
            cairo_set_fill_rule(context_, CAIRO_FILL_RULE_WINDING); // what several objects cover together
        // The path is already stored in pixels; the identity makes rectangleOf read it that way.
        cairo_identity_matrix(context_);
        if (const std::optional<Rect> rectangle = rectangleOf(context_)) {
            cairo_new_path(context_);
            cutTo(Area::nearest(*rectangle));
        }
        cairo_clip(context_);
    }
}

// Only adds the path. The caller still has to call cairo_clip.
void Painter::cutTo(const Area& area) {
    addRectangle(context_, area);
    window_ = window_.intersected(area);
}

// Adds what a mask covers to the path and tells how many objects that were.
int Painter::outline(const DisplayObject& mask, const Matrix& matrix) {
    // A flattened mask covers nothing, and Cairo would put the context into an error state on a
    // matrix without an inverse.
    if (matrix.a * matrix.d == matrix.b * matrix.c)
        return 0;
    int objects = 0;
    if (const Rect own = mask.ownBounds(); !own.isEmpty()) {
        setMatrix(context_, matrix);
        if (const auto* shape = dynamic_cast<const Shape*>(&mask))
            shape->drawing().outline(context_);
        else
            cairo_rectangle(context_, own.x, own.y, own.width, own.height);
        ++objects;
    }
    if (const Sprite* container = mask.asContainer())
        for (const Ref<DisplayObject>& child : container->children())
            if (child->visible())
                objects += outline(*child, child->matrix().then(matrix));
    return objects;
}

void Painter::drawPicture(const Picture& picture) {
    // A turned picture cannot lie on whole pixels, so Cairo samples it directly and no scaled copy
    // is asked for.
    if (matrix_.b != 0 || matrix_.c != 0) {
        setMatrix(context_, matrix_);
        cairo_set_source_surface(context_, picture.surface(), 0, 0);
        cairo_pattern_set_filter(cairo_get_source(context_), smoothFilter(pixelsPerUnit(), pixelsPerUnit()));
        cairo_paint_with_alpha(context_, alpha_);
        return;
    }

    const Rect covered = matrix_.apply(picture.area());
    const Side x(covered.x, covered.width, window_.right);
    const Side y(covered.y, covered.height, window_.bottom);
    cairo_surface_t* const target = cairo_get_target(context_);
    const int64_t pixels = int64_t(cairo_image_surface_get_width(target)) * cairo_image_surface_get_height(target);
    // A picture that takes more than half of the target counts as filling the window, which can
    // get it a copy at the first request.
    cairo_surface_t* ready = picture.scaled(x.size, y.size, int64_t(x.size) * y.size > pixels / 2);
    if (ready && matrix_.a > 0 && matrix_.d > 0) {
        blit(ready, x.begin, y.begin, alpha_);
        // Copies the picture again, moved by one pixel and clipped to the gap. With begin 10, size
        // 20 and end 31, the moved copy covers 11 to 31, so its last column fills pixel 30.
        const auto repeatLines = [&](const Area& rest, int right, int down) {
            if (rest.isEmpty())
                return;
            cairo_save(context_);
            addRectangle(context_, rest);
            cairo_clip(context_);
            blit(ready, x.begin + right, y.begin + down, alpha_);
            cairo_restore(context_);
        };
        repeatLines({x.begin + x.size, y.begin, x.end, y.begin + y.size}, 1, 0);
        repeatLines({x.begin, y.begin + y.size, x.begin + x.size, y.end}, 0, 1);
        repeatLines({x.begin + x.size, y.begin + y.size, x.end, y.end}, 1, 1);
        return;
    }
    // Reached when the picture is mirrored or has no finished copy. A finished copy already has
    // the right size, so its factors are 1 and only the sign changes.
    const Rect from = ready ? Rect{0, 0, double(x.size), double(y.size)} : picture.area();
    const double across = x.size / from.width, down = y.size / from.height;
    cairo_save(context_);
    addRectangle(context_, {x.begin, y.begin, x.end, y.end});
    cairo_clip(context_);
    // A mirrored axis starts at its far end: with begin 10 and size 20, source column 0 begins at
    // 30 and the columns run back to 10.
    setMatrix(context_,
              {matrix_.a > 0 ? across : -across, 0, 0, matrix_.d > 0 ? down : -down,
               double(x.begin + (matrix_.a > 0 ? 0 : x.size)), double(y.begin + (matrix_.d > 0 ? 0 : y.size))});
    cairo_set_source_surface(context_, ready ? ready : picture.source(), 0, 0);
    cairo_pattern_set_extend(cairo_get_source(context_), CAIRO_EXTEND_PAD); // or the edges would fade
    cairo_pattern_set_filter(cairo_get_source(context_), ready ? CAIRO_FILTER_NEAREST : smoothFilter(across, down));
    cairo_paint_with_alpha(context_, alpha_);
    cairo_restore(context_);
}

void Painter::blit(cairo_surface_t* surface, int x, int y, double alpha) {
    cairo_identity_matrix(context_);
    cairo_set_source_surface(context_, surface, x, y);
    // The position is in whole pixels and the scale is 1, so each pixel is taken over without
    // smoothing.
    cairo_pattern_set_filter(cairo_get_source(context_), CAIRO_FILTER_NEAREST);
    if (alpha < 1)
        cairo_paint_with_alpha(context_, alpha);
    else
        cairo_paint(context_);
}
