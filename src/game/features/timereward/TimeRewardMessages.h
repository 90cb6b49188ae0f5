/*
 * Declares the client's one request about the time reward, its claim.
 */
#pragma once

struct TimeRewardMessages {
    static void CG_GET_TIMEREWARD();
};
