#pragma once
#include "core/ui/scroll/ScrollArrows.h"
#include "core/ui/scroll/ScrollPanel.h"

#include <optional>
#include <string>

// A list that the player scrolls with a finger: the most used container of all windows. Its children are the rows; it
// stands, as large as its style says, in a panel of its own that it adds to the parent.
//
//   const Ref<ScrollList> list = make<ScrollList>("bag_list", this);
//   list->clearList();
//   for (...) list->addListItem(row);
//   list->layoutRows(60);
//   list->reset();
//
// Rows may also be added and placed like children of any container; the list scrolls whatever it holds. The list itself
// is never added anywhere.
//
// A list that grows at its end follows only the reader who is there, and leaves everybody else what he reads:
//
//   const bool follows = log->isAtEnd();
//   ... // drops the first line, so high, and adds a new one
//   follows ? log->scrollToEnd() : log->skip(height);
class ScrollList : public Sprite {
public:
    // The rectangle counts when there is no style name. Arrows show where there is more; they stand up to 35 units
    // outside the view, so leave them room.
    ScrollList(const std::string& styleName, Sprite* parent, bool horizontal = false, bool showBars = true,
               bool showArrows = false, const std::optional<Rect>& rect = {});

    // Into another parent, or back into one that has been emptied.
    void addTo(Sprite* parent);
    // Above what its parent has got since: a list that is made together with its window lies below the window's frames.
    void bringToFront();
    void setVisible(bool visible) override; // the panel is hidden and shown with the list
    // The whole list, within its parent.
    void setViewportX(int x);
    void setViewportY(int y);
    void setPanelY(double y);
    void setViewportSize(int width, int height);

    void addListItem(DisplayObject* child);
    // Stacks the visible items in the order in which they were added; without a height, each takes its own.
    void layoutRows(int rowHeight = 0);
    void clearList(); // destroys every child that is an IDisposable

    void reset(); // back to the first row, unless `scrollToItem` has been there since the list was cleared
    void scrollToEnd();
    void scrollToItem(DisplayObject* child); // a child lies at the far end of the view, or before it
    bool isAtEnd() const;
    void skip(double dropped); // so much has gone before the first row; what can be seen stays where it is
    void settle();             // springs back when the rows have become too few for where it is; `layoutRows` does it
    Rect seen() const;         // the part of the list that its view shows, in the list's coordinates
    Callback<void()> scrolled; // the visible part may be another one now

protected:
    // The panel holds the list; it is gone when its parent is, until the list is added to another one.
    Weak<ScrollPanel> scrollPanel;

private:
    void updateArrows(bool back, bool forward) { arrows_->update(back, forward); }

    const bool horizontal_;
    const bool showBars_;
    const bool showArrows_;
    Rect place_; // the place of the view within its parent
    std::unique_ptr<ScrollArrows> arrows_;
    bool selectShow_ = false;
};
