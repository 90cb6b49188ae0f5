/*
 * Decodes the server's messages about the tavern and hands the results to the TavernController.
 * The constructor ties each opcode to a method, which reads the body and makes one call to the
 * controller. No state is kept here. A body has no names for its fields, so the order of the reads
 * is the format of the message.
 */
#include "game/features/tavern/TavernMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/tavern/TavernController.h"
#include "game/frame/ControllerRegistry.h"

using Handlers = TavernMessageHandlers;

namespace {

// Looked up for each message, so that no reference to the controller is held here.
TavernController& controller() {
    return controllers().tavern();
}

} // namespace

TavernMessageHandlers::TavernMessageHandlers() {
    on(OpcodeTable::GC_TAVERN_OPER_STATES, &Handlers::GC_TAVERN_OPER_STATES);
    on(OpcodeTable::GC_TAVERN_VISIT_RESULT, &Handlers::GC_TAVERN_VISIT_RESULT);
    on(OpcodeTable::GC_TAVERN_COLLECT_INFO, &Handlers::GC_TAVERN_COLLECT_INFO);
    on(OpcodeTable::GC_TAVERN_CARD_REMOVE, &Handlers::GC_TAVERN_CARD_REMOVE);
    on(OpcodeTable::GC_TAVERN_FOOD_HERO_LIST, &Handlers::GC_TAVERN_FOOD_HERO_LIST);
    on(OpcodeTable::GC_TAVERN_FOOD_HERO_ADD, &Handlers::GC_TAVERN_FOOD_HERO_ADD);
    on(OpcodeTable::GC_TAVERN_FOOD_HERO_EATEN, &Handlers::GC_TAVERN_FOOD_HERO_EATEN);
    on(OpcodeTable::GC_TAVERN_FOOD_HERO_REMOVE, &Handlers::GC_TAVERN_FOOD_HERO_REMOVE);
}

void Handlers::GC_TAVERN_OPER_STATES(ByteReader& body) {
    controller().onOperStates(body.readList(TavernStateRecord::read));
}

void Handlers::GC_TAVERN_VISIT_RESULT(ByteReader& body) {
    // The read has to stay, since it moves the reader on to the start of the list.
    body.readInt(); // a result without a use
    controller().onVisitResult(body.readList(TavernCollectionHeroRecord::read));
}

void Handlers::GC_TAVERN_COLLECT_INFO(ByteReader& body) {
    // This list comes first in the body and needs a statement of its own: C++ does not fix the
    // order in which arguments are evaluated, so two reads within one call could be swapped.
    const TavernController::Heroes heroes = body.readList(TavernCollectionHeroRecord::read);
    controller().onCollectInfo(heroes, body.readList(TavernCollectionRecord::read));
}

void Handlers::GC_TAVERN_CARD_REMOVE(ByteReader& body) {
    controller().onCardRemove(body.readByte());
}

void Handlers::GC_TAVERN_FOOD_HERO_LIST(ByteReader& body) {
    controller().onFoodHeroList(body.readList(TavernHeroRecord::read));
}

void Handlers::GC_TAVERN_FOOD_HERO_ADD(ByteReader& body) {
    // A single hero is read by the same function as those of the list above, so a change to the
    // record's layout touches both messages.
    controller().onFoodHeroAdd(TavernHeroRecord::read(body));
}

void Handlers::GC_TAVERN_FOOD_HERO_EATEN(ByteReader& body) {
    // This message and the next one both carry a single number. Only the call to the controller
    // tells a hero who has taught from one who was removed.
    controller().onFoodHeroEaten(body.readInt());
}

void Handlers::GC_TAVERN_FOOD_HERO_REMOVE(ByteReader& body) {
    controller().onFoodHeroRemove(body.readInt());
}
