#pragma once
#include <string>

struct PatchConstants {
    // Where archives arrive and their files are put: the folder of LocalFileCache::TMEP, so that the loader finds them.
    static std::string path(); // with the "/" at its end

    static constexpr const char* PATCHID = "patch"; // begins the key of the mark that a patch is installed

    // How far a patch is, as keys of the language file.
    static constexpr const char* INIT = "patch.init";
    static constexpr const char* LOADING = "patch.loading";
    static constexpr const char* LOADED = "patch.loaded";
    static constexpr const char* UNZIP = "patch.unzip";
    static constexpr const char* SAVE = "patch.save";
    static constexpr const char* ERROR = "patch.error";
    static constexpr const char* ALREADY = "patch.already";
};
