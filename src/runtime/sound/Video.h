#pragma once
#include "runtime/display/Bitmap.h"

#include <memory>
#include <optional>
#include <string>

// Plays a video from an address into its own area of the stage, while it is still arriving. The last picture stays when
// it ends. With the clock held, each frame of the stage shows the next picture, and nothing is heard.
class Video : public Bitmap {
public:
    Video(int width, int height);
    ~Video() override;

    Callback<void(const std::string&)> failed; // no such file, no connection, nothing that can be shown
    Callback<void()> ended;

    void play(const std::string& url); // in place of what plays; http, https or a file
    void stop();                       // silent, and the area is empty again

private:
    class Player;
    void onFrame();

    std::optional<std::string> next_; // the address to play as soon as the player is there
    std::unique_ptr<Player> player_;
};
