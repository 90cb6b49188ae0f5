/*
 * Decides where copies of files lie and which versions they have. The folder chosen by `setPath`
 * or `setDir` is shared state: while it is empty, saving and deleting do nothing, and lookups see
 * just the delivered files. A version moves from `expect`, which marks it as on its way, to
 * `arrived`, which turns it into a plain number and sets off one delayed store of the whole table.
 */
#include "core/load/LocalFileCache.h"

#include "core/Host.h"
#include "core/load/LoadPaths.h"
#include "core/res/ResourceStore.h"
#include "core/utils/LocalSharedStore.h"
#include "runtime/files/Files.h"
#include "runtime/time/Timer.h"

namespace {

bool isIPad = true;
std::string folder; // with its "/"; empty when nothing is kept

void trace(const char* what, const std::string& path) {
    Host::instance().trace(what + Files::urlOf(path) + "," + (Files::exists(path) ? "true" : "false"));
}

bool isThere(const char* what, const std::string& path) {
    if (ResourceStore::DEBUG_STATE)
        trace(what, path);
    return Files::exists(path);
}

void storeVersions() {
    LocalSharedStore::addData("_modified", LoadPaths::MODIFIED);
}

// Storing thousands of versions takes longer than a frame, and files come in crowds.
Timer& storing() {
    // The timer lasts until the process ends.
    static Timer& timer = *new Timer(LocalFileCache::STORE_AFTER, 1, &storeVersions);
    return timer;
}

} // namespace

// The edition is noted first, because `setDir` reads it: an "ipad" edition ends up with no folder,
// while the others get theirs whatever the choice.
void LocalFileCache::setPath(const std::string& mobileType) {
    isIPad = mobileType == "ipad";
    setDir(NOCACHE);
}

void LocalFileCache::setDir(int choice) {
    const Files::Folders& folders = Files::folders();
    if (!isIPad)
        folder = folders.storage + "/ombrix_qx_cache/";
    else if (choice == NOCACHE)
        folder.clear();
    else if (choice == DOC)
        folder = folders.documents + "/ombrix_qx_cache/";
    else if (choice == CACHE)
        folder = folders.caches + "/";
    else if (choice == TMEP)
        folder = folders.temporary + "/";
    if (!folder.empty())
        Host::instance().trace("path:" + path());
}

std::string LocalFileCache::path() {
    return Files::urlOf(folder.empty() ? Files::folders().package + "/" : folder);
}

int LocalFileCache::find(const std::string& name) {
    if (isThere("find url1:", name))
        return LoadConstants::PACK;
    return !folder.empty() && isThere("find url2:", folder + name) ? LoadConstants::CACHE : LoadConstants::WEB;
}

// A name found among the delivered files is left alone, since `find` would never get to a copy of
// it.
void LocalFileCache::save(const std::string& name, ByteView bytes) {
    if (folder.empty() || name.empty() || bytes.empty() || find(name) == LoadConstants::PACK)
        return;
    if (!Files::write(folder + name, bytes))
        trace("save failed:", folder + name);
}

void LocalFileCache::del(const std::string& name) {
    if (folder.empty() || name.empty() || !Files::exists(folder + name))
        return;
    if (!Files::remove(folder + name))
        trace("del failed:", folder + name);
}

bool LocalFileCache::holds(const std::string& name, int version) {
    const auto found = LoadPaths::MODIFIED.find(name);
    if (found == LoadPaths::MODIFIED.end())
        return false;
    if (isModified(name))
        return found->second.list()[0] == version;
    // Once a file has arrived, version 0 matches nothing, so a file listed with 0 counts as not
    // held.
    return version != 0 && found->second == version;
}

void LocalFileCache::expect(const std::string& name, int version) {
    LoadPaths::MODIFIED[name] = Value::List{version};
}

bool LocalFileCache::isModified(const std::string& name) {
    const auto found = LoadPaths::MODIFIED.find(name);
    return found != LoadPaths::MODIFIED.end() && found->second.list().size() == 1;
}

// Needs an earlier `expect` for the name, as the one number of its list is read here.
void LocalFileCache::arrived(const std::string& name) {
    Value& held = LoadPaths::MODIFIED[name];
    held = Value(held.list()[0]);
    // A running timer is left to run: arrivals at 0, 500 and 1900 ms are stored together at 2000
    // ms.
    if (!storing().running())
        storing().start();
}
