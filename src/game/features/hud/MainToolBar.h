#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "game/features/scene/IFunctionRightListener.h"

#include <vector>

class Button;
class Effect;
class PagedScrollBox;
class SkinBitmap;

// The bar at the lower edge of the screen, with a button for each of the great features that are open. It shows five
// buttons at a time, and a swipe to the side turns the page. A swipe down puts the whole bar out of the way, until the
// player pulls it up again.
class MainToolBar : public DragScrollBox, public IFunctionRightListener {
public:
    static constexpr int MAX_BTN = 5;
    static constexpr int BUTTION_HEIGHT = 90; // a button is 90 x 90

    MainToolBar();

    static constexpr int pageWidth() { return MAX_BTN * BUTTION_HEIGHT; }
    void setToolButtonHandler(const Callback<void(int buttonId)>& handler) { toolButtonHandler_ = handler; } // PanelIds

    void expand(); // pulls the bar up again
    void clear();  // no feature is open, as for a new player
    void showFriendNotice(bool on);

    void applyAllRights() override;
    void applyRight(int rightId) override;

    // ---- For the tutorial: the button of a right, or PanelIds::CHARBTN and ASSISTROLE_BTN of the role window

    Button* getToolButton(int key) const;
    void showRightButton(int rightId); // turns to the page of the right's button

    void onDragEnd() override;

protected:
    void onDragStepY(int dy) override;
    void onSwipeUp() override { toggleShow(true); }
    void onSwipeDown() override { toggleShow(false); }

private:
    class Pages;
    struct Tool {
        Ref<Button> button;
        int rightId;
    };

    template <class Wanted> void showButtons(const Wanted& wanted);
    int pageCount() const;
    std::vector<Ref<Button>> buttonsOf(int page) const;
    void turnTo(int page);
    void preview(int page);
    void toggleShow(bool show);
    void placeSwipeArea();
    double restingPlace() const;
    void slide();

    Callback<void(int)> toolButtonHandler_;
    std::vector<Tool> tools_;                 // all that there are, from the left
    std::vector<Ref<Button>> visibleButtons_; // those whose feature is open
    const Ref<SkinBitmap> friendNotice_;
    const Ref<Shape> backLayer_ = make<Shape>(); // takes the finger above the bar
    const Ref<Sprite> buttonLayer_ = make<Sprite>();
    const Ref<PagedScrollBox> pages_;
    Ref<Effect> arrow_; // shows how to get the bar back, while it is out of the way
    int curPage_ = 1;
    bool isShowing_ = true;
};
