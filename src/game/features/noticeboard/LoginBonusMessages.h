#pragma once

// Claims the bonus for logging in, which has its own button on the HUD. The notice board has ActivityBonusMessages.
struct LoginBonusMessages {
    static void CG_GET_LOGINBONUS();
};
