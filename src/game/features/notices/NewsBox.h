#pragma once
#include "game/features/notices/PopupNoticeRecord.h"

// Shows news and notices of the server, one at a time, in a small box at the lower right of the screen. The button of
// the box leads to what the notice is about.
struct NewsBox {
    static void show(const Ref<PopupNoticeRecord>& notice); // waits for its turn; the same notice waits only once
    static void raise();                                    // brings the box above a HUD that was shown later
    static void clear();                                    // drops the notices that wait, too
};
