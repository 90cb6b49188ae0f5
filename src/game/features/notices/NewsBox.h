#pragma once
#include "game/features/notices/PopupNoticeRecord.h"

// News and notices of the server, one at a time in a small box at the lower right of the screen. Its button leads to
// what the notice is about.
struct NewsBox {
    static void show(const Ref<PopupNoticeRecord>& notice); // after those that wait; each once
    static void raise();                                    // above the HUD, which has come later
    static void clear();                                    // also what waits
};
