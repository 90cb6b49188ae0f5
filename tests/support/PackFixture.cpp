/*
 * Lends the resource pack to one test at a time by swapping it with the global stores. The first
 * fixture loads it into a static, and constructor and destructor then make the same swap, so calls
 * must stay paired.
 */
#include "tests/support/PackFixture.h"

#include "core/ui/emote/EmoteTable.h"
#include "demo/gallery/ResourcePack.h"

namespace {

// The pack while no test uses it, and what was there before while one does. It is read once.
struct Stored {
    Xml layout, language;
    ResourceStore::Pictures pictures;
    std::string package, languageCode = ResourceStore::LANGUAGE;
    decltype(EmoteTable::emoteText) emotes;
};

void exchange(Stored& stored) {
    std::swap(stored.layout, ResourceStore::layoutRes);
    std::swap(stored.language, ResourceStore::langRes);
    std::swap(stored.pictures, ResourceStore::imgDataList);
    std::swap(stored.emotes, EmoteTable::emoteText);
    std::swap(stored.languageCode, ResourceStore::LANGUAGE);
    const std::string package = std::exchange(stored.package, Files::folders().package);
    Files::setFolders({.package = package});
}

Stored& stored() {
    static Stored pack = [] {
        Stored read;
        // Set beforehand so that the first exchange leaves the package folder as it is for
        // readResourcePack. The second exchange moves what was read into this object and restores
        // the globals.
        read.package = Files::folders().package;
        exchange(read);
        readResourcePack();
        EmoteTable::init();
        exchange(read);
        return read;
    }();
    return pack;
}

} // namespace

PackFixture::PackFixture(int width, int height) : LayersFixture(width, height) {
    exchange(stored());
}

PackFixture::~PackFixture() {
    exchange(stored());
}
