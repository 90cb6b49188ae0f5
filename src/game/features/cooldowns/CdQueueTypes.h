#pragma once
#include <cstdint>

// What a player has to wait for, by the kind of its queue.
struct CdQueueTypes {
    static constexpr int TYPE_EQUIP = 2;  // enhancing equipment; more queues can be bought
    static constexpr int TYPE_TALENT = 3; // talent research
    static constexpr int ARENA = 4;
    static constexpr int BOSS = 5; // rising again against the world boss
    static constexpr int RAIDS = 7;
    static constexpr int TAX = 8; // one for each general who levies
    static constexpr int CONVOY = 9;
    static constexpr int CONVOY_ATTAKER = 10; // those who lie in wait for one
    static constexpr int MISSION_WIPEOUT = 11;

    static constexpr int VIEW_ITEM_TICK_INTERNAL = 1000; // milliseconds between two looks at a countdown

    // How the sign of a queue is tinted that must be bought, or waited for. Full colours would drown its picture.
    static constexpr uint32_t LOCKED_TINT = 0x10308C;
    static constexpr uint32_t COOLING_TINT = 0x8C1010;
};
