/*
 * Works a Button through its press, release, click and double-click methods, and once through
 * touches on the stage. The fixture hooks into the callbacks and writes each one down together
 * with the skin shown at that moment, so one list proves both the order of events and the look
 * that goes with them. Calling take() empties the list between steps. Other tests look at the
 * layout of label and word, the wider touch area and a button that goes away during its own click.
 */
#include "core/ui/core/Button.h"

#include "core/res/ResourceStore.h"
#include "core/ui/txt/BaseTextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

class ButtonTest : public LayersFixture {
protected:
    ButtonTest() {
        for (const std::string name : {"up", "down", "chosen", "disabled", "word"})
            Resources::addPicture("button_" + name, 80, 30);
        button = make<Button>("Go", "button_up", "button_down", "button_chosen");
        button->preClickCallBack = {this, [this] { note("before"); }};
        button->clickCallBack = {this, [this] { note("click"); }};
        button->doubleClickCallBack = {this, [this] { note("double"); }};
        button->tipShowCallBack = {this, [this] { note("held"); }};
        button->tipHideCallBack = {this, [this] { note("released"); }};
    }

    // An event and the picture that the finger sees with it.
    void note(const std::string& event) { events.push_back(event + ":" + look()); }
    // Skins are told apart by the identity of their Picture, so the button and getImgData must
    // share one object for a name.
    std::string look() const {
        for (const std::string name : {"up", "down", "chosen", "disabled"})
            if (button->image->picture() == ResourceStore::getImgData("button_" + name).get())
                return name;
        return "nothing";
    }
    std::vector<std::string> take() { return std::exchange(events, {}); }
    using Events = std::vector<std::string>;

    const Resources resources;
    Ref<Button> button;
    Events events;
};

TEST_F(ButtonTest, ATapClicks) {
    button->hideLongPressTip(); // the release comes first
    button->onClick();
    EXPECT_EQ(take(), (Events{"released:up", "before:up", "click:up"}));

    // The state is checked again after the first callback. When that one disables the button, the
    // click no longer follows.
    button->preClickCallBack = {this, [this] { button->setDisabled(true); }};
    button->onClick();
    EXPECT_EQ(take(), Events{});
}

TEST_F(ButtonTest, AFingerMaySlipFromTheLabelToTheSkin) {
    button->setHtmlText("<b>Go</b>");
    stage->add(button);
    // The press lands on the label in the middle of the 80 by 30 skin, the release near its
    // corner. Both belong to the same button, so it is still a click.
    press({40, 15});
    release({4, 4});
    EXPECT_EQ(take(), (Events{"released:up", "before:up", "click:up"}));
}

TEST_F(ButtonTest, LooksPressedWhileItIsHeld) {
    button->glowOnPress = true;
    button->showLongPressTip();
    EXPECT_EQ(look(), "down");
    EXPECT_FALSE(button->filters().empty());
    button->hideLongPressTip();
    EXPECT_EQ(look(), "up");
    EXPECT_TRUE(button->filters().empty());
    // The callbacks run before the skin changes: "held" still sees the up skin and "released" the
    // pressed one.
    EXPECT_EQ(take(), (Events{"held:up", "released:down"}));
}

TEST_F(ButtonTest, StopsGlowingWhenItIsDisabledUnderTheFinger) {
    button->glowOnPress = true;
    button->showLongPressTip();
    button->setDisabled(true); // the server's answer
    // The release arrives while the button is disabled, and the glow has to go by the time it is
    // enabled again.
    button->hideLongPressTip();
    button->setDisabled(false);
    EXPECT_TRUE(button->filters().empty());
}

TEST_F(ButtonTest, DisabledItOnlyExplainsItself) {
    button->setTextImage("button_word");
    button->setDisabled(true);
    // No disabled skin was given, so the up skin stays and a filter turns it grey.
    EXPECT_EQ(look(), "up");
    EXPECT_FALSE(button->image->filters().empty()); // grey
    EXPECT_EQ(button->labelField->textColor(), button->disabledColor);
    button->showLongPressTip();
    button->hideLongPressTip();
    button->onClick();
    button->doubleClick();
    // Holding still works so that the tip can tell why, but neither a click nor a double click
    // comes through.
    EXPECT_EQ(take(), (Events{"held:up", "released:up"}));

    button->setDisabled(false);
    EXPECT_TRUE(button->image->filters().empty());
    EXPECT_EQ(button->labelField->textColor(), 0xC5BA9Cu);

    // Once there is a disabled skin it is shown as it is, without the grey filter.
    button->setStyle("button_up", "button_down", "", "button_disabled");
    button->setDisabled(true);
    EXPECT_EQ(look(), "disabled");
    EXPECT_TRUE(button->image->filters().empty());
}

