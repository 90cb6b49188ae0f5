/*
 * Lets server messages and taps meet in the camp and checks what is requested, what can be read
 * and which scene is in front. The info message opens the camp, started and stopped messages carry
 * the rounds along, and hearten messages answer the speech and the wine. tapPicture() finds a
 * button by its picture, so most taps need no fixed place. Both asked() and requests() empty what
 * they hand over, so a check sees just what is new.
 */
#include "core/config/SceneTypeIds.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/SceneBackground.h"
#include "game/config/OpcodeTable.h"
#include "game/features/camp/CampBattleController.h"
#include "game/features/camp/CampBattleMapView.h"
#include "game/features/camp/CampBattleMessageHandlers.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/display/TextField.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

struct Scene : SceneBackground {
    Scene(int sceneId, int layer) {
        id = sceneId;
        layerType = layer;
    }
};

// Ann has come into the camp from the city.
class CampBattleTest : public PackFixture {
protected:
    CampBattleTest() {
        views().stageLayers = layers;
        views().changeScene(city);
        // Id 1 and the name Ann are the ones that sayInfo() and sayFight() use, which makes those
        // entries the player's own.
        controllers().playerProps().playerBrief.roleId = {0, 1};
        controllers().playerProps().playerBrief.name = "Ann";
        sayInfo();
    }

    static void say(int opcode, const ByteWriter& body = {}) {
        GameServer::say<CampBattleMessageHandlers>(opcode, body);
    }
    static void sayInfo(int hearten = 0) {
        ByteWriter info;
        info.writeInt(90'000).writeByte(1).writeByte(1).writeInt(hearten);
        info.write(Long64(0, 1)).writeInt(1).writeUTF("Ann").writeInt(0);
        for (int i = 0; i < 6; ++i)
            info.writeInt(i);
        info.writeShort(1).writeShort(2).writeShort(0).writeShort(1).writeInt(30).writeUTF("Bob");
        say(OpcodeTable::GC_CAMP_BATTLE_INFO, info);
    }
    static void sayFight(int winner, int winnerStreak, int loser, int loserStreak) {
        // The ids are places in this list, so the first one stays empty.
        static const std::string NAMES[] = {"", "Ann", "Bob", "<b>Cai"};
        ByteWriter fight;
        // The log reads these as 12 coins, 13 more for ending a row, and 11 prestige for the
        // winner, and 22 coins and 21 prestige for the loser. As no two are alike, a swapped field
        // shows in the text.
        fight.writeShort(1).write(Long64(0, uint32_t(winner))).writeUTF(NAMES[winner]).writeShort(1);
        fight.writeInt(12).writeInt(13).writeInt(11).writeInt(winnerStreak);
        fight.write(Long64(0, uint32_t(loser))).writeUTF(NAMES[loser]).writeShort(2);
        say(OpcodeTable::GC_CAMP_FIGHT_LIST, fight.writeInt(22).writeInt(21).writeInt(loserStreak));
    }
    bool isInCity() const { return layers->currentScene() == city.get(); }
    void tapPicture(const std::string& name) { // of the interface
        const Ref<Picture> picture = ResourceStore::getImgData(name);
        // Goes through the scene in depth and takes the first bitmap with this very picture,
        // compared by reference. It is a std::function because it calls itself for nested sprites.
        const std::function<DisplayObject*(Sprite&)> search = [&](Sprite& in) -> DisplayObject* {
            for (const Ref<DisplayObject>& child : in.children()) {
                if (const Ref<Bitmap> bitmap = child.as<Bitmap>(); bitmap && bitmap->picture() == picture)
                    return child;
                if (const Ref<Sprite> sprite = child.as<Sprite>())
                    if (DisplayObject* found = search(*sprite))
                        return found;
            }
            return nullptr;
        };
        DisplayObject* found = search(*layers->currentScene());
        // ASSERT leaves just this method: the test itself goes on, without the tap.
        ASSERT_TRUE(found) << name;
        const Rect place = found->bounds();
        tap({place.x + place.width / 2, place.y + place.height / 2});
    }

    GameServer server;
    const Ref<Scene> city = make<Scene>(SceneTypeIds::CITY, SceneTypeIds::BOTTOM);
    const Ref<Scene> battle = make<Scene>(SceneTypeIds::BATTLE, SceneTypeIds::TOP);
};

} // namespace

