/*
 * Runs texts that change by themselves, frame by frame: typed letters, flashing numbers, scrolled
 * areas, drifting messages and a marquee band. A helper records the successive values of a text or
 * colour while frames pass, so a test can compare a whole course of events instead of single
 * moments. The objects are advanced by frames or by time passed, and several tests interrupt a
 * motion halfway to see that nothing of it is left over.
 */
#include "core/ui/scroll/ScrollList.h"
#include "core/ui/txt/FadeDriftText.h"
#include "core/ui/txt/MarqueeText.h"
#include "core/ui/txt/MoneyAmountText.h"
#include "core/ui/txt/ScrollTextArea.h"
#include "core/ui/txt/TypewriterText.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

class MovingTextsTest : public LayersFixture {
protected:
    // Whatever a value has been, frame by frame, and each only once in a row.
    template <class Read> auto seen(int frameCount, const Read& read) {
        // The list begins with the value before the first frame, so it's never empty. The reader
        // may run twice in a frame and must not change anything.
        std::vector<decltype(read())> values{read()};
        for (int i = 0; i < frameCount; ++i) {
            frames();
            if (values.back() != read())
                values.push_back(read());
        }
        return values;
    }

    const Resources resources{"<band x='10' y='20' w='200' h='30'/><area x='10' y='20' w='200' h='60'/>",
                              "<money_unit_wan text='w'/><currency_3>Coins</currency_3>"};
};

TEST_F(MovingTextsTest, TextsAreTypedLetterByLetter) {
    const Ref<TypewriterText> text = make<TypewriterText>();
    // The dot at the end stands for typing that is done, which makes that moment visible in the
    // recorded list.
    const auto shown = [&] { return text->text() + (text->typingDone ? "." : ""); };
    text->fitText("a好!");
    // Whole characters are typed, not bytes, and being done is a step of its own after the last
    // letter.
    EXPECT_THAT(seen(8, shown), ElementsAre("", "a", "a好", "a好!", "a好!."));
    EXPECT_EQ(text->height(), text->textHeight() + 6);

    text->fitText("once more");
    frames(3);
    // A new text in the middle of typing starts from nothing. After three frames just its first
    // letter is there, so no pace is left over from the old one.
    text->fitText("new");
    EXPECT_EQ(shown(), "");
    frames(3);
    EXPECT_EQ(shown(), "n");
    text->finishTyping();
    EXPECT_THAT(seen(9, shown), ElementsAre("new."));

    text->setWidth(110);
    text->fitText("all the valleys");
    while (!text->typingDone) {
        frames();
        // At this width "valleys" belongs on the second line. If its first letters were typed on
        // the first line until they no longer fit, that line would show more than "all the ".
        EXPECT_EQ(text->lineText(0), std::string("all the ").substr(0, text->lineText(0).size())) << "no word jumps";
    }
    EXPECT_EQ(text->text(), "all the valleys");

    // Clearing isn't finishing: no dot appears, while an empty text is done after one frame.
    text->clear();
    EXPECT_THAT(seen(3, shown), ElementsAre(""));
    text->fitText("");
    frames(1);
    EXPECT_EQ(shown(), ".");
}

