#pragma once
#include "runtime/base/Ref.h"
#include "runtime/display/Geometry.h"

#include <cstdint>
#include <variant>
#include <vector>

class DisplayObject;
class Picture;
struct _cairo;
struct _cairo_pattern;

// What a shape or container draws itself: fills and outlines, one after the other.
//
//   panel.drawing().clear().fill(0x000000, 0.6).rect({0, 0, 960, 640});
//
// A fill or line holds for the figures that follow it. The figures of one fill are combined by the even-odd rule, so a
// rectangle inside another one is a hole. A fill of alpha 0 is not seen but takes taps, counts for the size, and masks.
class Drawing {
public:
    ~Drawing();

    Drawing& clear();

    Drawing& fill(uint32_t colour, double alpha = 1);
    // Colours from `colours` at the places `stops` (0 to 1): from the left to the right edge of the box at 0 degrees,
    // from its top to its bottom at 90, and on clockwise.
    Drawing& gradient(const Rect& box, double degrees, std::vector<uint32_t> colours, std::vector<double> alphas,
                      std::vector<double> stops);
    enum class Beyond { REPEAT, EXTEND }; // outside the picture: the picture again, or its edge pixels
    Drawing& fill(const Ref<Picture>& picture, const Matrix& placed = {}, Beyond beyond = Beyond::REPEAT);
    // Outlines the figures that follow, its middle on their edge; a width of 0 ends it.
    Drawing& line(double width, uint32_t colour = 0, double alpha = 1);

    Drawing& rect(const Rect& rect);
    Drawing& roundRect(const Rect& rect, double radius);
    Drawing& circle(Point middle, double radius);
    Drawing& ellipse(const Rect& box);
    Drawing& polygon(const std::vector<Point>& corners);
    Drawing& moveTo(Point to);
    Drawing& lineTo(Point to);

    bool isEmpty() const;
    Rect bounds() const { return bounds_; } // of everything drawn, lines included
    bool covers(Point point) const;         // whether a fill or line lies there, of whatever alpha

    // For the painter.
    void paint(_cairo* context, double alpha) const;
    void outline(_cairo* context) const; // the path of all fills and its rule, for masks
    uint32_t picturesVersion() const;    // grows with every change of a picture that fills something

private:
    friend class Shape;

    struct Colour {
        uint32_t colour;
        double alpha;
    };
    struct Gradient {
        Rect box;
        double degrees;
        std::vector<uint32_t> colours;
        std::vector<double> alphas;
        std::vector<double> stops;

        _cairo_pattern* pattern(double alpha) const;
    };
    struct Pattern {
        Ref<Picture> picture;
        Matrix placed;
        Beyond beyond;
    };
    struct Line {
        double width = 0;
        uint32_t colour = 0;
        double alpha = 1;
    };
    // A rectangle whose corners are quarters of an ellipse, or the points of a polygon or path.
    struct Figure {
        Rect box{};
        double radiusX = 0;
        double radiusY = 0;
        std::vector<Point> points{};
        bool closed = true;

        bool isRect() const;
        bool covers(Point point) const;
        void trace(_cairo* context) const;
    };
    // Figures of one fill and line.
    struct Layer {
        std::variant<std::monostate, Colour, Gradient, Pattern> fill;
        Line line;
        std::vector<Figure> figures;

        bool isFilled() const;
        bool covers(Point point) const;
        void trace(_cairo* context) const;
        void setLine(_cairo* context) const;
        bool isUpright(_cairo* context) const;
        void paintFill(_cairo* context, double alpha) const;
        void paintLine(_cairo* context, double alpha) const;
    };

    explicit Drawing(DisplayObject& owner);
    Layer& next();
    Drawing& add(Figure figure);
    void drawn(const Figure& figure);

    DisplayObject& owner_; // told of every change
    std::vector<Layer> layers_;
    Rect bounds_;
    Point pen_; // where the next line starts
};
