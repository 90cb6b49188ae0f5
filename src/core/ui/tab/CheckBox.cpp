/*
 * Joins a box picture and a label into one target for taps. setSelectedSilent() changes the state
 * and the picture, setSelected() adds the text colour, and onClick() adds the callback, so only a
 * tap reports a change. Whatever sets a new label text ends in centreText(), which also renews the
 * area that takes the finger.
 */
#include "core/ui/tab/CheckBox.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/ui/txt/NarrowText.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"

CheckBox::CheckBox(const std::string& label, bool selected, const std::string& chosenSkin,
                   const std::string& normalSkin, const std::string& textStyle)
    : chosenSkinName(chosenSkin), normalSkinName(normalSkin), boxImage(make<SkinBitmap>(normalSkin)),
      textBox(make<BaseTextField>()) {
    setChildrenTakePointer(false); // a finger may slip from the label to the box
    add(boxImage);
    textBox->setStyleName(textStyle);
    textBox->setX(boxImage->width() + 2);
    add(textBox);
    setLabel(label);
    // Read only after the style is set, so both colours start as the style's own. setSelected()
    // follows because it shows one of them.
    selectedColor = unselectedColor = textBox->textColor();
    setSelected(selected);
}

void CheckBox::setStyleName(const std::string& name) {
    const StyleRecord style = ResourceStore::getStyle(name);
    setPosition(style.place());
    // What the style's width leaves for the label beside the box: a width of 120 with the text at
    // 26 leaves 94. A style without a width sets no limit.
    room_ = style.w > 0 ? style.w - textBox->x() : 0;
    if (room_ > 0)
        narrow(*textBox, room_);
    selectedColor = unselectedColor = style.textColor();
    showColor();
}

void CheckBox::setSelected(bool selected) {
    if (selected == selectState)
        return;
    setSelectedSilent(selected);
    showColor();
}

// Neither calls back nor touches the text colour.
void CheckBox::setSelectedSilent(bool selected) {
    if (selected == selectState)
        return;
    selectState = selected;
    boxImage->setBg(selected ? chosenSkinName : normalSkinName);
}

void CheckBox::setDisabled(bool disabled) {
    isDisable_ = disabled;
    textBox->setTextColor(disabled ? QualityColors::GRAY : QualityColors::GOLD);
    ColorStateFilters::setColorState(this, disabled ? ColorStateFilters::DISABLE : ColorStateFilters::DEFAULT);
}

void CheckBox::setLabel(const std::string& label) {
    labelString = label;
    fitText(label);
}

void CheckBox::fitText(const std::string& text) {
    textBox->fitText(text);
    // Done again for each new text, since how much it must be narrowed depends on its length.
    if (room_ > 0)
        narrow(*textBox, room_);
    centreText();
}

void CheckBox::fitHtml(const std::string& html) {
    // Wraps only after setTextWidth() has given a width to wrap to; otherwise the text stays on
    // one line.
    hasTextWidth_ ? textBox->fitHtml(html) : textBox->singleLineHtml(html);
    centreText();
}

void CheckBox::setTextWidth(int width) {
    hasTextWidth_ = textBox->htmlWordWrap = textBox->htmlMultiline = true;
    textBox->setWidth(width);
}

void CheckBox::setSelectedTextColor(uint32_t colour) {
    selectedColor = colour;
    showColor();
}

void CheckBox::setNormalTextColor(uint32_t colour) {
    unselectedColor = colour;
    showColor();
}

void CheckBox::showColor() {
    textBox->setTextColor(selectState ? selectedColor : unselectedColor);
}

void CheckBox::centreText() {
    // With a box 30 high at y 0 and a text 18 high, the label gets y 4.
    textBox->setY(boxImage->y() + (boxImage->height() - textBox->textHeight()) / 2 - 2); // the text lies 2 px inside
    // A finger may also come down between box and label.
    DisplayUtil::drawHitByRect(this, {0, boxImage->y(), textBox->x() + textBox->width(), boxImage->height()});
}

void CheckBox::addBackground(const std::string& skin, bool centreLabel) {
    if (skin.empty())
        return;
    const Ref<SkinBitmap> background = make<SkinBitmap>(skin);
    // Starts at the middle of the box, which thus covers its left end. The height is centred on
    // the box: 30 against a box of 24 gives y -3.
    background->setPosition(boxImage->width() / 2, (boxImage->height() - background->height()) / 2);
    addAt(background, 0);
    // The 4 is the text's inner margin of 2 px on both sides. A background 120 wide at x 12 and a
    // text of 56 put the label at 42.
    if (centreLabel)
        textBox->setX(background->x() + (background->width() - textBox->textWidth() - 4) / 2);
}

void CheckBox::onClick() {
    // With defaultSingle a tap can choose the box but not clear it, as in a group where one choice
    // must remain; setSelected(false) still clears it.
    if (isDisable_ || (defaultSingle && selectState))
        return;
    // Comes before the callback, which therefore finds the new state in the box it is given.
    setSelected(!selectState);
    clickCallBack(*this);
}

void CheckBox::showLongPressTip() {
    if (!isDisable_)
        longPressCallBack();
}

void CheckBox::hideLongPressTip() {
    if (!isDisable_)
        longPressEndCallBack();
}
