/*
 * Sends the requests of a training: open the panel, roll, keep the roll.
 */
#include "game/features/generals/PetTrainMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void PetTrainMessages::CG_TRAIN_PANEL(const Long64& petId) {
    NetworkFacade::instance().send(OpcodeTable::CG_TRAIN_PANEL, ByteWriter().write(petId));
}

void PetTrainMessages::CG_TRAIN(const Long64& petId, int mode) {
    NetworkFacade::instance().send(OpcodeTable::CG_TRAIN, ByteWriter().write(petId).writeByte(mode));
}

// Carries only the general's id and not the rolled values, so the server has to know the last roll
// itself.
void PetTrainMessages::CG_TRAIN_SAVE(const Long64& petId) {
    NetworkFacade::instance().send(OpcodeTable::CG_TRAIN_SAVE, ByteWriter().write(petId));
}
