#pragma once
#include <cstdint>
#include <fstream>
#include <sys/resource.h>

// The most memory that the process has used since `forgetMostMemory`, in bytes.
inline int64_t mostMemory() {
    rusage usage;
    ::getrusage(RUSAGE_SELF, &usage);
    return int64_t(usage.ru_maxrss) * 1024;
}

inline void forgetMostMemory() {
    std::ofstream("/proc/self/clear_refs") << 5;
}
