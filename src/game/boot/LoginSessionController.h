#pragma once
#include "core/mvc/IController.h"
#include "runtime/time/Timer.h"

#include <cstdint>
#include <string>
#include <vector>

struct LoginRoleRecord;

// Carries one login from the connect to the start of the game. The login flow says with what; when the link is up, the
// operator's platform sends the request; the server answers with a token, which opens the game, or with a list of
// roles, which leads to the creation of one.
class LoginSessionController : public IController {
public:
    bool isNewRole = false; // the server knows no role of this player yet

    // ---- Logging in, at ResourceStore::SERVER_IP. What was connected before is closed.

    void connectLogin(const std::string& userName, const std::string& password, int loginType); // see LoginTypes
    void cookieLogin(const std::string& cookie);
    void login();     // the link is up
    void startGame(); // what the game needs is loaded

    // ---- What the server says

    void onLoginAlert(const std::string& text);
    void onLoginToken(const std::string& token, int32_t serverSeconds);
    void onRoleList(const std::vector<LoginRoleRecord>& roles);
    void onLoginCookie(const std::string& cookie);
    void onBindAccountOk(); // the guest has an account now, if he has asked for one

    // ---- When the player's information has come

    // Remembers on this device what is played, for the cards of the start screen. Empty names change nothing.
    void showRoleOnLogin(const std::string& roleName = "", const std::string& serverName = "");
    void checkBindReminder(int level); // asks a guest who has come far to get an account
    void onBindAccountAsked() { isBindAsked_ = true; }

    void clear() override;

private:
    static constexpr double PATIENCE = 45'000; // ms until yes or no, then until the first scene; longer for files

    void connect(int loginType);
    void lookForScene();

    std::string userName_;
    std::string password_;
    std::string token_;
    std::string cookie_;
    bool isBindAsked_ = false;
    bool isBound_ = false;    // the guest has got an account since this login
    bool isEntering_ = false; // the server has let the player in; the city may not be there yet
    Timer sceneWatch_{PATIENCE, 0, {this, &LoginSessionController::lookForScene}};
};
