#pragma once

// The numbers by which the client and its server speak of beauties.
struct BeautyConstants {
    // CG_BEAUTY_OP
    static constexpr int APPOINT = 1;
    static constexpr int RELAX = 2;
    static constexpr int BE_WITH = 3; // she follows the hero
    static constexpr int TOUCH = 4;
    static constexpr int RECEIVE = 5;
    static constexpr int USE_SKILL = 6;
    static constexpr int SCALE_DOWNTIME = 7; // of the skill that runs
    static constexpr int GET_FRUT = 8;
    static constexpr int SHOW_SKILL = 9; // asks what she can do

    // What she does.
    static constexpr int STATE_BE_WITH = 1;
    static constexpr int STATE_RELAX = 2;

    // CG_BEAUTY_ACT_OP: what wins her.
    static constexpr int EXTRA_RECHARGE = 1;
    static constexpr int EXTRA_SIGN = 2;
    static constexpr int EXTRA_COMSUME = 3;
    static constexpr int EXTRA_PHONE_CALL = 4;

    // What a touch gives.
    static constexpr int TYPE_COIN = 1;
    static constexpr int TYPE_PROP = 2;
    static constexpr int TYPE_TILI = 3; // stamina

    // Those who can be won.
    static constexpr int BEAUTY_LEN = 4;
    static constexpr int SIGN_ONE_TIME = 7;  // days for the second,
    static constexpr int SIGN_TWO_TIME = 25; // and for the third
    static constexpr int PHONE_SIGN = 1;     // the phone is bound

    // Skills.
    static constexpr int SKILLTYPE_MAKE = 1;
    static constexpr int SKILLTYPE_GROW = 2;
    static constexpr int SKILLTYPE_REMIX = 3;
    static constexpr int SKILLTYPE_BUFF = 4;
    static constexpr int SKILLTYPE_TILIDAN = 5;
    static constexpr int SKILLTYPE_TRIP = 6;
};
