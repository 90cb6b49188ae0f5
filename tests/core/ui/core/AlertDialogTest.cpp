/*
 * Puts AlertDialog through questions, confirmations, passing messages and waiting texts, and
 * checks what can be read on the stage and which answers come back. Questions and confirmations
 * queue up and are shown one at a time, while messages give way to whatever follows. The fixture
 * registers the skins, places and labels of the dialog, stands in for the stored "never again"
 * choices and writes the answers down as text. Time plays a part: a window that has just appeared
 * ignores taps for a while, so the fixture's own tapOn lets 500 ms pass first.
 */
#include "core/ui/core/AlertDialog.h"

#include "core/Host.h"
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/txt/BaseTextField.h"
#include "runtime/app/Loop.h"
#include "runtime/app/NativeText.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <map>

namespace {

class AlertDialogTest : public LayersFixture {
protected:
    explicit AlertDialogTest(int height = 640) : LayersFixture(960, height) {
        Resources::addPicture("alert_bg", 960, 200);
        for (const char* button : {"component_btn_up1", "component_btn_up3"})
            Resources::addPicture(button, 120, 40);
        // The map takes the place of the stored choices. Both handlers reach into this fixture, so
        // the destructor has to take them out of the Host, which outlives it.
        Host::instance().getCheckOption = {this, [this](const std::string& key) { return asked_[key]; }};
        Host::instance().setCheckOption = {this, [this](const std::string& key, bool ask) { asked_[key] = ask; }};
    }
    ~AlertDialogTest() override {
        Host::instance().getCheckOption = nullptr;
        Host::instance().setCheckOption = nullptr;
    }

    // Writes down "NAME TAG BUTTON".
    AlertDialog::Answer answer(const std::string& name) {
        // The button is 0 for yes, 1 for no and 2 for OK, so "buy 7 0" is a yes to the question
        // with tag 7.
        return {this, [this, name](int tag, uint32_t button) {
                    answers_.push_back(name + " " + std::to_string(tag) + " " + std::to_string(button));
                }};
    }
    // A player who has read the question.
    void tapOn(const std::string& text) {
        // Without this pause the tap would count as a hasty second one and be ignored. Tests that
        // want a hasty tap call LayersFixture::tapOn directly.
        Loop::advance(500);
        LayersFixture::tapOn(text);
    }
    // Handing the list over also empties it, so a check sees just the answers since the one
    // before.
    std::vector<std::string> answers() { return std::exchange(answers_, {}); }
    using Answers = std::vector<std::string>;

    // True means that the question is still asked, and a tick at "Never again" stores false.
    std::map<std::string, bool> asked_{{"ck1", true}, {"ck2", true}, {"ck3", false}};

private:
    const Resources resources_{R"(
        <alertui.content x="100" y="0" w="600" h="30"/>
        <alertui.yesBtn x="0" y="150"/> <alertui.noBtn x="0" y="150"/> <alertui.cancelBtn x="0" y="150"/>
        <alert_neverAsk_iphone x="0" y="330"/> <CheckBox.text w="300"/>)",
                               R"(
        <alertyes text="Yes"/> <alertno text="No"/> <alertConfirm text="OK"/> <alert_neverAsk text="Never again"/>)"};
    std::vector<std::string> answers_;
};

class TallAlertDialogTest : public AlertDialogTest {
protected:
    // The stage is 720 high here instead of 640.
    TallAlertDialogTest() : AlertDialogTest(720) {}
};

} // namespace

TEST_F(TallAlertDialogTest, NeverAgainStaysBelowTheQuestion) {
    const std::string question = "Wine costs 20 gold.<br>Pour it?";
    AlertDialog::askCheckShow(question, "ck1", answer("wine"));
    // The field holds a line feed where the question had its br tag, so it has to be looked up in
    // that form.
    const TextField* text = find("Wine costs 20 gold.\nPour it?");
    ASSERT_TRUE(text);
    EXPECT_GT(find("Never again")->bounds().y, text->bounds().bottom());
}

TEST_F(AlertDialogTest, QuestionsAreAnsweredOneAfterTheOther) {
    // The two texts after the tag rename the yes and no buttons. One that is empty or left out
    // keeps the usual word, so "No" still stands beside "Take it".
    AlertDialog::askshow("Buy?", answer("buy"), 7, "Take it");
    AlertDialog::askshow("Sell?", answer("sell"), 8, "", "Keep it");
    AlertDialog::confirm("Sold out", answer("sold out"));
    AlertDialog::info("Please wait");
    EXPECT_TRUE(reads("Buy?"));
    EXPECT_TRUE(reads("No"));
    EXPECT_FALSE(reads("OK"));
    EXPECT_FALSE(reads("Never again"));
    tapOn("Take it");
    EXPECT_TRUE(reads("Sell?"));
    tapOn("Keep it");
    EXPECT_TRUE(reads("Sold out"));
    EXPECT_FALSE(reads("Yes"));
    EXPECT_FALSE(reads("No"));
    tapOn("OK");
    EXPECT_EQ(answers(), (Answers{"buy 7 0", "sell 8 1", "sold out 0 2"}));
    EXPECT_FALSE(reads("Please wait")) << "messages without a button do not wait";
}

