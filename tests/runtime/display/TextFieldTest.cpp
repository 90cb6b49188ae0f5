/*
 * Pins down how a text field measures, wraps, formats and edits its text. The plain tests set up a
 * field and ask it for its measures, while those on the fixture send keys, typed text and pointer
 * events through a stage to a focused field, then read back its text and selection. Character
 * positions count 16-bit units although the strings are UTF-8, so a character such as U+1F600
 * takes up two positions.
 */
#include "runtime/display/TextField.h"

#include "runtime/app/Device.h"
#include "runtime/display/Stage.h"

#include <gtest/gtest.h>

namespace {

TextFormat sized(int size) {
    TextFormat format;
    format.size = size;
    return format;
}

// A field on a stage, 200 by 28, that the tests type into.
struct TextFieldTest : testing::Test {
    TextFieldTest() {
        stage.add(field);
        field->setDefaultFormat(sized(20));
        field->setSize(200, 28);
        field->setEditable(true);
        field->setSelectable(true);
        // Counts the reports, so a test can tell an edit by the user from a change made in code.
        field->changed.add({field.get(), [this] { ++changes; }});
        stage.setFocus(field);
    }

    void press(int key, bool ctrl = false, bool shift = false) { stage.key({true, key, ctrl, shift}); }

    Stage stage{960, 640};
    Ref<TextField> field = make<TextField>();
    int changes = 0;
};

} // namespace

TEST(TextField, KnowsItsMeasuresAtOnce) {
    TextField field;
    field.setDefaultFormat(sized(20));
    const double line = field.textHeight();
    EXPECT_GT(line, 20);
    EXPECT_LT(line, 28);
    EXPECT_EQ(field.textWidth(), 0);
    EXPECT_EQ(field.lineCount(), 1);

    // Doubling the text must double the width, so appending may add no gap where the two pieces
    // meet.
    field.setText("12");
    const double width = field.textWidth();
    EXPECT_GT(width, 10);
    EXPECT_EQ(field.textHeight(), line);
    field.appendText("12");
    EXPECT_NEAR(field.textWidth(), 2 * width, 0.01);
    field.setText("赵云 \u00D73");
    EXPECT_EQ(field.textHeight(), line) << "the fonts for other characters push no lines apart";
    // A break at the end opens a second line, which counts in the height although nothing stands
    // on it.
    field.setText("a\n");
    EXPECT_EQ(field.lineCount(), 2);
    EXPECT_EQ(field.textHeight(), 2 * line);
    EXPECT_EQ(field.lineText(0), "a");
    EXPECT_EQ(field.lineText(1), "");

    // Leading goes between lines and not below the last one: two lines gain 5 once, not 10.
    TextFormat airy = sized(20);
    airy.leading = 5;
    field.setFormat(airy);
    EXPECT_EQ(field.textHeight(), 2 * line + 5);
}

TEST(TextField, WrapsBetweenItsGutters) {
    TextField field;
    field.setDefaultFormat(sized(20));
    field.setText("attack the city");
    // The gutters take 2 on either side, so text width plus 4 is the narrowest box that holds the
    // line. One unit less, at plus 3, has to wrap it.
    field.setWidth(field.textWidth() + 4);
    field.setWordWrap(true);
    EXPECT_EQ(field.lineCount(), 1);
    field.setWidth(field.textWidth() + 3);
    EXPECT_EQ(field.lineCount(), 2);
    // The blank at which the line breaks stays at the end of the upper line, so no character of
    // the text is lost between lines.
    EXPECT_EQ(field.lineText(0), "attack the ");
    // Setting the width changes the box to wrap in and does not stretch the field, as the scale of
    // 1 shows.
    EXPECT_EQ(field.scaleX(), 1);

    // 104 less the gutters leaves 100, room for five characters 20 wide. The eleven characters
    // that follow thus fill lines of 5, 5 and 1, breaking without any blanks.
    field.setWidth(104);
    field.setText("装备强化成功攻击力提升");
    EXPECT_EQ(field.lineCount(), 3);
    EXPECT_EQ(field.lineText(0), "装备强化成");
    // A word wider than the box is broken inside.
    field.setText("wwwwwwwwwwwwwwwwwwww");
    EXPECT_GT(field.lineCount(), 2);
    EXPECT_LE(field.textWidth(), 100);
    // Even with no room at all a line takes one character, so wrapping comes to an end: twenty
    // letters, twenty lines.
    field.setWidth(0);
    EXPECT_EQ(field.lineCount(), 20);
}

