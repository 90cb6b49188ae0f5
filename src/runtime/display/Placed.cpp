/*
 * Works out how an object shows on a canvas. The constructor settles its alpha and whether it is
 * composed, `shows` tells whether it appears at all, and `cut` narrows the window by clip and
 * mask.
 */
#include "runtime/display/Placed.h"

#include "runtime/display/DisplayObject.h"
#include "runtime/display/FilterRaster.h"

#include <cmath>

int reachOfFilters(const DisplayObject& object, const Canvas& canvas) {
    return static_cast<int>(std::ceil(FilterRaster::reach(object.filters()) * canvas.pixelsPerUnit));
}

bool changesColours(const ColorTransform& transform) {
    ColorTransform plain;
    // With equal alpha on both sides, only other differences count.
    plain.alpha = transform.alpha;
    return transform != plain;
}

// The second case is a quarter turn, where a and d are 0.
bool isUpright(const Matrix& matrix) {
    return (matrix.b == 0 && matrix.c == 0) || (matrix.a == 0 && matrix.d == 0);
}

Placed::Placed(const DisplayObject& object, const Matrix& matrix, double alphaAbove)
    : matrix(matrix), alpha(alphaAbove * std::clamp(object.alpha(), 0.0, 1.0)) {
    // A mere change of alpha is folded into `alpha` and needs no composing.
    const bool coloured = changesColours(object.colorTransform());
    if (!coloured)
        alpha *= std::clamp(object.colorTransform().alpha, 0.0, 1.0);
    composed = coloured || !object.filters().empty() || object.blend() == Blend::SCREEN ||
               (object.blend() == Blend::LAYER && alpha < 1);
}

bool Placed::shows(const DisplayObject& object) const {
    const double stretch = matrix.a * matrix.d - matrix.b * matrix.c;
    return object.visible() && !object.isMask() && alpha > 0 && stretch != 0 && std::isfinite(stretch) &&
           std::isfinite(matrix.tx) && std::isfinite(matrix.ty);
}

Area Placed::cut(const DisplayObject& object, const Canvas& canvas, const Area& window) const {
    Area left = window;
    // A turned clip is only bounded by its box, so a pixel is added.
    if (const std::optional<Rect>& clip = object.clip())
        left = left.intersected(isUpright(matrix) ? Area::nearest(matrix.apply(*clip))
                                                  : Area::around(matrix.apply(*clip)).grown(1));
    // The mask has its own way to the stage, so `matrix` does not apply to it.
    if (const DisplayObject* mask = object.mask())
        left = left.intersected(
            Area::around(mask->stageMatrix().then(canvas.fromStage).apply(mask->contentBounds())).grown(1));
    return left;
}

Area Placed::origin() const {
    return Area::nearest({matrix.tx, matrix.ty, 0, 0});
}