TEST_F(AlertDialogTest, ADoubleTapAnswersOneQuestionOnly) {
    AlertDialog::askshow("Buy?", answer("buy"));
    AlertDialog::askshow("Buy more?", answer("more"));
    tapOn("Yes");
    // This tap comes without the pause and lands on the button of the question that has just moved
    // up. It must not answer that one.
    LayersFixture::tapOn("Yes");
    EXPECT_TRUE(reads("Buy more?"));
    EXPECT_EQ(answers(), Answers{"buy 0 0"});
    tapOn("Yes");
    EXPECT_EQ(answers(), Answers{"more 0 0"});
}

TEST_F(AlertDialogTest, NorDoesAThirdTapAnswerTheNextOne) {
    AlertDialog::askshow("Buy?", answer("buy"));
    AlertDialog::askshow("Buy more?", answer("more"));
    tapOn("Yes");
    // The taps come 250, 500 and 750 ms after the second question appeared. A single wait of 500
    // ms would let the last one through, so a tap that comes too early has to prolong the wait.
    for (int i = 0; i < 3; ++i) {
        pass(250);
        LayersFixture::tapOn("Yes");
    }
    EXPECT_EQ(answers(), Answers{"buy 0 0"});
}

TEST_F(AlertDialogTest, NeverAgainIsStoredForTheQuestionThatIsShown) {
    AlertDialog::askCheckShow("Spend 5 gold?", "ck1", answer("first"), 1);
    AlertDialog::askCheckShow("Spend 9 gold?", "ck2", answer("second"), 2);
    // The choice is stored at the tap and not with the answer, so a second tap takes it back. It
    // also stays when the answer is no.
    tapOn("Never again");
    EXPECT_FALSE(asked_["ck1"]);
    tapOn("Never again");
    EXPECT_TRUE(asked_["ck1"]);
    tapOn("Never again");
    tapOn("No");
    EXPECT_FALSE(asked_["ck1"]);
    EXPECT_TRUE(asked_["ck2"]);
    // Had the tick been carried over, this tap would remove it and store true.
    tapOn("Never again"); // the tick of the question before is gone
    EXPECT_FALSE(asked_["ck2"]);
    tapOn("Yes");
    EXPECT_EQ(answers(), (Answers{"first 1 1", "second 2 0"}));

    // The first question was switched off above, so it is not shown at all and its handler is
    // called at once with 0, as for a yes.
    AlertDialog::askCheckShow("Spend 5 gold?", "ck1", answer("third"), 3);
    EXPECT_FALSE(reads("Spend 5 gold?"));
    EXPECT_EQ(answers(), Answers{"third 3 0"});
}

TEST_F(AlertDialogTest, AMessageGivesWayToAnyOther) {
    AlertDialog::info("Logging in");
    // Messages do not queue: the newer one replaces the older, and a question replaces either at
    // once.
    AlertDialog::info("Loading");
    EXPECT_FALSE(reads("Logging in"));
    AlertDialog::askshow("Buy?", answer("buy"));
    EXPECT_FALSE(reads("Loading"));
    tapOn("Yes");
    EXPECT_EQ(answers(), Answers{"buy 0 0"});
    EXPECT_FALSE(reads("Buy?"));
}

TEST_F(AlertDialogTest, NoInputOfTheSystemFloatsAboveIt) {
    NativeText input;
    input.setPlace({300, 300, 200, 40});
    input.setText("what was typed");
    input.attach();
    AlertDialog::confirm("Really?");
    EXPECT_FALSE(reads("what was typed"));
    tapOn("OK");
    // The input is hidden for as long as the dialog stands, and has to come back with its text.
    EXPECT_TRUE(reads("what was typed"));
}

// As with the Back key of a phone.
TEST_F(AlertDialogTest, AQuestionWhileTheGameIsLoadingHidesNoInput) {
    // The layers are off the stage when the question is asked, and new ones take their place
    // before it is answered. If it still counted as open after the clear, inputs attached later
    // would stay hidden.
    StageLayers::rootLayout->removeFromParent();
    AlertDialog::askshow("Leave the game?");
    const Ref<StageLayers> loaded = make<StageLayers>(stage.get());
    StageLayers::clear();
    EXPECT_FALSE(reads("Leave the game?"));
    NativeText input;
    input.setPlace({300, 300, 200, 40});
    input.setText("what was typed");
    input.attach();
    EXPECT_TRUE(reads("what was typed"));
}

