/*
 * Keeps one shared set of border bitmaps and draws skin pictures at any size from pieces cut once.
 * init fills the statics from the store and may run again: a border that exists is kept, and one
 * still without a picture is looked up anew. Drawing goes from getRectShape over getScaleBitmap to
 * drawByScaleBitmap, which takes the cut from piecesOf, lays out columns and rows with one Row
 * each, and fills one rectangle per piece.
 */
#include "core/res/SkinResources.h"

#include "core/mvc/NotificationBus.h"
#include "core/res/ResourceStore.h"
#include "core/ui/emote/EmoteBitmap.h"
#include "core/ui/emote/EmoteTable.h"
#include "core/ui/img/ScaleGridSlicer.h"

#include <algorithm>
#include <memory>
#include <unordered_map>

Ref<Picture> SkinResources::blankBg, SkinResources::lockBg;
Ref<Bitmap> SkinResources::depress, SkinResources::npcBorder, SkinResources::topFuncBorder,
    SkinResources::selelctBorder, SkinResources::overBorder, SkinResources::overBorder_quest,
    SkinResources::selectBorder180, SkinResources::selectBorder150, SkinResources::selectBorder128,
    SkinResources::selectBorder82, SkinResources::selectBorder88, SkinResources::selectBorder103,
    SkinResources::friendBorder;

namespace {

// What grows of the pictures that are drawn at other sizes than their own. All others have a border of 2 pixels.
const std::unordered_map<std::string, Rect> INNER = {
    {"component_bg_bg", {6, 5, 6, 6}},
    {"component_bg_rect", {15, 15, 146, 146}},
    {"topbar_bg", {5, 5, 6, 6}},
    {"main_downBg", {16, 13, 42, 60}},
    {"main_buffBg", {8, 10, 49, 42}},
    {"component_bg_embed", {5, 5, 190, 190}},
    {"component_bg_inputbg", {12, 12, 196, 12}},
    {"component_bg_tips", {8, 85, 248, 295}},
    {"component_bg_samllPanelBg", {36, 55, 328, 359}},
    {"component_tip_tipbg", {25, 17, 116, 158}},
    {"component_bg_numBg", {7, 7, 82, 17}},
    {"campboss_campSubArea", {10, 10, 139, 100}},
    {"tutor_rect", {25, 25, 121, 110}},
    {"tutor_circle", {40, 40, 16, 16}},
    {"main_name", {40, 15, 106, 14}},
    {"kits_scaleBorder", {10, 10, 12, 6}},
    {"select_88_88", {18, 18, 52, 52}},
    {"component_listbg", {5, 5, 159, 52}},
    {"component_bg_basebg", {15, 15, 182, 6}},
    {"component_bg_border", {5, 5, 20, 18}},
    {"component_bg_changebg", {8, 8, 104, 20}},
    {"city_npcbg", {45, 45, 550, 210}},
};

// The pieces of a picture, cut once for all sizes; nothing as long as no pack has the picture.
const ScaleGridSlicer* piecesOf(const std::string& skin) {
    struct Cut {
        // This reference also keeps the picture from being packed again, since UnpackedImages
        // leaves alone what somebody beside the store holds.
        Ref<Picture> picture; // a later pack may bring another one
        ScaleGridSlicer pieces;
    };
    static std::unordered_map<std::string, Cut> cuts;
    const Ref<Picture> picture = ResourceStore::getImgData(skin);
    if (!picture)
        return nullptr;
    const auto known = cuts.find(skin);
    // A cut counts only for the very picture it was made from, so after a pack has replaced the
    // picture the next call cuts again.
    if (known != cuts.end() && known->second.picture == picture)
        return &known->second.pieces;
    const auto inner = INNER.find(skin);
    const ScaleGridSlicer pieces(picture, inner == INNER.end() ? std::nullopt : std::optional(inner->second));
    // The map keeps its entries in place when it grows, so the pointer stays good, but a later cut
    // of the same skin overwrites what it points to. Use it at once.
    return &cuts.insert_or_assign(skin, Cut{picture, pieces}).first->second.pieces;
}

// Three pieces side by side: where each begins, and which part of the way it fills. Where there is no room for both
// borders, each loses what lies inwards.
struct Row {
    // With first 15, last 10 and size 100, the pieces begin at 0, 15 and 90, and the edges are 0,
    // 15, 90 and 100.
    Row(int first, int last, int size) : begins{0, first, size - last}, edges{0, first, size - last, size} {
        // With size 20 the same borders need 25, so both inner edges become 20 * 15 / 25 = 12 and
        // the middle gets no width. The last piece still begins at 10, so its first 2 pixels stay
        // hidden.
        if (first + last > size)
            edges[1] = edges[2] = size * first / (first + last);
    }
    std::array<int, 3> begins;
    std::array<int, 4> edges;
};

// These pointers own nothing. They hold because fetch never replaces a border that it has made.
std::vector<const Bitmap*> sharedBorders;

// Makes a border once, and looks for its picture as long as no pack has had it.
void fetch(Ref<Bitmap>& border, const std::string& skin, Blend blend = Blend::NORMAL) {
    if (!border) {
        border = make<Bitmap>();
        // Entered only when the border is made, so repeated calls of init leave no duplicates.
        sharedBorders.push_back(border);
    }
    if (!border->picture())
        border->setPicture(ResourceStore::getImgData(skin));
    border->setBlend(blend);
}

} // namespace

