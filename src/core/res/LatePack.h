#pragma once
#include "core/load/LoadItem.h"
#include "core/res/PackedImageReader.h"
#include "runtime/app/Piecework.h"
#include "runtime/files/MappedFile.h"

#include <optional>
#include <string>

// A skin pack for which nobody waits: it is read while the player already does something else. Whoever asks
// `ResourceStore` for one of its pictures before that has it all the same, since the pack is then read on to this
// picture at once.
class LatePack : public Object {
public:
    explicit LatePack(const std::string& path);

    const std::string& path() const;
    bool isOnDevice() const; // else it has to be fetched first, and is no late pack
    void start();            // reads it as Piecework; once is enough
    bool finish();           // reads what is left at once; false for a damaged pack

    // Called from the loop. The pictures before the damage are there; a copy that the client had kept is not any more.
    Callback<void(LoadItem&)> damaged;

    static void readTo(const std::string& picture); // for ResourceStore

private:
    size_t readNext(); // how much that was; 0 at the end
    Piecework::Piece readPiece();

    const Ref<LoadItem> file_;
    std::optional<MappedFile> bytes_;
    std::optional<PackedImageReader> reader_;
    bool hasStarted_ = false;
    bool hasEnded_ = false;
};
