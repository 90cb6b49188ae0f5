#pragma once

struct CampBattleMessages {
    static void CG_ENTER_CAMP(int mode); // 0: once, 1: from now on by itself, 2: by itself again
    static void CG_STOP_CAMP();
    static void CG_EXIT_CAMP();
    static void CG_HEARTEN_CAMP(int kind); // 1: for experience, 2: for gold
};
