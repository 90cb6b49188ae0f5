#pragma once

// What the client asks outside of any feature.
struct SystemMessages {
    static void CG_PING(); // the answer sets the ServerClock
    static void CG_CONFIRM_DIALOG(int dialogId, int answer);
    static void CG_ASSISTANT_PANEL();
    static void CG_CHECK_FEATURE(int checkId); // turns one option of the settings' assistant on or off
    static void CG_CHECK_ALL();                // the same for all options
};
