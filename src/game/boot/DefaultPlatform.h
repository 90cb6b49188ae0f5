#pragma once
#include "game/boot/IPlatform.h"
#include "runtime/time/Tween.h"

class PlatformLoginButtonScreen;

// The software of an operator on the phone.
class IOperatorKit {
public:
    virtual ~IOperatorKit() = default;
    virtual void doLogic(int code, const Value::List& arguments) = 0; // the codes of DefaultPlatform
};

// The base of every operator's platform: an answer to everything that the game asks, and what a platform needs whose
// operator has a kit of his own.
class DefaultPlatform : public IPlatform {
public:
    // What an operator's kit can do.
    static constexpr int INIT = 1;
    static constexpr int LOGIN = 2;
    static constexpr int PLATFORM = 4;
    static constexpr int VERSION = 5;
    static constexpr int CREATEROLE = 6;
    static constexpr int ENTERGAME = 7;
    static constexpr int LOGOUT = 8;
    static constexpr int GETUSEREINFO = 9;
    static constexpr int OPERATOR_CALL = 10; // what only one operator's kit can do

    void start() override {}
    void login(const std::string&, const std::string&) override {}
    void enterGame() override { hideLoginButton(); }
    void clear() override {}
    bool useGameLogin() const override { return true; }
    void quitApp() override;
    void returnToLogin() override;
    Ref<Bitmap> platformLogo() const override;
    bool showPlatformButton() const override { return false; }
    std::string platformButtonName() const override;
    void openPlatform() override {}
    bool hideWebLinks() const override { return false; }
    void call(int, const Value::List&) override {}
    void setChannelEntry(const PlatformChannel* entry) override { channelEntry = entry; }

protected:
    static constexpr const char* ONLYSIGN = "jx"; // the game, as operators know it

    // A button at the bottom of the start screen, which opens the login of the operator's kit.
    void showLoginButton(const Ref<IOperatorKit>& kit, const std::string& platformName);
    void hideLoginButton();
    void onLoginButton();

    // What an operator's kit is told.
    static std::string sessionJson(const std::string& openId = " ", const std::string& sessionId = " ");
    static std::string channelId();          // as the start-up settings name it
    static std::string currentF();           // through whom the player got the game
    static std::string regionCheckVersion(); // the check version of the first region
    static void sendVersion(IOperatorKit& kit);

    // Calls `onFReady` once it is known through whom the player got the game, or that nobody will ever know.
    void waitForF();
    virtual void onFReady(const std::string& /*f*/) {}

    const PlatformChannel* channelEntry = nullptr;

private:
    Ref<PlatformLoginButtonScreen> loginButtonScreen_;
    Ref<IOperatorKit> kit_;
    std::string platformName_ = "ombrix";
    Tween nextLook_;
};
