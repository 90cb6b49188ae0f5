#pragma once

struct ArenaMessages {
    static void CG_ENTER_ARENA();
    static void CG_START_CHALLENGE(int rank); // of who is challenged
    static void CG_HERO_LIST();               // the rank list
    static void CG_BUY_CHALLENGE_COUNT();
    static void CG_GET_ARENA_BONUS();
};
