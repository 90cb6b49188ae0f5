#pragma once
class ZipArchive;

// Writes the files of a patch into the patch folder. An entry that would land outside is left out.
struct PatchInstaller {
    // Throws when an entry is damaged or a file cannot be written; the files before it stay.
    static void install(ZipArchive& archive);
};
