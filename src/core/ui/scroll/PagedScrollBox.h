#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "runtime/time/Tween.h"

#include <vector>

class SkinBitmap;

// Shows one page at a time and turns the pages with a swipe: the page follows the finger, and the next one comes in
// beside it. A row of points shows which page it is.
//
// The owner fills the pages. While the finger drags, `preShowCallBack` asks for the coming page, which goes in with
// `addItem(item, true)`; when it has come, `pageChangeCallBack` asks to empty `container` and fill it anew.
class PagedScrollBox : public DragScrollBox {
public:
    static constexpr int PER_POINT_W = 20;

    // `showPage`: the points can be seen. `pageLoop`: the first page follows the last one.
    explicit PagedScrollBox(bool showPage = true, bool pageLoop = true);

    // What can be seen of it, and the arrows beside it, which show where there is another page.
    void setViewRect(const Rect& rect, bool showArrows = true, double arrowDistance = 0);
    void setPages(int currentPage, int totalPages); // from 1
    void addItem(DisplayObject* item, bool preShow = false);
    Sprite& container() const { return *contain_; }

    Callback<void(int page)> preShowCallBack;
    Callback<void(int page)> pageChangeCallBack;

    void onPress() override;
    void onDragMove() override;
    void onDragEnd() override;
    void onSwipe(uint32_t direction) override;
    void onSwipeLeft() override { turnTo(pageTowards(LEFT)); }
    void onSwipeRight() override { turnTo(pageTowards(RIGHT)); }

private:
    int pageTowards(uint32_t direction) const; // the page that a swipe turns to; 0 when there is none
    void turnTo(int page);
    void preShow(uint32_t direction);
    void finishSwipe();
    void select(int page, bool selected);

    const Ref<Sprite> contain_ = make<Sprite>();        // the current page, which follows the finger
    const Ref<Sprite> preShowContain_ = make<Sprite>(); // the coming one, beside it
    const Ref<Shape> maskShape_ = make<Shape>();
    std::vector<Ref<SkinBitmap>> points_;
    Rect maskRect_;
    const bool showPage_;
    const bool pageLoop_;
    int curPage_ = 0;
    int totalPage_ = 0;
    uint32_t moveDir_ = 0; // the direction in which the finger has gone, once the coming page shows
    uint32_t swipe_ = 0;   // the swipe that has ended and whose page is still on its way
    Tween settling_;
};
