/*
 * Loads archives from a local HTTP server through RangeDownloader and checks which ranges it asks
 * for, how it resumes and what it reports. The fixture's load starts a download and waits until a
 * callback fills end with the archive, a failure or "paused". Loaded parts lie in a file that
 * outlives the downloader, so making a new downloader in the same folders acts as a restart. What
 * the last load requested is read back from the server's own list.
 */
#include "core/patch/RangeDownloader.h"

#include "core/patch/PatchConstants.h"
#include "runtime/files/Files.h"
#include "runtime/time/Clock.h"
#include "tests/runtime/files/FreshFolders.h"
#include "tests/support/HttpServer.h"
#include "tests/support/WaitFor.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::HasSubstr;

namespace {

std::string archiveOf(size_t size) {
    std::string archive(size, ' ');
    // i * 7 alone repeats every 256 bytes; i / 256 shifts each block by one (byte 0 is 0, byte 256
    // is 1), so parts put in the wrong place are noticed.
    for (size_t i = 0; i < size; ++i)
        archive[i] = static_cast<char>(i * 7 + i / 256);
    return archive;
}

class RangeDownloaderTest : public testing::Test, public Object {
protected:
    RangeDownloaderTest() { Clock::hold(); }
    ~RangeDownloaderTest() override { Clock::release(); }

    void publish(const std::string& archive) { server.answer("/a/patch.zip", {.body = archive}); }
    // Loads to the end, which is the archive or why there is none, or until it pauses.
    std::string load(const std::string& path = "/a/patch.zip") {
        end.clear();
        percents.clear();
        asked = server.requests().size();
        downloader->load(server.url(path));
        EXPECT_TRUE(waitFor([this] { return !end.empty(); }));
        return end;
    }
    std::vector<std::string> ranges() const { // of the last load
        std::vector<std::string> found;
        const std::vector<HttpServer::Request> requests = server.requests();
        for (size_t i = asked; i < requests.size(); ++i)
            found.push_back(requests[i].headers.at("range"));
        return found;
    }

    Ref<RangeDownloader> newDownloader() {
        return make<RangeDownloader>(RangeDownloader::Progress(this, &RangeDownloaderTest::onProgress),
                                     RangeDownloader::Complete(this, &RangeDownloaderTest::onComplete),
                                     RangeDownloader::Error(this, &RangeDownloaderTest::onError));
    }
    void onProgress(double percent) {
        percents.push_back(percent);
        if (!pauses)
            return;
        downloader->pause();
        end = "paused";
    }
    void onComplete(const Bytes& archive) {
        // Thrown into the downloader, which has to pass it on to onError and keep the loaded file.
        if (diskIsFull)
            throw std::runtime_error("the disk is full");
        end = textOf(archive);
    }
    void onError(const std::string& reason) { end = "failed: " + reason; }

    // Declared first, because the path and the downloader below have to be made with these folders
    // in place.
    const FreshFolders folders;
    const std::string file = PatchConstants::path() + "patch.zip";
    HttpServer server;
    Ref<RangeDownloader> downloader = newDownloader();
    std::string end;
    std::vector<double> percents;
    size_t asked = 0;
    bool pauses = false;
    bool diskIsFull = false;
};

} // namespace

TEST_F(RangeDownloaderTest, FetchesAnArchiveInParts) {
    // A full part is 1,000,001 bytes, as both ends of a range count. The sizes lie just below, at
    // and just above one part, and at exactly two.
    for (const size_t size : {1, 1'000'000, 1'000'001, 1'000'002, 2'000'002, 2'500'000}) {
        SCOPED_TRACE(size);
        const std::string archive = archiveOf(size);
        publish(archive);
        EXPECT_TRUE(load() == archive);
        EXPECT_FALSE(Files::exists(file));
    }
    EXPECT_THAT(ranges(), ElementsAre("bytes=0-", "bytes=0-1000000", "bytes=1000001-2000001", "bytes=2000002-2500000"));
    // The values fit the last byte asked for over the size: 1,000,000 / 2,500,000 is 40, and
    // 2,000,001 / 2,500,000 is 80.00004, hence the tolerance.
    EXPECT_THAT(percents, ElementsAre(40, testing::DoubleNear(80, 0.001), 100));
}

