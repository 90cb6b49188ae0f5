/*
 * Checks how resources are fetched, shared, remembered and given up, by running the loader against
 * a test server whose answers are set beforehand. `load` returns an item at once and its content
 * follows later, so items are read after `takeEvents`, which hands over lines such as "1.jpg:
 * done" and empties `events`. `requestsFor` then tells whether an answer came from the network or
 * from memory. Time is moved by `Clock::advance`, and `Timer::runDue` runs what has fallen due.
 * `restart` makes the loader forget what it holds in memory, while the server goes on counting
 * requests.
 */
#include "core/load/ResourceLoader.h"

#include "core/Host.h"
#include "core/config/ResourcePaths.h"
#include "core/load/LocalFileCache.h"
#include "core/log/DebugLogConsole.h"
#include "core/utils/LocalSharedStore.h"
#include "core/utils/MD5.h"
#include "demo/tools/ClipMaker.h"
#include "runtime/app/Loop.h"
#include "runtime/app/MemoryUse.h"
#include "runtime/display/Clip.h"
#include "runtime/net/Network.h"
#include "runtime/time/Clock.h"
#include "runtime/time/Timer.h"
#include "tests/core/load/LoaderFixture.h"
#include "tests/support/WaitFor.h"

#include <filesystem>
#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

class ResourceLoaderTest : public LoaderFixture {
protected:
    // Both workers wait for a silent server, one until `freeOne`.
    void keepBusy() {
        // The clock moves half of PATIENCE after each request. At the end the first worker has
        // waited the whole of it and the second only half, so the next run of the timers gives up
        // the first alone.
        for (const char* path : {"assets/busy1.txt", "assets/busy2.txt"}) {
            server.answer(std::string("/") + path, {.stopAfter = 0, .hangs = true});
            loader->loadFile(path, nullptr);
            Clock::advance(LoadConstants::PATIENCE / 2);
        }
    }
    // Works only after `keepBusy`, which has already moved the clock far enough for one of the two
    // requests to run out.
    void freeOne() { Timer::runDue(); }

    void publishPicture(const std::string& path) { server.answer("/" + path, {.body = picture()}); }
};

const std::string MAP = "assets/resource/map/1.jpg";
const std::string OTHER_MAP = "assets/resource/map/2.jpg";
const std::string ICON = "assets/resource/item/1.jpg";
const std::string TEXTS = "assets/update/en_US/lang.xml";

// The console keeps its last two hundred lines, so a text must be looked for before much else is
// written.
bool isLogged(const std::string& text) {
    return DebugLogConsole::getLog().find(text) != std::string::npos;
}

} // namespace

TEST_F(ResourceLoaderTest, GivesEachKindOfFileItsContent) {
    // The body begins with a UTF-8 byte order mark, which must not keep the XML from being read.
    server.answer("/assets/update/a.xml", {.body = "\xEF\xBB\xBF<texts><yes>好</yes></texts>"});
    server.answer("/assets/resource/a.img", {.body = "bytes"});
    server.answer("/assets/resource/a.png", {.body = picture(3)});
    server.answer("/assets/resource/a.swf", {.body = textOf(makeClip("clip lamp 7\ntext 0 hello", ""))});
    const Ref<LoadItem> texts = load("assets/update/a.xml");
    const Ref<LoadItem> bytes = load("assets/resource/a.img");
    const Ref<LoadItem> image = load("assets/resource/a.png");
    const Ref<LoadItem> clip = load("assets/resource/a.swf");
    takeEvents();
    EXPECT_EQ(texts->xml.child("yes").text(), "好");
    EXPECT_EQ(textOf(bytes->bytes), "bytes");
    EXPECT_EQ(image->picture->width(), 3);
    EXPECT_EQ(clip->clip->frameCount(), 7);
    // No cache on the way may answer with an old file.
    EXPECT_EQ(server.requests()[0].query, "t=" + MD5::hash(std::to_string(Clock::wallMilliseconds())));

    // With an empty root the same path is read from the local files. The server would still answer
    // with `<texts>`, so the root element `packed` shows where the content came from.
    LoadPaths::RES_ROOT_PATH.clear();
    Files::write("assets/update/a.xml", bytesOf("<packed/>"));
    const Ref<LoadItem> packed = load("assets/update/a.xml");
    EXPECT_THAT(takeEvents(), ElementsAre("a.xml: done"));
    EXPECT_EQ(packed->xml.name(), "packed");
}

