/*
 * Reads the heap's figures from the C library and the process's total from the system, which
 * counts in pages.
 */
#include "runtime/app/MemoryUse.h"

#include <cstdio>
#include <malloc.h>
#include <memory>
#include <unistd.h>

MemoryUse MemoryUse::now() {
    const struct mallinfo2 heap = mallinfo2();
    MemoryUse use = {.used = int64_t(heap.uordblks) + int64_t(heap.hblkhd), .unused = int64_t(heap.fordblks)};

    const std::unique_ptr<FILE, int (*)(FILE*)> pages(std::fopen("/proc/self/statm", "r"), std::fclose);
    long all = 0;
    long present = 0;
    long shared = 0;
    // With pages of 4096 bytes, 5000 present and 1000 shared give 16,384,000 bytes.
    if (pages && std::fscanf(pages.get(), "%ld %ld %ld", &all, &present, &shared) == 3)
        use.total = int64_t(present - shared) * ::sysconf(_SC_PAGESIZE);
    return use;
}

void MemoryUse::giveBack() {
    malloc_trim(0);
}
