/*
 * Checks that Xml gives a parsed text as elements that can be walked by name or by order, and
 * refuses texts that are not well-formed. An Xml is a handle: it may stand for a missing element,
 * on which further calls give empty results, and it keeps its content alive without the root.
 * text() and markup() are compared side by side, as they treat blanks differently. The last test
 * covers inputs made to grow or to nest very deeply.
 */
#include "runtime/files/Xml.h"

#include <gtest/gtest.h>

TEST(Xml, GivesElementsAndAttributesInTheOrderOfTheFile) {
    // The mark, the declaration, the document type and the comment before the root are all passed
    // over.
    const Xml root =
        Xml::parse("\xEF\xBB\xBF<?xml version=\"1.0\"?><!DOCTYPE any>\n<!-- first -->\n"
                   "<r>\n <alertui.content b='1' a_x='&lt;&#x7384;&quot;'/>\n <z>1</z>\n <z>2</z>\n</r>\n");
    EXPECT_EQ(root.name(), "r");
    const Xml first = root.child("alertui.content");
    EXPECT_EQ(first.attribute("a_x"), "<\u7384\"");
    EXPECT_TRUE(first.hasAttribute("b"));
    // "a" must not be found just because "a_x" begins with it.
    EXPECT_FALSE(first.hasAttribute("a"));
    EXPECT_EQ(first.attributes(), (std::vector<std::pair<std::string, std::string>>{{"b", "1"}, {"a_x", "<\u7384\""}}));
    // The blanks and line breaks between the elements do not count as children.
    ASSERT_EQ(root.children().size(), 3u);
    EXPECT_EQ(root.children()[2].text(), "2");
    EXPECT_EQ(root.children("z").size(), 2u);
    EXPECT_EQ(root.child("z").text(), "1");
}

TEST(Xml, WhatIsMissingIsEmptyAtAnyDepth) {
    const Xml none = Xml::parse("<r/>").child("a").child("b");
    EXPECT_FALSE(none);
    EXPECT_EQ(none.name() + none.text() + none.attribute("x") + none.markup(), "");
    EXPECT_TRUE(none.children().empty() && none.children("c").empty() && none.attributes().empty());
}

TEST(Xml, ElementsOutliveTheirRoot) {
    // The root is a temporary that is gone at the end of this statement, so the child has to keep
    // the content alive.
    const Xml child = Xml::parse("<r><a>kept</a></r>").child("a");
    EXPECT_EQ(child.text(), "kept");
}

TEST(Xml, TextsKeepTheirBlanksAndMarkup) {
    // Each case gives the text and then the markup. Blanks alone are kept as text, but next to
    // CDATA or an element they appear only in the markup. The text ends at the first child
    // element, "one ", and markup is written anew, so '1' comes back in double quotes.
    const std::pair<const char*, std::pair<const char*, const char*>> cases[] = {
        {"<a>  </a>", {"  ", "  "}},
        {"<a> x &amp; y </a>", {" x & y ", " x &amp; y "}},
        {"<a>\n  <![CDATA[<b> & ]]>\n</a>", {"<b> & ", "\n  <![CDATA[<b> & ]]>\n"}},
        {"<a>\n  <b/>\n</a>", {"", "\n  <b/>\n"}},
        {"<a>one <b c='1'>two</b> <i>3</i></a>", {"one ", "one <b c=\"1\">two</b> <i>3</i>"}},
    };
    for (const auto& [text, expected] : cases) {
        EXPECT_EQ(Xml::parse(text).text(), expected.first) << text;
        EXPECT_EQ(Xml::parse(text).markup(), expected.second) << text;
    }
}

TEST(Xml, RefusesWhatIsNotWellFormed) {
    // The last two have an explicit length, so that the zero belongs to the text and does not end
    // it.
    const std::string cases[] = {"",
                                 "  ",
                                 "no XML",
                                 "<?xml version='1.0'?>",
                                 "<a>",
                                 "<a></a",
                                 "<a><b></a>",
                                 "<a x=1/>",
                                 "<a x/>",
                                 "<a x='1/>",
                                 "<a/>rest",
                                 "rest<a/>",
                                 "<a/><b/>",
                                 "<a/></a>",
                                 "<a/><![CDATA[x]]>",
                                 "<a><![CDATA[x</a>",
                                 "<a><!-- x</a>",
                                 "<a><1/></a>",
                                 std::string("<a/>\0", 5),
                                 std::string("<a>x\0y</a>", 10)};
    for (const std::string& text : cases)
        EXPECT_THROW(Xml::parse(text), DataError) << text;
    try {
        // The wrong closing tag stands on the third line, and the message must name that line.
        Xml::parse("<a>\n  <b>\n</a>");
        FAIL();
    } catch (const DataError& error) {
        EXPECT_NE(std::string(error.what()).find("line 3"), std::string::npos) << error.what();
    }
}

TEST(Xml, EntitiesOfTheFileDoNotGrowAndDepthCostsNoStack) {
    // Each entity holds the one before it twice, so e29 would unfold to 2^29 times "ha", which is
    // 1 GiB. It is left as it is written instead.
    std::string bomb = "<!DOCTYPE a [<!ENTITY e0 'ha'>";
    for (int i = 1; i < 30; ++i)
        bomb +=
            "<!ENTITY e" + std::to_string(i) + " '&e" + std::to_string(i - 1) + ";&e" + std::to_string(i - 1) + ";'>";
    EXPECT_EQ(Xml::parse(bomb + "]><a>&e29;</a>").text(), "&e29;");

    std::string deep, ends;
    for (int i = 0; i < 500'000; ++i) {
        deep += "<a>";
        ends += "</a>";
    }
    // The markup is what stands inside the root: 499,999 elements of 7 characters, "<a></a>". The
    // innermost is empty and written as "<a/>", which saves 3.
    EXPECT_EQ(Xml::parse(deep + ends).markup().size(), 7u * 499'999 - 3);
}
