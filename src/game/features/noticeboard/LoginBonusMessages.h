#pragma once

struct LoginBonusMessages {
    static void CG_GET_LOGINBONUS();
};
