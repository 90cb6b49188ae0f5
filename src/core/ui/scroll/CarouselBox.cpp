/*
 * Places items in a row with one enlarged in the middle, and moves them with tweens when the box
 * is swiped. Three or more items form a ring that turn() shifts by one; one or two have fixed
 * places, and swap() brings one of them forward. isMoveIng_ blocks further swipes until moveEnd()
 * runs, since turn() takes the places of the items from where they stand at that moment. After
 * addChild(), arrangeItems() must run before swipes have an effect.
 */
#include "core/ui/scroll/CarouselBox.h"

#include "core/res/ResourceStore.h"
#include "core/utils/DisplayUtil.h"
#include "runtime/app/Loop.h"
#include "runtime/time/Tween.h"

namespace {

constexpr double MOVE = 0.5; // seconds
constexpr double SMALL = 0.8;

} // namespace

void CarouselBox::setStyleName(const std::string& name) {
    layoutStyle = ResourceStore::getStyle(name);
    DisplayUtil::drawHitByRect(this, {0, 0, double(layoutStyle.w), double(layoutStyle.h)});
}

void CarouselBox::addChild(DisplayObject* child) {
    items.push_back(child);
    add(child);
}

void CarouselBox::clear() {
    items.clear();
    // Swipes are ignored from here until the next arrangeItems(), and a move still running finds
    // no item in moveEnd().
    currentIndex_ = -1;
}

void CarouselBox::arrangeItems() {
    isMoveIng_ = false;
    sides_.clear();
    currentIndex_ = items.empty() ? -1 : 0;
    if (items.empty())
        return;
    // A move left from an earlier arrangement would carry the items away from the places given
    // below.
    for (const Ref<DisplayObject>& item : items)
        Tween::stopAll(item);
    const int count = int(items.size());
    const bool isRing = count >= 3;
    DisplayObject& first = *items[0];
    first.setScale(1);
    centerPos_ = {(layoutStyle.w - first.width()) / 2, (layoutStyle.h - first.height()) / 2};

    // In a ring the middle item takes no side place: four items in a width of 600 get 200 each,
    // and a side item 100 wide stands at 50, 250 or 450. Two items would get 300 each.
    const int spacing = layoutStyle.w / (isRing ? count - 1 : count);
    for (int i = isRing ? 1 : 0; i < count; ++i) {
        DisplayObject& item = *items[i];
        item.setScale(SMALL);
        sides_.push_back(
            {int(sides_.size()) * spacing + (spacing - item.width()) / 2, (layoutStyle.h - item.height()) / 2});
        item.setPosition(sides_.back());
    }
    if (!isRing)
        return swap(LEFT);
    first.setPosition(centerPos_);
    add(&first);
}

void CarouselBox::onSwipe(uint32_t direction) {
    if (currentIndex_ < 0 || currentIndex_ >= int(items.size()) || isMoveIng_)
        return;
    if (items.size() < 3) {
        isMoveIng_ = true;
        // Repeating the last direction is turned round, so two swipes to the left bring one item
        // of a pair forward and then the other.
        swap(direction != lastDir_ ? direction : direction == LEFT ? RIGHT : LEFT);
    } else if (direction == LEFT || direction == RIGHT) {
        isMoveIng_ = true;
        lastDir_ = direction;
        turn(direction == LEFT ? 1 : -1);
    }
}

// Each item takes the place of the next one in the ring, and the one that was on its other side comes to the middle.
void CarouselBox::turn(int step) {
    const int count = int(items.size());
    // Adding count keeps the index from going negative: from 0, step -1 of 3 gives 2.
    const auto next = [&](int index) { return (index + step + count) % count; };
    // Kept before anything moves. With items 0, 1, 2 and 0 in the middle, step 1 sends 0 to the
    // place of 1, 1 to that of 2, and 2 to the middle.
    const Point center = items[currentIndex_]->position();
    for (int i = 1; i < count; ++i) {
        moveToSide(*items[currentIndex_], items[next(currentIndex_)]->position());
        currentIndex_ = next(currentIndex_);
    }
    items[currentIndex_]->setAlpha(0.7);
    moveToCenter(*items[currentIndex_], center);
}

// Of one or two items, brings the first or the last to the middle.
void CarouselBox::swap(uint32_t direction) {
    lastDir_ = direction;
    const bool isLeft = direction == LEFT;
    DisplayObject& coming = isLeft ? *items.front() : *items.back();
    // No tween starts in this case, so moveEnd() would not come to release the lock.
    if ((!isLeft && direction != RIGHT) || coming.scaleX() == 1) {
        isMoveIng_ = false;
        return;
    }
    moveToCenter(coming, centerPos_);
    if (items.size() == 2)
        moveToSide(isLeft ? *items.back() : *items.front(), sides_[isLeft ? 1 : 0]);
}

void CarouselBox::moveToSide(DisplayObject& item, Point place) {
    Tween::to(&item, MOVE).x(place.x).y(place.y).scale(SMALL);
}

void CarouselBox::moveToCenter(DisplayObject& item, Point place) {
    // Added again so that it lies above the other items.
    add(&item);
    Tween move = Tween::to(&item, MOVE).x(place.x).y(place.y).scale(1);
    move.updated(&Loop::redraw).done({this, &CarouselBox::moveEnd});
    if (items.size() >= 3)
        move.alpha(0.9);
}

void CarouselBox::moveEnd() {
    isMoveIng_ = false;
    if (currentIndex_ >= 0 && currentIndex_ < int(items.size()))
        items[currentIndex_]->setAlpha(1);
}
