#include "demo/gallery/Skins.h"

#include "core/interactive/MouseDispatcher.h"
#include "core/res/ResourceStore.h"
#include "core/res/SkinResources.h"
#include "core/ui/core/StageLayers.h"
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

bool readSkins() {
    Files::setFolders({.package = std::filesystem::absolute("out/resources").string()});
    ResourceStore::layoutRes = Xml::parse(textOf(readFile("en_US/style.xml")));
    ResourceStore::langRes = Xml::parse(textOf(readFile("en_US/lang.xml")));
    ResourceStore::readResData(readFile("common/common.res"));
    return true;
}

} // namespace

void showLayers(const Sprite& page) {
    [[maybe_unused]] static const bool read = readSkins();
    make<StageLayers>(page.stage());
    StageLayers::clear();
    MouseDispatcher::init();
}

Ref<BaseTextField> write(Sprite& on, Point place, const std::string& text, int size, uint32_t colour) {
    const Ref<BaseTextField> field = make<BaseTextField>();
    field->setDefaultFormat(BaseTextField::getTextFormat(size, colour));
    field->fitText(text);
    field->setPosition(place);
    on.add(field);
    return field;
}

Ref<BaseTextField> writeCentred(Sprite& on, double y, const std::string& text, int size, uint32_t colour) {
    const double width = on.contentBounds().right();
    const Ref<BaseTextField> field = write(on, {0, y}, text, size, colour);
    field->setX((width - field->width()) / 2);
    return field;
}

void frame(Sprite& on, const Rect& place, const std::string& skin) {
    const Ref<Shape> border = SkinResources::getScaleBitmap(skin, int(place.width), int(place.height));
    border->setPosition(place.x, place.y);
    on.add(border);
}
