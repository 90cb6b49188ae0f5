/*
 * Plays the part of the registration form: it sends the notifications for a left name, typed
 * passwords and a pressed button, and reads the notices that come back on the screen. The name is
 * checked by /verify on a local web server, the account is made by /register, and a successful one
 * goes on to log in at a local game server. Notice 1 belongs to the name, 2 to the password and 3
 * to its repetition. Most of the tests change one answer or one field and look at what is refused.
 */
#include "core/config/NotificationIds.h"
#include "core/ui/core/AlertDialog.h"
#include "game/boot/LoginTypes.h"
#include "game/config/OpcodeTable.h"
#include "game/config/PanelIds.h"
#include "runtime/app/NativeText.h"
#include "tests/game/boot/LoginFixture.h"

#include <gmock/gmock.h>

using testing::HasSubstr;

namespace {

class AccountRegistrationTest : public LoginFixture {
protected:
    // Both answers are good and stand ready before the start, so a test replaces only the one it
    // wants to go wrong.
    AccountRegistrationTest() {
        replyToCheck("{\"valid\":\"Y\",\"result\":\"true\"}");
        // This reply is wrapped in parentheses and ends with a line break, while later ones are
        // bare. The client has to accept both.
        web.answer("/register", {.body = "({\"result\":\"true\"})\n"});
        start();
    }
    void replyToCheck(const std::string& reply) { web.answer("/verify", {.body = reply}); }

    static void leaveName(const std::string& name) {
        const auto field = make<NativeText>();
        field->setText(name);
        send(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_CHECKUSERNAME, field);
    }
    static void typePasswords(const std::string& password, const std::string& again) {
        send(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_CHECKPASSWORD, password, {again});
    }
    // Hands over the fields again as the form holds them, so a test can let them differ from what
    // was left or typed before.
    static void press(const std::string& password = PASSWORD, const std::string& again = PASSWORD,
                      const std::string& name = NAME) {
        send(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_REG, name, {password, again});
    }

    static constexpr const char* NAME = "zhuge@liang.example";
    // The ampersand would split an address if it were not escaped, so this also tests the
    // encoding.
    static constexpr const char* PASSWORD = "sleeping&dragon";
};

} // namespace

TEST_F(AccountRegistrationTest, EachFieldSaysWhatIsWrong) {
    for (const auto& [name, notice] : std::vector<std::pair<std::string, std::string>>{
             {"a@b.c", "moblie_n12"},
             {"  a@b.c  ", "moblie_n12"},
             {std::string(50, 'a') + "@", "moblie_n4"},
             {"lin", "moblie_n12"},
             {"abcdef", "moblie_n12"},
             {"ab@c.d", "moblie_n1"},
         }) {
        leaveName(name);
        EXPECT_EQ(screen->notices[1], notice) << name;
    }
    struct Case {
        std::string password, again, notice, second;
    };
    // Six to 20 characters without spaces are accepted, so 12345 and the 21 digits are refused. An
    // empty field is not complained about while typing.
    for (const Case& test :
         {Case{"", "", "moblie_n2", "moblie_n3"}, Case{"12345", "", "moblie_n6", "-"},
          Case{"123 456", "", "moblie_n6", "-"}, Case{std::string(21, '1'), "", "moblie_n8_tip", "-"},
          Case{std::string(20, '1'), "", "moblie_n2", "moblie_n3"}, Case{"123456", "12345", "moblie_n2", "moblie_n7"},
          Case{"123456", "123456", "moblie_n2", "moblie_n3"}}) {
        // A mark that no notice uses, to show that the third notice is left alone when the first
        // password is already refused.
        screen->notices[3] = "-";
        typePasswords(test.password, test.again);
        EXPECT_EQ(screen->notices[2], test.notice) << test.password;
        EXPECT_EQ(screen->notices[3], test.second) << test.password;
    }
}

