#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Sprite.h"

#include <string>

class BaseTextField;
class Button;
class LoadImage;

// A seat of the seven stars, with the one who has taken it. A free seat has a button to sit down or to call the
// celestial.
class GuildSevenStarSeat : public Sprite {
public:
    GuildSevenStarSeat();

    void setState(int state, const std::string& head = "", const std::string& name = ""); // SevenStarConstants

    Callback<void()> joinCallBack; // the player wants to sit down
    Callback<void()> callCallBack; // the player calls the celestial to this seat

private:
    Ref<Button> addAction(const char* key, const char* tip);

    const Ref<LoadImage> head_;
    const Ref<BaseTextField> name_;
    const Ref<BaseTextField> help_;
    Ref<Button> joinBtn_;
    Ref<Button> callBtn_;
};
