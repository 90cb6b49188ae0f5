#pragma once

struct BlessMessages {
    static void CG_OPEN_BLESS_PANEL(bool needLists); // whether the client does not know yet what there is to win
    static void CG_BLESS(int kind);                  // 1, 2 or 3: with one, ten or thirty sticks
};
