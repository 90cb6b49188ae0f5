/*
 * Loads the demonstration's layout, language and picture packs into ResourceStore, after pointing
 * the package folder at the build's output, below which the files are read.
 */
#include "demo/gallery/ResourcePack.h"

#include "core/res/LanguageCode.h"
#include "core/res/ResourceStore.h"
#include "runtime/files/Files.h"

#include <filesystem>
#include <stdexcept>

namespace {

Bytes readFile(const std::string& name) {
    const std::optional<Bytes> bytes = Files::read("assets/update/" + name);
    if (!bytes)
        throw std::runtime_error(name + " is missing: `ninja -C build` makes it");
    return *bytes;
}

} // namespace

void readResourcePack() {
    // The path is resolved against the current directory, so this depends on where the program was
    // started.
    Files::setFolders({.package = std::filesystem::absolute("out/resources").string()});
    ResourceStore::LANGUAGE = LanguageCode::EN_US;
    ResourceStore::layoutRes = Xml::parse(textOf(readFile("en_US/style.xml")));
    ResourceStore::langRes = Xml::parse(textOf(readFile("en_US/lang.xml")));
    for (const char* pack : {"en_US/login.res", "common/common.res"})
        ResourceStore::readResData(readFile(pack));
}
