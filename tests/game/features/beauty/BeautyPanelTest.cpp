/*
 * Works the open window of the beauties as a player would, by taps and presses, while the replies
 * of the server are handed to the controller. What is checked is the text on the stage and the
 * requests sent. Time is moved by hand, so skills ripen and questions stay open exactly as long as
 * a test wants. The tests share the start made in the constructor, where Ann is selected, Bea
 * walks with the hero and Cho is still a stranger.
 */
#include "game/features/beauty/BeautyPanel.h"

#include "core/net/ServerClock.h"
#include "core/ui/core/Button.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/beauty/BeautyConstants.h"
#include "game/features/beauty/BeautyController.h"
#include "game/features/tutor/TutorTargets.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

using Constants = BeautyConstants;

// The player knows Ann and Bea; the window is open.
class BeautyPanelTest : public PackFixture {
protected:
    BeautyPanelTest() {
        views().stageLayers = layers;
        frames(); // the clock has begun
        beauties.receiveTemplateInfo({lady(1, "Ann"), lady(2, "Bea"), lady(3, "Cho")});
        // Forgets what the templates have caused, so that the check below sees the opening of the
        // window alone.
        server.requests();
        panel.show();
        beauties.receivePanelInfo({{1, Constants::STATE_RELAX}, {2, Constants::STATE_BE_WITH}}, {});
        // Ann is first in the list and therefore selected, which asks for her skill. The check
        // also empties the list of requests for the test that follows.
        EXPECT_EQ(server.asked(), "1304() 1306(1,0,0,0,9,0,0)"); // and what Ann can do
    }

    static BeautyRecord lady(int id, const std::string& name) {
        BeautyRecord beauty;
        beauty.beautyId = id;
        beauty.name = name;
        // High enough that no test here runs out of gifts.
        beauty.touchTimesMax = beauty.touchCountMax = 9;
        return beauty;
    }
    // The end is counted from the server's clock: 0 seconds means a skill that is over already, 5
    // one that ripens while the test runs. The beauty told of need not be the selected one.
    void tellSkill(int beautyId, int type, int secondsLeft, int skillId = 12) {
        BeautySkillRecord skill;
        skill.skillId = skillId;
        skill.skillType = type;
        skill.useCount = 3;
        skill.spreadCount = 1;
        skill.scaleCost = 10;
        skill.skillEndTime = ServerClock::getServerNowSec() + secondsLeft;
        beauties.receiveSkillInfo({beautyId, 1, 0, 10, {skill}});
    }
    static std::string op(int beautyId, int action, const std::string& pairs = "0,0") {
        return "1306(" + std::to_string(beautyId) + ",0,0,0," + std::to_string(action) + "," + pairs + ")";
    }

    BeautyController& beauties = controllers().beauty();
    BeautyPanel& panel = views().beautyAppoint();
    GameServer server;
};

// Belongs to the default skillId of tellSkill; a skill told with another id would need another
// text here.
const std::string SKILL_12 = "0,1,31,-117,0,2,49,50"; // as a pair of key and value

} // namespace

TEST_F(BeautyPanelTest, RainIsPaidForHerWhoseGardenWasTapped) {
    tellSkill(1, Constants::SKILLTYPE_GROW, 600);
    tapOn("Call the rain");
    tapOn("No");
    // Time for the question to go away, and for a request to show up if "No" had sent one.
    pass(500);
    EXPECT_EQ(server.asked(), "");
    tapOn("Call the rain");
    // The news is about Bea and skill 13. The open question must still pay for Ann and skill 12,
    // as it stood when the garden was tapped.
    tellSkill(2, Constants::SKILLTYPE_GROW, 600, 13); // meanwhile
    tapOn("Yes");
    EXPECT_EQ(server.asked(), op(1, Constants::SCALE_DOWNTIME, SKILL_12));
}