TEST_F(ButtonTest, ChosenItKeepsItsLook) {
    button->setChosen(true);
    EXPECT_EQ(button->labelField->textColor(), 0xFFEDC4u);
    button->showLongPressTip();
    button->hideLongPressTip();
    button->onClick();
    button->doubleClick();
    // A chosen button keeps its skin even while it is held, and its click callback is not run,
    // though the double click is.
    EXPECT_EQ(take(), (Events{"held:chosen", "released:chosen", "before:chosen", "double:chosen"}));
    EXPECT_EQ(look(), "chosen");
    button->setChosen(false);
    EXPECT_EQ(look(), "up");
    // Without a third skin there is nothing to show for chosen, and the field stays null.
    EXPECT_EQ(make<Button>("", "button_up", "button_down")->chosenSkin, nullptr);
}

TEST_F(ButtonTest, ItsLabelStandsInTheMiddle) {
    const BaseTextField& label = *button->labelField;
    EXPECT_EQ(label.x() + label.width() / 2, 40);
    EXPECT_EQ(label.y() + label.height() / 2, 15);
    // The field being centred is not enough: the letters must be centred in it too, measured from
    // the left of the first to the right of the last.
    EXPECT_NEAR(label.x() + (label.charBounds(0).x + label.charBounds(1).right()) / 2, 40, 0.5);
    button->setText("A longer one");
    EXPECT_DOUBLE_EQ(label.x() + label.width() / 2, 40);
    // A text too long for the skin is scaled down until it fits into the width of 80.
    EXPECT_LE(label.textWidth() * label.scaleX(), 80) << "it stays on the skin";
    button->setTextSide(Button::TextSideRight);
    // The skin is 80 wide and the label follows after a gap of 2.
    EXPECT_EQ(label.x(), 82);
    // A height set by hand has to outlast both a click and a new text, which would otherwise
    // centre the label again.
    button->setLabelY(60);
    button->onClick();
    button->setText("Go");
    EXPECT_EQ(label.y(), 60);

    // Empty text removes the label altogether and leaves the image as the one child. The reference
    // taken above must not be used from here on, for the next text makes a new field.
    button->setText("");
    EXPECT_FALSE(button->labelField);
    EXPECT_EQ(button->childCount(), 1);
    button->setHtmlText("<b>Go</b>");
    EXPECT_EQ(button->text(), "Go");
    EXPECT_EQ(button->labelField->defaultFormat().size, 16);

    Resources::addPicture("button_wide", 300, 30);
    button = make<Button>("", "button_wide");
    button->setHtmlText("As long as the skin is wide");
    EXPECT_EQ(button->labelField->lineCount(), 1);
}

TEST_F(ButtonTest, ItsWordChangesInItsPlace) {
    Resources::addPicture("button_small", 20, 10);
    // There is no picture of that name, so nothing is added to the image and the label.
    button->setTextImage("button_none");
    EXPECT_EQ(button->childCount(), 2);
    button->setTextImage("button_small");
    const DisplayObject* word = button->childAt(2);
    // The word is centred on the skin: (80 - 20) / 2 = 30 and (30 - 10) / 2 = 10.
    EXPECT_EQ(word->position(), (Point{30, 10}));
    button->setTextImage("button_word");
    // A new word takes over the place of the old one and is not centred again, although it is 80
    // wide.
    EXPECT_EQ(word->position(), (Point{30, 10}));
    EXPECT_EQ(word->width(), 80);
}

TEST_F(ButtonTest, TakesTapsAroundItself) {
    button = make<Button>("", "button_up", "button_down", "", "", true);
    // The touch area reaches 20 beyond the skin on each side: 80 + 40 = 120 and 30 + 40 = 70.
    EXPECT_EQ(button->bounds(), (Rect{-20, -20, 120, 70}));
    button->setTextImage("button_word");
    // Centred by the widened size alone, the word would stand at 20, 20.
    EXPECT_EQ(button->childAt(1)->position(), Point()) << "its word stands on the skin all the same";
}

TEST_F(ButtonTest, MayCloseItsOwnWindow) {
    stage->add(button);
    // The callback gives up both the parent's hold and the fixture's reference, so onClick has to
    // keep the button alive until it returns. The plain pointer is not used after that.
    Button* const closing = button;
    closing->clickCallBack = {this, [this](Button& clicked) {
                                  clicked.removeFromParent();
                                  button = nullptr;
                              }};
    closing->onClick();
    EXPECT_FALSE(button);
}
