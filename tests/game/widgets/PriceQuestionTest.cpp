#include "game/widgets/PriceQuestion.h"

#include "core/config/SceneTypeIds.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/BasePanel.h"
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
    void ask(const std::string& what) {
        PriceQuestion::ask(*row, what + "?", {this, [this, what] { paid += what; }});
    }
    void answer(const std::string& button) {
        pass(500);
        tapOn(button);
    }

    const Ref<BasePanel> window = make<BasePanel>();
    const Ref<Sprite> row = make<Sprite>();
    std::string paid;

private:
    const Resources resources_{"<alertui.yesBtn y='50'/> <alertui.noBtn y='150'/> <alertui.cancelBtn y='250'/>",
                               "<alertyes text='Yes'/> <alertno text='No'/> <alertConfirm text='OK'/>"};
};

} // namespace

TEST_F(PriceQuestionTest, OnlyAYesPaysAndForWhatWasTapped) {
    ask("Sword");
    answer("No");
    EXPECT_EQ(paid, "");
    ask("Sword");
    row->removeFromParent(); // the list is filled anew
    answer("Yes");
    EXPECT_EQ(paid, "Sword");
    EXPECT_FALSE(reads("Sword?"));
}

TEST_F(PriceQuestionTest, OnlyTheNewestCounts) {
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
    window->show();
    pass(100);
    EXPECT_FALSE(reads("Sword?"));
    EXPECT_EQ(paid, "");
}

TEST_F(PriceQuestionTest, DoesNotHideTheBattleThatComes) {
    views().curSceneType = SceneTypeIds::ARENA;
    ask("Sword");
    pass(100);
    EXPECT_TRUE(reads("Sword?"));
    views().curSceneType = SceneTypeIds::BATTLE;
    pass(100);
    EXPECT_FALSE(reads("Sword?"));
    EXPECT_EQ(paid, "");
}
