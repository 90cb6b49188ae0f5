#pragma once
#include "game/boot/IAccountLoginUi.h"
#include "game/boot/LoginMemory.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Value.h"
#include "runtime/files/Xml.h"
#include "tests/support/HttpServer.h"
#include "tests/support/LayersFixture.h"
#include "tests/support/PackageFiles.h"
#include "tests/support/Resources.h"
#include "tests/support/TcpServer.h"

#include <map>

// What the start screen was told last.
class NotedLoginScreen : public Sprite, public IAccountLoginUi {
public:
    int view = 0;
    std::string label;
    std::string account; // "name/password"
    bool enterDisabled = false;
    bool okDisabled = false;
    std::string notices[4]; // by line
    std::string regions;    // "name,name*", with a star at the selected one
    std::string servers;
    QuickLoginRecord quick;
    AccountRecord remembered;
    std::string chosen; // "region/server" to which all cards lead
    int cards = 0;      // how often they were shown
    int submits = 0;

    Sprite& content() override { return *this; }
    void refresh() override {}
    void clear() override {}
    void switchView(int viewId) override { view = viewId; }
    void setTitle(const std::string&, const std::string&) override {}
    void setServerLabel(const std::string& text) override { label = text; }
    void setEnterDisabled(bool disabled) override { enterDisabled = disabled; }
    void setAccount(const std::string& name, const std::string& password) override { account = name + "/" + password; }
    void setSaveUser(bool) override {}
    void setAutoLogin(bool) override {}
    void setNotice(const std::string& key, int line, uint32_t) override { notices[line] = key; }
    void submitRegister() override { ++submits; }
    void resetRegister() override {}
    void setRegionList(const std::vector<Xml>& list, const std::string& selected) override {
        regions = names(list, selected);
    }
    void setServerList(const std::vector<Xml>& list, const std::string& selected) override {
        servers = names(list, selected);
    }
    void setServerOkDisabled(bool disabled) override { okDisabled = disabled; }
    void hideServerReturn() override {}
    void showQuickCards(const QuickLoginRecord& guest, const AccountRecord& account, const std::string& region,
                        const std::string& server) override {
        quick = guest;
        remembered = account;
        chosen = region + "/" + server;
        ++cards;
    }

private:
    static std::string names(const std::vector<Xml>& list, const std::string& selected);
};

// A client at its start screen, on a new device, with a web server that has two regions ("East", the default one, with
// the servers "E1" and "E2", and "West" with "W1" and "W2") and one game server for all.
class LoginFixture : public LayersFixture {
protected:
    struct Message {
        int opcode;
        Bytes body;
    };

    LoginFixture();
    ~LoginFixture() override;

    void start();                // shows the start screen and waits for its cards
    void answerWithLists();      // the web server has all its files
    static void forgetRegions(); // as after a restart

    // What the player does on the forms.
    static void send(uint32_t notification, const Value& body = {}, const Value& type = {}, Value::List args = {});
    void quickLogin();
    void enterGame(const std::string& userName, const std::string& password);

    // The game server's side.
    static Message receive(TcpServer::Peer& peer);
    void answer(TcpServer::Peer& peer, int opcode, ByteView body);

    template <class Condition> bool until(const Condition& condition) {
        return Loop::advanceUntil({this, condition}, 10'000);
    }
    size_t requestsFor(const std::string& path) const;
    // Whether one of the device's files or the log holds a text.
    bool isWritten(const std::string& secret) const;

    const PackageFiles package;
    const Resources resources{"<alertui.content w='600' h='30'/><alertui.cancelBtn y='150'/>",
                              "<alertConfirm text='OK'/><NoticeTip>{0}</NoticeTip>"};
    std::map<std::string, std::string> keyring;
    HttpServer web;
    TcpServer game;
    const Ref<NotedLoginScreen> screen = make<NotedLoginScreen>();
};
