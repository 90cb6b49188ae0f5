#pragma once
#include "runtime/base/Bytes.h"

#include <memory>
#include <mutex>
#include <span>

// The bytes of a sound. More of them may come while another thread plays the first ones.
class SoundFile {
public:
    SoundFile() = default;
    explicit SoundFile(Bytes whole) : bytes_(std::move(whole)), whole_(true) {}

    void extend(ByteView arrived); // all that is there by now
    void finish();                 // nothing more will come
    bool isWhole() const;
    size_t size() const;
    size_t read(size_t from, std::span<uint8_t> to) const; // gives back how many there were

private:
    mutable std::mutex mutex_;
    Bytes bytes_;
    bool whole_ = false;
};

// Turns an MP3 file into sound, piece by piece while it plays. Whatever the file has, the samples come as stereo at one
// rate, left and right in turn.
class Mp3 {
public:
    static constexpr int RATE = 44'100;
    static constexpr size_t ENOUGH = 64 << 10; // bytes: some seconds, to begin with a file that is still arriving

    // Throws DataError when there is nothing in the file that can be played.
    explicit Mp3(std::shared_ptr<const SoundFile> file);
    ~Mp3();

    double milliseconds(); // of a whole file
    // Gives back how many samples it has written: fewer than there is room for only at the end, or where the rest is
    // still to come.
    size_t read(std::span<float> samples);
    bool ended() const;
    void rewind();

private:
    struct State;
    std::unique_ptr<State> state_;
};
