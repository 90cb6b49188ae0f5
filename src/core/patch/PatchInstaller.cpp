/*
 * Unpacks the entries of an archive in order and writes each below the patch folder, within one
 * budget of bytes for all.
 */
#include "core/patch/PatchInstaller.h"

#include "core/patch/PatchConstants.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"

#include <algorithm>
#include <stdexcept>

void PatchInstaller::install(ZipArchive& archive, size_t most) {
    size_t left = most;
    for (size_t i = 0; i < archive.entries().size(); ++i) {
        const ZipArchive::Entry& entry = archive.entries()[i];
        if (entry.size == 0 || !ZipArchive::isSafeName(entry.name))
            continue;
        // The budget shrinks with each file: of 10 bytes, 6 are used, so the next may have 4.
        const Bytes file = archive.read(i, std::min(left, Packing::MOST));
        left -= file.size();
        if (!Files::write(PatchConstants::path() + entry.name, file))
            throw std::runtime_error("a file of the patch cannot be written: " + entry.name);
    }
}
