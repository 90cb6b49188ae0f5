/*
 * Puts small packs into the package and checks when LatePack hands their pictures to
 * ResourceStore: bit by bit in the loop after start, at once through finish, or early when
 * getImgData asks for one. Damage found on the way reaches the damaged callback, which collects it
 * in refused, and is not thrown at whoever asks. The store is static and outlives each test, so
 * every pack uses picture names of its own.
 */
#include "core/res/LatePack.h"

#include "core/load/ResourceDescrambler.h"
#include "core/res/ResourceStore.h"
#include "runtime/app/Loop.h"
#include "runtime/files/Files.h"
#include "runtime/files/Packing.h"
#include "runtime/time/Clock.h"
#include "tests/support/PackageFiles.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

constexpr char PACK[] = "assets/update/common/late.res";

class LatePackTest : public testing::Test, public Object {
protected:
    LatePackTest() { Clock::hold(); }

    // Three pictures, each worth more than a piece of work, named so that they come in this order.
    static Bytes packNamed(const std::string& name) {
        std::vector<PackedImageRecord> records;
        for (const char* number : {"1", "2", "3"})
            records.push_back({name + number, 2, 2, Packing::deflate(Bytes(16, 0xFF))});
        for (PackedImageRecord& record : records)
            record.data.resize(Piecework::PIECE); // what follows the pixels does not count
        return PackedImages::write(records);
    }
    Ref<LatePack> late(ByteView pack) {
        package.add(PACK, pack);
        const Ref<LatePack> made = make<LatePack>(PACK);
        made->damaged = {this, [this](LoadItem& file) { refused.push_back(file.loadUrl); }};
        return made;
    }
    static bool has(const std::string& picture) { return ResourceStore::imgDataList.contains(picture); }

    const PackageFiles package;
    std::vector<std::string> refused;
};

} // namespace

TEST_F(LatePackTest, APictureIsThereBeforeItsPackHasBeenRead) {
    const Ref<LatePack> pack = late(packNamed("wanted"));
    EXPECT_FALSE(has("wanted1"));
    EXPECT_EQ(ResourceStore::getImgData("wanted2")->pixel(1, 1), 0xFFFFFFFF);
    // Reading went as far as "wanted2" and stopped there; the rest is left for later.
    EXPECT_FALSE(has("wanted3"));

    pack->start();
    pack->start();
    // start only sets the work going, and a second start does no harm; the third picture comes
    // with the loop.
    EXPECT_FALSE(has("wanted3"));
    Loop::advance(100);
    EXPECT_TRUE(has("wanted3"));
    EXPECT_TRUE(pack->finish());
    EXPECT_THAT(refused, IsEmpty());
}

TEST_F(LatePackTest, WhoCannotWaitReadsTheRestAtOnce) {
    const Ref<LatePack> pack = late(packNamed("rest"));
    pack->start();
    EXPECT_TRUE(pack->finish());
    EXPECT_TRUE(has("rest3"));
    // Whatever start has left for the loop must find its work done.
    Loop::advance(100);
    EXPECT_THAT(refused, IsEmpty());
}

TEST_F(LatePackTest, ADamagedPackIsRefusedOnce) {
    Bytes bytes = packNamed("damaged");
    // Cutting off the last third leaves the first picture whole and makes the third one
    // unreadable.
    bytes.resize(bytes.size() * 2 / 3);
    const Ref<LatePack> pack = late(bytes);
    EXPECT_FALSE(ResourceStore::getImgData("damaged3"));
    EXPECT_TRUE(ResourceStore::getImgData("damaged1"));
    EXPECT_THAT(refused, IsEmpty()); // whoever builds a window is not disturbed
    EXPECT_FALSE(pack->finish());
    pack->start();
    Loop::advance(100);
    // Reported once, although a lookup, finish and start have all been tried on this pack.
    EXPECT_THAT(refused, ElementsAre(testing::StartsWith(PACK)));

    EXPECT_FALSE(late({})->finish());
}

TEST_F(LatePackTest, AFileThatHasToBeFetchedIsNoLatePack) {
    EXPECT_FALSE(make<LatePack>("assets/update/common/none.res")->isOnDevice());
    EXPECT_FALSE(ResourceStore::getImgData("no such picture"));
}

TEST_F(LatePackTest, ACopyUnderItsHashedNameIsUnmasked) {
    LoadPaths::LOAD_MODE = LoadPaths::MD5_LOAD;
    Bytes masked = packNamed("masked");
    // decode serves to mask here, which works because applying it twice gives the bytes back.
    ResourceDescrambler::decode(masked);
    package.add(LoadItem(PACK, true, LoadConstants::RES_TEXT).md5Path, masked);
    const Ref<LatePack> pack = make<LatePack>(PACK);
    // The pack settled its path when it was made, so the mode can go back before the checks, and a
    // failing one cannot leave it changed.
    LoadPaths::LOAD_MODE = LoadPaths::NORMAL_LOAD;
    ASSERT_TRUE(pack->isOnDevice());
    EXPECT_TRUE(pack->finish());
    EXPECT_TRUE(has("masked3"));
}
