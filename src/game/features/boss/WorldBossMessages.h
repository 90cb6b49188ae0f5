#pragma once

struct WorldBossMessages {
    static void CG_ATTACK_BOSS();
    static void CG_QUIT_BOSS_ACT();
    static void CG_BOSS_HEARTEN(int kind); // 1: for experience, 2: for gold
    static void CG_BOSS_REVIVE();
};
