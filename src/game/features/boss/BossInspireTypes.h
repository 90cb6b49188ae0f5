#pragma once

// What the buttons below the boss do. The first two inspire the player's men, and are also the kinds that
// CG_BOSS_HEARTEN names.
struct BossInspireTypes {
    static constexpr int BOSSINSPIRE_EXPERIENCE = 1;
    static constexpr int BOSSINSPIRE_INGOT = 2;
    static constexpr int BOSSINSPIRE_REBIRTH = 3;
    static constexpr int BOSSINSPIRE_DEPLOY = 4;
};
