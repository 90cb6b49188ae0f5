/*
 * Checks lookups in ResourceStore: texts by key, styles by name and pictures from skin packs. The
 * store and the stage size are static, so tests fill them through Resources or by assignment, and
 * those that change the window size or the set of missing names reset them. Reading a pack stores
 * its pictures still packed, and each is unpacked when first wanted, which decides whether damage
 * shows in readResData or in getImgData.
 */
#include "core/res/ResourceStore.h"

#include "core/res/PackedImages.h"
#include "core/res/UnpackedImages.h"
#include "core/ui/core/StageLayers.h"
#include "runtime/files/Packing.h"
#include "tests/support/Resources.h"

#include <gtest/gtest.h>

TEST(Texts, AreFoundByTheirKey) {
    const Resources resources("", R"(<count text="{0} of {1}"/>
                                     <empty text=""/>
                                     <rich>&lt;b>{0}&lt;/b></rich>
                                     <open>A <b>big</b> day</open>
                                     <count text="another"/>)");
    // The key stands twice in the file, and the first entry wins.
    EXPECT_EQ(ResourceStore::getLang("count"), "{0} of {1}");
    // A placeholder without a value stays in the text, here {1}.
    EXPECT_EQ(ResourceStore::getLang("count", {3}), "3 of {1}");
    EXPECT_EQ(ResourceStore::getLang("count", {"3", 4}), "3 of 4");
    EXPECT_EQ(ResourceStore::getLang("missing"), "missing");
    // An empty text counts as a missing one and gives the key.
    EXPECT_EQ(ResourceStore::getLang("empty"), "empty");
    EXPECT_EQ(ResourceStore::getLang(""), "");
    // getHtmlLang reads the content of the element, where escaped tags and real ones both come out
    // as markup.
    EXPECT_EQ(ResourceStore::getHtmlLang("rich", {"Zhao"}), "<b>Zhao</b>");
    EXPECT_EQ(ResourceStore::getHtmlLang("open"), "A <b>big</b> day");
    EXPECT_EQ(ResourceStore::getHtmlLang("missing"), "missing");
}

TEST(Texts, AreEmptyUntilTheirFileIsThere) {
    const Resources resources;
    ResourceStore::langRes = Xml();
    // As long as there are no texts at all, the key is not used as a substitute.
    EXPECT_EQ(ResourceStore::getLang("any"), "");
    EXPECT_EQ(ResourceStore::getHtmlLang("any"), "");
}

class StylesTest : public testing::Test {
protected:
    StylesTest() {
        // The custom window stands in the second customSkin, so a lookup has to go beyond the
        // first.
        ResourceStore::layoutRes = Xml::parse(R"(
            <layout>
                <defaultSkin>
                    <UIComponent x="7" font="arial"/>
                    <panel.title x="12.9" y="-3" w="abc" h="40" col="2.5" size="18"/>
                    <window x="1" y="2" title="shop"/>
                    <frame bg="component_bg:5,6,70,80" inner="a:1,2" empty="a:" twice="a:1,2,3,4:"/>
                </defaultSkin>
                <customSkin><other/></customSkin>
                <customSkin><window x="3"/><UIComponent x="8"/></customSkin>
            </layout>)");
    }
    // Members are made before the constructor body runs, so this is in place when layoutRes is
    // replaced there.
    const Resources before;
};

TEST_F(StylesTest, HaveNumbersForPlacesAndTextsForTheRest) {
    const StyleRecord title = ResourceStore::getStyle("panel.title");
    // Fractions are cut off, not rounded, and a place that is no number becomes 0.
    EXPECT_EQ(title.x, 12);
    EXPECT_EQ(title.y, -3);
    EXPECT_EQ(title.w, 0);
    EXPECT_EQ(title.h, 40);
    EXPECT_EQ(title.number("col"), 2);
    EXPECT_EQ(title.text("size"), "18");
    EXPECT_EQ(title.number("size"), 18);
    EXPECT_EQ(title.text("color"), "");
    EXPECT_EQ(title.styleName, "panel.title");
}

