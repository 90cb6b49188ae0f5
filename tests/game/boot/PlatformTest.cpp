/*
 * Checks which platform an operator's code leads to, how long the login button stays, and when a
 * platform hears of its channel. A kit and a platform made for the test write down what they are
 * called with. ResourceStore::F and MobilePlatformUtils::isF are shared with other tests, so the
 * fixture sets both before and after each one.
 */
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/DefaultPlatform.h"
#include "game/boot/OmbrixPlatform.h"
#include "game/boot/PlatformRegistry.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobilePlatformUtils.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/Resources.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace {

struct Kit : Object, IOperatorKit {
    void doLogic(int code, const Value::List& arguments) override {
        // Code and arguments are joined by commas, so code 2 with "drovane" becomes "2,drovane".
        said = std::to_string(code);
        for (const Value& argument : arguments)
            said += "," + argument.toText();
    }
    std::string said;
};

// An operator who logs players in with a kit of his own.
struct OtherPlatform : DefaultPlatform {
    bool useGameLogin() const override { return false; }
    void start() override { showLoginButton(kit, "drovane"); }
    void onFReady(const std::string& f) override { ready.push_back(f); }
    using DefaultPlatform::sessionJson;
    using DefaultPlatform::waitForF;

    const Ref<Kit> kit = make<Kit>();
    std::vector<std::string> ready;
};

class PlatformTest : public LayersFixture {
protected:
    PlatformTest() {
        views().stageLayers = layers;
        pass(100); // another test may still be looking for the channel
        MobilePlatformUtils::isF = true;
        ResourceStore::F.clear();
    }
    ~PlatformTest() override {
        ResourceStore::F.clear();
        MobilePlatformUtils::isF = true;
    }
    const Resources resources{"", "<platform_LoginBtnTxt text='Enter'/>"};
    const Ref<OtherPlatform> platform = make<OtherPlatform>();
};

} // namespace

TEST_F(PlatformTest, UnknownOperatorsHaveThePublishersPlatform) {
    for (const char* code : {PlatformRegistry::OMBRIX, "nobody", ""})
        EXPECT_TRUE(PlatformRegistry::platformOf(code).as<OmbrixPlatform>()) << code;
}

TEST_F(PlatformTest, AnOperatorsLoginButtonStaysUntilTheGameBegins) {
    Resources::addPicture("btn_up1", 120, 40);
    platform->start();
    tapOn("Enter");
    EXPECT_EQ(platform->kit->said, "2,drovane");
    platform->enterGame();
    EXPECT_FALSE(reads("Enter"));
    // A second call finds no button left to remove and has to bear that.
    platform->enterGame();
}

TEST_F(PlatformTest, WaitsUntilTheChannelIsKnown) {
    platform->waitForF();
    pass(1'200);
    EXPECT_THAT(platform->ready, ElementsAre());
    // Setting F tells nobody: waitForF() has to notice it by itself while time passes.
    ResourceStore::F = "33";
    pass(1'200);
    EXPECT_THAT(platform->ready, ElementsAre("33"));
    EXPECT_EQ(OtherPlatform::sessionJson(), R"({"openid":" ","sessionid":" ","fValue":"33"})");

    MobilePlatformUtils::isF = false; // nobody will ever know
    platform->waitForF();
    // No time passes here, so the answer has to come at once. It is three blanks, although F still
    // holds "33".
    EXPECT_THAT(platform->ready, ElementsAre("33", "   "));
}
