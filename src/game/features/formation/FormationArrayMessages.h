#pragma once
#include "game/features/formation/ArrayMemberRecord.h"

#include <vector>

// A formation is named by its index in the list that the server sent, not by its id.
struct FormationArrayMessages {
    static void CG_TALENT_LIST();
    static void CG_UPDATE_TALENT(int talentId, bool isQuick); // without cooling down
    static void CG_ARRAY_LIST();
    static void CG_CHANGE_PET_ARRAY(int index, const std::vector<ArrayMemberRecord>& changes); // only who moves
    static void CG_USE_ARRAY(int index);
    static void CG_CHANGE_LEADER(int index, int position);
};
