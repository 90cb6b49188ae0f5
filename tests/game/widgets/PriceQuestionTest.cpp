/*
 * Tests that a price is paid once, and for what the player agreed to. PriceQuestion::ask opens a
 * question that belongs to a row in a window and pays after a Yes; PriceQuestion::pay pays without
 * asking, but holds back a repeated payment until the server has answered. Payments do not reach a
 * server: their callbacks append to paid, so its text shows what was paid, how often and in which
 * order. Time is moved with pass(), and many cases differ just in how much of it goes by between
 * two taps.
 */
#include "game/widgets/PriceQuestion.h"

#include "core/Host.h"
#include "core/config/SceneTypeIds.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/BasePanel.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/notices/SystemNoticeController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class PriceQuestionTest : public LayersFixture {
protected:
    PriceQuestionTest() {
        window->panelId = 1;
        window->add(row);
        window->show();
    }
    // The name is copied into the callback, which runs long after this call has returned.
    void ask(const std::string& what) {
        PriceQuestion::ask(*row, what + "?", {this, [this, what] { paid += what; }});
    }
    void answer(const std::string& button) {
        pass(500);
        tapOn(button);
    }

    // Each call makes the offer from the price of that moment. The sum is copied, so paid shows
    // the price that was offered even if price has changed since.
    Offer shield() {
        if (price == 0)
            return Offer::none("Sold out");
        return {.question = "Shield for " + std::to_string(price) + "?",
                .pay = {this, [this, sum = price] { paid += std::to_string(sum) + " "; }}};
    }
    Offer throwOfDarts() {
        return {.pay = {this, [this] { paid += "dart "; }}, .subject = {1}};
    }
    // The subject is the same as for the darts, so the two offers differ by their callbacks alone.
    Offer freeLesson() {
        return {.pay = {this, [this] { paid += "lesson "; }}, .subject = {1}};
    }

    // The server takes a price.
    static void pay() {
        const int left = controllers().playerProps().playerPropMap[GamePropertyKeys::COIN].toInt() + 90;
        controllers().playerProps().updateIntProps(GamePropertyKeys::PLAYER, {},
                                                   {{GamePropertyKeys::COIN, std::to_string(left)}});
    }

    const Ref<BasePanel> window = make<BasePanel>();
    const Ref<Sprite> row = make<Sprite>();
    int price = 5;
    std::string paid;

private:
    // The buttons stand 100 apart, so that a tap on one does not reach its neighbour.
    const Resources resources_{
        "<alertui.yesBtn y='50'/> <alertui.noBtn y='150'/> <alertui.cancelBtn y='250'/> <NoticeTip.text w='300'/>",
        "<alertyes text='Yes'/> <alertno text='No'/> <alertConfirm text='OK'/> <NoticeTip>{0}</NoticeTip>"};
};

} // namespace

TEST_F(PriceQuestionTest, OnlyAYesPaysAndForWhatWasTapped) {
    ask("Sword");
    answer("No");
    EXPECT_EQ(paid, "");
    ask("Sword");
    // The question has to outlive the row it was asked from, because the window itself is still
    // open.
    row->removeFromParent(); // the list is filled anew
    answer("Yes");
    EXPECT_EQ(paid, "Sword");
    EXPECT_FALSE(reads("Sword?"));
}

TEST_F(PriceQuestionTest, OnlyTheNewestCounts) {
    // In the second round another dialog is open first and both questions have to wait behind it.
    // The older one must be gone either way, and must not turn up after the newer one is answered.
    for (const bool waits : {false, true}) {
        if (waits)
            AlertDialog::confirm("Read this");
        ask("Sword");
        ask("Shield");
        if (waits)
            answer("OK");
        answer("Yes");
        EXPECT_EQ(std::exchange(paid, ""), "Shield");
        EXPECT_FALSE(reads("Sword?"));
    }
}

