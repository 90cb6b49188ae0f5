/*
 * Plays a phone's floating text input with an editable text field on the FloatingLayer. The
 * field's signals are passed on as the input's own, and text, limits and selection go straight to
 * the field. Font size and place together decide the layout, so the place is kept and setting
 * either one lays the field out anew.
 */
#include "runtime/app/NativeText.h"

#include "runtime/app/FloatingLayer.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

namespace {

// The line stands in the middle of its place, and the room above it belongs to the field too.
class Field : public TextField {
public:
    void layOut(const Rect& place) {
        const double line = 1.5 * defaultFormat().size;
        // With a font size of 20 the line takes 30; in a place 50 high, 10 stay free above it and
        // the field gets the other 40. A place lower than the line gives 0, not a negative offset.
        above_ = std::max(0.0, (place.height - line) / 2);
        setPosition(place.x, place.y + above_);
        setSize(place.width, place.height - above_);
        resized();
    }

    // Starts above the field's own origin, so that the bounds take in the room that layOut left
    // free.
    Rect ownBounds() const override {
        const Rect text = TextField::ownBounds();
        return {0, -above_, text.width, above_ + text.height};
    }

private:
    double above_ = 0;
};

} // namespace

struct NativeText::State {
    const Ref<Field> field = make<Field>();
    Rect place;
};

NativeText::NativeText() : state_(std::make_unique<State>()) {
    TextField& field = *state_->field;
    field.setEditable(true);
    field.setSelectable(true);
    field.changed.add({this, [this] { changed(); }});
    field.focusGained.add({this, [this] { focusGained(); }});
    field.focusLost.add({this, [this] { focusLost(); }});
    field.entered.add({this, [this] { entered(); }});
}

NativeText::~NativeText() {
    detach();
}

std::string NativeText::text() const {
    return state_->field->text();
}

void NativeText::setText(const std::string& text) {
    state_->field->setText(text);
}

void NativeText::setFont(const std::string& font, int size, uint32_t color) {
    TextFormat format = state_->field->defaultFormat();
    format.font = font;
    format.size = size;
    format.color = color;
    state_->field->setDefaultFormat(format);
    state_->field->setFormat(format);
    // Has to follow the new default format, because layOut reads the font size from there.
    state_->field->layOut(state_->place);
}

void NativeText::setMasked(bool masked) {
    state_->field->setMasked(masked);
}

void NativeText::setMaxChars(int count) {
    state_->field->setMaxChars(count);
}

void NativeText::setRestrict(const std::string& allowed) {
    state_->field->setRestrict(allowed);
}

void NativeText::setKeyboard(Keyboard) {} // a desktop has but one

void NativeText::setPlace(const Rect& place) {
    state_->place = place;
    state_->field->layOut(state_->place);
}

void NativeText::setSelection(int begin, int end) {
    state_->field->setSelection(begin, end);
}

void NativeText::attach() {
    FloatingLayer::add(state_->field);
}

void NativeText::detach() {
    const Ref<NativeText> keep(this); // whoever hears that it has lost the focus may let go of it
    Stage* stage = state_->field->stage();
    // Clears the focus only when this field holds it, so another input keeps its own.
    if (stage && stage->focus() == state_->field)
        stage->setFocus(nullptr);
    FloatingLayer::remove(state_->field);
}
