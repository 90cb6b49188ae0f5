/*
 * Drives quests from the server's messages to the talk window, the tracker on the HUD and the
 * walking hero. Quest lists go into the quest handlers and talks into the scene handlers, and the
 * tests compare the requests sent back, the panels that are open and the state of the controller.
 * The fixture puts a player of level 10 into the hall, where person 7 stands, while 8 is in the
 * inn. The tables and the expected requests build on these numbers.
 */
#include "core/res/SkinResources.h"
#include "core/ui/core/PanelLayer.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/features/quest/NpcDialogPanel.h"
#include "game/features/quest/NpcDialogWindow.h"
#include "game/features/quest/QuestConstants.h"
#include "game/features/quest/QuestController.h"
#include "game/features/quest/QuestMessageHandlers.h"
#include "game/features/quest/QuestTrackBar.h"
#include "game/features/scene/SceneMessageHandlers.h"
#include "tests/game/features/scene/SceneFixture.h"

namespace {

using Constants = QuestConstants;

// What the server says of a quest. Person 7 stands in the hall, 8 in the inn.
struct Told {
    // The tables below fill this by position: {4, 2, 1, true, 7, 8} is quest 4 of kind 2 and level
    // 1, accomplished, given by 7 and handed in to 8. A bare {1} is a main quest of level 1 with
    // person 7 at both ends.
    int id;
    int kind = Constants::ZHUXIAN;
    int level = 1;
    bool isAccomplished = false;
    int giver = 7, taker = 7;
};

// A player of level 10 in the hall of his city.
class QuestTest : public SceneFixture {
protected:
    QuestTest() {
        // Members are set up before this body runs, so the layouts and texts in resources exist by
        // the time the HUD is built. The pictures have to be added before it is shown.
        Resources::addPicture("questTrack_up", 80, 80);
        Resources::addPicture("main_questPanelUp", 40, 40);
        Resources::addPicture("component_btn_up7", 330, 48);
        SkinResources::init();
        controllers().playerProps().playerPropMap[GamePropertyKeys::LEVEL] = 10;
        quests.clear();
        views().mainHud().show();
        arrive();
        // Arriving makes requests of its own. They are dropped here, so each test starts with an
        // empty record.
        asked();
    }
    ~QuestTest() override { quests.clear(); }

    // Writes one quest as the lists carry it, with three ways in it: to the giver, to the taker
    // and to person 8. Each way names the place that belongs to its person, the hall for 7 and
    // else the inn.
    static void write(ByteWriter& body, const Told& quest) {
        const auto way = [&](int npc) {
            body.writeShort(SceneTypeIds::FIND_PATH_NPC).writeInt(npc).writeInt(1).writeInt(npc == 7 ? HALL : INN);
            body.writeInt(0);
        };
        body.writeInt(quest.id).writeUTF("Quest " + std::to_string(quest.id)).writeShort(quest.level);
        body.writeInt(quest.kind).writeUTF("");
        way(quest.giver);
        body.writeUTF("");
        way(quest.taker);
        body.writeUTF("").writeInt(100).writeInt(500).writeUTF("").writeByte(2).writeBoolean(quest.isAccomplished);
        way(8);
        body.writeShort(1).writeShort(0).writeUTF("Wolf").writeInt(3).writeInt(10).writeShort(0);
    }
    static void say(int opcode, ByteView body) { GameServer::say<QuestMessageHandlers>(opcode, body); }
    static void sayList(int opcode, const std::vector<Told>& list) {
        ByteWriter body;
        body.writeShort(int(list.size()));
        for (const Told& quest : list)
            write(body, quest);
        say(opcode, body);
    }
    static void sayDoing(const std::vector<Told>& list) { sayList(OpcodeTable::GC_DOING_QUEST_LIST, list); }
    static void sayAcceptable(const std::vector<Told>& list) { sayList(OpcodeTable::GC_ACCEPTABLE_QUEST_LIST, list); }

    struct Choice {
        std::string title;
        int quest;
        int status;
        // A choice is about a quest unless the test says otherwise. For NPC_FUNCTION the quest
        // field merely carries a number that is sent back.
        int function = 1;
    };
    static void sayTalk(const std::vector<Choice>& choices) {
        ByteWriter talk;
        talk.writeInt(7).writeUTF("Hello!").writeShort(int(choices.size()));
        for (const Choice& choice : choices) {
            talk.writeUTF(choice.title).writeShort(choice.function).writeInt(choice.quest).writeShort(choice.status);
            talk.writeByte(1).writeInt(0);
        }
        GameServer::say<SceneMessageHandlers>(OpcodeTable::GC_NPC_DIALOG, talk);
    }
    static bool isTalking() { return StageLayers::panel().isPanelOpen(PanelIds::NPCDIALOG); }
    static QuestTrackBar& tracker() { return views().mainHud().questTrack(); }
    // The point is given in the tracker's own coordinates and turned into stage ones, so the tap
    // hits wherever the HUD has placed it.
    void tapTracker() { tap(tracker().toStage({20, 100})); }

