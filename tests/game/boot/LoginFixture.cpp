/*
 * Puts a client at its start screen in front of a local web server and a local game server, and
 * offers the steps with which a test plays both the player and the server. Player actions go out
 * as notifications, and their effects come back in the noted screen, in MobileConfig and in the
 * messages that arrive at the game server. Regions, servers, views and the keyring are shared by
 * the whole process, so the constructor resets them and the destructor detaches what belongs to
 * this test.
 */
#include "tests/game/boot/LoginFixture.h"

#include "core/config/NotificationIds.h"
#include "core/log/DebugLogConsole.h"
#include "core/mvc/NotificationBus.h"
#include "core/res/PackedImages.h"
#include "core/res/ResourceStore.h"
#include "game/boot/GamePreloader.h"
#include "game/boot/LoadingScreen.h"
#include "game/boot/LoginFlowView.h"
#include "game/boot/LoginTypes.h"
#include "game/boot/PlatformRegistry.h"
#include "game/boot/RoleCreationView.h"
#include "game/frame/NetworkFacade.h"
#include "game/frame/ViewManager.h"
#include "mobile/MobileConfig.h"
#include "runtime/display/TextField.h"
#include "runtime/files/Store.h"

#include <filesystem>

namespace {

// Looks through the direct children and goes down into a child only if it is a loading screen. It
// can thus be asked about the whole stage, where the message lies one level deeper.
bool hasFailedToLoad(const Sprite& container) {
    return std::any_of(container.children().begin(), container.children().end(), [](const Ref<DisplayObject>& child) {
        if (const Ref<TextField> field = child.as<TextField>())
            return field->text().find("load error") != std::string::npos;
        const Ref<LoadingScreen> screen = child.as<LoadingScreen>();
        return screen && hasFailedToLoad(*screen);
    });
}

} // namespace

// For the entries West and East with East selected the result is "West,East*". An empty list gives
// an empty text, and there is no star if the selected name is not in the list.
std::string NotedLoginScreen::names(const std::vector<Xml>& list, const std::string& selected) {
    std::string all;
    for (const Xml& entry : list) {
        const std::string name = entry.attribute("name");
        all += (all.empty() ? "" : ",") + name + (name == selected ? "*" : "");
    }
    return all;
}

// The order matters: the web server must have its lists before a client asks for them, and what an
// earlier test left in the shared state must go before the new view is registered.
LoginFixture::LoginFixture() {
    Secrets::useKeyring(&keyring);
    answerWithLists();
    forgetRegions();
    NetworkFacade::instance().init();
    views().stageLayers = layers;
    NotificationBus::repalceObject(make<LoginFlowView>(screen));

    // The preloader finds its settings, but nothing of the start screen, so that it leaves that to the test.
    package.add("config.xml",
                bytesOf("<config><language>zh_CN</language><mobile>ipad</mobile><resource>hd</resource>"
                        "<region>" +
                        web.url("/") + "</region><useRegionListVersion>0</useRegionListVersion></config>"));
    package.add("assets/update/zh_CN/text.res", PackedImages::write({{"text_go", make<Picture>(2, 2)}}));
    package.add("assets/update/common/tutor.xml", bytesOf("<tutor/>"));
    NotificationBus::repalceObject(make<GamePreloader>());
    GamePreloader::instance().loadConfigRes(*stage);
    // The failed load is the sign that the start has got as far as it can. The short wait after it
    // lets the rest arrive before the screen is hidden.
    EXPECT_TRUE(until([this] { return hasFailedToLoad(*stage); }));
    pass(100);
    GamePreloader::instance().hide();
}

LoginFixture::~LoginFixture() {
    NetworkFacade::instance().close();
    views().login().close();
    views().createRole().close();
    // Puts a view without this screen in the place of the one that reports to it, as the screen
    // ends with the fixture. For the same reason the keyring is taken back below before its map is
    // destroyed.
    NotificationBus::repalceObject(make<LoginFlowView>());
    forgetRegions();
    Secrets::useKeyring(nullptr);
}

