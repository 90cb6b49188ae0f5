#pragma once

// How it stands with the guild's money tree.
struct MoneyTreeRecord {
    static constexpr int GROWS = 0; // can be joined
    static constexpr int BEARS = 1; // for those who have joined
    static constexpr int RESTS = 2;

    int joinCount = 0;
    int nextLevelCount = 0; // who have to join for the next level
    int bonusCount = 0;
    bool isOpen = false; // for joining; otherwise the bonus can be taken
    int treeState = GROWS;
};
