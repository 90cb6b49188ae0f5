/*
 * Links check boxes so that choosing one takes the tick from the box chosen before. Taps come in
 * through onBox and end in the group's onClick, while setSelectedIndex uses the same choose
 * without calling onClick.
 */
#include "core/ui/tab/RadioGroup.h"

void RadioGroup::add(CheckBox* box) {
    box->defaultSingle = true;
    box->clickCallBack = {this, &RadioGroup::onBox};
    checkBoxes.push_back(box);
    if (box->selected())
        selectedBox = box;
}

int RadioGroup::selectedIndex() const {
    const auto found = std::find(checkBoxes.begin(), checkBoxes.end(), selectedBox);
    return found == checkBoxes.end() ? -1 : int(found - checkBoxes.begin());
}

void RadioGroup::setSelectedIndex(int index) {
    // An index out of range changes nothing, so the present choice stays.
    if (index >= 0 && index < int(checkBoxes.size()))
        choose(*checkBoxes[index]);
}

bool RadioGroup::isNoneSelected() const {
    return std::none_of(checkBoxes.begin(), checkBoxes.end(), [](const Ref<CheckBox>& box) { return box->selected(); });
}

void RadioGroup::release() {
    checkBoxes.clear();
    selectedBox = nullptr;
    onClick = nullptr;
    removeFromParent();
}

void RadioGroup::onBox(CheckBox& box) {
    if (!box.selected())
        return;
    choose(box);
    onClick();
}

void RadioGroup::choose(CheckBox& box) {
    // Only the box remembered in selectedBox loses its tick; the others are not looked at.
    if (selectedBox && selectedBox != &box)
        selectedBox->setSelected(false);
    box.setSelected(true);
    selectedBox = &box;
}
