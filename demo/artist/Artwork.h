#pragma once
#include "demo/artist/Paint.h"
#include "demo/artist/Stencil.h"
#include "runtime/base/Ref.h"
#include "runtime/display/Geometry.h"

#include <functional>
#include <string>
#include <vector>

class Picture;
struct _cairo;

// A picture in the making. Shapes are cut as stencils, and stencils are painted: with a material that has relief and
// grain, with a plain colour, or with a colour that a function gives for each place.
//
// All places and sizes are px of the finished picture; inside, each px has several dots, so edges become smooth.
class Artwork {
public:
    using Trace = std::function<void(_cairo*)>; // makes a path

    Artwork(double width, double height, int dotsPerPx = 3);

    double width() const { return width_; }
    double height() const { return height_; }
    Rect area() const { return {0, 0, width_, height_}; }
    int dotsPerPx() const { return dots_; }

    // Where what is traced from now on goes: `inside` maps it to the picture for as long as the call lasts.
    void inside(const Matrix& placed, const std::function<void()>& work);

    // ---- Shapes

    Stencil shape(const Trace& path) const;
    Stencil line(const Trace& path, double width) const; // with round ends and corners
    Stencil path(const std::string& outline) const;      // see Outline.h
    Stencil pathLine(const std::string& outline, double width) const;
    Stencil rect(const Rect& rect, double radius = 0) const;
    Stencil ellipse(Point middle, double radiusX, double radiusY) const;
    Stencil text(const std::string& text, const std::string& font, double size, Point middle, double most = 1e9) const;
    Stencil everything() const;
    Stencil silhouette() const; // of what is there already, without soft shadows and glows

    // ---- Painting

    enum Mix { NORMAL, SCREEN, MULTIPLY };

    void paint(const Stencil& shape, const Paint& paint, double alpha = 1);
    void tint(const Stencil& shape, Rgb colour, double alpha = 1, Mix mix = NORMAL);
    // The function gets a place (px of the picture) and answers colour and alpha.
    struct Tone {
        Rgb colour;
        float alpha = 1;
    };
    void wash(const Stencil& shape, const std::function<Tone(float, float)>& tone, Mix mix = NORMAL);

    // The shadow that a shape throws on what is there: paint the shape after it.
    void shadow(const Stencil& shape, double down, double blur, double alpha, Rgb colour = 0);
    void innerShadow(const Stencil& shape, double down, double blur, double alpha, Rgb colour = 0);
    void glow(const Stencil& shape, double size, Rgb colour, double alpha = 1, Mix mix = NORMAL);
    void erase(const Stencil& shape);
    void fade(double alpha); // of all that is there
    void draw(const Artwork& other, double alpha = 1, Mix mix = NORMAL);
    void stand(const Artwork& other, Point foot, bool mirrored); // the middle of its lower edge comes to that place
    // Shows what is above a line a second time below it, upside down. For each place there the function says where to
    // look: how far above the line, how far to the right, and how strongly it shows.
    struct Glance {
        float up;
        float right;
        float alpha;
    };
    void mirror(float line, const std::function<Glance(float, float)>& glance);

    // Changes every colour that is there.
    void recolour(const std::function<Rgb(Rgb)>& change);

    Ref<Picture> picture() const;

private:
    struct Dot { // multiplied with its alpha
        float red = 0, green = 0, blue = 0, alpha = 0;
    };

    Stencil cut(const Trace& path, double line) const;
    void blend(Dot& below, Rgb colour, float alpha, Mix mix);
    template <typename Tones> void each(const Stencil& shape, Mix mix, const Tones& tones);

    double width_;
    double height_;
    int columns_;
    int rows_;
    int dots_; // per px
    Matrix placed_;
    std::vector<Dot> dotsOf_;
};
