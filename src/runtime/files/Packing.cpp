#include "runtime/files/Packing.h"

#include "runtime/base/Numbers.h"
#include "runtime/files/Files.h"

#include <limits>
#include <openssl/evp.h>
#include <zip.h>
#include <zlib.h>

namespace {

constexpr size_t STEP = 64 << 10;

// Collects what an unpacker gives, piece by piece, so that no size has to be believed.
Bytes collect(size_t most, const std::function<size_t(uint8_t *to, size_t room)> &next) {
    Bytes result;
    std::array<uint8_t, STEP> piece;
    while (const size_t count = next(piece.data(), piece.size())) {
        if (count > most - result.size())
            throw DataError("the unpacked data is larger than allowed");
        result.insert(result.end(), piece.begin(), piece.begin() + static_cast<ptrdiff_t>(count));
    }
    return result;
}

zip_t *archive(void *zip) {
    return static_cast<zip_t *>(zip);
}

} // namespace

Bytes Packing::inflate(ByteView packed, size_t most) {
    z_stream stream = {};
    stream.next_in = const_cast<Bytef *>(packed.data());
    stream.avail_in = static_cast<uInt>(std::min<size_t>(packed.size(), std::numeric_limits<uInt>::max()));
    if (inflateInit(&stream) != Z_OK)
        throw std::bad_alloc();
    const std::unique_ptr<z_stream, int (*)(z_stream *)> end(&stream, inflateEnd);

    int state = Z_OK;
    return collect(most, [&](uint8_t *to, size_t room) {
        stream.next_out = to;
        stream.avail_out = static_cast<uInt>(room);
        while (state != Z_STREAM_END && stream.avail_out > 0) {
            state = ::inflate(&stream, Z_NO_FLUSH);
            if (state != Z_OK && state != Z_STREAM_END)
                throw DataError("the packed data is damaged or cut short");
        }
        return room - stream.avail_out;
    });
}

Bytes Packing::deflate(ByteView bytes, int level) {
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

ZipArchive::ZipArchive(ByteView bytes) {
    open(zip_source_buffer_create(bytes.data(), bytes.size(), 0, nullptr));
}

ZipArchive::ZipArchive(const std::string &path) {
    open(zip_source_file_create(Files::fullPath(path).c_str(), 0, -1, nullptr));
}

void ZipArchive::open(void *source) {
    zip_source_t *const bytes = static_cast<zip_source_t *>(source);
    zip_stat_t whole;
    const bool isEmpty = zip_source_stat(bytes, &whole) == 0 && whole.size == 0; // the library takes it for an archive
    zip_ = isEmpty ? nullptr : zip_open_from_source(bytes, ZIP_RDONLY, nullptr);
    if (!zip_) {
        zip_source_free(bytes);
        throw DataError("no readable ZIP archive");
    }
    const zip_int64_t count = zip_get_num_entries(archive(zip_), 0);
    for (zip_int64_t i = 0; i < count; ++i) {
        zip_stat_t entry;
        zip_stat_index(archive(zip_), static_cast<zip_uint64_t>(i), 0, &entry);
        const std::string name = entry.valid & ZIP_STAT_NAME ? entry.name : "";
        entries_.push_back({name, entry.valid & ZIP_STAT_SIZE ? entry.size : 0, name.ends_with('/')});
    }
}

ZipArchive::~ZipArchive() {
    zip_discard(archive(zip_));
}

Bytes ZipArchive::read(size_t entry, size_t most) {
    const std::unique_ptr<zip_file_t, int (*)(zip_file_t *)> file(zip_fopen_index(archive(zip_), entry, 0), zip_fclose);
    if (!file)
        throw DataError("the ZIP entry cannot be opened");
    return collect(most, [&](uint8_t *to, size_t room) {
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
    for (const char c : name)
        if (c == '\\' || static_cast<uint8_t>(c) < ' ' || c == '\x7F')
            return false;
    return ("/" + std::string(name) + "/").find("/../") == std::string::npos;
}