TEST(TextField, KeepsTheFormatOfWhatIsThere) {
    TextField field;
    field.setDefaultFormat(sized(12));
    field.setText("text");
    const double width = field.textWidth();
    // A new default leaves the present text alone and counts from the next setText, which is why
    // the same word doubles in width only after it is set again.
    field.setDefaultFormat(sized(24));
    EXPECT_EQ(field.textWidth(), width);
    field.setText("text");
    EXPECT_NEAR(field.textWidth(), 2 * width, 0.1);
    // The range runs from 0 up to but not including 2. Markup names only what differs from the
    // default, so "te" gets a size of 12 and "xt", at the default 24, gets no tag.
    field.setFormat(sized(12), 0, 2);
    EXPECT_LT(field.textWidth(), 2 * width - 1);
    EXPECT_EQ(field.markup(), "<font size=\"12\">te</font>xt");
    field.setTextColor(0xFF00);
    EXPECT_EQ(field.defaultFormat().color, 0xFF00);
    EXPECT_EQ(field.markup(), "<font size=\"12\">te</font>xt");
}

TEST(TextField, ShowsRichTextOnOneLineUnlessMultiline) {
    TextField field;
    field.setMarkup("a<br>b<p>c</p>");
    EXPECT_EQ(field.lineCount(), 1);
    // The markup is not set again here: the field has to keep the breaks it did not show and lay
    // them out once it becomes multiline.
    field.setMultiline(true);
    EXPECT_EQ(field.lineCount(), 3);
    field.setMultiline(false);
    // A line break in plain text counts even in a field that is not multiline, unlike those in
    // markup.
    field.setText("a\nb");
    EXPECT_EQ(field.lineCount(), 2);
}

TEST(TextField, BoxFollowsTheTextWhenAsked) {
    TextField field;
    field.setPosition(100, 10);
    field.setText("some text");
    field.setAutoSize(TextField::AutoSize::CENTER);
    EXPECT_EQ(field.width(), field.textWidth() + 4);
    EXPECT_EQ(field.height(), field.textHeight() + 4);
    // Centering holds the middle in place and moves x. The box starts at 100 with its middle at
    // 150, and a longer text has to grow evenly to both sides.
    EXPECT_DOUBLE_EQ(field.x() + field.width() / 2, 150);
    field.setText("a much longer text");
    EXPECT_DOUBLE_EQ(field.x() + field.width() / 2, 150);

    const double x = field.x();
    field.setAutoSize(TextField::AutoSize::LEFT);
    field.setText("short");
    EXPECT_EQ(field.x(), x);
    EXPECT_EQ(field.width(), field.textWidth() + 4);

    field.setScale(2); // the size is still that in the parent's units
    field.setAutoSize(TextField::AutoSize::NONE);
    field.setSize(60, 30);
    EXPECT_EQ(field.width(), 60);
    // 60 by 30 in the parent's units, divided by the scale of 2, is 30 by 15 in the field's own.
    EXPECT_EQ(field.ownBounds(), (Rect{0, 0, 30, 15}));
}

TEST(TextField, FindsCharactersByPlaceIn16BitUnits) {
    TextField field;
    field.setDefaultFormat(sized(20));
    // The positions are a 0, the face 1 and 2, b 3, the line break 4, f 5 and i 6. Position 7 is
    // therefore already past the end and has empty bounds.
    field.setText("a\U0001F600b\nfi");
    const Rect face = field.charBounds(1);
    const Rect b = field.charBounds(3);
    EXPECT_EQ(field.charBounds(0).x, 2);
    EXPECT_EQ(field.charBounds(0).y, 2);
    EXPECT_EQ(face.right(), b.x);
    EXPECT_EQ(field.charAt({face.x + 1, 10}), 1);
    EXPECT_EQ(field.charAt({b.x + 1, 10}), 3);
    EXPECT_EQ(field.charAt({b.right() + 1, 10}), -1);
    // x = 1 lies in the left gutter, before the first character, and hits nothing.
    EXPECT_EQ(field.charAt({1, 10}), -1);
    const Rect i = field.charBounds(6); // no part of an "fi" in one piece
    EXPECT_EQ(field.charAt({i.x + 1, i.y + 1}), 6);
    EXPECT_TRUE(field.charBounds(7).isEmpty());
    EXPECT_TRUE(field.charBounds(-1).isEmpty());
}

