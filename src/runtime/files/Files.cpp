/*
 * Resolves application paths and reads, writes, moves and deletes what they name. A relative path
 * is joined to the package folder by fullPath, which on first use sets up the default folders;
 * they are kept in one variable for the whole process until setFolders changes them. Replacing a
 * file and moving across disks both build a hidden piece beside the target and rename it at the
 * end. Failed reads give nullopt, failed changes false.
 */
#include "runtime/files/Files.h"

#include "runtime/base/Text.h"

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {

std::string environment(const char* name) {
    const char* value = std::getenv(name);
    return value ? value : "";
}

// The folders of a desktop application; each user can move them with the XDG variables.
Files::Folders desktopFolders() {
    std::error_code error;
    const fs::path program = fs::read_symlink("/proc/self/exe", error);
    const auto folder = [&](const char* variable, const char* below) {
        fs::path base = environment(variable);
        // An unset variable gives an empty path, which is not absolute, so it falls back to HOME
        // just as a relative one does. Without HOME the system's temporary folder is the base.
        if (!base.is_absolute()) {
            const std::string home = environment("HOME");
            base = (home.empty() ? fs::temp_directory_path(error) : fs::path(home)) / below;
        }
        return (base / program.filename()).string();
    };
    const std::string data = folder("XDG_DATA_HOME", ".local/share");
    const std::string caches = folder("XDG_CACHE_HOME", ".cache");
    // For a program /opt/game/bin/game the package is /opt/game/resources, and the storage by
    // default ~/.local/share/game/storage.
    return {.package = (program.parent_path().parent_path() / "resources").string(),
            .storage = data + "/storage",
            .documents = data + "/documents",
            .caches = caches + "/caches",
            .temporary = caches + "/temporary"};
}

std::optional<Files::Folders> current;

// A name beside the target, so that renaming stays on one disk. The process number keeps two clients apart.
fs::path partBeside(const fs::path& target) {
    return target.parent_path() / ("." + std::to_string(::getpid()) + ".part");
}

void createFolderOf(const fs::path& path) {
    std::error_code error;
    fs::create_directories(path.parent_path(), error);
}

// Whether the system has taken all bytes. To wait until they are on the disk would cost a frame for each file, and what
// is lost with the power is fetched again; what must outlast that belongs in a Store.
bool put(const fs::path& path, const char* mode, ByteView bytes) {
    std::FILE* file = std::fopen(path.c_str(), mode);
    if (!file)
        return false;
    const bool taken = bytes.empty() || std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
    // Closing writes out what stdio still holds, so a full disk may show only here. It stands
    // first in the condition so that the file is closed after a short write too.
    return std::fclose(file) == 0 && taken;
}

} // namespace

const Files::Folders& Files::folders() {
    if (!current)
        setFolders({});
    return *current;
}

void Files::setFolders(const Folders& given) {
    // Starting from the folders in force keeps those that are given empty; the first call starts
    // from the defaults.
    Folders folders = current ? *current : desktopFolders();
    for (const auto folder :
         {&Folders::package, &Folders::storage, &Folders::documents, &Folders::caches, &Folders::temporary}) {
        if (!(given.*folder).empty()) {
            const fs::path path = fs::absolute(given.*folder).lexically_normal();
            // A slash at the end leaves the file name empty: "/data/app/" becomes "/data/app".
            folders.*folder = path.has_filename() ? path : path.parent_path();
        }
        std::error_code error;
        // create_directories is true only when it made the folder, so one that was there already
        // keeps its permissions.
        if (folder != &Folders::package && fs::create_directories(folders.*folder, error))
            fs::permissions(folders.*folder, fs::perms::owner_all, error);
    }
    current = folders;
}

std::string Files::fullPath(const std::string& path) {
    return path.starts_with('/') ? path : folders().package + "/" + path;
}

std::string Files::urlOf(const std::string& path) {
    return "file://" + replaceAll(escapeUrl(fullPath(path)), "%2F", "/");
}

std::optional<std::string> Files::pathOf(const std::string& url) {
    const std::string address = url.substr(0, url.find('?'));
    if (lowerCase(address.substr(0, 8)) == "file:///") {
        const std::string path = unescapeUrl(std::string_view(address).substr(7));
        // A zero byte from an escape would end the path early in the C functions that open it.
        return path.find('\0') == std::string::npos ? std::optional(path) : std::nullopt;
    }
    // A colon ahead of the first slash marks a scheme: "b:c" has one, "a/b:c" has none. With
    // neither sign both searches give npos, so a bare name is a path.
    const bool hasScheme = address.find(':') < address.find('/');
    return hasScheme ? std::nullopt : std::optional(address);
}

bool Files::exists(const std::string& path) {
    std::error_code error;
    return fs::exists(fullPath(path), error);
}

std::optional<int64_t> Files::sizeOf(const std::string& path) {
    std::error_code error;
    const auto size = fs::file_size(fullPath(path), error);
    return error ? std::nullopt : std::optional(static_cast<int64_t>(size));
}

std::optional<Bytes> Files::read(const std::string& path) {
    const std::optional<int64_t> size = sizeOf(path);
    std::FILE* file = size ? std::fopen(fullPath(path).c_str(), "rb") : nullptr;
    if (!file)
        return std::nullopt;
    Bytes bytes(static_cast<size_t>(*size));
    // Cuts the buffer to what came, in case the file became shorter after its size was taken;
    // ferror tells a failure from such an early end.
    bytes.resize(std::fread(bytes.data(), 1, bytes.size(), file));
    const bool failed = std::ferror(file) != 0;
    std::fclose(file);
    return failed ? std::nullopt : std::optional(std::move(bytes));
}

bool Files::write(const std::string& path, ByteView bytes) {
    const fs::path target = fullPath(path);
    const fs::path part = partBeside(target);
    createFolderOf(target);
    std::error_code error;
    if (put(part, "wb", bytes)) {
        fs::rename(part, target, error);
        if (!error)
            return true;
    }
    fs::remove(part, error);
    return false;
}

bool Files::append(const std::string& path, ByteView bytes) {
    const fs::path target = fullPath(path);
    createFolderOf(target);
    // The length to go back to: if 20 of 50 new bytes reach a file of 100, it is cut from 120 to
    // 100 again. A missing file counts as 0.
    const int64_t before = sizeOf(path).value_or(0);
    if (put(target, "ab", bytes))
        return true;
    std::error_code error;
    fs::resize_file(target, static_cast<uintmax_t>(before), error); // no half piece stays
    return false;
}

bool Files::remove(const std::string& path) {
    if (path.empty())
        return false; // the package itself
    std::error_code error;
    fs::remove_all(fullPath(path), error);
    return !error;
}

bool Files::move(const std::string& from, const std::string& to) {
    const fs::path source = fullPath(from);
    const fs::path target = fullPath(to);
    createFolderOf(target);
    std::error_code error;
    fs::rename(source, target, error);
    // A rename cannot cross file systems. Only that error leads on to copying; success and other
    // errors are final.
    if (error != std::errc::cross_device_link)
        return !error;
    const fs::path part = partBeside(target);
    fs::copy(source, part, fs::copy_options::recursive, error);
    if (!error)
        fs::rename(part, target, error);
    // The source goes only after the copy has its final name, so a failure before that leaves it
    // whole.
    if (!error)
        return remove(from);
    fs::remove_all(part, error);
    return false;
}
