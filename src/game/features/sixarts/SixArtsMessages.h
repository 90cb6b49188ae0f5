#pragma once

// Requests about the six arts, see SixArtsController.
struct SixArtsMessages {
    static void CG_SIX_ARTS_OPEN_PANEL();
    static void CG_SIX_ARTS_CULTURE_OPER(int operation); // 0: throws, 1: throws again, 2: keeps the result
    static void CG_SIX_ARTS_STORE_GAS();
    static void CG_SIX_ARTS_UPGRADE(int art);       // the art's index + 1, or 0 for any art
    static void CG_CHOOSE_SIX_ARTS_BUFF(int index); // 1 to 3
};
