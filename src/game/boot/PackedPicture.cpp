#include "game/boot/PackedPicture.h"

#include "core/load/LoadPaths.h"
#include "runtime/files/Files.h"

Ref<Picture> packedPicture(const std::string &name) {
    const std::optional<Bytes> file = Files::read(LoadPaths::UPDATE_PATH + ("application/" + name) + ".png");
    return file ? Picture::decode(*file) : nullptr;
}
