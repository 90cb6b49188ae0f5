#pragma once
#include "runtime/base/Bytes.h"

#include <compare>
#include <cstdint>
#include <string>

// The server's id of a player, general, item or guild. The client never computes with it.
struct Long64 {
    uint64_t bits = 0;

    Long64() = default;
    Long64(uint32_t high, uint32_t low) : bits(uint64_t(high) << 32 | low) {}

    static Long64 read(ByteReader& reader);
    void write(ByteWriter& writer) const;

    static Long64 numberToLong(double number);          // a fraction is cut off
    static Long64 hexToLong(const std::string& digits); // from the key form
    // Up to 8 hexadecimal digits. Any other character counts as a 0.
    static uint32_t writeIntByStr(const std::string& digits);

    // Ids can be the keys of maps. Where two of them shall name the same thing, ask `compare`.
    auto operator<=>(const Long64&) const = default;
    bool isZero() const { return bits == 0; }
    // Whether both name the same thing. Zero names nothing, not even another zero.
    static bool compare(const Long64& a, const Long64& b) { return !a.isZero() && a == b; }

    std::string toHexString() const;     // 16 lower-case digits: the key form, for settings on the device
    std::string unitHex(int unit) const; // 4 of them: unit 0 has the highest
    double toNumber() const;             // exact below 2^53
};
