#pragma once

struct StaminaMessages {
    static void CG_BUY_STAMINA();
};
