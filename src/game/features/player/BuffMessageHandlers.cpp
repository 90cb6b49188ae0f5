/*
 * Decodes the four buff messages and passes each on to the buff controller. A list and an added
 * buff come as whole BuffRecords, a removal as an id, and an update as an id with a new text.
 */
#include "game/features/player/BuffMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/frame/ControllerRegistry.h"

BuffMessageHandlers::BuffMessageHandlers() {
    on(OpcodeTable::GC_BUFF_LIST, &BuffMessageHandlers::GC_BUFF_LIST);
    on(OpcodeTable::GC_BUFF_ADD, &BuffMessageHandlers::GC_BUFF_ADD);
    on(OpcodeTable::GC_BUFF_REMOVE, &BuffMessageHandlers::GC_BUFF_REMOVE);
    on(OpcodeTable::GC_BUFF_UPDATE, &BuffMessageHandlers::GC_BUFF_UPDATE);
}

void BuffMessageHandlers::GC_BUFF_LIST(ByteReader& body) {
    controllers().buff().setBuffs(body.readList(BuffRecord::read));
}

void BuffMessageHandlers::GC_BUFF_ADD(ByteReader& body) {
    controllers().buff().addBuff(BuffRecord::read(body));
}

void BuffMessageHandlers::GC_BUFF_REMOVE(ByteReader& body) {
    controllers().buff().removeBuff(body.readInt());
}

void BuffMessageHandlers::GC_BUFF_UPDATE(ByteReader& body) {
    // The id precedes the text on the wire, so it is read first, in its own statement.
    const int id = body.readInt();
    controllers().buff().updateBuffText(id, body.readUTF());
}
