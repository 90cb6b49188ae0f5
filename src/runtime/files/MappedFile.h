#pragma once
#include <cstdint>
#include <span>
#include <string>

// The bytes of a file, which the system brings from the disk when they are looked at. They can be changed, but only in
// memory. For large files that are read once, from front to back; the file may be replaced or deleted meanwhile, though
// not shortened.
class MappedFile {
public:
    explicit MappedFile(const std::string& path); // as in Files
    ~MappedFile();
    MappedFile(const MappedFile&) = delete;
    MappedFile& operator=(const MappedFile&) = delete;

    std::span<uint8_t> bytes() const { return bytes_; } // none when it cannot be read

private:
    std::span<uint8_t> bytes_;
};
