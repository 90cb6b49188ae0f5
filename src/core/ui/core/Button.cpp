/*
 * Draws a button from pictures for its states, with a label or the picture of a word on top, and
 * turns pointer events into callbacks. A new state swaps the picture in `image`, and `placeLabel`
 * fits the label to it whenever the text or its side changes. A long press shows the down look and
 * its end brings the up look back, while a disabled or chosen button keeps its own picture through
 * both. Callbacks may close the window around the button, so the handlers hold a reference to it
 * until they are done.
 */
#include "core/ui/core/Button.h"

#include "core/config/FontSizes.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/ToolTip.h"
#include "core/ui/txt/BaseTextField.h"
#include "core/utils/ColorStateFilters.h"
#include "core/utils/DisplayUtil.h"

namespace {

// A label that is too long for the skin shrinks, first as a whole and then only in its width.
constexpr double SMALLEST = 0.8, NARROWEST = 0.55;
constexpr double RIMS = 12; // of the skin at both sides, which stay free of such a label

} // namespace

Button::Button(const std::string& label, const std::string& up, const std::string& down, const std::string& chosen,
               const std::string& disabled, bool widen)
    : image(make<Bitmap>()), pressOverlay(make<Bitmap>()) {
    setChildrenTakePointer(false); // a finger may slip from the label to the skin
    setStyle(up, down, chosen, disabled);
    add(image);
    pressOverlay->setVisible(false);
    setText(label);
    if (widen)
        DisplayUtil::drawHitBySpace(this, 20);
}

Button::Button(const std::string& label, const ButtonLook& look) : Button(label, look.up, look.down) {}

void Button::setStyle(const ButtonLook& look) {
    setStyle(look.up, look.down);
}

void Button::setStyle(const std::string& up, const std::string& down, const std::string& chosen,
                      const std::string& disabled) {
    upSkin = ResourceStore::getImgData(up);
    downSkin = ResourceStore::getImgData(down);
    // An empty name leaves the picture of an earlier style in place.
    if (!chosen.empty())
        chosenSkin = ResourceStore::getImgData(chosen);
    if (!disabled.empty())
        disabledSkin = ResourceStore::getImgData(disabled);
    image->setPicture(upSkin);
}

void Button::setTextImage(const std::string& name) {
    if (textImage) {
        textImage->setPicture(ResourceStore::getImgData(name));
        return;
    }
    textImage = ResourceStore::getImg(name);
    if (!textImage)
        return;
    const Rect& room = contentBounds(); // may be wider than the skin, for easier taps
    textImage->setPosition(room.x + (room.width - textImage->width()) / 2,
                           room.y + (room.height - textImage->height()) / 2);
    add(textImage);
}

std::string Button::text() const {
    return labelField ? labelField->text() : "";
}

void Button::setText(const std::string& text) {
    if (text.empty())
        return removeLabel();
    if (!labelField) {
        TextFormat format = BaseTextField::getTextFormat(FontSizes::FONT_SIZE_SMALLL_BEST, normalColor);
        format.align = TextAlign::CENTER; // the field is a little wider than its text
        makeLabel(format);
    }
    labelField->setScale(1);
    labelField->fitText(text);
    placeLabel();
}

void Button::setHtmlText(const std::string& html) {
    if (html.empty())
        return removeLabel();
    // A label that is already there keeps the rest of its format; only colour, size and alignment
    // are set again.
    const bool isNew = !labelField;
    TextFormat format = isNew ? TextFormat() : labelField->defaultFormat();
    format.color = normalColor;
    format.size = FontSizes::FONT_SIZE_SMALLL_BEST;
    format.align = labelAlign == "center"  ? TextAlign::CENTER
                   : labelAlign == "right" ? TextAlign::RIGHT
                                           : TextAlign::LEFT;
    if (isNew)
        makeLabel(format);
    else
        labelField->setDefaultFormat(format);
    // A label that has shrunk before goes back to full size first, or its scale would distort the
    // widths that are compared and set below.
    labelField->setScale(1);
    labelField->setWidth(std::max(labelField->width(), image->width())); // the label wraps at the width of the skin
    labelField->fitHtml(html);
    // Once the text is laid out, the field closes in on it with 10 px to spare, so that
    // `placeLabel` centres the text and not a field as wide as the skin.
    labelField->setWidth(labelField->textWidth() + 10);
    placeLabel();
}

void Button::makeLabel(const TextFormat& format) {
    labelField = make<BaseTextField>();
    labelField->setDefaultFormat(format);
    labelField->setWordWrap(false);
    labelField->setMultiline(false);
    add(labelField);
}

void Button::removeLabel() {
    if (!labelField)
        return;
    labelField->dispose();
    labelField->removeFromParent();
    labelField = nullptr;
}

