/*
 * Works out distances, joined and common rectangles, and the chaining and inverting of transforms,
 * all as pure functions without shared state.
 */
#include "runtime/display/Geometry.h"

#include <algorithm>
#include <cmath>

double distance(Point a, Point b) {
    return std::hypot(a.x - b.x, a.y - b.y);
}

Rect Rect::joined(const Rect& other) const {
    if (isEmpty())
        return other;
    if (other.isEmpty())
        return *this;
    const double left = std::min(x, other.x);
    const double top = std::min(y, other.y);
    return {left, top, std::max(right(), other.right()) - left, std::max(bottom(), other.bottom()) - top};
}

Rect Rect::intersected(const Rect& other) const {
    const double left = std::max(x, other.x);
    const double top = std::max(y, other.y);
    const Rect common{left, top, std::min(right(), other.right()) - left, std::min(bottom(), other.bottom()) - top};
    // Rectangles that lie apart would leave a negative width or height; they give the plain zero
    // rectangle instead.
    return common.isEmpty() ? Rect{} : common;
}

Rect Matrix::apply(const Rect& rect) const {
    // A turned or mirrored matrix can make any corner the outermost one, so all four are mapped.
    const Point corners[] = {apply(Point{rect.x, rect.y}), apply(Point{rect.right(), rect.y}),
                             apply(Point{rect.x, rect.bottom()}), apply(Point{rect.right(), rect.bottom()})};
    double left = corners[0].x, top = corners[0].y, right = left, bottom = top;
    for (const Point corner : corners) {
        left = std::min(left, corner.x);
        top = std::min(top, corner.y);
        right = std::max(right, corner.x);
        bottom = std::max(bottom, corner.y);
    }
    return {left, top, right - left, bottom - top};
}

// Translation by (10, 0) and then scaling by 2 gives tx = 2 * 10 = 20, so x = 1 lands at 22.
Matrix Matrix::then(const Matrix& o) const {
    return {o.a * a + o.c * b, o.b * a + o.d * b,          o.a * c + o.c * d,
            o.b * c + o.d * d, o.a * tx + o.c * ty + o.tx, o.b * tx + o.d * ty + o.ty};
}

Matrix Matrix::inverse() const {
    const double determinant = a * d - b * c;
    if (determinant == 0 || !std::isfinite(determinant))
        return {0, 0, 0, 0, 0, 0};
    // For a scale of 2 with tx = 10 the determinant is 4, a becomes 0.5 and tx becomes -5: 14 goes
    // back to 2.
    return {d / determinant,
            -b / determinant,
            -c / determinant,
            a / determinant,
            (c * ty - d * tx) / determinant,
            (b * tx - a * ty) / determinant};
}
