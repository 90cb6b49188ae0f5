/*
 * Reads the two training answers and passes them to PetTrainController. The reads must follow the
 * order of the fields in the body, since each one moves the reader on.
 */
#include "game/features/generals/PetTrainMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/generals/PetTrainController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

PetTrainController& controller() {
    return controllers().train();
}

// Takes three numbers in the order of PetTrainController::Values: strength, courage, wisdom.
PetTrainController::Values readValues(ByteReader& body) {
    PetTrainController::Values values;
    for (int& value : values)
        value = body.readInt();
    return values;
}

} // namespace

PetTrainMessageHandlers::PetTrainMessageHandlers() {
    on(OpcodeTable::GC_TRAIN_PANEL, &PetTrainMessageHandlers::GC_TRAIN_PANEL);
    on(OpcodeTable::GC_TRAIN_RESULT, &PetTrainMessageHandlers::GC_TRAIN_RESULT);
}

void PetTrainMessageHandlers::GC_TRAIN_PANEL(ByteReader& body) {
    const Long64 petId = Long64::read(body);
    // Declarators are evaluated from left to right, so base is read before trained; the price
    // follows them.
    const PetTrainController::Values base = readValues(body), trained = readValues(body);
    controller().onTrainPanel(petId, base, trained, body.readInt());
}

void PetTrainMessageHandlers::GC_TRAIN_RESULT(ByteReader& body) {
    const Long64 petId = Long64::read(body);
    const std::string words = body.readUTF();
    controller().onTrainResult(petId, words, readValues(body));
}
