#pragma once

// The two kinds of missions, and the state of a mission or a stage.
struct MissionStageStates {
    static constexpr int MISSION_NORMAL = 1;
    static constexpr int MISSION_BEST = 2; // elite

    static constexpr int STAGE_LOCK = 1;
    static constexpr int STAGE_OPEN = 2;
    static constexpr int STAGE_PASS = 3;    // passed, and still open
    static constexpr int STAGE_LIMITED = 4; // not now
};
