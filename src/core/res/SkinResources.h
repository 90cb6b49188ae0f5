#pragma once
#include "runtime/display/Bitmap.h"
#include "runtime/display/Shape.h"

#include <string>

// Interface pictures that many views share, and pictures drawn at any size with their borders kept.
class SkinResources {
public:
    static void init(); // on every entry into the game; the chat's faces begin to move

    // The one selection border moves from cell to cell: adding it somewhere takes it from where it was.
    static Ref<Picture> blankBg, lockBg;
    static Ref<Bitmap> depress, npcBorder, topFuncBorder, selelctBorder, overBorder, overBorder_quest, selectBorder180,
        selectBorder150, selectBorder128, selectBorder82, selectBorder88, selectBorder103, friendBorder;
    static bool isShared(const Bitmap& bitmap); // whether the bitmap is one of these

    // The corners keep their size, and what lies between them is extended. A picture that no pack has draws nothing.
    static Ref<Shape> getScaleBitmap(const std::string& skin, int width, int height);
    static void drawByScaleBitmap(const std::string& skin, Drawing& drawing, int width, int height); // clears it first
    static Ref<Shape> getRectShape(const std::string& skin, const std::string& styleName); // at the style's place
};
