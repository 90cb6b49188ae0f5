#pragma once

struct SixArtsMessages {
    static void CG_SIX_ARTS_OPEN_PANEL();
    static void CG_SIX_ARTS_CULTURE_OPER(int operation); // 0: rolls, 1: rolls again, 2: takes the result
    static void CG_SIX_ARTS_STORE_GAS();
    static void CG_SIX_ARTS_UPGRADE(int art);       // its index + 1; 0: none is chosen
    static void CG_CHOOSE_SIX_ARTS_BUFF(int index); // 1 to 3
};
