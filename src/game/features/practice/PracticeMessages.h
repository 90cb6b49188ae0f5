#pragma once

// What the client asks of the practice.
struct PracticeMessages {
    static void CG_PRACTICE_START();
    static void CG_PRACTICE_STOP();
};
