/*
 * Turns the server's fashion messages into calls on the fashion controller. The constructor ties
 * each opcode to a method, and that method takes the fields from the body in the order in which
 * they were written. Fields that nobody needs are still read, one by one, and dropped.
 */
#include "game/features/fashion/FashionMessageHandlers.h"

#include "core/data/Long64.h"
#include "game/config/OpcodeTable.h"
#include "game/data/ShopGoodsRecord.h"
#include "game/features/fashion/FashionController.h"
#include "game/frame/ControllerRegistry.h"

namespace {

// Looked up anew for each message, so no pointer to the controller is kept here.
FashionController& fashions() {
    return controllers().fashion();
}

} // namespace

FashionMessageHandlers::FashionMessageHandlers() {
    on(OpcodeTable::GC_SHOW_FASHION_STATE, &FashionMessageHandlers::GC_SHOW_FASHION_STATE);
    on(OpcodeTable::GC_FUMO_DETAILS, &FashionMessageHandlers::GC_FUMO_DETAILS);
    on(OpcodeTable::GC_FUMO_RESULT, &FashionMessageHandlers::GC_FUMO_RESULT);
    on(OpcodeTable::GC_SAVE_FUMO_DONE, &FashionMessageHandlers::GC_SAVE_FUMO_DONE);
    on(OpcodeTable::GC_ADDWEAR_PANEL_OPEN, &FashionMessageHandlers::GC_ADDWEAR_PANEL_OPEN);
    on(OpcodeTable::GC_FASHION_SLOT_INFO, &FashionMessageHandlers::GC_FASHION_SLOT_INFO);
    on(OpcodeTable::GC_FASHION_STONE_GOODS, &FashionMessageHandlers::GC_FASHION_STONE_GOODS);
    on(OpcodeTable::GC_FUMO_PANEL_OPEN, &FashionMessageHandlers::GC_FUMO_PANEL_OPEN);
    on(OpcodeTable::GC_USE_ADDWEAR_RESULT, &FashionMessageHandlers::GC_USE_ADDWEAR_RESULT);
    on(OpcodeTable::GC_WEAR_DETAILS, &FashionMessageHandlers::GC_WEAR_DETAILS);
}

// ---- Looks

void FashionMessageHandlers::GC_SHOW_FASHION_STATE(ByteReader& body) {
    Long64::read(body); // whose
    body.readByte();    // whether it is shown
}

void FashionMessageHandlers::GC_FASHION_SLOT_INFO(ByteReader& body) {
    Long64::read(body);
    body.readByte();
    body.readShort();
}

// ---- Wear

void FashionMessageHandlers::GC_ADDWEAR_PANEL_OPEN(ByteReader&) {
    fashions().openAddWear();
}

void FashionMessageHandlers::GC_WEAR_DETAILS(ByteReader& body) {
    // Read into a variable first: C++ does not fix the order in which arguments are evaluated, so
    // two reads within the call could swap the number and the text.
    const int amount = body.readInt();
    fashions().onWearDetails(amount, body.readUTF());
}

void FashionMessageHandlers::GC_USE_ADDWEAR_RESULT(ByteReader& body) {
    // The byte is only stepped over; the controller hears that an answer came, not what it was.
    body.readByte();
    fashions().onAddWearResult();
}

// ---- Enchanting

void FashionMessageHandlers::GC_FUMO_PANEL_OPEN(ByteReader&) {
    fashions().openEnchant();
}

void FashionMessageHandlers::GC_FUMO_DETAILS(ByteReader& body) {
    body.readInt();               // the price
    body.readShort();             // where the stone is
    for (int i = 0; i < 2; ++i) { // what the fashion has, and what the stone would give
        // Each round takes one list and then its text, so the body holds list, text, list, text
        // after the two numbers.
        body.readList(PropertyPair::read);
        body.readUTF();
    }
}

void FashionMessageHandlers::GC_FUMO_RESULT(ByteReader& body) {
    body.readList(PropertyPair::read);
    body.readUTF();
}

void FashionMessageHandlers::GC_SAVE_FUMO_DONE(ByteReader&) {
    fashions().onEnchantSaved();
}

void FashionMessageHandlers::GC_FASHION_STONE_GOODS(ByteReader& body) {
    // The list is read to its end before the controller gets it, so the shop panel never touches
    // the body.
    fashions().showStoneGoods(body.readList(ShopGoodsRecord::read));
}
