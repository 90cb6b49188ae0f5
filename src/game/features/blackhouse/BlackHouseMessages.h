#pragma once

struct BlackHouseMessages {
    static void CG_ENTER_BLACK_HOUSE();
    static void CG_EXIT_BLACK_HOUSE();
    static void CG_BLACK_HOUSE_RESET();
    static void CG_ROTE_ROOM_DICE();
    static void CG_BLACK_HOUSE_FULL_DICE(bool isOn);    // all black dice show their most points
    static void CG_SELECT_ENTER_NEXT_STATE(bool isNow); // whether the encounter begins now or later
    static void CG_ROTE_BATTLE_DICE();
    static void CG_ROTE_ESCAPE_DICE();
    static void CG_BLACK_HOUSE_ADD_HP();
    static void CG_BLACK_HOUSE_SELECT_STORY(int choice);       // 1 to 3, the button of the story
    static void CG_BLACK_HOUSE_SELECT_BONUS_RESULT(int times); // how often the reward is taken, 1 to 3
    static void CG_GET_HOUSE_BONUS();
};
