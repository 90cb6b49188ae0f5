#pragma once
#include "runtime/display/Sprite.h"
#include "runtime/sound/Video.h"

#include <string>

class Button;

// A film with a button that skips it. What the button does, and what follows the film's failure, its user decides.
class VideoPlayer : public Sprite {
public:
    VideoPlayer(int width, int height);

    void play(const std::string& url);
    void clear(); // ends it and leaves the display; the skip button does nothing any more
    void setSkipCallBack(const Callback<void(Button&)>& skipped);

    Callback<void()> errorHandler; // the film cannot be played, and the player has cleared itself

private:
    void onFailed();

    const Ref<Video> video_;
    const Ref<Button> skip_;
};
