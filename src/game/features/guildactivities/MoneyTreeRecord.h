#pragma once

// The present state of the guild's money tree.
struct MoneyTreeRecord {
    static constexpr int GROWS = 0; // members can water it
    static constexpr int BEARS = 1; // members who have watered it can take their bonus
    static constexpr int RESTS = 2;

    int joinCount = 0;
    int nextLevelCount = 0; // members who have to water it for the next level
    int bonusCount = 0;
    bool isOpen = false; // members can water it; otherwise they can take the bonus
    int treeState = GROWS;
};
