#pragma once
#include "tests/runtime/files/FreshFolders.h"

#include <string>

// An application package whose files the ResourceLoader finds by their paths, as "assets/resource/char/1.img". The one
// loader remembers what it has loaded, so every test takes names of its own.
class PackageFiles {
public:
    PackageFiles();
    void add(const std::string& path, ByteView content) const;

private:
    const FreshFolders folders_;
};
