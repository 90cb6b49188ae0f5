#pragma once

struct BlessMessages {
    static void CG_OPEN_BLESS_PANEL(bool needLists); // the client does not know the rewards yet
    static void CG_BLESS(int kind);                  // 1 to 3
};
