/*
 * Fetches an MP3 file and plays it while it still arrives, with a timer to tell when it ends. The
 * stream's callbacks fill a SoundFile, and Sound then signals its channels. A channel's State
 * hands a Voice with that same SoundFile to the Speaker, and sets the timer once the length is
 * known.
 */
#include "runtime/sound/Sound.h"

#include "runtime/sound/Speaker.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"

Sound::Sound(const std::string& url) : url_(url) {
    stream_.progress = {this, &Sound::onProgress};
    stream_.done = {this, &Sound::onFile};
    stream_.failed = {this, &Sound::onFailed};
    fetch();
}

void Sound::fetch() {
    // The length is set only after the whole file has been decoded, so a failed attempt leaves it
    // at 0 and can be repeated.
    if (milliseconds_ > 0 || stream_.loading())
        return;
    stream_.load(url_, {.compressed = false, .mostBytes = 64 << 20});
    enough_ = Mp3::ENOUGH;
}

void Sound::onProgress() {
    const ByteView arrived = stream_.arrived();
    if (file_)
        return file_->extend(arrived);
    if (arrived.size() < enough_)
        return;
    // Tries come at 65,536, 131,072, 262,144 bytes and so on, not at each progress. If none
    // succeeds, onFile() decides with the whole file.
    enough_ *= 2;
    const auto file = std::make_shared<SoundFile>();
    file->extend(arrived);
    try {
        const Mp3 beginning(file);
    } catch (const DataError&) {
        return; // maybe a picture comes first
    }
    file_ = file;
    begun();
}

void Sound::onFile(Bytes& bytes) {
    const bool hasBegun = ready();
    if (hasBegun) {
        // Voices hold this object, so it is extended, not replaced. The bytes must come before
        // finish(), or a voice could take the gap for the end.
        file_->extend(bytes);
        file_->finish();
    } else {
        file_ = std::make_shared<SoundFile>(std::move(bytes));
    }
    try {
        // A decoder of its own, so that measuring does not move a voice that is playing.
        milliseconds_ = Mp3(file_).milliseconds();
    } catch (const DataError& error) {
        isDamaged_ = true;
        return onFailed(error.what());
    }
    if (!hasBegun)
        begun();
    fetched();
}

void Sound::onFailed(const std::string& reason) {
    if (file_)
        file_->finish(); // who plays it ends where it ends
    // Makes ready() false, so the next play fetches again; voices keep their own reference.
    file_ = nullptr;
    failed(reason);
}

struct SoundChannel::State : Object {
    explicit State(SoundChannel& owner) : channel(&owner) {}

    void begin() {
        begunAt = Clock::milliseconds();
        if (!Clock::isHeld()) {
            voice = std::make_shared<Voice>(sound->file_, times, volume);
            Speaker::instance().play(voice);
        }
        if (sound->milliseconds() > 0)
            awaitEnd();
        else
            sound->fetched.add({this, &State::awaitEnd});
    }
    // As soon as it is known how long the sound is.
    void awaitEnd() {
        // With 10,000 ms played twice, begun 3,000 ms ago and 500 ms spent waiting, 2,500 are
        // played and 17,500 remain. For endless play the timer is not started.
        const double played = Clock::milliseconds() - begunAt - (voice ? voice->waited() : 0);
        end.setInterval(std::max(sound->milliseconds() * times - played, 0.0));
        if (times > 0)
            end.start();
    }
    void letGo() {
        end.stop();
        if (sound) {
            sound->begun.remove({this, &State::begin});
            sound->fetched.remove({this, &State::awaitEnd});
            sound->failed.remove({this, &State::letGo});
        }
        sound = nullptr;
    }
    // The voice may play on for the moment that the device is behind the clock.
    void finish() {
        // Comes first, so that the callback finds the channel free to play again.
        letGo();
        if (channel)
            channel->ended();
    }
    void silence() {
        if (voice)
            Speaker::instance().stop(voice);
        voice = nullptr;
    }

    SoundChannel* channel;
    Ref<Sound> sound; // while it plays or is awaited
    int times = 0;
    double volume = 1;
    std::shared_ptr<Voice> voice;
    double begunAt = 0;
    Timer end{0, 1, {this, &State::finish}};
};

SoundChannel::SoundChannel() : state_(make<State>(*this)) {}

SoundChannel::~SoundChannel() {
    stop();
    state_->channel = nullptr;
}

void SoundChannel::play(const Ref<Sound>& sound, int times) {
    stop();
    if (!sound || times == 0)
        return;
    state_->sound = sound;
    state_->times = times;
    // Needed even for a sound that is ready, since the rest of it may still fail to arrive.
    sound->failed.add({state_, &State::letGo});
    if (sound->ready())
        return state_->begin();
    sound->begun.add({state_, &State::begin});
    sound->fetch();
}

void SoundChannel::stop() {
    state_->letGo();
    state_->silence();
}

bool SoundChannel::playing() const {
    return bool(state_->sound);
}

void SoundChannel::setVolume(double volume) {
    state_->volume = std::max(volume, 0.0);
    if (state_->voice)
        state_->voice->setVolume(state_->volume);
}
