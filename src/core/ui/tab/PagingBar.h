#pragma once
#include "core/ui/core/Button.h"

#include <vector>

// A row of numbered page buttons.
class PagingBar : public Sprite {
public:
    // The row begins at the place that the style names, or ends there when its align is "right". The style's "w" is the
    // distance from one button to the next.
    void setStyleName(const std::string& name);

    void update(int pageCount, int currentPage = 1); // a single page needs no bar, so it hides
    int currentPage() const { return curpage_; }

    Callback<void(int page, int pageCount)> clickCallBack; // the player has tapped another page

private:
    void onPageButton(Button& button);

    int x_ = 0;
    std::string align_ = "left";
    int itemw_ = 25;
    int curpage_ = 0;
    std::vector<Ref<Button>> btns_;
};
