/*
 * Ties four opcodes to handlers that decode the message body and hand the result to the oil
 * controller. A body is read in the order of the wire, so each read depends on those before it.
 */
#include "game/features/oil/OilMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/oil/OilBattleController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

OilBattleController& oil() {
    return controllers().oil();
}

} // namespace

OilMessageHandlers::OilMessageHandlers() {
    on(OpcodeTable::GC_OIL_BATTLE_PANEL, &OilMessageHandlers::GC_OIL_BATTLE_PANEL);
    on(OpcodeTable::GC_OIL_EQUIP_PANEL, &OilMessageHandlers::GC_OIL_EQUIP_PANEL);
    on(OpcodeTable::GC_OIL_EQUIP_ITEM, &OilMessageHandlers::GC_OIL_EQUIP_ITEM);
    on(OpcodeTable::GC_OIL_EQUIP_SUCCESS, &OilMessageHandlers::GC_OIL_EQUIP_SUCCESS);
}

void OilMessageHandlers::GC_OIL_BATTLE_PANEL(ByteReader& body) {
    // Read in a statement of its own, because C++ leaves open in which order the arguments of one
    // call are evaluated.
    const int requiredLevel = body.readInt();
    oil().onOilBattlePanel(requiredLevel, body.readList(OilEquipIconRecord::read));
}

void OilMessageHandlers::GC_OIL_EQUIP_PANEL(ByteReader& body) {
    oil().onOilEquipPanel(body.readInt());
}

void OilMessageHandlers::GC_OIL_EQUIP_ITEM(ByteReader& body) {
    oil().onOilEquipItem(ItemInstanceRecord::read(body));
}

void OilMessageHandlers::GC_OIL_EQUIP_SUCCESS(ByteReader&) {
    oil().onOilEquipSuccess();
}
