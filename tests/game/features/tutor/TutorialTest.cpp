/*
 * Runs guides from a small script over a ground and a button that count their taps. startTutor()
 * shows a step, TUTOR_STEP notifications move it on or end it, and TutorTargets tells the guide
 * which button to point at. The tests check which messages count, which taps get through, and when
 * the guide hides, returns or gives way. The script sits in ResourceStore, outside the fixture, so
 * it is set before a guide starts and emptied afterwards.
 */
#include "core/config/NotificationIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/FunctionRightIds.h"
#include "game/features/formation/ArrayTalentController.h"
#include "game/features/formation/DeployPetHead.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/hud/MainToolBar.h"
#include "game/features/scene/FunctionRightsController.h"
#include "game/features/tutor/TutorConstants.h"
#include "game/features/tutor/TutorDragDemo.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/features/tutor/TutorialController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/PackFixture.h"

namespace {

using Tutor = TutorConstants;

// Guides whose steps only say their number, over a ground that counts taps. They point at one button.
class TutorialTest : public PackFixture {
protected:
    // Builds three steps for each of five guides. TASK2_UNDONE alone gets a lightRect, which is
    // why the tests about blocked taps use that guide.
    TutorialTest() {
        views().stageLayers = layers;
        std::string script = "<tutor>";
        for (const int id :
             {Tutor::TASK2_UNDONE, Tutor::UPGRADE, Tutor::UPGRADE_LIST, Tutor::DEPLOY, Tutor::TASK2_DONE}) {
            script += "<quest id='" + std::to_string(id) + "'>";
            for (const char* step : {"step 0", "step 1", "step 2"})
                script += "<step><phone><lightText text='" + std::string(step) + "'/>" +
                          (id == Tutor::TASK2_UNDONE ? "<lightRect/>" : "") + "</phone></step>";
            script += "</quest>";
        }
        ResourceStore::tutorRes = Xml::parse(script + "</tutor>");
        ground->add(button);
        button->setPosition(300, 300);
        // The button owns both offers, so they lapse together with it.
        TutorTargets::offer(TutorTargets::QUEST_TRACK, {button.get(), [this] { return button.get(); }});
        TutorTargets::offer(TutorTargets::NPC_OPTION, {button.get(), [this] { return button.get(); }});
        button->clickCallBack = {button.get(), [this] { ++buttonTaps; }};
    }
    ~TutorialTest() override { ResourceStore::tutorRes = Xml(); }

    // Sends one step message. An empty body and type name no guide, which some guides accept as
    // meant for them and others do not.
    static void tell(const Value& body = {}, const Value& type = {}, const Value::List& args = {}) {
        NotificationBus::sendNotification(NotificationIds::TUTOR_STEP, body, type, args);
    }
    void tapGround() { tap({700, 500}); }
    TutorialController& tutor = controllers().tutor();
    const Ref<TappedGround> ground = addGround();
    const Ref<Button> button = make<Button>("Here");
    int buttonTaps = 0;
};

} // namespace

TEST_F(TutorialTest, MovesOnWithWhatIsMeantForIt) {
    struct Case {
        int guide;
        Value body, type;
        Value::List args;
        const char* shown; // afterwards; none when the guide has ended
    };
    // The interesting pairs differ in one value. TASK2_DONE moves on with an empty message, while
    // UPGRADE_LIST wants its own id as body. After AUTO_FINDWAY, "npcgroup" moves TASK2_DONE by
    // one step and its absence by two, but UPGRADE stays where it is in both cases.
    const Case cases[] = {
        {Tutor::TASK2_DONE, {}, {}, {}, "step 1"},
        {Tutor::TASK2_DONE, Tutor::TASK2_DONE, 0, {}, "step 1"},
        {Tutor::TASK2_DONE, Tutor::BEAUTY, {}, {}, "step 0"}, // another guide's
        {Tutor::TASK2_DONE, {}, 2, {}, ""},                   // the player is somewhere else
        {Tutor::UPGRADE, {}, 2, {}, "step 0"},                // but may look around in the forge
        {Tutor::TASK2_DONE, {}, {}, {Tutor::TASK2_DONE, 0}, "step 0"},
        {Tutor::TASK2_DONE, {}, {}, {Tutor::AUTO_FINDWAY, 0, "npcgroup"}, "step 1"}, // where somebody is to be chosen
        {Tutor::TASK2_DONE, {}, {}, {Tutor::AUTO_FINDWAY, 0}, "step 2"},             // he talks already
        {Tutor::UPGRADE, {}, {}, {Tutor::AUTO_FINDWAY, 0, "npcgroup"}, "step 0"},
        {Tutor::UPGRADE, {}, {}, {Tutor::AUTO_FINDWAY, 0}, "step 0"}, // somebody speaks up by himself
        {Tutor::UPGRADE_LIST, {}, {}, {}, "step 0"},
        {Tutor::UPGRADE_LIST, Tutor::UPGRADE_LIST, {}, {}, "step 1"},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(std::to_string(&each - cases));
        // A guide runs once for a player, and the table uses the same guide repeatedly. Without
        // clear() the later cases would start nothing.
        tutor.clear();
        tutor.startTutor(each.guide);
        EXPECT_TRUE(tutor.isTutoring());
        tell(each.body, each.type, each.args);
        // An empty caption stands for a guide that has ended.
        EXPECT_EQ(tutor.isTutoring(), *each.shown != 0);
        EXPECT_TRUE(!*each.shown || reads(each.shown));
    }
}