TEST_F(PriceQuestionTest, GoesWithItsWindow) {
    ask("Sword");
    window->hide();
    pass(100);
    EXPECT_FALSE(reads("Sword?"));
    // Opening the window again must not bring the question back: the player would be asked about
    // something tapped long ago.
    window->show();
    pass(100);
    EXPECT_FALSE(reads("Sword?"));
    EXPECT_EQ(paid, "");
}

TEST_F(PriceQuestionTest, DoesNotHideTheBattleThatComes) {
    // The first scene shows that it takes the change to BATTLE, and not just time, to close the
    // question.
    views().curSceneType = SceneTypeIds::ARENA;
    ask("Sword");
    pass(100);
    EXPECT_TRUE(reads("Sword?"));
    views().curSceneType = SceneTypeIds::BATTLE;
    pass(100);
    EXPECT_FALSE(reads("Sword?"));
    EXPECT_EQ(paid, "");
}

TEST_F(PriceQuestionTest, WhatHasChangedMeanwhileIsAskedAnewOrNotPaid) {
    // The offer is passed as a function and made anew at the Yes. The player agreed to 5 but it is
    // 7 by then, so the new price is asked; at 0 there is no offer left, and its reason is shown
    // instead.
    PriceQuestion::ask(*row, {this, [this] { return shield(); }});
    price = 7;
    answer("Yes");
    EXPECT_EQ(paid, "");
    EXPECT_TRUE(reads("Shield for 7?"));
    price = 0;
    answer("Yes");
    EXPECT_EQ(paid, "");
    EXPECT_TRUE(reads("Sold out"));
}

TEST_F(PriceQuestionTest, WhoeverWantsNoMoreQuestionsStillReadsAPriceThatHasChangedMeanwhile) {
    // The host asks the settings through this hook whether a question is still wanted.
    Host::instance().getCheckOption = &GameSettingsData::isConfirmOn;
    GameSettingsData::setConfirm(LocalSettingKeys::ADDPHY, true);
    PriceQuestion::ask(*row, {this, [this] {
                                  Offer offer = shield();
                                  offer.neverAskKey = LocalSettingKeys::ADDPHY;
                                  return offer;
                              }});
    GameSettingsData::setConfirm(LocalSettingKeys::ADDPHY, false); // ticked in the question
    // With the question switched off, a Yes might go straight to the payment. A price the player
    // has not seen must still be shown once, and the second Yes pays 7.
    price = 7;
    answer("Yes");
    EXPECT_EQ(paid, "");
    EXPECT_TRUE(reads("Shield for 7?"));
    answer("Yes");
    EXPECT_EQ(paid, "7 ");
    // The setting and the hook are shared with other tests and must be put back.
    GameSettingsData::setConfirm(LocalSettingKeys::ADDPHY, true);
    Host::instance().getCheckOption = nullptr;
}

