#pragma once

// The numbers by which the black house speaks with its server, and its parts with each other.
struct BlackHouseConstants {
    // The keys of new values: the player's, and those of the boss.
    static constexpr int ROLE_HP = 1;
    static constexpr int ROLE_DICE = 2;
    static constexpr int ROLE_OMEN = 3;
    static constexpr int BOSS_HP = 11;
    static constexpr int BOSS_DICE = 12;

    // Squares of the road. The cards that open them have the same numbers.
    static constexpr int ROAD_CLOSE = 0;
    static constexpr int ROAD_ITEM = 1;
    static constexpr int ROAD_EVENT = 2;
    static constexpr int ROAD_OMEN = 3;
    static constexpr int ROAD_NONE = 4;

    static constexpr int CARD_ITEM = 1;
    static constexpr int CARD_EVENT = 2;
    static constexpr int CARD_OMEN = 3;
    static constexpr int CARD_NONE = 4;
    static constexpr int CARD_START = 5;
    static constexpr int CARD_OVER = 6;

    // Buttons of an encounter.
    static constexpr int CARDGHOST_DELAY = 1;
    static constexpr int CARDGHOST_START = 2;

    // What has been played to its end.
    static constexpr int CALLBACK_ROOMDICE = 0;
    static constexpr int CALLBACK_ROAD = 1;
    static constexpr int CALLBACK_NOCARDDICE = 2;
    static constexpr int CALLBACK_CARDDICE = 3;
    static constexpr int CALLBACK_CARDDICEEND = 4;
    static constexpr int CALLBACK_CARDBUFFSTART = 5;
    static constexpr int CALLBACK_CARDBUFFEND = 6;
    static constexpr int CALLBACK_CLOSECARD = 7;
    static constexpr int CALLBACK_CLOSECARDGHOST = 8;
    static constexpr int CALLBACK_SELFDICE = 9;
    static constexpr int CALLBACK_SELFNUM = 10;
    static constexpr int CALLBACK_BOSSDICE = 11;
    static constexpr int CALLBACK_BOSSNUM = 12;
    static constexpr int CALLBACK_VIPBONUS = 17;
    static constexpr int CALLBACK_STARTCARD = 18;

    static constexpr int NORMALLAYER = 0;
    static constexpr int BOSSLAYER = 1;
    static constexpr int ESCAPELAYER = 2;

    // A round against the boss.
    static constexpr int RESULT_NONE = 0; // it goes on
    static constexpr int RESULT_SELF_WIN = 1;
    static constexpr int RESULT_BOSS_WIN = 2;

    // The run. Every other state means that it goes on.
    static constexpr int FINISH = 4;
    static constexpr int FINISH_NOBONUS = 5; // its reward has not been taken
};
