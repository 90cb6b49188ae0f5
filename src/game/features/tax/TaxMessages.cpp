#include "game/features/tax/TaxMessages.h"

#include "game/config/OpcodeTable.h"
#include "game/frame/NetworkFacade.h"

void TaxMessages::CG_TAX_ACTION() {
    NetworkFacade::instance().send(OpcodeTable::CG_TAX_ACTION);
}