TEST_F(BeautyPanelTest, RainNeedsSomethingThatGrows) {
    // Nothing is left to be shortened, so the question does not even come up.
    tellSkill(1, Constants::SKILLTYPE_GROW, 0);
    tapOn("Call the rain");
    EXPECT_FALSE(reads("Yes"));
    tellSkill(1, Constants::SKILLTYPE_GROW, 5);
    pass(500);
    tapOn("Call the rain");
    EXPECT_TRUE(reads("Yes"));
    // The skill ends while the question is open, so "Yes" comes too late and must not pay.
    pass(5'500); // it is ripe
    // Drops what the ripening itself may have asked for, so that the check sees "Yes" alone.
    server.requests();
    tapOn("Yes");
    pass(500);
    EXPECT_EQ(server.asked(), "");
}

TEST_F(BeautyPanelTest, ASkillIsUsedOnceHoweverLongTheServerThinks) {
    tellSkill(1, Constants::SKILLTYPE_MAKE, 0);
    tapOn("Begin");
    // No answer comes in this second; the second tap must not send the skill again.
    pass(1000);
    tapOn("Begin");
    EXPECT_EQ(server.asked(), op(1, Constants::USE_SKILL, SKILL_12));
}

TEST_F(BeautyPanelTest, WhatHasGrownIsAskedForOnceAndOnlyWhileSomebodyLooks) {
    tellSkill(1, Constants::SKILLTYPE_GROW, 15);
    tapOn("00:15"); // there is nothing to be done
    EXPECT_EQ(server.asked(), "");
    // Half a second past the end, when the clock on the button has given way to the next step.
    pass(15'500);
    EXPECT_TRUE(reads("Water the garden"));
    // Long enough for a repeated question to show: there must be exactly one.
    pass(3'000);
    EXPECT_EQ(server.asked(), op(1, Constants::SHOW_SKILL));
    tellSkill(1, Constants::SKILLTYPE_GROW, 5);
    panel.close();
    // The 5 seconds run out behind a closed window, and nobody asks for the result.
    pass(10'000);
    EXPECT_EQ(server.asked(), "");
}

TEST_F(BeautyPanelTest, WhatSheMayDoIsOfferedToWhoeverTouchesHer) {
    EXPECT_FALSE(reads("Walk"));
    // The place of the button that changes her state: x = 265, y = 140.
    const auto tapState = [this] { tap({18 + 214 + 33, 98 + 9 + 33}); }; // in the first row
    tapState();                                                          // only touches the row
    EXPECT_EQ(server.asked(), op(1, Constants::SHOW_SKILL));
    pass(500);
    tapState();
    EXPECT_EQ(server.asked(), op(1, Constants::BE_WITH));
    beauties.receiveOpResult(1, Constants::BE_WITH);
    server.requests();
    // The touch on her name selects the row already, so the next tap on the button counts at once.
    tapOn("Ann");
    server.requests();
    tapState();
    // She walks with the hero now, and the same button sends her to relax.
    EXPECT_EQ(server.asked(), op(1, Constants::RELAX));

    // A stranger may have been touched before her answer to the invitation came.
    const auto tapStranger = [this] { tap({18 + 214 + 33, 98 + 180 + 9 + 33}); };
    // Selects Cho while she has no state, so there is nothing yet that the button could ask for.
    tapStranger();
    pass(500);
    beauties.receivePanelInfo({{3, Constants::STATE_RELAX}}, {});
    server.requests();
    // Her state came after she was selected; one tap has to do, without selecting her again.
    tapStranger();
    EXPECT_EQ(server.asked(), op(3, Constants::BE_WITH));
}

TEST_F(BeautyPanelTest, FlowersBringMoreEachTime) {
    // The first gift brings the full gain and later ones less. Coins with a gain of 5 give 5, then
    // 3, so two gifts make 8. Properties give a fifth from the second gift on: 10% after three
    // gifts is 10 + 2 + 2 = 14%, and the next brings 2%.
    const struct {
        int reward, gain, gifts;
        const char *value, *next;
    } CASES[] = {
        {Constants::TYPE_COIN, 5, 0, "0", "5"},     {Constants::TYPE_COIN, 5, 1, "5", "3"},
        {Constants::TYPE_TILI, 5, 2, "8", "3"},     {Constants::TYPE_PROP, 7, 0, "0", "7%"},
        {Constants::TYPE_PROP, 10, 3, "14%", "2%"}, {Constants::TYPE_PROP, 7, 2, "8.4%", "1.4000000000000001%"}};
    for (const auto& gift : CASES) {
        BeautyRecord she = lady(1, "Ann");
        she.rewardType = gift.reward;
        she.touchGain = gift.gain;
        she.propList = {{GamePropertyKeys::CRIT, std::to_string(gift.gain) + "%"}};
        beauties.receiveTemplateInfo({she});
        beauties.receivePanelInfo({{1, Constants::STATE_RELAX, gift.gifts, 0}}, {});
        const Ref<DisplayObject> button = TutorTargets::find(TutorTargets::BEAUTY_TOUCH);
        const Rect place = button->bounds();
        // The numbers are read while the finger is still down; it is lifted at the end of each
        // round, so that the next press begins afresh.
        press({place.x + 20, place.y + 20});
        pass(400);
        EXPECT_TRUE(reads(gift.value)) << gift.reward << " after " << gift.gifts;
        EXPECT_TRUE(reads(gift.next)) << gift.reward << " after " << gift.gifts;
        release({place.x + 20, place.y + 20});
    }
}

TEST_F(BeautyPanelTest, AStrangerShowsNoSkillOfAnother) {
    tellSkill(1, Constants::SKILLTYPE_MAKE, 0);
    EXPECT_TRUE(reads("Begin"));
    // Bea is not selected: her skill is kept, but must not replace Ann's on the stage.
    tellSkill(2, Constants::SKILLTYPE_TRIP, 0); // nobody looks at her
    EXPECT_TRUE(reads("Begin"));
    tapOn("Cho");
    EXPECT_FALSE(reads("Begin"));
    // Being selected is not enough, as Cho has no state.
    tellSkill(3, Constants::SKILLTYPE_MAKE, 0); // she has not come along
    EXPECT_FALSE(reads("Begin"));
    tapOn("Bea");
    // The skill told earlier, while Ann was selected, appears without being told again.
    EXPECT_TRUE(reads("Set out"));
    // An empty list takes the place of the old skill, while the level still changes.
    beauties.receiveSkillInfo({2, 4, 0, 10, {}}); // she can do nothing after all
    EXPECT_TRUE(reads("Level 4"));
    EXPECT_FALSE(reads("Set out"));
}
