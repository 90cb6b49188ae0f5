#pragma once
#include <cstddef>

class ZipArchive;

// Writes the files of a patch into the patch folder. An entry that would land outside is left out.
struct PatchInstaller {
    // Bytes of all files together. A small archive could name the same packed bytes again and again.
    static constexpr size_t MOST = 1u << 30;

    // Throws when an entry is damaged, a file cannot be written or all are larger together; the files before it stay.
    static void install(ZipArchive& archive, size_t most = MOST);
};