TEST_F(ResourceLoaderTest, SharesWhatItRemembers) {
    publishPicture(MAP);
    publishPicture(ICON);
    for (const std::string& path : {MAP, ICON}) {
        SCOPED_TRACE(path);
        // The second call comes while the first is still on its way and must get the same item,
        // not a second download. Both receivers are told nevertheless, hence two events.
        EXPECT_EQ(load(path), load(path));
        EXPECT_EQ(takeEvents().size(), 2U);
        load(path);
        EXPECT_EQ(events.size(), 1U); // before `loadFile` returns
        takeEvents();
        EXPECT_EQ(requestsFor(path), 1U);
    }
    // The icon was answered without a new request too, but `getCachedItem` finds only the map
    // picture: being remembered and being found here are two things.
    EXPECT_TRUE(loader->getCachedItem(MAP));
    EXPECT_FALSE(loader->getCachedItem(ICON));

    server.answer("/" + TEXTS, {.body = "<lang/>"});
    server.answer("/register", {.body = "name is taken"});
    const std::string account = server.url("/register?name=zhao&password=secret");
    // Texts are shared only while they are on their way. These two calls make one request, and the
    // call after `takeEvents` makes the second.
    load(TEXTS);
    load(TEXTS); // which is on its way
    load(account, 0, false);
    takeEvents();
    EXPECT_EQ(requestsFor(TEXTS), 1U);
    load(TEXTS); // it may be newer by now
    // The same address now answers differently. An item kept from the first call would still say
    // that the name is taken.
    server.answer("/register", {.body = "welcome"});
    const Ref<LoadItem> answer = load(account, 0, false);
    takeEvents();
    EXPECT_EQ(textOf(answer->bytes), "welcome");
    EXPECT_EQ(requestsFor(TEXTS), 2U);
}

TEST_F(ResourceLoaderTest, ForgetsWhatWasNotUsedForTheLongestTime) {
    // The limit is taken over when `restart` makes the loader. Setting it back to 30 right
    // afterwards spares later tests and leaves this loader at two.
    Host::instance().cacheMax = 2;
    restart();
    Host::instance().cacheMax = 30;
    publishPicture(MAP);
    publishPicture(OTHER_MAP);
    publishPicture("assets/resource/map/3.jpg");
    // With room for two, the third picture pushes out OTHER_MAP, because MAP was used again just
    // before. MAP is therefore fetched once, and OTHER_MAP a second time at the end.
    for (const std::string& path : {MAP, OTHER_MAP, MAP, std::string("assets/resource/map/3.jpg"), MAP, OTHER_MAP})
        EXPECT_EQ(result(path), "done");
    EXPECT_EQ(requestsFor(MAP), 1U);
    EXPECT_EQ(requestsFor(OTHER_MAP), 2U);

    // The next two pictures take both places, so the loader's own list no longer holds MAP. The
    // reference in `held` keeps the item alive, and the loader must find it again instead of
    // fetching a second copy.
    const Ref<LoadItem> held = load(MAP);
    takeEvents();
    EXPECT_EQ(result("assets/resource/map/3.jpg"), "done");
    EXPECT_EQ(result(OTHER_MAP), "done");
    EXPECT_EQ(load(MAP), held) << "somebody has it";
    EXPECT_EQ(requestsFor(MAP), 1U);
}