// Tests call this again to repair an answer that they have broken, since it sets the answers for
// the same paths anew.
void LoginFixture::answerWithLists() {
    // The addresses carry "&amp;" because they stand in XML text; the client reads them with a
    // plain "&".
    const auto region = [this](const std::string& name, const std::string& choice) {
        return "<region name='" + name + "' default='" + choice + "'><server_list>" + web.url("/" + name + ".xml") +
               "</server_list><ipad_hd>" + web.url("/app.xml") + "</ipad_hd><verify>" +
               web.url("/verify?name={uname}&amp;t={time}") + "</verify><register>" +
               web.url("/register?name={uname}&amp;a={password}&amp;b={password}") + "</register></region>";
    };
    // Gives "E1" as the default and "E2" beside it for the letter "E". Both have the same url, so
    // each server leads to the one game server.
    const auto servers = [this](const std::string& letter) {
        const auto server = [&](const std::string& number, const std::string& choice) {
            return "<server name='" + letter + number + "' default='" + choice + "' url='" + web.url("/game") + "'/>";
        };
        return HttpServer::Answer{.body = "<servers>" + server("1", "1") + server("2", "0") + "</servers>"};
    };
    // West comes first but East is the default, so a client that simply took the first region
    // would be noticed.
    web.answer("/regionlist.xml", {.body = "<regions>" + region("West", "0") + region("East", "1") + "</regions>"});
    web.answer("/East.xml", servers("E"));
    web.answer("/West.xml", servers("W"));
    // The 7 comes back in the login requests, where the tests look for it.
    web.answer("/app.xml", {.body = "<app><f>7</f></app>"});
    web.answer("/game/config.xml", {.body = "<config><server_ip>127.0.0.1</server_ip><server_port>" +
                                            std::to_string(game.port()) + "</server_port></config>"});
}

// Clears what a running client knows, but not what the device remembers. A restart in a test can
// therefore still find the last account and guest.
void LoginFixture::forgetRegions() {
    MobileConfig::regionlist.clear();
    MobileConfig::serverlist.clear();
    MobileConfig::setCurRegion({});
    MobileConfig::setCurServer("");
    MobileConfig::mobileConfig = {};
    ResourceStore::F.clear();
    LoginTypes::LOGIN_TYPE = 0;
}

void LoginFixture::start() {
    // The same screen may have shown its cards before in this test, so only a higher count proves
    // that this start is through. If the wait fails, ASSERT_TRUE leaves this method but not the
    // test that called it.
    const int before = screen->cards;
    PlatformRegistry::curPlatform().start();
    ASSERT_TRUE(until([this, before] { return screen->cards > before && MobileConfig::mobileConfig; }));
}

void LoginFixture::send(uint32_t notification, const Value& body, const Value& type, Value::List args) {
    NotificationBus::sendNotification(notification, body, type, std::move(args));
}

void LoginFixture::quickLogin() {
    send(NotificationIds::QUICK_LOGIN_BTN);
}

void LoginFixture::enterGame(const std::string& userName, const std::string& password) {
    // The kind of callback travels as the body, the name as the type and the password as the only
    // further argument.
    send(NotificationIds::ACCOUNT_LOGIN_CALLBACK, LoginTypes::CALLBACK_ENTERGAME, userName, {password});
}

LoginFixture::Message LoginFixture::receive(TcpServer::Peer& peer) {
    const Bytes header = peer.receive(4);
    ByteReader reader(header);
    // The length counts the four bytes of the header too: a message of length 10 has 6 bytes of
    // body left to read.
    const int length = reader.readUnsignedShort();
    const int opcode = reader.readShort();
    return {opcode, peer.receive(static_cast<size_t>(length - 4))};
}

void LoginFixture::answer(TcpServer::Peer& peer, int opcode, ByteView body) {
    // The same frame as in receive(), so a body of 5 bytes is announced as 9. The wait afterwards
    // gives the client time to read it.
    peer.send(ByteWriter().writeShort(static_cast<int>(body.size()) + 4).writeShort(opcode).writeBytes(body));
    pass(100);
}

size_t LoginFixture::requestsFor(const std::string& path) const {
    // Kept in a variable so that both iterators below belong to the same list.
    const std::vector<HttpServer::Request> requests = web.requests();
    return static_cast<size_t>(
        std::count_if(requests.begin(), requests.end(), [&](const auto& request) { return request.path == path; }));
}

bool LoginFixture::isWritten(const std::string& secret) const {
    if (DebugLogConsole::getLog().find(secret) != std::string::npos)
        return true;
    // Begins one folder above the storage, so that its neighbours are searched as well. A text is
    // found only if it is stored as it is, not in an encoded form.
    for (const auto& file : std::filesystem::recursive_directory_iterator(Files::folders().storage + "/.."))
        if (file.is_regular_file())
            if (textOf(*Files::read(file.path())).find(secret) != std::string::npos)
                return true;
    return false;
}
