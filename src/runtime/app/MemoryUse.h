#pragma once
#include <cstdint>

// What the program takes of the machine's memory, in bytes. What the system does not tell is 0.
struct MemoryUse {
    int64_t used = 0;   // by its objects
    int64_t unused = 0; // held back for objects to come
    int64_t total = 0;  // all that belongs to this process alone

    static MemoryUse now();
    static void giveBack(); // to the system: what is held back
};
