#pragma once
#include "core/ui/scroll/DragScrollBox.h"

#include <string>
#include <vector>

class TabScrollItem;

// A strip of text tabs that slides the chosen one to a fixed place. It follows the finger; a swipe chooses as many tabs
// further on as the finger has passed, a tap the tapped one.
class TabScrollList : public DragScrollBox {
public:
    // The rectangle is the place of the chosen tab, and the size of all.
    TabScrollList(const std::string& bgImage, const std::string& topImage, const Rect& tabRect);
    ~TabScrollList() override;

    void addItem(const std::string& label, const Callback<void()>& callback); // a key, or a rich text
    void removeAllItems(); // the chosen tab stays known until another is chosen
    int len() const { return int(list_.size()); }

    void selectIndex(int index); // calls the tab's callback; the first tab stands in for an index that does not exist
    void selectNext(int steps = 1);
    void selectPrevious(int steps = 1);
    int selectedIndex() const; // -1 when no tab is chosen

    int currentIndex = -1;
    int horizontalGap = 0;
    const Rect tabRect;

    void onDragEnd() override;
    void onSwipeLeft() override;
    void onSwipeRight() override;

protected:
    void onDragStepX(int dx) override;

private:
    void slide();
    void select(const Ref<TabScrollItem>& tab);
    int steps() const;

    const Ref<Sprite> listSprite_ = make<Sprite>();
    std::vector<Ref<TabScrollItem>> list_;
    Ref<TabScrollItem> currentTab_;
};
