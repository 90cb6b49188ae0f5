/*
 * Sends the player's landlord requests to the server, one opcode for each method. The methods
 * return nothing; answers come separately through LandlordMessageHandlers. The order of the writes
 * is the order of the fields in the message and must stay as it is.
 */
#include "game/features/landlords/LandlordMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void LandlordMessages::CG_LANDOWNER_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_LANDOWNER_INFO);
}

void LandlordMessages::CG_LANDOWNER_OWNER_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_LANDOWNER_OWNER_INFO);
}

void LandlordMessages::CG_LANDOWNER_PLAYER_LIST(int listKind) {
    NetworkFacade::instance().send(OpcodeTable::CG_LANDOWNER_PLAYER_LIST, ByteWriter().writeByte(listKind));
}

// The action goes first as one byte, then the id of the player it is done to.
void LandlordMessages::CG_LANDOWNER_ACT_INTERACTION(int action, const Long64& targetId) {
    NetworkFacade::instance().send(OpcodeTable::CG_LANDOWNER_ACT_INTERACTION,
                                   ByteWriter().writeByte(action).write(targetId));
}

void LandlordMessages::CG_LANDOWNER_ADD_NUM(int baseProp) {
    NetworkFacade::instance().send(OpcodeTable::CG_LANDOWNER_ADD_NUM, ByteWriter().writeByte(baseProp));
}

// The general who receives the experience comes before the labourer who earned it; both are plain
// Long64 values, so swapped arguments would still compile.
void LandlordMessages::CG_LANDOWNER_EXTRACT_EXP(const Long64& petId, const Long64& labourerId, bool isEscaped) {
    NetworkFacade::instance().send(OpcodeTable::CG_LANDOWNER_EXTRACT_EXP,
                                   ByteWriter().write(petId).write(labourerId).writeBoolean(isEscaped));
}
