#pragma once

struct DailyQuestMessages {
    static void CG_USE_CR_DETAIL(); // what a coin rune costs and gives now
    static void CG_USE_CR();
    static void CG_BATCH_USE_CR();
    static void CG_AUTO_USE(bool isOn);
    static void CG_TOP_BONUS(int index); // a gift for the time offline
    static void CG_DQ_ACCEPT(int kind);  // 1 to 6; -1 gives up the accepted one
    static void CG_DQ_FINISH2(int mode); // 0: hands it in, 1: ends it at once for gold
    static void CG_DQ_FINISH(int mode);  // no window asks for it
    static void CG_DQ_FULL_STAR();
    static void CG_DQ_REFRESH();
    static void CG_DQ_SELECT_DEBRIS(int direct, int templateId); // the first as the server gave it; -1: any piece
};
