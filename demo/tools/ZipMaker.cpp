/*
 * Builds the archive in memory with libzip: a growing buffer takes the place of the file, and its
 * bytes are read back once the archive is closed.
 */
#include "demo/tools/ZipMaker.h"

#include <stdexcept>
#include <zip.h>

Bytes zipOf(const std::vector<std::pair<std::string, std::string>>& files, const char* password) {
    zip_source_t* source = zip_source_buffer_create(nullptr, 0, 0, nullptr);
    // zip_close gives up the archive's hold on the source. This second one keeps the buffer until
    // zip_source_free below.
    zip_source_keep(source);
    zip_t* zip = zip_open_from_source(source, ZIP_TRUNCATE, nullptr);
    for (const auto& [name, text] : files) {
        // libzip neither copies nor frees these texts, so they must live until zip_close.
        const zip_int64_t entry =
            name.ends_with('/') ? zip_dir_add(zip, name.c_str(), ZIP_FL_ENC_UTF_8)
                                : zip_file_add(zip, name.c_str(), zip_source_buffer(zip, text.data(), text.size(), 0),
                                               ZIP_FL_ENC_UTF_8);
        zip_set_file_compression(zip, static_cast<zip_uint64_t>(entry), ZIP_CM_DEFLATE, 1);
        if (password)
            zip_file_set_encryption(zip, static_cast<zip_uint64_t>(entry), ZIP_EM_AES_128, password);
    }
    // Only here are the entries read, packed and encrypted, and the buffer filled.
    if (zip_close(zip) != 0)
        throw std::runtime_error("the archive cannot be made");
    zip_source_open(source);
    // The position at the end is the size; reading then starts from the front again.
    zip_source_seek(source, 0, SEEK_END);
    Bytes bytes(static_cast<size_t>(zip_source_tell(source)));
    zip_source_seek(source, 0, SEEK_SET);
    zip_source_read(source, bytes.data(), bytes.size());
    zip_source_close(source);
    zip_source_free(source);
    return bytes;
}
