#pragma once
#include "core/ui/scroll/ScrollList.h"

// A list that the server sends in pages: a last row, when it is shown, asks for the next one.
class LoadMoreScrollList : public ScrollList {
public:
    LoadMoreScrollList(const std::string& styleName, Sprite* parent, bool horizontal = false, bool showBars = true,
                       bool showArrows = false, const std::optional<Rect>& rect = {});

    // Below the rows that are there now. A tap on it sends SCROLL_UPDATE; it is the window that asks the server.
    void setLoadMoreVisible(bool show);

private:
    const Ref<Sprite> updataLayout_;
};
