/*
 * Drives a text field on a test stage through styles, fitting, focus, typing and pooling, and
 * compares what it then reports with worked values. The styles and texts come from small XML
 * snippets held by the fixture, and the field is on the stage before a test body runs, so focus
 * and keys can reach it. The default format is partly shared, so a colour given to one field shows
 * up in another.
 */
#include "core/ui/txt/BaseTextField.h"

#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"

class BaseTextFieldTest : public StageFixture {
protected:
    // Members are built before this body runs, in the order they are declared: first the
    // resources, then the field.
    BaseTextFieldTest() { stage->add(field); }

    const Resources resources{"<plain x='3' y='4'/>"
                              "<rich w='200' h='50' size='16' color='0xFF8800' bold='1' underline='1' font='arial'/>"
                              "<odd bold='true' color='0' size='big'/>",
                              "<greeting text='Good day'/>"};
    const Ref<BaseTextField> field = make<BaseTextField>(true);
};

TEST_F(BaseTextFieldTest, StylesPlaceAndFormatIt) {
    field->setStyleName("rich");
    EXPECT_EQ(field->width(), 200);
    EXPECT_EQ(field->height(), 50);
    // The style says nothing of leading, so its 5 is the field's own default, as in the format
    // below.
    EXPECT_EQ(
        field->defaultFormat(),
        (TextFormat{.font = "arial", .size = 16, .color = 0xFF8800, .bold = true, .underline = true, .leading = 5}));

    // Values that can't be used fall back one by one: bold counts only as '1', the colour 0 turns
    // white and the size 'big' becomes 20. Coming after "rich", the loop also shows that a new
    // style wipes the size and format of the last one, and "odd" that it wipes the place set by
    // "plain".
    const TextFormat usual{.font = "tahoma", .size = 20, .color = 0xFFFFFF, .leading = 5};
    for (const std::string name : {"plain", "odd", ""}) {
        field->setStyleName(name);
        EXPECT_EQ(field->defaultFormat(), usual) << name;
        EXPECT_EQ(field->width(), 100);
        EXPECT_EQ(field->height(), 20);
        EXPECT_EQ(field->position(), name == "plain" ? (Point{3, 4}) : Point{});
    }
}

TEST_F(BaseTextFieldTest, TakesTheSizeOfItsText) {
    field->fitText("Zhao Yun");
    EXPECT_EQ(field->width(), field->textWidth() + 8);
    EXPECT_EQ(field->height(), field->textHeight() + 8);

    field->setWidth(60);
    // A width set beforehand is kept and the text wraps within it; only the height follows the
    // text.
    field->fitHtml("<b>a long</b> text with many words");
    EXPECT_GT(field->lineCount(), 2);
    EXPECT_EQ(field->width(), 60);
    EXPECT_EQ(field->height(), field->textHeight() + 10);

    field->singleLineHtml("a long text with many words");
    EXPECT_EQ(field->lineCount(), 1);
    EXPECT_EQ(field->width(), field->textWidth() + 8);
    field->setWidth(60);
    // The single line mode outlasts the call that set it, so even at a width of 60 this text
    // doesn't wrap.
    field->fitHtml("a long text with many words");
    EXPECT_EQ(field->lineCount(), 1);

    // The first argument is the key of a text, the second a style. The label fits its text and
    // ignores the 200 x 50 of the style.
    const Ref<BaseTextField> label = make<StyledLabel>("greeting", "rich");
    EXPECT_EQ(label->text(), "Good day");
    EXPECT_EQ(label->width(), label->textWidth() + 8);
    // Without a key the third argument is the text itself.
    EXPECT_EQ(make<StyledLabel>("", "rich", "Hello")->text(), "Hello");
    EXPECT_EQ(label->textColor(), 0xFF8800u);
    EXPECT_EQ(make<StyledLabel>("greeting", "plain")->textColor(), 0xC5BA9Cu);
}

