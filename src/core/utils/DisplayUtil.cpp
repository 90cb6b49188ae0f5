/*
 * Helpers to order, clear, crop, place and size what is on the display tree, and to align it to
 * the window. Most work directly on the object they are given and return without effect when it is
 * null. The drawing helpers all end in drawRect(), which wipes the shape's earlier drawing, so a
 * tap area belongs on a shape without a picture drawn into it. Alignment takes the current width
 * and height, so it should follow changes of size.
 */
#include "core/utils/DisplayUtil.h"

#include "core/config/SceneTypeIds.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
#include "runtime/display/Stage.h"

#include <cmath>

namespace {

// How much room the window leaves beside an object.
double roomX(const DisplayObject& object) {
    // Negative when the object is wider than the window; halved for centring, it then stands out
    // equally on both sides.
    return StageLayers::WIN_WIDTH - object.width();
}

double roomY(const DisplayObject& object) {
    return StageLayers::WIN_HEIGHT - object.height();
}

} // namespace

void DisplayUtil::addChild(Sprite* container, DisplayObject* child) {
    if (container && child && !container->contains(child))
        container->add(child);
}

void DisplayUtil::addChildAt(Sprite* container, DisplayObject* child, int index) {
    // An index equal to the number of children is allowed and puts the child on top.
    if (container && child && index >= 0 && index <= container->childCount())
        container->addAt(child, index);
}

void DisplayUtil::bringToFront(Sprite* container, DisplayObject* child) {
    if (container && child)
        container->add(child);
}

void DisplayUtil::addBottom(Sprite* container, DisplayObject* child) {
    // A child that is already the lowest is left alone.
    if (container && child && container->childAt(0) != child)
        container->addAt(child, 0);
}

void DisplayUtil::bringTop(DisplayObject* object) {
    // Adding it again to its own parent moves it above its siblings.
    if (object && object->parent())
        object->parent()->add(object);
}

void DisplayUtil::removeFromParent(DisplayObject* object) {
    if (object)
        object->removeFromParent();
}

void DisplayUtil::clearChildren(Sprite* container, bool freeBitmaps) {
    while (container && container->childCount() > 0) {
        // The reference keeps the child alive after its removal, until its picture is cleared.
        // Only direct children are looked at: a bitmap inside a removed sprite keeps its picture.
        const Ref<DisplayObject> child = container->childAt(0);
        container->remove(child);
        if (freeBitmaps)
            clearImgData(child);
    }
}

void DisplayUtil::clearImgData(DisplayObject* bitmap) {
    // Null for anything that is not a bitmap, so all kinds of children can be passed in.
    Bitmap* const shown = dynamic_cast<Bitmap*>(bitmap);
    if (shown && !SkinResources::isShared(*shown))
        shown->setPicture(nullptr);
}

Ref<Picture> DisplayUtil::clearTransparent(const Ref<Picture>& picture) {
    const Rect seen = picture ? picture->boundsOfAlpha(16) : Rect();
    // With no picture, or none of it visible, the argument itself comes back; otherwise a new
    // picture does, and the given one stays unchanged.
    if (seen.isEmpty())
        return picture;
    Ref<Picture> cropped = make<Picture>(static_cast<int>(seen.width), static_cast<int>(seen.height));
    // The visible part moves to the top left corner, so an object showing the result has to be
    // shifted by seen.x and seen.y to look the same.
    cropped->copy(*picture, seen, {});
    return cropped;
}

Point DisplayUtil::getLocal(const Stage* stage, const DisplayObject* object) {
    // Both the stage and the object must exist here, as must the object in getGlobal().
    return object->fromStage(stage->pointerPosition());
}

Point DisplayUtil::getGlobal(const DisplayObject* object) {
    // The object's own origin, expressed in stage coordinates.
    return object->toStage({});
}

void DisplayUtil::drawRect(Shape* target, const Rect& rect, double alpha) {
    if (target)
        target->drawing().clear().fill(0x000000, alpha).rect(rect);
}

void DisplayUtil::drawHitBySpace(Shape* object, int space) {
    // The size is read before drawRect() clears the drawing that may determine it.
    if (object && space > 0)
        drawHitByRect(object, Rect{0, 0, object->width(), object->height()}.grown(space));
}

void DisplayUtil::drawHitByRect(Shape* object, const Rect& rect) {
    // An alpha of 0 keeps the fill invisible.
    drawRect(object, rect, 0);
}

void DisplayUtil::scale(DisplayObject* object, double factor, const std::string& mode) {
    if (!object)
        return;
    const double scaleX = object->scaleX();
    const double scaleY = object->scaleY();
    object->setScale(factor);
    if (mode == "center")
        object->setPosition(object->x() + object->width() / scaleX * (1 - factor) / 2,
                            object->y() + object->height() / scaleY * (1 - factor) / 2);
}

void DisplayUtil::setStyle(DisplayObject* object, const std::string& styleName) {
    if (!object)
        return;
    const StyleRecord style = ResourceStore::getStyle(styleName);
    object->setPosition(style.x, style.y);
    // A missing size in the style leaves that scale alone, and an object without extent is skipped
    // to avoid dividing by 0. An object 100 wide with a style of 200 gets a scale of 2.
    if (style.w > 0 && object->width() > 0)
        object->setScaleX(style.w / object->width());
    if (style.h > 0 && object->height() > 0)
        object->setScaleY(style.h / object->height());
}

void ScreenAlign::alginScreenCenter(DisplayObject* object) {
    // Reckons with an origin at the object's top left corner, as the other alignments do.
    if (object)
        object->setPosition(roomX(*object) / 2, roomY(*object) / 2);
}

void ScreenAlign::alginScreenTC(DisplayObject* object) {
    if (object)
        object->setPosition(roomX(*object) / 2, 0);
}

void ScreenAlign::alginScreenBC(DisplayObject* object) {
    if (object)
        object->setPosition(roomX(*object) / 2, roomY(*object));
}

void ScreenAlign::alginScreenR(DisplayObject* object) {
    // Only x changes; the height at which it stands is kept.
    if (object)
        object->setX(roomX(*object));
}

void ScreenAlign::alginScreenRB(DisplayObject* object) {
    if (object)
        object->setPosition(roomX(*object), roomY(*object));
}

void ScreenAlign::alginScreenRT(DisplayObject* object) {
    if (object)
        object->setPosition(roomX(*object), 0);
}

void ScreenAlign::alginScreenLB(DisplayObject* object) {
    if (object)
        object->setPosition(0, roomY(*object));
}

void ScreenAlign::setOffset(DisplayObject* object) {
    // Counts from where the object stands, so each call moves it again. Dividing by 2.0 keeps half
    // pixels.
    if (object)
        object->setPosition(object->x() + (SceneTypeIds::BACKGROUND_WIDTH - StageLayers::WIN_WIDTH) / 2.0,
                            object->y() + (SceneTypeIds::BACKGROUND_HEIGHT - StageLayers::WIN_HEIGHT) / 2.0);
}
