#pragma once
#include "runtime/base/Bytes.h"

// A set of small numbers, kept as the bytes in which the server sends it: number n is bit n % 8 of byte n / 8. What
// lies outside of the bytes is not in the set, and cannot be added.
class BitSet {
public:
    explicit BitSet(int size = 116) : bytes_((size + 7) / 8) {}

    bool get(int number) const { return holds(number) && bytes_[number / 8] >> number % 8 & 1; }
    void set(int number) {
        if (holds(number))
            bytes_[number / 8] |= 1 << number % 8;
    }
    void clear(int number) {
        if (holds(number))
            bytes_[number / 8] &= ~(1 << number % 8);
    }
    int size() const { return static_cast<int>(bytes_.size()) * 8; }

    const Bytes& getBytes() const { return bytes_; }
    void setBytes(ByteView bytes) { bytes_.assign(bytes.begin(), bytes.end()); }
    // Adds the numbers of another set, as far as there is room for them.
    void merge(const BitSet& other) {
        for (size_t i = 0; i < bytes_.size() && i < other.bytes_.size(); ++i)
            bytes_[i] |= other.bytes_[i];
    }

private:
    bool holds(int number) const { return number >= 0 && number < size(); }

    Bytes bytes_;
};
