/*
 * Drives the shortcut table with key events on the stage and compares the codes its callbacks
 * record. bind() registers a callback that notes the code it is passed, type() sends a press and a
 * release, and codes() hands over the record and empties it, so a check sees only what came since
 * the last one.
 */
#include "core/interactive/keyboard/KeyboardShortcuts.h"

#include "runtime/display/TextField.h"
#include "tests/support/LayersFixture.h"

namespace {

class KeyboardShortcutsTest : public LayersFixture {
protected:
    void bind(int code) {
        KeyboardShortcuts::setKey(code, {this, [this](int pressed) { codes_.push_back(pressed); }});
    }
    void type(int code, bool shift = false, bool ctrl = false) {
        stage->key({.code = code, .ctrl = ctrl, .shift = shift});
        stage->key({.down = false, .code = code});
    }
    std::vector<int> codes() { return std::exchange(codes_, {}); }

private:
    std::vector<int> codes_;
};

using Codes = std::vector<int>;

} // namespace

TEST_F(KeyboardShortcutsTest, ShiftAndCtrlArePartOfTheCode) {
    for (const int code : {32, 16'032, 33'049})
        bind(code);
    // Space is 32. Shift makes it 16'032, and shift with ctrl makes 49 into 33'049. Space with
    // ctrl alone gives a code that was not bound, so three of these four strokes are recorded.
    type(Key::SPACE);
    type(Key::SPACE, true);
    type(Key::SPACE, false, true);
    type(KeyCode::NUMBER_1, true, true);
    EXPECT_EQ(codes(), (Codes{32, 16'032, 33'049}));

    KeyboardShortcuts::setKey(KeyCode::SPACE, nullptr);
    type(Key::SPACE);
    EXPECT_EQ(codes(), Codes{});
}

TEST_F(KeyboardShortcutsTest, TypingReachesNoShortcutButTabAndEnter) {
    const Ref<TextField> field = make<TextField>();
    stage->add(field);
    stage->setFocus(field);
    for (const int code : {Key::SPACE, Key::TAB, Key::ENTER})
        bind(code);
    const auto typeAll = [&] {
        type(Key::SPACE);
        type(Key::TAB);
        type(Key::ENTER);
        return codes();
    };
    EXPECT_EQ(typeAll(), (Codes{32, 9, 13}));
    // Focus alone does not keep shortcuts back, as the line above shows; the field must be
    // editable too.
    field->setEditable(true);
    stage->setFocus(field);
    EXPECT_EQ(typeAll(), (Codes{9, 13}));

    stage->key({.code = Key::SPACE, .shift = true});
    EXPECT_TRUE(KeyboardShortcuts::isShift);
    stage->key({.down = false, .code = Key::SPACE});
    EXPECT_FALSE(KeyboardShortcuts::isShift);
}

TEST_F(KeyboardShortcutsTest, TablesAreKeptByName) {
    KeyboardShortcuts::createSetting("story");
    bind(Key::SPACE);
    // A name that was not created has a table of its own: space, bound under "story", is silent
    // here.
    KeyboardShortcuts::changeSetting("unknown");
    bind(Key::ENTER);
    type(Key::SPACE);
    type(Key::ENTER);
    EXPECT_EQ(codes(), Codes{13});

    KeyboardShortcuts::changeSetting("story");
    type(Key::SPACE);
    KeyboardShortcuts::changeSetting("unknown");
    type(Key::ENTER);
    EXPECT_EQ(codes(), Codes{32});
}
