/*
 * Turns outlines written as letters and numbers, much like SVG path data, into cairo paths. A
 * Tracer reads a command with its numbers, checks their count, and passes them to small drawing
 * steps that keep the pen, the last control point and the start of the subpath up to date for the
 * commands that follow. Brush strokes go through the same tracing first; the path is then
 * flattened, cleared and replaced by one tapering shape for each subpath. Nothing is filled or
 * stroked here, so that is left to the caller.
 */
#include "demo/artist/Outline.h"

#include "runtime/base/Bytes.h"
#include "runtime/display/Geometry.h"

#include <cairo.h>
#include <cctype>
#include <cmath>
#include <cstdlib>
#include <string>
#include <vector>

namespace {

// Falls just short of the true value, so sin(PI) stays slightly above zero. The swell of a stroke
// raises it to the power 0.8, and a negative sine would give NaN there.
constexpr double PI = 3.14159265358979;

class Tracer {
public:
    Tracer(cairo_t* context, std::string_view outline) : context_(context), text_(outline) {}

    // Spaces and commas may stand anywhere between commands. Numbers must follow a letter, so an
    // outline that starts with one is refused, while an empty outline adds nothing.
    void trace() {
        size_t at = 0;
        while (true) {
            while (at < text_.size() && (std::isspace(static_cast<unsigned char>(text_[at])) || text_[at] == ','))
                ++at;
            if (at == text_.size())
                return;
            const char command = text_[at];
            if (!std::isalpha(static_cast<unsigned char>(command)))
                fail("\"" + text_.substr(at, 12) + "\" is no command of an outline");
            ++at;
            run(command, numbers(at));
        }
    }

private:
    [[noreturn]] static void fail(const std::string& what) { throw DataError(what); }

    // Reads as many numbers as follow and moves `at` to the first character that cannot begin one.
    // A sign or point can part two numbers, so "1-2" gives 1 and -2.
    std::vector<double> numbers(size_t& at) const {
        std::vector<double> found;
        const char* place = text_.c_str() + at;
        while (true) {
            while (std::isspace(static_cast<unsigned char>(*place)) || *place == ',')
                ++place;
            if (*place != '-' && *place != '+' && *place != '.' && !std::isdigit(static_cast<unsigned char>(*place)))
                break;
            char* end = nullptr;
            found.push_back(std::strtod(place, &end));
            // A lone sign or point passes the test above but is no number; without this check the
            // loop would never move on.
            if (end == place)
                fail("\"" + std::string(place).substr(0, 12) + "\" is no number");
            place = end;
        }
        at = size_t(place - text_.c_str());
        return found;
    }

    void run(char command, const std::vector<double>& n) {
        const char kind = char(std::toupper(command));
        // A small letter means that its points count from the pen.
        const bool relative = command != kind;
        if (kind == 'Z') {
            cairo_close_path(context_);
            pen_ = start_;
            return;
        }
        // O and R belong to this notation and are absolute in either case. They leave pen_ where
        // it was.
        if (kind == 'O' || kind == 'R') {
            kind == 'O' ? ellipse(n) : rectangle(n);
            return;
        }
        // How many numbers one step takes; a longer list repeats the command. L with 6 numbers
        // draws three lines, while C with 8 is refused. Unknown letters get 2 here and are turned
        // away by the next check.
        const size_t count = kind == 'H' || kind == 'V' ? 1 : kind == 'C' ? 6 : kind == 'S' || kind == 'Q' ? 4 : 2;
        if (n.empty() || n.size() % count != 0 || std::string("MLHVCSQT").find(kind) == std::string::npos)
            fail(std::string("an outline's ") + command + " has " + std::to_string(n.size()) + " numbers");
        for (size_t i = 0; i < n.size(); i += count) {
            // Taken afresh for each step, so repeated relative steps start where the one before
            // ended.
            const Point from = relative ? pen_ : Point{};
            const auto point = [&](size_t j) { return from + Point{n[i + 2 * j], n[i + 2 * j + 1]}; };
            switch (kind) {
            case 'M':
                // Further pairs after a move are lines: "M 0 0 10 0" moves to (0, 0) and draws to
                // (10, 0).
                i == 0 ? move(point(0)) : line(point(0));
                break;
            case 'L':
                line(point(0));
                break;
            case 'H':
                line({from.x + n[i], pen_.y});
                break;
            case 'V':
                line({pen_.x, from.y + n[i]});
                break;
            case 'C':
                curve(point(0), point(1), point(2));
                break;
            case 'S':
                curve(mirrored(), point(0), point(1));
                break;
            case 'Q':
                bend(point(0), point(1));
                break;
            case 'T':
                bend(mirrored(), point(0));
                break;
            }
        }
    }

    // Reflects the last control point about the pen, so the next curve goes on smoothly: pen (10,
    // 0) and control (8, 3) give (12, -3). After a move or line both are equal and the result is
    // the pen itself.
    Point mirrored() const { return pen_ * 2 - control_; }
    void move(Point to) {
        cairo_move_to(context_, to.x, to.y);
        pen_ = control_ = start_ = to;
    }
    void line(Point to) {
        cairo_line_to(context_, to.x, to.y);
        pen_ = control_ = to;
    }
    void curve(Point first, Point second, Point to) {
        cairo_curve_to(context_, first.x, first.y, second.x, second.y, to.x, to.y);
        control_ = second;
        pen_ = to;
    }
    // Cairo has only cubic curves, so both control points are set two thirds of the way from each
    // end to `towards`. From (0, 0) by (3, 3) to (6, 0) they are (2, 2) and (4, 2).
    void bend(Point towards, Point to) {
        const Point from = pen_;
        curve(from + (towards - from) * (2 / 3.0), to + (towards - to) * (2 / 3.0), to);
        // Must follow curve(), which stored the cubic control point; T has to mirror this one.
        control_ = towards;
    }

