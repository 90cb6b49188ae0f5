/*
 * Checks that a Store keeps named values across objects, flushes and processes. Values are set in
 * memory and reach one database file, objects.db in the storage folder, with a flush, a later
 * retry or when the app is deactivated. The tests disturb this path in different places: they kill
 * the writing process, fill the disk, block the folder, and damage or remove the file. Each test
 * makes its own FreshFolders first, since the file is looked up through Files::folders(). The last
 * test covers Secrets when no keyring answers.
 */
#include "runtime/files/Store.h"

#include "runtime/app/Device.h"
#include "runtime/app/Loop.h"
#include "runtime/base/Log.h"
#include "runtime/base/Numbers.h"
#include "runtime/time/Clock.h"
#include "tests/runtime/files/FreshFolders.h"
#include "tests/runtime/files/FullDisk.h"

#include <fstream>
#include <gtest/gtest.h>
#include <sys/socket.h>
#include <sys/un.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {

std::string databaseFile() {
    return Files::folders().storage + "/objects.db";
}

// What this process has written to files so far.
int64_t bytesWritten() {
    // The file holds pairs such as "wchar: 1234". That line counts the bytes handed to write
    // calls, whether or not they have reached the disk, so waiting caches do not blur the measure.
    std::ifstream io("/proc/self/io");
    std::string word;
    int64_t number = 0;
    while (io >> word >> number)
        if (word == "wchar:")
            return number;
    ADD_FAILURE() << "the system does not count";
    return 0;
}

void fill(Store& store, int count) {
    for (int i = 0; i < count; ++i)
        store.set("key" + std::to_string(i), i);
}

} // namespace

TEST(Store, KeepsEveryKind) {
    const FreshFolders fresh;
    // The odd key has 7 bytes: three for the character, then two quotes, a zero and a line break.
    // The explicit length is needed because a C string would end at the zero.
    const Value::Map entries = {
        {"zero", 0},
        {"fraction", 0.1},
        {"huge", -1.5e300},
        {"true", true},
        {"false", false},
        {"digits", "12"},
        {"empty", ""},
        {std::string("\u7384'\"\0\n", 7), std::string("\u7384'\"\0\n", 7)},
        {"no list", Value::List()},
        {"no map", Value::Map()},
        {"map", Value::Map{{"a", Value::List{1, "1", true, Value(), Value::Map{{"b", 2.5}}}}, {"", "x"}}},
    };
    {
        Store store("kinds");
        for (const auto& [key, value] : entries)
            store.set(key, value);
        // The entry is flushed once before it is set to no value, so that the second flush has to
        // take it out of the file and not merely out of memory.
        store.set("none", 1);
        ASSERT_TRUE(store.flush());
        store.set("none", Value());
        ASSERT_TRUE(store.flush());
    }
    const Store store("kinds");
    const Value::Map read = store.all();
    EXPECT_EQ(read, entries);
    for (const auto& [key, value] : entries) {
        EXPECT_EQ(read.at(key).isText(), value.isText()) << key; // a text equals its number otherwise
        EXPECT_EQ(read.at(key).isNumber(), value.isNumber()) << key;
    }
    // The list holds the number 1 and the text "1" next to each other; inside lists and maps the
    // kinds must stay apart too.
    EXPECT_TRUE(read.at("map").map().at("a").list()[1].isText());
    EXPECT_TRUE(store.get("none").isNone());
    EXPECT_TRUE(Store("other").all().empty());
}

TEST(Store, TwoOfOneNameAreTheSameObject) {
    const FreshFolders fresh;
    Store first("same");
    {
        // The second Store sets the value without a flush, and the first still sees it: both names
        // lead to the same entries in memory.
        Store second("same");
        second.set("a", 1);
    }
    EXPECT_EQ(first.get("a"), Value(1));
    { Store("alone").set("b", 2); } // changes that nobody has flushed yet are not forgotten
    EXPECT_EQ(Store("alone").get("b"), Value(2));
    first.clear();
    EXPECT_TRUE(first.all().empty());
}

