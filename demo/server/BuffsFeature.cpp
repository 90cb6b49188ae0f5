/*
 * Shows the client a fixed table of eight buffs. On entering, the player gets the first three as a
 * list; after that, single ones are added or removed by id. Nothing here remembers which are
 * active, so each call just sends its message.
 */
#include "demo/server/BuffsFeature.h"

#include "game/config/OpcodeTable.h"

namespace {

const DemoFeature::Listed<BuffsFeature> buffsFeature;

struct Buff {
    const char *name, *effect, *story;
};

constexpr Buff BUFFS[] = {
    {"Market day", "+20% coins", "The merchants of Peach Garden are in a good mood."},
    {"Mountain spring", "+4% life", "Whoever drinks from it does not tire."},
    {"Guard of honour", "+5% defence", "The captain's men walk before you."},
    {"Whetted blades", "+5% attack", "The smith has worked all night."},
    {"Lucky star", "+8% fate", "It stands above your house."},
    {"Incense", "+12% experience", "Your guild has burnt it for you."},
    {"Peach wine", "+3% life", "From the innkeeper, with her regards."},
    {"Old scrolls", "+6% research", "The scribe has found them in the cellar."},
};

// Ids start at 1 and must stay within the table: id 8 reads BUFFS[7]. The list and the single
// message share this layout.
void write(ByteWriter& body, int id) {
    const Buff& buff = BUFFS[id - 1];
    body.writeInt(id).writeUTF(buff.name).writeInt(id).writeByte(0).writeUTF(buff.story).writeInt(0);
    body.writeUTF(buff.effect).writeShort(0);
}

} // namespace

void BuffsFeature::enter() {
    ByteWriter body;
    // Must match the number of buffs that the loop writes.
    body.writeShort(3);
    for (int id = 1; id <= 3; ++id)
        write(body, id);
    player.send(OpcodeTable::GC_BUFF_LIST, body);
}

void BuffsFeature::add(int id) {
    ByteWriter body;
    write(body, id);
    player.send(OpcodeTable::GC_BUFF_ADD, body);
}

void BuffsFeature::remove(int id) {
    player.send(OpcodeTable::GC_BUFF_REMOVE, ByteWriter().writeInt(id));
}
