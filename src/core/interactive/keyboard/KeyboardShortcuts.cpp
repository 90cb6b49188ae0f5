#include "core/interactive/keyboard/KeyboardShortcuts.h"

#include "core/ui/core/StageLayers.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

#include <map>

bool KeyboardShortcuts::isCtrl = false;
bool KeyboardShortcuts::isShift = false;

namespace {

std::map<int, KeyboardShortcuts::Action> actions;

void onRelease(const KeyEvent& event) {
    KeyboardShortcuts::isCtrl = event.ctrl;
    KeyboardShortcuts::isShift = event.shift;
}

// Whether the key belongs to a text that is being typed.
bool isTyped(int code) {
    const TextField* field = dynamic_cast<TextField*>(StageLayers::stage->focus());
    return field && field->editable() && code != Key::TAB && code != Key::ENTER;
}

void onPress(const KeyEvent& event) {
    onRelease(event);
    if (isTyped(event.code))
        return;
    const int code = event.code + (event.shift ? KeyCode::SHIFT : 0) + (event.ctrl ? KeyCode::CTRL : 0);
    if (const auto bound = actions.find(code); bound != actions.end())
        bound->second(code);
}

} // namespace

void KeyboardShortcuts::init() {
    actions.clear();
    StageLayers::stage->keyPressed.add(&onPress);
    StageLayers::stage->keyReleased.add(&onRelease);
}

void KeyboardShortcuts::setKey(int code, const Action& action) {
    if (action)
        actions[code] = action;
    else
        actions.erase(code);
}
