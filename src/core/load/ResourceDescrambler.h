#pragma once
#include <cstdint>
#include <span>

// Files of the hashed layout hide their first 400 bytes behind the words of BuildSettings::RESOURCE_MASK, so that they
// open in no viewer. The same step masks and unmasks: the tool that packs resources calls it too.
struct ResourceDescrambler {
    static void decode(std::span<uint8_t> bytes);
};