void Button::setLabelY(int y) {
    // Without a label the value is not kept, so the text has to be set first. Later texts then
    // stand at the same height.
    if (!labelField)
        return;
    textY_ = y;
    labelField->setY(y);
}

void Button::setTextSide(int side) {
    textSide_ = side;
    placeLabel();
}

void Button::placeLabel() {
    if (!labelField)
        return;
    // Only a label in the middle of a skin shrinks. One at a side or at a height of its own keeps
    // its full size.
    const bool liesOnSkin = textSide_ == TextSideMiddle && textY_ == -1 && image->picture();
    // On a skin of 100 px, 88 are free for the label. A text of 110 px gets 88 / 110 = 0.8 in both
    // directions; one of 176 px would need 0.5, and stops at 0.55 in width and 0.8 in height.
    const double part = liesOnSkin ? std::min((image->width() - RIMS) / labelField->textWidth(), 1.0) : 1;
    labelField->setScaleX(std::max(part, NARROWEST));
    labelField->setScaleY(std::max(part, SMALLEST));
    // The scale is set before this, because the centring reads the width and height of the label
    // as it is shown.
    if (textSide_ == TextSideLeft)
        labelField->setX(2);
    else if (textSide_ == TextSideMiddle)
        labelField->setX((image->width() - labelField->width()) / 2);
    else
        labelField->setX(image->x() + image->width() + 2);
    // Here -1 means that no height has been chosen, and the label is centred.
    labelField->setY(textY_ == -1 ? (image->height() - labelField->height()) / 2 : textY_);
}

void Button::setDisabled(bool disabled) {
    isDisabled = disabled;
    // Without a picture for the disabled state, the up skin is shown in grey instead.
    const bool isGrey = disabled && !disabledSkin;
    image->setPicture(disabled && disabledSkin ? disabledSkin : upSkin);
    ColorStateFilters::setbwBitmap(image, isGrey);
    ColorStateFilters::setbwBitmap(textImage, isGrey);
    // `hideLongPressTip` leaves the look of a disabled button alone, so a button that is disabled
    // under the finger has to lose its overlay and glow here.
    if (disabled)
        showHeld(false);
    if (labelField) {
        labelField->setTextColor(disabled ? disabledColor : normalColor);
        labelField->setText(labelField->text()); // the colours of markup would stay
    }
}

void Button::setChosen(bool chosen) {
    isChosen = chosen;
    if (labelField)
        labelField->setTextColor(chosen ? chosenColor : normalColor);
    image->setPicture(chosen ? chosenSkin : upSkin);
    showHeld(false);
}

int Button::skinHeight() const {
    return int(image->picture() ? image->height() : height());
}

void Button::showHeld(bool held) {
    // The visibility of the overlay doubles as the record of the held state, even when the overlay
    // has no picture. The glow is thus touched only when that state changes.
    if (held == pressOverlay->visible())
        return;
    pressOverlay->setVisible(held);
    if (glowOnPress)
        ColorStateFilters::setGlow(this, held);
}

void Button::showUp() {
    image->setPicture(upSkin);
    if (resetScaleOnRelease) {
        image->setScale(1);
        image->setPosition(0, 0);
    }
}

void Button::onClick() {
    if (isDisabled)
        return;
    const Ref<Button> keep = this; // its window may close
    preClickCallBack(*this);
    // The state is tested again because the callback may have changed it. A chosen button also
    // ends here.
    if (isDisabled || isChosen)
        return;
    showUp();
    // Comes after `showUp`, which may change the scale and the place of the skin that the label is
    // measured against.
    placeLabel();
    clickCallBack(*this);
}

void Button::doubleClick() {
    if (isDisabled)
        return;
    const Ref<Button> keep = this;
    doubleClickCallBack(*this);
    // A state that the callback has just set must keep its picture.
    if (!isDisabled && !isChosen)
        image->setPicture(upSkin);
}

void Button::showLongPressTip() {
    const Ref<Button> keep = this;
    tipShowCallBack();
    if (!tipText.empty())
        ToolTip::show(tipText);
    // The tip is for disabled and chosen buttons too; only the pressed look is withheld from them.
    if (isDisabled || isChosen)
        return;
    showHeld(true);
    image->setPicture(downSkin);
}

void Button::hideLongPressTip() {
    const Ref<Button> keep = this;
    tipHideCallBack();
    if (!tipText.empty())
        ToolTip::hide();
    if (isDisabled || isChosen)
        return;
    showUp();
    placeLabel();
    showHeld(false);
}

void Button::onDragEnd() {
    if (!isChosen)
        showUp();
    showHeld(false);
}
