#include "demo/server/ItemsFeature.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

#include <algorithm>

namespace {

enum Status { BEGUN = 1, DONE = 2, PAID = 3 };

struct Kit {
    const char *title, *goal, *story;
    std::vector<DemoItem> items;
};
const std::vector<Kit> KITS = {
    {"The first bag",
     "Find your way through the city",
     "Zhuge Liang smiles behind his fan: \"Who knows every gate is never caught behind one.\"",
     {{2001, 5}}},
    {"The second bag",
     "Win a battle",
     "\"Strike where nobody waits for you, and the drums need not beat for long.\"",
     {{2010, 20}, {2012, 5}}},
    {"The third bag",
     "Befriend three generals",
     "\"One stick breaks. Bind three together, and they hold up a roof.\"",
     {{2004, 2}, {2011, 3}, {2070, 2}}},
    {"The fourth bag",
     "Borrow arrows from Cao Cao",
     "\"There will be fog on the river in three days. Bring twenty boats, and a good cup of tea.\"",
     {{2003}, {2060, 2}, {2005}}},
    {"The fifth bag",
     "Wait for the east wind",
     "\"All is ready. Now we have only to wait for the wind.\"",
     {{2061, 2}}}};

// The strategist has left the player a few brocade bags. Each new one comes when the last has been paid out.
class KitsFeature : public DemoFeature {
public:
    explicit KitsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_KITS_BONUS, &KitsFeature::CG_KITS_BONUS);
        event("strategy", &KitsFeature::fulfil);
    }

    void enter() override {
        ByteWriter body;
        body.writeShort(newest() + 1);
        for (int kit = 0; kit <= newest(); ++kit)
            write(body, kit);
        player.send(OpcodeTable::GC_KITS_LIST, body);
    }

private:
    int& newest() { return player.number("kit", 2); }
    int& status() { return player.number("kit's status", BEGUN); }

    void write(ByteWriter& body, int kit) {
        const Kit& known = KITS[size_t(kit)];
        const std::string goal = std::string("<font color='#ffedc4'>") + known.goal +
                                 "</font>"; // the client colours all of the line, and only the state shall be red
        body.writeInt(kit + 1).writeUTF(known.title).writeUTF(goal).writeUTF(known.story);
        body.writeByte(kit == newest() ? status() : int(PAID)).writeShort(int(known.items.size()));
        for (const DemoItem& item : known.items)
            body.writeUTF(std::to_string(item.kind) + "=" + std::to_string(item.amount));
    }

    void setStatus(int reached) {
        status() = reached;
        player.send(OpcodeTable::GC_KITS_STATUS, ByteWriter().writeInt(newest() + 1).writeByte(reached));
    }

    void fulfil() {
        if (status() == BEGUN)
            setStatus(DONE);
    }

    void CG_KITS_BONUS(ByteReader&) {
        if (status() != DONE)
            return player.server.complain("no bonus bag can be claimed");
        for (const DemoItem& item : KITS[size_t(newest())].items)
            player.feature<ItemsFeature>().give(BagPackIds::PRIM, item.kind, item.amount);
        setStatus(PAID);
        if (newest() + 1 == int(KITS.size()))
            return;
        ++newest();
        status() = BEGUN;
        ByteWriter body;
        write(body, newest());
        player.send(OpcodeTable::GC_KITS_INFO, body);
    }
};
const DemoFeature::Listed<KitsFeature> listed;

} // namespace
