/*
 * Turns the two practice messages into calls of the practice controller: the start fills a
 * PracticeFigures, the stop gives a result code. The fields must be read in the order in which
 * they lie in the body.
 */
#include "game/features/practice/PracticeMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/frame/ControllerRegistry.h"

PracticeMessageHandlers::PracticeMessageHandlers() {
    on(OpcodeTable::GC_PRACTICE_START, &PracticeMessageHandlers::GC_PRACTICE_START);
    on(OpcodeTable::GC_PRACTICE_STOP, &PracticeMessageHandlers::GC_PRACTICE_STOP);
}

void PracticeMessageHandlers::GC_PRACTICE_START(ByteReader& body) {
    PracticeFigures figures;
    figures.baseExp = body.readInt();
    figures.seconds = body.readInt();
    // The read moves the reader on; without it expInterval would get this number.
    body.readInt(); // nobody shows it
    figures.expInterval = body.readInt();
    figures.expPerInterval = body.readInt();
    controllers().practice().practiceStarted(figures);
}

void PracticeMessageHandlers::GC_PRACTICE_STOP(ByteReader& body) {
    const int result = body.readByte();
    body.readInt(); // nobody shows it
    controllers().practice().practiceStopped(result);
}
