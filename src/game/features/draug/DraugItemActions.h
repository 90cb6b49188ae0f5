#pragma once

// What a player does with a draug whose card or menu he has opened.
struct DraugItemActions {
    static constexpr int SHOW = 0;    // only looks at it
    static constexpr int SUCCINT = 1; // refines it
    static constexpr int GETDOWN = 2; // takes it off its weapon
    static constexpr int SELL = 3;
    static constexpr int TOEQUIP = 4;
};
