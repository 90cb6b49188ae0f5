/*
 * Registers for the stamina price message and hands its two numbers to the controller that keeps
 * the price.
 */
#include "game/features/player/StaminaPriceMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/player/StaminaPurchaseController.h"
#include "game/frame/ControllerRegistry.h"

StaminaPriceMessageHandlers::StaminaPriceMessageHandlers() {
    on(OpcodeTable::GC_STAMINA_PRICE, &StaminaPriceMessageHandlers::GC_STAMINA_PRICE);
}

void StaminaPriceMessageHandlers::GC_STAMINA_PRICE(ByteReader& body) {
    // The reads follow the order of the body: cost, then gain.
    const int cost = body.readShort();
    const int get = body.readShort();
    controllers().phyPrice().setPrice(cost, get);
}
