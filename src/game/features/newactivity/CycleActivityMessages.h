/*
 * Static functions only, so that they can serve directly as callbacks.
 */
#pragma once

struct CycleActivityMessages {
    static void CG_CYCLE_ACTIVITY_PANEL();
    static void CG_CYCLE_ACTIVITY_INFO(int activityId);
    static void CG_GET_CYCLE_ACTIVITY_BONUS(int activityId, int entryId);
};
