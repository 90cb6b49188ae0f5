/*
 * XORs whole words at the start of a buffer in place.
 */
#include "core/load/ResourceDescrambler.h"

#include "core/config/BuildSettings.h"

#include <algorithm>
#include <iterator>

void ResourceDescrambler::decode(std::span<uint8_t> bytes) {
    constexpr size_t WORDS = std::size(BuildSettings::RESOURCE_MASK);
    static_assert(WORDS == 9);
    // Of 403 bytes 400 change, of 10 the first 8.
    const size_t masked = std::min<size_t>(bytes.size() / 4 * 4, 400); // whole words, big-endian
    // Byte 37 takes word 9 % 9 = 0, shifted by 16.
    for (size_t i = 0; i < masked; ++i)
        bytes[i] ^= static_cast<uint8_t>(BuildSettings::RESOURCE_MASK[i / 4 % WORDS] >> (24 - i % 4 * 8));
}
