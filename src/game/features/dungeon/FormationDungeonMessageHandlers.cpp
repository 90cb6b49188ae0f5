/*
 * Decodes the server's messages about formations and passes the results to the formation
 * controller. The constructor ties each opcode to a method, which reads the body in its fixed
 * order and keeps nothing itself.
 */
#include "game/features/dungeon/FormationDungeonMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/dungeon/MatrixFormationController.h"
#include "game/frame/ControllerRegistry.h"

using Handlers = FormationDungeonMessageHandlers;

namespace {

MatrixFormationController& controller() {
    return controllers().formation();
}

} // namespace

FormationDungeonMessageHandlers::FormationDungeonMessageHandlers() {
    on(OpcodeTable::GC_FORMATION_LIST, &Handlers::GC_FORMATION_LIST);
    on(OpcodeTable::GC_FORMATION_TEMPLATES, &Handlers::GC_FORMATION_TEMPLATES);
    on(OpcodeTable::GC_FORMATION_STATE, &Handlers::GC_FORMATION_STATE);
    on(OpcodeTable::GC_FORMATION_STATE_UPDATE, &Handlers::GC_FORMATION_STATE); // the same, of those that have changed
    on(OpcodeTable::GC_WIPOUT_FORMATION_INFO, &Handlers::GC_WIPOUT_FORMATION_INFO);
    on(OpcodeTable::GC_WIPOUT_FORMATION_END, &Handlers::GC_WIPOUT_FORMATION_END);
}

void Handlers::GC_FORMATION_LIST(ByteReader& body) {
    controller().onFormationList(body.readList(FormationDungeonInfoRecord::read));
}

void Handlers::GC_FORMATION_TEMPLATES(ByteReader& body) {
    // Templates have the same form as the formations of the list, so one read function serves
    // both.
    controller().onFormationTemplates(body.readList(FormationDungeonInfoRecord::read));
}

void Handlers::GC_FORMATION_STATE(ByteReader& body) {
    controller().onFormationState(FormationDungeonStates::read(body));
}

void Handlers::GC_WIPOUT_FORMATION_INFO(ByteReader& body) {
    body.readInt(); // it has no use here
    // Read into a variable first, because C++ does not fix the order in which a call's arguments
    // are evaluated; with both reads inside the call, the two values could be swapped.
    const int experience = body.readInt();
    controller().onRaidsInfo(experience, body.readInt());
}

void Handlers::GC_WIPOUT_FORMATION_END(ByteReader&) {
    controller().onRaidsEnd();
}
