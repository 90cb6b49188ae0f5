#include "runtime/app/NativeText.h"

#include "runtime/app/FloatingLayer.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

struct NativeText::State {
    const Ref<TextField> field = make<TextField>();
    const Ref<Sprite> box = make<Sprite>(); // takes the taps beside the text
    Rect place;

    // A single line stands in the middle of its box.
    void layOut() {
        box->setPosition(place.x, place.y);
        box->drawing().clear().fill(0, 0).rect({0, 0, place.width, place.height});
        const double line = 1.5 * field->defaultFormat().size;
        const double above = field->multiline() ? 0 : std::max(0.0, (place.height - line) / 2);
        field->setY(above);
        field->setSize(place.width, place.height - above);
    }
};

NativeText::NativeText(bool multiline) : state_(std::make_unique<State>()) {
    TextField& field = *state_->field;
    field.setEditable(true);
    field.setSelectable(true);
    field.setMultiline(multiline);
    field.setWordWrap(multiline);
    field.changed.add({this, [this] { changed(); }});
    field.focusGained.add({this, [this] { focusGained(); }});
    field.focusLost.add({this, [this] { focusLost(); }});
    field.entered.add({this, [this] { entered(); }});
    state_->box->add(&field);
    state_->box->pointerEvents().add({this, [this](const PointerEvent& event) {
                                          if (event.kind == PointerEvent::DOWN)
                                              focus();
                                      }});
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
    state_->layOut();
}

void NativeText::setEditable(bool editable) {
    state_->field->setEditable(editable);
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
    state_->layOut();
}

void NativeText::setSelection(int begin, int end) {
    state_->field->setSelection(begin, end);
}

void NativeText::attach() {
    FloatingLayer::add(state_->box);
}

void NativeText::detach() {
    Stage* stage = state_->field->stage();
    if (stage && stage->focus() == state_->field)
        stage->setFocus(nullptr);
    FloatingLayer::remove(state_->box);
}

bool NativeText::attached() const {
    return state_->box->parent() != nullptr;
}

void NativeText::focus() {
    if (Stage* stage = state_->field->stage())
        stage->setFocus(state_->field);
}