TEST_F(AlertDialogTest, NoMenuStaysAboveIt) {
    PopupMenu::show({{"Chat", 1}}, 400, 300, {});
    AlertDialog::confirm("The server closes");
    EXPECT_FALSE(PopupMenu::isShowing());
}

// As when the link is lost while somebody waits for an answer.
TEST_F(AlertDialogTest, ANoticeTakesNothingAwayButItself) {
    const int login = AlertDialog::info("Logging in");
    const int loading = AlertDialog::info("Loading");
    // Each notice has its own number. This one has already been replaced, so closing it must leave
    // its successor alone.
    AlertDialog::close(login);
    EXPECT_TRUE(reads("Loading"));
    AlertDialog::close(loading);
    EXPECT_FALSE(reads("Loading"));

    // A waiting text is set letter by letter in separate fields, so reads() can find it whole only
    // when it is a single letter.
    const int hunt = AlertDialog::waittingTxt("h");
    AlertDialog::confirm("The link is lost");
    const int late = AlertDialog::info("Saving");
    // None of these numbers belongs to the confirmation, whether the notice came before it or was
    // asked for while it stood.
    for (const int notice : {login, loading, hunt, late})
        AlertDialog::close(notice);
    EXPECT_TRUE(reads("The link is lost"));
    // Unlike an info message, a waiting text that is asked for under a dialog is kept and comes
    // into view after the answer.
    const int mask = AlertDialog::waittingTxt("m");
    tapOn("OK"); // the mask is behind it
    EXPECT_FALSE(reads("The link is lost"));
    EXPECT_TRUE(reads("m"));
    AlertDialog::close(mask);
    EXPECT_FALSE(reads("m"));
}

TEST_F(AlertDialogTest, NothingWaitsBeyondTheWayToTheStartScreen) {
    AlertDialog::askshow("Buy?", answer("buy"));
    AlertDialog::askshow("Sell?", answer("sell"));
    // Clearing the layers drops the open question and the queue alike, without calling their
    // handlers. Otherwise "Sell?" would turn up after "Welcome".
    StageLayers::clear();
    AlertDialog::confirm("Welcome");
    tapOn("OK");
    EXPECT_FALSE(reads("Sell?"));
    EXPECT_EQ(answers(), Answers{});
}

// As when the link is lost in the middle of a question: its answer leads to the start screen.
TEST_F(AlertDialogTest, QuestionsCanBeWithdrawnButNotWhatWantsToBeRead) {
    AlertDialog::askshow("Buy it?");
    AlertDialog::confirm("You have been banned");
    AlertDialog::askshow("Sell it?");
    // The open question goes, and so does the one that waits. The confirmation between them moves
    // up.
    AlertDialog::withdrawQuestions();
    EXPECT_TRUE(reads("You have been banned"));
    AlertDialog::confirm("The link is lost");
    // This time a confirmation is open and another waits. Neither is a question, so nothing may
    // change.
    AlertDialog::withdrawQuestions();
    EXPECT_TRUE(reads("You have been banned"));
    tapOn("OK");
    EXPECT_TRUE(reads("The link is lost"));
}

TEST_F(AlertDialogTest, AnAnswerMayLeadToTheStartScreenAndItsQuestions) {
    AlertDialog::askshow("Buy?", answer("buy"));
    AlertDialog::confirm("Link lost", {this, [] {
                                           // The layers are cleared from inside the answer, while
                                           // the dialog that called it is still closing. The
                                           // confirmation asked for right afterwards belongs to
                                           // the new state and must survive the rest of that
                                           // closing.
                                           StageLayers::clear();
                                           AlertDialog::confirm("New version");
                                       }});
    tapOn("Yes");
    EXPECT_TRUE(reads("Link lost"));
    tapOn("OK");
    EXPECT_TRUE(reads("New version"));
    tapOn("OK");
    EXPECT_FALSE(reads("New version"));
}

TEST_F(AlertDialogTest, WhatAnAnswerAsksWaitsItsTurn) {
    // A question raised by an answer goes to the end of the queue, so "Sell?" comes before
    // "More?".
    AlertDialog::askshow("Buy?", {this, [] { AlertDialog::askshow("More?"); }});
    AlertDialog::askshow("Sell?");
    tapOn("Yes");
    EXPECT_TRUE(reads("Sell?"));
    tapOn("Yes");
    EXPECT_TRUE(reads("More?"));
}

TEST_F(AlertDialogTest, AQuestionGoesAwayEvenWhenItsAnswerFails) {
    int errors = 0;
    Loop::setErrorHandler([&](const std::exception&) { ++errors; });
    // The exception ends up in the loop's error handler, and the window must still close, or it
    // would block the stage for good.
    AlertDialog::askshow("Buy?", {this, [] { throw std::runtime_error("sold out"); }});
    tapOn("Yes");
    EXPECT_FALSE(reads("Buy?"));
    EXPECT_EQ(errors, 1);
    // The handler refers to the local counter and must not outlive this test.
    Loop::setErrorHandler({});
}

