#include "demo/server/BattleFeature.h"
#include "demo/server/ItemsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/items/BagPackIds.h"

namespace {

using Bags = BagPackIds;
using Keys = GamePropertyKeys;

constexpr int OIL = 2072;
constexpr int PRICE = 20'000;
constexpr const char* HEROES[] = {"Zhang Liao", "Xu Huang",     "Sun Shangxiang", "Pang Tong", "Gan Ning",  "Zhou Yu",
                                  "Dian Wei",   "Lady Zhurong", "Xun Yu",         "Ma Chao",   "Diao Chan", "Lu Bu"};
constexpr int TOP = std::size(HEROES);

// Twelve heroes stand on a ladder. Each who is beaten gives a drop of oil, which makes a worn piece of equipment a
// tenth better. "heroes 11" has the player beaten so many already.
class OilFeature : public DemoFeature {
public:
    explicit OilFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_OPEN_OIL_BATTLE_PANEL, &OilFeature::CG_OPEN_OIL_BATTLE_PANEL);
        on(OpcodeTable::CG_START_OIL_BATTLE, &OilFeature::CG_START_OIL_BATTLE);
        on(OpcodeTable::CG_OPEN_EXCHANGE_OIL_SHOP, &OilFeature::CG_OPEN_EXCHANGE_OIL_SHOP);
        on(OpcodeTable::CG_SELECT_OIL_EQUIP, &OilFeature::CG_SELECT_OIL_EQUIP);
        on(OpcodeTable::CG_OIL_EQUIP, &OilFeature::CG_OIL_EQUIP);
        event("heroes", &OilFeature::jump);
    }

    void enter() override {
        if (beaten() > 0)
            jump(beaten());
    }

private:
    int& beaten() const { return player.feature<PlayerFeature>().has(Keys::OIL_BATTLE_LEVEL); }
    int levelFor(int step) const { return 35 + step * 2; }
    void jump(int step) { player.feature<PlayerFeature>().change(Keys::OIL_BATTLE_LEVEL, step - beaten()); }

    // ---- The ladder

    void CG_OPEN_OIL_BATTLE_PANEL(ByteReader&) {
        ByteWriter body;
        body.writeInt(levelFor(beaten() + 1)).writeShort(TOP);
        for (int step = 1; step <= TOP; ++step)
            body.writeByte(step % 5).writeByte(step);
        player.send(OpcodeTable::GC_OIL_BATTLE_PANEL, body);
    }

    void CG_START_OIL_BATTLE(ByteReader&) {
        const int step = beaten() + 1, level = player.feature<PlayerFeature>().has(Keys::LEVEL);
        if (step > TOP)
            return player.server.complain("nobody is left to fight");
        if (level < levelFor(step))
            return player.refuse("Come back at level " + std::to_string(levelFor(step)) + ".");
        DemoBattle battle{.kind = BattleConstants::TWELVEHERO_PVE,
                          .enemies = BattleFeature::rebels(4, level),
                          .items = {{OIL, 1}},
                          .isWon = true};
        battle.enemies[0].name = HEROES[step - 1];
        battle.ended = {this, [this, step](bool won) {
                            if (won && beaten() < step)
                                jump(step);
                        }};
        player.feature<BattleFeature>().fight(battle);
    }

    // ---- The oil

    void CG_OPEN_EXCHANGE_OIL_SHOP(ByteReader&) {
        if (player.feature<ItemsFeature>().owned(OIL) == 0)
            return player.refuse("You have no oil.");
        player.send(OpcodeTable::GC_OIL_EQUIP_PANEL, ByteWriter().writeInt(0)); // good for every piece
    }

    DemoItem* read(ByteReader& body, Long64& general, int& slot) {
        general = Long64::read(body);
        slot = body.readByte() - 1;
        DemoItem* piece = player.feature<ItemsFeature>().find(Bags::PET_EQUIP, slot, general);
        if (!piece)
            player.server.complain("nothing is worn there");
        return piece;
    }

    void CG_SELECT_OIL_EQUIP(ByteReader& request) {
        Long64 general;
        int slot = 0;
        if (const DemoItem* piece = read(request, general, slot)) {
            DemoItem oiled = *piece;
            ++oiled.oil;
            ByteWriter body;
            ItemsFeature::describe(body, oiled);
            player.send(OpcodeTable::GC_OIL_EQUIP_ITEM, body);
        }
    }

    void CG_OIL_EQUIP(ByteReader& body) {
        Long64 general;
        int slot = 0;
        DemoItem* piece = read(body, general, slot);
        ItemsFeature& items = player.feature<ItemsFeature>();
        if (!piece || items.owned(OIL) == 0)
            return player.server.complain("he has no oil for it");
        if (!player.feature<PlayerFeature>().pay(PRICE, Keys::COIN))
            return;
        ++piece->oil;
        items.change(Bags::PET_EQUIP, slot, general);
        items.spend(OIL, 1);
        player.send(OpcodeTable::GC_OIL_EQUIP_SUCCESS);
    }
};

const DemoFeature::Listed<OilFeature> oilFeature(DemoFeature::LAST);

} // namespace
