#pragma once
#include "runtime/display/Geometry.h"

#include <array>

// What all parts of a battle share: kinds of battles, places of the fighters, effects and timing.
struct BattleConstants {
    // ---- Kinds of battles, by what is fought for. The result of a report names the kind.

    static constexpr int STAGE_PVE = 1; // a stage of a mission
    static constexpr int ARENA_PVP = 2;
    static constexpr int FORMATION_PVE = 3; // the dungeon of formations
    static constexpr int CONVOY_PVE = 4;    // a boat is intercepted
    static constexpr int BOSS_PVE = 5;      // the world's boss
    static constexpr int CAMP_PVP = 6;
    static constexpr int GUILD_PVP = 7;
    static constexpr int GUILD_BOSS_PVE = 8;
    static constexpr int ASSISTROLE_PVE = 9;
    static constexpr int TWELVEHERO_PVE = 11; // with oil equipment
    static constexpr int LANDLORDS_PVP = 12;
    static constexpr int LANDLORDS_HELP_PVP = 13;
    static constexpr int HEGEMONWAR_PVP = 14;
    static constexpr int HEROES_PVP = 16;
    static constexpr int PROVINCE_BATTLE_PVP = 17;
    static constexpr int CHALLENGE_LORD_PVP = 18;

    // ---- Places of the fighters

    // Slots 0 to 8 attack from the left, 9 to 17 defend on the right: three columns from the front to the back, each
    // from the top down. Substitutes have higher numbers and no place until they enter.
    static constexpr int FIGHTER_TOTAL = 18;
    static constexpr std::array<Point, FIGHTER_TOTAL> POS = {{
        {504, 381},
        {491, 451},
        {476, 527},
        {408, 381},
        {390, 451},
        {371, 527},
        {318, 381},
        {295, 451},
        {264, 527},
        {700, 381},
        {714, 451},
        {730, 527},
        {795, 381},
        {812, 451},
        {831, 527},
        {883, 381},
        {909, 451},
        {940, 527},
    }}; // where the feet of a fighter in the slot stand in the scene
    static constexpr bool hasPlace(int slot) { return slot >= 0 && slot < FIGHTER_TOTAL; }
    static constexpr bool attacks(int slot) { return slot < FIGHTER_TOTAL / 2; }

    // The order in which fighters are put on the field, so that whoever stands lower covers those behind.
    static constexpr std::array<int, FIGHTER_TOTAL> SHOWINDEX = {6,  3,  0,  9, 12, 15, 7,  4,  1,
                                                                 10, 13, 16, 8, 5,  2,  11, 14, 17};

    // ---- Effects: words and marks

    static constexpr const char* MORALE_RES = "24011"; // on a fighter of full morale
    static constexpr const char* FANGJI = "24016";     // a counter-attack
    static constexpr const char* BAOJI = "24013";      // a critical hit
    static constexpr const char* BISHA = "24019";      // a deadly strike
    static constexpr const char* SHANBI = "24015";     // dodged
    static constexpr const char* DANGE = "24022";      // parried
    static constexpr const char* HIT = "24021";        // a hit, or a death
    static constexpr const char* SKILL = "10030";      // before a skill
    static constexpr const char* TIBU = "30023";       // a substitute enters

    // ---- Timing

    static constexpr int READY_TIME = 1500;    // ms before the first action
    static constexpr int BUFF_TIME = 1000;     // ms from a buff to the next action
    static constexpr double ATTACK_TIME = 0.8; // s from the end of an attack to the next action
    static constexpr double MOVE_TIME = 0.2;   // s that an attacker runs to the target, and back
    static constexpr double END_TIME = 0.5;    // s from the last action to the result
    static constexpr double MOVE_BLUR = 40;    // how far a running attacker is blurred sideways

    // ---- What the player may do

    static constexpr int REPLAY_BTN = 1; // as the body of EXIT_BATTLE: the player wants to see the battle again

    static constexpr int SKIP_NO = 0;      // there is nothing to skip
    static constexpr int SKIP_RIGHT = 1;   // whoever has the right to may skip the battle
    static constexpr int SKIP_NORIGHT = 2; // everybody may skip it: it is a replay
};

// The bits of a fighter's buffs.
struct BattleBuffFlags {
    static constexpr int BUFF_BATI_KUANG = 1;
    static constexpr int BUFF_BATI_MO = 2;
    static constexpr int BUFF_BATI_QUAN = 4;
    static constexpr int BUFF_BATI_SHENG = 8;
    static constexpr int BUFF_BATI_SHI = 16;
    static constexpr int BUFF_SLEEP = 32;
    static constexpr int BUFF_COMA = 64;
    static constexpr int BUFF_POISON = 128;
    static constexpr int BUFF_BATI_GONG = 256;
    static constexpr int BUFF_HIDING = 512; // half transparent, without an effect

    struct Shown {
        int flag;
        const char* effect; // plays as long as the bit is set
    };
    static constexpr std::array<Shown, 9> EFFECTS = {{{BUFF_BATI_KUANG, "24002"},
                                                      {BUFF_BATI_MO, "24004"},
                                                      {BUFF_BATI_QUAN, "24006"},
                                                      {BUFF_BATI_SHENG, "24008"},
                                                      {BUFF_BATI_SHI, "24010"},
                                                      {BUFF_SLEEP, "24017"},
                                                      {BUFF_COMA, "24018"},
                                                      {BUFF_POISON, "24020"},
                                                      {BUFF_BATI_GONG, "24036"}}};
};
