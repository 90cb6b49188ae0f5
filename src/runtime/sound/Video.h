#pragma once
#include "runtime/base/Callback.h"
#include "runtime/display/Bitmap.h"

#include <memory>
#include <string>

// Plays a video from an address into its own area of the stage. The last picture stays when it ends.
class Video : public Bitmap {
public:
    Video(int width, int height);
    ~Video() override;

    Callback<void(const std::string &)> failed; // no such file, no connection, nothing that can be shown
    Callback<void()> ended;

    void play(const std::string &url);
    void stop();
    void setVolume(double volume);

private:
    struct State;
    std::unique_ptr<State> state_;
};
