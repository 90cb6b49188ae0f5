/*
 * Reads markup into styled text and writes it back, mostly from tables of input and expected
 * result. The helper read lays everything over one plain format, so whatever no tag changes has
 * size 20 and colour 0xFFEDC4. Malformed input is expected to give a result too, either kept as
 * text or left out.
 */
#include "runtime/text/Markup.h"

#include <gtest/gtest.h>

namespace {

TextFormat plain() {
    TextFormat format;
    format.size = 20;
    format.color = 0xFFEDC4;
    return format;
}

RichText read(std::string_view markup) {
    return readMarkup(markup, plain());
}

std::string repeated(std::string_view text, int count) {
    std::string all;
    for (int i = 0; i < count; ++i)
        all += text;
    return all;
}

} // namespace

TEST(Markup, ReadsAColourAsOneHexadecimalNumber) {
    // There are no short forms with a digit for each part: "#ff00" is the number 0x00FF00, and of
    // more than six digits the lowest 24 bits count, so 0x1FF0000 gives 0xFF0000. A value that is
    // no number leaves the colour as it was.
    const std::pair<const char*, uint32_t> cases[] = {
        {"#ff00", 0x00FF00},  {"#81fe", 0x0081FE},    {"#FF", 0x0000FF},  {"#FFD200", 0xFFD200}, {"0xff8400", 0xFF8400},
        {"ff8400", 0xFF8400}, {"#1ff0000", 0xFF0000}, {"none", 0xFFEDC4}, {"", 0xFFEDC4}};
    for (const auto& [value, color] : cases) {
        const RichText text = read("<font color='" + std::string(value) + "'>x</font>");
        EXPECT_EQ(text.styleAt(0).format.color, color) << value;
    }
}

TEST(Markup, TakesWhateverPeopleAndServersWrite) {
    // What is no tag or entity stays as it is written, including a tag that has no end before the
    // next one begins. A ">" inside quotes doesn't end a tag, unless the quote is never closed.
    // Paragraphs are parted by one line break, and an empty one still takes a line. Broken UTF-8
    // gives one replacement character for each byte here.
    const std::pair<const char*, const char*> cases[] = {
        {"  two  blanks   ", "  two  blanks   "},
        {"a<br>b<BR/>c<br />d\ne\r\nf", "a\nb\nc\nd\ne\nf"},
        {"&lt;b&gt; &amp;amp; &quot;&apos; &#65;&#x8D75;&#x1F600;&nbsp;.", "<b> &amp; \"' A赵\U0001F600\u00A0."},
        {"R&D &unknown; &; &#; &#0; &#xFFFFFFFF; &", "R&D &unknown; &; &#; &#0; &#xFFFFFFFF; &"},
        {"1 < 2 > 0 <3 <赵云> </ <", "1 < 2 > 0 <3 <赵云> </ <"},
        {"a <b name without an end", "a <b name without an end"},
        {"a <b <font color='#ff'>c</font>", "a <b c"},
        {"</font></b></p></a>surplus</u></i>", "surplus"},
        {"<font><b><p><a href=''>missing", "missing"},
        {"<img src='x.png'/>un<span class=\"a>b\">known</span>", "unknown"},
        {"<font color='#ff>x</font>", "x"},
        {"<p>a</p><p>b</p>c", "a\nb\nc"},
        {"a<p>b</p>", "a\nb"},
        {"<p>a<br></p><p></p>b", "a\n\n\nb"},
        {"\xFF\xE8\xB5", "\uFFFD\uFFFD\uFFFD"},
    };
    for (const auto& [markup, text] : cases)
        EXPECT_EQ(read(markup).text(), text) << markup;
}

