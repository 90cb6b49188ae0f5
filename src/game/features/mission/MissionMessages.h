#pragma once

// A mission is a chapter of stages, and a stage is a battle. Stages that have been won can be swept ("wiped out"): they
// bring what a victory brings, without a battle to watch.
struct MissionMessages {
    static void CG_GET_NORMAL_MISSION_LIST(int sceneId); // of a city
    static void CG_GET_ELITE_MISSION_LIST();
    static void CG_ENTER_MISSION(int missionId); // no window asks for it
    static void CG_GET_STAGE_LIST(int missionId);
    static void CG_GET_STAGE_DETAIL(int stageId);
    static void CG_ENTER_STAGE(int stageId); // begins the stage's battle
    static void CG_STAGE_WIPEOUT(int stageId, int times);
    static void CG_ELITE_STAGE_WIPEOUT(int missionId);
    static void CG_REFRESH_RAID(int missionId); // its stages can be fought again today
};
