/*
 * Paints the drawing into the painter's context with the painter's alpha.
 */
#include "runtime/display/Shape.h"

#include "runtime/display/Painter.h"

void Shape::paint(Painter& painter) {
    drawing_.paint(painter.context(), painter.alpha());
}
