/*
 * Opens the kinds of windows and popups and checks where they stand and which taps close them.
 * show() centres a window, a style can give it another size, title or place, and the area that
 * closes it reaches beyond the button's picture. With an owner view the tap goes to the view's
 * close() and the window waits for it to act. Popups and windows share the screen with the popup
 * menu, which closes when they appear, are pressed or hide.
 */
#include "core/ui/core/WindowPanel.h"

#include "core/ui/core/FramedClosablePanel.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/PopupMenu.h"
#include "core/ui/core/PromptPopup.h"
#include "core/ui/core/SmallWindowPanel.h"
#include "core/ui/txt/BaseTextField.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

namespace {

class View : public IView {
public:
    void show() override {}
    // Just counts and leaves the window open, so a test can tell who does the closing.
    void close() override { ++closed; }
    void clear() override {}
    int closed = 0;
};

class WindowPanelTest : public LayersFixture {
protected:
    explicit WindowPanelTest(int width = 960, int height = 640) : LayersFixture(width, height) {
        // The sizes matter: the places tapped in the tests follow from a button of 50 by 40.
        for (const char* skin : {"component_close_btn_light", "component_close_btn_down"})
            Resources::addPicture(skin, 50, 40);
        for (const char* skin : {"component_bg_panelBg", "component_bg_samllPanelBg", "component_bg_rect"})
            Resources::addPicture(skin, 64, 64);
        Resources::addPicture("city_npcbg", 640, 300);
        Resources::addPicture("alert_bg", 300, 200);
    }

private:
    const Resources resources_{R"(
        <panel_tips x="40" w="600"/>
        <npc x="7" y="9" w="500" h="300"/>
        <board bg="component_bg_rect" title="News" w="700" h="400"/>)"};
};

class LargeWindowPanelTest : public WindowPanelTest {
protected:
    LargeWindowPanelTest() : WindowPanelTest(1024, 768) {}
};

} // namespace

TEST_F(WindowPanelTest, ClosesByItsButtonAndByWhatLiesAroundIt) {
    const Ref<WindowPanel> window = make<WindowPanel>();
    // The button lies at 905 to 955, 0 to 40.
    const std::pair<Point, bool> cases[] = {
        {{930, 20}, true}, {{876, 69}, true}, {{874, 20}, false}, {{930, 71}, false}};
    for (const auto& [at, closes] : cases) {
        // Opens the window again if the case before closed it. The last case leaves it open for
        // the part below.
        window->show();
        tap(at);
        EXPECT_EQ(window->parent() == nullptr, closes) << at.x << " " << at.y;
    }

    const Ref<View> view = make<View>();
    window->setOwnerView(view);
    tap({930, 20});
    EXPECT_EQ(view->closed, 1);
    EXPECT_TRUE(window->parent()) << "that is for its view";
}

TEST_F(WindowPanelTest, APressOnItClosesThePopupMenu) {
    const Ref<WindowPanel> window = make<WindowPanel>();
    window->show();
    PopupMenu::show({{"Chat", 1}}, 0, 0, {});
    // The press alone is enough, without a release.
    press({500, 400});
    EXPECT_FALSE(PopupMenu::isShowing());
    PopupMenu::show({{"Chat", 1}}, 0, 0, {});
    window->hide();
    EXPECT_FALSE(PopupMenu::isShowing());
}

TEST_F(LargeWindowPanelTest, StandsInTheMiddleWithItsTitleBesideTheButton) {
    const Ref<WindowPanel> window = make<WindowPanel>();
    window->setTitle("Bag");
    window->setTitle("Storage");
    window->show();
    // The window is 960 by 640, so it stands at (1024 - 960) / 2 = 32 and (768 - 640) / 2 = 64.
    EXPECT_EQ(window->position(), (Point{32, 64}));
    EXPECT_FALSE(reads("Bag"));
    const TextField& title = *find("Storage");
    // The title ends 75 before the button, whatever its length, so x depends on the text's width.
    EXPECT_NEAR(title.x() + title.textWidth(), 905 - 75, 0.001);
    EXPECT_FALSE(StageLayers::panel().drawing().isEmpty());
}

