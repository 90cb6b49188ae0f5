#pragma once

struct CycleActivityMessages {
    static void CG_CYCLE_ACTIVITY_PANEL();
};
