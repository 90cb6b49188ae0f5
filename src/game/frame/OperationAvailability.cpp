#include "game/frame/OperationAvailability.h"

#include "game/features/fateslot/FateSlotController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/mission/MissionController.h"
#include "game/features/shop/PortableShopController.h"
#include "game/frame/ControllerRegistry.h"

#include <map>

namespace {

using Handlers = std::map<int, Ref<BuildingFunctionHandler>>;

void add(Handlers& handlers, BuildingFunctionHandler& handler) {
    handlers[handler.functionId()] = &handler;
}

Handlers& handlers() {
    static Handlers all = [] {
        Handlers made;
        ControllerRegistry& controllers = ControllerRegistry::instance();
        add(made, controllers.mission());
        add(made, controllers.fateSlot());
        add(made, controllers.pet());
        add(made, controllers.item());
        add(made, controllers.carryShop());
        return made;
    }();
    return all;
}

} // namespace

int OperationAvailability::canOper(int functionId, int param) {
    const auto handler = handlers().find(functionId);
    if (handler == handlers().end())
        return UNKNOWN;
    return handler->second->openFunction(param) ? OPENED : DECLINED;
}

void OperationAvailability::registerHandler(BuildingFunctionHandler& handler) {
    add(handlers(), handler);
}