TEST_F(CampBattleTest, EachButtonAsksForWhatItSays) {
    tapPicture("campboss_start");
    // The last number tells how the round came about: 0 for a single one, 1 for the first of a
    // row, 2 for the next one that the row starts by itself.
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_ENTER_CAMP, {0, 0}}}));
    say(OpcodeTable::GC_CAMP_STARTED);
    pass(500); // two quick taps would mean one
    tapPicture("campboss_stop");
    EXPECT_EQ(server.asked(), "1090()");
    say(OpcodeTable::GC_CAMP_STOPPED);
    EXPECT_EQ(server.asked(), "");

    tapOn("Fight on");
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_ENTER_CAMP, {0, 1}}}));
    say(OpcodeTable::GC_CAMP_STARTED);
    // With the row on, a stop is answered at once by a new request, without a tap; after the
    // single round it was not.
    say(OpcodeTable::GC_CAMP_STOPPED);
    EXPECT_EQ(server.requests(), (GameServer::Requests{{OpcodeTable::CG_ENTER_CAMP, {0, 2}}}));
    say(OpcodeTable::GC_CAMP_STARTED);
    pass(500);
    tapOn("Rest now");
    EXPECT_EQ(server.asked(), "1090()");
}

TEST_F(CampBattleTest, InspirationForGoldIsAskedForOnce) {
    tapPicture("campboss_experience");
    EXPECT_EQ(server.asked(), "1092(1)");
    tapPicture("campboss_ingot");
    EXPECT_EQ(server.asked(), "");
    tapOn("No");
    pass(500);
    tapPicture("campboss_ingot");
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "1092(2)");
    // At 100 the men are fully inspired, so even the speech, which needs no question, sends
    // nothing more.
    say(OpcodeTable::GC_CAMP_HEARTEN_VALUE, ByteWriter().writeShort(100));
    tapPicture("campboss_experience");
    EXPECT_EQ(server.asked(), "");
}

// The way out of the list lies on the way out of the camp.
TEST_F(CampBattleTest, TwoQuickTapsThatCloseTheListDoNotLeaveTheCamp) {
    tapPicture("campboss_battleList");
    EXPECT_TRUE(reads("The vanguard"));
    for (int i = 0; i < 2; ++i) {
        pass(150);
        tap({930, 30});
    }
    EXPECT_FALSE(reads("The vanguard"));
    EXPECT_EQ(server.asked(), "");
}

TEST_F(CampBattleTest, NoWineIsPaidForMenWhoAreInspiredAlready) {
    tapPicture("campboss_ingot");
    // The men reach 100 while the question is open. Yes has to look at the value again, or gold
    // would be paid for nothing.
    say(OpcodeTable::GC_CAMP_HEARTEN_VALUE, ByteWriter().writeShort(100));
    pass(500);
    tapOn("Yes");
    EXPECT_EQ(server.asked(), "");
}

TEST_F(CampBattleTest, WineThatDidNotWorkCanBeHadAgainAtOnce) {
    const auto offersWine = [this] {
        pass(500);
        tapPicture("campboss_ingot");
        return reads("Yes");
    };
    tapPicture("campboss_experience");
    // Speech and wine may wait for their answers side by side. A failure names neither, so the
    // first counts for the speech, which was asked for earlier, and the wine stays barred until
    // the second.
    EXPECT_TRUE(offersWine());
    tapOn("Yes");
    say(OpcodeTable::GC_CAMP_HEARTEN_FAIL);
    EXPECT_FALSE(offersWine()) << "that was the speech";
    say(OpcodeTable::GC_CAMP_HEARTEN_FAIL);
    EXPECT_TRUE(offersWine());
}

