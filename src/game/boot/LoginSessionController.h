#pragma once
#include "game/frame/NotBuilt.h"

class LoginSessionController : public UnbuiltController {
public:
    bool isNewRole = false; // the server knows no role of this player yet

    void login() { notBuilt("LoginSessionController::login"); }         // the link is up
    void startGame() { notBuilt("LoginSessionController::startGame"); } // what the game needs is loaded
};
