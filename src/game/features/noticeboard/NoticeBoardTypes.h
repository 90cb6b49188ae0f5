#pragma once

// What the notice board rewards, as a claim names it.
struct NoticeBoardTypes {
    static constexpr int LOGIN = 0; // a day
    static constexpr int ACTIVITY = 1;
    static constexpr int EVENT = 2;
};

// How a reward stands.
struct NoticeBoardStates {
    static constexpr int UNGETED = 0;
    static constexpr int GETED = 1;
    static constexpr int GETING = 2;        // can be taken
    static constexpr int WHILE_COUNTED = 3; // so can a day's, while the counter LOGINBONUS is above 0
};