TEST_F(CampBattleTest, NewsFromTheServerDoNotBarTheWayBack) {
    sayInfo(20);
    views().changeScene(battle);
    // The camp already lies under the battle. This message must neither bring it to the front nor
    // leave a second one there, or a single tap on the close button would not reach the city.
    sayInfo(30);
    EXPECT_EQ(layers->currentScene(), battle.get());
    views().leaveScene(battle);
    tapPicture("component_close_btn_down");
    EXPECT_TRUE(isInCity());
    EXPECT_EQ(server.asked(), "1091()");
}

TEST_F(CampBattleTest, AnEndDuringAFightWaitsForItAndNotForTheNextOne) {
    views().changeScene(battle);
    say(OpcodeTable::GC_CAMP_BATTLE_CLOSE);
    EXPECT_EQ(layers->currentScene(), battle.get());
    views().leaveScene(battle);
    controllers().camp().exitCampIfPending();
    EXPECT_TRUE(isInCity());
    EXPECT_EQ(server.asked(), "1091()");

    views().changeScene(battle); // some other one
    // The player has left the camp by now. Were this end kept as pending, exitCampIfPending()
    // would lead him out of the camp that sayInfo() opens next.
    say(OpcodeTable::GC_CAMP_BATTLE_CLOSE);
    views().leaveScene(battle);
    sayInfo();
    controllers().camp().exitCampIfPending();
    EXPECT_FALSE(isInCity());
}

TEST_F(CampBattleTest, NothingOfItIsLeftForTheNextPlayer) {
    sayFight(2, 1, 3, 0);
    // Starts a row, so a stop would call for the next round. Unless the clearing ends it, the stop
    // that arrives late sends a request in the next player's name.
    tapOn("Fight on");
    say(OpcodeTable::GC_CAMP_STARTED);
    server.requests();
    StageLayers::clear();
    NotificationBus::clear();
    NotificationBus::endViews();
    views().changeScene(city);
    EXPECT_FALSE(controllers().camp().autoStart());
    say(OpcodeTable::GC_CAMP_STOPPED);
    say(OpcodeTable::GC_CAMP_BATTLE_CLOSE);
    EXPECT_TRUE(isInCity());
    EXPECT_EQ(server.asked(), "");
    sayInfo();
    EXPECT_TRUE(reads("Fight on"));
    EXPECT_FALSE(reads("Bob beat <b>Cai: 11 prestige, 12 coins"));
}

TEST_F(CampBattleTest, TheLogTellsEachFightAsItConcernsThePlayer) {
    // The columns are the winner, his row of victories, the loser and the row he loses. In the
    // expected texts a row of 1 goes unmentioned, while 2 and 3 are told. Consolation stands just
    // where Ann, id 1, has lost, though the message holds such numbers for Cai too.
    const std::tuple<int, int, int, int, std::string> cases[] = {
        {2, 1, 3, 0, "Bob beat <b>Cai: 11 prestige, 12 coins"},
        {1, 2, 3, 1, "Ann beat <b>Cai, 2 in a row: 11 prestige, 12 coins"},
        {2, 1, 1, 0, "Bob beat Ann: 11 prestige, 12 coins\nAnn is consoled: 21 prestige, 22 coins"},
        {2, 1, 1, 3,
         "Bob beat Ann: 11 prestige, 12 coins\nBob ended Ann's row of 3: 13 coins more\n"
         "Ann is consoled, after 3 victories: 21 prestige, 22 coins"},
    };
    for (const auto& [winner, streak, loser, ended, text] : cases) {
        sayFight(winner, streak, loser, ended);
        EXPECT_TRUE(reads(text)) << text;
    }
    say(OpcodeTable::GC_CAMP_SELF_FIGHT, ByteWriter().writeInt(5).writeInt(6));
    EXPECT_TRUE(reads("Nobody dared to fight Ann: 5 prestige"));
    // The filter keeps what concerns Ann: Bob against Cai goes, and her round without an opponent
    // stays.
    tapOn("My\nfights");
    EXPECT_FALSE(reads("Bob beat <b>Cai: 11 prestige, 12 coins"));
    EXPECT_TRUE(reads("Nobody dared to fight Ann: 5 prestige"));
}
