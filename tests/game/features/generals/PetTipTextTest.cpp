/*
 * Builds the tip for one general and checks its text and colour. Labels come from the language
 * resources, names and skills from the general's record, and level, life and quality from the
 * property store under his id. Where record and store disagree, the store counts.
 */
#include "game/features/generals/PetTipText.h"

#include "core/config/QualityColors.h"
#include "core/utils/Html.h"
#include "game/config/GamePropertyKeys.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Numbers.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

using PetTipTextTest = LayersFixture;

TEST_F(PetTipTextTest, TellsWhatAGeneralCanDoNow) {
    const Resources resources("", R"(
        <tavern_tip_level text="Level:"/> <tavern_tip_job text="Is:"/> <job_2 text="Guard"/>
        <deploy_tip_skillName text="Skill: {0}{1}"/> <deploy_tip_teamName text="Team: {0}"/>
        <tavern_tip_hp text="Life:"/> <tavern_tip_strength text="Strength:"/> <tavern_tip_intellect text="Wit:"/>
        <tavern_tip_uniqueSkill text="Force:"/>)");
    PetInfoRecord pet;
    pet.petId = {0, 7};
    // The name looks like markup on purpose: it must be escaped, so that textOf() gives it back
    // letter by letter.
    pet.name = "<b>Li";
    pet.job = 2;
    pet.skillName = "Storm";
    pet.level = 3;
    EXPECT_EQ(petTipText(nullptr), "");
    EXPECT_EQ(petTipText(&pet), "") << "nobody has told of him";

    PropertyMap& now = controllers().playerProps().petProps[pet.petId];
    // The record still says level 3, and the tip must say 4. Values that the store lacks, such as
    // strength, leave their label standing alone.
    now[GamePropertyKeys::LEVEL] = 4;
    now[GamePropertyKeys::HP_MAX] = 900;
    EXPECT_EQ(Html::textOf(petTipText(&pet)),
              "<b>Li\nLevel:4\nIs:Guard\nSkill: Storm\nLife:900\nStrength:\nWit:\nForce:");
    pet.props = {{GamePropertyKeys::TEAM_SKILL, "Wall"}, {GamePropertyKeys::TEAM_SKILL_DESC, "holds"}};
    EXPECT_NE(petTipText(&pet).find("Team: Wall,holds"), std::string::npos);

    pet.props.push_back({GamePropertyKeys::HERO_COLOR, "2"});
    // The record's quality is 2 and the store's is 4, so the colour of 4 has to appear.
    now[GamePropertyKeys::HERO_COLOR] = 4; // his quality has risen since his record came
    EXPECT_NE(petTipText(&pet).find(hexText(QualityColors::getColorByType(4))), std::string::npos);
}
