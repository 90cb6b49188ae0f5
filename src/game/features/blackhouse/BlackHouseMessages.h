#pragma once

struct BlackHouseMessages {
    static void CG_ENTER_BLACK_HOUSE();
    static void CG_EXIT_BLACK_HOUSE();
    static void CG_BLACK_HOUSE_RESET();
    static void CG_ROTE_ROOM_DICE();
    static void CG_BLACK_HOUSE_FULL_DICE(bool isOn);    // each throw is the highest
    static void CG_SELECT_ENTER_NEXT_STATE(bool isNow); // the encounter begins now, or later
    static void CG_ROTE_BATTLE_DICE();
    static void CG_ROTE_ESCAPE_DICE();
    static void CG_BLACK_HOUSE_ADD_HP();
    static void CG_BLACK_HOUSE_SELECT_STORY(int choice);       // 1 to 3
    static void CG_BLACK_HOUSE_SELECT_BONUS_RESULT(int times); // 1 to 3 times the reward
    static void CG_GET_HOUSE_BONUS();
};
