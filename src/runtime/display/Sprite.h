#pragma once
#include "runtime/display/Shape.h"

#include <vector>

// A container: it shows its children, the last one on top, and its own drawing below them all.
//
// An object has one parent: adding it elsewhere takes it from there, and adding it again brings it to the top. An
// object is never added into itself or into something that it holds.
class Sprite : public Shape {
public:
    Sprite();
    ~Sprite() override;

    int childCount() const;
    DisplayObject* childAt(int index) const;       // nothing outside the list
    int indexOf(const DisplayObject* child) const; // -1 when it is no child
    const std::vector<Ref<DisplayObject>>& children() const { return children_; }
    bool contains(const DisplayObject* object) const; // at any depth, itself included

    void add(DisplayObject* child);
    void addAt(DisplayObject* child, int index); // 0 is the bottom; adds or moves
    void remove(DisplayObject* child);           // nothing when it is no child
    void removeAll();

    // Whether anything in here can be the pointer's target. When not, this container is the target in its place.
    bool childrenTakePointer() const { return childrenTakePointer_; }
    void setChildrenTakePointer(bool take) { childrenTakePointer_ = take; }

protected:
    explicit Sprite(Kind kind);
    Rect measureContent() const override;

private:
    void letGo(DisplayObject& child); // which has just left the list

    std::vector<Ref<DisplayObject>> children_;
    bool childrenTakePointer_ = true;
};