void SkinResources::init() {
    // Unlike the borders, these two are taken from the store anew on each call.
    blankBg = ResourceStore::getImgData("component_grid_bg");
    lockBg = ResourceStore::getImgData("component_grid_lock");
    fetch(depress, "component_grid_depress");
    fetch(npcBorder, "select_128_128");
    fetch(topFuncBorder, "main_topselect");
    fetch(selelctBorder, "component_bg_select");
    fetch(overBorder, "component_bg_over", Blend::SCREEN);
    fetch(overBorder_quest, "component_btn_down7", Blend::SCREEN);
    fetch(selectBorder180, "select_180_250");
    fetch(selectBorder150, "select_150_150");
    // The same picture as npcBorder but a bitmap of its own, so both can be on display at once.
    fetch(selectBorder128, "select_128_128");
    fetch(selectBorder82, "select_82_124");
    fetch(selectBorder88, "select_88_88", Blend::SCREEN);
    fetch(selectBorder103, "select_103_150");
    fetch(friendBorder, "chat_select");
    if (EmoteTable::emoteText.empty())
        EmoteTable::init();
    NotificationBus::addToFrameProcessList(&EmoteBitmap::onFrame);
}

bool SkinResources::isShared(const Bitmap& bitmap) {
    // Compares addresses: another bitmap with the same picture is not shared.
    return std::find(sharedBorders.begin(), sharedBorders.end(), &bitmap) != sharedBorders.end();
}

void SkinResources::drawByScaleBitmap(const std::string& skin, Drawing& drawing, int width, int height) {
    // Cleared before the pieces are looked for, so a missing picture leaves an empty drawing and
    // not the previous one.
    drawing.clear();
    const ScaleGridSlicer* pieces = piecesOf(skin);
    if (!pieces)
        return;
    // The middle piece begins where the first border ends, so row[1] and col[1] serve as the
    // widths of the left and upper borders.
    const Row across(pieces->row[1], pieces->right, width);
    const Row down(pieces->col[1], pieces->bottom, height);
    for (size_t i = 0; i < pieces->bitmapData.size(); ++i) {
        // The pieces lie row by row: i = 5 gives x = 2 and y = 1, the right one in the middle row.
        const size_t x = i % 3;
        const size_t y = i / 3;
        // The picture is anchored at begins while the rectangle follows edges. This difference is
        // what cuts the borders on their inner side when room is short.
        drawing
            .fill(pieces->bitmapData[i], Matrix::translation(across.begins[x], down.begins[y]), Drawing::Beyond::EXTEND)
            .rect({double(across.edges[x]), double(down.edges[y]), double(across.edges[x + 1] - across.edges[x]),
                   double(down.edges[y + 1] - down.edges[y])});
    }
}

Ref<Shape> SkinResources::getScaleBitmap(const std::string& skin, int width, int height) {
    const Ref<Shape> shape = make<Shape>();
    drawByScaleBitmap(skin, shape->drawing(), width, height);
    return shape;
}

Ref<Shape> SkinResources::getRectShape(const std::string& skin, const std::string& styleName) {
    const StyleRecord style = ResourceStore::getStyle(styleName);
    // A style whose w and h are 0 gives rectangles without area, so the picture's own size is not
    // used instead.
    const Ref<Shape> shape = getScaleBitmap(skin, style.w, style.h);
    shape->setPosition(style.x, style.y);
    return shape;
}
