/*
 * Declares one private method for each tavern message; whoever owns the object only has to
 * construct it, as the constructor registers them all.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

// The server's messages about the tavern: prices, cards, teachers and collections.
class TavernMessageHandlers : public MessageHandlerBase {
public:
    TavernMessageHandlers();

private:
    // All these methods share one signature, so that on() can take any of them.
    void GC_TAVERN_OPER_STATES(ByteReader& body);
    void GC_TAVERN_VISIT_RESULT(ByteReader& body);
    void GC_TAVERN_COLLECT_INFO(ByteReader& body);
    void GC_TAVERN_CARD_REMOVE(ByteReader& body);
    void GC_TAVERN_FOOD_HERO_LIST(ByteReader& body);
    void GC_TAVERN_FOOD_HERO_ADD(ByteReader& body);
    void GC_TAVERN_FOOD_HERO_EATEN(ByteReader& body);
    void GC_TAVERN_FOOD_HERO_REMOVE(ByteReader& body);
};
