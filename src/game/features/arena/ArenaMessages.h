#pragma once

struct ArenaMessages {
    static void CG_ENTER_ARENA();
    static void CG_START_CHALLENGE(int rank); // the rank of the player who is challenged
    static void CG_HERO_LIST();               // asks for the ranking
    static void CG_BUY_CHALLENGE_COUNT();
    static void CG_GET_ARENA_BONUS();
};
