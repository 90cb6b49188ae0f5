/*
 * Measures how many framed messages a connection hands to a handler each second, and whether
 * flushing one changed value costs more in a large store than in a small one. Both figures build
 * their data first, so that only receiving or flushing is timed.
 */
#include "benchmarks/Figures.h"
#include "core/net/SocketConnection.h"
#include "runtime/files/Files.h"
#include "runtime/files/Store.h"

namespace {

// A message of 40 bytes with its header, and what a handler makes of it.
struct ItemHandlers : MessageHandlerBase {
    static constexpr int ITEM = 5012;

    ItemHandlers() { on(ITEM, &ItemHandlers::GC_ITEM); }
    void GC_ITEM(ByteReader& body) {
        // Eight ints and two shorts read the whole body of 36 bytes; length and id add four, which
        // makes the 40 in the header.
        for (int field = 0; field < 8; ++field)
            sum += body.readInt();
        sum += body.readShort() + body.readUnsignedShort();
    }
    int64_t sum = 0;
};

// A store with so many values, in a database of its own.
struct FilledStore {
    FilledStore(const std::string& folder, int size) {
        Files::setFolders({.storage = folder + "/" + std::to_string(size)});
        store.emplace("bench");
        for (int i = 0; i < size; ++i)
            store->set("key" + std::to_string(i), i);
        store->flush();
    }
    void flushOne() {
        // The counter makes consecutive values differ, so there is a change to flush, and key5
        // exists in both sizes.
        store->set("key5", ++changes);
        store->flush();
    }
    std::optional<Store> store;
    int changes = 0;
};

} // namespace

static const Figure dispatch("frame-dispatch", "million/s", atLeast(2), [] {
    constexpr int FRAMES = 10'000;
    ByteWriter frames;
    for (int i = 0; i < FRAMES; ++i)
        frames.writeShort(40).writeShort(ItemHandlers::ITEM).writeBytes(Bytes(36, uint8_t(i)));
    SocketConnection socket;
    socket.infoCallBack = [](const std::string&, const std::string&) {};
    socket.addMessageHandler<ItemHandlers>();
    // 10,000 frames in 5 ms are 2,000 per ms, so 2 million per second.
    return FRAMES / milliseconds([&] { socket.receive(frames); }) / 1000;
});

static const Figure flush("store-flush-ratio", "", atMost(1.5), [] {
    const Files::Folders before = Files::folders();
    const std::string folder = before.temporary + "/bench";
    double times = 0;
    {
        // The scope ends both stores before their folder is removed.
        FilledStore large(folder, 10'000);
        FilledStore small(folder, 10);
        times = ratio([&] { large.flushOne(); }, [&] { small.flushOne(); });
    }
    Files::setFolders(before);
    Files::remove(folder);
    return times;
});
