#pragma once
#include "runtime/base/Bytes.h"

#include <memory>
#include <span>

// Turns an MP3 file into sound, piece by piece while it plays. Whatever the file has, the samples come as stereo at one
// rate, left and right in turn.
class Mp3 {
public:
    static constexpr int RATE = 44'100;

    // Throws DataError when there is nothing in the file that can be played.
    explicit Mp3(std::shared_ptr<const Bytes> file);
    ~Mp3();

    double milliseconds() const;
    // Gives back how many samples it has written: fewer than there is room for only at the end.
    size_t read(std::span<float> samples);
    void rewind();

private:
    struct State;
    std::unique_ptr<State> state_;
};
