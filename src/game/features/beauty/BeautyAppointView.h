#pragma once
#include "core/ui/core/WindowPanel.h"

#include <vector>

class BeautyDetailSidePanel;
class BeautyListItem;
class BeautyStageFigure;
class BeautyTouchArea;
class ScrollList;
class SkinBitmap;

// The window of the beauties. All of them are listed at the left. The chosen one stands in the middle, above the button
// that invites her or the gifts for her. At the right is what she asks for, or what she can do.
class BeautyAppointView : public WindowPanel {
public:
    BeautyAppointView();

    int selectedIndex = 0; // in the list

    void setData(); // shows what the controller knows now
    void updateSkill(int beautyId);
    void greet(); // the beauty in the middle greets the player
    void rest();  // stops all that moves in the window

private:
    void fillList();
    void select(int beautyId);
    void showSelected();
    void changeState(int action, int beautyId);
    DisplayObject* firstRow() const;

    const Ref<ScrollList> list_;
    std::vector<Ref<BeautyListItem>> rows_;
    const Ref<SkinBitmap> ground_; // behind the beauty in the middle
    const Ref<BeautyStageFigure> figure_;
    const Ref<Button> appointButton_;
    const Ref<BeautyTouchArea> touchArea_;
    const Ref<BeautyDetailSidePanel> sidePanel_;
};
