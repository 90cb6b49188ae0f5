/*
 * Makes a folder inside the test's fresh folders the application package and writes files below
 * it.
 */
#include "tests/support/PackageFiles.h"

PackageFiles::PackageFiles() {
    Files::setFolders({.package = folders_.path() + "/package"});
}

void PackageFiles::add(const std::string& path, ByteView content) const {
    Files::write(folders_.path() + "/package/" + path, content);
}
