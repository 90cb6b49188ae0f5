#pragma once

// How it stands with the guild's money tree.
struct MoneyTreeRecord {
    int joinCount = 0;
    int nextLevelCount = 0; // who have to join for the next level
    int bonusCount = 0;
    bool isOpen = false; // for joining; otherwise the bonus can be taken
    int treeState = 0;   // 0: grows, 1: bears, 2: neither
};
