/*
 * Decodes what the server sends about eudemons and passes it on. The constructor ties each opcode
 * to a method; that method reads the body and calls EudemonController with the result. The cost
 * tables are the exception: they go straight into the static fields of EudemonConstants. Reading
 * moves the reader forward, so the order of the reads in a method is the layout of the message and
 * must not change.
 */
#include "game/features/eudemon/EudemonMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/eudemon/EudemonConstants.h"
#include "game/features/eudemon/EudemonController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// Looks the controller up for each message, so the handlers keep no pointer to it.
EudemonController& eudemon() {
    return controllers().eudemon();
}

} // namespace

EudemonMessageHandlers::EudemonMessageHandlers() {
    // A new message needs a line here as well as its method; the method alone is not tied to an
    // opcode.
    on(OpcodeTable::GC_EUDEMON_LIST, &EudemonMessageHandlers::GC_EUDEMON_LIST);
    on(OpcodeTable::GC_EUDEMON_BATTLE, &EudemonMessageHandlers::GC_EUDEMON_BATTLE);
    on(OpcodeTable::GC_EUDEMON_REMOVED, &EudemonMessageHandlers::GC_EUDEMON_REMOVED);
    on(OpcodeTable::GC_EUDEMON_UPDATE, &EudemonMessageHandlers::GC_EUDEMON_UPDATE);
    on(OpcodeTable::GC_EUDEMON_HUNT_INFO, &EudemonMessageHandlers::GC_EUDEMON_HUNT_INFO);
    on(OpcodeTable::GC_EUDEMON_HUNT_LOCK, &EudemonMessageHandlers::GC_EUDEMON_HUNT_LOCK);
    on(OpcodeTable::GC_EUDEMON_TEMPLATE, &EudemonMessageHandlers::GC_EUDEMON_TEMPLATE);
    on(OpcodeTable::GC_EUDEMON_TEMPLATES, &EudemonMessageHandlers::GC_EUDEMON_TEMPLATES);
    on(OpcodeTable::GC_EUDEMON_COST_TABLES, &EudemonMessageHandlers::GC_EUDEMON_COST_TABLES);
    on(OpcodeTable::GC_EUDEMON_QUICK_HUNT_PANEL, &EudemonMessageHandlers::GC_EUDEMON_QUICK_HUNT_PANEL);
    on(OpcodeTable::GC_EUDEMON_QUICK_HUNT_RESULT, &EudemonMessageHandlers::GC_EUDEMON_QUICK_HUNT_RESULT);
    on(OpcodeTable::GC_EUDEMON_TALENT_INFO, &EudemonMessageHandlers::GC_EUDEMON_TALENT_INFO);
    on(OpcodeTable::GC_MERGE_TALENT_INFO, &EudemonMessageHandlers::GC_MERGE_TALENT_INFO);
}

void EudemonMessageHandlers::GC_EUDEMON_LIST(ByteReader& body) {
    // Read into a local first, because C++ does not fix the order in which arguments are
    // evaluated: with both reads inside the call, the list could be read before the id.
    const Long64 battleId = Long64::read(body);
    eudemon().eudemonListReceived(battleId, body.readList(EudemonRecord::read));
}

void EudemonMessageHandlers::GC_EUDEMON_BATTLE(ByteReader& body) {
    eudemon().battleEudemonReceived(Long64::read(body));
}

void EudemonMessageHandlers::GC_EUDEMON_REMOVED(ByteReader& body) {
    eudemon().eudemonRemoved(Long64::read(body));
}

void EudemonMessageHandlers::GC_EUDEMON_UPDATE(ByteReader& body) {
    eudemon().eudemonUpdated(EudemonRecord::read(body));
}

void EudemonMessageHandlers::GC_EUDEMON_HUNT_INFO(ByteReader& body) {
    eudemon().huntInfoReceived(EudemonHuntRecord::read(body));
}

void EudemonMessageHandlers::GC_EUDEMON_HUNT_LOCK(ByteReader& body) {
    eudemon().huntLocksReceived(body.readList(&ByteReader::readInt));
}

void EudemonMessageHandlers::GC_EUDEMON_TEMPLATE(ByteReader& body) {
    eudemon().exchangeTemplateReceived(EudemonTemplateRecord::read(body));
}

void EudemonMessageHandlers::GC_EUDEMON_TEMPLATES(ByteReader& body) {
    eudemon().templatesReceived(body.readList(EudemonTemplateRecord::read));
}

void EudemonMessageHandlers::GC_EUDEMON_COST_TABLES(ByteReader& body) {
    // The message holds five lists one after another. The first three wait in locals until all
    // five have been read.
    const std::vector<int> refreshCosts = body.readList(&ByteReader::readInt);
    const std::vector<int> lockCosts = body.readList(&ByteReader::readInt);
    const std::vector<int> soulsOfFragments = body.readList(&ByteReader::readInt);
    // Read and dropped all the same, since the list of pairs starts only after it.
    body.readList(&ByteReader::readInt); // the highest levels, which only the server needs
    EudemonConstants::removeExchangeHunInfo = body.readList(PropertyPair::read);
    EudemonConstants::freshXueMaiYuanBao = refreshCosts;
    EudemonConstants::lockCost = lockCosts;
    EudemonConstants::spritExchange = soulsOfFragments;
}

void EudemonMessageHandlers::GC_EUDEMON_QUICK_HUNT_PANEL(ByteReader& body) {
    // The list comes before the number in the body, so it is read in a statement of its own.
    const std::vector<int> times = body.readList(&ByteReader::readInt);
    eudemon().quickHuntPanelReceived(times, body.readInt());
}

void EudemonMessageHandlers::GC_EUDEMON_QUICK_HUNT_RESULT(ByteReader& body) {
    // Two of the three values are read ahead, which leaves a single read inside the call and so
    // keeps their order certain.
    const bool goesOn = body.readBoolean();
    const int coins = body.readInt();
    eudemon().quickHuntResult(goesOn, coins, body.readInt());
}

void EudemonMessageHandlers::GC_EUDEMON_TALENT_INFO(ByteReader& body) {
    eudemon().talentInfoReceived(EudemonDetailRecord::read(body));
}

void EudemonMessageHandlers::GC_MERGE_TALENT_INFO(ByteReader& body) {
    // The slot is a short, while the id that EudemonNameRecord reads next is an int.
    const int slot = body.readShort();
    eudemon().mergeTalentInfoReceived(slot, EudemonNameRecord::read(body));
}
