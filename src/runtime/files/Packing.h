#pragma once
#include "runtime/base/Bytes.h"

#include <algorithm>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// Packed data. Whatever is damaged, cut short or larger than allowed throws DataError, before it costs more memory than
// the limit.
namespace Packing {

constexpr size_t MOST = 128u << 20;
// How much the bytes of a game's file may unpack to: pictures with little on them shrink a lot, but nothing grows a
// thousandfold.
constexpr size_t mostOf(ByteView packed) {
    return std::min(MOST, (32u << 20) + packed.size() * 256);
}

Bytes inflate(ByteView packed, size_t most); // zlib format
inline Bytes inflate(ByteView packed) {
    return inflate(packed, mostOf(packed));
}
// The same where the size is known: fills the room, in half the time.
void inflate(ByteView packed, std::span<uint8_t> room);
Bytes deflate(ByteView bytes, int level = 6);

std::string md5(ByteView bytes); // 32 lower-case hexadecimal digits

} // namespace Packing

// Reads the fields of a packed stream (zlib format) in their order, as ByteReader does with plain bytes. It unpacks
// only as far as it has read, and each field straight to where it stays, so even a large file is never held twice.
class PackedReader {
public:
    // The packed bytes must outlive it. `most` is how much may be read altogether.
    PackedReader(ByteView packed, size_t most);
    explicit PackedReader(ByteView packed) : PackedReader(packed, Packing::mostOf(packed)) {}
    ~PackedReader();

    int readUnsignedShort();
    uint32_t readUnsignedInt();
    std::string readUTF(); // 16-bit length, then UTF-8
    std::string readUTFBytes(size_t n);
    Bytes readBytes(size_t n);
    Bytes readRest();
    void fill(std::span<uint8_t> room); // as much as there is room for

private:
    struct State;
    std::unique_ptr<State> state_;
};

// A ZIP archive in memory. The bytes must outlive it.
class ZipArchive {
public:
    struct Entry {
        std::string name; // as it stands in the archive: whoever writes it to a disk checks it with `isSafeName`
        uint64_t size;    // 0 for a folder
    };

    explicit ZipArchive(ByteView bytes);
    ~ZipArchive();
    ZipArchive(const ZipArchive&) = delete;
    ZipArchive& operator=(const ZipArchive&) = delete;

    const std::vector<Entry>& entries() const { return entries_; }
    Bytes read(size_t entry, size_t most = Packing::MOST);

    // Whether a name stays inside the folder that it is unpacked to: no "..", no root, no drive, no backslash.
    static bool isSafeName(std::string_view name);

private:
    void* zip_ = nullptr;
    std::vector<Entry> entries_;
};
