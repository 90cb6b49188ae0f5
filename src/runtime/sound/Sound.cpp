#include "runtime/sound/Sound.h"

#include "runtime/sound/Speaker.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"

Sound::Sound(const std::string& url) : url_(url) {
    stream_.done = {this, &Sound::onFile};
    stream_.failed = {this, [this](const std::string& reason) { failed(reason); }};
    fetch();
}

void Sound::fetch() {
    ByteStream::Options options;
    options.mostBytes = 64 << 20;
    if (!ready() && !stream_.loading())
        stream_.load(url_, options);
}

void Sound::onFile(Bytes& bytes) {
    const auto file = std::make_shared<const Bytes>(std::move(bytes));
    try {
        milliseconds_ = Mp3(file).milliseconds();
    } catch (const DataError& error) {
        return failed(error.what());
    }
    file_ = file;
    fetched();
}

struct SoundChannel::State : Object {
    explicit State(SoundChannel& owner) : channel(&owner) {}

    void begin() {
        if (!Clock::isHeld()) {
            voice = std::make_shared<Voice>(sound->file_, times, volume);
            Speaker::instance().play(voice);
        }
        if (times > 0) {
            end.setInterval(sound->milliseconds() * times);
            end.start();
        }
    }
    void letGo() {
        end.stop();
        if (sound) {
            sound->fetched.remove({this, &State::begin});
            sound->failed.remove({this, &State::letGo});
        }
        sound = nullptr;
    }
    // The voice may play on for the moment that the device is behind the clock.
    void finish() {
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
    if (sound->ready())
        return state_->begin();
    sound->fetched.add({state_, &State::begin});
    sound->failed.add({state_, &State::letGo});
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
