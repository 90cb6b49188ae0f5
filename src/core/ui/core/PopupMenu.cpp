/*
 * Builds a column of rows to tap and shows it as the one menu of the stage. Each time it is shown,
 * the rows are made anew, the frame is drawn to fit them, and only then is the menu placed, since
 * placing reads the size of the frame. A press on a row hands its value to the callback and
 * afterwards hides the menu, unless the callback has already emptied or refilled it.
 */
#include "core/ui/core/PopupMenu.h"

#include "core/interactive/cursor/PointerRoles.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/OnePerStage.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/TapVeil.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/display/Stage.h"

#include <cmath>

namespace {

constexpr int ROW_HEIGHT = 40;
constexpr int ROW_STEP = ROW_HEIGHT + 10;
constexpr int MARGINS = 40;      // beside the longest text, left and right together
constexpr double FINGER = 20;    // px; a finger may tremble so much between two taps
constexpr int LEAST_WIDTH = 120; // so that a finger finds short ones too

class PopupMenuItem : public Sprite, public ILongPressTip, public IPressable, public IMouseBlocker {
public:
    PopupMenuItem(const std::string& text, int value, const Callback<void(int)>& chosen)
        : selectCallBack_(chosen), menuValue_(value) {
        text_->setStyleName("Menu.text");
        text_->fitText(text);
        text_->setPosition(10, (ROW_HEIGHT - text_->height()) / 2);
        add(text_);
        highlightBar_->setPosition(-6, text_->y());
        // The bar is added in front of the text; this blend can only lighten what lies beneath, so
        // the text still shows through.
        highlightBar_->setBlend(Blend::SCREEN);
    }

    double textWidth() const { return text_->textWidth(); }
    void setItemWidth(int width) {
        itemWidth_ = width;
        // The touch area takes half of the gap on both sides, from y = -5 to 45. The next row
        // begins at 50 and its area at 45, so no dead strip is left between them.
        DisplayUtil::drawHitByRect(this, {0, (ROW_HEIGHT - ROW_STEP) / 2.0, double(width), ROW_STEP});
    }

    void onPress() override {
        // The veil comes before the callback, which may take this row off the display.
        TapVeil::cover(*this); // what the menu has covered must not get the next taps
        showLongPressTip();
        selectCallBack_(menuValue_);
        // Showing and hiding the menu both empty the column, so a row without a parent belongs to
        // a menu that is already gone.
        if (parent()) // the answer may have opened another menu
            PopupMenu::hide();
    }
    bool pressEnabled() override { return true; }

    void showLongPressTip() override {
        // The size is set this late because the row learns its width only after all rows have been
        // measured.
        highlightBar_->setSize(itemWidth_ + 10, text_->textHeight());
        add(highlightBar_);
    }
    void hideLongPressTip() override { remove(highlightBar_); }

private:
    const Callback<void(int)> selectCallBack_;
    const int menuValue_;
    int itemWidth_ = 0;
    const Ref<BaseTextField> text_ = make<BaseTextField>();
    const Ref<SkinBitmap> highlightBar_ = make<SkinBitmap>("component_tree_HighlightBar");
};

class Menu : public Sprite, public IMouseBlocker {
public:
    Menu() {
        add(frame_);
        itemSprite_->setPosition(12, 10);
        add(itemSprite_);
    }

    void show(const PopupMenu::Items& items, const Callback<void(int)>& chosen) {
        int width = LEAST_WIDTH;
        std::vector<Ref<PopupMenuItem>> rows;
        for (const auto& [text, value] : items) {
            rows.push_back(make<PopupMenuItem>(text, value, chosen));
            // All rows share the width of the widest: a text of 130.2 px gives 131 + 40 = 171,
            // while one of 50 px alone would stay at the least width of 120.
            width = std::max(width, int(std::ceil(rows.back()->textWidth())) + MARGINS);
        }

        itemSprite_->removeAll();
        for (const Ref<PopupMenuItem>& row : rows) {
            row->setItemWidth(width - 10);
            // The count before adding is the index of the row, which gives 0, 50, 100 and so on.
            row->setY(itemSprite_->childCount() * ROW_STEP);
            itemSprite_->add(row);
        }
        SkinResources::drawByScaleBitmap("component_tip_tipbg", frame_->drawing(), width + 10,
                                         int(items.size()) * ROW_STEP + 16);
        DisplayUtil::bringToFront(StageLayers::stage, this);
        setVisible(true);
    }

    void place(double x, double y) {
        const Rect window = windowOnStage();
        // The lower limit is applied last, so a menu larger than the window still shows its left
        // and top edges.
        setPosition(std::max(window.x, std::min(x, window.right() - frame_->width())),
                    std::max(window.y, std::min(y, window.bottom() - frame_->height())));
    }

    // Tries the space above the object first, then its right side, then its left. With a frame 166
    // px high and a window that starts at 0, an object at y = 100 has no room above, as 100 - 166
    // is negative.
    void placeBeside(const Rect& object) {
        const double above = object.y - frame_->height();
        if (above >= windowOnStage().y)
            return place(object.x, above);
        const bool hasRoom = object.right() + frame_->width() <= windowOnStage().right();
        place(hasRoom ? object.right() : object.x - frame_->width(), object.y);
    }

    void hide() {
        itemSprite_->removeAll();
        setVisible(false);
    }

private:
    // The menu is a child of the stage, so the window is shifted by the offsets before the two are
    // compared.
    static Rect windowOnStage() { return StageLayers::window().moved(-StageLayers::OFFSET_W, -StageLayers::OFFSET_H); }

    const Ref<Shape> frame_ = make<Shape>();
    const Ref<Sprite> itemSprite_ = make<Sprite>();
};

OnePerStage<Menu> menu;

} // namespace

void PopupMenu::show(const Items& items, int x, int y, const Callback<void(int)>& chosen) {
    // An empty list leaves a menu that is already open as it is.
    if (items.empty())
        return;
    menu->show(items, chosen);
    menu->place(x, y);
}

void PopupMenu::showBeside(const Items& items, const DisplayObject& object, const Callback<void(int)>& chosen) {
    if (items.empty())
        return;
    menu->show(items, chosen);
    menu->placeBeside(object.bounds());
}

void PopupMenu::showAtPointer(const Items& items, const Callback<void(int)>& chosen) {
    if (items.empty())
        return;
    menu->show(items, chosen);
    const Point finger = StageLayers::stage->pointerPosition();
    // A square around the finger takes the place of an object: a finger at (300, 200) gives 280 to
    // 320 across and 180 to 220 down, which the menu keeps clear where the window has room.
    menu->placeBeside({finger.x - FINGER, finger.y - FINGER, 2 * FINGER, 2 * FINGER});
}

void PopupMenu::hide() {
    // Asking first matters, because reaching for `menu` would make one merely to hide it.
    if (isShowing())
        menu->hide();
}

bool PopupMenu::isShowing() {
    return menu.isMade() && menu->visible();
}
