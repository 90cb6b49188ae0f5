#pragma once
#include <string>
#include <string_view>
#include <vector>

struct _cairo;

// Adds a path written as text to the context. It knows the commands of SVG paths but for arcs (M L H V C S Q T Z, small
// letters count from the last point), and two shorthands:
//
//   O x y radius [radiusY]          an ellipse around a point
//   R x y width height [radius]     a rectangle
//
// Throws DataError for what it cannot read.
void traceOutline(_cairo* context, std::string_view outline);

// The same path drawn with a brush: each of its lines swells to the width and runs out in a point at both ends.
void traceBrush(_cairo* context, std::string_view outline, double width);

// An outline with numbers in place of its "#": outline("M # # V #", left, top, bottom).
std::string filledOutline(std::string_view outline, const std::vector<double>& numbers);
template <typename... Numbers> std::string outline(std::string_view text, Numbers... numbers) {
    return filledOutline(text, {double(numbers)...});
}
