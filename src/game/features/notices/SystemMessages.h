#pragma once

struct SystemMessages {
    static void CG_PING(); // ServerClock asks for the time
    static void CG_CONFIRM_DIALOG(int dialogId, int answer);
    static void CG_ASSISTANT_PANEL();
    static void CG_CHECK_FEATURE(int checkId); // of the settings' assistant,
    static void CG_CHECK_ALL();                // or all of them
};
