/*
 * Reads a PNG from the application folder below the update path and decodes it, either at one go
 * or in pieces run by Piecework. Both ways share a Reading, which holds the file, its reader and
 * the finished picture. When the file is missing or damaged, the first way returns null and the
 * second does not call back.
 */
#include "game/boot/PackedPicture.h"

#include "core/load/LoadPaths.h"
#include "core/log/DebugLogConsole.h"
#include "runtime/display/PictureReader.h"
#include "runtime/files/Files.h"

namespace {

struct Reading : Object {
    Reading(const std::string& name, Bytes bytes) : name(name), file(std::move(bytes)) {}

    Piecework::Piece next(size_t bytes) {
        try {
            // Made on the first call and inside the try, so that a DataError from the constructor
            // is caught as well.
            if (!reader)
                reader = std::make_unique<PictureReader>(file);
            const Piecework::Piece piece = reader->next(bytes);
            if (!piece.goesOn)
                picture = reader->picture();
            return piece;
        } catch (const DataError& error) { // the game can be played without it
            DebugLogConsole::error("damaged picture", name, error.what());
            // The picture stays null, which both callers take as failure.
            return {};
        }
    }

    const std::string name;
    const Bytes file;
    std::unique_ptr<PictureReader> reader;
    Ref<Picture> picture; // when it is whole
};

Ref<Reading> open(const std::string& name) {
    std::optional<Bytes> file = Files::read(LoadPaths::UPDATE_PATH + ("application/" + name) + ".png");
    return file ? make<Reading>(name, std::move(*file)) : nullptr;
}

} // namespace

Ref<Picture> packedPicture(const std::string& name) {
    const Ref<Reading> reading = open(name);
    if (!reading)
        return nullptr;
    reading->next(SIZE_MAX);
    return reading->picture;
}

void packedPicture(const std::string& name, const Callback<void(const Ref<Picture>&)>& done) {
    const Ref<Reading> reading = open(name);
    if (!reading)
        return;
    Piecework::add([reading, done] {
        // Tested again at every piece: once the callback is empty, nothing more is decoded.
        if (!done)
            return Piecework::Piece{};
        const Piecework::Piece piece = reading->next(Piecework::PIECE);
        if (!piece.goesOn && reading->picture)
            done(reading->picture);
        return piece;
    });
}
