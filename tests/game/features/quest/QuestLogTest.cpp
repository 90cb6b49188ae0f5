/*
 * Opens the quest log with three quests and checks that giving up concerns the one being read. The
 * list changes under the player's hands, by a removal, by progress or by a new quest, and the
 * choice must hold.
 */
#include "core/res/SkinResources.h"
#include "game/features/quest/QuestController.h"
#include "game/features/quest/QuestLogPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "tests/support/GameServer.h"
#include "tests/support/PackFixture.h"

namespace {

class QuestLogTest : public PackFixture {
protected:
    QuestLogTest() {
        views().stageLayers = layers;
        SkinResources::init();
    }

    static Ref<QuestRecord> quest(int id, const std::string& title) {
        const Ref<QuestRecord> quest = make<QuestRecord>();
        quest->id = id;
        quest->title = title;
        quest->label = 1;
        return quest;
    }

    QuestController& quests = controllers().quest();
    GameServer server;
};

} // namespace

TEST_F(QuestLogTest, OnlyTheQuestThatIsReadIsGivenUpAlsoByWhoTapsTwice) {
    quests.setDoingQuests({quest(5, "Wolves"), quest(6, "Bears"), quest(7, "Geese")});
    views().quest().show();
    tapOn("Bears");
    // Drops earlier requests, so that what is compared below comes from giving up.
    server.asked();
    tapOn("Give up");
    // The quest vanishes between two quick taps. The second must not hit the quest that takes its
    // place, so 6 is asked for once and nothing else.
    quests.removeDoingQuest(6, false);
    tapOn("Give up");
    EXPECT_EQ(server.asked(), "1029(6)");
    pass(1000);
    tapOn("Geese");
    tapOn("Give up");
    EXPECT_EQ(server.asked(), "1029(7)");
}

TEST_F(QuestLogTest, NewsOfOthersLeaveTheQuestThatIsRead) {
    quests.setDoingQuests({quest(5, "Wolves"), quest(6, "Bears"), quest(7, "Geese")});
    views().quest().show();
    tapOn("Bears");
    server.asked();
    // Progress of quest 5 and the arrival of quest 8 both touch the list, yet Bears stays chosen.
    quests.updateQuestProgress(5, false, 0, 1);
    quests.mergeAcceptQuests({quest(8, "Foxes")});
    tapOn("Give up");
    EXPECT_EQ(server.asked(), "1029(6)");
}
