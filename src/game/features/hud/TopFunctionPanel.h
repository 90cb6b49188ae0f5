#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "game/features/hud/TopFunctionButtonData.h"
#include "game/features/scene/IFunctionRightListener.h"

#include <map>
#include <vector>

class ScrollList;
class TopFunctionButton;
class TopMenuButton;

// The board at the top right, with a button for every function that is open and wanted. The board hangs above the
// screen, and only its handle can be seen until the player pulls it down. Each change of its buttons closes it again.
//
// A function is named by TopFunctionIds. The server opens it (FunctionRightsController), and its feature shows it while
// there is something to do.
class TopFunctionPanel : public DragScrollBox, public IFunctionRightListener, public IMouseBlocker {
public:
    TopFunctionPanel();

    void show(); // makes the arrow on the handle move
    void expand();
    void clear(); // leaves only the notice board, as for a new player
    double menuButtonHeight() const;

    // ---- For the features

    void showTopFunc(int id, bool highlight = false);
    void hideTopFunc(int id);
    void addTopFunc(int id, const std::string& icon, const std::string& desc); // for a function that needs no right
    void addTopBonus(int index, const std::string& desc);                      // a gift for the time offline
    void removeTopBonus(int index);
    // These do nothing before the button has been on the board.
    void setHighlight(int id, bool on);
    void setDesc(int id, const std::string& text);
    void setTopFuncLabel(int id, const std::string& text = "");
    Ref<TopFunctionButtonData> getTopFuncData(int id) const; // nothing when it is not on the list

    void applyAllRights() override;
    void applyRight(int rightId) override;

    // ---- Buttons for the tutorial, by their right or their id

    TopFunctionButton* getTopButton(int rightId) const;
    TopFunctionButton* findButtonById(int topId) const;
    void showRightButton(int rightId); // scrolls the button into view

    void onDragEnd() override;

protected:
    void onDragStepY(int dy) override;
    void onSwipeUp() override;
    void onSwipeDown() override;

private:
    template <class Change> void update(int id, const Change& change);
    void openFunction(int id);
    void showNoticeBoard();
    void rebuildBar();
    void fillGrid(const std::vector<Ref<TopFunctionButton>>& buttons);
    void slide();

    const Ref<Sprite> backLayer_ = make<Sprite>();
    const Ref<ScrollList> gridList_;
    const Ref<TopMenuButton> menuBtn_;
    double height_ = 0;                                  // without the handle
    std::map<int, Ref<TopFunctionButtonData>> funclist_; // functions that are open or wanted, or both
    std::map<int, Ref<TopFunctionButton>> buttonsById_;  // made when the function is first shown
    bool isShowing_ = false;
};
