#include "game/boot/PackedPicture.h"

#include "core/load/LoadPaths.h"
#include "core/log/DebugLogConsole.h"
#include "runtime/files/Files.h"

Ref<Picture> packedPicture(const std::string& name) {
    const std::optional<Bytes> file = Files::read(LoadPaths::UPDATE_PATH + ("application/" + name) + ".png");
    try {
        return file ? Picture::decode(*file) : nullptr;
    } catch (const DataError& error) { // the game can be played without it
        DebugLogConsole::error("damaged picture", name, error.what());
        return nullptr;
    }
}