TEST_F(PriceQuestionTest, IsPaidOnceUntilTheServerHasAnswered) {
    // The first case brings no answer, so the second dart is held back. A changed amount of coins,
    // a notice of either type or six seconds without any answer lets it through.
    const std::pair<Callback<void()>, std::string> CASES[] = {
        {nullptr, "dart "},
        {&pay, "dart dart "},
        {[] { controllers().common().showSystemTip("Your bag is full", 4); }, "dart dart "},
        {[] { controllers().common().showSystemTip("You have no darts left", 5); }, "dart dart "},
        {[this] { pass(6'000); }, "dart dart "},
    };
    for (const auto& [answered, expected] : CASES) {
        // Long enough for whatever the round before left waiting to lapse.
        pass(10'000);
        PriceQuestion::pay(throwOfDarts());
        pass(500);
        answered();
        PriceQuestion::pay(throwOfDarts());
        EXPECT_EQ(std::exchange(paid, ""), expected);
    }
}

// Taps 250 apart count as one burst, even though the offer differs each time. The price rises with
// held-back taps too, from 5 to 9 after four of them, so the tap after the pause pays 9.
TEST_F(PriceQuestionTest, HastyTapsPayOnceHoweverManyTheyAre) {
    struct Target : Sprite, IClickable {
        Callback<void()> clicked;
        void onClick() override { clicked(); }
    };
    const Ref<Target> target = make<Target>();
    // Without something drawn there would be nothing for the tap to hit.
    target->drawing().fill(0).rect({0, 0, 100, 100});
    target->clicked = [this] {
        PriceQuestion::pay(shield());
        ++price; // the server has answered at once
    };
    StageLayers::prompt().add(target);
    pass(10'000);
    for (int i = 0; i < 4; ++i) {
        tap({50, 50});
        pass(250);
    }
    EXPECT_EQ(paid, "5 ");
    pass(500);
    tap({50, 50});
    EXPECT_EQ(paid, "5 9 ");
}

TEST_F(PriceQuestionTest, OnePriceThatIsTakenAnswersOnePayment) {
    // The callback is the same for all goods here, so it is the subject that tells them apart.
    const auto buy = [this](const char* what, bool costsMoney = true) {
        PriceQuestion::pay(
            {.pay = {this, [this, what] { paid += what; }}, .subject = {what}, .costsMoney = costsMoney});
        pass(500);
    };
    buy("tea ");
    buy("rice ");
    // Answers are matched to payments in the order they were made. This one frees the tea, so rice
    // is still held back and tea is paid again.
    pay(); // for the tea
    buy("rice ");
    buy("tea ");
    EXPECT_EQ(std::exchange(paid, ""), "tea rice tea ");
    pay();
    pass(400); // the rice was tapped in vain, and the answer has come just now
    buy("rice ");
    EXPECT_EQ(std::exchange(paid, ""), "rice ");

    pass(10'000);
    buy("lesson ", false);
    buy("rice ");
    // The lesson was first but costs nothing, so the price taken must belong to the rice.
    pay();
    buy("rice ");
    EXPECT_EQ(std::exchange(paid, ""), "lesson rice rice ") << "no price is taken for a lesson";

    pass(10'000);
    buy("rice ");
    buy("lesson ", false);
    pay();
    buy("lesson ", false);
    EXPECT_EQ(paid, "rice lesson ") << "the lesson is still to come";
}

// On a slow line the player taps again, and once more in the moment in which the answer comes.
TEST_F(PriceQuestionTest, WhoeverGrowsImpatientPaysOnceAndWhoeverBuysSteadilyEachTime) {
    // Both pay at 0, get the answer at 900 and tap at 1000. The impatient one has also tapped in
    // vain at 500, so the tap so soon after the answer is taken for another try at the same
    // purchase and not for a new one.
    for (const auto& [isImpatient, expected] : {std::pair(true, "dart "), {false, "dart dart "}}) {
        pass(10'000);
        PriceQuestion::pay(throwOfDarts());
        pass(500);
        if (isImpatient)
            PriceQuestion::pay(throwOfDarts());
        pass(400);
        pay();
        pass(100);
        PriceQuestion::pay(throwOfDarts());
        EXPECT_EQ(std::exchange(paid, ""), expected);
    }
}

TEST_F(PriceQuestionTest, ARefusalIsForTheFirstThatCostsMoneyAndForAllBeforeIt) {
    const auto practise = [this] {
        PriceQuestion::pay({.pay = {this, [this] { paid += "practice "; }}, .costsMoney = false});
        pass(500);
    };
    practise();
    PriceQuestion::pay(throwOfDarts());
    // The practice before the darts is freed as well; otherwise the last practice would be missing
    // from the expected text.
    PriceQuestion::onRefusal();
    pass(500);
    PriceQuestion::pay(throwOfDarts());
    practise();
    EXPECT_EQ(paid, "practice dart dart practice ");
}

// The darts are still unanswered when the lesson is paid. An equal subject does not make them the
// same purchase.
TEST_F(PriceQuestionTest, APaymentHoldsUpNoOtherKind) {
    PriceQuestion::pay(throwOfDarts());
    pass(500);
    PriceQuestion::pay(freeLesson());
    EXPECT_EQ(paid, "dart lesson ");
}
