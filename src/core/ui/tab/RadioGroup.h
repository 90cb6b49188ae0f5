#pragma once
#include "core/ui/tab/CheckBox.h"

#include <vector>

// Makes check boxes choose one of many. `add` does not show a box: its owner does, wherever it likes.
class RadioGroup : public Sprite, public IMouseBlocker {
public:
    void add(CheckBox* box); // the group takes over `clickCallBack` of the box

    int selectedIndex() const; // -1 when no box is ticked
    void setSelectedIndex(int index);
    bool isNoneSelected() const;
    void release(); // the group forgets its boxes and leaves the display

    Callback<void()> onClick; // a tap has chosen another box
    Ref<CheckBox> selectedBox;
    std::vector<Ref<CheckBox>> checkBoxes;

private:
    void onBox(CheckBox& box);
    void choose(CheckBox& box);
};
