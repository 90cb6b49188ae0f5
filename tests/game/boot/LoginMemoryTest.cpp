/*
 * Checks what the client remembers of an account between logins and where the password comes to
 * rest. Some tests play a whole login against the fixture's server and compare what the client
 * sends; others fill LoginMemory directly and read the record back. The fixture's keyring and
 * isWritten() show whether a secret went to the keyring or was written in the clear.
 */
#include "core/config/NotificationIds.h"
#include "game/config/OpcodeTable.h"
#include "mobile/MobileConfig.h"
#include "runtime/files/Store.h"
#include "tests/game/boot/LoginFixture.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Pair;

namespace {

class LoginMemoryTest : public LoginFixture {
protected:
    // What the client says when the player goes on with the remembered account.
    std::string goOn() {
        start();
        send(NotificationIds::ACCOUNT_LOGIN_BTN);
        return login();
    }
    std::string login() {
        TcpServer::Peer peer = game.accept();
        const Message request = receive(peer);
        EXPECT_EQ(request.opcode, OpcodeTable::CG_PLAYER_LOGIN);
        ByteReader body(request.body);
        // The name is read in a statement of its own: the operands of + have no fixed order, so
        // two reads in one expression could take the strings the wrong way round.
        const std::string name = body.readUTF();
        return name + "/" + body.readUTF();
    }
};

} // namespace

TEST_F(LoginMemoryTest, ThePasswordStandsInTheKeyringAndNowhereElse) {
    start();
    enterGame("cao@cao.example", "northern-plains-1");
    EXPECT_TRUE(isWritten("cao@cao.example"));
    EXPECT_FALSE(isWritten("northern-plains-1"));
    EXPECT_EQ(login(), "cao@cao.example/northern-plains-1");
    EXPECT_EQ(goOn(), "cao@cao.example/northern-plains-1");

    enterGame("sun@quan.example", "river-of-the-east-2");
    // Exactly one entry is expected, so the password of the first account must have left the
    // keyring when the second one came.
    EXPECT_THAT(keyring, ElementsAre(Pair(HasSubstr("sun@quan"), "river-of-the-east-2")));
    EXPECT_FALSE(isWritten("river-of-the-east-2"));
}

TEST_F(LoginMemoryTest, APasswordThatAnEarlierVersionLeftInTheClearMovesToTheKeyring) {
    {
        Store store = MobileConfig::USER_LOGIN_INFO();
        store.set("uName", "old@hand.example");
        store.set("uPwd", "written-for-all-to-read");
        store.flush();
    }
    ASSERT_TRUE(isWritten("written-for-all-to-read"));
    start();
    EXPECT_EQ(screen->account, "old@hand.example/written-for-all-to-read");
    EXPECT_EQ(screen->remembered.password, "written-for-all-to-read");
    // After start() the password is known but may still stand in the old place; this save has to
    // take it away from there.
    LoginMemory::setUserShO("Zhao Yun");
    EXPECT_FALSE(isWritten("written-for-all-to-read"));
    EXPECT_EQ(goOn(), "old@hand.example/written-for-all-to-read");
}

TEST_F(LoginMemoryTest, APasswordBelongsToOneAccount) {
    struct Case {
        std::string name, password, remembered;
    };
    LoginMemory::setUserShO("Cao Cao", "E1", "cao@cao.example", "northern-plains-1");
    for (const Case& test :
         {Case{"", "", "cao@cao.example/northern-plains-1"},
          Case{"cao@cao.example", "", "cao@cao.example/northern-plains-1"},
          Case{"cao@cao.example", "changed-it-2", "cao@cao.example/changed-it-2"},
          Case{"", "once-more-3", "cao@cao.example/once-more-3"}, Case{"sun@quan.example", "", "sun@quan.example/"}}) {
        LoginMemory::setUserShO("", "", test.name, test.password);
        const AccountRecord account = LoginMemory::account();
        EXPECT_EQ(account.uName + "/" + account.password, test.remembered);
    }
}

TEST_F(LoginMemoryTest, WithoutAKeyringNoPasswordIsRemembered) {
    Secrets::useKeyring(nullptr); // the tests' bus has none
    start();
    enterGame("ma@chao.example", "western-horses-3");
    EXPECT_EQ(LoginMemory::account().uName, "ma@chao.example");
    EXPECT_EQ(LoginMemory::account().password, "");
    EXPECT_FALSE(isWritten("western-horses-3"));
}

TEST_F(LoginMemoryTest, AClearedMemoryForgetsThePasswordToo) {
    LoginMemory::setUserShO("Zhang Fei", "E1", "zhang@fei.example", "wine");
    LoginMemory::setQuickShO(QuickLoginRecord::GUEST, "Lu Meng", "E2");
    LoginMemory::clear();
    EXPECT_THAT(keyring, IsEmpty());
    EXPECT_EQ(LoginMemory::account().uName, "");
    EXPECT_EQ(LoginMemory::quick().state, QuickLoginRecord::NONE);
    EXPECT_FALSE(isWritten("zhang@fei.example"));
}

TEST_F(LoginMemoryTest, APackageIsNewUntilAnAccountHasLoggedInWithIt) {
    // packName is shared by the whole program, so the old value is kept here and put back at the
    // end.
    const std::string before = std::exchange(MobileConfig::packName, "com.a.bc");
    EXPECT_TRUE(LoginMemory::isFirstInstall());
    LoginMemory::saveUserInfo({.uName = "a"});
    EXPECT_FALSE(LoginMemory::isFirstInstall());
    MobileConfig::packName = "com.d";
    EXPECT_TRUE(LoginMemory::isFirstInstall());
    LoginMemory::saveUserInfo({.uName = "a"});
    LoginMemory::saveUserInfo({.uName = "a"});
    EXPECT_EQ(MobileConfig::USER_LOGIN_INFO().get("packList"), "com.a.bc;com.d");
    MobileConfig::packName = before;
}
