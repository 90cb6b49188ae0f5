/*
 * Answers the client's question how a player could become stronger with a fixed list of advice,
 * the same for everybody.
 */
#include "demo/server/DemoFeature.h"
#include "game/config/OpcodeTable.h"

namespace {

// The server knows what would make a player stronger.
class BattleForceFeature : public DemoFeature {
public:
    explicit BattleForceFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_HUMAN_BATTLEFORCE_INFO, &BattleForceFeature::CG_HUMAN_BATTLEFORCE_INFO);
    }

private:
    struct Way {
        int window;
        const char *category, *advice;
    };
    // The number names the window and is not the position in the list: it jumps from 4 to 9. A new
    // way needs just a new row here, since the handler takes both the count and the entries from
    // this table.
    static constexpr Way WAYS[] = {{1, "Forge", "Enhance what your generals wear"},
                                   {2, "Research", "Study the art of war"},
                                   {3, "Spirits", "Refine the spirits of your weapons"},
                                   {4, "Tavern", "Invite heroes to a feast"},
                                   {9, "Fates", "Hunt for better fates"},
                                   {11, "Six arts", "Practise the six arts"},
                                   {15, "Mall", "Look for rare goods"}};

    void CG_HUMAN_BATTLEFORCE_INFO(ByteReader&) {
        ByteWriter body;
        // The count goes first, so that the reader knows how many entries follow.
        body.writeShort(int(std::size(WAYS)));
        for (const Way& way : WAYS)
            body.writeInt(way.window).writeUTF(way.category).writeUTF(way.advice);
        player.send(OpcodeTable::GC_BATTLEFORCE_GUIDE, body);
    }
};
const DemoFeature::Listed<BattleForceFeature> battleForceFeature;

} // namespace
