/*
 * Sends the claim for the login bonus, a request without a body.
 */
#include "game/features/noticeboard/LoginBonusMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void LoginBonusMessages::CG_GET_LOGINBONUS() {
    NetworkFacade::instance().send(OpcodeTable::CG_GET_LOGINBONUS);
}
