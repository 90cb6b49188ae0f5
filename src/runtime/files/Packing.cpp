/*
 * Unpacks zlib streams and ZIP entries within a size limit, packs zlib streams and makes MD5 sums.
 * Unpacker drives zlib; collect gathers output of unknown length, while PackedReader serves single
 * fields through a small buffer and checks the length of a text or byte block before it allocates.
 * Filling a room of known size tries libdeflate first and falls back to PackedReader. Packed bytes
 * are not copied, so they must outlive the PackedReader or ZipArchive made from them. Bad data
 * raises DataError.
 */
#include "runtime/files/Packing.h"

#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"

#include <libdeflate.h>
#include <limits>
#include <openssl/evp.h>
#include <zip.h>
#include <zlib.h>

namespace {

constexpr size_t STEP = 64 << 10;

// Collects what an unpacker gives, piece by piece, so that no size has to be believed.
Bytes collect(size_t most, const std::function<size_t(uint8_t* to, size_t room)>& next) {
    Bytes result;
    std::array<uint8_t, STEP> piece;
    while (const size_t count = next(piece.data(), piece.size())) {
        // The result never exceeds the limit, so the subtraction cannot wrap, as a sum could with
        // a very large limit. With a limit of 100000 a first piece of 65536 fits, and a second of
        // that size is more than the 34464 left and throws.
        if (count > most - result.size())
            throw DataError("the unpacked data is larger than allowed");
        result.insert(result.end(), piece.begin(), piece.begin() + static_cast<ptrdiff_t>(count));
    }
    return result;
}

// A packed stream and how far it is unpacked.
class Unpacker {
public:
    explicit Unpacker(ByteView packed) {
        stream_.next_in = const_cast<Bytef*>(packed.data());
        // zlib counts its input in a uInt; without the bound a larger size would wrap to a small
        // one.
        stream_.avail_in = static_cast<uInt>(std::min<size_t>(packed.size(), std::numeric_limits<uInt>::max()));
        if (inflateInit(&stream_) != Z_OK)
            throw std::bad_alloc();
    }
    ~Unpacker() { inflateEnd(&stream_); }
    // With a copy, two destructors would free the same zlib state.
    Unpacker(const Unpacker&) = delete;

    // Fills the room, or as much of it as the stream still has.
    size_t next(uint8_t* to, size_t room) {
        stream_.next_out = to;
        stream_.avail_out = static_cast<uInt>(room);
        while (!ended_ && stream_.avail_out > 0) {
            const int state = ::inflate(&stream_, Z_NO_FLUSH);
            // Input that runs out before the end of the stream gives Z_BUF_ERROR and so lands here
            // too. Hence a result smaller than the room means that the stream has ended properly,
            // and later calls give 0.
            if (state != Z_OK && state != Z_STREAM_END)
                throw DataError("the packed data is damaged or cut short");
            ended_ = state == Z_STREAM_END;
        }
        return room - stream_.avail_out;
    }

    // The most that can follow: no byte of a stream stands for more than this many.
    size_t mostLeft() const { return (size_t(stream_.avail_in) + 8) * 1032; }

private:
    z_stream stream_ = {};
    bool ended_ = false;
};

zip_t* archive(void* zip) {
    return static_cast<zip_t*>(zip);
}

} // namespace

Bytes Packing::inflate(ByteView packed, size_t most) {
    Unpacker unpacker(packed);
    return collect(most, [&](uint8_t* to, size_t room) { return unpacker.next(to, room); });
}

