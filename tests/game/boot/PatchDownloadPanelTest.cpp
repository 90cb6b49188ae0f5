/*
 * Loads the patch panel against a local HTTP server that hands out small zips, and tells from the
 * last path requested which patch was chosen. The configuration and the player's level are
 * globals, so they must be set before load() and are put back by the destructor. installed() runs
 * one download to its end and returns its path, or an empty text when nothing was fetched.
 */
#include "game/boot/PatchDownloadPanel.h"

#include "core/patch/PatchConstants.h"
#include "demo/tools/ZipMaker.h"
#include "game/features/player/PlayerPropertyController.h"
#include "game/frame/ControllerRegistry.h"
#include "mobile/MobileConfig.h"
#include "runtime/files/Files.h"
#include "tests/runtime/files/FreshFolders.h"
#include "tests/support/HttpServer.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"
#include "tests/support/WaitFor.h"

namespace {

class PatchDownloadPanelTest : public LayersFixture {
protected:
    PatchDownloadPanelTest() {
        server.answer("/low.zip", {.body = textOf(zipOf({{"low", "x"}}))});
        server.answer("/high.zip", {.body = textOf(zipOf({{"high", "x"}}))});
        server.answer("/cover.zip", {.body = textOf(zipOf({{"cover", "x"}}))});
        offer("1");
    }
    ~PatchDownloadPanelTest() override {
        MobileConfig::mobileConfig = {};
        setLevel(0);
    }

    void offer(const std::string& enable) {
        // Neighbouring ranges share a limit: level 10 has to get b and level 20 has to get c, so
        // max counts as exclusive. d would fit these levels too, but it stands last and the server
        // has no answer for it.
        MobileConfig::mobileConfig = Xml::parse(
            "<config><patch enable='" + enable + "'><a min='1' max='10'>" + server.url("/low.zip") +
            "</a><b min='10' max='20'>" + server.url("/high.zip") + "</b><c min='20' max='30' cover='1'>" +
            server.url("/cover.zip") + "</c><d min='1' max='99'>" + server.url("/late.zip") + "</d></patch></config>");
    }
    static void setLevel(int level) { controllers().playerProps().playerPropMap[GamePropertyKeys::LEVEL] = level; }
    bool shows() const { return StageLayers::prompt().childCount() > 0; }
    // What was downloaded for a player of this level, to its end.
    std::string installed(int level) {
        // Counted first, so that a load without any request is not mistaken for the download
        // before it.
        const size_t before = server.requests().size();
        setLevel(level);
        panel->load();
        if (!shows() || reads("already"))
            return "";
        EXPECT_TRUE(waitFor([&] { return reads("installed 0s"); }));
        panel->close();
        return server.requests().size() > before ? server.requests().back().path : "";
    }

    const FreshFolders folders;
    const Resources resources{
        "<NoticeTip.text w='300' h='30'/>",
        "<patch.already text='already'/><patch.save text='installed'/><NoticeTip>{0}</NoticeTip>"};
    HttpServer server;
    const Ref<PatchDownloadPanel> panel = make<PatchDownloadPanel>();
};

TEST_F(PatchDownloadPanelTest, InstallsThePatchOfThePlayersLevelOnce) {
    EXPECT_EQ(installed(10), "/high.zip");
    EXPECT_TRUE(Files::exists(PatchConstants::path() + "high"));
    EXPECT_EQ(installed(10), "");
    EXPECT_TRUE(reads("already"));
    // The notice has to be gone by now, or installed(9) would read "already" and return early.
    pass(2000);
    EXPECT_EQ(installed(9), "/low.zip");
    EXPECT_EQ(installed(20), "/cover.zip");
    EXPECT_EQ(installed(20), "/cover.zip") << "a cover may be changed again";
}

TEST_F(PatchDownloadPanelTest, OffersNothingUnlessTheOperatorDoes) {
    setLevel(10);
    offer("0");
    panel->load();
    MobileConfig::mobileConfig = {};
    panel->load();
    EXPECT_FALSE(shows());
}

} // namespace
