/*
 * Sends the requests to begin and to end a practice, both as bare opcodes without a body.
 */
#include "game/features/practice/PracticeMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void PracticeMessages::CG_PRACTICE_START() {
    NetworkFacade::instance().send(OpcodeTable::CG_PRACTICE_START);
}

void PracticeMessages::CG_PRACTICE_STOP() {
    NetworkFacade::instance().send(OpcodeTable::CG_PRACTICE_STOP);
}
