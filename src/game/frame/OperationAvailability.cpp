#include "game/frame/OperationAvailability.h"

#include "game/features/fates/FateSlotController.h"
#include "game/features/generals/PetRosterController.h"
#include "game/features/items/ItemBagController.h"
#include "game/features/mission/MissionController.h"
#include "game/features/shop/PortableShopController.h"
#include "game/frame/ControllerRegistry.h"

int OperationAvailability::canOper(int functionId, int param) {
    BuildingFunctionHandler* const handlers[] = {&controllers().mission(), &controllers().fateSlot(),
                                                 &controllers().pet(), &controllers().item(),
                                                 &controllers().carryShop()};
    for (BuildingFunctionHandler* handler : handlers)
        if (handler->functionId() == functionId)
            return handler->openFunction(param) ? OPENED : DECLINED;
    return UNKNOWN;
}
