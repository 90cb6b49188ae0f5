#pragma once

// A page is one tier of the rewards.
struct ChargeRewardMessages {
    static void CG_CALL_CHARGE_REWARD(int page); // asks what the tier holds
    static void CG_GET_CHARGE_REWARD(int page);  // claims the tier
};
