#pragma once

struct PracticeMessages {
    static void CG_PRACTICE_START();
    static void CG_PRACTICE_STOP();
};
