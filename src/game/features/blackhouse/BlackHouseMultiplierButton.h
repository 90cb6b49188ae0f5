#pragma once
#include "core/interactive/cursor/PointerRoles.h"
#include "core/ui/core/StyledSprite.h"

// Takes the reward once, twice or three times. Below the picture stands the price.
class BlackHouseMultiplierButton : public StyledSprite, public IClickable {
public:
    explicit BlackHouseMultiplierButton(int id);

    Callback<void(int id)> handler;

    void onClick() override { handler(id_); }

private:
    const int id_;
};
