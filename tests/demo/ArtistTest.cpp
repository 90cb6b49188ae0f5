/*
 * Checks how the demo's pictures and texts are made from plain text: recipes are read into lists
 * of pictures and symbols, words after a layer's kind are asked for by name, texts and layouts of
 * several features are joined into XML, and a stencil measures its shape. Each test builds its
 * small input in place, so the expected values can be worked out beside it. Faulty input is judged
 * by the message of the DataError it raises.
 */
#include "core/res/ResourceStore.h"
#include "demo/artist/Artwork.h"
#include "demo/artist/Joining.h"
#include "demo/artist/Recipes.h"
#include "demo/artist/Stencil.h"
#include "demo/artist/Words.h"
#include "runtime/base/Bytes.h"
#include "tests/support/Resources.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Empty means that nothing was thrown. Other exception types are not caught and fail the test, so
// a check of the text also checks that it was a DataError.
std::string errorOf(const std::function<void()>& work) {
    try {
        work();
    } catch (const DataError& error) {
        return error.what();
    }
    return "";
}

} // namespace

// Both lists have three entries and are walked in step, so the third picture pairs 10 with fan.
// With tap that makes four.
TEST(Recipes, ListsInBracesStepTogetherAndRecipesGoOnInIndentedLines) {
    Recipes recipes;
    recipes.read("into common # the pack\n"
                 "bag_{08..10}  40x30  cell + symbol {sword,\tbook,fan} size=20 # a remark\n"
                 "              + text \"1 + 1\" gold\n"
                 "tap  ring gold\n",
                 "bag/pictures.txt");
    ASSERT_EQ(recipes.all.size(), 4u);
    EXPECT_EQ(recipes.all[0].name, "bag_08");
    EXPECT_EQ(recipes.all[2].name, "bag_10");
    EXPECT_EQ(recipes.all[2].into, "common");
    EXPECT_EQ(recipes.all[2].width, 40);
    EXPECT_EQ(recipes.all[2].height, 30);
    // The indented line adds its layer to all three pictures. The plus sign inside the quotes does
    // not split the text into two layers.
    EXPECT_THAT(recipes.all[2].layers, ElementsAre("cell", "symbol fan size=20", "text \"1 + 1\" gold"));
    EXPECT_EQ(recipes.all[3].width, 0);
}

TEST(Recipes, PicturesOfOnePersonShareTheirWords) {
    Recipes recipes;
    recipes.read("call zhao robe  hat=scarf\ncall guan dress\n"
                 "into head/*.jpg\nbig/{zhao,guan} 90x90 portrait @* view=head + text @\n",
                 "people/pictures.txt");
    ASSERT_EQ(recipes.all.size(), 2);
    // The words of the call that matches the picture's own name replace @*, double space included,
    // and view=head follows them. A bare @ is left as it is.
    EXPECT_THAT(recipes.all[0].layers, ElementsAre("portrait robe  hat=scarf view=head", "text @"));
    EXPECT_THAT(recipes.all[1].layers, ElementsAre("portrait dress view=head", "text @"));
}

TEST(Recipes, ComplaintsNameTheLine) {
    // Puts one line before the given text, so the numbers in the complaints are one higher than in
    // the text itself.
    const auto complaint = [](const std::string& text) {
        return errorOf([&] { Recipes().read("into common\n" + text, "bag/pictures.txt"); });
    };
    EXPECT_THAT(complaint("\na_{1,2}  8x8  symbol {fan,gem,book}\n"), HasSubstr("bag/pictures.txt:3: "));
    EXPECT_THAT(complaint("lonely"), HasSubstr("does not say what to draw"));
    EXPECT_THAT(complaint("symbol dot\n  gold\n"), HasSubstr("has no outline"));
    EXPECT_THAT(errorOf([] { Recipes().read("a 8x8 cell", "x"); }), HasSubstr("into"));
}

TEST(Recipes, ASymbolTakesOverThePartsOfOthers) {
    Recipes recipes;
    recipes.read("symbol head grow=2\n  skin M 0 0\nsymbol hero\n  like head skin=jade\n  gold edge=1 M 1 1\n", "x");
    ASSERT_EQ(recipes.symbols["hero"].size(), 2u);
    // Words after the symbol's name are handed on to its parts. When hero takes them over, skin is
    // swapped for jade, while grow=2 stays.
    EXPECT_EQ(recipes.symbols["head"][0].words, "skin grow=2");
    EXPECT_EQ(recipes.symbols["hero"][0].words, "jade grow=2");
    EXPECT_EQ(recipes.symbols["hero"][1].outline, "M 1 1");
    EXPECT_THAT(errorOf([&] { recipes.read("symbol one\n  like nobody\n", "x"); }), HasSubstr("\"nobody\""));
}