TEST_F(AccountRegistrationTest, ANewAccountLogsInAtOnce) {
    leaveName(NAME);
    typePasswords(PASSWORD, PASSWORD);
    press(); // the service has not answered yet
    EXPECT_TRUE(reads("reging"));
    // The early press is remembered until the name has been checked. Then the form is told to
    // submit, but nothing has been registered yet.
    ASSERT_TRUE(until([this] { return screen->submits == 1; }));
    EXPECT_EQ(requestsFor("/register"), 0u);
    press(); // as the form does when it is told to submit
    TcpServer::Peer peer = game.accept();
    const Message request = receive(peer);
    EXPECT_EQ(request.opcode, OpcodeTable::CG_PLAYER_LOGIN);
    // The login carries the password just chosen, so the player need not type it again.
    EXPECT_THAT(textOf(request.body), HasSubstr(PASSWORD));
    EXPECT_EQ(web.requests().back().path, "/game/config.xml");
    EXPECT_EQ(screen->view, PanelIds::MOBILE_LOGIN);
    EXPECT_FALSE(isWritten(PASSWORD));
    // The same password as it looks inside an address, where the ampersand becomes %26.
    EXPECT_FALSE(isWritten("sleeping%26dragon"));
}

TEST_F(AccountRegistrationTest, AnImpatientPlayerGetsOneAccount) {
    leaveName(NAME);
    typePasswords(PASSWORD, PASSWORD);
    for (int taps = 0; taps < 3; ++taps)
        press();
    game.accept();
    // The login has reached the game by now. The extra second would let a second registration show
    // up.
    pass(1'000);
    EXPECT_EQ(requestsFor("/register"), 1u);
    EXPECT_EQ(screen->submits, 0);
}

TEST_F(AccountRegistrationTest, AnAccountThatWasNotMadeIsNotUsedAndCanBeTriedAgain) {
    leaveName(NAME);
    typePasswords(PASSWORD, PASSWORD);
    // Lets the check of the name finish first, so that each press below goes straight to
    // registering.
    ASSERT_TRUE(until([this] { return requestsFor("/verify") == 1; }));
    pass(500);
    // A refusal and an unreadable reply get the same notice, a failing server another one.
    for (const auto& [reply, notice] :
         std::vector<std::pair<HttpServer::Answer, std::string>>{{{.body = "{\"result\":\"false\"}"}, "moblie_n10"},
                                                                 {{.body = "<html/>"}, "moblie_n10"},
                                                                 {{.status = 500}, "moblie_n11"}}) {
        web.answer("/register", reply);
        press();
        EXPECT_TRUE(reads("reging"));
        ASSERT_TRUE(until([&] { return reads(notice); }));
        EXPECT_FALSE(reads("reging"));
        // The name must not be remembered for the next login before the account exists.
        EXPECT_EQ(LoginMemory::account().uName, "");
        pass(5'000); // until the notice has gone
    }
    web.answer("/register", {.body = "{\"result\":\"true\"}"});
    // The name and passwords from the beginning still count after three failures.
    press();
    game.accept();
    EXPECT_EQ(LoginMemory::account().uName, NAME);
}

TEST_F(AccountRegistrationTest, ARefusedNameIsNotRegistered) {
    // The name passes only if valid is Y and result is true. One of them is not enough.
    for (const auto& [reply, notice] : std::vector<std::pair<std::string, std::string>>{
             {"({\"valid\":\"N\",\"error_info\":\"用户已登录\"})", "moblie_n8"},
             {"{\"valid\":\"Y\",\"result\":\"false\"}", "moblie_n4"},
             {"{\"valid\":\"N\",\"result\":\"true\"}", "moblie_n4"}}) {
        replyToCheck(reply);
        leaveName(NAME);
        typePasswords(PASSWORD, PASSWORD);
        press();
        // The press came before the answer, so the wait has to end with the refusal and not go on
        // to registering.
        ASSERT_TRUE(until([this] { return !reads("reging"); }));
        EXPECT_EQ(screen->notices[1], notice);
        // With the answer known, a further press is refused at once.
        press();
        EXPECT_TRUE(reads("moblie_n4_tip"));
    }
    EXPECT_EQ(requestsFor("/register"), 0u);
}

TEST_F(AccountRegistrationTest, NobodyWaitsForAServiceThatIsNotThere) {
    for (const HttpServer::Answer& bad : {HttpServer::Answer{.status = 500}, HttpServer::Answer{.body = "<html/>"}}) {
        web.answer("/verify", bad);
        leaveName(NAME);
        typePasswords(PASSWORD, PASSWORD);
        ASSERT_TRUE(until([this] { return screen->notices[1] == "moblie_n9"; }));
        // The service works again from here on, but the failed check is not repeated until the
        // button is pressed.
        replyToCheck("{\"valid\":\"Y\",\"result\":\"true\"}");
        press();
        EXPECT_TRUE(reads("moblie_e2_tip"));
        // Nobody leaves the field again here, so the press itself must have started the new check.
        ASSERT_TRUE(until([this] { return screen->notices[1] == "moblie_n1"; })) << "the name is not asked for again";
        pass(5'000); // until the notice has gone
    }

    // Without the regions the press has to end in a notice at once, instead of showing a wait that
    // nothing would finish.
    forgetRegions();
    leaveName(NAME);
    press();
    EXPECT_TRUE(reads("moblie_n11"));
    EXPECT_FALSE(reads("reging"));
}

TEST_F(AccountRegistrationTest, ALateAnswerAboutTheNameLeavesOtherQuestionsAlone) {
    leaveName(NAME);
    // Opened while the check is still under way. The answer may set its notice, but must not close
    // a dialog that belongs to something else.
    AlertDialog::confirm("The link is lost");
    ASSERT_TRUE(until([this] { return screen->notices[1] == "moblie_n1" && requestsFor("/verify") == 1; }));
    pass(1'000);
    EXPECT_TRUE(reads("The link is lost"));
}

TEST_F(AccountRegistrationTest, NobodyGetsAnAccountWithoutAName) {
    leaveName(NAME);
    pass(1'000);
    typePasswords(PASSWORD, PASSWORD);
    // The checked name alone is not enough. The name handed over with the press counts too.
    press(PASSWORD, PASSWORD, ""); // the form has been left and opened again meanwhile
    EXPECT_TRUE(reads("moblie_e1_tip"));
    EXPECT_EQ(requestsFor("/register"), 0u);
}

TEST_F(AccountRegistrationTest, TheFormForgetsTheNameThatStoodThere) {
    leaveName(NAME);
    pass(1'000);
    // Opening the form again drops the name that was checked before, so the press below is refused
    // although it hands over a good name itself.
    send(NotificationIds::ACCOUNT_LOGIN_SWITCH, PanelIds::MOBILE_REG);
    typePasswords(PASSWORD, PASSWORD);
    press();
    EXPECT_TRUE(reads("moblie_e1_tip"));
}

TEST_F(AccountRegistrationTest, EmptyAndDifferentPasswordsAreRefused) {
    leaveName(NAME);
    typePasswords("", "");
    press("", "");
    EXPECT_TRUE(reads("moblie_n6_tip"));
    pass(5'000); // until the notice has gone
    typePasswords("short", "short");
    press("short", "short");
    EXPECT_TRUE(reads("moblie_n6_tip"));
    typePasswords(PASSWORD, PASSWORD);
    // The typed pair matched, but the press brings a different repetition. The passwords are
    // compared again at the press.
    press(PASSWORD, "another");
    EXPECT_TRUE(reads("moblie_n7_tip"));
    // Leaves time for a registration that should not happen, so that the count of 0 means
    // something.
    pass(500);
    EXPECT_EQ(screen->submits, 0);
    EXPECT_EQ(requestsFor("/register"), 0u);
}

TEST_F(AccountRegistrationTest, OnlyTheAnswerForTheLastNameCounts) {
    // Sends the answer in small pieces with pauses, so it is still on its way when the second name
    // is left.
    web.answer("/verify", {.body = "{\"valid\":\"N\"}", .piece = 20, .pause = 20});
    leaveName("first@name.example");
    leaveName("short");
    pass(2'000);
    // The second name is refused without asking the service. The late N for the first must not
    // replace its notice.
    EXPECT_EQ(screen->notices[1], "moblie_n12");
    // The press brings a good name, but the last one left in the field was refused, and that
    // decides.
    press();
    EXPECT_TRUE(reads("moblie_e1_tip"));
}
