#pragma once

// The buttons beside the boss. The server hears of the first two only.
struct BossInspireTypes {
    static constexpr int BOSSINSPIRE_EXPERIENCE = 1;
    static constexpr int BOSSINSPIRE_INGOT = 2;
    static constexpr int BOSSINSPIRE_REBIRTH = 3;
    static constexpr int BOSSINSPIRE_DEPLOY = 4;
};
