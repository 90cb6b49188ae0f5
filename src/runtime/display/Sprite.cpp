/*
 * Keeps an ordered list of children, bottom first, together with each child's link back to its
 * parent, and changes the two side by side. Adding goes through addAt, which either shifts a child
 * within the list or takes it from its former parent first. Both ways of removing end in letGo,
 * which cuts the link and marks the change for the next frame.
 */
#include "runtime/display/Sprite.h"

Sprite::Sprite() : Sprite(Kind::CONTAINER) {}
Sprite::Sprite(Kind kind) : Shape(kind) {}

Sprite::~Sprite() {
    for (const Ref<DisplayObject>& child : children_) {
        child->parent_ = nullptr;
        child->uncover(); // it may be shown elsewhere later
    }
}

int Sprite::childCount() const {
    return static_cast<int>(children_.size());
}

DisplayObject* Sprite::childAt(int index) const {
    return index >= 0 && index < childCount() ? children_[size_t(index)].get() : nullptr;
}

int Sprite::indexOf(const DisplayObject* child) const {
    // With the link checked first, the search below does find the child, so its result is a real
    // index.
    if (!child || child->parent_ != this)
        return -1;
    const auto found = std::find(children_.begin(), children_.end(), child);
    return static_cast<int>(found - children_.begin());
}

bool Sprite::contains(const DisplayObject* object) const {
    while (object && object != this)
        object = object->parent_;
    return object;
}

void Sprite::add(DisplayObject* child) {
    addAt(child, childCount());
}

void Sprite::addAt(DisplayObject* child, int index) {
    if (!child || child->kind_ == Kind::STAGE)
        return;
    // Contains() counts the container itself, so this refuses adding it to itself too. A loop of
    // parents would keep contains() climbing forever.
    if (child->kind_ == Kind::CONTAINER && static_cast<Sprite*>(child)->contains(this))
        return;

    const Ref<DisplayObject> keep(child);
    if (child->parent_ == this) {
        const int from = indexOf(child);
        // Moving does not lengthen the list, so the last place is the limit: with A, B, C, add(A)
        // asks for 3, gets 2 and leaves B, C, A.
        const int to = std::clamp(index, 0, childCount() - 1);
        if (from == to)
            return;
        const auto first = children_.begin();
        if (from < to)
            std::rotate(first + from, first + from + 1, first + to + 1);
        else
            std::rotate(first + to, first + from, first + from + 1);
    } else {
        child->removeFromParent();
        children_.insert(children_.begin() + std::clamp(index, 0, childCount()), keep);
        child->parent_ = this;
        contentChanged();
    }
    child->mark(child->changed_);
}

void Sprite::remove(DisplayObject* child) {
    const int index = indexOf(child);
    if (index < 0)
        return;
    const Ref<DisplayObject> keep = std::move(children_[size_t(index)]); // its destructor finds the list in order
    children_.erase(children_.begin() + index);
    letGo(*child);
}

void Sprite::removeAll() {
    const std::vector<Ref<DisplayObject>> leaving = std::exchange(children_, {});
    for (const Ref<DisplayObject>& child : leaving)
        letGo(*child);
}

void Sprite::letGo(DisplayObject& child) {
    child.uncover();
    child.parent_ = nullptr;
    contentChanged();
    mark(childChanged_);
}

Rect Sprite::measureContent() const {
    Rect all = ownBounds();
    for (const Ref<DisplayObject>& child : children_)
        all = all.joined(child->matrix().apply(child->contentBounds()));
    return all;
}
