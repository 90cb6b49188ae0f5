/*
 * Checks the clickable head picture: how it sits in its frame, and which taps count for it. The
 * picture comes from a package file and arrives while the loop runs. The tap tests draw plain
 * shapes in place of skins, so that there is something to hit.
 */
#include "game/widgets/IconHeadItem.h"

#include "core/ui/img/LoadImage.h"
#include "game/widgets/ModalClickMask.h"
#include "runtime/app/Loop.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"

class IconHeadItemTest : public LayersFixture {};

TEST_F(IconHeadItemTest, APictureFillsItsFrame) {
    const Resources resources;
    const PackageFiles package;
    Resources::addPicture("component_grid_bg88", 88, 88);
    package.add("assets/resource/npcHead/big/general.jpg", make<Picture>(10, 20)->png());
    const auto item = make<ClickableHeadItem>("component_grid_bg88", "general");
    ASSERT_TRUE(Loop::advanceUntil({this, [&] { return item->head().picture() != nullptr; }}, 5'000));
    // The 10 x 20 picture is stretched to 84 x 84, whatever its own proportions.
    EXPECT_EQ(item->head().bounds(), (Rect{4, 4, 84, 84}));
}

TEST_F(IconHeadItemTest, AFingerMaySlipFromTheHeadToItsBadge) {
    int taps = 0;
    const auto item = make<ClickableHeadItem>("", "", "", true);
    item->drawing().fill(0).rect({0, 0, 88, 88});
    item->badge->drawing().fill(0).rect({0, 60, 88, 28});
    item->clickCallBack = {this, [&] { ++taps; }};
    layers->ui().add(item);
    // The badge covers the head from y = 60 down, so the press at 55 meets the head and the
    // release at 63 the badge. It still counts as one tap.
    drag({40, 55}, {40, 63}, 1);
    EXPECT_EQ(taps, 1);
}

TEST_F(IconHeadItemTest, ATapBesideAPopupGoesToItsMaskOnly) {
    int taps = 0, closed = 0;
    const auto below = make<ClickableHeadItem>();
    below->drawing().fill(0).rect({0, 0, 88, 88});
    below->clickCallBack = {this, [&] { ++taps; }};
    layers->ui().add(below);
    tap({40, 40});
    EXPECT_EQ(taps, 1);
    // The mask lies on the prompt layer above the item, so the same point that reached the item
    // before now reaches the mask alone.
    StageLayers::prompt().add(make<ModalClickMask>(Callback<void()>(this, [&] { ++closed; })));
    pass(400);
    tap({40, 40});
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(closed, 1);
}