TEST(Store, AFlushWritesOnlyWhatChanged) {
    const FreshFolders fresh;
    int64_t written[2];
    // The same single change is flushed in a store of 10 and in one of 10,000 entries.
    for (const int size : {10, 10'000}) {
        Store store("size" + std::to_string(size));
        fill(store, size);
        ASSERT_TRUE(store.flush());
        store.set("key5", "new");
        const int64_t before = bytesWritten();
        ASSERT_TRUE(store.flush());
        // The comparison gives index 0 for the small store and 1 for the large one.
        written[size > 10] = bytesWritten() - before;
    }
    EXPECT_GT(written[0], 0);
    // Half as much again is allowed for a deeper database. Writing all entries anew would cost
    // many times more and fail here.
    EXPECT_LE(written[1], written[0] * 3 / 2);
}

TEST(Store, LosesNothingWhenTheProcessIsKilled) {
    const FreshFolders fresh;
    int flushed = 0;
    for (int round = 0; round < 20; ++round) {
        // The child sends the number of each finished flush through this pipe, so the parent knows
        // what must have survived the kill.
        int ends[2];
        ASSERT_EQ(::pipe(ends), 0);
        const pid_t child = ::fork();
        ASSERT_GE(child, 0);
        if (child == 0) {
            Store store("killed");
            for (int i = flushed + 1;; ++i) {
                // "first" and "last" get the same number around a larger text, all in one flush.
                // If a kill could leave half a flush in the file, the two would differ afterwards.
                store.set("first", i);
                store.set("text" + std::to_string(i % 50), std::string(2000, 'x'));
                store.set("last", i);
                // The number is sent only after the flush has succeeded. A failure ends the child
                // by _exit, which skips the clean-up that belongs to the parent's test run.
                if (!store.flush() || ::write(ends[1], &i, sizeof i) != sizeof i)
                    ::_exit(1);
            }
        }
        ::close(ends[1]);
        // Waiting for three reports makes sure that the child is well at work before the random
        // pause begins.
        for (int i = 0; i < 3; ++i)
            ASSERT_EQ(::read(ends[0], &flushed, sizeof flushed), ssize_t(sizeof flushed));
        ::usleep(static_cast<useconds_t>(randomInt(0, 3000))); // somewhere in a later flush
        ::kill(child, SIGKILL);
        ::waitpid(child, nullptr, 0);
        // Takes the reports still in the pipe, so that flushed becomes the last one sent. The loop
        // ends because the child is dead and the parent has closed its own writing end; with that
        // end open, read would wait forever.
        while (::read(ends[0], &flushed, sizeof flushed) > 0) {
        }
        ::close(ends[0]);
        const Store store("killed");
        // The stored number may be higher than the last report, as the kill can fall between the
        // flush and the write to the pipe.
        EXPECT_GE(store.get("first").toInt(), flushed);
        EXPECT_EQ(store.get("first"), store.get("last"));
        // The next child goes on from the stored number, so falling back to the state of an
        // earlier round would show.
        flushed = store.get("first").toInt();
    }
    EXPECT_FALSE(Files::exists(databaseFile() + ".damaged"));
}

TEST(Store, KeepsItsChangesWhileTheDiskIsFull) {
    const FreshFolders fresh;
    Store store("full");
    store.set("a", "old");
    ASSERT_TRUE(store.flush());
    store.set("a", "new");
    store.set("b", std::string(100'000, 'x'));
    int lines = 0;
    const Ref<Object> owner = make<Object>();
    // The sink refers to the local counter, so it must be taken away before the test ends.
    Log::setSink({owner.get(), [&](const std::string&) { ++lines; }});
    {
        // A failed flush returns false and leaves the new value in memory. The next flush with
        // room then writes it.
        const FullDisk full(100);
        EXPECT_FALSE(store.flush());
        EXPECT_EQ(store.get("a"), Value("new"));
    }
    {
        const FullDisk full(60'000); // room for some of it
        EXPECT_FALSE(store.flush());
    }
    Log::setSink({});
    EXPECT_EQ(lines, 2);
    EXPECT_TRUE(store.flush());
    EXPECT_EQ(store.get("a"), Value("new"));
}

// Its folder cannot even be made at first, and whoever has flushed the object has let go of it since.
TEST(Store, WritesByItselfAsSoonAsThereIsRoom) {
    const FreshFolders fresh;
    Clock::hold();
    const std::string folder = Files::folders().storage;
    // A plain file in place of the folder makes it impossible to create the database below it.
    ASSERT_TRUE(Files::remove(folder) && Files::write(folder, {}));
    int lines = 0;
    const Ref<Object> owner = make<Object>();
    Log::setSink({owner.get(), [&](const std::string&) { ++lines; }});
    {
        Store store("guest");
        store.set("id", "new");
        EXPECT_FALSE(store.flush());
    }
    const int told = lines;
    // Ten minutes go by on the held clock while the folder is still blocked, so the retries fail
    // without telling it again.
    Loop::advance(600'000);
    EXPECT_EQ(lines, told) << "nobody reads the same every ten seconds";
    Log::setSink({});
    Files::remove(folder);
    // With the way free, one more interval is enough, though no Store object for "guest" exists at
    // this time.
    Loop::advance(Store::TRY_AGAIN_AFTER);
    ASSERT_TRUE(Files::exists(databaseFile()));
    EXPECT_EQ(Store("guest").get("id"), Value("new"));
    Clock::release();
}

TEST(Store, WritesWhatWaitsForRoomWhenThePlayerLeaves) {
    const FreshFolders fresh;
    Store store("guest");
    store.set("id", "new");
    {
        const FullDisk full(100);
        EXPECT_FALSE(store.flush());
    }
    // Looks for the value in the raw bytes of the file. Asking a Store would prove nothing, since
    // it also answers with what is still in memory.
    const auto isWritten = [] {
        const std::optional<Bytes> database = Files::read(databaseFile());
        return database && std::string(database->begin(), database->end()).find("new") != std::string::npos;
    };
    EXPECT_FALSE(isWritten());
    // The clock is not moved here, so it is the deactivation that has to bring the write.
    Device::instance().deactivated();
    EXPECT_TRUE(isWritten());
}

TEST(Store, ReplacesNothingThatCouldNotBeRead) {
    const FreshFolders fresh;
    {
        Store store("guest");
        store.set("id", "old");
        ASSERT_TRUE(store.flush());
    }
    const std::string folder = Files::folders().storage;
    // The folder with the old database is put aside and a plain file takes its place, so the Store
    // below cannot learn what is stored already.
    ASSERT_TRUE(Files::move(folder, folder + "2") && Files::write(folder, {}));
    Store store("guest");
    store.set("id", "new");
    store.set("name", "Zhao Yun");
    EXPECT_FALSE(store.flush());
    ASSERT_TRUE(Files::remove(folder) && Files::move(folder + "2", folder));
    EXPECT_TRUE(store.flush());
    // "id" was set without knowledge of the file, so the stored "old" wins; "name" is not in the
    // file and is added. Once the file has been read, setting "id" replaces it as usual.
    EXPECT_EQ(store.all(), (Value::Map{{"id", "old"}, {"name", "Zhao Yun"}}));
    store.set("id", "newer");
    EXPECT_TRUE(store.flush());
    EXPECT_EQ(store.get("id"), Value("newer"));
}

TEST(Store, CanBeReadWhileTheDiskIsFull) {
    const FreshFolders fresh;
    {
        Store store("full");
        store.set("a", "old");
        ASSERT_TRUE(store.flush());
    }
    // Opening and reading must get along without writing anything.
    const FullDisk full;
    EXPECT_EQ(Store("full").get("a"), Value("old"));
}

TEST(Store, BeginsAnewWhenItsFileIsDamaged) {
    const std::pair<const char*, std::function<void(Bytes&)>> damages[] = {
        {"no database", [](Bytes& file) { file = Bytes(5000, 'x'); }},
        {"cut short", [](Bytes& file) { file.resize(file.size() / 2); }},
        {"a page of zeros", [](Bytes& file) { std::fill(file.begin() + 4096, file.begin() + 8192, 0); }},
        {"other tables", [](Bytes& file) {
             // Turns the column "value" into "walue" in the stored table definition. The file
             // remains a database, but not one with the expected column. The search relies on this
             // text being in the file.
             const std::string_view name = "value TEXT";
             *std::search(file.begin(), file.end(), name.begin(), name.end()) = 'w';
         }}};
    const Ref<Object> owner = make<Object>();
    for (const auto& [name, damage] : damages) {
        const FreshFolders fresh;
        {
            Store store("damaged");
            // 1000 entries make the file large enough for the damage that clears the bytes from
            // 4096 to 8191.
            fill(store, 1000);
            ASSERT_TRUE(store.flush());
        }
        Bytes file = *Files::read(databaseFile());
        damage(file);
        ASSERT_TRUE(Files::write(databaseFile(), file));

        int lines = 0;
        Log::setSink({owner.get(), [&](const std::string&) { ++lines; }});
        {
            Store store("damaged");
            EXPECT_TRUE(store.all().empty()) << name;
            store.set("a", 1);
            EXPECT_TRUE(store.flush()) << name;
        }
        EXPECT_EQ(Store("damaged").all(), (Value::Map{{"a", 1}})) << name;
        Log::setSink({});
        // Starting anew is told exactly once, and the damaged file is kept byte for byte under a
        // second name.
        EXPECT_EQ(lines, 1) << name;
        EXPECT_EQ(Files::read(databaseFile() + ".damaged"), file) << name;
    }
}

TEST(Store, WritesEverythingAgainWhenItsFileIsLost) {
    const FreshFolders fresh;
    {
        Store store("lost");
        fill(store, 10);
        ASSERT_TRUE(store.flush());
        ASSERT_TRUE(Files::remove(databaseFile()));
        // Only key0 has changed, but the file that held the other nine is gone. The flush has to
        // notice that and write all ten.
        store.set("key0", "new");
        ASSERT_TRUE(store.flush());
    }
    EXPECT_EQ(Store("lost").all().size(), 10u);
}

TEST(Secrets, AreNotRememberedWithoutAKeyring) {
    const FreshFolders fresh;
    // Nothing listens at this path yet, so the connection fails at once: set returns false and get
    // an empty text.
    const std::string bus = fresh.path() + "/bus";
    ::setenv("DBUS_SESSION_BUS_ADDRESS", ("unix:path=" + bus).c_str(), 1);
    EXPECT_FALSE(Secrets::set("password", "secret"));
    EXPECT_EQ(Secrets::get("password"), "");

    // A bus that takes the connection and never says a word.
    sockaddr_un address = {AF_UNIX, {}};
    // At most one byte less than the room is copied, and the address was filled with zeros, so the
    // path stays terminated.
    bus.copy(address.sun_path, sizeof address.sun_path - 1);
    const int silent = ::socket(AF_UNIX, SOCK_STREAM, 0);
    ASSERT_EQ(::bind(silent, reinterpret_cast<sockaddr*>(&address), sizeof address), 0);
    // The system completes connections into the queue although accept is not called. The client
    // can connect but gets no answer, and get must give up by itself.
    ASSERT_EQ(::listen(silent, 1), 0);
    EXPECT_EQ(Secrets::get("password"), "");
    ::close(silent);
}
