#pragma once
#include "runtime/base/Value.h"

#include <string>

class Bitmap;
struct PlatformChannel;

// The operator who distributes the game: how his players log in, and what he wants to know.
class IPlatform : public Object {
public:
    // ---- The way into the game

    virtual void start() = 0;                                                         // shows a login
    virtual void login(const std::string& userName, const std::string& password) = 0; // the link is up: ask for entry
    virtual void enterGame() = 0;          // the server has let the player in
    virtual void clear() = 0;              // back to the start screen
    virtual bool useGameLogin() const = 0; // LoginFlowView, else FixedServerLoginFlow

    // ---- The way out

    virtual void quitApp() = 0;       // the player leaves the application
    virtual void returnToLogin() = 0; // the player leaves the game, and the start screen shows

    // ---- What windows show of the operator

    virtual Ref<Bitmap> platformLogo() const = 0; // nothing when the operator has no logo
    virtual bool showPlatformButton() const = 0;  // whether the VIP window has a button for the platform
    virtual std::string platformButtonName() const = 0;
    virtual void openPlatform() = 0; // the player has pressed that button
    virtual bool hideWebLinks() const = 0;

    // ---- What the operator is told

    virtual void call(int event, const Value::List& details = {}) = 0; // PlatformChannelRegistry::FIRST_INSTALL ...
    // The operator's entry in the PlatformChannelRegistry; nothing when the operator has none.
    virtual void setChannelEntry(const PlatformChannel* entry) = 0;
};
