#pragma once

// The seats of the seven stars. The server says who has taken one (1 to 3), the client what can be done with the
// others.
struct SevenStarConstants {
    static constexpr int JOIN = 1;
    static constexpr int HELP = 2;
    static constexpr int LIGHTGOST = 3; // the celestial, who was called
    static constexpr int JOINBTN = 4;   // free for the player,
    static constexpr int CALLBTN = 5;   // or for the celestial
    static constexpr int EMPTY = 6;
    static constexpr int HUMANMAX = 7;
};

// The link in the chat that leads there.
struct SevenStarLinkTypes {
    static constexpr int SEVENSTAR = 1;
    static constexpr int SEVENSTAR_ACTIVE = 5; // what CG_GUILD_FUNC_CLICK asks for then
};
