#pragma once

// What the player can choose on the card or in the menu of a draug.
struct DraugItemActions {
    static constexpr int SHOW = 0;    // closes the card or menu again
    static constexpr int SUCCINT = 1; // opens the panel that refines the draug
    static constexpr int GETDOWN = 2; // takes the draug out of the weapon
    static constexpr int SELL = 3;
    static constexpr int TOEQUIP = 4; // puts the draug into the weapon
};
