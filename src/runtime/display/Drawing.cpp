/*
 * Records figures in layers and replays them through Cairo. A layer has one fill, one line and the
 * figures that share them; setting a fill or line after figures were added opens a new layer, so
 * earlier figures keep their look. Every figure that shows extends the bounds and tells the owner
 * to repaint or to measure again. `paint` goes through the layers in order, each with its fill
 * below its line, while `covers` answers from the same geometry whether a point is met. `outline`
 * only lays down the path of the filled layers and leaves its use to the caller.
 */
#include "runtime/display/Drawing.h"

#include "runtime/display/DisplayObject.h"
#include "runtime/display/Picture.h"
#include "runtime/display/Pixels.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace {

// Cairo's matrix lists its fields as xx, yx, xy, yy, x0, y0, which is the order used here. A
// pattern's matrix leads from the drawing to the pattern, so callers pass the inverse of a
// placement.
void setPatternMatrix(cairo_pattern_t* pattern, const Matrix& toPattern) {
    const cairo_matrix_t matrix{toPattern.a, toPattern.b, toPattern.c, toPattern.d, toPattern.tx, toPattern.ty};
    cairo_pattern_set_matrix(pattern, &matrix);
}

// Needs at least one point, as the iterators are read without a check. `polygon` turns away empty
// lists, and `lineTo` has two points by then.
Rect boundsOf(const std::vector<Point>& points) {
    const auto [left, right] =
        std::minmax_element(points.begin(), points.end(), [](Point a, Point b) { return a.x < b.x; });
    const auto [top, bottom] =
        std::minmax_element(points.begin(), points.end(), [](Point a, Point b) { return a.y < b.y; });
    return {left->x, top->y, right->x - left->x, bottom->y - top->y};
}

// The least that Cairo notices, in pixels. It rounds halves down, and everything else here rounds them up.
constexpr double A_HAIR = 1.0 / 256;

// A quarter of an ellipse from where the pen is. `corner` is where the edges would meet.
void quarter(cairo_t* context, Point from, Point corner, Point to) {
    constexpr double ROUND = 0.5523;
    const Point first = from + (corner - from) * ROUND;
    const Point second = to + (corner - to) * ROUND;
    cairo_curve_to(context, first.x, first.y, second.x, second.y, to.x, to.y);
}

} // namespace

Drawing::Drawing(DisplayObject& owner) : owner_(owner) {}
Drawing::~Drawing() = default;

bool Drawing::isEmpty() const {
    return layers_.empty();
}

// One radius of 0 is enough for sharp corners, so an ellipse without width or height counts as a
// rectangle too.
bool Drawing::Figure::isRect() const {
    return points.empty() && (radiusX <= 0 || radiusY <= 0);
}

bool Drawing::Layer::isFilled() const {
    return fill.index() != 0;
}

// Fills and lines go with their layers. What is added afterwards shows nothing until a new fill or
// line is set.
Drawing& Drawing::clear() {
    if (isEmpty())
        return *this;
    layers_.clear();
    pen_ = {};
    bounds_ = {};
    owner_.resized();
    return *this;
}

Drawing& Drawing::fill(uint32_t colour, double alpha) {
    next().fill = Colour{colour, alpha};
    return *this;
}

Drawing& Drawing::gradient(const Rect& box, double degrees, std::vector<uint32_t> colours, std::vector<double> alphas,
                           std::vector<double> stops) {
    next().fill = Gradient{box, degrees, std::move(colours), std::move(alphas), std::move(stops)};
    return *this;
}

Drawing& Drawing::fill(const Ref<Picture>& picture, const Matrix& placed, Beyond beyond) {
    // Without a picture the layer gets the empty fill, which ends an earlier one for the figures
    // that follow.
    if (picture)
        next().fill = Pattern{picture, placed, beyond};
    else
        next().fill = {};
    return *this;
}

Drawing& Drawing::line(double width, uint32_t colour, double alpha) {
    next().line = {width, colour, alpha};
    return *this;
}

Drawing& Drawing::rect(const Rect& rect) {
    return add({.box = rect});
}

Drawing& Drawing::roundRect(const Rect& rect, double radius) {
    // Each radius is limited on its own: 30 in a box of 100 by 20 becomes 30 across and 10 down.
    // The inner maximum keeps the limits in order for a negative size, which `clamp` requires;
    // `add` then drops such a box.
    return add({.box = rect,
                .radiusX = std::clamp(radius, 0.0, std::max(0.0, rect.width / 2)),
                .radiusY = std::clamp(radius, 0.0, std::max(0.0, rect.height / 2))});
}

