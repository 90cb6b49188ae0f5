#pragma once

struct OilMessages {
    static void CG_OPEN_OIL_BATTLE_PANEL();
};
