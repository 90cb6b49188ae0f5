/*
 * Gives each kind of daily counter a fixed number from 1 to 42. They are plain int constants, so
 * they can be passed or compared as int without a cast.
 */
#pragma once

// What the server counts for each day; DailyCounterController knows how much of it is left.
struct DailyCounterTypes {
    // The server does the counting, so a number has to mean the same on both sides; renaming a
    // constant is harmless to that, renumbering it is not.
    static constexpr int BUY_STAMINA = 1;
    static constexpr int LOGINBONUS = 2;
    static constexpr int COIN_RUNE = 3;
    static constexpr int LEFT_CHALLENGE_COUNT = 4;
    static constexpr int TODAY_BOUGHT_CHALLENGE_COUNT = 5;
    // The number 6 is skipped. The values are written out for this reason: numbered by position,
    // this one would become 6 and those after it would shift too.
    static constexpr int LEFT_FREE_HUNTFATE_TIMES = 7;
    static constexpr int CALL_HUNTER_TIMES = 8;
    static constexpr int DAILY_QUEST_TIMES = 9;
    static constexpr int DAILY_BONUS = 10;
    static constexpr int YUANBAO_DROP = 11;
    static constexpr int REFRESH_RAID = 12;
    static constexpr int TAX_INCREASE_NUM = 13;
    static constexpr int TAX_CAN_DO_NUMBER = 14;
    static constexpr int CONVOY_COUNT = 15;
    static constexpr int CONVOY_SABER_COUNT = 16;
    static constexpr int CONVOY_ATTACK_COUNT = 17;
    static constexpr int CONVOY_REPAIR_COUNT = 18;
    static constexpr int GUILD_PRAY_TIME = 19;
    static constexpr int SIXART_CULTURE = 20;
    static constexpr int SIXART_FREE_RECULTURE = 21;
    static constexpr int SIXART_FULL_AIR = 22;
    // Numbers do not group by subject: the other CONVOY counters are 15 to 18, so a range check
    // would miss these two.
    static constexpr int CONVOY_BUY_COUNT = 23;
    static constexpr int CONVOY_LEFT_BUY_COUNT = 24;
    static constexpr int DRAUG_FREE_SIFT = 25;
    static constexpr int FORMATION_FREE_FRESH = 26;
    static constexpr int FORMATION_VIP_FRESH = 27;
    static constexpr int FLOWER_PRESENT = 28;
    static constexpr int TAVERN_FREE_TIME = 29;
    static constexpr int TAVERN_YUANBAO_TIME = 30;
    static constexpr int GUILD_JOIN_BLOCKADEDEMO = 31;
    static constexpr int BLESS = 32;
    static constexpr int BLACKHOUSE = 33;
    static constexpr int ROBFOOD = 34;
    static constexpr int LOGIN_SIGN = 35;
    static constexpr int WEAPON_REFINE = 36;
    static constexpr int LANDOWNER_CAPTURE = 37;
    static constexpr int LANDOWNER_RESCUE = 38;
    static constexpr int LANDOWNER_SEEK_HELP = 39;
    static constexpr int LANDOWNER_INTERACT = 40;
    static constexpr int LANDOWNER_AGAINST = 41;
    static constexpr int BEAUTY_SIGN_TIMES = 42;
};
