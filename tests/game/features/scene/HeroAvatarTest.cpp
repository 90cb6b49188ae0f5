/*
 * Checks the hero's figure on the stage together with the two followers attached to him. His
 * direction places and turns them, and his action, combined with the top state, decides the pose
 * of the beauty. A shadow picture takes his place for figures that cannot be found.
 */
#include "game/features/scene/HeroAvatar.h"

#include "game/features/scene/BeautyFollowerClip.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"

namespace {

constexpr int BEAUTY = FollowerTypes::BEAUTY_TYPE, EUDEMON = FollowerTypes::EUDEMON_TYPE;

class HeroAvatarTest : public StageFixture {
protected:
    // Members are initialised before this body runs, so hero exists here although it is declared
    // further down. package comes before hero so that it is there first and goes last.
    HeroAvatarTest() {
        hero->setFollower("5001", EUDEMON);
        hero->setFollower("6001", BEAUTY);
    }
    const PackageFiles package;
    const Ref<HeroAvatar> hero = make<HeroAvatar>();
};

} // namespace

TEST_F(HeroAvatarTest, HisFollowersKeepBesideHim) {
    EXPECT_EQ(hero->getFollower(BEAUTY)->position(), (Point{-80, 20}));
    EXPECT_EQ(hero->getFollower(EUDEMON)->position(), (Point{-110, -90}));
    // The sides are not exact mirrors: the beauty changes from -80 to 80, but the eudemon from
    // -110 to 115.
    hero->setDir(-1);
    EXPECT_EQ(hero->getFollower(BEAUTY)->position(), (Point{80, 20}));
    EXPECT_EQ(hero->getFollower(EUDEMON)->position(), (Point{115, -90}));
    EXPECT_EQ(hero->getFollower(BEAUTY)->dir(), -1);

    hero->setFollower("7001", 3); // there is no such kind
    EXPECT_FALSE(hero->getFollower(3));
    // The reference keeps the clip alive after its removal, so the test can see that it has also
    // left its parent.
    const Ref<FollowerClip> beauty = hero->getFollower(BEAUTY);
    hero->setFollower("", BEAUTY);
    EXPECT_FALSE(hero->getFollower(BEAUTY));
    EXPECT_FALSE(beauty->parent());
}

TEST_F(HeroAvatarTest, AShadowStandsWhereHeWillWhereverHeLooks) {
    const Resources resources;
    Resources::addPicture("main_default", 60, 100, 0xFF000000);
    for (const int dir : {1, -1}) {
        hero->setDir(dir);
        hero->load("unknown" + std::to_string(dir));
        // The picture of 60 by 100 is centred on the hero's origin and stands on it, from -30 to
        // 30 and from -100 to 0. Mirroring must not shift it.
        EXPECT_EQ(hero->frameBitmap->bounds(hero), (Rect{-30, -100, 60, 100})) << dir;
    }
}

TEST_F(HeroAvatarTest, ABeautyWhoLeftInTheMiddleOfAPosePosesAgain) {
    const auto beauty = make<BeautyFollowerClip>();
    for (const char* visit : {"6001", "6002"}) {
        beauty->load(visit);
        beauty->onClick();
        EXPECT_EQ(beauty->actionType(), HeroAvatar::ATTACT) << visit;
        // Destroys her in the middle of the pose. If that state stayed behind, the click on the
        // second visit could be taken for one during a running pose.
        beauty->destroy();
    }
}

TEST_F(HeroAvatarTest, TheBeautyPosesWhileHePractisesAndStands) {
    const auto beautyWhen = [this](int action) {
        hero->setActionType(action);
        return hero->getFollower(BEAUTY)->actionType();
    };
    EXPECT_EQ(beautyWhen(HeroAvatar::RUN), HeroAvatar::RUN);
    EXPECT_EQ(beautyWhen(HeroAvatar::ATTACT), HeroAvatar::STAND);
    hero->setTopState(1);
    EXPECT_EQ(beautyWhen(HeroAvatar::RUN), HeroAvatar::RUN);
    // With the top state at 1 a standing hero makes her pose, while the eudemon keeps standing.
    // Running comes before posing in both states.
    EXPECT_EQ(beautyWhen(HeroAvatar::STAND), HeroAvatar::ATTACT);
    EXPECT_EQ(hero->getFollower(EUDEMON)->actionType(), HeroAvatar::STAND);
    beautyWhen(HeroAvatar::RUN);
    // Ending the practice during a run must leave her running instead of putting her back to
    // standing.
    hero->setTopState(0);
    EXPECT_EQ(hero->getFollower(BEAUTY)->actionType(), HeroAvatar::RUN);
}
