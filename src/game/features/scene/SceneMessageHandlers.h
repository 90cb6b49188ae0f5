#pragma once
#include "game/frame/UnbuiltHandlers.h"

UNBUILT_HANDLERS(SceneMessageHandlers, GC_SCENE_INFO, GC_WORLDMAP_INFO, GC_NPC_DIALOG, GC_SCENE_PLAYER_LIST,
                 GC_MYSTERIOUS_NPC_ADD, GC_MYSTERIOUS_NPC_REMOVE);
