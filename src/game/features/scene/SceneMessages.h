#pragma once

// What the client asks of the world's places, of the NPCs and of the players there.
struct SceneMessages {
    static void CG_ENTER_SCENE(int sceneId, int flag); // 1 asks for a scene that the client does not know yet
    static void CG_OPEN_WORLDMAP();
    static void CG_CLICK_BUILDING(int buildingId);
    static void CG_CLICK_NPC(int npcId); // the server answers with a talk
    static void CG_ONLINEPLAYER_LIST();
    static void CG_CLICK_NPC_FUNC(int npcId, int kind, int id); // a choice in a talk, see NpcFunctionRecord
    static void CG_GET_SCENE_PLAYERS();
    static void CG_LEAVE_SCENE(int sceneId);
};
