#pragma once
#include <string>

// What the player has chosen on this device for the role that he plays. Each role has choices of its own, and begins
// with sound and with all questions.
struct GameSettingsData {
    // Whether the player is asked before he spends something, by the keys of LocalSettingKeys. An unknown key means no.
    static bool isConfirmOn(const std::string& key);
    static void setConfirm(const std::string& key, bool ask);

    static bool isMusicOn();
    static void setMusicOn(bool on);
    static bool isAudioOn(); // sound effects
    static void setAudioOn(bool on);
};
