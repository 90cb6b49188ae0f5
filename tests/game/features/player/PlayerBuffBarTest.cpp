/*
 * Sends buff messages through the handlers and looks at both ends: the records that the controller
 * keeps and the bar that the HUD draws from them. Several buffs may share an id, and the bar
 * slides out from the left edge.
 */
#include "game/features/player/PlayerBuffBar.h"

#include "game/config/OpcodeTable.h"
#include "game/features/player/BuffMessageHandlers.h"
#include "game/features/player/PlayerBuffController.h"
#include "game/frame/ControllerRegistry.h"
#include "tests/game/features/hud/HudFixture.h"

namespace {

// Lists and single additions share this layout, and a list merely puts its length in front.
void write(ByteWriter& body, int id, const std::string& effect) {
    body.writeInt(id).writeUTF("Blessing").writeInt(4).writeByte(0).writeUTF("From afar").writeInt(0);
    body.writeUTF(effect).writeShort(1).writeShort(9).writeUTF("8");
}

class PlayerBuffBarTest : public HudFixture {
protected:
    ~PlayerBuffBarTest() override { buffs.clear(); }

    static void add(int id, const std::string& effect = "+5%") {
        ByteWriter body;
        write(body, id, effect);
        say(OpcodeTable::GC_BUFF_ADD, body);
    }
    static void say(int opcode, const ByteWriter& body) { GameServer::say<BuffMessageHandlers>(opcode, body); }

    PlayerBuffController& buffs = controllers().buff();
    PlayerBuffBar& bar = hud.buffBar();
};

} // namespace

TEST_F(PlayerBuffBarTest, OnlyTheEndOfTheRowCanBeSeenUntilItIsDrawnOut) {
    ByteWriter list;
    list.writeShort(3);
    for (int id = 1; id <= 3; ++id)
        write(list, id, "+5%");
    say(OpcodeTable::GC_BUFF_LIST, list);
    // The row stands at -150, so just the last 35 of its 185 pixels are in view.
    EXPECT_EQ(bar.x(), 35 - 185);
    tap({17, 60 + 33});
    pass(300);
    EXPECT_EQ(bar.x(), 0);

    say(OpcodeTable::GC_BUFF_LIST, ByteWriter().writeShort(0));
    EXPECT_EQ(bar.childCount(), 0);
    add(4);
    pass(300);
    EXPECT_EQ(bar.x(), 0); // a new one shows itself
}

TEST_F(PlayerBuffBarTest, TheFirstOfItsIdIsMeant) {
    add(7, "first");
    add(7, "second");
    say(OpcodeTable::GC_BUFF_UPDATE, ByteWriter().writeInt(7).writeUTF("changed"));
    // The update reaches the first of the two. Removing an id that nobody has does nothing, and
    // removing 7 once takes the changed one away, so the untouched "second" comes forward.
    EXPECT_EQ(buffs.getBuff(7)->effectText, "changed");
    say(OpcodeTable::GC_BUFF_REMOVE, ByteWriter().writeInt(8));
    say(OpcodeTable::GC_BUFF_REMOVE, ByteWriter().writeInt(7));
    EXPECT_EQ(buffs.getBuff(7)->effectText, "second");
    say(OpcodeTable::GC_BUFF_REMOVE, ByteWriter().writeInt(7));
    EXPECT_FALSE(buffs.getBuff(7));
}
