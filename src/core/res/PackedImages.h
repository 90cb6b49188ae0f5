#pragma once
#include "runtime/base/Bytes.h"
#include "runtime/display/Picture.h"

#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

// A picture as it lies in a skin pack. It stays packed until somebody wants to see it.
struct PackedImageRecord {
    std::string key;
    uint32_t width = 0;
    uint32_t height = 0;
    Bytes data;

    static PackedImageRecord of(const std::string& name, const Picture& picture);
    // Nothing for a picture without pixels. Throws DataError for a damaged one.
    Ref<Picture> unpack() const;
};

// Skin packs: the interface pictures of one part of the client in one file. docs/formats.md has its layout.
struct PackedImages {
    // Hands over one picture after the other. Throws DataError where the file is damaged; what stands before that place
    // has been handed over.
    static void read(ByteView pack, const std::function<void(PackedImageRecord&&)>& found);
    static Bytes write(const std::map<std::string, Ref<Picture>>& pictures);
    static Bytes write(const std::vector<PackedImageRecord>& records);
};
