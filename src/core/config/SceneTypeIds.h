#pragma once

// Full-screen scenes and what leads to them.
struct SceneTypeIds {
    // The layer of a scene. (The middle layer lies below the top one, whatever the numbers say.)
    static constexpr int BOTTOM = 0; // below the HUD
    static constexpr int TOP = 1;    // above windows and effects
    static constexpr int MIDDLE = 2; // above the HUD, below windows

    static constexpr int BACKGROUND_WIDTH = 1200;
    static constexpr int BACKGROUND_HEIGHT = 768;

    // The scene's own id.
    static constexpr int CITY = 1;
    static constexpr int MISSION = 2;
    static constexpr int WORLDMAP = 3;
    static constexpr int BATTLE = 4;
    static constexpr int FATESLOT = 5;
    static constexpr int ARENA = 6;
    static constexpr int STROY = 7;
    static constexpr int CAMP = 8;
    static constexpr int BOSS = 9;
    static constexpr int CONVOY = 10;
    static constexpr int DESTORY_DEPLOY = 11;
    static constexpr int BLESS = 12;
    static constexpr int BLACKHOUSE = 13;
    static constexpr int EUDEMON = 19;
    static constexpr int HEGEMONCITY = 20;
    static constexpr int DEBATEWAIT = 23;
    static constexpr int DEBATE = 24;
    static constexpr int GOD_DART = 25;
    static constexpr int BEAUTYRECEIVEMAP = 26;

    // What a building or a talk with an NPC opens by itself.
    static constexpr int FUNC_NONE = 0;
    static constexpr int FUNC_OPEN_SHOP = 1;
    static constexpr int FUNC_OPEN_MISSION = 2;
    static constexpr int FUNC_HUNT_FATE = 3;
    static constexpr int FUNC_HIRE_PET = 4;
    static constexpr int FUNC_OPEN_STORE = 5;

    // What the hero walks to by himself.
    static constexpr int FIND_PATH_NPC = 1;
    static constexpr int FIND_PATH_MISSION = 2;
    static constexpr int FIND_PATH_FUNCTION = 3;
};