TEST_F(AlertDialogTest, ALongQuestionCanBeReadToItsEnd) {
    std::string question;
    for (int i = 0; i < 60; ++i)
        question += "word ";
    AlertDialog::askshow(question);
    const TextField& text = *find(question);
    EXPECT_GT(text.lineCount(), 3);
    // Sixty times five characters make 300, so 299 is the index of the last one.
    const double end = text.charBounds(299).bottom();
    EXPECT_LE(end, text.ownBounds().bottom());
    // Both heights are measured on the stage, because the text and the button do not share a
    // coordinate system.
    EXPECT_LE(text.toStage({0, end}).y, find("Yes")->bounds(stage).y);
}

TEST_F(AlertDialogTest, ATextWithoutEndCanBeAnsweredToo) {
    // There is no space at which this could be broken. However far it runs, the button must still
    // be found and hit.
    const std::string endless(60'000, 'M');
    AlertDialog::confirm(endless, answer("text"));
    tapOn("OK");
    AlertDialog::askshow("Buy?", answer("label"), 0, endless);
    // The yes button carries the endless label here, so the no button is the one to be reached
    // beside it.
    tapOn("No");
    EXPECT_EQ(answers().size(), 2u);
}

TEST_F(AlertDialogTest, NothingBelowADialogTakesTaps) {
    const Ref<TappedGround> ground = addGround();
    tap({5, 5});
    EXPECT_EQ(ground->taps, 1);
    AlertDialog::askshow("Buy?");
    // The first tap is near the corner of the stage and the second in its middle, at half of 960
    // by 640. Neither may reach the ground, and a waiting text blocks it in the same way.
    tap({5, 5});
    tap({480, 320});
    AlertDialog::clearAll();
    const int notice = AlertDialog::waittingTxt("Please wait");
    tap({5, 5});
    EXPECT_EQ(ground->taps, 1);
    AlertDialog::close(notice);
    tap({5, 5});
    EXPECT_EQ(ground->taps, 2);

    AlertDialog::confirm("Sold");
    // The place is noted while the button exists, since after the answer there is nothing left to
    // find.
    const Point ok = find("OK")->toStage({1, 1});
    tapOn("OK");
    // A closed dialog goes on catching taps at the place of the button for a short time. Elsewhere
    // the ground is free at once, and after 500 ms it is free here too, so the count goes from 2
    // to 3 to 4.
    tap(ok); // twice, in impatience
    EXPECT_EQ(ground->taps, 2);
    tap({5, 5}); // a quick player is elsewhere already
    EXPECT_EQ(ground->taps, 3);
    pass(500);
    tap(ok);
    EXPECT_EQ(ground->taps, 4);
}

TEST_F(AlertDialogTest, ASecondTapIsCaughtWhereverTheWindowBegins) {
    // With the layout shifted, a place remembered in the layout's coordinates would be 88 off on
    // the stage, and the second tap would slip through. The answer also calls clearAll, which must
    // not end the catching.
    StageLayers::rootLayout->setPosition(-88, 0); // as on a wide phone
    const Ref<TappedGround> ground = addGround();
    AlertDialog::confirm("Link lost", {this, [] { AlertDialog::clearAll(); }});
    const Point ok = find("OK")->toStage({1, 1});
    tapOn("OK");
    tap(ok);
    EXPECT_EQ(ground->taps, 0);
}

TEST_F(AlertDialogTest, TheLettersOfAWaitingTextHop) {
    // A bold format is asked for first. The letters must set their own and not take over the last
    // one used.
    BaseTextField::getTextFormat(30, 0, true); // whatever was written last
    AlertDialog::waittingTxt("abc");
    EXPECT_FALSE(find("a")->defaultFormat().bold);
    // A letter is raised when its y is negative. The lookup can fail, because a shorter text has
    // no b or c.
    const auto raised = [&] {
        std::string letters;
        for (const char* letter : {"a", "b", "c"})
            if (find(letter) && find(letter)->y() < 0)
                letters += letter;
        return letters;
    };
    std::string seen;
    // Every three frames the hop moves on by one letter, and after the last it begins again with
    // the first.
    for (int i = 0; i < 5; ++i) {
        frames(3);
        seen += raised() + " ";
    }
    EXPECT_EQ(seen, "a b c a b ");

    // With one letter alone, the turn falls to it each time.
    AlertDialog::waittingTxt("a");
    frames(30);
    EXPECT_EQ(raised(), "a");
    AlertDialog::info("Done");
    EXPECT_FALSE(reads("a"));
}
