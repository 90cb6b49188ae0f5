#include "runtime/sound/Mp3.h"

#include <SDL.h>
#include <mpg123.h>

namespace {

constexpr size_t AHEAD = 16 << 10; // more than the decoder ever wants at once

} // namespace

void SoundFile::extend(ByteView arrived) {
    const std::lock_guard lock(mutex_);
    bytes_.insert(bytes_.end(), arrived.begin() + static_cast<ptrdiff_t>(bytes_.size()), arrived.end());
}

void SoundFile::finish() {
    const std::lock_guard lock(mutex_);
    whole_ = true;
}

bool SoundFile::isWhole() const {
    const std::lock_guard lock(mutex_);
    return whole_;
}

size_t SoundFile::size() const {
    const std::lock_guard lock(mutex_);
    return bytes_.size();
}

size_t SoundFile::read(size_t from, std::span<uint8_t> to) const {
    const std::lock_guard lock(mutex_);
    const size_t count = std::min(to.size(), bytes_.size() - from);
    std::copy_n(bytes_.begin() + static_cast<ptrdiff_t>(from), count, to.begin());
    return count;
}

struct Mp3::State {
    explicit State(std::shared_ptr<const SoundFile> file) : file(std::move(file)) {
        constexpr long FLAGS = MPG123_QUIET | MPG123_FORCE_FLOAT | MPG123_FORCE_STEREO | MPG123_SEEKBUFFER;
        mpg123_param(decoder, MPG123_ADD_FLAGS, FLAGS, 0);
        mpg123_replace_reader_handle(decoder, &State::readFile, &State::seekFile, nullptr);
    }
    ~State() {
        mpg123_delete(decoder);
        SDL_FreeAudioStream(converter);
    }

    // Goes to the beginning. False when there is nothing to be played.
    bool open() {
        position = 0;
        ended = mpg123_open_handle(decoder, this) != MPG123_OK || !readRate();
        return !ended;
    }

    // How the decoder reads and seeks in the file. One that is still arriving is a stream to it, without an end.
    static ssize_t readFile(void* self, void* to, size_t size) {
        State& state = *static_cast<State*>(self);
        const size_t count = state.file->read(state.position, {static_cast<uint8_t*>(to), size});
        state.position += count;
        return static_cast<ssize_t>(count);
    }
    static off_t seekFile(void* self, off_t offset, int whence) {
        State& state = *static_cast<State*>(self);
        const auto size = static_cast<off_t>(state.file->size());
        const off_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? static_cast<off_t>(state.position) : size;
        if (!state.file->isWhole() || offset < -from || offset > size - from)
            return -1;
        state.position = static_cast<size_t>(from + offset);
        return from + offset;
    }

    // At the beginning, and whenever the file changes its rate. False when the file has no sound.
    bool readRate() {
        if (mpg123_getformat(decoder, &rate, nullptr, nullptr) != MPG123_OK)
            return false;
        SDL_FreeAudioStream(converter);
        converter = SDL_NewAudioStream(AUDIO_F32SYS, 2, static_cast<int>(rate), AUDIO_F32SYS, 2, RATE);
        return converter;
    }

    // Whether the decoder can go on. After a pause it had better wait until it need not pause again at once.
    bool hasArrived() {
        if (file->isWhole())
            return true;
        waits = file->size() - position < (waits ? ENOUGH : AHEAD);
        return !waits;
    }

    // Takes the next piece from the file to the converter.
    void decode() {
        unsigned char* sound = nullptr;
        size_t size = 0;
        const int result = mpg123_decode_frame(decoder, nullptr, &sound, &size);
        ended = result == MPG123_NEW_FORMAT ? !readRate() : result != MPG123_OK;
        if (size > 0)
            SDL_AudioStreamPut(converter, sound, static_cast<int>(size));
        if (ended)
            SDL_AudioStreamFlush(converter);
    }

    const std::shared_ptr<const SoundFile> file;
    size_t position = 0;
    mpg123_handle* const decoder = mpg123_new(nullptr, nullptr);
    SDL_AudioStream* converter = nullptr;
    long rate = 0;      // samples a second
    bool waits = false; // for more of the file
    bool ended = false; // at the end of the file, or at damage that there is no way around
};

Mp3::Mp3(std::shared_ptr<const SoundFile> file) : state_(std::make_unique<State>(std::move(file))) {
    if (!state_->open())
        throw DataError("this is no MP3 file, or a damaged one");
}

Mp3::~Mp3() = default;

double Mp3::milliseconds() {
    const auto samples = mpg123_scan(state_->decoder) == MPG123_OK ? mpg123_length(state_->decoder) : 0;
    if (samples <= 0)
        throw DataError("there is no sound in this MP3 file");
    return static_cast<double>(samples) * 1000 / static_cast<double>(state_->rate);
}

size_t Mp3::read(std::span<float> samples) {
    size_t count = 0;
    while (count < samples.size()) {
        const std::span<float> rest = samples.subspan(count);
        const int size = SDL_AudioStreamGet(state_->converter, rest.data(), static_cast<int>(rest.size_bytes()));
        if (size > 0)
            count += static_cast<size_t>(size) / sizeof(float);
        else if (!state_->ended && state_->hasArrived())
            state_->decode();
        else
            break;
    }
    return count;
}

bool Mp3::ended() const {
    return state_->ended;
}

void Mp3::rewind() {
    state_->open();
}