TEST_F(MovingTextsTest, NumbersFlashWhenTheyChange) {
    const Ref<FlickerNumberText> number = make<FlickerNumberText>();
    // The text is the first child; a cast to a reference throws if it is anything else.
    const TextField& box = dynamic_cast<TextField&>(*number->childAt(0));
    const auto colour = [&] { return box.textColor(); };
    const uint32_t calm = QualityColors::WHITE;

    // The first number has nothing to be compared with, so it doesn't flash. After that a lower
    // one flashes red twice, a higher one green, and the same one not at all.
    number->flickerNum(5);
    EXPECT_EQ(box.text(), "5");
    EXPECT_THAT(seen(30, colour), ElementsAre(calm));
    number->flickerNum(3);
    EXPECT_EQ(box.text(), "3");
    EXPECT_THAT(seen(30, colour), ElementsAre(calm, QualityColors::RED, calm, QualityColors::RED, calm));
    number->flickerNum(3);
    EXPECT_THAT(seen(30, colour), ElementsAre(calm));

    // Words in between don't erase the last number: 4 is still compared with 3 and flashes green.
    number->showText("none");
    number->flickerNum(4);
    EXPECT_EQ(box.text(), "4");
    EXPECT_THAT(seen(30, colour), ElementsAre(calm, QualityColors::GREEN, calm, QualityColors::GREEN, calm));
    // After clearing, 9 counts as a first number again.
    number->clear();
    number->flickerNum(9);
    EXPECT_THAT(seen(30, colour), ElementsAre(calm));
}

TEST_F(MovingTextsTest, ClearedNumbersStay0) {
    const Ref<FlickerNumberText> number = make<FlickerNumberText>();
    const TextField& box = dynamic_cast<TextField&>(*number->childAt(0));
    number->flickerNum(5);
    number->flickerNum(3);
    pass(200);
    number->clear(); // in the middle of its flash
    // A step left over from the flash would bring back the old number or a colour within these
    // frames.
    EXPECT_THAT(seen(30, [&] { return box.text(); }), ElementsAre("0"));
    EXPECT_EQ(box.textColor(), QualityColors::WHITE);
}

TEST_F(MovingTextsTest, MoneyIsShortAndHasThePictureOfItsCurrency) {
    Resources::addPicture("main_coin_3", 28, 26);
    const Ref<MoneyAmountText> money = make<MoneyAmountText>();
    const TextField& box = dynamic_cast<TextField&>(*money->childAt(0));
    // 123456 is 12 times ten thousand, and the rest is dropped.
    money->flickerNum(123456);
    EXPECT_EQ(box.text(), "12w");
    // What isn't a number shows as 0, but the tip below still gives the full amount set before.
    money->setDisplayText("much");
    EXPECT_EQ(box.text(), "0");

    money->setCurrency(MoneyAmountText::YUANBAO);
    EXPECT_EQ(box.textColor(), QualityColors::YELLOW);
    EXPECT_EQ(money->childCount(), 1);
    money->setIcon(MoneyAmountText::CION);
    EXPECT_EQ(box.textColor(), QualityColors::WHITE);
    // The picture is 28 wide and the text starts 3 to the right of it.
    EXPECT_EQ(box.x(), 31);
    EXPECT_EQ(money->buildTipText(), "Coins:123456");
}

TEST_F(MovingTextsTest, LongTextsAreScrolled) {
    const Ref<ScrollTextArea> area = make<ScrollTextArea>("<b>One</b><br>two<br>three<br>four<br>five", "area");
    stage->add(area);
    TextField& text = area->text();
    EXPECT_EQ(text.bounds(stage).x, 10);
    EXPECT_EQ(text.bounds(stage).y, 20);
    area->scrollToEnd();
    // The area spans 60 pixels from y = 20, so the end of the text rests at 80. A new text must
    // begin at the top again.
    EXPECT_EQ(text.bounds(stage).bottom(), 80);
    area->fitHtml("short");
    EXPECT_EQ(text.bounds(stage).y, 20);

    area->setMultilineMode(false);
    area->fitHtml("many words that find no place on one line of this area");
    EXPECT_EQ(text.lineCount(), 1);
}

TEST_F(MovingTextsTest, MessagesDriftAwayAndFade) {
    const Ref<FadeDriftText> text = make<FadeDriftText>();
    int ends = 0;
    text->doneCallBack = {this, [&] { ++ends; }};
    text->setY(300);
    text->move(1, FadeDriftText::UP);
    pass(500);
    const double y = text->y();
    EXPECT_LT(text->alpha(), 1);
    text->move(1, FadeDriftText::UP); // anew, from there
    EXPECT_EQ(text->alpha(), 1);
    // Long enough for both drifts to have ended. The count of 1 shows that the one cut short never
    // reports its end, and the distance of 100 counts from where the second began.
    pass(1100);
    EXPECT_EQ(text->alpha(), 0);
    EXPECT_DOUBLE_EQ(text->y(), y - 100);
    EXPECT_EQ(ends, 1);
}