TEST_F(StylesTest, MayCountFromTheFarSidesOfAWindow) {
    const Resources resources("<near x='1' y='2'/><right x='900' y='2' from='R'/><corner x='900' y='600' from='RB'/>");
    // Asks anew at each call, since the places depend on the window size of the moment.
    const auto places = [] {
        return std::array{ResourceStore::getStyle("near").place(), ResourceStore::getStyle("right").place(),
                          ResourceStore::getStyle("corner").place()};
    };
    EXPECT_EQ(places(), (std::array<Point, 3>{{{1, 2}, {900, 2}, {900, 600}}}));
    StageLayers::WIN_WIDTH = 1386;
    StageLayers::WIN_HEIGHT = 720;
    // R moves x by the width gained, 1386 - 960 = 426, so 900 becomes 1326; B moves y by 720 - 640
    // = 80, so 600 becomes 680.
    EXPECT_EQ(places(), (std::array<Point, 3>{{{1, 2}, {1326, 2}, {1326, 680}}}));
    // The size is static, and later tests would otherwise see the larger window.
    StageLayers::WIN_WIDTH = StageLayers::WIN_WIDTH_MIN;
    StageLayers::WIN_HEIGHT = StageLayers::WIN_HEIGHT_MIN;
}

TEST_F(StylesTest, OfACustomSkinReplaceDefaultOnesAsAWhole) {
    const StyleRecord window = ResourceStore::getStyle("window");
    EXPECT_EQ(window.x, 3);
    // The default y of 2 does not show through, as the two entries are not merged.
    EXPECT_EQ(window.y, 0);
    EXPECT_TRUE(window.value("title").isNone());
}

TEST_F(StylesTest, OfUnknownNamesAreTheDefaultOne) {
    const StyleRecord unknown = ResourceStore::getStyle("unknown");
    // The 7 comes from UIComponent in defaultSkin; the custom one with 8 is not used for unknown
    // names.
    EXPECT_EQ(unknown.x, 7);
    EXPECT_EQ(unknown.text("font"), "arial");
    EXPECT_EQ(unknown.styleName, "unknown");
    // An empty name gives an empty record, not the default style.
    EXPECT_EQ(ResourceStore::getStyle("").styleName, "");
    EXPECT_EQ(ResourceStore::getStyle("").x, 0);
    ResourceStore::layoutRes = Xml();
    EXPECT_EQ(ResourceStore::getStyle("unknown").styleName, "");
}

TEST_F(StylesTest, MayNameAPictureWithItsInnerRectangle) {
    const auto styled = [](const std::string& value) {
        ResourceStore::layoutRes = Xml::parse("<a><defaultSkin><it bg='" + value + "'/></defaultSkin></a>");
        return ResourceStore::getStyle("it");
    };
    const StyleRecord style = styled("component_bg:5,6,70,80");
    ASSERT_TRUE(style.image("bg"));
    EXPECT_EQ(style.image("bg")->image, "component_bg");
    EXPECT_EQ(style.image("bg")->inner, (Rect{5, 6, 70, 80}));
    // Two numbers instead of four are a scale error; an empty or a surplus part is a prop error.
    for (const auto& [value, error] : std::map<std::string, std::string>{
             {"a:1,2", "scale Error:a:1,2"}, {"a:", "prop Error:a:"}, {"a:1,2,3,4:5", "prop Error:a:1,2,3,4:5"}})
        try {
            styled(value);
            ADD_FAILURE() << value;
        } catch (const DataError& thrown) {
            EXPECT_EQ(thrown.what(), error);
        }
}

TEST(ResourceStore, RemembersWhatItWasAskedForInVain) {
    const Resources resources("<there/>", "<there text='There'/>");
    Resources::addPicture("there", 1, 1);
    ResourceStore::missing.clear();
    // bag_tidy has to come last: its lookups fill the set, which the check inside the loop wants
    // empty.
    for (const std::string name : {"there", "", "bag_tidy"}) {
        EXPECT_EQ(ResourceStore::hasLang(name), name == "there");
        // hasLang may ask without leaving a trace; the three lookups below are what records a
        // name.
        EXPECT_TRUE(ResourceStore::missing.empty());
        ResourceStore::getLang(name);
        ResourceStore::getStyle(name);
        ResourceStore::getImg(name);
    }
    EXPECT_EQ(std::exchange(ResourceStore::missing, {}),
              (std::set<std::string>{"picture bag_tidy", "style bag_tidy", "text bag_tidy"}));
}

