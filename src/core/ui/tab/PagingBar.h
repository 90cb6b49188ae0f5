#pragma once
#include "core/ui/core/Button.h"

#include <vector>

// A row of numbered page buttons.
class PagingBar : public Sprite {
public:
    // The row begins at the style's place; with align "right" it ends there. "w" is from one button to the next.
    void setStyleName(const std::string& name);

    void update(int pageCount, int currentPage = 1); // hidden when there is just one page
    int currentPage() const { return curpage_; }

    Callback<void(int page, int pageCount)> clickCallBack; // another page was tapped

private:
    void onPageButton(Button& button);

    int x_ = 0;
    std::string align_ = "left";
    int itemw_ = 25;
    int curpage_ = 0;
    std::vector<Ref<Button>> btns_;
};