TEST_F(TutorialTest, LetsTouchOnlyWhatItPointsAt) {
    tutor.startTutor(Tutor::TASK2_UNDONE);
    EXPECT_TRUE(reads("step 0"));
    // This tap lands beside the button and must be swallowed, while 310, 310 lies on the button at
    // 300, 300 and must reach it.
    tapGround();
    EXPECT_EQ(ground->taps, 0);
    tap({310, 310});
    EXPECT_EQ(buttonTaps, 1);

    const auto skip = [this] { tap({330, 600}); };
    skip();
    EXPECT_FALSE(tutor.isTutoring());
    // Once the guide is skipped, the same tap on the ground counts again.
    tapGround();
    EXPECT_EQ(ground->taps, 1);
}

TEST_F(TutorialTest, AnImpatientFingerDoesNotSkip) {
    const Point skip{330, 600};
    // The place for skipping is tapped just before the guide starts and again a second later. The
    // second tap must not end the guide, although a first tap there does so in the test above.
    tap(skip);
    tutor.startTutor(Tutor::TASK2_UNDONE);
    pass(1000);
    tap(skip);
    EXPECT_TRUE(tutor.isTutoring());
}

TEST_F(TutorialTest, NeverKeepsThePlayerFromAnythingWhenItCannotPointAtSomething) {
    tutor.startTutor(Tutor::TASK2_UNDONE);
    // The lit spot has to move along with its target, or the tap at the new place would be
    // swallowed.
    button->setPosition(500, 200); // it is followed
    pass(100);
    tap({510, 210});
    EXPECT_EQ(buttonTaps, 1);

    // With its target hidden the guide takes its words away and lets taps through; it returns when
    // the button does.
    button->setVisible(false);
    pass(100);
    EXPECT_FALSE(reads("step 0"));
    tapGround();
    EXPECT_EQ(ground->taps, 1);
    button->setVisible(true);
    pass(100);
    EXPECT_TRUE(reads("step 0"));

    struct Lid : Sprite, IMouseBlocker {};
    const auto lid = make<Lid>();
    // The lid covers 450 to 650 across and 150 to 350 down, and so the button at 500, 200. The
    // ground tap at 700, 500 lies outside it, so it shows whether the guide has let go.
    lid->drawing().fill(0).rect({450, 150, 200, 200});
    StageLayers::panel().add(lid);
    pass(100);
    EXPECT_FALSE(reads("step 0"));
    tapGround();
    EXPECT_EQ(ground->taps, 2);
}

TEST_F(TutorialTest, SaysWhatIsLongOnSeveralLines) {
    const std::string text =
        "A language with long words says it a little less briefly than this one, and is read to its end";
    // Replaces the fixture's script, so no other guide can be started in this test.
    ResourceStore::tutorRes =
        Xml::parse("<tutor><quest id='" + std::to_string(Tutor::TASK2_DONE) + "'><step><phone><lightText text='" +
                   text + "'/></phone></step></quest></tutor>");
    tutor.startTutor(Tutor::TASK2_DONE);
    ASSERT_TRUE(reads(text));
    EXPECT_GT(find(text)->lineCount(), 1);
    EXPECT_LT(find(text)->bounds().right(), StageLayers::WIN_WIDTH);
}

TEST_F(TutorialTest, LeavesQuestionsToBeAnswered) {
    int answers = 0;
    // The question is open before the guide starts. Its Yes is not what the guide points at, yet
    // the tap has to get through, or the player could neither answer nor go on.
    AlertDialog::askshow("Shall I?", {button.get(), [&] { ++answers; }}, 0, "Yes", "No");
    tutor.startTutor(Tutor::TASK2_UNDONE);
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(answers, 1);
}