TEST(SkinPacks, GiveOnePictureForEachName) {
    const Ref<Picture> picture = make<Picture>(3, 2);
    // One pixel is half transparent and one opaque; both have to come through packing unchanged.
    picture->setPixel(2, 0, 0x80FF4000);
    picture->setPixel(0, 1, 0xFF102030);
    Resources::addPictures({{"packs_a", picture}, {"", picture}});

    const Ref<Picture> found = ResourceStore::getImgData("packs_a");
    ASSERT_TRUE(found);
    EXPECT_EQ(found->argb(), picture->argb());
    EXPECT_EQ(ResourceStore::getImgData("packs_a"), found);
    EXPECT_EQ(ResourceStore::getImg("packs_a")->picture(), found);
    // Each call gives an object of its own, while the picture behind them is shared.
    EXPECT_NE(ResourceStore::getImg("packs_a"), ResourceStore::getImg("packs_a"));
    EXPECT_TRUE(ResourceStore::getImgData(""));
    EXPECT_FALSE(ResourceStore::getImgData("packs_none"));
    EXPECT_FALSE(ResourceStore::getImg("packs_none"));

    // A later pack replaces a name even when the earlier picture has already been unpacked.
    Resources::addPicture("packs_a", 9, 9);
    EXPECT_EQ(ResourceStore::getImgData("packs_a")->width(), 9);
}

TEST(SkinPacks, LetGoOfPicturesThatNobodyShows) {
    const Ref<Picture> picture = make<Picture>(3, 2);
    picture->setPixel(2, 0, 0x80FF4000);
    Resources::addPictures({{"shown", picture}, {"closed", picture}, {"replaced", picture}});
    const Ref<Picture> shown = ResourceStore::getImgData("shown");
    const Weak<Picture> closed = ResourceStore::getImgData("closed");
    // Unpacked before its replacement arrives, so there is an old picture that must not come back
    // after letGo.
    ResourceStore::getImgData("replaced");
    Resources::addPicture("replaced", 9, 9);
    const Ref<Picture> replacement = ResourceStore::getImgData("replaced");
    EXPECT_TRUE(closed); // the window may be opened again soon

    UnpackedImages::letGo();
    // Nothing but the store held this one, whereas shown and replacement are held here and stay
    // the same objects.
    EXPECT_FALSE(closed);
    // Letting go costs only the unpacked pixels; the picture is unpacked again on demand.
    EXPECT_EQ(ResourceStore::getImgData("closed")->argb(), picture->argb());
    EXPECT_EQ(ResourceStore::getImgData("shown"), shown);
    EXPECT_EQ(ResourceStore::getImgData("replaced"), replacement);
}

namespace {

// A pack as other tools may write it.
Bytes packOf(uint32_t count, uint32_t width, uint32_t height, ByteView pixels, uint32_t length) {
    // count and length are written as given, though there is just one record, so a caller can make
    // them disagree with the content.
    ByteWriter content;
    content.writeUnsignedInt(count);
    content.writeUTF("damaged").writeUnsignedInt(width).writeUnsignedInt(height);
    content.writeUnsignedInt(length).writeBytes(pixels);
    return Packing::deflate(content);
}

} // namespace

TEST(SkinPacks, MayBeDamaged) {
    const Bytes pixels = Packing::deflate(Bytes(16, 0xFF));
    const uint32_t length = uint32_t(pixels.size());

    EXPECT_THROW(ResourceStore::readResData(bytesOf("no pack")), DataError);
    // Almost 2^32 bytes are announced; a read position plus this length would wrap around in 32
    // bits.
    EXPECT_THROW(ResourceStore::readResData(packOf(1, 2, 2, pixels, 0xFFFFFFF0)), DataError);

    // What stands before the damage is there.
    EXPECT_THROW(ResourceStore::readResData(packOf(2, 2, 2, pixels, length)), DataError);
    // The second record that count promised is missing, but the first had been stored before the
    // exception.
    EXPECT_EQ(ResourceStore::getImgData("damaged")->pixel(1, 1), 0xFFFFFFFF);

    // A damaged picture is found out when it is first wanted.
    ResourceStore::readResData(packOf(1, 2, 3, pixels, length));
    // 2 x 3 pixels of four bytes need 24 bytes, and the data unpacks to 16.
    EXPECT_THROW(ResourceStore::getImgData("damaged"), DataError);
    // Multiplied in 32 bits, these sides give 1, so a wrapped product would make the picture look
    // tiny.
    ResourceStore::readResData(packOf(1, 0x80000001, 0x80000001, pixels, length));
    EXPECT_THROW(ResourceStore::getImgData("damaged"), DataError);
    ResourceStore::readResData(packOf(1, 0, 3, pixels, length));
    // A picture without width gives null, not an exception.
    EXPECT_FALSE(ResourceStore::getImgData("damaged"));
}
