#pragma once
#include "runtime/text/RichText.h"

#include <cstdint>
#include <limits>
#include <memory>

struct _cairo;
struct _cairo_font_face;

// A text set in lines: where each letter stands, in stage units. A letter is what the caret steps over, whatever number
// of characters it is made of. Positions count the bytes of the text.
class TextLayout {
public:
    struct Options {
        double wrap = std::numeric_limits<double>::infinity(); // the width at which lines are broken
        bool oneLine = false;                                  // line breaks show as blanks
        bool masked = false;                                   // every character shows as a dot
    };

    struct Line {
        size_t begin = 0; // its part of the text, without the line break
        size_t end = 0;
        size_t firstGlyph = 0;
        size_t lastGlyph = 0; // the one behind the last
        double top = 0;
        double height = 0;
        double ascent = 0; // from its top to the baseline
        double width = 0;  // without the blanks at which it was wrapped
        TextAlign align = TextAlign::LEFT;
        bool wrapped = false; // its paragraph goes on in the next line
    };

    // Left and right count from the left end of the line.
    struct Letter {
        size_t begin = 0;
        size_t end = 0; // equals the begin when there is none
        double left = 0;
        double right = 0;
    };

    TextLayout(const RichText& text, const TextFormat& plain, const Options& options);

    double width() const { return width_; }
    double height() const { return lines_.back().top + lines_.back().height; }
    const std::vector<Line>& lines() const { return lines_; } // at least one

    size_t lineAt(size_t position) const;
    size_t lineUnder(double y) const; // the nearest one
    Letter letterAt(size_t position) const;
    Letter letterUnder(const Line& line, double x) const;
    // Where a caret at a position stands, and the position nearest to a place.
    double caretX(size_t position) const;
    size_t caretUnder(const Line& line, double x) const;

    // Draws a line with its upper left corner at a point.
    void paint(_cairo* context, const Line& line, double x, double y, double alpha) const;

private:
    // Neighbours with the same font and look.
    struct Piece {
        std::shared_ptr<_cairo_font_face> face;
        int size;
        uint32_t color;
        bool underline;
    };
    struct Glyph {
        uint32_t position; // of its letter in the text
        uint32_t piece;
        uint32_t index; // in the font
        float x;        // from the left end of the line
        float width;
        float offsetX;
        float offsetY;
    };
    class Setter;

    // The letter that begins with a glyph, which moves on to the next letter's.
    Letter readLetter(const Line& line, size_t& glyph) const;

    double width_ = 0;
    std::vector<Line> lines_;
    std::vector<Piece> pieces_;
    std::vector<Glyph> glyphs_;
};

// A text for one line of that width: as it is, or as many of its first letters as go there with "…" behind them.
RichText shortened(const RichText& text, const TextFormat& plain, double width);
