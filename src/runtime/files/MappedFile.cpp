/*
 * Maps a file privately into memory and unmaps it in the destructor; any failure on the way leaves
 * the span empty, so that nothing is unmapped.
 */
#include "runtime/files/MappedFile.h"

#include "runtime/files/Files.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <unistd.h>

MappedFile::MappedFile(const std::string& path) {
    const size_t size = size_t(Files::sizeOf(path).value_or(0));
    // mmap refuses a length of 0, so an empty file is not even opened.
    const int file = size > 0 ? ::open(Files::fullPath(path).c_str(), O_RDONLY | O_CLOEXEC) : -1;
    if (file < 0)
        return;
    void* const bytes = ::mmap(nullptr, size, PROT_READ | PROT_WRITE, MAP_PRIVATE, file, 0);
    ::close(file);
    if (bytes == MAP_FAILED)
        return;
    ::madvise(bytes, size, MADV_SEQUENTIAL);
    bytes_ = {static_cast<uint8_t*>(bytes), size};
}

MappedFile::~MappedFile() {
    if (!bytes_.empty())
        ::munmap(bytes_.data(), bytes_.size());
}
