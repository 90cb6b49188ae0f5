/*
 * Packs the arguments of a request about generals into a body and sends it under its opcode,
 * without waiting for an answer.
 */
#include "game/features/generals/PetMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void PetMessages::CG_HIRE_PET(int tmplId) {
    NetworkFacade::instance().send(OpcodeTable::CG_HIRE_PET, ByteWriter().writeInt(tmplId));
}

void PetMessages::CG_REMOVE_BATTLE_PET(const Long64& petId) {
    NetworkFacade::instance().send(OpcodeTable::CG_REMOVE_BATTLE_PET, ByteWriter().write(petId));
}

void PetMessages::CG_HIREABLE_PET_LIST() {
    NetworkFacade::instance().send(OpcodeTable::CG_HIREABLE_PET_LIST);
}

// PetRosterController::requestPetBProps calls this behind a check for a request still pending; a
// direct call goes round that check.
void PetMessages::CG_PET_B_PROPS(const Long64& petId) {
    NetworkFacade::instance().send(OpcodeTable::CG_PET_B_PROPS, ByteWriter().write(petId));
}

void PetMessages::CG_WATCH_HUMAN_PET(const Long64& roleId) {
    NetworkFacade::instance().send(OpcodeTable::CG_WATCH_HUMAN_PET, ByteWriter().write(roleId));
}
