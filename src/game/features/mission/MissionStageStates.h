#pragma once

// The kinds of missions, and how far the player has come with a mission or stage.
struct MissionStageStates {
    static constexpr int MISSION_NORMAL = 1; // belongs to a city
    static constexpr int MISSION_BEST = 2;   // an elite mission

    static constexpr int STAGE_LOCK = 1;
    static constexpr int STAGE_OPEN = 2;
    static constexpr int STAGE_PASS = 3;    // won, and can be fought again
    static constexpr int STAGE_LIMITED = 4; // closed at present

    static constexpr bool isEnterable(int state) { return state == STAGE_OPEN || state == STAGE_PASS; }
};
