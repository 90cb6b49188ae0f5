/*
 * Plays music, effects and a voice on three channels that share one State. playMusic chooses the
 * song; when it ends, the pause timer leads to startMusic, which plays it again. A song that fails
 * leaves the cache, and the badLine timer hands its id to playMusic once more. Switching the sound
 * off stops all channels but keeps musicId and the remembered volumes, from which setSoundOff
 * restores them.
 */
#include "core/sound/SoundManager.h"

#include "core/config/ResourcePaths.h"
#include "core/load/LoadPaths.h"
#include "core/res/ResourceStore.h"
#include "runtime/sound/Sound.h"
#include "runtime/time/Timer.h"

#include <map>

namespace {

constexpr double PAUSE = 2000; // ms of silence before the music plays again

// A channel with the volume that it has, and the one that comes back with the sound.
struct Channel {
    SoundChannel sound;
    double volume = 1;
    double remembered = 1;

    void setVolume(double value) {
        // Negative values become 0; there is no upper limit here.
        volume = std::max(0.0, value);
        sound.setVolume(volume);
    }
};

void startMusic();
void tryAgain();

struct State {
    Channel music;
    Channel effects;
    SoundChannel voice;
    Timer pause{PAUSE, 1, &startMusic};
    Timer badLine{LoadConstants::FORGET_FAILURE, 1, &tryAgain}; // until music that has failed is asked for again
    double lastPause = 0;                                       // the interval of that timer
    Ref<Sound> song;
    int musicId = 0; // what comes back with the sound
    bool off = false;
    std::map<int, Ref<Sound>> sounds;

    State() {
        // Keeping this is possible because the State is made once and never moved or deleted.
        music.sound.ended = [this] { pause.start(); };
    }
};

State& state() {
    static State& only = *new State;
    return only;
}

Ref<Sound> getSound(int id) {
    Ref<Sound>& sound = state().sounds[id];
    if (!sound) {
        sound = make<Sound>(ResourcePaths::getSoundPath(id));
        // The handler holds a plain pointer, since a reference would make the sound keep itself
        // alive.
        sound->failed.add([id, failed = sound.get()] {
            // Read before the erase, which may release the last reference to the sound.
            const bool isDamaged = failed->isDamaged();
            state().sounds.erase(id); // the player may find it in another region
            if (id != state().musicId || !state().music.sound.playing())
                return; // no channel waits for it any more
            state().lastPause = LoadConstants::pauseAfter(state().lastPause, isDamaged);
            state().badLine.setInterval(state().lastPause);
            state().badLine.start();
        });
    }
    return sound;
}

void tryAgain() {
    SoundManager::playMusic(state().musicId);
}

void startMusic() {
    state().music.sound.play(state().song);
}

void play(SoundChannel& channel, int id) {
    // Checked before getSound, so a silent client does not even create the sound.
    if (SoundManager::isOpenSound() && id != 0 && !state().off)
        channel.play(getSound(id));
}

void setVolume(Channel& channel, double volume) {
    channel.setVolume(volume);
    // A volume set while the sound is off is not remembered: the earlier one returns with the
    // sound.
    if (!state().off)
        channel.remembered = channel.volume;
}

} // namespace

bool SoundManager::isOpenSound() {
    return !ResourceStore::COVER_OBRX;
}

void SoundManager::initSound(bool off, double music, double effects) {
    state().music.remembered = music;
    state().effects.remembered = effects;
    // Comes last, because it applies the volumes remembered above.
    setSoundOff(off);
}

void SoundManager::setSoundOff(bool off) {
    // Must be set before playMusic is called below, which starts nothing while this is true.
    state().off = off;
    for (Channel* channel : {&state().music, &state().effects})
        channel->setVolume(off ? 0 : channel->remembered);
    if (!off)
        return playMusic(state().musicId);
    stopMusic();
    stopAudio();
    stopEsAudio();
}

double SoundManager::musicVolume() {
    return state().music.volume;
}

void SoundManager::setMusicVolume(double volume) {
    setVolume(state().music, volume);
}

double SoundManager::audioVolume() {
    return state().effects.volume;
}

void SoundManager::setAudioVolume(double volume) {
    setVolume(state().effects, volume);
}

void SoundManager::playMusic(int id) {
    if (!isOpenSound())
        return;
    // The silence between two rounds counts as playing, so asking for the same music again does
    // not cut it short.
    const bool plays = state().music.sound.playing() || state().pause.running();
    // Worked out before musicId changes, as it compares with the old one. With id 0 a running song
    // is not stopped.
    const bool stays = state().off || id == 0 || (id == state().musicId && plays);
    // Other music begins with a fresh waiting time, while a retry with the same id keeps the one
    // reached so far.
    if (std::exchange(state().musicId, id) != id)
        state().lastPause = 0;
    if (stays)
        return;
    stopMusic();
    state().song = getSound(id);
    startMusic();
}

void SoundManager::stopMusic() {
    // musicId is left alone, so setSoundOff can bring the music back.
    state().music.sound.stop();
    state().pause.stop();
    state().badLine.stop();
}

void SoundManager::playAudio(int id) {
    play(state().effects.sound, id);
}

void SoundManager::stopAudio() {
    state().effects.sound.stop();
}

void SoundManager::playEsAudio(int id) {
    play(state().voice, id);
}

void SoundManager::stopEsAudio() {
    state().voice.stop();
}
