/*
 * Opens, replaces and closes windows in the panel layer, and checks when the layer paints the dark
 * behind them. A window with an owner view is closed through that view, which counts the call and
 * hides the window; one without a view is handled by the layer itself. The tests compare these
 * counts with the layer's children and with isPanelOpen(), which goes by panelId.
 */
#include "core/ui/core/PanelLayer.h"

#include "core/Host.h"
#include "core/ui/core/BasePanel.h"
#include "tests/support/LayersFixture.h"

namespace {

// A feature's view as they all are: it closes its window by hiding it.
class View : public IView {
public:
    explicit View(uint32_t panelId) {
        window->panelId = panelId;
        // Makes the layer close the window by way of close() below, so closed tells whether the
        // view was asked. Tests pass nullptr here to take that way out.
        window->setOwnerView(this);
    }
    void show() override { window->show(); }
    void close() override {
        ++closed;
        window->hide();
    }
    void clear() override {}

    const Ref<BasePanel> window = make<BasePanel>();
    int closed = 0;
};

class PanelLayerTest : public LayersFixture {
protected:
    explicit PanelLayerTest(int width = 960, int height = 640) : LayersFixture(width, height) {}

    PanelLayer& layer = StageLayers::panel();
    const Ref<View> bag = make<View>(1u);
    const Ref<View> mail = make<View>(2u);
};

class LargePanelLayerTest : public PanelLayerTest {
protected:
    LargePanelLayerTest() : PanelLayerTest(1024, 768) {}
    // Dark means that the layer's own drawing spans the whole window, here 1024 by 768.
    bool isDark() const { return layer.drawing().bounds() == Rect{0, 0, 1024, 768}; }
};

} // namespace

TEST_F(PanelLayerTest, OpeningAWindowClosesTheOneBefore) {
    bag->show();
    mail->show();
    EXPECT_EQ(bag->closed, 1);
    EXPECT_FALSE(layer.isPanelOpen(1));
    EXPECT_TRUE(layer.isPanelOpen(2));

    // Showing the open window again must not count it as the one before and close it.
    mail->show();
    EXPECT_EQ(mail->closed, 0);
    mail->window->toggle();
    EXPECT_FALSE(layer.isPanelOpen(2));
    mail->window->toggle();
    EXPECT_TRUE(layer.isPanelOpen(2));
}

TEST_F(PanelLayerTest, AWindowWithoutAViewStaysAboveTheNextOne) {
    bag->window->setOwnerView(nullptr);
    bag->show();
    mail->show();
    EXPECT_TRUE(layer.isPanelOpen(1));
    // Without a view to close it, bag stays open, and mail goes in below it at index 0 although it
    // came later.
    EXPECT_EQ(layer.childAt(0), mail->window.get());
    EXPECT_EQ(layer.childAt(1), bag->window.get());

    mail->window->setAlpha(0.5);
    // Bringing a window to the front also makes it opaque again.
    mail->window->bringToFront();
    EXPECT_EQ(layer.childAt(1), mail->window.get());
    EXPECT_EQ(mail->window->alpha(), 1);
}

TEST_F(PanelLayerTest, TheFirstWindowOfAnIdKeepsIt) {
    const Ref<BasePanel> second = make<BasePanel>();
    second->panelId = 1;
    bag->window->setOwnerView(nullptr);
    bag->show();
    second->show();
    // Both windows have the id 1, but bag was shown first. Closing by id takes bag away and frees
    // the id, while second stays in the layer unregistered.
    layer.closePanel(1);
    EXPECT_EQ(bag->window->parent(), nullptr);
    EXPECT_EQ(second->parent(), &layer);
    EXPECT_FALSE(layer.isPanelOpen(1));
}

TEST_F(PanelLayerTest, CloseAllGoesThroughTheViews) {
    bag->window->setOwnerView(nullptr);
    bag->show();
    mail->show();
    layer.closeAll();
    EXPECT_EQ(mail->closed, 1);
    EXPECT_EQ(mail->window->parent(), nullptr);
    EXPECT_EQ(bag->window->parent(), nullptr) << "a window without a view closes, too";
    // The layer has forgotten its windows by now, so a second round must not call the view again.
    layer.closeAll();
    EXPECT_EQ(mail->closed, 1);
}

TEST_F(PanelLayerTest, ChildPanelsLiveInTheirWindow) {
    const Ref<BasePanel> page = make<BasePanel>();
    page->setPosition(50, 50);
    bag->show();
    bag->window->addChildPanel(page);
    // Adding the same page twice is harmless, and its own position of 50, 50 gives way to the
    // window's corner.
    bag->window->addChildPanel(page);
    EXPECT_EQ(page->parent(), bag->window.get());
    EXPECT_EQ(page->position(), Point());
    page->hide();
    EXPECT_EQ(page->parent(), nullptr);
    EXPECT_TRUE(layer.isPanelOpen(1));
}

TEST_F(PanelLayerTest, SmallScreensAreNotDarkened) {
    bag->show();
    EXPECT_TRUE(layer.drawing().isEmpty());
    Host::instance().platform = Host::IPAD;
    bag->show();
    EXPECT_FALSE(layer.drawing().isEmpty());
    // The host is shared by the whole program, so the platform has to be put back for the tests
    // that follow.
    Host::instance().platform = Host::IPHONE;
}

TEST_F(LargePanelLayerTest, ModalWindowsDarkenWhatLiesBehind) {
    mail->window->modal = false;
    mail->show();
    EXPECT_FALSE(isDark());
    const Ref<TappedGround> ground = addGround();
    // Nothing is dark yet, so this tap reaches the ground and is the one counted below.
    tap({5, 5});
    bag->show();
    EXPECT_TRUE(isDark());
    tap({5, 5});
    EXPECT_EQ(ground->taps, 1) << "the dark takes the taps";
    bag->close();
    EXPECT_FALSE(isDark());

    bag->window->setOwnerView(nullptr);
    bag->show();
    // With no view to hide the window, clear() itself must empty the layer and wipe the dark.
    StageLayers::clear();
    EXPECT_FALSE(isDark()) << "the start screen is bright";
    EXPECT_EQ(layer.childCount(), 0);
}
