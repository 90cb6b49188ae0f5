#pragma once

// What a practice brings.
struct PracticeFigures {
    int baseExp = 0;
    int seconds = 0;     // until the practice ends
    int expInterval = 0; // seconds after which experience is added
    int expPerInterval = 0;
};
