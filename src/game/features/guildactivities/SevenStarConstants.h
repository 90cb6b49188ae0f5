#pragma once

// States of a seat of the seven stars. The server tells those of the seats that are taken, 1 to 3; the client gives the
// others to the free seats.
struct SevenStarConstants {
    static constexpr int JOIN = 1;
    static constexpr int HELP = 2;
    static constexpr int LIGHTGOST = 3; // the celestial, who was called
    static constexpr int JOINBTN = 4;   // the player can sit down
    static constexpr int CALLBTN = 5;   // the player can call the celestial
    static constexpr int EMPTY = 6;
    static constexpr int HUMANMAX = 7;
};

// The link in the chat that leads to the seven stars.
struct SevenStarLinkTypes {
    static constexpr int SEVENSTAR = 1;
    static constexpr int SEVENSTAR_ACTIVE = 5; // CG_GUILD_FUNC_CLICK names it after a tap on the link
};
