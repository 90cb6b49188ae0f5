/*
 * Moves a clipped strip of tabs so that the chosen one stands at the x of tabRect. Taps, swipes
 * and calls from outside all lead to selectIndex() and from there to select(), which slides the
 * strip and runs the tab's callback if the tab is a new one. A drag shifts the strip directly, and
 * its end lets it slide back. The tabs stand in list_ and in listSprite_ alike, so both must be
 * filled and emptied together.
 */
#include "core/ui/scroll/TabScrollList.h"

#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Tween.h"

#include <cmath>

namespace {

constexpr double BORDER = 4; // of the background, at its left and right end
constexpr double SLIDE = 0.3;
constexpr double OVERSHOOT = 0.222;

} // namespace

class TabScrollItem : public Sprite, public IClickable, public IDragScrollSurface {
public:
    TabScrollItem(const std::string& label, const Rect& size, const Callback<void()>& selected,
                  const Callback<void(TabScrollItem&)>& tapped)
        : selectCallBack(selected), tapped_(tapped) {
        // The label takes no pointer, so a tap on it counts for the whole tab.
        setChildrenTakePointer(false);
        DisplayUtil::drawHitByRect(this, {0, 0, size.width, size.height});
        const Ref<BaseTextField> text = BaseTextField::styled("TabScrollRenderer_text");
        text->singleLineHtml(label);
        text->setPosition((size.width - text->textWidth()) / 2, (size.height - text->textHeight()) / 2);
        add(text);
    }
    void onClick() override { tapped_(*this); }

    const Callback<void()> selectCallBack;

private:
    const Callback<void(TabScrollItem&)> tapped_;
};

TabScrollList::TabScrollList(const std::string& bgImage, const std::string& topImage, const Rect& rect)
    : tabRect(rect) {
    const Ref<SkinBitmap> background = make<SkinBitmap>(bgImage);
    // The order of adding is the order of drawing: the strip passes above the background and below
    // the top picture.
    add(background);
    add(listSprite_);
    add(make<SkinBitmap>(topImage));
    setClip(Rect{BORDER, 0, background->width() - 2 * BORDER, background->height()});
}

TabScrollList::~TabScrollList() = default;

void TabScrollList::addItem(const std::string& label, const Callback<void()>& callback) {
    const Ref<TabScrollItem> tab =
        make<TabScrollItem>(ResourceStore::hasLang(label) ? ResourceStore::getLang(label) : label, tabRect, callback,
                            Callback<void(TabScrollItem&)>(this, [this](auto& tapped) {
                                // The index is looked up at the tap and not stored in the tab, so
                                // it fits the list as it is then.
                                selectIndex(int(std::find(list_.begin(), list_.end(), &tapped) - list_.begin()));
                            }));
    // Each tab is placed from the one before, so horizontalGap must be set before tabs are added.
    // Tabs 80 wide with a gap of 5 stand at 0, 85 and 170.
    if (!list_.empty())
        tab->setX(list_.back()->x() + list_.back()->width() + horizontalGap);
    list_.push_back(tab);
    listSprite_->add(tab);
}

void TabScrollList::removeAllItems() {
    listSprite_->removeAll();
    list_.clear();
}

void TabScrollList::selectIndex(int index) {
    // An empty list leaves 0 here, and no callback runs.
    currentIndex = index >= 0 && index < len() ? index : 0;
    if (!list_.empty())
        select(list_[currentIndex]);
}

void TabScrollList::select(const Ref<TabScrollItem>& tab) {
    // Choosing the same tab again neither slides nor calls back, though currentIndex has been set
    // anew.
    if (tab == currentTab_)
        return;
    currentTab_ = tab;
    slide();
    currentTab_->selectCallBack();
}

void TabScrollList::slide() {
    // With tabRect.x at 100 and the tab at 170 within the strip, the strip goes to -70, which
    // brings the tab to 100.
    const double place = tabRect.x - currentTab_->x();
    Tween::to(listSprite_, SLIDE).x(place).ease(Ease::back(OVERSHOOT)).updated(&Loop::redraw);
}

void TabScrollList::onDragStepX(int dx) {
    // A slide that still runs would pull the strip away from the finger.
    Tween::stopAll(listSprite_);
    listSprite_->setX(listSprite_->x() + dx);
}

void TabScrollList::onDragEnd() {
    // A tab's callback may drop the last other reference to this list; this one keeps it alive
    // until the base class has finished.
    const Ref<TabScrollList> keep = this;
    if (selectedIndex() >= 0)
        slide(); // the strip goes back, unless another tab is chosen now
    DragScrollBox::onDragEnd();
}

int TabScrollList::selectedIndex() const {
    const auto found = std::find(list_.begin(), list_.end(), currentTab_);
    return found == list_.end() ? -1 : int(found - list_.begin());
}

void TabScrollList::selectNext(int steps) {
    // The inner max keeps the upper bound from falling below the lower one in an empty list, which
    // std::clamp does not allow. With 5 tabs, 3 steps from index 3 end at 4.
    selectIndex(std::clamp(currentIndex + steps, 0, std::max(0, len() - 1)));
}

void TabScrollList::selectPrevious(int steps) {
    selectIndex(std::max(0, currentIndex - steps));
}

int TabScrollList::steps() const {
    // Rounded up, so that a short swipe still moves on by one: with tabs 80 wide, 10 units give 1
    // step and 90 give 2. The gap between tabs is not counted.
    return int(std::ceil(std::abs(dragDistanceX) / tabRect.width));
}

void TabScrollList::onSwipeLeft() {
    selectNext(steps());
}

void TabScrollList::onSwipeRight() {
    selectPrevious(steps());
}
