#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class Button;

// A kind of incense: what it costs, and what it brings to the guild and to the player.
class GuildIncenseItem : public Sprite {
public:
    explicit GuildIncenseItem(int offer); // GuildConstants::GUILDINCENSE_LEVEL1 ...

    void updatePrayTimes(int times); // how often the player can still burn incense today

    Callback<void()> burnCallBack;

private:
    const int offer_;
    Ref<Button> burnBtn_;
};
