/*
 * Sends the client the four levels of cultivation when the player enters, and later lets him fight
 * for the next one. CG_CULTIVATE_BATTLE reads from GeneralsFeature how far the general has come,
 * has BattleFeature fight a battle of matching strength, and after a victory takes the points and
 * raises the level. The level lives in GeneralsFeature and is changed here through a reference, so
 * nothing has to be written back.
 */
#include "demo/server/BattleFeature.h"
#include "demo/server/DemoItemKinds.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

using Keys = GamePropertyKeys;

namespace {

// Battles that cultivate a general, level by level. Each one that is won takes points of the player.
class AssistRoleFeature : public DemoFeature {
public:
    explicit AssistRoleFeature(DemoPlayer& owner) : DemoFeature(owner) {
        on(OpcodeTable::CG_CULTIVATE_BATTLE, &AssistRoleFeature::CG_CULTIVATE_BATTLE);
    }

    void enter() override {
        ByteWriter body;
        body.writeShort(int(std::size(LEVELS)));
        for (int i = 0; i < int(std::size(LEVELS)); ++i) {
            const Level& level = LEVELS[i];
            body.writeShort(i + 1).writeUTF(level.name).writeShort(level.needLevel).writeInt(level.needPoints);
            body.writeInt(0);
            DemoItemKind::writeProps(body, {{Keys::SHOW_COLOR, std::to_string(i)}});
        }
        player.send(OpcodeTable::GC_ASSIST_ROLE_LEVELS, body);
    }

private:
    struct Level {
        const char* name;
        int needLevel, needPoints;
    };
    static constexpr Level LEVELS[] = {
        {"Still water", 10, 50}, {"Bending reed", 30, 200}, {"Rising wind", 40, 400}, {"Falling star", 60, 900}};

    void CG_CULTIVATE_BATTLE(ByteReader& request) {
        const Long64 general = Long64::read(request), assistant = Long64::read(request);
        const int position = request.readByte();
        GeneralsFeature& generals = player.feature<GeneralsFeature>();
        // Counts the levels already won, and is therefore also the index of the next one in
        // LEVELS. At 2 the general fights for "Rising wind" against rebels of level 40; at 4 no
        // level is left and the request is turned down.
        int& reached = generals.cultivation(general);
        if (general == assistant || position < 1 || position > 2 || reached >= int(std::size(LEVELS)))
            return player.server.complain("nobody can fight this way");
        const DemoBattle battle{.kind = BattleConstants::ASSISTROLE_PVE,
                                .enemies = BattleFeature::rebels(3, LEVELS[reached].needLevel),
                                .canFightAgain = false,
                                .pupil = generals.find(generals.inTeam(general)).name,
                                .cultivation = reached + 1};
        if (!player.feature<BattleFeature>().fight(battle))
            return;
        // Has to come before ++reached below, or the price of the following level would be taken:
        // 400 instead of 200 for the second.
        player.feature<PlayerFeature>().change(Keys::ROLEBASE_XIUWEI, -LEVELS[reached].needPoints);
        ByteWriter body;
        body.writeShort(Keys::PET).write(general);
        body.writeShort(1).writeInt(Keys::ROLEBASE_CULTILEVEL).writeInt(++reached);
        player.send(OpcodeTable::GC_PROPS_INT_CHANGE, body);
        generals.tellForces();
    }
};
const DemoFeature::Listed<AssistRoleFeature> assistRoleFeature;

} // namespace