TEST_F(BaseTextFieldTest, LongTextsEndWithDotsAtAWidth) {
    const std::string name = "The Honourable Company of Late Breakfasts";
    field->fitText(name, 1000);
    EXPECT_EQ(field->text(), name);
    const double whole = field->width();
    field->fitText(name, whole);
    EXPECT_EQ(field->text(), name);
    // One pixel less than the whole width must already cut the text.
    for (const double width : {whole - 1, 200.0, 100.0, 40.0}) {
        field->fitText(name, width);
        EXPECT_LE(field->width(), width);
        EXPECT_GT(field->width(), width - 30) << "it could show more";
        const std::string text = field->text();
        // The dots are one character of three bytes in UTF-8, so cutting three bytes leaves what
        // was kept of the name.
        EXPECT_TRUE(text.ends_with("\u2026") && name.starts_with(text.substr(0, text.size() - 3))) << text;
    }
    field->fitText("\u5175\u5175\U0001F600\u5175\n\u5175", 70); // never half a letter, nor a second line
    EXPECT_EQ(field->lineCount(), 1);
    EXPECT_EQ(field->text().find("\uFFFD"), std::string::npos);
    // A width of 0 is a real limit, not the lack of one: only the dots remain.
    field->fitText(name, 0);
    EXPECT_EQ(field->text(), "\u2026");

    field->singleLineHtml("Guild <font color='#ff0000'>" + name + "</font>", 200);
    EXPECT_LE(field->width(), 200);
    // The cut falls inside the font tag, which must still be closed after the dots.
    EXPECT_TRUE(field->markup().ends_with("\u2026</font>")) << field->markup();
}

// A finger that slips from a row's text to the row itself still taps the row.
TEST_F(BaseTextFieldTest, OnlyLinksAreTargetsOfTheirOwn) {
    const Ref<BaseTextField> label = make<BaseTextField>();
    label->fitHtml("<b>Zhao Yun</b>");
    EXPECT_FALSE(label->takesPointer());
    label->fitHtml("Ask <a href='event:1'>Zhao Yun</a>");
    EXPECT_TRUE(label->takesPointer());
}

TEST_F(BaseTextFieldTest, SharesOneFormatWithAllOthers) {
    // The green goes to a field that nobody keeps, yet the other one has it after getting a text
    // and a size of its own.
    make<BaseTextField>()->setTextColor(0x00FF00);
    field->setText("now green");
    field->setSize(17);
    EXPECT_EQ(field->defaultFormat().size, 17);
    EXPECT_EQ(field->textColor(), 0x00FF00u);
}

TEST_F(BaseTextFieldTest, ReportsWhatIsTyped) {
    std::vector<std::string> events;
    field->setEditable(true);
    field->setMaxChars(3);
    field->setRestrict("0-9");
    field->setClearOnFocus(true);
    field->placeholderText = "?";
    // Each entry is the text followed at once by its length: "changed 122" is the text "12" with
    // the length 2.
    field->changeCallBack = {this, [&](BaseTextField& changed) {
                                 events.push_back("changed " + changed.text() + std::to_string(changed.inputLength));
                             }};
    field->focusInCallBack = {this, [&](BaseTextField& entered) { events.push_back("in " + entered.text()); }};
    field->focusOutCallBack = {this, [&](BaseTextField& left) { events.push_back("out " + left.text()); }};

    // A text set by code isn't reported. Focus clears it before the callback runs, hence "in "
    // with nothing after it. Of "a12" the letter is refused, and of "345" only the 3 still fits.
    field->setText("7");
    stage->setFocus(field);
    stage->type("a12");
    stage->type("345");
    stage->setFocus(nullptr);
    EXPECT_EQ(events, (std::vector<std::string>{"in ", "changed 122", "changed 1233", "out 123"}));

    events.clear();
    // The field is cleared again and nothing is typed, so the placeholder is put in before the
    // callback for leaving runs.
    stage->setFocus(field);
    stage->setFocus(nullptr);
    EXPECT_EQ(events, (std::vector<std::string>{"in ", "out ?"}));

    // With clearing switched off, this coming and going calls neither callback and the text stays.
    field->setClearOnFocus(false);
    events.clear();
    stage->setFocus(field);
    stage->setFocus(nullptr);
    EXPECT_EQ(field->text(), "?");
    EXPECT_TRUE(events.empty());
}

TEST_F(BaseTextFieldTest, NeverScrollsDown) {
    field->setEditable(true);
    field->setMultiline(true);
    field->setSize(100.0, 30.0);
    stage->setFocus(field);
    for (int line = 0; line < 5; ++line)
        stage->type("more\n");
    EXPECT_EQ(field->scrollLine(), 0);
}

TEST_F(BaseTextFieldTest, ComesBackFromThePoolAsItWas) {
    field->setText("used");
    BaseTextField::push(field);
    // Null must not enter the pool, or the next fetch would not give back the field.
    BaseTextField::push(nullptr);
    EXPECT_EQ(BaseTextField::fetch(), field);
    const Ref<BaseTextField> fresh = BaseTextField::fetch();
    EXPECT_EQ(fresh->text(), "");
    EXPECT_FALSE(fresh->selectable());
    EXPECT_FALSE(fresh->takesPointer());
}
