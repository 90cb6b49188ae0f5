#pragma once

// The numbers in the messages about beauties.
struct BeautyConstants {
    // What CG_BEAUTY_OP asks for.
    static constexpr int APPOINT = 1;
    static constexpr int RELAX = 2;
    static constexpr int BE_WITH = 3; // the beauty follows the hero
    static constexpr int TOUCH = 4;
    static constexpr int RECEIVE = 5;
    static constexpr int USE_SKILL = 6;
    static constexpr int SCALE_DOWNTIME = 7; // rain for a garden that grows
    static constexpr int GET_FRUT = 8;
    static constexpr int SHOW_SKILL = 9; // asks for the skill of the beauty

    // What a beauty does: she follows the hero, or stays at home.
    static constexpr int STATE_BE_WITH = 1;
    static constexpr int STATE_RELAX = 2;

    // What CG_BEAUTY_ACT_OP reports: the condition that wins a beauty.
    static constexpr int EXTRA_RECHARGE = 1;
    static constexpr int EXTRA_SIGN = 2;
    static constexpr int EXTRA_COMSUME = 3;
    static constexpr int EXTRA_PHONE_CALL = 4;

    // What a gift to a beauty brings.
    static constexpr int TYPE_COIN = 1;
    static constexpr int TYPE_PROP = 2;
    static constexpr int TYPE_TILI = 3; // stamina

    // The beauties who are won by visits.
    static constexpr int BEAUTY_LEN = 4;
    static constexpr int SIGN_ONE_TIME = 7;  // the second beauty comes after so many days of visits
    static constexpr int SIGN_TWO_TIME = 25; // the third one
    static constexpr int PHONE_SIGN = 1;     // the fourth one comes when the phone is bound

    // Skills.
    static constexpr int SKILLTYPE_MAKE = 1;
    static constexpr int SKILLTYPE_GROW = 2;
    static constexpr int SKILLTYPE_REMIX = 3;
    static constexpr int SKILLTYPE_BUFF = 4;
    static constexpr int SKILLTYPE_TILIDAN = 5;
    static constexpr int SKILLTYPE_TRIP = 6;
};
