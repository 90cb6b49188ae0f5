#pragma once

// The numbers in the messages of the black house, and those by which its parts tell each other what has been played.
struct BlackHouseConstants {
    // Keys of the values that the server changes: three of the player, and two of his opponent.
    static constexpr int ROLE_HP = 1;
    static constexpr int ROLE_DICE = 2;
    static constexpr int ROLE_OMEN = 3;
    static constexpr int BOSS_HP = 11;
    static constexpr int BOSS_DICE = 12;

    // States of a square on the floor. A card that opens a square has the same number.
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

    // What the player can do about an encounter: put it off, or begin it.
    static constexpr int CARDGHOST_DELAY = 1;
    static constexpr int CARDGHOST_START = 2;

    // Steps of a turn or a fight. Each names the animation that has just ended.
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

    // Layers of the scene.
    static constexpr int NORMALLAYER = 0;
    static constexpr int BOSSLAYER = 1;
    static constexpr int ESCAPELAYER = 2;

    // How a round of a fight or an escape has ended.
    static constexpr int RESULT_NONE = 0; // another round follows
    static constexpr int RESULT_SELF_WIN = 1;
    static constexpr int RESULT_BOSS_WIN = 2;

    // States of a run. Every other number means that the run goes on.
    static constexpr int FINISH = 4;         // the run is over
    static constexpr int FINISH_NOBONUS = 5; // the run is over, but the player has not taken his reward
};
