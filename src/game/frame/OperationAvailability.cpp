/*
 * Finds the handler that claims a function number and lets it open the function. The table is made
 * at first use with five controllers; others join through registerHandler().
 */
#include "game/frame/OperationAvailability.h"

#include "core/mvc/NotificationBus.h"
#include "game/features/fates/FateSlotController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/mission/MissionController.h"
#include "game/features/shop/PortableShopController.h"
#include "game/frame/ControllerRegistry.h"

#include <map>

namespace {

struct Handlers : Object {
    Handlers() {
        add(controllers().mission());
        add(controllers().fateSlot());
        add(controllers().pet());
        add(controllers().item());
        add(controllers().carryShop());
    }
    // A handler whose number is already taken replaces the earlier one.
    void add(BuildingFunctionHandler& handler) { byFunction[handler.functionId()] = &handler; }

    std::map<int, Ref<BuildingFunctionHandler>> byFunction;
};

Handlers& handlers() {
    return NotificationBus::createObject<Handlers>();
}

} // namespace

// Asking already acts: openFunction() runs here, so ask once for each tap.
int OperationAvailability::canOper(int functionId, int param) {
    const auto& known = handlers().byFunction;
    const auto handler = known.find(functionId);
    // UNKNOWN means that no handler claims the number, DECLINED that one does but has refused this
    // param.
    if (handler == known.end())
        return UNKNOWN;
    return handler->second->openFunction(param) ? OPENED : DECLINED;
}

void OperationAvailability::registerHandler(BuildingFunctionHandler& handler) {
    handlers().add(handler);
}
