#include "runtime/sound/Mp3.h"

#include <SDL.h>
#include <mpg123.h>

struct Mp3::State {
    explicit State(std::shared_ptr<const Bytes> bytes) : file(std::move(bytes)) {}
    ~State() {
        mpg123_delete(decoder);
        SDL_FreeAudioStream(converter);
    }

    // How the decoder reads and seeks in the file.
    static ssize_t readFile(void* self, void* to, size_t size) {
        State& state = *static_cast<State*>(self);
        size = std::min(size, state.file->size() - state.position);
        std::copy_n(state.file->data() + state.position, size, static_cast<uint8_t*>(to));
        state.position += size;
        return static_cast<ssize_t>(size);
    }
    static off_t seekFile(void* self, off_t offset, int whence) {
        State& state = *static_cast<State*>(self);
        const auto size = static_cast<off_t>(state.file->size());
        const off_t from = whence == SEEK_SET ? 0 : whence == SEEK_CUR ? static_cast<off_t>(state.position) : size;
        if (offset < -from || offset > size - from)
            return -1;
        state.position = static_cast<size_t>(from + offset);
        return from + offset;
    }

    // At the beginning, and whenever the file changes its rate: samples a second, or 0 when the file has no sound.
    long readRate() {
        long rate = 0;
        if (mpg123_getformat(decoder, &rate, nullptr, nullptr) != MPG123_OK)
            return 0;
        SDL_FreeAudioStream(converter);
        converter = SDL_NewAudioStream(AUDIO_F32SYS, 2, static_cast<int>(rate), AUDIO_F32SYS, 2, RATE);
        return converter ? rate : 0;
    }

    // Takes the next piece from the file to the converter.
    void decode() {
        unsigned char* sound = nullptr;
        size_t size = 0;
        const int result = mpg123_decode_frame(decoder, nullptr, &sound, &size);
        ended = result == MPG123_NEW_FORMAT ? readRate() == 0 : result != MPG123_OK;
        if (size > 0)
            SDL_AudioStreamPut(converter, sound, static_cast<int>(size));
        if (ended)
            SDL_AudioStreamFlush(converter);
    }

    std::shared_ptr<const Bytes> file;
    size_t position = 0;
    mpg123_handle* decoder = mpg123_new(nullptr, nullptr);
    SDL_AudioStream* converter = nullptr;
    double milliseconds = 0;
    bool ended = false; // at the end of the file, or at damage that there is no way around
};

Mp3::Mp3(std::shared_ptr<const Bytes> file) : state_(std::make_unique<State>(std::move(file))) {
    mpg123_handle* decoder = state_->decoder;
    mpg123_param(decoder, MPG123_ADD_FLAGS, MPG123_QUIET | MPG123_FORCE_FLOAT | MPG123_FORCE_STEREO, 0);
    mpg123_replace_reader_handle(decoder, &State::readFile, &State::seekFile, nullptr);
    const long rate = mpg123_open_handle(decoder, state_.get()) == MPG123_OK ? state_->readRate() : 0;
    const auto samples = rate > 0 && mpg123_scan(decoder) == MPG123_OK ? mpg123_length(decoder) : 0;
    if (samples <= 0)
        throw DataError("this is no MP3 file, or a damaged one");
    state_->milliseconds = static_cast<double>(samples) * 1000 / static_cast<double>(rate);
}

Mp3::~Mp3() = default;

double Mp3::milliseconds() const {
    return state_->milliseconds;
}

size_t Mp3::read(std::span<float> samples) {
    size_t count = 0;
    while (count < samples.size()) {
        const std::span<float> rest = samples.subspan(count);
        const int size = SDL_AudioStreamGet(state_->converter, rest.data(), static_cast<int>(rest.size_bytes()));
        if (size > 0)
            count += static_cast<size_t>(size) / sizeof(float);
        else if (!state_->ended)
            state_->decode();
        else
            break;
    }
    return count;
}

void Mp3::rewind() {
    state_->ended = mpg123_seek(state_->decoder, 0, SEEK_SET) < 0;
}
