#pragma once
#include "game/boot/DefaultPlatform.h"

// The publisher's own platform: players log in on the game's start screen.
class OmbrixPlatform : public DefaultPlatform {
public:
    void start() override;
    void login(const std::string& userName, const std::string& password) override;
};
