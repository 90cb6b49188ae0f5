#pragma once

// Requests about daily quests, coin runes and gifts for the time offline.
struct DailyQuestMessages {
    static void CG_USE_CR_DETAIL(); // asks what a coin rune costs and gives now
    static void CG_USE_CR();
    static void CG_BATCH_USE_CR();
    static void CG_AUTO_USE(bool isOn);
    static void CG_TOP_BONUS(int index); // a gift for the time offline
    static void CG_DQ_ACCEPT(int kind);  // a kind of quest; DROP_QUEST gives up the accepted one
    static void CG_DQ_FINISH2(int mode); // FINISH_NORMAL hands the quest in, FINISH_QUICK ends it at once for gold
    static void CG_DQ_FINISH(int mode);  // no window sends it
    static void CG_DQ_FULL_STAR();
    static void CG_DQ_REFRESH();
    // `direct` is the number that the server sent with the pieces. Template -1: any piece.
    static void CG_DQ_SELECT_DEBRIS(int direct, int templateId);
};
