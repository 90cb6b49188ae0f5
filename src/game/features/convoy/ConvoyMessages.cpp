/*
 * Sends the player's requests at the river to the server. Each function sends one opcode through
 * the shared NetworkFacade, either bare or with a body that a ByteWriter builds in place. Nothing
 * is stored or awaited: what the server answers arrives separately, through the message handlers.
 */
#include "game/features/convoy/ConvoyMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void ConvoyMessages::CG_ENTER_CONVOY() {
    NetworkFacade::instance().send(OpcodeTable::CG_ENTER_CONVOY);
}

void ConvoyMessages::CG_EXIT_CONVOY() {
    NetworkFacade::instance().send(OpcodeTable::CG_EXIT_CONVOY);
}

void ConvoyMessages::CG_PREPARE_CONVOY() {
    // The scene sends this when it opens the preparation; CG_CLOSE_CONVOY_PANEL is the counterpart
    // when the panel closes.
    NetworkFacade::instance().send(OpcodeTable::CG_PREPARE_CONVOY);
}

void ConvoyMessages::CG_CLOSE_CONVOY_PANEL() {
    NetworkFacade::instance().send(OpcodeTable::CG_CLOSE_CONVOY_PANEL);
}

void ConvoyMessages::CG_REPAIR_CONVOY_BOAT(int kind) {
    // The number goes out as given, so the caller keeps to 1 or 2. The Refit enum of the panel has
    // these values.
    NetworkFacade::instance().send(OpcodeTable::CG_REPAIR_CONVOY_BOAT, ByteWriter().writeInt(kind));
}

void ConvoyMessages::CG_START_CONVOY() {
    NetworkFacade::instance().send(OpcodeTable::CG_START_CONVOY);
}

void ConvoyMessages::CG_QUICK_FINISH_CONVOY(int kind) {
    NetworkFacade::instance().send(OpcodeTable::CG_QUICK_FINISH_CONVOY, ByteWriter().writeInt(kind));
}

void ConvoyMessages::CG_BUY_CONVOY_COUNT() {
    NetworkFacade::instance().send(OpcodeTable::CG_BUY_CONVOY_COUNT);
}

void ConvoyMessages::CG_ATTACK_CONVOY_BOAT(const Long64& ownerId) {
    NetworkFacade::instance().send(OpcodeTable::CG_ATTACK_CONVOY_BOAT, ByteWriter().write(ownerId));
}

void ConvoyMessages::CG_CONVOY_ATTACKED_MAIL_CALL_BACK(const Long64& id) {
    NetworkFacade::instance().send(OpcodeTable::CG_CONVOY_ATTACKED_MAIL_CALL_BACK, ByteWriter().write(id));
}

void ConvoyMessages::CG_CONVOY_FRIEND_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_CONVOY_FRIEND_LIST);
}

void ConvoyMessages::CG_CONVOY_STRANGE_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_CONVOY_STRANGE_LIST);
}

void ConvoyMessages::CG_REQUIRE_CONVOY_HELP(int kind, const Long64& playerId) {
    // The chained calls fix the order in the body: the kind first, then the player.
    NetworkFacade::instance().send(OpcodeTable::CG_REQUIRE_CONVOY_HELP, ByteWriter().writeInt(kind).write(playerId));
}

void ConvoyMessages::CG_CANCEL_REQUEST_SABER() {
    NetworkFacade::instance().send(OpcodeTable::CG_CANCEL_REQUEST_SABER);
}

void ConvoyMessages::CG_CONVOY_SABER_ACCEPT(const Long64& askerId, bool accepts) {
    // The answer travels as an int after the id: 1 when the player accepts, 0 when he refuses.
    NetworkFacade::instance().send(OpcodeTable::CG_CONVOY_SABER_ACCEPT, ByteWriter().write(askerId).writeInt(accepts));
}
