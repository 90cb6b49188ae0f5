#pragma once
#include "runtime/base/Ref.h"

#include <string>

// The operator who distributes the game: how his players log in, and what he wants to know.
class IPlatform : public Object {
public:
    virtual void start() = 0;                                                         // brings up a login
    virtual void login(const std::string &userName, const std::string &password) = 0; // the link is up: ask for entry
    virtual void enterGame() = 0;          // the server has let the player in
    virtual bool useGameLogin() const = 0; // LoginFlowView, else FixedServerLoginFlow
    virtual void quitApp() = 0;            // the player leaves the application
    virtual void clear() = 0;              // back to the start screen
};
