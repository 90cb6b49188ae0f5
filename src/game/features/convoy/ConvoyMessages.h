#pragma once
#include "core/data/Long64.h"

// What the client asks at the river. The owner of a boat is the player who has sent it.
struct ConvoyMessages {
    static void CG_ENTER_CONVOY();
    static void CG_EXIT_CONVOY();
    static void CG_PREPARE_CONVOY();
    static void CG_CLOSE_CONVOY_PANEL();         // the preparation is closed
    static void CG_REPAIR_CONVOY_BOAT(int kind); // 1: with gold, 2: to the best boat at once
    static void CG_START_CONVOY();
    static void CG_QUICK_FINISH_CONVOY(int kind); // 1: faster, 2: at once
    static void CG_BUY_CONVOY_COUNT();
    static void CG_ATTACK_CONVOY_BOAT(const Long64& ownerId);
    static void CG_CONVOY_ATTACKED_MAIL_CALL_BACK(const Long64& id); // the player has read of an attack on his boat

    // Escorts
    static void CG_CONVOY_FRIEND_LIST();
    static void CG_CONVOY_STRANGE_LIST();
    static void CG_REQUIRE_CONVOY_HELP(int kind, const Long64& playerId); // 1: a friend, 2: a stranger
    static void CG_CANCEL_REQUEST_SABER();
    static void CG_CONVOY_SABER_ACCEPT(const Long64& askerId, bool accepts);
};
