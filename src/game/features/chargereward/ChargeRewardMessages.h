#pragma once

// A page is one tier of the rewards.
struct ChargeRewardMessages {
    static void CG_CALL_CHARGE_REWARD(int page); // what it holds
    static void CG_GET_CHARGE_REWARD(int page);
};