TEST(Artwork, LongTextsAreWhole) {
    const Artwork art(900, 40);
    const auto lengthOf = [&](int letters) {
        return art.text(std::string(size_t(letters), 'n'), "title", 16, {450, 20}).width;
    };
    // Compares two measured widths instead of fixed numbers, so the letter width of the font does
    // not matter. A text cut short somewhere between 20 and 60 letters would miss the threefold
    // width.
    EXPECT_NEAR(lengthOf(60), 3 * lengthOf(20), 30);
}

TEST(Words, KnowWhatNobodyAskedFor) {
    const Words words("text \"Tap here\" gold size=20 colour=#102030 sise=3");
    EXPECT_EQ(words.kind(), "text");
    EXPECT_EQ(words.number("size", 1), 20);
    // The text has no width, so the given default comes back.
    EXPECT_EQ(words.number("width", 7), 7);
    // The middle pair of #102030 is hexadecimal 20, which is 32 of 255.
    EXPECT_NEAR(words.colour("colour", 0).green, 32 / 255.0, 0.001);
    // Gold is found in the words, so the fallback jade is not used. The quoted text before it is
    // not lost, as the next line shows.
    EXPECT_EQ(words.nextPaint("jade").tones[2].red, Paint::named("gold").tones[2].red);
    EXPECT_EQ(words.next(), "Tap here");
    // Everything else has been asked for by now, so the misspelt sise=3 is what remains to
    // complain about.
    EXPECT_THAT(errorOf([&] { words.finish(); }), HasSubstr("sise=3"));
}

TEST(Joining, WhatIsWrittenReachesTheClientUnchanged) {
    Joining joining;
    // The file holds a backslash with n for a line break, and a backslash with an underscore for a
    // space that would otherwise be trimmed after the equals sign.
    joining.readTexts("# Remark\nask = Spend <b>{0}</b> & \"go\"?\\nReally?\nago =\\_min ago\n", "bag/texts.txt");
    joining.readLayout("<!-- so --><ok x=\"3\" y=\"4\" bg=\"box:1,2,3,4\"/>", "bag/layout.xml");
    const Resources resources;
    // The joined texts are parsed as XML again, so tags, ampersands and quotes must have been
    // escaped on the way in to come out the same.
    ResourceStore::langRes = Xml::parse(joining.texts());
    ResourceStore::layoutRes = Xml::parse(joining.layout());
    EXPECT_EQ(ResourceStore::getLang("ask", {5}), "Spend <b>5</b> & \"go\"?\nReally?");
    EXPECT_EQ(ResourceStore::getHtmlLang("ask", {5}), "Spend <b>5</b> & \"go\"?\nReally?");
    EXPECT_EQ(ResourceStore::getLang("ago"), " min ago");
    EXPECT_EQ(ResourceStore::getStyle("ok").y, 4);
    EXPECT_EQ(ResourceStore::getStyle("ok").image("bg")->inner, (Rect{1, 2, 3, 4}));
}

TEST(Joining, TwoFeaturesMustAgree) {
    Joining joining;
    joining.readTexts("job_1 = Warrior", "role/texts.txt");
    joining.readTexts("job_1 = Warrior", "bag/texts.txt");
    // Equal values under one key are accepted, a different one is not. The complaint names the new
    // line, which is 2 because of the leading break, and the place where the key was first given.
    EXPECT_THAT(errorOf([&] { joining.readTexts("\njob_1 = Fighter", "pet/texts.txt"); }),
                testing::AllOf(HasSubstr("pet/texts.txt:2"), HasSubstr("role/texts.txt:1")));
    EXPECT_NE(errorOf([&] { joining.readLayout("<ok bg=\"a:b\"/>", "bag/layout.xml"); }), "");
    EXPECT_NE(errorOf([&] { joining.readLayout("<ok>", "bag/layout.xml"); }), "");
}

TEST(Stencil, KnowsTheWayToItsEdges) {
    Stencil box(10, 10, 40, 40); // a square of 20 dots in the middle
    for (int y = 20; y < 40; ++y)
        std::fill_n(box.row(y) + 20, 20, 1.0f);
    EXPECT_NEAR(box.depth().at(30, 30), 10, 1);
    EXPECT_NEAR(box.depth().at(21, 30), 2, 1);
    EXPECT_EQ(box.depth().at(12, 30), 0);
    // Spreading by 4 moves the left edge from 20 to 16, so 17 is inside and 14 outside. By -4 it
    // moves to 24, which leaves 22 out and 26 in.
    EXPECT_EQ(box.spread(4).at(17, 30), 1);
    EXPECT_EQ(box.spread(4).at(14, 30), 0);
    EXPECT_EQ(box.spread(-4).at(22, 30), 0);
    EXPECT_EQ(box.spread(-4).at(26, 30), 1);
    EXPECT_NEAR(box.blurred(8).at(20, 30), 0.5, 0.1);
}