Drawing& Drawing::circle(Point middle, double radius) {
    return ellipse(Rect{middle.x, middle.y, 0, 0}.grown(radius));
}

Drawing& Drawing::ellipse(const Rect& box) {
    // Radii of half the box leave no straight edges, so an ellipse is a rounded rectangle at its
    // extreme.
    return add({.box = box, .radiusX = box.width / 2, .radiusY = box.height / 2});
}

Drawing& Drawing::polygon(const std::vector<Point>& corners) {
    return corners.empty() ? *this : add({.box = boundsOf(corners), .points = corners});
}

Drawing& Drawing::moveTo(Point to) {
    pen_ = to;
    return *this;
}

Drawing& Drawing::lineTo(Point to) {
    if (layers_.empty())
        next();
    std::vector<Figure>& figures = layers_.back().figures;
    // The last path goes on only if it is open and ends at the pen. After a `moveTo` elsewhere, or
    // after a closed figure, a new one begins at the pen.
    if (figures.empty() || figures.back().closed || figures.back().points.back() != pen_)
        figures.push_back({.points = {pen_}, .closed = false});
    Figure& path = figures.back();
    path.points.push_back(to);
    path.box = boundsOf(path.points);
    pen_ = to;
    drawn(path);
    return *this;
}

// The layer for a new fill or line. One that has figures keeps its own.
Drawing::Layer& Drawing::next() {
    if (layers_.empty())
        layers_.emplace_back();
    else if (!layers_.back().figures.empty())
        layers_.push_back({layers_.back().fill, layers_.back().line, {}});
    return layers_.back();
}

Drawing& Drawing::add(Figure figure) {
    if (figure.box.width < 0 || figure.box.height < 0)
        return *this;
    if (layers_.empty())
        next();
    layers_.back().figures.push_back(std::move(figure));
    drawn(layers_.back().figures.back());
    return *this;
}

// Expects the figure to be in the last layer, whose line is used here. A line of width 4 adds 2 on
// each side. If the bounds stay the same, a repaint is enough and the sizes cached above remain
// valid.
void Drawing::drawn(const Figure& figure) {
    const Layer& layer = layers_.back();
    if (!layer.isFilled() && layer.line.width <= 0)
        return;
    const Rect before = bounds_;
    bounds_ = bounds_.joined(figure.box.grown(std::max(0.0, layer.line.width / 2)));
    if (bounds_ == before)
        owner_.repaint();
    else
        owner_.resized();
}

bool Drawing::covers(Point point) const {
    return std::any_of(layers_.begin(), layers_.end(), [&](const Layer& layer) { return layer.covers(point); });
}

void Drawing::paint(cairo_t* context, double alpha) const {
    cairo_set_fill_rule(context, CAIRO_FILL_RULE_EVEN_ODD);
    for (const Layer& layer : layers_) {
        layer.paintFill(context, alpha);
        layer.paintLine(context, alpha);
    }
}

// The sum wraps on overflow, which does no harm because it is only compared for being different.
uint32_t Drawing::picturesVersion() const {
    uint32_t sum = 0;
    for (const Layer& layer : layers_)
        if (const auto* pictured = std::get_if<Pattern>(&layer.fill))
            sum += pictured->picture->version();
    return sum;
}

void Drawing::outline(cairo_t* context) const {
    const auto fills =
        std::count_if(layers_.begin(), layers_.end(), [](const Layer& layer) { return layer.isFilled(); });
    // Where two fills lie over each other is no hole.
    cairo_set_fill_rule(context, fills > 1 ? CAIRO_FILL_RULE_WINDING : CAIRO_FILL_RULE_EVEN_ODD);
    for (const Layer& layer : layers_)
        if (layer.isFilled())
            layer.trace(context);
}

// Alpha plays no part, so a transparent fill or line is met as well. Crossing an odd number of
// figures counts as inside, as in painting: a rectangle within another leaves a hole.
bool Drawing::Layer::covers(Point point) const {
    bool inside = false;
    bool near = false;
    for (const Figure& figure : figures) {
        inside ^= figure.covers(point);
        near |= figure.box.grown(line.width / 2).contains(point);
    }
    if (inside && isFilled())
        return true;
    // The grown boxes are a cheap first test, which spares most points the Cairo context below.
    if (!near || line.width <= 0)
        return false;
    // One pixel is enough, as nothing is painted: Cairo tests the stroke by geometry and ignores
    // the size of the surface.
    cairo_surface_t* surface = cairo_image_surface_create(CAIRO_FORMAT_A8, 1, 1);
    cairo_t* context = cairo_create(surface);
    trace(context);
    setLine(context);
    const bool met = cairo_in_stroke(context, point.x, point.y);
    cairo_destroy(context);
    cairo_surface_destroy(surface);
    return met;
}

