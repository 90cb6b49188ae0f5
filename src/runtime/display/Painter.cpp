#include "runtime/display/Painter.h"

#include "runtime/display/FilterRaster.h"
#include "runtime/display/Painted.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Sprite.h"

#include <cairo.h>
#include <cmath>
#include <optional>

namespace {

void setMatrix(cairo_t *context, const Matrix &matrix) {
    const cairo_matrix_t plain{matrix.a, matrix.b, matrix.c, matrix.d, matrix.tx, matrix.ty};
    cairo_set_matrix(context, &plain);
}

// Memory for pixels that are needed for a moment. The last piece is kept for the next one.
class Scratch {
public:
    explicit Scratch(const Area &area) : pixels_(std::move(spare)) {
        pixels_.assign(size_t(area.size()), 0);
        surface = cairo_image_surface_create_for_data(reinterpret_cast<uint8_t *>(pixels_.data()), CAIRO_FORMAT_ARGB32,
                                                      area.width(), area.height(), area.width() * 4);
    }
    ~Scratch() {
        cairo_surface_destroy(surface);
        if (pixels_.capacity() > spare.capacity())
            spare = std::move(pixels_);
    }

    cairo_surface_t *surface;

private:
    static std::vector<uint32_t> spare;
    std::vector<uint32_t> pixels_;
};
std::vector<uint32_t> Scratch::spare;

// The edges of the context's path when it is one upright rectangle, so that it can be cut at whole pixels.
std::optional<Area> rectangleOf(cairo_t *context) {
    cairo_path_t *path = cairo_copy_path(context);
    std::vector<Point> corners;
    bool plain = path->status == CAIRO_STATUS_SUCCESS;
    for (int i = 0; i < path->num_data && plain; i += path->data[i].header.length) {
        const cairo_path_data_t *step = path->data + i;
        if (step->header.type == CAIRO_PATH_MOVE_TO && i + step->header.length == path->num_data)
            break; // where a new figure would begin
        plain =
            step->header.type == CAIRO_PATH_CLOSE_PATH || (step->header.type == CAIRO_PATH_MOVE_TO) == corners.empty();
        if (step->header.type == CAIRO_PATH_MOVE_TO || step->header.type == CAIRO_PATH_LINE_TO)
            corners.push_back({step[1].point.x, step[1].point.y});
    }
    cairo_path_destroy(path);

    double left, top, right, bottom;
    cairo_path_extents(context, &left, &top, &right, &bottom);
    const Rect box{left, top, right - left, bottom - top};
    double twice = 0; // the area within the corners
    for (size_t i = 0; i < corners.size(); ++i) {
        const Point a = corners[i], b = corners[(i + 1) % corners.size()];
        twice += a.x * b.y - b.x * a.y;
    }
    if (!plain || corners.size() > 5 || std::abs(std::abs(twice) - 2 * box.width * box.height) > 0.01)
        return {};
    return Area::nearest(box);
}

} // namespace

Painter::Painter(cairo_surface_t *surface, const Canvas &canvas, bool remembered)
    : context_(cairo_create(surface)), canvas_(canvas), remembered_(remembered) {}

Painter::~Painter() {
    cairo_destroy(context_);
}

double Painter::pixelsPerUnit() const {
    return std::sqrt(std::abs(matrix_.a * matrix_.d - matrix_.b * matrix_.c));
}

void Painter::fill(const Area &part, uint32_t colour) {
    cairo_save(context_);
    cairo_identity_matrix(context_);
    cairo_rectangle(context_, part.left, part.top, part.width(), part.height());
    cairo_set_operator(context_, CAIRO_OPERATOR_SOURCE);
    cairo_set_source_rgb(context_, (colour >> 16 & 255) / 255.0, (colour >> 8 & 255) / 255.0, (colour & 255) / 255.0);
    cairo_fill(context_);
    cairo_restore(context_);
}

void Painter::paint(DisplayObject &object, const Matrix &matrix, const Area &part) {
    part_ = part;
    cairo_save(context_);
    cairo_identity_matrix(context_);
    cairo_rectangle(context_, part.left, part.top, part.width(), part.height());
    cairo_clip(context_);
    paint(object, Placed(object, matrix, 1));
    cairo_restore(context_);
}

void Painter::paint(DisplayObject &object, const Placed &placed) {
    const bool isCut = object.clip_ || object.mask_;
    if (isCut) {
        cairo_save(context_);
        cut(object, placed);
    }
    if (placed.composed)
        paintComposed(object, placed);
    else
        paintContent(object, placed);
    if (isCut)
        cairo_restore(context_);
}

void Painter::paintContent(DisplayObject &object, const Placed &placed) {
    if (!remembered_ || object.painted_->own.intersects(part_)) {
        matrix_ = placed.matrix;
        alpha_ = placed.alpha;
        setMatrix(context_, matrix_);
        object.paint(*this);
    }
    const Sprite *container = object.asContainer();
    if (!container)
        return;
    for (const Ref<DisplayObject> &child : container->children()) {
        if (remembered_ && !child->painted_->place.intersects(part_))
            continue;
        const Placed inside(*child, child->matrix().then(placed.matrix), placed.alpha);
        if (remembered_ || inside.shows(*child))
            paint(*child, inside);
    }
}

