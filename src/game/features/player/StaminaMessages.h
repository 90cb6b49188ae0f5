#pragma once

// What the client asks for stamina.
struct StaminaMessages {
    static void CG_BUY_STAMINA(); // at the price that the server has named last
};
