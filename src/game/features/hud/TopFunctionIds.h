#pragma once
#include "game/config/FunctionRightIds.h"

#include <array>

// The functions that the buttons at the top right of the screen open, and the names of their pictures without "top_".
struct TopFunctionIds {
    static constexpr int DAILYQUEST = 1;
    static constexpr int ARENA = 2;
    static constexpr int ACTIVITY = 5;
    static constexpr int CONVOY = 6;
    static constexpr int GUILDACTIVITY = 7;
    static constexpr int LOGINBONUS = 10;
    static constexpr int COIN_RUNE = 11;
    static constexpr int ARENA_BONUS = 12;
    static constexpr int ACTIVITY_BOUNDS = 13; // the notice board
    static constexpr int DRAUG = 16;
    static constexpr int DESTORY_DEPLOY = 17; // the dungeon of formations
    static constexpr int TAVERN = 18;
    static constexpr int BLESS = 19;
    static constexpr int BLACKHOUSE = 20;
    static constexpr int TWELVEHERO = 22;
    static constexpr int LANDLORDS = 24;
    static constexpr int WEAPON_FALLDOWN = 25; // divine weapons
    static constexpr int EUDEMON = 26;
    static constexpr int BEAUTY_RECEIVE = 27;
    static constexpr int TIME_AWARD = 28;
    static constexpr int SKILLSTONE = 30;
    static constexpr int NEW_ACTIVITY = 34;
    static constexpr int GOD_DART = 35;
    static constexpr int OFFLINE_BONUS_LIMIT = 50; // the button of a bonus has this plus the number of the bonus
    static constexpr int PRECHARGE_AWARD = 300;

    static constexpr const char* IMG_GUILD = "guild";
    static constexpr const char* IMG_BONUS = "gift";
    static constexpr const char* IMG_DESTORY_DEPLOY = "formation";
    static constexpr const char* IMG_BEAUTY = "beauty";
    static constexpr const char* IMG_BEAUTY_RECEIVE = "beauty_receive";
    static constexpr const char* IMG_GOD_DART = "goddart";
    static constexpr const char* IMG_PRECHARGE_AWARD = "rechargeicon";

    // Functions that belong into the handle of the board, the most wanted first. There is room for two.
    static constexpr std::array FUN_SORT = {ACTIVITY, ACTIVITY_BOUNDS, DAILYQUEST, CONVOY, TAVERN, ARENA, BLESS};
    // Those that are wanted every day, the most wanted last: the board opens scrolled to its end.
    static constexpr std::array EVERY_DAY = {BLESS, TAVERN, COIN_RUNE, GUILDACTIVITY, CONVOY, ARENA, DAILYQUEST};
    static constexpr std::array HIDE_FUNLIST = {NEW_ACTIVITY}; // never on the board, whatever a feature wants

    // Which right opens which function. Where one right opens two functions, the first one stands for it.
    struct Opened {
        int topFuncId;
        int rightId;
    };
    static constexpr std::array<Opened, 17> ALL_TOPFUNC = {{
        {DAILYQUEST, FunctionRightIds::DQ},
        {ARENA, FunctionRightIds::ARENA},
        {LOGINBONUS, FunctionRightIds::LOGIN_BONUS},
        {COIN_RUNE, FunctionRightIds::COIN_RUNE},
        {ARENA_BONUS, FunctionRightIds::ARENA},
        {ACTIVITY, FunctionRightIds::ACTIVITY},
        {CONVOY, FunctionRightIds::CONVOY},
        {TAVERN, FunctionRightIds::TAVERN},
        {DRAUG, FunctionRightIds::DRAUG_GRID_ONE},
        {DESTORY_DEPLOY, FunctionRightIds::FORMATION},
        {BLESS, FunctionRightIds::BLESS},
        {BLACKHOUSE, FunctionRightIds::BLACK_HOUSE},
        {SKILLSTONE, FunctionRightIds::SKILL_STONE},
        {WEAPON_FALLDOWN, FunctionRightIds::SENIOR_DQ},
        {LANDLORDS, FunctionRightIds::LANDOWNER},
        {TWELVEHERO, FunctionRightIds::OIL},
        {EUDEMON, FunctionRightIds::EUDEMON},
    }};
};
