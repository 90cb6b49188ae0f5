/*
 * Checks the image that loads its picture by address, with the skinned bitmap and the loading bar.
 * Outcomes are noted in events by name, and since the pictures differ in width, shownWidth() tells
 * which one is on display. Package files serve the plain cases; for bad lines and slow answers a
 * local server takes over through RES_ROOT_PATH, which is cleared again afterwards because it's
 * shared state. Waiting loops run frames() where progress depends on them.
 */
#include "core/ui/img/LoadImage.h"

#include "core/ui/core/StyledSprite.h"
#include "core/ui/img/LoadingBar.h"
#include "core/ui/img/SkinBitmap.h"
#include "core/ui/txt/BaseTextField.h"
#include "tests/support/HttpServer.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/StageFixture.h"
#include "tests/support/WaitFor.h"

TEST(SkinBitmap, TakesPlaceAndSizeOfItsStyle) {
    const Resources resources("<wide x='3' y='4' w='200'/><UIComponent x='9'/>");
    Resources::addPicture("skin", 100, 50);
    SkinBitmap bitmap("skin", "wide");
    bitmap.setStyleName("");
    // Place and width come from the style, the height from the picture; an empty style name leaves
    // the style as it is.
    EXPECT_EQ(bitmap.bounds(), (Rect{3, 4, 200, 50}));
    bitmap.setBg("skin_none");
    bitmap.setStyleName("unknown");
    EXPECT_EQ(bitmap.picture(), nullptr);
    // An unknown style falls back to the one named UIComponent.
    EXPECT_EQ(bitmap.x(), 9);
    bitmap.setBg("skin");
    EXPECT_EQ(bitmap.width(), 200); // another picture keeps the scale
}

class LoadImageTest : public StageFixture {
protected:
    LoadImageTest() {
        // Shown after a failure; no other picture here is 7 wide.
        Resources::addPicture("delay_1", 7, 7);
        Resources::addPicture("battle_f_bar", 72, 8);
        Resources::addPicture("battle_f_hp", 4, 6);
        for (const int width : {10, 20, 30})
            package.add("assets/resource/head/load" + std::to_string(width) + ".png", make<Picture>(width, 5)->png());
        image->setPosition(40, 50);
        stage->add(image);
    }

    void load(const std::string& name) {
        image->load("assets/resource/head/" + name, {this, [this, name] { events.push_back(name); }}, 0, "",
                    {this, [this, name] { events.push_back(name + " failed"); }});
    }
    int shownWidth() const { return image->picture() ? image->picture()->width() : 0; }
    // What the image shows beside itself while it loads.
    LoadingBar* bar() const { return dynamic_cast<LoadingBar*>(stage->childAt(1)); }

    const Resources resources;
    const PackageFiles package;
    const Ref<LoadImage> image = make<LoadImage>();
    std::vector<std::string> events;
    using Events = std::vector<std::string>;
};

TEST_F(LoadImageTest, ShowsThePictureOnce) {
    load("load10.png");
    // Asking again for the address under way adds no second event.
    load("load10.png");
    ASSERT_TRUE(waitFor([this] { return !events.empty(); }));
    EXPECT_EQ(events, (Events{"load10.png"}));
    EXPECT_EQ(shownWidth(), 10);

    const Ref<LoadImage> second = make<LoadImage>();
    bool isThere = false;
    second->load("assets/resource/head/load10.png", {this, [&] { isThere = true; }});
    EXPECT_TRUE(isThere); // at once, and as the same picture
    EXPECT_EQ(second->picture(), image->picture());

    image->clear();
    load("load10.png");
    // After clear() the same address isn't shown again; destroy() makes the image forget it, and
    // the next load works.
    EXPECT_EQ(shownWidth(), 0);
    image->destroy();
    load("load10.png");
    EXPECT_EQ(shownWidth(), 10);
}

TEST_F(LoadImageTest, TheLastWishCounts) {
    load("load20.png");
    load("load30.png");
    const Ref<LoadImage> other = make<LoadImage>();
    bool isThere = false;
    // Shows that load20 does arrive, so its absence from events isn't just a matter of waiting too
    // briefly.
    other->load("assets/resource/head/load20.png", {this, [&] { isThere = true; }});
    ASSERT_TRUE(waitFor([&] { return isThere && !events.empty(); }));
    EXPECT_EQ(events, (Events{"load30.png"}));
    EXPECT_EQ(shownWidth(), 30);
}

