/*
 * Tests the native text and the web view, which float above the stage's other content. Taps and
 * keys go in through a small stage, and each signal adds a letter to one string, so a single
 * comparison checks both which signals came and in what order. The clock is held, and the loop
 * moves only when a test advances it.
 */
#include "runtime/app/Loop.h"
#include "runtime/app/NativeText.h"
#include "runtime/app/WebView.h"
#include "runtime/display/Stage.h"
#include "runtime/time/Clock.h"

#include <gtest/gtest.h>

namespace {

class FloatingTest : public testing::Test {
protected:
    FloatingTest() { Clock::hold(); }
    ~FloatingTest() override { Clock::release(); }

    // The callback is tied to the owner, which lives as long as the test.
    Callback<void()> say(char letter) {
        return {owner.get(), [this, letter] { calls += letter; }};
    }
    void tap(Point at) {
        stage->press(at);
        stage->release(at);
    }

    Ref<Object> owner = make<Object>();
    Ref<Stage> stage = make<Stage>(400, 300);
    std::string calls;
};

} // namespace

TEST_F(FloatingTest, ANativeTextTakesWhatIsTypedWithinItsLimits) {
    NativeText name;
    name.setPlace({100, 100, 200, 40});
    name.setMaxChars(8);
    // The caret turns the rule round: everything is allowed except a blank. This and the limit of
    // eight apply to typing only, not to text set by code.
    name.setRestrict("^ ");
    name.setText("set by code"); // longer, and with blanks
    EXPECT_EQ(name.text(), "set by code");
    name.setText("ab");
    name.changed.add(say('c'));
    name.focusGained.add(say('g'));
    name.focusLost.add(say('l'));
    name.entered.add(say('e'));
    name.attach();
    tap({290, 102}); // also beside and above the text
    tap({110, 102}); // it has the focus already
    // The caret is put behind "ab", so that what is typed follows it wherever the taps had left
    // it.
    name.setSelection(2, 2);
    stage->type("cd ef");
    stage->type("ghijk");
    stage->key({.code = Key::ENTER});
    tap({10, 10});
    stage->type("x");
    EXPECT_EQ(name.text(), "abcdefgh");
    // One focus, two changes, one enter, one loss. "cd ef" loses its blank and gives "abcdef",
    // "ghijk" is cut after the "h", and the "x" comes when the focus is gone.
    EXPECT_EQ(calls, "gccel");
}

TEST_F(FloatingTest, ANativeTextKeepsItsTextWhileItIsDetached) {
    NativeText name;
    name.setText("held");
    name.setPlace({0, 0, 100, 30});
    name.focusLost.add(say('l'));
    name.attach();
    tap({50, 15});
    // Taking the field away while it has the focus reports the loss as well.
    name.detach();
    EXPECT_EQ(calls, "l");
    EXPECT_EQ(name.text(), "held");
    EXPECT_EQ(stage->childCount(), 0);
}

TEST_F(FloatingTest, ANativeTextMayEndWithItsFocus) {
    Ref<NativeText> name = make<NativeText>();
    const Weak<NativeText> seen = name;
    name->setPlace({0, 0, 100, 30});
    name->attach();
    tap({50, 15});
    name->focusLost.add({owner.get(), [&] { name = nullptr; }});
    // The listener drops the last reference while detach is still running. The object must
    // therefore last until the call is through and must still leave the stage.
    name->detach();
    EXPECT_FALSE(seen);
    EXPECT_EQ(stage->childCount(), 0);
}

TEST_F(FloatingTest, StaysAboveWhatIsAddedLater) {
    const Ref<NativeText> name = make<NativeText>();
    name->setPlace({0, 0, 100, 30});
    name->attach();
    const Ref<Sprite> window = make<Sprite>();
    window->drawing().fill(0).rect({0, 0, 400, 300});
    stage->add(window);
    // The text returns to the top with the next frame, not at the moment the window is added.
    Loop::advance(Loop::FRAME);
    EXPECT_NE(stage->targetAt({50, 15}), window);
    EXPECT_EQ(stage->targetAt({50, 50}), window);
}

TEST_F(FloatingTest, KeepsItsTouchesFromTheGameBelow) {
    const Ref<Sprite> button = make<Sprite>();
    button->drawing().fill(0).rect({0, 0, 400, 300});
    stage->add(button);
    for (auto* signal : {&stage->pointerDown, &stage->tapped})
        signal->add({owner.get(), [this] { calls += 'g'; }});
    stage->pointerUp.add(say('u'));
    WebView web;
    web.setPlace({0, 0, 400, 100});
    web.attach();
    tap({50, 50});
    // The release is heard even above the web view, but neither the press nor the tap.
    EXPECT_EQ(calls, "u");
    tap({50, 150});
    EXPECT_EQ(calls, "ugug");
    stage->press({50, 150}); // what is dragged may be let go anywhere
    stage->release({50, 50});
    // A press on the game gives "g" and its release "u". No tap follows, because the finger was
    // let go over the web view.
    EXPECT_EQ(calls, "uguggu");
}

TEST_F(FloatingTest, AWebViewGoesWhereItIsSentUnlessItIsCancelled) {
    const Ref<WebView> web = make<WebView>();
    std::string gone;
    web->located.add({owner.get(), [&](const std::string& url) { gone += url + ' '; }});
    web->setPlace({0, 0, 400, 300});
    web->attach();
    web->load("http://a/?b='c'");
    EXPECT_EQ(gone, ""); // never from inside the call
    Loop::advance(0);
    web->load("http://b");
    web->stop();
    Loop::advance(0);
    EXPECT_EQ(gone, "http://a/?b='c' ");

    const Callback<void(const WebView::Navigation&)> cancel(owner.get(), [&](const WebView::Navigation& navigation) {
        gone += '!' + navigation.url + ' ';
        navigation.cancel = true;
    });
    web->follow("http://c");
    Loop::advance(0);
    web->navigating.add(cancel);
    web->follow("http://d");
    // Only a followed link can be cancelled. The listener is still there, yet a load by code goes
    // through without it.
    web->load("http://e"); // asks nobody
    Loop::advance(0);
    EXPECT_EQ(gone, "http://a/?b='c' http://c !http://d http://e ");
}
