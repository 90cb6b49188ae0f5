#pragma once
#include <algorithm>
#include <cstdint>
#include <functional>
#include <span>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// The bytes of messages and packed files: big-endian integers, 32-bit floats, texts with a 16-bit length before them.

using Bytes = std::vector<uint8_t>;
using ByteView = std::span<const uint8_t>;

ByteView bytesOf(std::string_view text);
std::string textOf(ByteView bytes);

// Thrown by a reader that is asked for more than there is, and by decoders for data that contradicts itself.
class DataError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Reads fields in their order and never past the end of what it was given. It does not own the bytes.
class ByteReader {
public:
    ByteReader(ByteView bytes) : bytes_(bytes) {}

    int readByte();
    int readUnsignedByte();
    int readShort();
    int readUnsignedShort();
    int32_t readInt();
    uint32_t readUnsignedInt();
    float readFloat();
    bool readBoolean();
    std::string readUTF();              // 16-bit length, then UTF-8
    std::string readUTFBytes(size_t n); // n bytes of UTF-8
    // A 16-bit count and as many entries, none for a negative one: readList(&ByteReader::readInt),
    // readList(Long64::read).
    template <class Read> auto readList(const Read& read) {
        std::vector<std::invoke_result_t<const Read&, ByteReader&>> list;
        const int count = readShort();
        if (count > 0)
            list.reserve(std::min<size_t>(count, remaining()));
        for (int i = 0; i < count; ++i)
            list.push_back(std::invoke(read, *this));
        return list;
    }
    ByteView readBytes(size_t n);

    size_t position() const { return position_; }
    size_t remaining() const { return bytes_.size() - position_; }

private:
    ByteView bytes_;
    size_t position_ = 0;
};

// Writes fields in their order. `clear` keeps the memory, so that one writer serves many messages.
class ByteWriter {
public:
    ByteWriter& writeByte(int value);
    ByteWriter& writeShort(int value);
    ByteWriter& writeInt(int32_t value);
    ByteWriter& writeUnsignedInt(uint32_t value);
    ByteWriter& writeFloat(float value);
    ByteWriter& writeBoolean(bool value);
    ByteWriter& writeUTF(std::string_view text); // a text of more than 65,535 bytes throws DataError
    ByteWriter& writeUTFBytes(std::string_view text);
    ByteWriter& writeBytes(ByteView bytes);
    template <class T> ByteWriter& write(const T& record) { // what writes itself, as an id does
        record.write(*this);
        return *this;
    }
    // A 16-bit count and as many records, see ByteReader::readList.
    template <class T> ByteWriter& writeList(const std::vector<T>& records) {
        writeShort(static_cast<int>(records.size()));
        for (const T& record : records)
            record.write(*this);
        return *this;
    }

    const Bytes& bytes() const { return bytes_; }
    operator ByteView() const;
    size_t size() const;
    void clear();

private:
    Bytes bytes_;
};
