/*
 * Puts a getaddrinfo of its own before the system's, which blocks for one host name, and shows
 * that a link can be closed and a stream destroyed while their look-ups still hang. The look-ups
 * run beside the test, so they share their counters and the release flag with it under one mutex.
 */
#include "runtime/net/ByteStream.h"
#include "runtime/net/Network.h"
#include "runtime/net/TcpLink.h"
#include "tests/support/WaitFor.h"

#include <condition_variable>
#include <dlfcn.h>
#include <gtest/gtest.h>
#include <netdb.h>

namespace {

// The state of all look-ups of "slow.test", which end only when the test says so, or after a second.
std::mutex mutex;
std::condition_variable changed;
int started = 0;
int ended = 0;
bool release = false;

// Takes a reference so that the value is read under the lock; an argument by value would be read
// before it.
int count(const int& which) {
    const std::lock_guard lock(mutex);
    return which;
}

} // namespace

// Stands before the system's own for the whole test program.
extern "C" int getaddrinfo(const char* name, const char* service, const addrinfo* hints, addrinfo** result) {
    if (name && std::string_view(name) == "slow.test") {
        std::unique_lock lock(mutex);
        ++started;
        // Waiting gives up the mutex, so the second look-up can enter and the test can read the
        // counters.
        changed.wait_for(lock, std::chrono::seconds(1), [] { return release; });
        ++ended;
        return EAI_NONAME;
    }
    // RTLD_NEXT finds the definition after this one; calling getaddrinfo by name would end up here
    // again.
    static const auto system = reinterpret_cast<decltype(&getaddrinfo)>(::dlsym(RTLD_NEXT, "getaddrinfo"));
    return system(name, service, hints, result);
}

TEST(NameLookup, NeverHoldsUpTheLoopNorWhoGivesUp) {
    started = ended = 0;
    release = false;
    auto link = std::make_unique<TcpLink>();
    auto stream = std::make_unique<ByteStream>();
    link->connect("slow.test", 80);
    stream->load("http://slow.test/");
    EXPECT_TRUE(waitFor([] { return count(started) == 2; }));
    link->close();
    stream.reset();
    // Had close or the destructor waited for its look-up, that one would have ended by now.
    EXPECT_EQ(count(ended), 0);
    EXPECT_FALSE(Network::busy());
    {
        const std::lock_guard lock(mutex);
        release = true;
    }
    changed.notify_all();
    EXPECT_TRUE(waitFor([] { return count(ended) == 2; }));
}
