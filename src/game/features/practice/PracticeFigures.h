#pragma once

// What a practice brings.
struct PracticeFigures {
    int baseExp = 0;
    int seconds = 0;     // until it ends
    int expInterval = 0; // in seconds, for the next line
    int expPerInterval = 0;
};
