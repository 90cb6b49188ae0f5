/*
 * Turns numbers and texts into bytes and back, highest byte first. The reader's fields all come
 * out of readBytes, which checks the length and moves the position, and the signed reads
 * reinterpret the unsigned ones. The writer's numbers end in writeByte and its texts in
 * writeBytes, and the write methods return the writer for chaining.
 */
#include "runtime/base/Bytes.h"

#include <bit>

// The view shares the text's memory and is good only while the text lives unchanged.
ByteView bytesOf(std::string_view text) {
    return {reinterpret_cast<const uint8_t*>(text.data()), text.size()};
}

std::string textOf(ByteView bytes) {
    return {reinterpret_cast<const char*>(bytes.data()), bytes.size()};
}

ByteView ByteReader::readBytes(size_t n) {
    // Comparing with the remainder avoids position_ + n, which could overflow for a huge n. After
    // a throw the position is where it was.
    if (n > remaining())
        throw DataError("the data ends too early");
    const ByteView part = bytes_.subspan(position_, n);
    position_ += n;
    return part;
}

int ByteReader::readByte() {
    // The byte 0xFF is 255 when unsigned and -1 here.
    return static_cast<int8_t>(readUnsignedByte());
}

int ByteReader::readUnsignedByte() {
    return readBytes(1)[0];
}

int ByteReader::readShort() {
    return static_cast<int16_t>(readUnsignedShort());
}

int ByteReader::readUnsignedShort() {
    const ByteView b = readBytes(2);
    // The bytes 1 and 2 give 1 << 8 | 2 = 258.
    return b[0] << 8 | b[1];
}

int32_t ByteReader::readInt() {
    return static_cast<int32_t>(readUnsignedInt());
}

uint32_t ByteReader::readUnsignedInt() {
    const ByteView b = readBytes(4);
    // Widened before shifting: as a plain int, a byte from 0x80 up would run into the sign bit.
    return uint32_t(b[0]) << 24 | uint32_t(b[1]) << 16 | uint32_t(b[2]) << 8 | b[3];
}

bool ByteReader::readBoolean() {
    return readUnsignedByte() != 0;
}

float ByteReader::readFloat() {
    return std::bit_cast<float>(readUnsignedInt());
}

std::string ByteReader::readUTF() {
    return readUTFBytes(readUnsignedShort());
}

std::string ByteReader::readUTFBytes(size_t n) {
    return textOf(readBytes(n));
}

ByteWriter::operator ByteView() const {
    return bytes_;
}

size_t ByteWriter::size() const {
    return bytes_.size();
}

void ByteWriter::clear() {
    bytes_.clear();
}

ByteWriter& ByteWriter::writeByte(int value) {
    // Keeps the low 8 bits, so -1 and 255 both become 0xFF; writeShort relies on this for its
    // lower half.
    bytes_.push_back(static_cast<uint8_t>(value));
    return *this;
}

ByteWriter& ByteWriter::writeShort(int value) {
    return writeByte(value >> 8).writeByte(value);
}

ByteWriter& ByteWriter::writeInt(int32_t value) {
    return writeUnsignedInt(static_cast<uint32_t>(value));
}

ByteWriter& ByteWriter::writeUnsignedInt(uint32_t value) {
    return writeShort(static_cast<int>(value >> 16)).writeShort(static_cast<int>(value & 0xFFFF));
}

ByteWriter& ByteWriter::writeFloat(float value) {
    return writeUnsignedInt(std::bit_cast<uint32_t>(value));
}

ByteWriter& ByteWriter::writeBoolean(bool value) {
    return writeByte(value ? 1 : 0);
}

ByteWriter& ByteWriter::writeUTF(std::string_view text) {
    // Checked before the length is written, so a refused text leaves nothing behind.
    if (text.size() > 0xFFFF)
        throw DataError("the text is too long for a message");
    return writeShort(static_cast<int>(text.size())).writeUTFBytes(text);
}

ByteWriter& ByteWriter::writeUTFBytes(std::string_view text) {
    return writeBytes(bytesOf(text));
}

ByteWriter& ByteWriter::writeBytes(ByteView bytes) {
    bytes_.insert(bytes_.end(), bytes.begin(), bytes.end());
    return *this;
}