TEST(TextField, ReportsATappedLink) {
    Stage stage(400, 300);
    TextField field;
    stage.add(&field);
    field.setMarkup("see <a href='event:2;17'><u>this</u></a> or <a href='http://x/'>that</a>");
    std::vector<std::string> tapped;
    field.linkTapped.add({&field, [&](TextField&, const std::string& link) { tapped.push_back(link); }});
    // Of "see this or that", 0 is outside the links, 5 is the h of "this" and 13 the h of "that".
    // The first link arrives without its "event:", the other address whole.
    for (const int character : {0, 5, 13}) {
        const Rect bounds = field.charBounds(character);
        stage.press({bounds.x + 1, bounds.y + 1});
        stage.release({bounds.x + 1, bounds.y + 1});
    }
    EXPECT_EQ(tapped, (std::vector<std::string>{"2;17", "http://x/"}));
    const Rect link = field.charBounds(5);
    // A tap needs press and release on the same link: here the press falls on the "s" of "see" and
    // only the release on the link.
    stage.press({3, link.y + 1});
    stage.release({link.x + 1, link.y + 1});
    stage.press({link.x + 1, link.y + 1});
    field.setY(50); // a list that is scrolled goes with the finger
    // The field has moved down by 50, so this is the same spot of the link, yet it must not count
    // as a tap.
    stage.release({link.x + 1, link.y + 51});
    EXPECT_EQ(tapped.size(), 2u);
    EXPECT_EQ(stage.focus(), nullptr) << "a label takes no focus";
}

TEST_F(TextFieldTest, IsTypedInto) {
    stage.type("Zhao ");
    stage.type("赵\U0001F600");
    EXPECT_EQ(field->text(), "Zhao 赵\U0001F600");
    // Five units for "Zhao ", one for the next character and two for the face make 8. Backspace
    // then takes both units of the face at once and leaves 6.
    EXPECT_EQ(field->selectionEnd(), 8);
    press(Key::BACKSPACE);
    EXPECT_EQ(field->selectionEnd(), 6);
    press(Key::LEFT);
    press(Key::LEFT, true);
    EXPECT_EQ(field->selectionEnd(), 0);
    press(Key::DELETE);
    stage.type("C");
    // With the shift key the caret moves on by a word and the anchor stays at 1, which selects
    // "hao " up to 5. The next typing replaces it.
    press(Key::RIGHT, true, true);
    EXPECT_EQ(field->selectionBegin(), 1);
    EXPECT_EQ(field->selectionEnd(), 5);
    stage.type("u ");
    EXPECT_EQ(field->text(), "Cu 赵");
    press(Key::HOME, false, true);
    press(Key::BACKSPACE);
    EXPECT_EQ(field->text(), "赵");
    press(Key::END);
    press(Key::BACKSPACE, true);
    EXPECT_EQ(field->text(), "");
    // The eight edits are five typed pieces less one, plus four deletions: each typed piece
    // reports once, however many characters it has.
    EXPECT_EQ(changes, 8);
    press(Key::BACKSPACE);
    press(Key::DELETE);
    field->setText("by code");
    EXPECT_EQ(changes, 8) << "only what the user changes is reported";
}

TEST_F(TextFieldTest, LimitsOnlyWhatTheUserTypes) {
    field->setMaxChars(5);
    field->setText("longer than that");
    EXPECT_EQ(field->text(), "longer than that");
    stage.type("x");
    EXPECT_EQ(field->text(), "longer than that");
    field->setText("");
    // Four units are taken and one is free, but the face needs two, so it is left out whole.
    stage.type("abcd\U0001F600");
    EXPECT_EQ(field->text(), "abcd") << "no character is cut in two";
    field->setSelection(0, 4);
    // The selected text makes room before the limit is applied: with all four characters replaced,
    // five of the seven typed fit.
    stage.type("1234567");
    EXPECT_EQ(field->text(), "12345");

    // Each case holds a rule, what is typed and what is let in. A caret switches between letting
    // in and keeping out: "^0-9^5" bars the digits, then lets 5 in again, so "4a5" gives "a5". A
    // backslash makes the next sign an ordinary character.
    const std::array<const char*, 3> cases[] = {
        {"0-9", "1a2赵-", "12"},  {"0-9a-f", "xyz fade 10", "fade10"}, {"^ ", "no blanks 赵", "noblanks赵"},
        {"A-Z^Q", "QUIT", "UIT"}, {"\\-\\^0", "0-^1", "0-^"},          {"", "anything ^-", "anything ^-"},
        {"^0-9^5", "4a5", "a5"}};
    // Zero lifts the limit of 5 set above, otherwise the longer results would be cut.
    field->setMaxChars(0);
    for (const auto& [rule, typed, taken] : cases) {
        field->setText("");
        field->setRestrict(rule);
        stage.type(typed);
        EXPECT_EQ(field->text(), taken) << rule;
    }
}

TEST_F(TextFieldTest, HandlersMayRewriteOrDropIt) {
    Ref<Object> owner = make<Object>();
    field->changed.add({owner.get(), [](TextField& changed) { changed.setText("9"); }});
    stage.type("123");
    EXPECT_EQ(field->text(), "9");
    // The caret stood at 3 after "123" and has to come back within the one character the handler
    // left.
    EXPECT_EQ(field->selectionEnd(), 1);

    field->entered.add({owner.get(), [this](TextField& entered) {
                            entered.removeFromParent();
                            field = nullptr;
                        }});
    // The handler drops the last reference held by the test while the key is still being handled.
    // The weak one shows that neither the stage nor its focus keeps the field alive afterwards.
    const Weak<TextField> seen = field;
    press(Key::ENTER);
    EXPECT_FALSE(seen);
}

