/*
 * Builds an editable field over a grey hint text on a skinned ground. Both texts take the same
 * style, whose place and size then pass to the box itself, while the texts are set inside it by a
 * margin. Events of the field are handed on to the public callbacks. The hint follows the text of
 * the field, so each path that changes this text ends in showPlaceholder().
 */
#include "core/ui/txt/InputBox.h"

#include "core/config/QualityColors.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/base/Text.h"
#include "runtime/display/Stage.h"

namespace {

constexpr double INDENT = 6; // from the ground's edge to the text

} // namespace

InputBox::InputBox(const std::string& styleName, const std::string& placeholderKey, const std::string& skin)
    : field_(make<BaseTextField>(true)), placeholder_(make<BaseTextField>()) {
    for (const Ref<BaseTextField>& text : {placeholder_, field_}) {
        text->setStyleName(styleName);
        add(text);
    }
    // The place moves from the field to the box, and the size has to be read before the field is
    // made smaller below. A style 200 wide leaves 200 - 2 * 6 = 188 for the text.
    setPosition(field_->position());
    const Point size{field_->width(), field_->height()};
    SkinResources::drawByScaleBitmap(skin, drawing(), int(size.x), int(size.y));

    placeholder_->setTextColor(QualityColors::GRAY);
    placeholder_->fitText(placeholderKey.empty() ? "" : ResourceStore::getLang(placeholderKey), size.x - 2 * INDENT);
    field_->setEditable(true);
    field_->setSize(size.x - 2 * INDENT, placeholder_->height());
    // In a box 40 high, a text 24 high stands at (40 - 24) / 2 + 2 = 10.
    for (const Ref<BaseTextField>& text : {placeholder_, field_})
        text->setPosition(INDENT, (size.y - text->height()) / 2 + 2); // letters are higher than they hang down
    field_->changed.add({this, [this] {
                             showPlaceholder();
                             changeCallBack(*this);
                         }});
    field_->entered.add({this, [this] { enterCallBack(*this); }});
    field_->focusLost.add({this, [this] { leaveCallBack(*this); }});
}

std::string InputBox::value() const {
    return field_->text();
}

void InputBox::setValue(const std::string& text) {
    field_->setText(text);
    const int end = textLength(text); // typing goes on at the end
    field_->setSelection(end, end);
    showPlaceholder();
}

void InputBox::append(const std::string& text) {
    const std::string longer = value() + text;
    // A limit of 0 means no limit. With a limit of 10 and 8 letters typed, a face of 3 is dropped
    // whole, not cut.
    if (field_->maxChars() == 0 || textLength(longer) <= field_->maxChars())
        setValue(longer);
}

void InputBox::setMaxChars(int count) {
    field_->setMaxChars(count);
}

void InputBox::setRestrict(const std::string& allowed) {
    field_->setRestrict(allowed);
}

void InputBox::setMasked(bool masked) {
    field_->setMasked(masked);
}

void InputBox::clearOnFocus() {
    // Goes through setValue(), so the hint shows again until something is typed.
    field_->focusGained.add({this, [this] { setValue(""); }});
}

void InputBox::setFocus() {
    // Does nothing while the box is not on a stage.
    if (stage())
        stage()->setFocus(field_);
}

void InputBox::showPlaceholder() {
    placeholder_->setVisible(field_->text().empty());
}
