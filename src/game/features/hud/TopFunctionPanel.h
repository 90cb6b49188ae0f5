#pragma once
#include "core/ui/scroll/DragScrollBox.h"
#include "game/features/hud/TopFunctionButtonData.h"
#include "game/features/scene/IFunctionRightListener.h"

#include <map>
#include <vector>

class ScrollList;
class TopFunctionButton;
class TopMenuButton;

// The board at the top right, with a button for every function that is open and wanted. It hangs above the screen; only
// its handle can be seen, until the player pulls it down. Whatever changes on it closes it.
//
// A function is named by TopFunctionIds. The server opens it (FunctionRightsController), and its feature shows it while
// there is something to do.
class TopFunctionPanel : public DragScrollBox, public IFunctionRightListener, public IMouseBlocker {
public:
    TopFunctionPanel();

    void show(); // the handle's arrow moves
    void expand();
    void clear(); // for the next player
    double menuButtonHeight() const;

    // ---- For the features

    void showTopFunc(int id, bool highlight = false);
    void hideTopFunc(int id);
    void addTopFunc(int id, const std::string& icon, const std::string& desc); // one that needs no right
    void addTopBonus(int index, const std::string& desc);                      // a gift for the time offline
    void removeTopBonus(int index);
    // These do nothing before the button has been on the board.
    void setHighlight(int id, bool on);
    void setDesc(int id, const std::string& text);
    void setTopFuncLabel(int id, const std::string& text = "");
    Ref<TopFunctionButtonData> getTopFuncData(int id) const; // nothing when it is not on the list

    void applyAllRights() override;
    void applyRight(int rightId) override;

    // ---- For the tutorial: the button of a right

    TopFunctionButton* getTopButton(int rightId) const;
    TopFunctionButton* findButtonById(int topId) const;
    void showRightButton(int rightId); // scrolls it into view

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
    std::map<int, Ref<TopFunctionButtonData>> funclist_; // open or wanted, or both
    std::map<int, Ref<TopFunctionButton>> buttonsById_;  // made when they are first seen
    bool isShowing_ = false;
};
