/*
 * Mixes all voices into one sound device, which is opened when first needed and closed when idle.
 * SDL calls fill() from its own thread, and each voice adds its samples there; the device's lock
 * guards the list of voices against play(), stop() and tidy().
 */
#include "runtime/sound/Speaker.h"

#include <SDL.h>

void Voice::mix(std::span<float> samples) {
    std::array<float, 2048> piece;
    const float volume = volume_;
    while (!samples.empty() && !ended()) {
        const size_t count = sound_.read(std::span(piece).first(std::min(piece.size(), samples.size())));
        for (size_t i = 0; i < count; ++i)
            samples[i] += volume * piece[i];
        samples = samples.subspan(count);
        if (count > 0) {
            silent_ = false;
            continue;
        }
        if (!sound_.ended()) {
            // The rest stays silent and counts as a pause: 500 of 2,048 samples read adds 1,548.
            waited_ += samples.size();
            return;
        }
        // Counts 2, 1, 0, while -1 stays -1. A run without a single sample sets 0, or an endless
        // voice would loop here forever.
        times_ = silent_ ? 0 : std::max(times_ - 1, -1);
        silent_ = true;
        sound_.rewind();
    }
}

Speaker& Speaker::instance() {
    static Speaker& speaker = *new Speaker; // never destroyed: the device may ask for sound until the process ends
    return speaker;
}

Speaker::Speaker() : tidying_(5000, 0, [this] { tidy(); }) {}

void Speaker::play(const std::shared_ptr<Voice>& voice) {
    if (!open())
        return;
    SDL_LockAudioDevice(device_);
    voices_.push_back(voice);
    SDL_UnlockAudioDevice(device_);
}

void Speaker::stop(const std::shared_ptr<Voice>& voice) {
    SDL_LockAudioDevice(device_);
    std::erase(voices_, voice);
    SDL_UnlockAudioDevice(device_);
}

bool Speaker::open() {
    // After one failure the device is not tried again.
    if (device_ || missing_)
        return device_;
    SDL_AudioSpec wanted{};
    wanted.freq = Mp3::RATE;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    wanted.samples = 1024;
    wanted.callback = &Speaker::fill;
    wanted.userdata = this;
    SDL_InitSubSystem(SDL_INIT_AUDIO);
    // With no changes allowed, SDL converts for the device itself, and fill() can rely on stereo
    // floats.
    device_ = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
    missing_ = !device_;
    if (missing_)
        return false;
    SDL_PauseAudioDevice(device_, 0);
    tidying_.start();
    return true;
}

// Lets go of what has ended, and closes a device that had nothing to play for a while: an open one costs power.
void Speaker::tidy() {
    SDL_LockAudioDevice(device_);
    // Asked before the removal, so a device closes one round later: a voice that ends at 7 s is
    // removed at 10 s and the device closed at 15 s.
    const bool idle = voices_.empty();
    std::erase_if(voices_, [](const std::shared_ptr<Voice>& voice) { return voice->ended(); });
    SDL_UnlockAudioDevice(device_);
    if (!idle)
        return;
    tidying_.stop();
    SDL_CloseAudioDevice(device_);
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    device_ = 0;
}

void Speaker::fill(void* self, uint8_t* bytes, int size) {
    const std::span<float> samples(reinterpret_cast<float*>(bytes), static_cast<size_t>(size) / sizeof(float));
    // Voices only add to what is there, so the buffer must begin at zero.
    std::fill(samples.begin(), samples.end(), 0.0f);
    for (const std::shared_ptr<Voice>& voice : static_cast<Speaker*>(self)->voices_)
        voice->mix(samples);
}
