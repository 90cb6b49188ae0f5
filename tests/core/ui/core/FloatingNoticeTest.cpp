/*
 * Shows short notices and checks how long they stay, what they lie above and that they take no
 * taps. Each test finds the notice by its text and reaches its box through the text's parent.
 */
#include "core/ui/core/FloatingNotice.h"

#include "core/interactive/cursor/PointerRoles.h"
#include "core/mvc/NotificationBus.h"
#include "runtime/app/NativeText.h"
#include "runtime/display/TextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class FloatingNoticeTest : public LayersFixture {
    const Resources resources_{R"(<NoticeTip.text w="300"/>)", "<NoticeTip><![CDATA[<b>{0}</b>]]></NoticeTip>"};
};

} // namespace

TEST_F(FloatingNoticeTest, TheLastNoticeStays1800Milliseconds) {
    FloatingNotice::showFailTip("Bag full");
    pass(1000);
    FloatingNotice::showFailTip("");
    FloatingNotice::showImportantTip("Server closes");
    EXPECT_FALSE(reads("Bag full"));
    NotificationBus::clear(); // the way to the start screen
    // 1700 ms lie within the 1800 of the second notice. Counted from the first it would be 2700,
    // so a new notice must start the time anew.
    pass(1700);
    EXPECT_TRUE(reads("Server closes"));
    pass(200);
    EXPECT_FALSE(reads("Server closes"));
}

TEST_F(FloatingNoticeTest, NoInputCoversIt) {
    const Ref<NativeText> input = make<NativeText>();
    input->setPlace({300, 150, 400, 200});
    input->attach();
    FloatingNotice::showFailTip("No such name");
    frames(2);
    const Ref<TextField> text = find("No such name");
    // The last of objectsAt() is the top-most, so the text must come above the attached input, and
    // it must outlast the input's detaching.
    EXPECT_EQ(stage->objectsAt(text->toStage({10, 10})).back(), text);
    input->detach();
    EXPECT_TRUE(reads("No such name"));
    pass(2000);
    EXPECT_FALSE(reads("No such name"));
}

TEST_F(FloatingNoticeTest, ItsGroundIsAsHighAsItsText) {
    Resources::addPicture("alert_notice", 300, 40);
    FloatingNotice::showFailTip("One\nTwo\nThree\nFour");
    const TextField& text = *find("One\nTwo\nThree\nFour");
    // The ground is the lowest child of the box. It is kept across both notices, so the second
    // must reuse it and shrink it back to the picture's 40.
    const DisplayObject& ground = *text.parent()->childAt(0);
    EXPECT_GE(ground.height(), text.textHeight());
    FloatingNotice::showFailTip("One");
    EXPECT_EQ(ground.height(), 40);
}

TEST_F(FloatingNoticeTest, TapsGoThroughIt) {
    const Ref<TappedGround> ground = addGround();
    FloatingNotice::showImportantTip("Server closes");
    const TextField& text = *find("Server closes");
    const Point onText = text.toStage({10, 10});
    press(onText);
    pass(100);
    text.parent()->removeFromParent(); // its time is over between press and release
    release(onText);
    EXPECT_EQ(ground->taps, 1);
}
