#pragma once

struct BlackHouseMessages {
    static void CG_ENTER_BLACK_HOUSE();
};