// A band of 200 x 30 at (10, 20).
class MarqueeTextTest : public MovingTextsTest {
protected:
    static std::string read(const MarqueeText& band) {
        std::string texts;
        // Each child is taken for a text field, so this holds only while the band has no other
        // children.
        for (const Ref<DisplayObject>& child : band.children())
            texts += child.as<TextField>()->text();
        return texts;
    }
    Ref<MarqueeText> band(bool loop = true) {
        const Ref<MarqueeText> made = make<MarqueeText>("band", loop);
        stage->add(made);
        return made;
    }
};

TEST_F(MarqueeTextTest, MessagesFollowEachOther) {
    const Ref<MarqueeText> news = band();
    news->showMessages({"a", "", "b"});
    frames(1);
    // The first message appears with the first frame, still beyond the right edge of the 200 wide
    // band.
    EXPECT_EQ(news->childAt(0)->x(), 202);
    // The band is empty between two messages, which reads as "" too, so the empty message leaves
    // no trace of its own.
    EXPECT_THAT(seen(300, [&] { return read(*news); }), ElementsAre("a", "", "b", "", "a", "", "b"));

    news->stop();
    EXPECT_THAT(seen(30, [&] { return read(*news); }), ElementsAre(""));
    news->joinMessages = true;
    news->showMessages({"a", "b"});
    frames(1);
    // Joined messages are one text, with spaces after each.
    EXPECT_EQ(read(*news), "a       b       ");

    const Ref<MarqueeText> once = band(false);
    once->showMessages({"a"});
    frames(1);
    EXPECT_THAT(seen(300, [&] { return read(*once); }), ElementsAre("a", ""));
}

TEST_F(MarqueeTextTest, BeginsAsSoonAsThereIsSomething) {
    const Ref<MarqueeText> news = band();
    news->joinMessages = true;
    // Nothing to show must not end the band or block it: a later list starts within one frame.
    news->showMessages({});
    frames(3);
    news->showMessages({"a"});
    frames(1);
    EXPECT_EQ(read(*news), "a       ");
}

TEST_F(MarqueeTextTest, StandsStillWhileItIsHeld) {
    const Ref<MarqueeText> news = band();
    news->showMessages({"a"});
    frames(20);
    const auto x = [&] { return news->childAt(0)->x(); };
    press({100, 30});
    pass(400);
    const double held = x();
    pass(400);
    EXPECT_EQ(x(), held);
    release({100, 30});
    frames(2);
    // Two frames move it by 6, 3 a frame, from where it was held: the time spent waiting isn't
    // caught up.
    EXPECT_EQ(x(), held - 6);
}

TEST_F(MarqueeTextTest, LinksCanBeTapped) {
    std::vector<int> tapped;
    const Ref<MarqueeText> news = band();
    news->clickCallBack = {this, [&](int number) { tapped.push_back(number); }};
    // A link starting with 2 reports its second part as the number; one starting with 1 doesn't
    // reach this callback.
    for (const std::string link : {"2;4711;1;Sword", "1;4712;Ann"}) {
        news->showMessages({"<a href='event:" + link + "'>This sword is new</a>"});
        frames(30);
        // The text is moving, so the point is given within it and turned into a place on the
        // stage.
        tap(news->childAt(0)->toStage({20, 10}));
        // Stopping removes the text, so the first child in the next round is the new message.
        news->stop();
    }
    EXPECT_THAT(tapped, ElementsAre(4711));
}

} // namespace
