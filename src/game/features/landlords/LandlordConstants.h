#pragma once

// The numbers by which the client and its server speak of landlords and those who work for them.
struct LandlordConstants {
    // What a player is.
    static constexpr int LANDLORD = 1;
    static constexpr int MOIL = 2; // a labourer, who works for a landlord
    static constexpr int FREEDOM = 3;

    // What CG_LANDOWNER_ADD_NUM buys one more of.
    static constexpr int BASEPROP_NONE = 0;
    static constexpr int BASEPROP_CATCH = 1;
    static constexpr int BASEPROP_FIGHT = 2;

    // The lists, each with the button that asks for it.
    static constexpr int CATCHBTN = 1;    // players who can be caught
    static constexpr int RESCUEBTN = 2;   // labourers of others, who can be set free
    static constexpr int INTERACTBTN = 3; // the player's labourers; for a labourer, his landlord
    static constexpr int BLEEDBTN = 4;    // the player's labourers at work
    static constexpr int HELPBTN = 5;     // members of the guild who could help

    // What CG_LANDOWNER_ACT_INTERACTION does to somebody. Revolt and buying free are buttons as well.
    static constexpr int PACIFY = 1;
    static constexpr int TORMENT = 2;
    static constexpr int HAPPY = 3;
    static constexpr int CURSE = 4;
    static constexpr int RELEASE = 5;
    static constexpr int FIGHTBTN = 6; // revolts against the landlord
    static constexpr int HELP = 7;
    static constexpr int RESCUE = 8;
    static constexpr int PUMP = 9;
    static constexpr int SQUEEZE = 10;
    static constexpr int SHUSHENBTN = 11; // buys the player free from his landlord
    static constexpr int CATCH = 12;
};
