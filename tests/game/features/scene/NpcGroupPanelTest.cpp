/*
 * Checks the window that offers the people of a building for choice: where it lies for different
 * numbers of heads, and what a tap on a place does. Choosing a person sends the request and closes
 * the window.
 */
#include "game/features/scene/NpcGroupPanel.h"

#include "core/ui/core/PanelLayer.h"
#include "game/config/PanelIds.h"
#include "game/features/scene/NpcGroupHeadButton.h"
#include "game/features/scene/NpcGroupWindow.h"
#include "tests/game/features/scene/SceneFixture.h"

class NpcGroupPanelTest : public SceneFixture {
protected:
    // Ids run from 0 to count - 1, so 0 is a real person here. An unoccupied place is marked by
    // -1.
    NpcGroupWindow& showSome(int count) {
        std::vector<SceneNpcRecord> npcs;
        for (int i = 0; i < count; ++i)
            npcs.push_back({i, std::to_string(i), 1, "", "", ""});
        panel.setNpcs(npcs);
        return dynamic_cast<NpcGroupWindow&>(panel.displayRoot());
    }
    NpcGroupPanel& panel = views().npcGroup();
};

TEST_F(NpcGroupPanelTest, TheHeadsStandInTheMiddleOfAWindowThatGrowsWithThem) {
    struct Case {
        int npcs, shown;
        double left, firstHead; // both on the screen
    };
    // Heads are 130 apart around the middle at 415: three begin at 415 - 130 = 285, six at 415 -
    // 2.5 * 130 = 90. For eight people the window is laid out for eight, from 415 - 3.5 * 130 =
    // -40, though six heads appear.
    for (const Case& some : {Case{1, 1, 250, 415}, Case{3, 3, 250, 285}, Case{6, 6, 55, 90}, Case{8, 6, -75, -40}}) {
        const NpcGroupWindow& window = showSome(some.npcs);
        EXPECT_EQ(window.x(), some.left) << some.npcs;
        EXPECT_EQ(window.buttonsById[0]->toStage({0, 0}).x, some.firstHead) << some.npcs;
        int shown = 0;
        for (const Ref<NpcGroupHeadButton>& button : window.buttonsById)
            shown += button->npcId() != -1;
        EXPECT_EQ(shown, some.shown);
    }
}

TEST_F(NpcGroupPanelTest, AnEmptyPlaceTakesNoTap) {
    const NpcGroupWindow& window = showSome(1);
    window.buttonsById[1]->onClick();
    EXPECT_EQ(asked(), "");
    EXPECT_TRUE(StageLayers::panel().isPanelOpen(PanelIds::NPCGROUP));
    window.buttonsById[0]->onClick();
    EXPECT_EQ(asked(), "1008(0)");
    EXPECT_FALSE(StageLayers::panel().isPanelOpen(PanelIds::NPCGROUP));
}
