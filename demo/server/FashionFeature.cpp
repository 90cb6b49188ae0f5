/*
 * Lets silk lengthen the wear of a fashion. One request shows what a piece of silk would give, and
 * a second one spends the silk and adds the days. Both look the silk up anew in the PRIM bag
 * through ItemsFeature, so nothing is remembered between them.
 */
#include "demo/server/FashionFeature.h"

#include "core/data/Long64.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/ItemsFeature.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

namespace {

const DemoFeature::Listed<FashionFeature> fashionFeature;

constexpr int DAYS = 30; // that silk is good for

} // namespace

FashionFeature::FashionFeature(DemoPlayer& owner) : DemoFeature(owner) {
    on(OpcodeTable::CG_WEAR_DETAILS, &FashionFeature::CG_WEAR_DETAILS);
    on(OpcodeTable::CG_USE_ADDWEAR, &FashionFeature::CG_USE_ADDWEAR);
    event("stones", &FashionFeature::offerStones);
}

void FashionFeature::open(int kind) {
    player.send(kind == SILK ? OpcodeTable::GC_ADDWEAR_PANEL_OPEN : OpcodeTable::GC_FUMO_PANEL_OPEN);
}

void FashionFeature::CG_WEAR_DETAILS(ByteReader& request) {
    const int slot = request.readShort();
    // The rest of the request names the owner, bag and slot of the fashion. It is read and
    // dropped, because silk gives the same days to whatever it mends.
    Long64::read(request);
    request.readByte();
    request.readShort();
    const DemoItem* silk = player.feature<ItemsFeature>().find(BagPackIds::PRIM, slot);
    if (!silk || silk->kind != SILK)
        return player.server.complain("there is no silk in this slot");
    player.send(OpcodeTable::GC_WEAR_DETAILS, ByteWriter().writeInt(DAYS).writeUTF(DemoItemKind::all().at(SILK).name));
}

void FashionFeature::CG_USE_ADDWEAR(ByteReader& request) {
    const int slot = request.readShort();
    const Long64 owner = Long64::read(request);
    const int bag = request.readByte(), fashionSlot = request.readShort();
    ItemsFeature& items = player.feature<ItemsFeature>();
    const DemoItem* silk = items.find(BagPackIds::PRIM, slot);
    DemoItem* fashion = items.find(bag, fashionSlot, owner);
    // Both items are checked before either changes, so a refused request costs no silk.
    if (!silk || silk->kind != SILK || !fashion)
        return player.server.complain("there is nothing to mend, or nothing to mend it with");
    // Days add up instead of starting anew: a wear of 10 becomes 40.
    fashion->wear += DAYS;
    items.change(bag, fashionSlot, owner);
    items.take(BagPackIds::PRIM, slot);
    player.send(OpcodeTable::GC_USE_ADDWEAR_RESULT, ByteWriter().writeByte(1));
}

void FashionFeature::offerStones() {
    ByteWriter body;
    body.writeShort(1).writeInt(1).writeInt(2060).writeShort(1).writeShort(1).writeUTF("gold").writeInt(30);
    player.send(OpcodeTable::GC_FASHION_STONE_GOODS, body.writeShort(0).writeShort(0));
}