TEST_F(LargeWindowPanelTest, AFramedWindowIsAsLargeAsItsStyle) {
    const Ref<WindowPanel> window = make<WindowPanel>();
    // An empty style name changes nothing about the window being modal; a real style turns that
    // off, and so no dark is painted.
    window->applyWindowStyle("");
    EXPECT_TRUE(window->modal);
    window->applyWindowStyle("board");
    window->show();
    EXPECT_FALSE(window->modal);
    // From the style's 700 by 400: (1024 - 700) / 2 = 162 and (768 - 400) / 2 = 184.
    EXPECT_EQ(window->position(), (Point{162, 184}));
    EXPECT_TRUE(reads("News"));
    EXPECT_TRUE(StageLayers::panel().drawing().isEmpty());
    tap({162 + 700 - 45 + 25, 184 + 25});
    EXPECT_EQ(window->parent(), nullptr);
}

TEST_F(WindowPanelTest, TheFramedPanelStandsInTheMiddleUntilItHasAPlace) {
    struct Npc : FramedClosablePanel, IPressable {
        // The panel takes presses itself and moves on one, yet the tap below must still close it.
        void onPress() override { setPosition(1, 1); }
        bool pressEnabled() override { return true; }
    };
    const Ref<Npc> panel = make<Npc>();
    panel->setStyleName("npc");
    panel->show();
    // The style was set before show(), which centres the panel: (960 - 500) / 2 = 230 and (640 -
    // 300) / 2 = 170. Set again while it is open, the style's own 7, 9 counts.
    EXPECT_EQ(panel->position(), (Point{230, 170}));
    panel->setStyleName("npc");
    EXPECT_EQ(panel->position(), (Point{7, 9}));
    // 423, 79 is 29 left of a button that begins 55 before the right edge, so it lies in the area
    // around it.
    tap({7 + 500 - 55 - 29, 9 + 10 + 60});
    EXPECT_EQ(panel->parent(), nullptr);
}

TEST_F(LargeWindowPanelTest, ATapBesideASmallWindowClosesIt) {
    const Ref<SmallWindowPanel> window = make<SmallWindowPanel>();
    // It covers 312 to 712, 159 to 609.
    const std::pair<Point, bool> cases[] = {{{5, 5}, true},      {{500, 158}, true},  {{713, 300}, true},
                                            {{500, 400}, false}, {{312, 159}, false}, {{712, 609}, false}};
    for (const auto& [at, closes] : cases) {
        window->show();
        tap(at);
        EXPECT_EQ(window->parent() == nullptr, closes) << at.x << " " << at.y;
    }
}

TEST_F(LargeWindowPanelTest, APopupDarkensEverythingAndKeepsItsTaps) {
    const Ref<SmallWindowPanel> below = make<SmallWindowPanel>();
    below->show();
    PopupMenu::show({{"Buy", 1}}, 100, 200, {});
    const Ref<PromptPopup> popup = make<PromptPopup>();
    popup->show();
    EXPECT_FALSE(PopupMenu::isShowing());
    // The popup may stand anywhere, but its drawing must begin in the stage's corner. So that
    // corner, in the popup's coordinates, is compared with the corner of the drawing.
    EXPECT_EQ(popup->toObject(*stage, popup->drawing().bounds().width
                                          ? Point{popup->drawing().bounds().x, popup->drawing().bounds().y}
                                          : Point()),
              Point());
    // Beside the small window this would close it, so its staying open shows that the dark took
    // the tap.
    tap({5, 5});
    EXPECT_TRUE(below->parent());
    // 994, 304: near the right edge of the screen and 20 below the top of a 200 high ground in the
    // middle.
    tap({1024 - 30, (768 - 200) / 2 + 20});
    EXPECT_FALSE(popup->parent());
    // Hiding a popup that is already closed is harmless, and the window below gets the next tap.
    popup->hide();
    tap({5, 5});
    EXPECT_FALSE(below->parent());
}
