#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

// One reward, two or three of them: a picture, and below it what that asks of the player.
class BlackHouseMultiplierButton : public StyledSprite, public IClickable {
public:
    explicit BlackHouseMultiplierButton(int id);

    Callback<void(int id)> handler;

    void onClick() override { handler(id_); }

private:
    const int id_;
};
