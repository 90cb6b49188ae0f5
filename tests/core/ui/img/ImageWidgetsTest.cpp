/*
 * Tests three small picture widgets: a row of stars read back pixel by pixel, an icon button that
 * passes on its id, and an image that shows a loaded clip. Two images asking for the same file
 * share one clip, which moves to whichever asked last.
 */
#include "core/ui/img/ClipImage.h"
#include "core/ui/img/IconButton.h"
#include "core/ui/img/StarRating.h"
#include "demo/tools/ClipMaker.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"
#include "tests/support/WaitFor.h"

TEST(StarRating, LightsStarsFromTheLeft) {
    Resources::addPicture("component_star_light", 40, 40, 0xFFFFFF00);
    Resources::addPicture("component_star_black", 40, 40, 0x80000000);
    StarRating stars(5);
    EXPECT_EQ(stars.bounds(), (Rect{0, 0, 215, 41}));
    const auto shown = [&] {
        std::string row;
        for (int i = 0; i < 5; ++i) {
            // Stars stand 43 apart and are 40 wide, so this is the middle of star i.
            const uint32_t pixel = stars.picture()->pixel(i * 43 + 20, 20);
            row += pixel == 0xFFFFFF00 ? '*' : pixel == 0x80000000 ? 'o' : '.';
        }
        return row;
    };
    stars.update(2, 5);
    EXPECT_EQ(shown(), "**ooo");
    stars.update(0, 0);
    EXPECT_EQ(shown(), ".....");
    stars.update(5, 5);
    stars.update(1, 3);
    // The second number limits what is redrawn: stars four and five keep the light of an earlier
    // call.
    EXPECT_EQ(shown(), "*oo**");
    stars.setMaxStars(2);
    EXPECT_EQ(stars.width(), 86);
}

class ImageWidgetsTest : public StageFixture {};

TEST_F(ImageWidgetsTest, AnIconTellsItsIdAndExplainsItself) {
    const Resources resources;
    int tapped = 0;
    int asked = 0;
    const Ref<IconButton> icon = make<IconButton>("icon", Callback<void(int)>{this, [&](int id) { tapped = id; }});
    icon->onClick();
    // The id is -1 until one is set.
    EXPECT_EQ(tapped, -1);
    icon->setId(12);
    icon->onClick();
    EXPECT_EQ(tapped, 12);

    icon->setTipFun({this, [&] { return "asked " + std::to_string(++asked); }});
    // The function runs at each request, so the count goes up.
    EXPECT_EQ(icon->tip(), "asked 1");
    EXPECT_EQ(icon->tip(), "asked 2");
}

TEST_F(ImageWidgetsTest, AClipShowsInTheImageThatAskedLast) {
    const PackageFiles package;
    package.add("assets/resource/beauty/two.swf", makeClip("clip flame 9\ntext 0 a\nclip lantern 9\nshow flame", ""));
    const Ref<ClipImage> first = make<ClipImage>();
    const Ref<ClipImage> second = make<ClipImage>();
    Clip* shown = nullptr;
    first->load("assets/resource/beauty/two.swf", {this, [&](Clip& clip) { shown = &clip; }});
    ASSERT_TRUE(waitFor([&] { return shown; }));
    EXPECT_EQ(shown->parent(), first);

    second->load("assets/resource/beauty/two.swf");
    EXPECT_EQ(second->clip(), shown);
    EXPECT_EQ(shown->parent(), second);

    Clip* const inner = dynamic_cast<Clip*>(shown->childAt(0));
    inner->goToAndStop(5);
    // Restarts the clips within as well: the inner one goes from frame 5 back to 1 and plays.
    ClipImage::setMoveclip(shown, false);
    EXPECT_EQ(inner->frame(), 1);
    EXPECT_TRUE(inner->playing());
    // Keeps the clip and its child alive past destroy(), or the check of inner could read freed
    // memory.
    const Ref<Clip> keep = shown;
    second->destroy();
    EXPECT_FALSE(inner->playing());
    EXPECT_EQ(second->childCount(), 0);
    EXPECT_FALSE(second->clip());
}