void Packing::inflate(ByteView packed, std::span<uint8_t> room) {
    if (room.size() > mostOf(packed))
        throw DataError("the unpacked data is larger than allowed");
    // Kept for each thread, because a decompressor must not be used by two threads at once and
    // making one for each call would be wasteful.
    static thread_local const std::unique_ptr<libdeflate_decompressor, void (*)(libdeflate_decompressor*)> unpacker(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    // Without a place for the actual size libdeflate succeeds only if the output fills the room
    // exactly. A longer stream therefore fails here but passes in the slower reader, which stops
    // when the room is full.
    if (!unpacker || libdeflate_zlib_decompress(unpacker.get(), packed.data(), packed.size(), room.data(), room.size(),
                                                nullptr) != LIBDEFLATE_SUCCESS)
        PackedReader(packed).fill(room); // there may be more in it than wanted; when it is damaged, this says so
}

Bytes Packing::deflate(ByteView bytes, int level) {
    // compressBound gives the largest size the packed bytes can have, so the buffer suffices;
    // compress2 then puts the real size in the same variable.
    uLongf size = compressBound(bytes.size());
    Bytes packed(size);
    if (compress2(packed.data(), &size, bytes.data(), bytes.size(), level) != Z_OK)
        throw std::invalid_argument("no such packing level");
    packed.resize(size);
    return packed;
}

std::string Packing::md5(ByteView bytes) {
    std::array<uint8_t, EVP_MAX_MD_SIZE> digest;
    unsigned size = 0;
    if (!EVP_Digest(bytes.data(), bytes.size(), digest.data(), &size, EVP_md5(), nullptr))
        throw std::runtime_error("MD5 is switched off on this device");
    std::string text;
    for (unsigned i = 0; i < size; ++i)
        text += hexText(digest[i], 2);
    return text;
}

// The reader's position: bytes from begin up to end are unpacked but not yet handed out, and the
// unpacker stands behind them.
struct PackedReader::State {
    State(ByteView packed, size_t most) : unpacker(packed), left(most) {}

    // Throws DataError unless so many bytes may follow, and can.
    void claim(size_t n) {
        if (n > left)
            throw DataError("the unpacked data is larger than allowed");
        // What lies in the buffer counts as well as what may still be unpacked. With 10 packed
        // bytes left and an empty buffer at most 18 * 1032 = 18576 bytes can follow, so a damaged
        // length of millions is refused before any memory is taken.
        if (n > unpacker.mostLeft() + end - begin)
            throw DataError(TOO_EARLY);
        left -= n;
    }

    // Bytes or a text of so many bytes. No memory is asked for before it is sure that there can be so many.
    template <class Field> Field read(size_t n) {
        claim(n);
        Field field(n, 0);
        fill(reinterpret_cast<uint8_t*>(field.data()), n);
        return field;
    }

    // Takes what the buffer has, then unpacks a large rest straight into the target, or refills
    // the buffer for a small one. With 10 bytes ready, a request for 5000 copies 10 and unpacks
    // 4990 directly; one for 30 copies 10, refills and takes 20.
    void fill(uint8_t* to, size_t n) {
        const size_t ready = std::min(n, end - begin);
        to = std::copy_n(ahead.data() + begin, ready, to);
        begin += ready;
        n -= ready;
        if (n >= ahead.size()) {
            if (unpacker.next(to, n) < n)
                throw DataError(TOO_EARLY);
        } else if (n > 0) {
            // Something is still wanted, so the buffer is used up and may be overwritten.
            begin = 0;
            end = unpacker.next(ahead.data(), ahead.size());
            if (end < n)
                throw DataError(TOO_EARLY);
            // The buffer now holds at least n bytes, so this call ends without a further one.
            fill(to, n);
        }
    }

    static constexpr const char* TOO_EARLY = "the packed data ends too early";
    Unpacker unpacker;
    size_t left;                     // how much may still be read
    std::array<uint8_t, 4096> ahead; // unpacked already, so that short fields cost little
    size_t begin = 0;                // the part of it that nobody has read
    size_t end = 0;
};

PackedReader::PackedReader(ByteView packed, size_t most) : state_(std::make_unique<State>(packed, most)) {}

PackedReader::~PackedReader() = default;

int PackedReader::readUnsignedShort() {
    std::array<uint8_t, 2> field;
    state_->fill(field.data(), field.size());
    return ByteReader(field).readUnsignedShort();
}

uint32_t PackedReader::readUnsignedInt() {
    std::array<uint8_t, 4> field;
    state_->fill(field.data(), field.size());
    return ByteReader(field).readUnsignedInt();
}

std::string PackedReader::readUTF() {
    // The length in front counts bytes, not characters.
    return readUTFBytes(static_cast<size_t>(readUnsignedShort()));
}

std::string PackedReader::readUTFBytes(size_t n) {
    return state_->read<std::string>(n);
}

Bytes PackedReader::readBytes(size_t n) {
    return state_->read<Bytes>(n);
}

Bytes PackedReader::readRest() {
    // The buffered bytes were unpacked earlier, so they must come before what the unpacker still
    // gives.
    Bytes rest(state_->ahead.begin() + state_->begin, state_->ahead.begin() + state_->end);
    state_->begin = state_->end;
    const Bytes more = collect(state_->left, [&](uint8_t* to, size_t room) { return state_->unpacker.next(to, room); });
    rest.insert(rest.end(), more.begin(), more.end());
    return rest;
}

void PackedReader::fill(std::span<uint8_t> room) {
    // Claimed as a whole first, so that an impossible size throws before anything is written to
    // the room.
    state_->claim(room.size());
    state_->fill(room.data(), room.size());
}

ZipArchive::ZipArchive(ByteView bytes) {
    zip_source_t* const source = zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr);
    zip_ =
        bytes.empty() ? nullptr : zip_open_from_source(source, ZIP_RDONLY, nullptr); // it takes nothing for an archive
    if (!zip_) {
        // libzip takes over the source only when opening succeeds; until then it has to be freed
        // here.
        zip_source_free(source);
        throw DataError("no readable ZIP archive");
    }
    const zip_int64_t count = zip_get_num_entries(archive(zip_), 0);
    for (zip_int64_t i = 0; i < count; ++i) {
        zip_stat_t entry;
        zip_stat_index(archive(zip_), static_cast<zip_uint64_t>(i), 0, &entry);
        // Entries without a known name or size are added too, so that a position in entries_ stays
        // the index that read passes to libzip.
        entries_.push_back(
            {entry.valid & ZIP_STAT_NAME ? entry.name : "", entry.valid & ZIP_STAT_SIZE ? entry.size : 0});
    }
}

ZipArchive::~ZipArchive() {
    // Closes the archive without writing anything back.
    zip_discard(archive(zip_));
}

Bytes ZipArchive::read(size_t entry, size_t most) {
    // The pointer closes the entry even when collect throws. The size stated in the archive is not
    // used for reading; only the given limit counts.
    const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(archive(zip_), entry, 0), zip_fclose);
    if (!file)
        throw DataError("the ZIP entry cannot be opened");
    return collect(most, [&](uint8_t* to, size_t room) {
        const zip_int64_t count = zip_fread(file.get(), to, room);
        if (count < 0)
            throw DataError("the ZIP entry is damaged");
        return static_cast<size_t>(count);
    });
}

bool ZipArchive::isSafeName(std::string_view name) {
    const bool hasDrive = name.size() > 1 && name[1] == ':';
    if (name.empty() || name.front() == '/' || hasDrive)
        return false;
    // The cast keeps UTF-8 bytes above 0x7F from counting as negative, and so as control
    // characters, where char is signed.
    for (const char c : name)
        if (c == '\\' || static_cast<uint8_t>(c) < ' ' || c == '\x7F')
            return false;
    // The added slashes let one search find ".." at the front, in the middle and at the end:
    // "a/.." becomes "/a/../" and is refused, while "a..b" passes.
    return !hasPart("/" + std::string(name) + "/", "/../");
}
