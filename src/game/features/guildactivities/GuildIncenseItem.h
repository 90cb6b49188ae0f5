#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

class Button;

// An incense that can be burnt: what it costs, and what the guild and the player have of it.
class GuildIncenseItem : public Sprite {
public:
    explicit GuildIncenseItem(int offer); // GuildConstants::GUILDINCENSE_LEVEL1 ...

    void updatePrayTimes(int times); // how often the player can still burn incense today

    Callback<void()> burnCallBack;

private:
    const int offer_;
    const Ref<Button> burnBtn_;
};
