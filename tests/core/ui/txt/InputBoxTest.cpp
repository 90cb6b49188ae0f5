/*
 * Types into a search box on a stage with layers and follows the hint, the value and the two
 * callbacks.
 */
#include "core/ui/txt/InputBox.h"

#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class InputBoxTest : public LayersFixture {
protected:
    InputBoxTest() { Resources::addPicture("component_bg_inputbg", 60, 36); }
    const Resources resources{"<search x='100' y='50' w='200' h='40'/>", "<hint text='Name of the guild'/>"};
};

} // namespace

TEST_F(InputBoxTest, ShowsWhatBelongsThereUntilSomethingIsTyped) {
    const Ref<InputBox> box = make<InputBox>("search", "hint");
    std::string heard;
    box->changeCallBack = {this, [&](InputBox& changed) { heard += changed.value() + ","; }};
    box->enterCallBack = {this, [&](InputBox& entered) { heard += "enter " + entered.value(); }};
    box->setRestrict("a-z");
    box->setMaxChars(3);
    stage->add(box);
    EXPECT_TRUE(reads("Name of the guild"));
    EXPECT_EQ(box->value(), "");

    // The box begins at (100, 50), so this is 3 pixels inside, and it must be enough to give it
    // the focus.
    tap({103, 53}); // the very corner
    // A refused letter neither hides the hint nor reports a change.
    stage->type("M");
    EXPECT_TRUE(reads("Name of the guild"));
    stage->type("mo");
    EXPECT_FALSE(reads("Name of the guild"));
    // Only one letter still fits, which makes "moo".
    stage->type("on");
    stage->key({.code = Key::ENTER});
    EXPECT_EQ(heard, "mo,moo,enter moo");

    box->setValue("");
    EXPECT_TRUE(reads("Name of the guild"));
    // The limits bind typing, not code: this value has capitals, spaces and more than 3 letters.
    box->setValue("Moon and more");
    EXPECT_EQ(box->value(), "Moon and more");
    EXPECT_FALSE(reads("Name of the guild"));
}
