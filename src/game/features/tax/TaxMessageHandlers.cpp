/*
 * Decodes the server's two messages about the levy and hands them to the tax controller. The
 * constructor ties each opcode to its method, and the panel info must be read in the order of its
 * fields.
 */
#include "game/features/tax/TaxMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/tax/TaxFactorRecord.h"
#include "game/features/tax/TaxLevyController.h"
#include "game/frame/ControllerRegistry.h"

TaxMessageHandlers::TaxMessageHandlers() {
    on(OpcodeTable::GC_TAX_PANEL_INFO, &TaxMessageHandlers::GC_TAX_PANEL_INFO);
    on(OpcodeTable::GC_TAX_SUCCESS, &TaxMessageHandlers::GC_TAX_SUCCESS);
}

void TaxMessageHandlers::GC_TAX_PANEL_INFO(ByteReader& body) {
    body.readInt(); // the stage from which the player asked
    const int chancePrice = body.readInt();
    std::vector<TaxFactorRecord> grades;
    // The count is read once, before the first record; zero gives an empty list, which is still
    // passed on.
    for (int count = body.readShort(); count > 0; --count)
        grades.push_back(TaxFactorRecord::read(body));
    controllers().tax().showLevyPanel(chancePrice, grades);
}

void TaxMessageHandlers::GC_TAX_SUCCESS(ByteReader&) {
    controllers().tax().onLevySuccess();
}