    QuestController& quests = controllers().quest();
    const Resources resources{"<npcGroupUI w='460' h='150'/><npcDialogUI w='960' h='300'/><funLayer x='522'/>"
                              "<questTrack_button x='8' y='60'/><NpcFunItemName x='20' y='10' w='300' h='30'/>",
                              "<questShortType1>{0}</questShortType1><npcFun0>{0}</npcFun0><npcFun1>{0}</npcFun1>"
                              "<npcFun2>{0}</npcFun2><npcFun3>{0}</npcFun3>"};
};

} // namespace

TEST_F(QuestTest, TakingAndHandingInCloseTheTalkAndAskOnce) {
    sayTalk({{"Wolves", 5, Constants::ACCPET_QUEST_ITEM}});
    tapOn("Wolves");
    tapOn("Wolves"); // a second answer would end the guide to the first quest
    // Two taps, one request. It begins with the person, 7, and ends with the quest, 5.
    EXPECT_EQ(asked(), "1030(7,0,1,0,0,0,5)");
    say(OpcodeTable::GC_QUEST_ACCEPT_DIALOG, ByteWriter().writeUTF("Help!").writeInt(10).writeInt(20).writeInt(5));
    tapOn("npcAccept");
    EXPECT_FALSE(isTalking());
    EXPECT_EQ(asked(), "1027(5)");

    sayTalk({{"Wolves", 5, Constants::FINISH_QUEST_ITEM}});
    say(OpcodeTable::GC_QUEST_FINISH_DIALOG, ByteWriter().writeUTF("Thanks!").writeInt(5));
    tapOn("npcFinish");
    EXPECT_FALSE(isTalking());
    EXPECT_EQ(asked(), "1028(5)");

    // The player has closed the talk before the answer came.
    say(OpcodeTable::GC_QUEST_FINISH_DIALOG, ByteWriter().writeUTF("Thanks!").writeInt(5));
    EXPECT_FALSE(isTalking());
}

TEST_F(QuestTest, WhoeverMeansSomethingElseIsHeardWhileTheNpcStillThinks) {
    sayTalk({{"Wolves", 5, Constants::ACCPET_QUEST_ITEM},
             {"Bears", 6, Constants::ACCPET_QUEST_ITEM},
             {"wares", 5, 0, Constants::NPC_FUNCTION}});
    tapOn("Wolves");
    tapOn("Bears");
    tapOn("wares");
    // Just the repeat of the same choice is held back. The wares carry the number 5 like the
    // wolves, but their function is 3 and not 1, so they count as something else.
    EXPECT_EQ(asked(), "1030(7,0,1,0,0,0,5) 1030(7,0,1,0,0,0,6) 1030(7,0,3,0,0,0,5)");
}

TEST_F(QuestTest, ATalkShowsWhatMattersMostAndAllThatTheNpcDoes) {
    sayTalk({{"running", 1, Constants::ACCPETED_QUEST_ITEM},
             {"new", 2, Constants::ACCPET_QUEST_ITEM},
             {"reward", 3, Constants::FINISH_QUEST_ITEM},
             {"shop", 4, 0, Constants::NPC_FUNCTION},
             {"store", 5, 0, Constants::NPC_FUNCTION}});
    EXPECT_TRUE(reads("reward") && reads("new") && reads("shop") && reads("store"));
    // A quest that is merely running gives way to the others. When it is all there is, it is
    // listed, and the client handles it alone: tapping it and closing the talk ask the server
    // nothing.
    EXPECT_FALSE(reads("running"));
    sayTalk({{"running", 1, Constants::ACCPETED_QUEST_ITEM}});
    tapOn("running");
    EXPECT_TRUE(reads("npcAccepted"));
    tapOn("npcAccept");
    EXPECT_FALSE(isTalking());
    EXPECT_EQ(asked(), "");
}

TEST_F(QuestTest, AnNpcShowsTheMostUrgentOfWhatHeHas) {
    // The player has level 10, so quest 2 of level 11 is out of reach for now and ranks above a
    // running quest but below quest 3 of level 10, which he can take. An accomplished one beats
    // them all. In the last row quest 4 is handed in to 8 and quest 3 is given by 8, so 7 shows
    // nothing.
    const struct {
        std::vector<Told> doing, acceptable;
        int state;
    } cases[] = {
        {{}, {}, 0},
        {{{1}}, {}, Constants::NPC_STATE_4},
        {{{1}}, {{2, 1, 11}}, Constants::NPC_STATE_3},
        {{{1}}, {{2, 1, 11}, {3, 1, 10}}, Constants::NPC_STATE_2},
        {{{1}, {4, 2, 1, true}}, {{3, 1, 10}}, Constants::NPC_STATE_1},
        {{{4, 2, 1, true, 7, 8}}, {{3, 1, 10, false, 8}}, 0}, // all of it is somebody else's
    };
    for (const auto& [doing, acceptable, state] : cases) {
        sayDoing(doing);
        sayAcceptable(acceptable);
        EXPECT_EQ(quests.getNpcQuestState(7), state);
    }
}

