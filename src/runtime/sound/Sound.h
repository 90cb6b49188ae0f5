#pragma once
#include "runtime/base/Callback.h"

#include <memory>
#include <string>

// One channel that plays an MP3 file at a time: the client has one for music, one for effects and one for voices.
// Without a sound device everything runs the same in time, and nothing is heard.
class SoundChannel {
public:
    SoundChannel();
    ~SoundChannel();

    Callback<void()> ended; // by itself, at the end of the last run
    Callback<void(const std::string &)> failed;

    void play(const std::string &url, int times = 1); // -1 again and again; stops what plays
    void stop();                                      // silent
    bool playing() const;
    double volume() const; // 0 to 1
    void setVolume(double volume);

private:
    struct State;
    std::unique_ptr<State> state_;
};
