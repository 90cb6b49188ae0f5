/*
 * Reads the three six arts messages and passes their values to SixArtsController, which keeps them
 * and tells the panel.
 */
#include "game/features/sixarts/SixArtsMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/sixarts/SixArtsController.h"
#include "game/frame/ControllerRegistry.h"

SixArtsMessageHandlers::SixArtsMessageHandlers() {
    on(OpcodeTable::GC_SIX_ARTS_DICE, &SixArtsMessageHandlers::GC_SIX_ARTS_DICE);
    on(OpcodeTable::GC_SIX_ARTS_INFO, &SixArtsMessageHandlers::GC_SIX_ARTS_INFO);
    on(OpcodeTable::GC_SIX_ARTS_VALUES, &SixArtsMessageHandlers::GC_SIX_ARTS_VALUES);
}

void SixArtsMessageHandlers::GC_SIX_ARTS_DICE(ByteReader& body) {
    // The variables of one declaration are initialised from left to right, so the three bytes are
    // read in this order. As arguments of the call below, they could be read in any order.
    const int mode = body.readByte(), dice = body.readByte(), recultureCount = body.readByte();
    controllers().sixarts().showDice(mode, dice, recultureCount);
}

void SixArtsMessageHandlers::GC_SIX_ARTS_INFO(ByteReader& body) {
    // Both numbers stand before the list in the body, so they are read before the call that reads
    // the list.
    const int culture = body.readInt(), gas = body.readByte();
    controllers().sixarts().showInfo(culture, gas, body.readList(SixArtsLevelRecord::read));
}

void SixArtsMessageHandlers::GC_SIX_ARTS_VALUES(ByteReader& body) {
    controllers().sixarts().showBuffValues(body.readList(SixArtsValueRecord::read));
}