TEST_F(QuestTest, TheTrackerFollowsWhatCanBeHandedInThenTheMainStory) {
    // Row by row: a main quest is followed even at level 60, far above the player. A running main
    // quest goes before one still to be taken. An accomplished side quest beats a running main
    // one, and of two accomplished ones the main quest wins.
    const struct {
        std::vector<Told> doing, acceptable;
        int followed;
    } cases[] = {
        {{}, {}, 0},
        {{}, {{1, 2, 1}, {2, 1, 60}}, 2},
        {{{3, 2, 1}, {4, 1, 9}}, {{2}}, 4},
        {{{3, 2, 1, true}, {4, 1, 9}}, {}, 3},
        {{{3, 2, 5, true}, {4, 1, 20, true}}, {}, 4},
    };
    for (const auto& [doing, acceptable, followed] : cases) {
        sayAcceptable(acceptable);
        sayDoing(doing);
        EXPECT_EQ(tracker().data() ? tracker().data()->id : 0, followed);
    }
    // The tracker still follows quest 4 from the last row, and it must let go of it.
    quests.clear(); // for another player
    sayDoing({});
    EXPECT_FALSE(tracker().data());
}

TEST_F(QuestTest, WhileSomebodyTalksTheTrackerGivesTheAnswerAndElseItLeadsTheHero) {
    sayDoing({{5, 1, 1, true}});
    // The choice for quest 5 is the second one, so the tracker has to look for its own quest and
    // can't simply take the first.
    sayTalk({{"Another", 6, Constants::ACCPET_QUEST_ITEM}, {"Wolves", 5, Constants::FINISH_QUEST_ITEM}});
    tapTracker();
    EXPECT_EQ(asked(), "1030(7,0,1,0,0,0,5)");
    EXPECT_FALSE(scenes.findingWay());
    say(OpcodeTable::GC_QUEST_FINISH_DIALOG, ByteWriter().writeUTF("Thanks!").writeInt(5));
    tapTracker();
    EXPECT_EQ(asked(), "1028(5)");

    sayTalk({{"Another", 6, Constants::ACCPET_QUEST_ITEM}}); // who has nothing to do with it
    // Quest 5 now ends with person 8. The open talk offers no choice for it, so the tap sets the
    // hero on his way.
    sayDoing({{5, 1, 1, true, 7, 8}});
    tapTracker();
    EXPECT_TRUE(scenes.findingWay());
    // Drops what was asked on setting out, and the time that passes next lets him arrive.
    asked();
    pass(2500);
    EXPECT_EQ(asked(), "1008(8)"); // whom he has found among those who stand there
}

TEST_F(QuestTest, AMainQuestAboveTheLevelIsReadAndNotWalkedTo) {
    // Level 11 is one above the player's 10: the tap opens the quest panel and the hero stays
    // where he is.
    sayAcceptable({{5, 1, 11}});
    tapTracker();
    EXPECT_TRUE(StageLayers::panel().isPanelOpen(PanelIds::QUEST));
    EXPECT_FALSE(scenes.findingWay());
}

TEST_F(QuestTest, AfterAQuestTheNextOneIsOfferedByItself) {
    sayAcceptable({{5}});
    sayDoing({{6}});
    say(OpcodeTable::GC_QUEST_ACCEPTED, ByteWriter().writeInt(5));
    EXPECT_EQ(asked(), ""); // he only waits for the wolves
    // Sets the first goal of quest 6 to 10, which accomplishes it.
    say(OpcodeTable::GC_QUEST_PROGRESS, ByteWriter().writeInt(6).writeByte(1).writeShort(0).writeShort(10));
    EXPECT_TRUE(quests.isMoveQuestAccomplished());
    EXPECT_EQ(quests.findQuest(6)->goals[0].curCount, 10);
    say(OpcodeTable::GC_QUEST_REMOVED, ByteWriter().writeInt(6).writeByte(1));
    sayList(OpcodeTable::GC_ACCEPTABLE_QUEST_UPDATE, {{7}});
    // The 7 is the person who gives the new quest, as the 8 was in the walk above. It merely
    // happens to equal the quest's id.
    EXPECT_EQ(asked(), "1008(7)");
}
