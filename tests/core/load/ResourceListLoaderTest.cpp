/*
 * Runs lists of small files from the local server and compares the events the loader reports. The
 * callbacks write file names, failures and the final "all" into events, and each change of
 * progress into reports. start() only sets a list going, while endOf() clears the events first and
 * waits until the loader is idle. One loader serves all lists of a test, so what an earlier list
 * left behind can show in a later one.
 */
#include "core/load/ResourceListLoader.h"

#include "core/log/DebugLogConsole.h"
#include "runtime/net/Network.h"
#include "tests/core/load/LoaderFixture.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;
using testing::UnorderedElementsAre;

namespace {

// Files in "assets/update/" are loaded anew for each list, so the tests do not see each other's.
class ResourceListLoaderTest : public LoaderFixture {
protected:
    ResourceListLoaderTest() {
        for (const char* name : {"a", "b", "c", "d"})
            server.answer(path(name), {.body = std::string(1000, *name)});
        list->setCallBacks({this, [this](LoadItem& item) { tell(item.fileName); }}, {this, [this] { tell("all"); }},
                           {this,
                            [this](const std::string& name, int done, int total, int percent) {
                                const auto text = [](int number) { return std::to_string(number); };
                                progress = name + " " + text(done) + "/" + text(total) + " " + text(percent);
                                // The same progress may be told several times; only changes are
                                // kept.
                                if (progress != (reports.empty() ? "" : reports.back()))
                                    reports.push_back(progress);
                            }},
                           {this, [this](LoadItem& item) { tell("no " + item.fileName); }});
    }

    static std::string path(const std::string& name) { return "/assets/update/" + name + ".txt"; }

    void start(const std::vector<std::string>& names) {
        std::vector<std::string> urls;
        for (const std::string& name : names)
            urls.push_back(path(name).substr(1));
        // The server's paths begin with a slash, which is cut off above for the loader.
        list->setFileList(urls);
        list->load();
    }
    void tell(const std::string& event) {
        events.push_back(event);
        // Thrown after the event is noted, so a file that cannot be read appears first by its name
        // and then as a failure.
        if (event == failing)
            throw DataError("damaged");
    }
    Events endOf(const std::vector<std::string>& names) {
        events.clear();
        start(names);
        EXPECT_TRUE(waitFor([this] { return !list->isWorking(); }));
        return events;
    }

    Ref<ResourceListLoader> list = make<ResourceListLoader>();
    std::string progress;
    Events reports;
    std::string failing;
};

} // namespace

TEST_F(ResourceListLoaderTest, TellsOfEachFileAndOfTheEnd) {
    // Files may arrive in any order, but the end must come last. An empty list ends at once, and a
    // name given twice is reported twice.
    EXPECT_THAT(endOf({"a", "b", "c", "d"}), UnorderedElementsAre("a", "b", "c", "d", "all"));
    EXPECT_EQ(events.back(), "all");
    EXPECT_THAT(progress, testing::EndsWith(" 4/4 100"));
    EXPECT_THAT(reports, testing::IsSupersetOf({testing::EndsWith(" 1/4 25"), testing::EndsWith(" 2/4 50"),
                                                testing::EndsWith(" 3/4 75")}));
    EXPECT_THAT(endOf({}), ElementsAre("all"));
    EXPECT_THAT(endOf({"a", "a"}), ElementsAre("a", "a", "all"));
}

TEST_F(ResourceListLoaderTest, ALargeFileCanBeSeenToArrive) {
    // Five pieces of 200 bytes with pauses between them leave time for a report such as "a 0/1
    // 40", before the file is complete.
    server.answer(path("a"), {.body = std::string(1000, 'a'), .piece = 200, .pause = 20});
    EXPECT_THAT(endOf({"a"}), ElementsAre("a", "all"));
    EXPECT_THAT(reports, testing::Contains(testing::MatchesRegex("a 0/1 [1-9][0-9]")));
}

TEST_F(ResourceListLoaderTest, RunsOneJobAtATime) {
    start({"a", "b"});
    // Both calls in start() are refused while the first list runs, which gives the two log lines;
    // "c" is never loaded.
    start({"c"});
    EXPECT_TRUE(waitFor([this] { return !list->isWorking(); }));
    EXPECT_THAT(events, UnorderedElementsAre("a", "b", "all"));
    EXPECT_THAT(DebugLogConsole::getLog(), testing::HasSubstr("[ERROR ] set list error\n[ERROR ] list load error"));
}

TEST_F(ResourceListLoaderTest, CanBeUsedAgainAfterAFailure) {
    // A list with a failed file ends without "all", and the loader is free for the next one.
    EXPECT_THAT(endOf({"missing"}), ElementsAre("no missing"));
    EXPECT_THAT(endOf({"a"}), ElementsAre("a", "all"));
    failing = "a"; // whoever takes the file cannot read it
    EXPECT_THAT(endOf({"a"}), ElementsAre("a", "no a"));
    failing.clear();
    EXPECT_THAT(endOf({"a"}), ElementsAre("a", "all"));
}

TEST_F(ResourceListLoaderTest, DoesNotCountWhatAnEarlierListStillGets) {
    start({"", "a"}); // the first one is refused at once
    EXPECT_FALSE(list->isWorking());
    Events ended = endOf({"b", "c"});
    // The "a" of the failed list may still arrive among these events. What counts is that "b" and
    // "c" both came before "all", so everything from there on is cut off.
    ended.erase(std::find(ended.begin(), ended.end(), "all"), ended.end());
    EXPECT_THAT(ended, testing::IsSupersetOf({"b", "c"}));
    EXPECT_TRUE(waitFor([] { return !Network::busy(); })); // the next test wants "a" too
}

TEST_F(ResourceListLoaderTest, GoesOnWithTheNextListFromItsOwnEnd) {
    int lists = 0;
    list->setCallBacks({this, [this](LoadItem& item) { tell(item.fileName); }}, {this, [&] {
                                                                                     // The loader must count as idle before it calls
                                                                                     // this, or the new list would be refused. The second
                                                                                     // end starts nothing, so endOf() returns after "b".
                                                                                     if (++lists == 1)
                                                                                         start({"b"});
                                                                                 }});
    EXPECT_THAT(endOf({"a"}), ElementsAre("a", "b"));
    EXPECT_EQ(lists, 2);
}
