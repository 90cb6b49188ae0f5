#pragma once
#include "runtime/base/Ref.h"
#include "runtime/display/Geometry.h"

#include <cstdint>
#include <functional>
#include <vector>

class DisplayObject;
class Picture;
struct _cairo;

// What a shape or container draws itself: fills and outlines, one after the other.
//
//   panel.drawing().clear().fill(0x000000, 0.6).rect({0, 0, 960, 640});
//
// A fill or line holds for the figures that follow it. The figures of one fill are combined by the even-odd rule, so a
// rectangle inside another one is a hole. A fill of alpha 0 is not seen but takes taps, counts for the size, and masks.
class Drawing {
public:
    Drawing &clear();

    Drawing &fill(uint32_t colour, double alpha = 1);
    // Colours from `colours` at the places `stops` (0 to 1) across the box, turned by `degrees` about its middle.
    Drawing &gradient(const Rect &box, double degrees, std::vector<uint32_t> colours, std::vector<double> alphas,
                      std::vector<double> stops);
    enum class Beyond { REPEAT, EXTEND }; // outside the picture: the picture again, or its edge pixels
    Drawing &fill(const Ref<Picture> &picture, const Matrix &placed = {}, Beyond beyond = Beyond::REPEAT,
                  bool smooth = true);
    // Outlines the figures that follow, its middle on their edge; a width of 0 ends it.
    Drawing &line(double width, uint32_t colour = 0, double alpha = 1);

    Drawing &rect(const Rect &rect);
    Drawing &roundRect(const Rect &rect, double radius);
    Drawing &circle(Point middle, double radius);
    Drawing &ellipse(const Rect &box);
    Drawing &polygon(const std::vector<Point> &corners);
    Drawing &moveTo(Point to);
    Drawing &lineTo(Point to);

    bool isEmpty() const { return layers_.empty(); }
    Rect bounds() const;            // of everything drawn, lines included
    bool covers(Point point) const; // whether a fill or line lies there, of whatever alpha

    // For the painter.
    void paint(_cairo *context, double alpha) const;
    void outline(_cairo *context) const; // the path of all fills, for masks

private:
    friend class Shape;
    struct Figure {
        enum Kind { RECT, ROUND_RECT, ELLIPSE, POLYGON, PATH } kind;
        Rect box;
        double radius = 0;
        std::vector<Point> points;
    };
    struct Layer {
        enum Paint { NOTHING, COLOUR, GRADIENT, PICTURE } paint = NOTHING;
        uint32_t colour = 0;
        double alpha = 1;
        Rect box;
        double degrees = 0;
        std::vector<uint32_t> colours;
        std::vector<double> alphas;
        std::vector<double> stops;
        Ref<Picture> picture;
        Matrix placed;
        Beyond beyond = Beyond::REPEAT;
        bool smooth = true;
        double lineWidth = 0;
        uint32_t lineColour = 0;
        double lineAlpha = 1;
        std::vector<Figure> figures;
    };

    explicit Drawing(DisplayObject &owner) : owner_(owner) {}
    Drawing &add(Figure figure);
    Layer &next();

    DisplayObject &owner_; // told of every change
    std::vector<Layer> layers_;
};
