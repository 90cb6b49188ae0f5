#pragma once

// Points, rectangles and transforms, in reals. Nothing here is ever rounded.

struct Point {
    double x = 0;
    double y = 0;

    bool operator==(const Point&) const = default;
    Point operator+(Point other) const { return {x + other.x, y + other.y}; }
    Point operator-(Point other) const { return {x - other.x, y - other.y}; }
    Point operator*(double factor) const { return {x * factor, y * factor}; }
};

double distance(Point a, Point b);

struct Rect {
    double x = 0;
    double y = 0;
    double width = 0;
    double height = 0;

    bool operator==(const Rect&) const = default;
    double right() const { return x + width; }
    double bottom() const { return y + height; }
    bool isEmpty() const { return width <= 0 || height <= 0; }
    // The left and upper edges belong to the rectangle, the right and lower ones do not.
    bool contains(Point p) const { return p.x >= x && p.y >= y && p.x < right() && p.y < bottom(); }

    Rect grown(double by) const { return {x - by, y - by, width + 2 * by, height + 2 * by}; }
    Rect moved(double dx, double dy) const { return {x + dx, y + dy, width, height}; }
    Rect joined(const Rect& other) const;      // the smallest rectangle around both; an empty one adds nothing
    Rect intersected(const Rect& other) const; // empty when they do not meet
    bool intersects(const Rect& other) const { return !intersected(other).isEmpty(); }
};

// Maps (x, y) to (a x + c y + tx, b x + d y + ty).
struct Matrix {
    double a = 1;
    double b = 0;
    double c = 0;
    double d = 1;
    double tx = 0;
    double ty = 0;

    bool operator==(const Matrix&) const = default;
    static Matrix scaling(double sx, double sy) { return {sx, 0, 0, sy, 0, 0}; }
    static Matrix translation(double dx, double dy) { return {1, 0, 0, 1, dx, dy}; }

    Point apply(Point p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }
    Rect apply(const Rect& rect) const;     // the bounds of the mapped rectangle
    Matrix then(const Matrix& outer) const; // first this, then the outer one
    Matrix inverse() const;                 // all zeros when there is none (a scale of 0)
};
