#pragma once
#include "core/res/StyleRecord.h"
#include "core/ui/scroll/DragScrollBox.h"

#include <vector>

// A ring of items: one stands large in the middle, the others small behind it. A swipe turns the ring by one.
//
//   cards->setStyleName("tavern_cards");
//   for (...) cards->addChild(card);
//   cards->arrangeItems();
class CarouselBox : public DragScrollBox {
public:
    void setStyleName(const std::string& name); // gives the ring its size

    void addChild(DisplayObject* child);
    void arrangeItems(); // places the items, the first one in the middle
    void clear();        // forgets the items, but leaves them on the display

    StyleRecord layoutStyle;
    std::vector<Ref<DisplayObject>> items;

    void onSwipe(uint32_t direction) override;

private:
    void turn(int step);
    void swap(uint32_t direction);
    void moveToSide(DisplayObject& item, Point place);
    void moveToCenter(DisplayObject& item, Point place);
    void moveEnd();

    int currentIndex_ = -1; // number of the item in the middle
    bool isMoveIng_ = false;
    uint32_t lastDir_ = 0;
    Point centerPos_;
    std::vector<Point> sides_; // where the other items stand; of one or two items, where each does
};
