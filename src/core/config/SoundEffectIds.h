/*
 * Passed to ResourcePaths::getSoundPath, a number from here becomes the name of an mp3 file on the
 * resource server: CITY gives sound/20001.mp3. A value can therefore change only together with the
 * name of its file.
 */
#pragma once

// Sounds, by the numbers of their files.
struct SoundEffectIds {
    // Music, played again and again.
    static constexpr int CITY = 20001;
    static constexpr int BATTLE = 20002;

    static constexpr int OPEN_PANEL = 21001;
    static constexpr int CLOSE_PANEL = 21002;
    static constexpr int GET_MONEY = 21003;
    static constexpr int PLAYER_LEVELUP = 21004;
    static constexpr int GET_MESSAGE = 21005;
    static constexpr int FINISH_MISSION = 21006;
    static constexpr int GET_ITEM = 21007;
    static constexpr int ITEM_LEVELUP = 21008;

    // Of a battle.
    static constexpr int BATTLE_HIT = 22001;
    static constexpr int BATTLE_SKILL = 22002;
    static constexpr int BATTLE_CRITICAL = 22003;
    static constexpr int BATTLE_DEATH = 22004;
    static constexpr int BATTLE_VICTORY = 22005;
    static constexpr int BATTLE_DEFEAT = 22006;

    static constexpr int INIT = 40001;
};
