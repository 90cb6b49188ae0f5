#pragma once
#include "runtime/base/Callback.h"

#include <cstdint>
#include <utility>

// What a picture from outside takes of the memory, as long as this lives. A few kilobytes of a foreign network can
// become many large pictures, so there is a limit for all of them together: several times what a long evening needs.
class PictureMemory {
public:
    static constexpr int64_t MOST = 384 << 20;

    explicit PictureMemory(int64_t bytes); // throws DataError when there is not so much left
    ~PictureMemory() { taken_ -= bytes_; }
    PictureMemory(PictureMemory&& other) noexcept : bytes_(std::exchange(other.bytes_, 0)) {}
    PictureMemory& operator=(PictureMemory&& other) noexcept {
        std::swap(bytes_, other.bytes_);
        return *this;
    }

    // Called before a picture is refused: whoever only remembers pictures lets go of them.
    static inline Callback<void()> makeRoom;

private:
    static inline int64_t taken_ = 0;
    int64_t bytes_;
};
