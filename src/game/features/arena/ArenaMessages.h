#pragma once

struct ArenaMessages {
    static void CG_GET_ARENA_BONUS();
};