TEST_F(TutorialTest, IsAwayDuringABattleAndComesBack) {
    tutor.startTutor(Tutor::TASK2_UNDONE);
    NotificationBus::sendNotification(NotificationIds::TUTOR_PAUSE);
    pass(100);
    EXPECT_FALSE(reads("step 0"));
    // A message for another guide that arrives during the pause must neither move this one on nor
    // keep it from coming back at the same step.
    tell(Tutor::BEAUTY); // not for this one
    NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE);
    EXPECT_TRUE(reads("step 0"));
}

TEST_F(TutorialTest, GoesOnWhenThereIsNothingToDrag) {
    // A place to drag to is offered, but no DEPLOY_HEAD, so the first two steps pass by themselves
    // and the third one stays.
    TutorTargets::offer(TutorTargets::DEPLOY_PLACE, {button.get(), [this] { return button.get(); }});
    tutor.startTutor(Tutor::DEPLOY); // two steps want to show how a general is dragged, but there is none
    pass(300);
    EXPECT_TRUE(reads("step 2"));
}

TEST_F(TutorialTest, DragsNobodyToAPositionThatTheWindowDoesNotShow) {
    const auto general = make<PetInfoRecord>();
    general->petId = Long64(0, 1);
    const auto head = make<DeployPetHead>();
    head->setData(general);
    TutorTargets::offer(TutorTargets::DEPLOY_HEAD, {head.get(), [&](int i) { return i ? nullptr : head.get(); }});
    TutorTargets::offer(TutorTargets::DEPLOY_PLACE, {button.get(), [&](int i) { return i ? nullptr : button.get(); }});
    const auto formation = make<ArrayRecord>();
    // The formation's one member stands at position 9, while DEPLOY_PLACE answers for index 0
    // alone. The demo finds no place to drag to and has to report its end, exactly once, instead
    // of waiting for it.
    formation->members = {{Long64(), 9}};
    controllers().arrayTalent().onArrayList({formation});
    const auto demo = make<TutorDragDemo>();
    int ends = 0;
    demo->done = {demo.get(), [&] { ++ends; }};
    demo->start({{TutorTargets::DEPLOY_HEAD}, {TutorTargets::DEPLOY_PLACE}, true});
    pass(6'000);
    EXPECT_EQ(ends, 1);
}

TEST_F(TutorialTest, RunsAGuideOnceForEachPlayer) {
    tutor.startTutor(Tutor::UPGRADE);
    tutor.stopTutor();
    // The second start does nothing, although curTutorId() still names the guide after
    // stopTutor(). Clearing the bus resets both, so the next player sees the guide from its first
    // step.
    tutor.startTutor(Tutor::UPGRADE);
    EXPECT_FALSE(tutor.isTutoring());
    EXPECT_EQ(tutor.curTutorId(), Tutor::UPGRADE);
    NotificationBus::clear(); // back at the start screen
    EXPECT_EQ(tutor.curTutorId(), 0);
    tutor.startTutor(Tutor::UPGRADE);
    EXPECT_TRUE(reads("step 0"));
}

// The link is lost while a button is on its way.
TEST_F(TutorialTest, GivesBackAllButtonsWhenANewFeatureIsInterrupted) {
    MainHudView& hud = views().mainHud();
    hud.show();
    const Button* forge = hud.toolBar().getToolButton(FunctionRightIds::STRENTHEN);
    FunctionRightsController& rights = controllers().right();
    // Two features open together, so one is still waiting while the first button flies. Meanwhile
    // the real button is hidden and taps on the ground are swallowed.
    rights.openRight(FunctionRightIds::STRENTHEN);
    rights.openRight(FunctionRightIds::ARRAY);
    EXPECT_TRUE(tutor.flyInPending);
    pass(1000);
    EXPECT_FALSE(forge->visible());
    tapGround();
    EXPECT_EQ(ground->taps, 0);

    // clear() has to undo all of this at once: show the button, drop what is pending and let taps
    // through again.
    tutor.clear();
    EXPECT_TRUE(forge->visible());
    EXPECT_FALSE(tutor.flyInPending);
    tapGround();
    EXPECT_EQ(ground->taps, 1);

    // A feature without a button must not hold up the next one in the queue.
    rights.openRight(FunctionRightIds::HIRE_PET); // has no button
    rights.openRight(FunctionRightIds::TALENT);
    pass(8000);
    EXPECT_FALSE(tutor.flyInPending);
    // The fixture's script has no steps for PARTNER, so this guide is noted as the current one but
    // holds back no tap.
    EXPECT_EQ(tutor.curTutorId(), Tutor::PARTNER);
    EXPECT_TRUE(hud.toolBar().getToolButton(FunctionRightIds::TALENT)->visible());
    tapGround();
    EXPECT_EQ(ground->taps, 2);
}
