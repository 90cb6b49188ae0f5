/*
 * Unpacks the server's boss messages and passes their contents to the boss controller. The
 * constructor ties each opcode to the method of the same name, which reads the body in the order
 * it was written and makes one call. No state is kept between messages.
 */
#include "game/features/boss/WorldBossMessageHandlers.h"

#include "game/config/OpcodeTable.h"
#include "game/features/boss/WorldBossController.h"
#include "game/features/scene/SceneInfoData.h"
#include "game/features/scene/SceneObjectPropsRecord.h"
#include "game/frame/ControllerRegistry.h"

namespace {

WorldBossController& boss() {
    return controllers().boss();
}

} // namespace

// A message needs both its method and a line here; without the line the method is not bound to its
// opcode.
WorldBossMessageHandlers::WorldBossMessageHandlers() {
    on(OpcodeTable::GC_BOSS_SCENE_INFO, &WorldBossMessageHandlers::GC_BOSS_SCENE_INFO);
    on(OpcodeTable::GC_BOSS_INFO, &WorldBossMessageHandlers::GC_BOSS_INFO);
    on(OpcodeTable::GC_BOSS_MY_DAMAGE, &WorldBossMessageHandlers::GC_BOSS_MY_DAMAGE);
    on(OpcodeTable::GC_BOSS_BODY, &WorldBossMessageHandlers::GC_BOSS_BODY);
    on(OpcodeTable::GC_BOSS_DAMAGE, &WorldBossMessageHandlers::GC_BOSS_DAMAGE);
    on(OpcodeTable::GC_BOSS_RANK_LIST, &WorldBossMessageHandlers::GC_BOSS_RANK_LIST);
    on(OpcodeTable::GC_BOSS_SCENE_PLAYERS, &WorldBossMessageHandlers::GC_BOSS_SCENE_PLAYERS);
    on(OpcodeTable::GC_BOSS_HEARTEN_SUCCESS, &WorldBossMessageHandlers::GC_BOSS_HEARTEN_SUCCESS);
    on(OpcodeTable::GC_BOSS_HEARTEN_FAIL, &WorldBossMessageHandlers::GC_BOSS_HEARTEN_FAIL);
    on(OpcodeTable::GC_BOSS_REBIRTH_INFO, &WorldBossMessageHandlers::GC_BOSS_REBIRTH_INFO);
    on(OpcodeTable::GC_BOSS_ACT_END, &WorldBossMessageHandlers::GC_BOSS_ACT_END);
    on(OpcodeTable::GC_BOSS_EXIT, &WorldBossMessageHandlers::GC_BOSS_EXIT);
}

void WorldBossMessageHandlers::GC_BOSS_SCENE_INFO(ByteReader& body) {
    // Read in a statement of its own, because C++ does not fix the order in which the arguments of
    // a call are evaluated, and the object list follows the scene in the body.
    const Ref<SceneInfoData> scene = SceneInfoData::read(body);
    boss().onBossSceneInfo(scene, body.readList(SceneObjectPropsRecord::read));
}

void WorldBossMessageHandlers::GC_BOSS_INFO(ByteReader& body) {
    // The boss, the player's own record and the ranking are read one after the other. Only the
    // last list may be read inside the call, when nothing else is left to read there.
    const WorldBossInfoRecord info = WorldBossInfoRecord::read(body);
    const BossRankRecord own = BossRankRecord::read(body);
    const std::vector<BossRankRecord> ranking = body.readList(BossRankRecord::read);
    boss().onBossInfo(info, own, ranking, body.readList(BossScenePlayerRecord::read));
}

void WorldBossMessageHandlers::GC_BOSS_MY_DAMAGE(ByteReader& body) {
    boss().onMyDamage(body.readInt());
}

void WorldBossMessageHandlers::GC_BOSS_BODY(ByteReader& body) {
    boss().onBossBody(body.readUTF());
}

void WorldBossMessageHandlers::GC_BOSS_DAMAGE(ByteReader& body) {
    // The hit points stand before the hits, so they must be taken out first.
    const int currentHp = body.readInt();
    boss().onBossDamage(currentHp, body.readList(BossPlayerDamageRecord::read));
}

void WorldBossMessageHandlers::GC_BOSS_RANK_LIST(ByteReader& body) {
    boss().onRankList(body.readList(BossRankRecord::read));
}

void WorldBossMessageHandlers::GC_BOSS_SCENE_PLAYERS(ByteReader& body) {
    // The entries have the same layout as the players at the end of GC_BOSS_INFO.
    boss().onScenePlayers(body.readList(BossScenePlayerRecord::read));
}

void WorldBossMessageHandlers::GC_BOSS_HEARTEN_SUCCESS(ByteReader& body) {
    boss().onBossHeartenSuccess(body.readInt());
}

// The body is left unread: the message does not tell whether a speech or a wine has failed.
void WorldBossMessageHandlers::GC_BOSS_HEARTEN_FAIL(ByteReader&) {
    boss().onBossHeartenFail();
}

void WorldBossMessageHandlers::GC_BOSS_REBIRTH_INFO(ByteReader& body) {
    // Two single bytes, first the times and then the cost; reading both inside the call could swap
    // them.
    const int times = body.readByte();
    boss().onRebirthInfo(times, body.readByte());
}

void WorldBossMessageHandlers::GC_BOSS_ACT_END(ByteReader&) {
    boss().onBossActEnd();
}

void WorldBossMessageHandlers::GC_BOSS_EXIT(ByteReader&) {
    boss().onBossExit();
}
