#include "game/features/generals/BattleForceMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void BattleForceMessages::CG_HUMAN_BATTLEFORCE_INFO() {
    NetworkFacade::instance().send(OpcodeTable::CG_HUMAN_BATTLEFORCE_INFO);
}