TEST_F(RangeDownloaderTest, GoesOnWhereItStopped) {
    const std::string archive = archiveOf(2'500'000);
    publish(archive);
    pauses = true;
    EXPECT_EQ(load(), "paused");
    EXPECT_EQ(load(), "paused");
    // This downloader knows the archive already, so it goes on without the open request.
    EXPECT_THAT(ranges(), ElementsAre("bytes=1000001-2000001"));

    pauses = false;
    diskIsFull = true;
    downloader = newDownloader(); // as after a restart
    EXPECT_EQ(load(), "failed: the disk is full");
    // Two parts, 2,000,002 bytes, were on disk. The new downloader asks with an open range first
    // and then fetches just the last part.
    EXPECT_THAT(ranges(), ElementsAre("bytes=0-", "bytes=2000002-2500000"));

    diskIsFull = false;
    const Ref<RangeDownloader> finished = newDownloader();
    downloader = finished;
    EXPECT_TRUE(load() == archive);
    // The file survived the failed completion, so the open request is enough to deliver the
    // archive.
    EXPECT_THAT(ranges(), ElementsAre("bytes=0-"));

    server.answer("/next.zip", {.body = "x"});
    downloader = newDownloader();
    EXPECT_EQ(load("/next.zip"), "x");
    EXPECT_THAT(ranges(), ElementsAre("bytes=0-", "bytes=0-1")) << "the first archive is not fetched again";
}

TEST_F(RangeDownloaderTest, NeverMixesTwoArchives) {
    publish(archiveOf(2'500'000));
    pauses = true;
    load();
    pauses = false;
    // Name and length are those of the half-loaded archive, so neither can tell the two apart; the
    // url differs.
    const std::string another(2'500'000, 'b'); // of that name
    server.answer("/b/patch.zip", {.body = another});
    EXPECT_TRUE(load("/b/patch.zip") == another);

    publish(archiveOf(2'500'000));
    pauses = true;
    load();
    pauses = false;
    // Here the url is the same and the downloader is new, but the length differs, and the old part
    // must not be built upon.
    const std::string newer(2'600'000, 'n');
    publish(newer);
    downloader = newDownloader();
    EXPECT_TRUE(load() == newer);

    pauses = true;
    publish(archiveOf(1'500'000));
    load();
    pauses = false;
    // 1,000,001 + 1,000,000 bytes are more than 1,500,000, so the file has to be given up and
    // loaded anew.
    Files::append(file, bytesOf(std::string(1'000'000, 'x'))); // longer than the archive
    EXPECT_TRUE(load() == archiveOf(1'500'000));
}

TEST_F(RangeDownloaderTest, SaysWhatIsWrongWithTheServer) {
    const std::string archive = archiveOf(1'500'000);
    const std::pair<const char*, HttpServer::Answer> cases[] = {
        {"missing", {.status = 404}},
        {"empty", {.body = "", .ranges = false}},
        {"no parts", {.body = archive, .ranges = false}},
        {"no parts of a small one", {.body = "small", .ranges = false}},
        {"no length", {.body = archive, .announced = HttpServer::NONE}},
        {"cut off", {.body = archive, .stopAfter = 700'000}},
    };
    for (const auto& [name, answer] : cases) {
        SCOPED_TRACE(name);
        server.answer("/a/patch.zip", answer);
        EXPECT_THAT(load(), HasSubstr("failed: "));
        publish(archive);
        // The same downloader has to succeed now, so a failure may leave nothing behind that
        // spoils the next load.
        EXPECT_TRUE(load() == archive);
    }
}
