#pragma once
#include "core/net/MessageHandlerBase.h"

// What the server says of the world's places, of the NPCs and of the players there.
class SceneMessageHandlers : public MessageHandlerBase {
public:
    SceneMessageHandlers();

private:
    void GC_SCENE_INFO(ByteReader& body);
    void GC_WORLDMAP_INFO(ByteReader& body);
    void GC_NPC_DIALOG(ByteReader& body);
    void GC_SCENE_PLAYER_LIST(ByteReader& body);
    void GC_MYSTERIOUS_NPC_ADD(ByteReader& body);
    void GC_MYSTERIOUS_NPC_REMOVE(ByteReader& body);
};