TEST(Markup, FormatsOnlyWhatStandsInTags) {
    // A size with a sign is added to the size around it, 20 + 4 = 24, while 12 stands for itself.
    // The inner font names no colour and keeps the outer one.
    const RichText text = read("a<font color=\"#ff00\" size=+4>b<FONT SIZE='12' face=arial><b>c</b></font>d</font>e");
    ASSERT_EQ(text.runs().size(), 5);
    EXPECT_EQ(text.styleAt(0).format, plain());
    EXPECT_EQ(text.styleAt(1).format.size, 24);
    EXPECT_EQ(text.styleAt(2).format.size, 12);
    EXPECT_EQ(text.styleAt(2).format.color, 0x00FF00);
    EXPECT_EQ(text.styleAt(2).format.font, "arial");
    EXPECT_TRUE(text.styleAt(2).format.bold);
    // After the inner tags end, the outer font is in force again.
    EXPECT_EQ(text.styleAt(3), text.styleAt(1));
    EXPECT_EQ(text.styleAt(4).format, plain());

    // In which order tags end does not matter.
    const RichText crossed = read("<u>a<font color='#ff'>b</u>c</font>d");
    EXPECT_TRUE(crossed.styleAt(1).format.underline);
    EXPECT_EQ(crossed.styleAt(2).format.color, 0x0000FF);
    EXPECT_FALSE(crossed.styleAt(2).format.underline);

    // The paragraph adds a line break before itself: l, n, break, r, which puts "r" at 3.
    const RichText link = read("<a href='event:1,&quot;2&quot;' target=_blank>l</a>n<p align='right'>r</p>");
    EXPECT_EQ(link.styleAt(0).link, "event:1,\"2\"");
    EXPECT_EQ(link.styleAt(1).link, "");
    EXPECT_EQ(link.styleAt(3).format.align, TextAlign::RIGHT);

    // 20 - 2 is 18. Results out of range are brought back to the nearest limit: 20 - 99 becomes 1.
    EXPECT_EQ(read("<font size='-2'>x</font>").styleAt(0).format.size, 18);
    EXPECT_EQ(read("<font size='99999999'>x</font>").styleAt(0).format.size, MAX_TEXT_SIZE);
    EXPECT_EQ(read("<font size='-99'>x</font>").styleAt(0).format.size, 1);
}

TEST(Markup, ReadsBackAsItWasWritten) {
    const char* cases[] = {
        "",
        "  plain &lt;text&gt; &amp;amp;  ",
        "<font color='#ff00' size='24'>[World]</font><a href='event:1;2'><u>[Zhao Yun]</u></a>: it's",
        "a<br><br>b<br>",
        "a<p align='center'>b<br><br>c</p>d<p align='right'>e</p><p align='center'>f</p>",
        "<p align='center'></p><p align='right'>x</p>",
        "<b>a<i>b<u>c</u></i></b><font size='30'>d<br><br>e</font>",
    };
    TextFormat loud = plain();
    loud.bold = loud.underline = true;
    loud.leading = 5;
    loud.align = TextAlign::CENTER;
    for (const char* markup : cases) {
        const RichText text = read(markup);
        const std::string written = writeMarkup(text, plain());
        // The written form may differ from the markup of the case, as the same text can be put in
        // several ways. Written once more, though, it must not change.
        EXPECT_EQ(writeMarkup(read(written), plain()), written) << markup;
        EXPECT_EQ(read(written).text(), text.text()) << written;

        // Also in a field whose plain text looks different by now.
        const std::string other = writeMarkup(text, loud);
        const RichText again = readMarkup(other, loud);
        EXPECT_EQ(again.text(), text.text()) << other;
        // The style of a line break itself may differ.
        for (size_t i = 0; i < text.size(); ++i)
            EXPECT_TRUE(text.text()[i] == '\n' || again.styleAt(i) == text.styleAt(i)) << other << " at " << i;
    }
    EXPECT_EQ(writeMarkup(read("<font color='#ff00'><u>a&amp;</u></font>b"), plain()),
              "<font color=\"#ff00\"><u>a&amp;</u></font>b");
}

TEST(Markup, IsNotStoppedByMasses) {
    constexpr int MANY = 100'000;
    // 400,000 tags are opened and only half of them closed. A reader that called itself for each
    // level would run out of stack.
    const RichText nested =
        read(repeated("<font color='#1'><b><p><a href='x'>", MANY) + "x" + repeated("</b></font>", MANY) + "y");
    EXPECT_EQ(nested.text(), "xy");
    // None of these has an end. Searching the rest of the text anew for each of 1,048,576 signs
    // would take hundreds of billions of steps.
    EXPECT_EQ(read(repeated("<", 1 << 20)).size(), 1 << 20);
    EXPECT_EQ(read(repeated("&", 1 << 20)).size(), 1 << 20);
    // After the closed quote the next "<" comes before any ">", so the tag ends at the one inside
    // the quotes and leaves the second quote as text.
    EXPECT_EQ(read(repeated("<a b='>'", MANY)).text(), repeated("'", MANY));
    EXPECT_EQ(read("<a" + repeated("='", MANY) + ">x").text(), "x");
    EXPECT_EQ(readMarkup(writeMarkup(read(repeated("<b>a</b>\n", MANY)), plain()), plain()).size(), 2 * MANY);
}
