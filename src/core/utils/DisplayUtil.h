#pragma once
#include "runtime/display/Sprite.h"

#include <string>

class Stage;

// How the client changes the display tree. Missing objects are tolerated everywhere.
class DisplayUtil {
public:
    // Adds a child on top, but only once: what the container holds already, at any depth, keeps its place.
    static void addChild(Sprite* container, DisplayObject* child);
    static void addChildAt(Sprite* container, DisplayObject* child, int index);
    static void bringToFront(Sprite* container, DisplayObject* child); // adds it or moves it to the top
    static void addBottom(Sprite* container, DisplayObject* child);
    static void bringTop(DisplayObject* object);
    static void removeFromParent(DisplayObject* object);
    // With `freeBitmaps` removed bitmaps forget their picture (the picture itself lives on). The borders that all views
    // share keep theirs.
    static void clearChildren(Sprite* container, bool freeBitmaps = true);
    static void clearImgData(DisplayObject* bitmap); // it forgets its picture; a shared border keeps it
    static Ref<Picture> clearTransparent(const Ref<Picture>& picture); // cropped to what can be seen

    static Point getLocal(const Stage* stage, const DisplayObject* object); // the pointer, as the object sees it
    static Point getGlobal(const DisplayObject* object);                    // where it stands on the stage

    static void drawRect(Shape* target, const Rect& rect, double alpha = 1); // replaces its drawing by a black one
    // Invisible fills that take taps: `space` around the object, or a rectangle.
    static void drawHitBySpace(Shape* object, int space);
    static void drawHitByRect(Shape* object, const Rect& rect);

    // By default about the object's middle.
    static void scale(DisplayObject* object, double factor, const std::string& mode = "center");
    // Puts the object where the layout file says and scales what it now is to the size given there. Do it once: the
    // scale that it has already does not count.
    static void setStyle(DisplayObject* object, const std::string& styleName);
};

// Places objects against the window: in its middle (C), or at its left, right, top and bottom edges (L, R, T, B).
class ScreenAlign {
public:
    static void alginScreenCenter(DisplayObject* object);
    static void alginScreenTC(DisplayObject* object);
    static void alginScreenBC(DisplayObject* object);
    static void alginScreenR(DisplayObject* object);
    static void alginScreenRB(DisplayObject* object);
    static void alginScreenRT(DisplayObject* object);
    static void alginScreenLB(DisplayObject* object);
    static void setOffset(DisplayObject* object); // from background to window coordinates
};
