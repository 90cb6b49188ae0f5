#pragma once
#include "runtime/base/Bytes.h"

#include <cstdint>
#include <optional>
#include <string>

// The application's folders on the device. Paths are UTF-8 with slashes; relative ones belong to the package.
namespace Files {

// None ends in a slash.
struct Folders {
    std::string package{};   // read-only: what the application was delivered with
    std::string storage{};   // private, kept
    std::string documents{}; // kept, seen by the user on some systems
    std::string caches{};    // may be emptied by the system
    std::string temporary{};
};
const Folders& folders();
// An empty one stays as it was. All but the package are created when they are missing.
void setFolders(const Folders& folders);

// The path from the root, for libraries that open files themselves.
std::string fullPath(const std::string& path);
// "file://..." for a path, and back. A plain path is its own address; anything from "?" on does not count, and a web
// address has no path.
std::string urlOf(const std::string& path);
std::optional<std::string> pathOf(const std::string& url);

bool exists(const std::string& path);
std::optional<int64_t> sizeOf(const std::string& path);
std::optional<Bytes> read(const std::string& path);
// Whole or not at all: under a temporary name first, then renamed. Creates missing folders. False when it fails, and
// the old file is still there.
bool write(const std::string& path, ByteView bytes);
bool append(const std::string& path, ByteView bytes);
bool remove(const std::string& path); // a file or a whole folder; true when nothing is left there
bool move(const std::string& from, const std::string& to);

} // namespace Files