TEST_F(ResourceLoaderTest, TellsEverybodyOfAFailureAndGoesOn) {
    const std::string body = picture();
    const std::pair<const char*, Answer> cases[] = {
        {"missing", {.body = "sorry", .status = 404}},
        {"cut off", {.body = body, .stopAfter = 100}},
        {"shorter than announced", {.body = body, .announced = 5000}},
        {"empty", {.body = ""}},
        {"no picture", {.body = "<html>Please log in to this network</html>"}},
        {"half a picture", {.body = body.substr(0, 40)}},
        {"silent", {.stopAfter = 0, .hangs = true}},
    };
    publishPicture(OTHER_MAP);
    for (const auto& [name, answer] : cases) {
        SCOPED_TRACE(name);
        // Without a new loader the failure of the case before would still be remembered, and the
        // new answer would not be asked for.
        restart();
        server.answer("/" + MAP, answer);
        const Ref<LoadItem> item = load(MAP);
        load(MAP);
        load("assets/resource/map/missing.jpg"); // the second worker fails too
        load(OTHER_MAP);
        // Only the silent case needs this. The first 30 seconds end the first attempt, the pause
        // leads to the second, and the next round ends that one as well.
        for (int attempts = 0; answer.hangs && attempts < 2; ++attempts) {
            Clock::advance(30'000);
            Timer::runDue();
            Clock::advance(LoadConstants::ASK_AGAIN_AFTER);
            Timer::runDue();
        }
        // Two workers run side by side, so the order in which the files end is not fixed. 1.jpg
        // fails twice because two receivers asked for it.
        EXPECT_THAT(takeEvents(), testing::UnorderedElementsAre("1.jpg: failed", "1.jpg: failed", "missing.jpg: failed",
                                                                "2.jpg: done"));
        EXPECT_EQ(item->status, LoadConstants::ERROR);

        publishPicture(MAP);
        load(MAP); // as long as it is remembered
        // The events are taken directly, without waiting, because a remembered failure is reported
        // before `load` returns. The good picture on the server makes no difference yet.
        EXPECT_THAT(std::exchange(events, {}), ElementsAre("1.jpg: failed"));
        // `takeEvents` was passed by here, so the fixture's count is set back by hand before the
        // next case.
        expected = 0;
    }
    server.answer("/assets/empty.txt", {.body = ""});
    EXPECT_EQ(result("assets/empty.txt"), "failed") << "nobody would hear of its end";
    // The list is in the order of the paths, not of the failures: empty.txt failed last and stands
    // first. MAP had several receivers and is listed once.
    EXPECT_THAT(loader->missingFiles, ElementsAre("assets/empty.txt", MAP, "assets/resource/map/missing.jpg"));
    EXPECT_TRUE(isLogged("加载错误\n[ERROR ] file load error:File[url:" + MAP + ",status:3,loadTime:NaN,reloadNum:0]"));
}

TEST_F(ResourceLoaderTest, AsksAgainWhenNobodyAnswered) {
    const std::pair<const char*, Answer> cases[] = {
        {"busy", {.body = "busy", .status = 503}},
        {"cut-off", {.body = picture(), .stopAfter = 100}},
    };
    for (const auto& [name, answer] : cases) {
        SCOPED_TRACE(name);
        const std::string path = ResourcePaths::getItemIcon(name);
        server.answer("/" + path, answer);
        load(path);
        // The first answer must have ended before the server gets the good picture. Otherwise the
        // first attempt could already succeed and nothing would be asked again.
        ASSERT_TRUE(waitFor([&] { return requestsFor(path) == 1 && !Network::busy(); }));
        publishPicture(path);
        Clock::advance(LoadConstants::ASK_AGAIN_AFTER);
        EXPECT_THAT(takeEvents(), ElementsAre(HasSubstr(": done")));
        EXPECT_EQ(requestsFor(path), 2U);
    }
    // A file that came at the second attempt does not count as missing.
    EXPECT_THAT(loader->missingFiles, testing::IsEmpty());

    const std::string order = server.url("/register?name=zhao"); // what was done must not be done twice
    server.answer("/register", {.body = "busy", .status = 503});
    load(order, 0, false);
    takeEvents();
    // Gives a second attempt the time it would need, so that the single request counted below
    // means something.
    Clock::advance(LoadConstants::ASK_AGAIN_AFTER);
    Timer::runDue();
    EXPECT_EQ(requestsFor("register"), 1U);
}

TEST_F(ResourceLoaderTest, ForgetsAFailureButNotThatThereIsNoSuchFile) {
    const std::string missing = "assets/resource/map/missing.jpg";
    server.answer("/" + ICON, {.body = "busy", .status = 503});
    EXPECT_EQ(result(ICON), "failed");
    EXPECT_EQ(result(missing), "failed");
    EXPECT_THAT(loader->missingFiles, ElementsAre(ICON, missing));
    // Both files exist from here on, so what differs below comes from the loader's memory alone.
    // The busy answer is forgotten after FORGET_FAILURE, while the missing file stays missing
    // until `forgetFailures`.
    publishPicture(ICON);
    publishPicture(missing);
    Clock::advance(LoadConstants::FORGET_FAILURE);
    EXPECT_EQ(result(ICON), "done");
    EXPECT_EQ(result(missing), "failed");
    EXPECT_EQ(requestsFor(missing), 1U);
    EXPECT_THAT(loader->missingFiles, ElementsAre(missing));
    loader->forgetFailures();
    EXPECT_EQ(result(missing), "done");
}

// Each costs somebody on the network a few kilobytes.
TEST_F(ResourceLoaderTest, RemembersNoCrowdOfLargeIcons) {
    // At four bytes a pixel, one such picture takes 9,000,000 bytes once it is unpacked, and
    // twenty take 180,000,000. The limit below leaves room for three of them.
    const std::string large = textOf(make<Picture>(1500, 1500)->png());
    // Only the growth is compared, so what was in use before does not count.
    const int64_t before = MemoryUse::now().used;
    for (int i = 0; i < 20; ++i) {
        const std::string path = ResourcePaths::getItemIcon(std::to_string(i));
        server.answer("/" + path, {.body = large});
        EXPECT_EQ(result(path), "done");
    }
    EXPECT_LT(MemoryUse::now().used - before, 30 << 20);
}

// It may be large, and would come damaged every few seconds as long as somebody wants to see it.
TEST_F(ResourceLoaderTest, AsksLessAndLessOftenForWhatComesDamaged) {
    server.answer("/" + MAP, {.body = "<html>Please log in to this network</html>"});
    // The file is wanted 120 times in ten minutes, and between two requests the remembered failure
    // has to answer.
    for (int second = 0; second < 600; second += 5) {
        EXPECT_EQ(result(MAP), "failed");
        Clock::advance(5000);
    }
    // The pause doubles: 10, 20, 40, 80 and 160 seconds after the first request at 0. The next one
    // would be 320 seconds, which ends at 630 and so after the loop.
    EXPECT_EQ(requestsFor(MAP), 6U); // after 10, 30, 70, 150 and 310 seconds
    publishPicture(MAP);
    // No pause may be longer than this, so the file is asked for again whatever pause is running.
    Clock::advance(LoadConstants::LONGEST_PAUSE);
    EXPECT_EQ(result(MAP), "done");
}

TEST_F(ResourceLoaderTest, AListNeverWaitsForWhatHangs) {
    keepBusy();
    for (const char* path : {"/1.xml", "/2.xml", "/3.xml"}) {
        server.answer(path, {.stopAfter = 0, .hangs = true});
        // Three more silent requests are added to the two that hold the workers. The list must
        // still arrive although `freeOne` is not called, so complete addresses like these cannot
        // depend on a free worker.
        loader->loadFile(server.url(path), nullptr, nullptr, nullptr, false);
    }
    server.answer("/servers.xml", {.body = "<servers/>"});
    load(server.url("/servers.xml"), 0, false);
    EXPECT_TRUE(waitFor([this] { return !events.empty(); }));
    EXPECT_THAT(takeEvents(), ElementsAre("servers.xml: done"));
}

TEST_F(ResourceLoaderTest, AFullPageOfIconsAndEffectsWithWordsComeFromMemory) {
    std::vector<std::string> paths = {ResourcePaths::getEffectPath(ResourcePaths::BATTLE_GO_EFFECT)};
    for (int i = 0; i < 54; ++i)
        paths.push_back(ResourcePaths::getItemIcon(std::to_string(i)));
    for (const std::string& path : paths)
        publishPicture(path);
    // Going through the paths in the same order is the hardest case for a memory that drops its
    // oldest entry. With room for 54 of the 55, each picture would be gone just before its turn.
    for (int times = 0; times < 3; ++times)
        for (const std::string& path : paths)
            EXPECT_EQ(result(path), "done");
    EXPECT_EQ(server.requests().size(), paths.size());
}

TEST_F(ResourceLoaderTest, RefusesPathsWithoutANameOrKind) {
    // The first has no ending, the second nothing before its ending, and in the third the dot
    // belongs to the folder and not to the file.
    for (const char* path : {"assets/resource/map/1", "assets/resource/map/.jpg", "assets.old/map"}) {
        load(path);
        EXPECT_EQ(events.size(), 1U) << path; // before `loadFile` returns
        EXPECT_THAT(takeEvents()[0], HasSubstr(": failed"));
    }
    EXPECT_EQ(server.requests().size(), 0U);
}

TEST_F(ResourceLoaderTest, FetchesSevenTimesWhatIsNoXml) {
    // `yes` is still open when `lang` is closed, so the download is complete but cannot be parsed.
    // That is tried again at once, unlike the damaged picture above.
    server.answer("/" + TEXTS, {.body = "<lang><yes></lang>"});
    const Ref<LoadItem> item = load(TEXTS);
    EXPECT_THAT(takeEvents(), ElementsAre("lang.xml: failed"));
    EXPECT_EQ(requestsFor(TEXTS), 7U);
    // One first request and six repetitions make the seven. The receiver hears of the last failure
    // only.
    EXPECT_EQ(item->reloadNum, 6);
    EXPECT_TRUE(isLogged("超过尝试次数\n[ERROR ] xml file parse error:File[url:" + TEXTS));
}

TEST_F(ResourceLoaderTest, StartsTheMostUrgentFirst) {
    keepBusy();
    const std::pair<std::string, int> files[] = {{"a", -1}, {"b", 0}, {"c", 100}, {"d", 50}, {"e", 0}};
    for (const auto& [name, priority] : files) {
        server.answer("/assets/" + name + ".txt", {.body = name});
        // Files wait here because both workers are taken. Otherwise "a" would start first, in
        // spite of its low priority.
        load("assets/" + name + ".txt", priority);
    }
    // One worker is freed and the other stays blocked, so the files end in the order in which they
    // start. "b" and "e" have equal priority and keep the order in which they were asked for.
    freeOne();
    EXPECT_THAT(takeEvents(), ElementsAre("c.txt: done", "d.txt: done", "b.txt: done", "e.txt: done", "a.txt: done"));
}

TEST_F(ResourceLoaderTest, GoesOnWhenAReceiverFails) {
    int errors = 0;
    Loop::setErrorHandler([&](const std::exception&) { ++errors; });
    const LoadItem::Handler broken = {this, [](LoadItem&) { throw std::runtime_error("no window"); }};
    publishPicture(MAP);
    loader->loadFile(MAP, broken, nullptr, broken);
    loader->loadFile("assets/resource/missing.jpg", broken, nullptr, broken);
    // This joins the item whose first receiver throws, and so does the next line for the failing
    // file. The exception must not keep the second receiver from being told, nor stop the worker
    // for later files.
    load(MAP);
    load("assets/resource/missing.jpg");
    load("assets/resource/missing.txt");
    EXPECT_EQ(takeEvents().size(), 3U);
    // The handler holds a reference to the local `errors` and must be gone before the function
    // returns.
    Loop::setErrorHandler(nullptr);
    EXPECT_EQ(errors, 2);
}

TEST_F(ResourceLoaderTest, LoadsWhatWasCancelledWhenItIsWantedAgain) {
    publishPicture(MAP);
    publishPicture(OTHER_MAP);
    server.answer("/assets/last.txt", {.body = "x"});
    keepBusy();
    const Ref<LoadItem> map = loader->loadFile(MAP, nullptr);
    loader->loadFile(OTHER_MAP, nullptr);
    // Any path that contains this text is cancelled, which here means both pictures still waiting
    // for a worker.
    loader->cancelLoad("/map/");
    EXPECT_EQ(map->status, LoadConstants::CANCEL);
    freeOne();
    // This file was queued behind the two pictures. Once it is done, their turn has passed, and
    // the count below shows that they were really skipped.
    EXPECT_EQ(result("assets/last.txt"), "done");
    EXPECT_EQ(requestsFor("/map/"), 0U);
    EXPECT_EQ(result(MAP), "done");
}

TEST_F(ResourceLoaderTest, WritesNoSecretsToTheLog) {
    // Sends the trace lines to the console too, so that they are searched along with the errors.
    Host::instance().trace = {this, [](const std::string& line) { DebugLogConsole::error(line); }};
    const std::string account = server.url("/login.xml?name=zhao&password=Tiger77");
    load(account, 0, false);
    load(server.url("/register/zhao/Tiger77/1"), 0, false);
    // Now the server's own text repeats the password, and a message about broken XML must not
    // quote it.
    server.answer("/login.xml", {.body = "Tiger77 is no XML"});
    load(account, 0, false);
    takeEvents();
    loader->printCache();
    Host::instance().trace = nullptr;
    // Shows that something was logged at all, without which the next check would prove nothing. Of
    // the address only the part up to the server remains.
    EXPECT_TRUE(isLogged("File[url:" + server.url("") + ","));
    EXPECT_FALSE(isLogged("Tiger77"));
}

TEST_F(ResourceLoaderTest, KeepsListedVersionsOnTheDevice) {
    useHashedLayout();
    for (const std::string& path : {MAP, TEXTS}) {
        SCOPED_TRACE(path);
        // The first text is 509 characters long and the second 5, so a copy that was overwritten
        // without being shortened would show.
        const std::string first = path == MAP ? picture(1) : "<v1>" + std::string(500, '1') + "</v1>";
        const std::string second = path == MAP ? picture(2) : "<v2/>";
        publish(path, first);
        LoadPaths::RESOURCE_LIST[path] = 7;
        EXPECT_EQ(result(path), "done");
        EXPECT_EQ(copyOnDevice(path), first);
        storeVersions();
        EXPECT_EQ(LocalSharedStore::getData("_modified").map().at(hashedName(path)), 7);

        restart();
        // The server has new content, but the list still says version 7. The copy on the device
        // therefore counts as current, and the count of requests stays at one.
        publish(path, second);
        const std::string copy = *Files::pathOf(LocalFileCache::path() + hashedName(path));
        const auto written = std::filesystem::last_write_time(copy);
        EXPECT_EQ(result(path), "done");
        EXPECT_EQ(requestsFor(hashedName(path)), 1U); // from the device
        EXPECT_EQ(std::filesystem::last_write_time(copy), written) << "writing takes longer than reading";

        restart();
        // A higher version in the list makes the copy outdated, so it is fetched and replaced.
        LoadPaths::RESOURCE_LIST[path] = 8;
        EXPECT_EQ(result(path), "done");
        EXPECT_EQ(copyOnDevice(path), second);
        EXPECT_EQ(requestsFor(hashedName(path)), 2U);
    }
    EXPECT_EQ(server.requests()[1].query, "t=8"); // caches on the way may keep a version

    const std::string unlisted = "assets/update/unlisted.xml";
    publish(unlisted, "<unlisted/>");
    EXPECT_EQ(result(unlisted), "done");
    // Without an entry in the list there is no version to compare a copy with, and none is
    // written.
    EXPECT_EQ(copyOnDevice(unlisted), "");
}

TEST_F(ResourceLoaderTest, FetchesAnewWhatIsDamagedOnTheDevice) {
    useHashedLayout();
    for (const std::string& path : {MAP, TEXTS, std::string("assets/resource/guide.xml")}) {
        SCOPED_TRACE(path);
        const std::string good = path == MAP ? picture() : "<good/>";
        publish(path, good);
        LoadPaths::RESOURCE_LIST[path] = 7;
        EXPECT_EQ(result(path), "done");
        const std::string copy = *Files::pathOf(LocalFileCache::path() + hashedName(path));
        for (const char* damage : {"damaged", "", "unreadable"}) {
            SCOPED_TRACE(damage);
            ASSERT_TRUE(Files::write(copy, bytesOf(damage)));
            if (std::string_view(damage) == "unreadable") {
                // A folder under the name of the copy cannot be read as a file, and it must also
                // give way when the new copy is written.
                ASSERT_TRUE(Files::remove(copy) && std::filesystem::create_directory(copy));
            }
            // Without this the item could be answered from memory, and the damaged copy would not
            // be read.
            restart();
            EXPECT_EQ(result(path), "done");
            EXPECT_EQ(copyOnDevice(path), good);
        }
    }
}

// Blanks cost nothing on their way, and much memory where they are read.
TEST_F(ResourceLoaderTest, RefusesEndlessLists) {
    // 1,048,576 blanks must pass and 5,242,880 must not. The limit lies somewhere between them and
    // is not checked more closely.
    for (const auto& [blanks, end] : {std::pair(1u << 20, "done"), {5u << 20, "failed"}}) {
        server.answer("/servers.xml", {.body = "<servers>" + std::string(blanks, ' ') + "</servers>"});
        load(server.url("/servers.xml"), 0, false);
        EXPECT_THAT(takeEvents(), ElementsAre(HasSubstr(end)));
    }
}

TEST_F(ResourceLoaderTest, KeepsNoDamagedDownload) {
    useHashedLayout();
    const std::string pack = "assets/update/common.res";
    for (const std::string& path : {MAP, TEXTS, pack}) {
        SCOPED_TRACE(path);
        publish(path, "damaged");
        LoadPaths::RESOURCE_LIST[path] = 7;
        const Ref<LoadItem> item = load(path);
        takeEvents();
        // The loader notices a broken picture or text by itself, but takes the pack as it is.
        // `reject` must then turn the finished item into an error and remove the copy already
        // made.
        if (path == pack)
            item->reject(); // only its reader can tell
        EXPECT_EQ(item->status, LoadConstants::ERROR);
        EXPECT_EQ(copyOnDevice(path), "");

        // The version stays 7, so a damaged copy left behind would be taken for the current one.
        // The pack gets the bytes of a picture, which is enough because its content is not checked
        // here.
        publish(path, path == TEXTS ? "<good/>" : picture());
        restart();
        EXPECT_EQ(result(path), "done");
        EXPECT_NE(copyOnDevice(path), "");
    }
}
