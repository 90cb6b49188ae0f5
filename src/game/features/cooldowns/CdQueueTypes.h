#pragma once
#include <cstdint>

// The kinds of queues in which a player waits.
struct CdQueueTypes {
    static constexpr int TYPE_EQUIP = 2;  // the forge; the player can buy more such queues
    static constexpr int TYPE_TALENT = 3; // talent research
    static constexpr int ARENA = 4;
    static constexpr int BOSS = 5; // to rise again against the world boss
    static constexpr int RAIDS = 7;
    static constexpr int TAX = 8; // one for each general who levies
    static constexpr int CONVOY = 9;
    static constexpr int CONVOY_ATTAKER = 10; // to rob the convoys of others
    static constexpr int MISSION_WIPEOUT = 11;

    static constexpr int VIEW_ITEM_TICK_INTERNAL = 1000; // milliseconds between two looks at a countdown

    // Tints for the signs of queues that are to be bought, or that are busy. Full colours would drown the pictures.
    static constexpr uint32_t LOCKED_TINT = 0x10308C;
    static constexpr uint32_t COOLING_TINT = 0x8C1010;
};
