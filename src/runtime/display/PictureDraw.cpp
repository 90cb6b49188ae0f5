/*
 * Paints an object into a picture, cancelling its stage matrix so that only `placed` positions it.
 */
#include "runtime/display/DisplayObject.h"
#include "runtime/display/Painter.h"
#include "runtime/display/Picture.h"

void Picture::draw(DisplayObject& object, const Matrix& placed) {
    Painter painter(surface_, {object.stageMatrix().inverse().then(placed), 1}, false);
    painter.paint(object, placed, Area::around(area()));
    changed();
}