void Painter::paintComposed(DisplayObject &object, const Placed &placed) {
    Composed passing;
    if (!remembered_) {
        passing.shape = placed.matrix;
        passing.shape.tx = passing.shape.ty = 0;
        const double reach = FilterRaster::reach(object.filters()) * canvas_.pixelsPerUnit;
        passing.area = Area::around(passing.shape.apply(object.contentBounds())).grown(1 + int(std::ceil(reach)));
    }
    Composed &composed = remembered_ ? *object.painted_->composed : passing;
    if (composed.stale)
        compose(object, composed);
    if (!composed.surface())
        return;
    const Area origin = placed.origin();
    cairo_set_operator(context_, object.blend() == Blend::SCREEN ? CAIRO_OPERATOR_SCREEN : CAIRO_OPERATOR_OVER);
    blit(composed.surface(), origin.left + composed.covered().left, origin.top + composed.covered().top, placed.alpha);
    cairo_set_operator(context_, CAIRO_OPERATOR_OVER);
}

void Painter::compose(DisplayObject &object, Composed &composed) {
    composed.stale = false;
    const Scratch scratch(composed.area);
    if (!composed.area.isEmpty()) {
        cairo_surface_set_device_offset(scratch.surface, -composed.area.left, -composed.area.top);
        Painter painter(scratch.surface, {object.stageMatrix().inverse().then(composed.shape), canvas_.pixelsPerUnit},
                        remembered_);
        painter.part_ = composed.area;
        Placed placed(object, composed.shape, 1);
        placed.alpha = 1;
        painter.paintContent(object, placed);
        cairo_surface_set_device_offset(scratch.surface, 0, 0);
        if (!object.filters().empty())
            FilterRaster::apply(scratch.surface, object.filters(), canvas_.pixelsPerUnit);
        if (changesColours(object.colorTransform()))
            FilterRaster::apply(scratch.surface, object.colorTransform());
    }
    composed.keep(scratch.surface);
}

void Painter::cut(const DisplayObject &object, const Placed &placed) {
    if (const std::optional<Rect> &clip = object.clip()) {
        if (isUpright(placed.matrix)) {
            const Area left = Area::nearest(placed.matrix.apply(*clip));
            cairo_identity_matrix(context_);
            cairo_rectangle(context_, left.left, left.top, left.width(), left.height());
        } else {
            setMatrix(context_, placed.matrix);
            cairo_rectangle(context_, clip->x, clip->y, clip->width, clip->height);
        }
        cairo_clip(context_);
    }
    if (const DisplayObject *mask = object.mask()) {
        cairo_new_path(context_);
        if (outline(*mask, mask->stageMatrix().then(canvas_.fromStage)) > 1)
            cairo_set_fill_rule(context_, CAIRO_FILL_RULE_WINDING); // what several objects cover together
        cairo_identity_matrix(context_);
        if (const std::optional<Area> box = rectangleOf(context_)) {
            cairo_new_path(context_);
            cairo_rectangle(context_, box->left, box->top, box->width(), box->height());
        }
        cairo_clip(context_);
    }
}

// Adds what a mask covers to the path and tells how many objects that were.
int Painter::outline(const DisplayObject &mask, const Matrix &matrix) {
    if (matrix.a * matrix.d == matrix.b * matrix.c)
        return 0;
    int objects = 0;
    if (const Rect own = mask.ownBounds(); !own.isEmpty()) {
        setMatrix(context_, matrix);
        if (const auto *shape = dynamic_cast<const Shape *>(&mask))
            shape->drawing().outline(context_);
        else
            cairo_rectangle(context_, own.x, own.y, own.width, own.height);
        ++objects;
    }
    if (const Sprite *container = mask.asContainer())
        for (const Ref<DisplayObject> &child : container->children())
            if (child->visible())
                objects += outline(*child, child->matrix().then(matrix));
    return objects;
}

void Painter::drawPicture(const Picture &picture, bool smooth) {
    const Rect covered = matrix_.apply(picture.area());
    if (matrix_.b == 0 && matrix_.c == 0) {
        const int width = std::max(1, Area::nearest({0, 0, covered.width, 0}).right);
        const int height = std::max(1, Area::nearest({0, 0, 0, covered.height}).bottom);
        const bool isPlain = width == picture.width() && height == picture.height();
        if (cairo_surface_t *ready =
                isPlain || smooth ? picture.scaled(width, height, matrix_.a < 0, matrix_.d < 0) : nullptr) {
            const Area place = Area::nearest({covered.x, covered.y, 0, 0});
            blit(ready, place.left, place.top, alpha_);
            return;
        }
    }
    setMatrix(context_, matrix_);
    cairo_set_source_surface(context_, picture.source(), 0, 0);
    cairo_pattern_set_filter(cairo_get_source(context_), smooth ? CAIRO_FILTER_GOOD : CAIRO_FILTER_NEAREST);
    cairo_paint_with_alpha(context_, alpha_);
}

void Painter::blit(cairo_surface_t *surface, int x, int y, double alpha) {
    cairo_identity_matrix(context_);
    cairo_set_source_surface(context_, surface, x, y);
    cairo_pattern_set_filter(cairo_get_source(context_), CAIRO_FILTER_NEAREST);
    if (alpha < 1)
        cairo_paint_with_alpha(context_, alpha);
    else
        cairo_paint(context_);
}
