#include "demo/gallery/Skins.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/StageLayers.h"
#include "runtime/files/Files.h"

#include <filesystem>
#include <stdexcept>

namespace {

Bytes readFile(const std::string &name) {
    const std::optional<Bytes> bytes = Files::read("assets/update/" + name);
    if (!bytes)
        throw std::runtime_error(name + " is missing: `ninja -C build` makes it");
    return *bytes;
}

bool readSkins() {
    Files::setFolders({.package = std::filesystem::absolute("out/resources").string()});
    ResourceStore::layoutRes = Xml::parse(textOf(readFile("en_US/style.xml")));
    ResourceStore::langRes = Xml::parse(textOf(readFile("en_US/lang.xml")));
    ResourceStore::readResData(readFile("common/common.res"));
    return true;
}

} // namespace

void showLayers(const Sprite &page) {
    [[maybe_unused]] static const bool read = readSkins();
    make<StageLayers>(page.stage());
    StageLayers::clear();
    MouseDispatcher::init();
}