TEST_F(TextFieldTest, EnterMakesALineOnlyWhereThereAreSome) {
    int entered = 0;
    field->entered.add({field.get(), [&] { ++entered; }});
    stage.type("a");
    press(Key::ENTER);
    stage.type("b\nc");
    EXPECT_EQ(field->text(), "abc");
    EXPECT_EQ(entered, 1);
    field->setMultiline(true);
    press(Key::ENTER);
    stage.type("long");
    EXPECT_EQ(field->text(), "abc\nlong");
    press(Key::UP);
    // Up from the end of "long" lands at the end of "abc", 3. Down and Home then lead to 4, just
    // after the break.
    EXPECT_EQ(field->selectionEnd(), 3);
    press(Key::DOWN);
    press(Key::HOME);
    EXPECT_EQ(field->selectionEnd(), 4);
    EXPECT_EQ(entered, 1);
}

TEST_F(TextFieldTest, CopiesCutsAndPastes) {
    field->setText("attack 20:30");
    field->setSelection(0, 7);
    press('X', true);
    EXPECT_EQ(field->text(), "20:30");
    EXPECT_EQ(Device::instance().pastedText(), "attack ");
    press('A', true);
    press('C', true);
    // End drops the selection, so that the paste adds to the text and does not replace it.
    press(Key::END);
    press('V', true);
    EXPECT_EQ(field->text(), "20:3020:30");

    field->setMasked(true);
    field->setText("secret");
    press('A', true);
    press('X', true);
    EXPECT_EQ(field->text(), "secret");
    EXPECT_EQ(Device::instance().pastedText(), "20:30") << "a password does not leave its field";
}

TEST_F(TextFieldTest, PointerPlacesTheCaretAndSelects) {
    field->setText("attack");
    // A point just inside the left edge of a character, so that a press there puts the caret
    // before it and not after.
    const auto at = [&](int character) {
        const Rect bounds = field->charBounds(character);
        return Point{bounds.x + 1, bounds.y + 1};
    };
    stage.press(at(1));
    EXPECT_EQ(field->selectionEnd(), 1);
    stage.move({at(4).x, 400}); // outside the field
    EXPECT_EQ(field->selectionBegin(), 1);
    EXPECT_EQ(field->selectionEnd(), 4);
    stage.release({500, 400});
    // The button is up again, so moving may no longer change the selection.
    stage.move(at(0));
    EXPECT_EQ(field->selectionEnd(), 4);
    // With shift, a press keeps the anchor at 1 from the first press and moves only the other end.
    stage.press(at(2), false, true);
    EXPECT_EQ(field->selectionBegin(), 1);
    EXPECT_EQ(field->selectionEnd(), 2);
    stage.press({190, 10});
    EXPECT_EQ(field->selectionEnd(), 6);
}

TEST_F(TextFieldTest, KeepsTheCaretInSight) {
    for (int i = 0; i < 30; ++i)
        stage.type("word ");
    EXPECT_LT(field->charBounds(0).x, 0);
    // 150 characters were typed, so 149 is the last. Its right edge rests against the right
    // gutter, at 200 - 2.
    EXPECT_NEAR(field->charBounds(149).right(), 198, 0.01);
    press(Key::HOME);
    EXPECT_EQ(field->charBounds(0).x, 2);

    // Whoever wants the first line to stay says so whenever the field scrolls.
    field->setMultiline(true);
    field->setText("");
    press(Key::ENTER);
    // A line is over 20 high, so two do not fit into a box of 28, and the caret on the second
    // pushes the first out.
    EXPECT_EQ(field->scrollLine(), 1);
    field->setScrollLine(0);
    field->scrolled.add({field.get(), [](TextField& scrolled) { scrolled.setScrollLine(0); }});
    press(Key::ENTER);
    stage.type("x");
    EXPECT_EQ(field->scrollLine(), 0);
}

TEST_F(TextFieldTest, MaskedTextIsMeasuredAsDots) {
    field->setMasked(true);
    field->setText("iiii");
    const double width = field->textWidth();
    // Four characters in five units: a dot stands for a character, not for a unit, or this would
    // be wider than "iiii".
    field->setText("赵W\U0001F600.");
    EXPECT_EQ(field->textWidth(), width);
    press(Key::END);
    press(Key::LEFT);
    press(Key::BACKSPACE);
    EXPECT_EQ(field->text(), "赵W.");
}
