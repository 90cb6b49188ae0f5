/*
 * Works the settings window by the words on its buttons and boxes, and compares what it shows with
 * what GameSettingsData keeps. The question boxes, the assistant's options and the form for a new
 * account are covered, above all when something arrives or closes at an awkward moment: options
 * that come late, a change of player, a window that shuts during a registration. For the
 * registration, small local servers stand behind both the web pages and the game connection.
 */
#include "game/features/settings/SettingsPanel.h"

#include "core/mvc/NotificationBus.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/StageLayers.h"
#include "game/boot/AccountRegistration.h"
#include "game/boot/LoginMemory.h"
#include "game/config/OpcodeTable.h"
#include "game/features/notices/SystemNoticeController.h"
#include "game/features/role/RolePanel.h"
#include "game/features/settings/GameSettingsData.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/features/settings/SettingsBindForm.h"
#include "game/frame/AwaitedWindow.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobileConfig.h"
#include "runtime/app/Loop.h"
#include "tests/support/GameServer.h"
#include "tests/support/HttpServer.h"
#include "tests/support/PackFixture.h"

#include <algorithm>

namespace {

class SettingsPanelTest : public PackFixture {
protected:
    // Reads the stored settings and not the boxes, so a tick that is drawn but not kept does not
    // count.
    static int asked() {
        return int(std::ranges::count_if(LocalSettingKeys::checkBoxArr, &GameSettingsData::isConfirmOn));
    }
    void choose(const std::string& text) {
        tapOn(text);
        pass(500);
    }
    static constexpr int ALL = int(LocalSettingKeys::checkBoxArr.size());
    SettingsPanel& settings = views().settings();
};

} // namespace

TEST_F(SettingsPanelTest, EachQuestionIsKeptAtOnceAndAllOfThemFollowOneBox) {
    settings.show();
    choose("Settings");
    EXPECT_EQ(asked(), ALL);
    choose("Buy stamina");
    EXPECT_FALSE(GameSettingsData::isConfirmOn(LocalSettingKeys::ADDPHY));
    EXPECT_EQ(asked(), ALL - 1);
    // One box is off by now, so this tap turns every question on; the next one finds them all on
    // and turns them off.
    choose("All"); // it lost its tick with the first of them
    EXPECT_EQ(asked(), ALL);
    choose("All");
    EXPECT_EQ(asked(), 0);
}

TEST_F(SettingsPanelTest, WhatWasChosenInAQuestionShowsWhenTheSettingsOpen) {
    settings.show();
    settings.close();
    // The window has been open once before the setting changes behind its back, so it has to read
    // the settings again when it is shown.
    GameSettingsData::setConfirm(LocalSettingKeys::ADDPHY, false);
    settings.show();
    choose("Settings");
    choose("Buy stamina");
    // A tap turns the box over. It ends in true only if the box stood without its tick when the
    // window opened.
    EXPECT_TRUE(GameSettingsData::isConfirmOn(LocalSettingKeys::ADDPHY));
}

TEST_F(SettingsPanelTest, TheAssistantHasOtherOptionsForTheNextPlayer) {
    SystemNoticeController& server = controllers().common();
    server.showAssistantChecks({{1, "Levy taxes", 1}});
    choose("Assistant");
    // The second list differs from the first, so finding its new entry shows that the page was not
    // kept from the former player.
    NotificationBus::endViews();
    server.showAssistantChecks({{1, "Levy taxes", 0}, {2, "Burn incense", 0}});
    choose("Assistant");
    EXPECT_TRUE(reads("Burn incense"));
}

// The server tells them once, and whoever has gone on meanwhile opens the settings later.
TEST_F(SettingsPanelTest, TheAssistantHasItsOptionsAlsoWhenTheyComeTooLateToOpenTheWindow) {
    Awaited::onRequest(OpcodeTable::CG_ASSISTANT_PANEL);
    pass(1'000);
    // Another window is opened between the request and the answer, so the answer must keep its
    // options without showing the settings.
    views().role().show();
    controllers().common().showAssistantChecks({{1, "Levy taxes", 1}});
    EXPECT_FALSE(settings.isOpen());
    settings.show();
    choose("Assistant");
    EXPECT_TRUE(reads("Levy taxes"));
}

TEST_F(SettingsPanelTest, OptionsThatComeLateTakeNoFormAwayInWhichThePlayerTypes) {
    settings.show();
    choose("New account");
    controllers().common().showAssistantChecks({{1, "Levy taxes", 1}});
    EXPECT_TRUE(reads("Back"));
}

// The account is made all the same, so the guest must not lose it to a battle that closes the window.
TEST_F(SettingsPanelTest, AGuestGetsTheNewAccountAlsoWhenTheWindowClosesMeanwhile) {
    GameServer server;
    HttpServer web;
    // Both pages take 100 ms to answer, which leaves time to close the window while the
    // registration is still under way.
    for (const char* page : {"/verify", "/register"})
        web.answer(page, {.body = "{\"valid\":\"Y\",\"result\":\"true\"}", .pause = 100});
    MobileConfig::setCurRegion(Xml::parse("<region><verify>" + web.url("/verify") + "</verify><register>" +
                                          web.url("/register") + "</register></region>"));
    LoginMemory::setQuickShO(QuickLoginRecord::GUEST);
    settings.show();
    tapOn("New account");
    // The name, the password and the password once more, each typed after a tap into its field.
    for (const auto& [y, text] : {std::pair{180, "zhuge1"}, {270, "dragon"}, {360, "dragon"}}) {
        tap({500, double(y)});
        type(text);
    }
    // The first tap on these words opened the form; this one sends it.
    tapOn("New account");
    settings.close();
    GameServer::Requests sent;
    // Requests are handed out once, so the condition keeps them in sent while it looks whether
    // there are any. Without an answer the loop gives up after 10 seconds, and the comparison
    // below fails.
    Loop::advanceUntil({&settings, [&] { return !(sent = server.requests()).empty(); }}, 10'000);
    EXPECT_EQ(sent, (GameServer::Requests{
                        {OpcodeTable::CG_BIND_ACCOUNT, ByteWriter().writeUTF("zhuge1").writeUTF("dragon").bytes()}}));
    // Login record and region are static and would otherwise reach into later tests.
    LoginMemory::setQuickShO(QuickLoginRecord::NONE);
    MobileConfig::setCurRegion({});
}

TEST_F(SettingsPanelTest, AGuestMayAskForANameThatIsNoAddress) {
    const Ref<BindNewForm> form = make<BindNewForm>();
    StageLayers::panel().add(form);
    const Ref<AccountRegistration> registration = make<AccountRegistration>(Ref<IRegistrationForm>(form));
    registration->checkUserName("zhuge");
    EXPECT_TRUE(reads("Please choose another one."));
    // A name that is accepted must also take away the complaint about the one before.
    registration->checkUserName("zhuge1");
    EXPECT_FALSE(reads("Please choose another one."));
}
