/*
 * Checks the debug console: how values become lines, which lines are kept, and how the overlay
 * with its meter is shown. The console is static and is tied to the fixture's stage by `init`, so
 * its log and debug mode outlive a single test and the destructor undoes what it can. Most tests
 * write through `DebugLogConsole` and read the text back with `getLog`; the overlay is looked for
 * on the stage itself.
 */
#include "core/log/DebugLogConsole.h"

#include "core/log/FpsMemoryMeter.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"
#include "tests/support/StageFixture.h"

#include <gmock/gmock.h>

namespace {

class DebugLogConsoleTest : public StageFixture {
protected:
    DebugLogConsoleTest() { DebugLogConsole::init(stage); }
    // Debug mode and the sink belong to the whole process. Left as they are, they would reach into
    // the next test, whose stage is another one.
    ~DebugLogConsoleTest() override {
        DebugLogConsole::setDebugMode(false);
        Log::setSink(nullptr);
    }

    // An entry with line breaks gives only its last part here.
    static std::string lastLine() { return split(DebugLogConsole::getLog(), "\n").back(); }
    // Looks at the topmost child only, so the result is null both when the overlay is hidden and
    // when something covers it.
    const FpsMemoryMeter* overlay() const {
        return dynamic_cast<FpsMemoryMeter*>(stage->childAt(stage->childCount() - 1));
    }
    void pressKey(int code, bool shift) {
        stage->key({.code = code, .shift = shift});
        stage->key({.down = false, .code = code, .shift = shift});
    }
};

} // namespace

TEST_F(DebugLogConsoleTest, WritesValuesOfAnyKind) {
    DebugLogConsole::error("full w,h:", 1024, 768);
    EXPECT_EQ(lastLine(), "[ERROR ] full w,h:,1024,768");
    // Empty values leave their commas, and nested lists are flattened: nothing, "true", "1.5,,a"
    // and the empty text are joined to ",true,1.5,,a,".
    DebugLogConsole::ios(Value(), true, Value::List{1.5, Value(), Value::List{"a"}}, "");
    EXPECT_EQ(lastLine(), "[IOS ] ,true,1.5,,a,");
    // `Log` knows nothing of the console; the line gets there through the sink.
    Log::error("no sound device");
    EXPECT_EQ(lastLine(), "[ERROR ] no sound device");
}

TEST_F(DebugLogConsoleTest, InfoIsOnlyKeptInDebugMode) {
    DebugLogConsole::error("before");
    DebugLogConsole::info("quiet");
    EXPECT_EQ(lastLine(), "[ERROR ] before");
    DebugLogConsole::setDebugMode(true);
    DebugLogConsole::info("loud");
    EXPECT_EQ(lastLine(), "[INFO ] loud");
}

TEST_F(DebugLogConsoleTest, HoldsTheLastTwoHundredLines) {
    // Entries 0 to 449 are written, and the last 200 of them begin with 250.
    for (int i = 0; i < 450; ++i)
        DebugLogConsole::error(i);
    const std::vector<std::string> lines = split(DebugLogConsole::getLog(), "\n");
    ASSERT_EQ(lines.size(), 200u);
    EXPECT_EQ(lines.front(), "[ERROR ] 250");
    EXPECT_EQ(lines.back(), "[ERROR ] 449");

    std::string words; // too long for one line of the console
    for (int i = 0; i < 100; ++i)
        words += " word" + std::to_string(i);
    DebugLogConsole::error(words);
    // Had the long entry counted as one line, only 250 would have been dropped and 251 would now
    // stand first. It is wrapped, and each of its lines uses up a place.
    EXPECT_FALSE(DebugLogConsole::getLog().starts_with("[ERROR ] 251\n"));
    EXPECT_TRUE(DebugLogConsole::getLog().ends_with(words));
    // 199 short lines leave one place, which holds the last piece of the long entry.
    for (int i = 0; i < 199; ++i)
        DebugLogConsole::error(i);
    EXPECT_TRUE(DebugLogConsole::getLog().starts_with("word")) << "only the end of the long entry is left";
    EXPECT_NE(DebugLogConsole::getLog().find("word99\n[ERROR ] 0\n"), std::string::npos);

    // Bytes that are no UTF-8, several kinds of line breaks, a zero byte and a word without blanks
    // could each upset the count of lines. After 200 more lines nothing of them may be left.
    for (const std::string& odd :
         {std::string("no text: \xFF\xFE"), std::string("\r\n\r\v\f\r"), std::string("a\0b", 3),
          std::string("\xE2\x80\xA8\xE2\x80\xA9\n\n"), std::string(3000, 'W')}) {
        DebugLogConsole::error(odd);
        for (int i = 0; i < 200; ++i)
            DebugLogConsole::error(i);
        EXPECT_TRUE(DebugLogConsole::getLog().starts_with("[ERROR ] 0\n")) << odd;
    }
}

TEST_F(DebugLogConsoleTest, ShiftAndUpShowAndHideIt) {
    DebugLogConsole::error("written before");
    EXPECT_EQ(overlay(), nullptr);
    pressKey(Key::UP, false);
    EXPECT_EQ(overlay(), nullptr);
    pressKey(Key::UP, true);
    ASSERT_NE(overlay(), nullptr);
    // The new sprite lies above the overlay, which is still on the stage but no longer on top.
    // Turning debug mode on brings it back up.
    stage->add(make<Sprite>());
    EXPECT_EQ(overlay(), nullptr);
    DebugLogConsole::setDebugMode(true);
    EXPECT_NE(overlay(), nullptr);
    pressKey(Key::UP, true);
    EXPECT_EQ(overlay(), nullptr);
    EXPECT_FALSE(DebugLogConsole::debugMode());
}

TEST_F(DebugLogConsoleTest, MeasuresWhileItIsShown) {
    DebugLogConsole::setDebugMode(true);
    for (int i = 0; i < 30; ++i)
        DebugLogConsole::info("line " + std::to_string(i));
    // The rate is measured over whole seconds, so some must pass before there is a number to read.
    pass(3000);
    std::string meter;
    for (const Ref<DisplayObject>& child : overlay()->children())
        if (const Ref<TextField> field = child.as<TextField>(); field && field->text().starts_with("FPS MONITOR"))
            meter = field->text();
    EXPECT_THAT(meter, testing::ContainsRegex("FPS: 3[01] / 30\n")); // a second ends with the first frame behind it
    EXPECT_THAT(meter, testing::HasSubstr("Height: 160 / 640\nChildren: 4"));
}
