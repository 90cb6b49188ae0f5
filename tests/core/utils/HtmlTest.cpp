/*
 * Shows generated markup in a real text field and compares what can be read and tapped with what
 * was put in.
 */
#include "core/utils/Html.h"

#include "runtime/display/TextField.h"
#include "tests/support/StageFixture.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

class HtmlTest : public StageFixture {
protected:
    // What a player reads, and what a tap on it reports.
    std::string read(const std::string& html) {
        const Ref<TextField> field = make<TextField>();
        field->setAutoSize(TextField::AutoSize::LEFT);
        field->setMarkup(html);
        std::string reported;
        // The listener is there before the tap. Without a link under the finger nothing is
        // reported and the part after the bar stays empty.
        field->linkTapped.add({this, [&](TextField&, const std::string& payload) { reported = payload; }});
        stage->add(field);
        tap({8, 10});
        field->removeFromParent();
        return field->text() + " | " + reported;
    }
};

TEST_F(HtmlTest, WhateverPlayersTypeIsReadAsTheyTypedIt) {
    // Tags, quotes, placeholders and text that is already escaped must each come back unchanged,
    // so nothing may be escaped or undone twice.
    for (const std::string name : {"Ann", "<a href='event:4;1'>Bob</a>", "O'Neil & \"Sons\"", "&lt;b&gt;", "{0}{1}",
                                   "'><b>Bob", "a<b", "&amp;"}) {
        EXPECT_EQ(read(Html::plain(name)), name + " | ");
        // The payload gets the raw name, as the link escapes it itself; the label has to be
        // escaped by the caller.
        EXPECT_EQ(read(Html::link("1;00ab;" + name, Html::plain(name), 0xFFFF00)), name + " | 1;00ab;" + name);
        EXPECT_EQ(read(Html::coloured(Html::plain(name), 0x00FF00, 16)), name + " | ");
        EXPECT_EQ(Html::textOf(Html::link("", Html::plain(name), 0)), name);
    }
}

TEST_F(HtmlTest, ColoursHaveTheSizeAroundThem) {
    EXPECT_EQ(Html::coloured("<b>Go</b>", 0x00FF00), "<font color=\"#ff00\"><b>Go</b></font>");
    // Leading zeros of the colour are dropped: 0x0081FE becomes 81fe.
    EXPECT_EQ(Html::coloured("Go", 0x0081FE, 16), "<font color=\"#81fe\" size=\"16\">Go</font>");
}

} // namespace