TEST_F(LoadImageTest, HasADefaultPicture) {
    load("missing.png");
    ASSERT_TRUE(waitFor([this] { return !events.empty(); }));
    EXPECT_EQ(events, (Events{"missing.png failed"}));
    EXPECT_EQ(shownWidth(), 7);

    int failed = 0;
    make<LoadImage>()->load("", {}, 0, "", {this, [&] { ++failed; }});
    // An empty address fails within the call, without any waiting.
    EXPECT_EQ(failed, 1);
}

TEST_F(LoadImageTest, ComesAfterABadLineAsSoonAsItCanBeSeen) {
    HttpServer server;
    server.answer("/assets/resource/head/late.png", {.status = 503});
    LoadPaths::RES_ROOT_PATH = server.url("/");
    load("late.png");
    const auto hears = [this](size_t count) {
        return waitFor([&] {
            frames();
            return events.size() == count;
        });
    };
    ASSERT_TRUE(hears(1));
    EXPECT_EQ(shownWidth(), 7);
    const std::string picture = textOf(make<Picture>(60, 5)->png());
    server.answer("/assets/resource/head/late.png", {.body = picture});
    image->removeFromParent();
    const size_t requests = server.requests().size();
    pass(30'000);
    // Off the stage the image doesn't try again, even after a long pass; back on it, the same load
    // reports a second time, now with success.
    EXPECT_EQ(server.requests().size(), requests) << "nobody sees it";
    stage->add(image);
    ASSERT_TRUE(hears(2));
    EXPECT_EQ(events, (Events{"late.png failed", "late.png"}));
    EXPECT_EQ(shownWidth(), 60);
    LoadPaths::RES_ROOT_PATH.clear();
}

TEST_F(LoadImageTest, ShowsABarWhenItTakesItsTime) {
    auto server = std::make_unique<HttpServer>();
    server->answer("/assets/resource/head/slow.png",
                   {.body = std::string(3000, 'x'), .stopAfter = 1500, .hangs = true});
    LoadPaths::RES_ROOT_PATH = server->url("/");
    load("slow.png");
    pass(90);
    EXPECT_FALSE(bar());
    ASSERT_TRUE(waitFor([this] {
        frames();
        // Half of the 3000 bytes arrive, which makes the bar 35 of its 70 wide, so 28 can be
        // passed before the answer ends.
        return bar() && bar()->childAt(1)->width() > 28; // beyond what it shows by itself
    }));
    EXPECT_EQ(bar()->position(), (Point{40, 55}));

    Ref<LoadImage> second = make<LoadImage>();
    stage->add(second);
    second->load("assets/resource/head/slow.png");
    pass(150);
    // Two images and a bar for each.
    EXPECT_EQ(stage->childCount(), 4);
    stage->remove(second);
    second = nullptr;
    EXPECT_EQ(stage->childCount(), 2) << "its bar goes with it";

    // Breaks the hanging answer, so the load ends in a failure.
    server = nullptr;
    LoadPaths::RES_ROOT_PATH.clear();
    ASSERT_TRUE(waitFor([this] {
        frames();
        return !events.empty();
    }));
    EXPECT_EQ(events, (Events{"slow.png failed"}));
}

TEST(LoadingBar, ShowsProgressAndSize) {
    const Resources resources;
    Resources::addPicture("battle_f_bar", 72, 8);
    Resources::addPicture("battle_f_hp", 4, 6);
    LoadingBar bar;
    const auto text = [&] { return dynamic_cast<BaseTextField*>(bar.childAt(2))->text(); };
    bar.setProgress(0.5);
    // The frame takes one pixel on each side: half of 72 - 2 is 35.
    EXPECT_EQ(bar.childAt(1)->bounds(&bar), (Rect{1, 1, 35, 6}));
    EXPECT_EQ(text(), "");
    // Sizes are rounded up to whole units of 1024: 2048 bytes give 2KB, one more gives 3KB.
    for (const auto& [bytes, shown] : std::map<double, std::string>{{1, "1KB"}, {2048, "2KB"}, {2049, "3KB"}}) {
        bar.setProgress(1, bytes);
        EXPECT_EQ(text(), shown);
    }
}