void Drawing::Layer::trace(cairo_t* context) const {
    for (const Figure& figure : figures)
        figure.trace(context);
}

void Drawing::Layer::paintFill(cairo_t* context, double alpha) const {
    if (const auto* plain = std::get_if<Colour>(&fill)) {
        if (plain->alpha * alpha <= 0)
            return;
        setSource(context, plain->colour, plain->alpha * alpha);
        trace(context);
        cairo_fill(context);
    } else if (const auto* gradient = std::get_if<Gradient>(&fill)) {
        // The pattern divides by the width and height of the box.
        if (gradient->box.isEmpty())
            return;
        cairo_pattern_t* pattern = gradient->pattern(alpha);
        cairo_set_source(context, pattern);
        // The context holds its own reference, so ours can go at once.
        cairo_pattern_destroy(pattern);
        trace(context);
        cairo_fill(context);
    } else if (const auto* pictured = std::get_if<Pattern>(&fill)) {
        const Matrix toPicture = pictured->placed.inverse();
        if (toPicture.a * toPicture.d == toPicture.b * toPicture.c) // scaled to nothing
            return;
        // The clip, the antialiasing and the matrix set below must not reach the line or the next
        // layer.
        cairo_save(context);
        cairo_matrix_t matrix;
        cairo_get_matrix(context, &matrix);
        if (isUpright(context)) { // on whole pixels, so that pictures side by side leave no gap between them
            cairo_set_antialias(context, CAIRO_ANTIALIAS_NONE);
            // The path alone is shifted. An edge at pixel 10.5 moves to about 10.504 and so rounds
            // up to 11, like elsewhere.
            cairo_matrix_t halvesUp = matrix;
            halvesUp.x0 += A_HAIR;
            halvesUp.y0 += A_HAIR;
            cairo_set_matrix(context, &halvesUp);
        }
        trace(context);
        // Cairo keeps a path in device pixels, so it stays shifted. The picture must get the
        // unshifted matrix, since a source is fixed to the one in effect when it is set.
        cairo_set_matrix(context, &matrix);
        cairo_clip(context);
        cairo_set_source_surface(context, pictured->picture->source(), 0, 0);
        // Borrowed from the context, so it is not destroyed here. It was made for this source just
        // now, and its settings affect nothing else.
        cairo_pattern_t* pattern = cairo_get_source(context);
        if (pictured->beyond == Beyond::REPEAT) {
            setPatternMatrix(pattern, toPicture);
            cairo_pattern_set_extend(pattern, CAIRO_EXTEND_REPEAT);
        } else {
            // Cairo paints scaled pictures with extended edges ten times faster than unscaled ones, so none is quite
            // unscaled. What that shifts is less than a hundredth of a pixel.
            constexpr double ALMOST_ONE = 1 + 1.0 / 65536;
            setPatternMatrix(pattern, toPicture.then(Matrix::scaling(ALMOST_ONE, ALMOST_ONE)));
            cairo_pattern_set_extend(pattern, CAIRO_EXTEND_PAD);
        }
        cairo_pattern_set_filter(pattern, CAIRO_FILTER_GOOD);
        cairo_paint_with_alpha(context, alpha);
        cairo_restore(context);
    }
}

// Whether all figures are rectangles that stand upright on the screen.
bool Drawing::Layer::isUpright(cairo_t* context) const {
    cairo_matrix_t matrix;
    cairo_get_matrix(context, &matrix);
    return matrix.xy == 0 && matrix.yx == 0 &&
           std::all_of(figures.begin(), figures.end(), [](const Figure& figure) { return figure.isRect(); });
}

void Drawing::Layer::paintLine(cairo_t* context, double alpha) const {
    if (line.width <= 0 || line.alpha * alpha <= 0)
        return;
    setSource(context, line.colour, line.alpha * alpha);
    // Traced again, because filling or clipping has used up the path.
    trace(context);
    setLine(context);
    cairo_stroke(context);
}

