#pragma once
#include <string_view>

struct _cairo;

// Adds a path written as text to the context. It knows the commands of SVG paths but for arcs (M L H V C S Q T Z, small
// letters count from the last point), and two shorthands:
//
//   O x y radius [radiusY]          an ellipse around a point
//   R x y width height [radius]     a rectangle
//
// Throws DataError for what it cannot read.
void traceOutline(_cairo *context, std::string_view outline);
