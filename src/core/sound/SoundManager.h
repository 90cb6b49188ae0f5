#pragma once

// Music, one effect at a time, and a voice, each by the number of its file (SoundEffectIds).
class SoundManager {
public:
    static bool isOpenSound(); // false in the cover edition, which has no sound at all
    static void initSound(bool off = false, double music = 1, double effects = 1);
    static void setSoundOff(bool off);

    static double musicVolume();
    static void setMusicVolume(double volume);
    static double audioVolume(); // of effects
    static void setAudioVolume(double volume);

    static void playMusic(int id); // again and again; while sound is off it waits for its return
    static void stopMusic();
    static void playAudio(int id); // an effect
    static void stopAudio();
    static void playEsAudio(int id); // a voice
    static void stopEsAudio();
};
