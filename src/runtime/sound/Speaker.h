#pragma once
#include "runtime/sound/Mp3.h"
#include "runtime/time/Timer.h"

#include <atomic>
#include <memory>
#include <vector>

// One playing sound. From `Speaker::play` to `Speaker::stop` it belongs to the thread of the sound device; all but its
// volume is to be left alone.
class Voice {
public:
    // Plays so many times, below 0 again and again.
    Voice(const std::shared_ptr<const SoundFile>& file, int times, double volume) : sound_(file), times_(times) {
        setVolume(volume);
    }

    void setVolume(double volume) { volume_ = static_cast<float>(volume); }
    void mix(std::span<float> samples); // adds its next samples to what is there
    bool ended() const { return times_ == 0; }
    double waited() const { return waited_ * 500.0 / Mp3::RATE; } // ms of silence until more of the file had arrived

private:
    Mp3 sound_;
    int times_;
    bool silent_ = true; // nothing has come from the file in this run
    std::atomic<float> volume_;
    std::atomic<size_t> waited_ = 0; // samples
};

// The sound device. It is open while something plays; where there is none, nothing is heard.
class Speaker {
public:
    static Speaker& instance();

    void play(const std::shared_ptr<Voice>& voice);
    void stop(const std::shared_ptr<Voice>& voice);

private:
    Speaker();
    bool open();
    void tidy();
    static void fill(void* self, uint8_t* bytes, int size);

    uint32_t device_ = 0;
    bool missing_ = false;
    std::vector<std::shared_ptr<Voice>> voices_; // only with the device locked
    Timer tidying_;
};
