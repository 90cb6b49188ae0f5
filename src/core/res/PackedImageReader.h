#pragma once
#include "core/res/PackedImages.h"
#include "runtime/files/Packing.h"

#include <optional>

// Reads a skin pack picture by picture. The pack must outlive it.
class PackedImageReader {
public:
    explicit PackedImageReader(ByteView pack); // this and `next` throw DataError where the pack is damaged
    std::optional<PackedImageRecord> next();   // nothing after the last one

private:
    PackedReader reader_;
    uint32_t left_;
};
