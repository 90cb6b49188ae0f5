#pragma once

struct ActivityBoardConstants {
    static constexpr int ACTIVITY_BASELEVEL = 1; // the board opens by itself for players above this level
};

// The kinds of rewards on the notice board. A claim names the kind and the id.
struct NoticeBoardTypes {
    static constexpr int LOGIN = 0; // for a day on which the player has logged in
    static constexpr int ACTIVITY = 1;
    static constexpr int EVENT = 2;
};

// Whether a player can take a reward.
struct NoticeBoardStates {
    static constexpr int UNGETED = 0;       // not yet
    static constexpr int GETED = 1;         // the player has had it
    static constexpr int GETING = 2;        // now
    static constexpr int WHILE_COUNTED = 3; // only for days: now, if the daily counter LOGINBONUS is above 0
};
