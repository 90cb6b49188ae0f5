/*
 * Builds load items from addresses and checks what they make of them: name, extension, kind and
 * the address that is really loaded. The first two tests need only the text of an address. The
 * last one uses the hashed layout of the fixture, where the package, a copy on the device and the
 * server compete for the same path, and each step changes what is there for the next.
 */
#include "core/load/LoadItem.h"

#include "core/load/LocalFileCache.h"
#include "tests/core/load/LoaderFixture.h"

namespace {
class LoadItemTest : public LoaderFixture {};
} // namespace

TEST_F(LoadItemTest, TellsNameAndKindFromTheAddress) {
    constexpr int TEXT = LoadConstants::RES_TEXT, DISPLAY = LoadConstants::RES_DISPLAY;
    struct Case {
        std::string url;
        bool isDecrypt;
        int wanted;
        std::string name, extension;
        int type;
    };
    // With isDecrypt the extension decides the kind, whatever was wanted: "12.img" is wanted as
    // DISPLAY and becomes TEXT. Without it the wanted kind stays, even for a png. An extension has
    // at most three characters, and a query is not part of it.
    const Case cases[] = {
        {"assets/resource/char/12.img", true, DISPLAY, "12", "img", TEXT},
        {"assets/resource/map/a.b.jpg", true, TEXT, "a.b", "jpg", DISPLAY},
        {"assets/resource/map/1.jpeg", true, TEXT, "1", "jpe", TEXT},
        {"config.xml", true, TEXT, "config", "xml", TEXT},
        {"assets/resource/1", true, TEXT, "", "", LoadConstants::RES_UNKNOWN},
        {"http://127.0.0.1/list.xml?v=3", false, TEXT, "list", "xml", TEXT},
        {"http://127.0.0.1/head.png", false, TEXT, "head", "png", TEXT},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.url);
        const LoadItem item(each.url, each.isDecrypt, each.wanted);
        EXPECT_EQ(item.fileName, each.name);
        EXPECT_EQ(item.fileExt, each.extension);
        EXPECT_EQ(item.type, each.type);
        EXPECT_TRUE(each.isDecrypt || item.loadUrl == each.url);
    }
}

TEST_F(LoadItemTest, StampsAddresses) {
    // An earlier t stamp is replaced, other parameters stay, and an empty address gets no stamp.
    EXPECT_EQ(LoadItem::addVersion("a.xml?t=0123", 7), "a.xml?t=7");
    EXPECT_EQ(LoadItem::addVersion("a.xml?v=3", 7), "a.xml?v=3?t=7");
    EXPECT_EQ(LoadItem::addVersion("", 7), "");
    EXPECT_EQ(LoadItem::addTimestamp("a.xml?t=7").size(), std::string("a.xml?t=").size() + 32);
}

TEST_F(LoadItemTest, FindsFilesOfTheHashedLayout) {
    useHashedLayout();
    const std::string icon = "assets/resource/item/1001.jpg";
    const std::string iconName = "assets/res/81/81695e9ab8903ace4957f72366b3078a";
    const std::string texts = "assets/update/zh_CN/lang.xml";
    const std::string textsName = "assets/1.0.3/99/9928086985250fed6121b065fcbbd7c8";
    const std::string web = LoadPaths::RES_ROOT_PATH;
    const std::string device = LocalFileCache::path();
    const auto source = [](const std::string& path) { return LoadItem(path, true, 0).loadUrl; };

    EXPECT_EQ(source(icon), web + iconName);
    // Texts under "assets/update/" carry a timestamp. The comparison needs two stamps to be equal;
    // the fixture holds the clock.
    EXPECT_EQ(source(texts), LoadItem::addTimestamp(web + textsName));
    EXPECT_EQ(source("platformLogo/logo.png"), "platformLogo/logo.png");
    LocalFileCache::save(iconName, bytesOf("copy"));
    EXPECT_EQ(source(icon), device + iconName); // not listed: any copy will do
    // Once a version is listed, the copy no longer counts, as nothing says it is version 7. Asking
    // for the address also deletes it.
    LoadPaths::RESOURCE_LIST[icon] = 7;
    EXPECT_EQ(source(icon), web + iconName + "?t=7");
    EXPECT_EQ(LocalFileCache::find(iconName), LoadConstants::WEB); // the old copy is gone
    // A packed file comes before the server, even with a version listed.
    Files::write(iconName, bytesOf("packed"));
    EXPECT_EQ(source(icon), iconName);

    const std::string map = "assets/resource/map/1.jpg"; // came with the package, and was never fetched
    Files::write(hashedName(map), bytesOf("packed"));
    LoadPaths::RESOURCE_LIST[map] = 7;
    EXPECT_EQ(source(map), hashedName(map));
}
