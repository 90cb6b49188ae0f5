/*
 * Declares the receivers of the server's boss messages. Creating the object is enough to bind
 * them, so they stay private. Those with an unnamed parameter use nothing from the body.
 */
#pragma once
#include "core/net/MessageHandlerBase.h"

class WorldBossMessageHandlers : public MessageHandlerBase {
public:
    WorldBossMessageHandlers();

private:
    void GC_BOSS_SCENE_INFO(ByteReader& body);
    void GC_BOSS_INFO(ByteReader& body);
    void GC_BOSS_MY_DAMAGE(ByteReader& body);
    void GC_BOSS_BODY(ByteReader& body);
    void GC_BOSS_DAMAGE(ByteReader& body);
    void GC_BOSS_RANK_LIST(ByteReader& body);
    void GC_BOSS_SCENE_PLAYERS(ByteReader& body);
    void GC_BOSS_HEARTEN_SUCCESS(ByteReader& body);
    void GC_BOSS_HEARTEN_FAIL(ByteReader&);
    void GC_BOSS_REBIRTH_INFO(ByteReader& body);
    void GC_BOSS_ACT_END(ByteReader&);
    void GC_BOSS_EXIT(ByteReader&);
};
