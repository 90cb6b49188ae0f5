#include "core/patch/PatchInstaller.h"

#include "core/patch/PatchConstants.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"

#include <stdexcept>

void PatchInstaller::install(ZipArchive& archive) {
    for (size_t i = 0; i < archive.entries().size(); ++i) {
        const ZipArchive::Entry& entry = archive.entries()[i];
        if (entry.size == 0 || !ZipArchive::isSafeName(entry.name))
            continue;
        if (!Files::write(PatchConstants::path() + entry.name, archive.read(i)))
            throw std::runtime_error("a file of the patch cannot be written: " + entry.name);
    }
}
