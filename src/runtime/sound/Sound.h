#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/base/Signal.h"
#include "runtime/net/ByteStream.h"
#include "runtime/sound/Mp3.h"

#include <memory>
#include <string>

// An MP3 file that is fetched once and kept: any channel may play it, any number of times.
class Sound : public Object {
public:
    explicit Sound(const std::string& url); // starts to fetch it

    // Once for each attempt. A file that could not be fetched is tried again when it is played the next time.
    Signal<> begun; // enough is there to begin playing
    Signal<> fetched;
    Signal<const std::string&> failed; // no such file, or nothing in it that can be played

    bool ready() const { return bool(file_); }            // to be played
    double milliseconds() const { return milliseconds_; } // 0 until all of it is there
    bool isDamaged() const { return isDamaged_; }         // all of it has come, and none can be played

private:
    friend class SoundChannel;
    void fetch(); // unless it is there or on its way
    void onProgress();
    void onFile(Bytes& bytes);
    void onFailed(const std::string& reason);

    std::string url_;
    ByteStream stream_;
    std::shared_ptr<SoundFile> file_;
    size_t enough_ = 0; // bytes, for the next try to begin with what is there
    double milliseconds_ = 0;
    bool isDamaged_ = false;
};

// Plays one sound at a time: the client has a channel for music, one for effects and one for voices.
//
// When a sound ends is a matter of the clock alone, save for the pauses of one that arrives more slowly than it plays.
// So everything runs the same in time without a sound device and with the clock held, and nothing is heard.
class SoundChannel {
public:
    SoundChannel();
    ~SoundChannel();

    Callback<void()> ended; // by itself, at the end of the last run

    // Begins as soon as enough of the sound is there; -1 times is again and again. What played before stops.
    void play(const Ref<Sound>& sound, int times = 1);
    void stop();                   // silent
    bool playing() const;          // or about to; not any more once the sound has failed
    void setVolume(double volume); // 0 is silent, 1 is full

private:
    struct State;
    Ref<State> state_;
};