    void ellipse(const std::vector<double>& n) {
        if (n.size() != 3 && n.size() != 4)
            fail("an ellipse wants x, y and one or two radii");
        cairo_new_sub_path(context_);
        cairo_save(context_);
        cairo_translate(context_, n[0], n[1]);
        // With three numbers back() is n[2] again, which makes a circle. The scale is undone
        // afterwards, but the points already added keep it.
        cairo_scale(context_, n[2], n.back());
        cairo_arc(context_, 0, 0, 1, 0, 2 * PI);
        cairo_restore(context_);
        cairo_close_path(context_);
    }
    void rectangle(const std::vector<double>& n) {
        if (n.size() != 4 && n.size() != 5)
            fail("a rectangle wants x, y, width, height and perhaps a radius");
        // The radius is held to half the shorter side: 10 by 4 with a radius of 3 gets 2. At 0 the
        // arcs shrink to plain corners.
        const double radius = n.size() == 5 ? std::min({n[4], n[2] / 2, n[3] / 2}) : 0;
        const double right = n[0] + n[2], bottom = n[1] + n[3];
        cairo_new_sub_path(context_);
        cairo_arc(context_, right - radius, n[1] + radius, radius, -PI / 2, 0);
        cairo_arc(context_, right - radius, bottom - radius, radius, 0, PI / 2);
        cairo_arc(context_, n[0] + radius, bottom - radius, radius, PI / 2, PI);
        cairo_arc(context_, n[0] + radius, n[1] + radius, radius, PI, 3 * PI / 2);
        cairo_close_path(context_);
    }

    cairo_t* context_;
    // A copy of its own, because strtod needs the closing zero that a string_view does not
    // promise.
    std::string text_;
    Point pen_;
    Point control_;
    Point start_;
};

// Points at even distances on a line of straight pieces.
std::vector<Point> evenly(const std::vector<Point>& line, size_t count) {
    // Holds the distance from the start to each point. The line needs at least two points; the
    // result has count + 1, both ends included.
    std::vector<double> ways{0};
    for (size_t i = 1; i < line.size(); ++i)
        ways.push_back(ways.back() + std::hypot(line[i].x - line[i - 1].x, line[i].y - line[i - 1].y));
    std::vector<Point> points;
    for (size_t i = 0, piece = 1; i <= count; ++i) {
        const double way = ways.back() * double(i) / double(count);
        // The way only grows, so `piece` never has to go back. Pieces of 3 and 1 with a count of 4
        // put points at 0, 1, 2, 3 and 4, the last one on the second piece.
        while (piece + 1 < ways.size() && ways[piece] < way)
            ++piece;
        const double length = ways[piece] - ways[piece - 1];
        const double share = length > 0 ? (way - ways[piece - 1]) / length : 0;
        points.push_back(line[piece - 1] + (line[piece] - line[piece - 1]) * share);
    }
    return points;
}

void traceStroke(cairo_t* context, const std::vector<Point>& line, double width) {
    constexpr size_t STEPS = 36;
    if (line.size() < 2)
        return;
    const std::vector<Point> points = evenly(line, STEPS);
    const auto side = [&](size_t i, double half) {
        const Point before = points[i > 0 ? i - 1 : i], after = points[i < STEPS ? i + 1 : i];
        const double length = std::max(1e-6, std::hypot(after.x - before.x, after.y - before.y));
        // The width is zero at both ends and greatest about 0.42 of the way along, so the stroke
        // swells early and tapers slowly.
        const double swell = std::pow(std::sin(PI * std::pow(double(i) / STEPS, 0.8)), 0.8) * half;
        return points[i] + Point{before.y - after.y, after.x - before.x} * (swell / length);
    };
    cairo_new_sub_path(context);
    for (size_t i = 0; i <= STEPS; ++i) {
        const Point at = side(i, width / 2);
        cairo_line_to(context, at.x, at.y);
    }
    // Comes back along the other side; the tip at STEPS is already there.
    for (size_t i = STEPS; i-- > 0;) {
        const Point at = side(i, -width / 2);
        cairo_line_to(context, at.x, at.y);
    }
    cairo_close_path(context);
}

} // namespace

// Replaces the context's whole path. Whatever path was there before would be brushed too, so it
// should start empty.
void traceBrush(cairo_t* context, std::string_view outline, double width) {
    traceOutline(context, outline);
    cairo_path_t* path = cairo_copy_path_flat(context);
    cairo_new_path(context);
    std::vector<Point> line;
    for (int i = 0; i < path->num_data; i += path->data[i].header.length) {
        const cairo_path_data_t* data = &path->data[i];
        // A new subpath ends the stroke gathered so far; the last one has no successor and is
        // drawn after the loop. Closing carries no point, so the side it would add is not brushed.
        if (data->header.type == CAIRO_PATH_MOVE_TO)
            traceStroke(context, std::exchange(line, {}), width);
        if (data->header.type != CAIRO_PATH_CLOSE_PATH)
            line.push_back({data[1].point.x, data[1].point.y});
    }
    traceStroke(context, line, width);
    cairo_path_destroy(path);
}

void traceOutline(cairo_t* context, std::string_view outline) {
    Tracer(context, outline).trace();
}

// Puts the numbers in place of the # signs in order, with six decimals: "M # 0" with 2.5 gives "M
// 2.500000 0". Too few numbers throw std::out_of_range, and spare ones are ignored.
std::string filledOutline(std::string_view outline, const std::vector<double>& numbers) {
    std::string filled;
    size_t next = 0;
    for (const char c : outline)
        filled += c == '#' ? std::to_string(numbers.at(next++)) : std::string(1, c);
    return filled;
}
