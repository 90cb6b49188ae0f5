#pragma once
#include "runtime/display/Filter.h"
#include "runtime/display/Geometry.h"

struct _cairo_surface;

// The filters, applied to pixels. Surfaces are Cairo's 32-bit ones with alpha.
namespace FilterRaster {

// How far the filters reach beyond the object on every side, in stage units.
double reach(const Filters& filters);

// Changes the surface in place, one filter after the other. The caller has left room for `reach` around the object.
void apply(_cairo_surface* surface, const Filters& filters, double pixelsPerUnit);

// The same for a colour transform.
void apply(_cairo_surface* surface, const ColorTransform& transform);

} // namespace FilterRaster