// Rectangles have sharp corners, everything else has round ones. So no line reaches further than half its width.
void Drawing::Layer::setLine(cairo_t* context) const {
    const bool sharp =
        std::all_of(figures.begin(), figures.end(), [](const Figure& figure) { return figure.points.empty(); });
    cairo_set_line_width(context, line.width);
    cairo_set_line_join(context, sharp ? CAIRO_LINE_JOIN_MITER : CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(context, CAIRO_LINE_CAP_ROUND);
}

cairo_pattern_t* Drawing::Gradient::pattern(double alpha) const {
    cairo_pattern_t* pattern = cairo_pattern_create_linear(-0.5, 0, 0.5, 0);
    // The shortest of the three lists decides, and surplus entries in the others are ignored.
    for (size_t i = 0; i < std::min({colours.size(), alphas.size(), stops.size()}); ++i)
        cairo_pattern_add_color_stop_rgba(pattern, stops[i], (colours[i] >> 16 & 0xFF) / 255.0,
                                          (colours[i] >> 8 & 0xFF) / 255.0, (colours[i] & 0xFF) / 255.0,
                                          alphas[i] * alpha);
    // The box becomes a square of size 1 about its middle, and that is turned.
    const double angle = degrees * std::numbers::pi / 180;
    // Turns back by the angle, as it leads from the drawing to the pattern. At 0 degrees the
    // colours run from left to right. At 90 the middle of the lower edge, (0, 0.5) in the square,
    // arrives at (0.5, 0), the last stop, so they run downwards.
    const Matrix turned{std::cos(angle), -std::sin(angle), std::sin(angle), std::cos(angle), 0, 0};
    setPatternMatrix(pattern, Matrix::translation(-box.x - box.width / 2, -box.y - box.height / 2)
                                  .then(Matrix::scaling(1 / box.width, 1 / box.height))
                                  .then(turned));
    return pattern;
}

bool Drawing::Figure::covers(Point point) const {
    if (!box.contains(point))
        return false;
    if (points.empty()) {
        // How far the point lies into a corner, measured from where the rounding starts; 0 or less
        // in either direction means beside the corners. With radius 10 at the origin, (3, 3) gives
        // 7 and 7, about 0.99 of the radius, and is inside; (2, 2) gives 1.13 and is outside.
        const double x = std::max(box.x + radiusX - point.x, point.x - box.right() + radiusX);
        const double y = std::max(box.y + radiusY - point.y, point.y - box.bottom() + radiusY);
        return x <= 0 || y <= 0 || std::hypot(x / radiusX, y / radiusY) <= 1;
    }
    bool inside = false;
    // Starting from the last point closes the shape, also for an open path, just as Cairo does
    // when it fills one.
    Point from = points.back();
    for (const Point to : points) {
        // Counts the edges to the right of the point. An end at exactly the point's height counts
        // as above it in both edges that meet there, so a corner is not counted twice. Level edges
        // never pass, which also keeps the division from meeting 0.
        if ((from.y > point.y) != (to.y > point.y) &&
            point.x < from.x + (to.x - from.x) * (point.y - from.y) / (to.y - from.y))
            inside = !inside;
        from = to;
    }
    return inside;
}

void Drawing::Figure::trace(cairo_t* context) const {
    if (!points.empty()) {
        // Without a current point, the first `cairo_line_to` acts as a move. Otherwise a line
        // would join this figure to the one before.
        cairo_new_sub_path(context);
        for (const Point point : points)
            cairo_line_to(context, point.x, point.y);
        if (closed)
            cairo_close_path(context);
        return;
    }
    if (isRect()) {
        cairo_rectangle(context, box.x, box.y, box.width, box.height);
        return;
    }
    const double left = box.x, top = box.y, right = box.right(), bottom = box.bottom();
    // Clockwise from the end of the upper left corner. Each curve starts where the line before it
    // ended, so the order of these calls matters.
    cairo_move_to(context, left + radiusX, top);
    cairo_line_to(context, right - radiusX, top);
    quarter(context, {right - radiusX, top}, {right, top}, {right, top + radiusY});
    cairo_line_to(context, right, bottom - radiusY);
    quarter(context, {right, bottom - radiusY}, {right, bottom}, {right - radiusX, bottom});
    cairo_line_to(context, left + radiusX, bottom);
    quarter(context, {left + radiusX, bottom}, {left, bottom}, {left, bottom - radiusY});
    cairo_line_to(context, left, top + radiusY);
    quarter(context, {left, top + radiusY}, {left, top}, {left + radiusX, top});
    cairo_close_path(context);
}
