/*
 * Binds the server's messages about generals to methods that read the body and pass the result to
 * PetRosterController. Nothing is kept here: the order of the fields lives in these methods and in
 * the records' read functions, while sorting, storing and telling the windows are the roster's
 * work.
 */
#include "game/features/generals/PetMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/generals/HireablePetRecord.h"
#include "game/features/generals/PetRosterController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

PetRosterController& roster() {
    return controllers().pet();
}

} // namespace

PetMessageHandlers::PetMessageHandlers() {
    on(OpcodeTable::GC_PET_LIST, &PetMessageHandlers::GC_PET_LIST);
    on(OpcodeTable::GC_PET_INFO, &PetMessageHandlers::GC_PET_INFO);
    on(OpcodeTable::GC_PET_REMOVED, &PetMessageHandlers::GC_PET_REMOVED);
    on(OpcodeTable::GC_HIREABLE_PET_LIST, &PetMessageHandlers::GC_HIREABLE_PET_LIST);
    on(OpcodeTable::GC_HIRE_PET_SUCCESS, &PetMessageHandlers::GC_HIRE_PET_SUCCESS);
    on(OpcodeTable::GC_ROLE_PET_DETAILS, &PetMessageHandlers::GC_ROLE_PET_DETAILS);
}

void PetMessageHandlers::GC_PET_LIST(ByteReader& body) {
    roster().setPetList(body.readList(PetInfoRecord::read));
}

void PetMessageHandlers::GC_PET_INFO(ByteReader& body) {
    roster().updatePetInfo(PetInfoRecord::read(body));
}

void PetMessageHandlers::GC_PET_REMOVED(ByteReader& body) {
    roster().removePet(Long64::read(body));
}

void PetMessageHandlers::GC_HIREABLE_PET_LIST(ByteReader& body) {
    // Read in a statement of its own: C++ does not fix the order in which arguments are evaluated,
    // and the count comes before the list in the body.
    const int maxCount = body.readInt();
    roster().setHireablePets(maxCount, body.readList(HireablePetRecord::read));
}

void PetMessageHandlers::GC_HIRE_PET_SUCCESS(ByteReader& body) {
    roster().hirePetSuccess(body.readInt());
}
