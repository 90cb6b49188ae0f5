/*
 * Gives the loader tests an empty device, a local server and a held clock. load() counts each
 * request and notes its end in events, and takeEvents() moves the clock until as many have ended
 * as were counted. The load paths and the copy folder are static and outlive a test, so the
 * constructor and destructor both reset the paths.
 */
#include "tests/core/load/LoaderFixture.h"

#include "core/load/LocalFileCache.h"
#include "core/load/ResourceDescrambler.h"
#include "core/utils/LocalSharedStore.h"
#include "core/utils/MD5.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "tests/support/WaitFor.h"

namespace {

std::string masked(const std::string& content) {
    Bytes bytes(content.begin(), content.end());
    // decode() undoes itself when applied twice, so one call serves to mask what the server sends
    // and to unmask what lies on the device.
    ResourceDescrambler::decode(bytes);
    return textOf(bytes);
}

void resetPaths() {
    LoadPaths::LOAD_MODE = LoadPaths::NORMAL_LOAD;
    LoadPaths::RES_ROOT_PATH.clear();
    LoadPaths::MD5_UPDATE_PATH = "assets/";
    LoadPaths::RESOURCE_LIST.clear();
    LoadPaths::MODIFIED.clear();
}

} // namespace

LoaderFixture::LoaderFixture() {
    Clock::hold();
    Files::setFolders({.package = folders.path() + "/package"});
    resetPaths();
    // Has to follow resetPaths(), which clears the root.
    LoadPaths::RES_ROOT_PATH = server.url("/");
}

LoaderFixture::~LoaderFixture() {
    storeVersions(); // nothing of it may reach the next test
    resetPaths();
    LocalFileCache::setPath("ipad");
    // Comes last because storeVersions() above moves the held clock.
    Clock::release();
}

Ref<LoadItem> LoaderFixture::load(const std::string& path, int priority, bool isDecrypt) {
    ++expected;
    const std::string name = path.substr(path.rfind('/') + 1);
    return loader->loadFile(path, {this, [this, name] { events.push_back(name + ": done"); }}, nullptr,
                            {this, [this, name] { events.push_back(name + ": failed"); }}, isDecrypt, priority);
}

std::string LoaderFixture::result(const std::string& path) {
    load(path);
    const Events ended = takeEvents();
    // Keeps the word after the last blank: "a.txt: done" becomes "done".
    return ended.size() == 1 ? ended[0].substr(ended[0].rfind(' ') + 1) : "several ends";
}

LoaderFixture::Events LoaderFixture::takeEvents() {
    EXPECT_TRUE(waitFor([this] {
        // The clock moves only while the network is quiet, so a running request does not see time
        // jump.
        if (!Network::busy() && events.size() < expected)
            Clock::advance(100); // the loader waits before it asks again
        return events.size() >= expected;
    }));
    expected = 0;
    return std::exchange(events, {});
}

size_t LoaderFixture::requestsFor(const std::string& part) const {
    size_t count = 0;
    for (const HttpServer::Request& request : server.requests())
        count += request.path.find(part) != std::string::npos;
    return count;
}

void LoaderFixture::useHashedLayout() {
    LoadPaths::LOAD_MODE = LoadPaths::MD5_LOAD;
    LoadPaths::MD5_UPDATE_PATH = "assets/1.0.3";
    LocalFileCache::setPath("android");
}

std::string LoaderFixture::hashedName(const std::string& path) const {
    const std::string hash = MD5::hash(path);
    // The first two characters of the hash name the folder: a hash that starts with 99 goes to
    // "assets/1.0.3/99/". That folder must match MD5_UPDATE_PATH in useHashedLayout().
    return (path.starts_with(LoadPaths::ADD_PATH) ? "assets/res/" : "assets/1.0.3/") + hash.substr(0, 2) + "/" + hash;
}

void LoaderFixture::publish(const std::string& path, const std::string& content) {
    server.answer("/" + hashedName(path), {.body = masked(content)});
}

std::string LoaderFixture::copyOnDevice(const std::string& path) const {
    const std::optional<Bytes> copy = Files::read(*Files::pathOf(LocalFileCache::path() + hashedName(path)));
    return copy ? masked(textOf(*copy)) : "";
}

void LoaderFixture::storeVersions() {
    // The timer must be due before runDue() is called, or nothing is stored.
    Clock::advance(LocalFileCache::STORE_AFTER);
    Timer::runDue();
}

void LoaderFixture::restart() {
    // Versions still waiting to be stored would be missing when MODIFIED is read back below.
    storeVersions();
    loader = make<ResourceLoader>();
    LoadPaths::MODIFIED = LocalSharedStore::getData("_modified").map();
}

std::string LoaderFixture::picture(int width) {
    return textOf(make<Picture>(width, 1)->png());
}
