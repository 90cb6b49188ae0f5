/*
 * Turns a key press into one number, the key's code plus 16000 for Shift and 17000 for Ctrl, and
 * calls what the current table binds to it. One table is current at a time, a named one or the
 * unnamed one, and setKey writes into that one, so a table is chosen before its keys are bound.
 * init needs a stage that exists.
 */
#include "core/interactive/keyboard/KeyboardShortcuts.h"

#include "core/ui/core/StageLayers.h"
#include "runtime/display/Stage.h"
#include "runtime/display/TextField.h"

#include <map>

bool KeyboardShortcuts::isCtrl = false;
bool KeyboardShortcuts::isShift = false;
bool KeyboardShortcuts::isSettingKey = false;

namespace {

using Table = std::map<int, KeyboardShortcuts::Action>;

std::map<std::string, Table> castSetting;
Table unnamed;
Table* keyTable = &unnamed;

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
    // The flags follow the keys even while a text is typed or a shortcut is being set.
    onRelease(event);
    if (KeyboardShortcuts::isSettingKey || isTyped(event.code))
        return;
    // Key 49 with Ctrl is looked up as 17049, with Shift as well as 33049; there is no falling
    // back to 49.
    const int code = event.code + (event.shift ? KeyCode::SHIFT : 0) + (event.ctrl ? KeyCode::CTRL : 0);
    if (const auto bound = keyTable->find(code); bound != keyTable->end())
        bound->second(code);
}

} // namespace

void KeyboardShortcuts::init() {
    StageLayers::stage->keyPressed.add(&onPress);
    StageLayers::stage->keyReleased.add(&onRelease);
}

void KeyboardShortcuts::setKey(int code, const Action& action) {
    if (action)
        (*keyTable)[code] = action;
    else
        keyTable->erase(code);
}

void KeyboardShortcuts::createSetting(const std::string& key) {
    // A std::map leaves its elements in place as it grows, so this pointer stays good when more
    // settings are added.
    keyTable = &castSetting[key];
    keyTable->clear();
}

void KeyboardShortcuts::changeSetting(const std::string& key) {
    if (const auto found = castSetting.find(key); found != castSetting.end()) {
        keyTable = &found->second;
        return;
    }
    // An unknown name gets an empty table, so no shortcut of the setting before stays active.
    unnamed.clear();
    keyTable = &unnamed;
}
