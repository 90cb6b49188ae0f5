#pragma once
#include "core/ui/scroll/ScrollList.h"

// A list that the server sends in pages. It can show a last row by which the player asks for the next page.
class LoadMoreScrollList : public ScrollList {
public:
    LoadMoreScrollList(const std::string& styleName, Sprite* parent, bool horizontal = false, bool showBars = true,
                       bool showArrows = false, const std::optional<Rect>& rect = {});

    // Below the rows that are there now. A tap on it sends SCROLL_UPDATE; it is the window that asks the server.
    void setLoadMoreVisible(bool show);

private:
    const Ref<Sprite> updataLayout_;
};
