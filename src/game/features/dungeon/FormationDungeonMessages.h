#pragma once

// Requests about the dungeon of formations, see MatrixFormationMapView.
struct FormationDungeonMessages {
    static void CG_OPEN_FORMATION();
    static void CG_BREAK_FROMATION(int keeperId, int pointId, int formationId); // fights the keeper
    static void CG_WIPOUT_FORMATION_START();
    static void CG_WIPOUT_FORMATION(int keeperId, int pointId, int formationId); // the next keeper of a sweep
    static void CG_WIPOUT_CANCEL();
    static void CG_RESET_FORMATION();
};
