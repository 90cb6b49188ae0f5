/*
 * Checks how codes such as :wx in a line of text become moving faces, and that the picker returns
 * the same codes. The text field puts a placeholder character where a code was and lays a bitmap
 * over it as a child, so the tests compare the field's text with the list of bitmaps. Movement
 * comes from one shared frame handler, which the fixture registers and removes again.
 */
#include "core/mvc/NotificationBus.h"
#include "core/ui/emote/EmoteBitmap.h"
#include "core/ui/emote/EmotePickerItem.h"
#include "core/ui/emote/EmoteTable.h"
#include "core/ui/emote/EmoteTextField.h"
#include "tests/support/PackFixture.h"
#include "tests/support/Resources.h"

#include <ctime>
#include <gmock/gmock.h>

using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Ne;
using testing::Not;
using testing::StartsWith;

namespace {

// The first pixel of each picture of a face tells its number.
class EmotesTest : public LayersFixture {
protected:
    EmotesTest() {
        // The number sits in the lowest byte of the colour, where pictureOf() reads it back.
        for (int i = 0; i < 4; ++i)
            Resources::addPicture("face_face_001_" + std::to_string(i), 20, 20, 0xFF000000 + i);
        EmoteTable::init();
        NotificationBus::addToFrameProcessList(&EmoteBitmap::onFrame);
    }
    // The handler is static and could otherwise go on running in later tests.
    ~EmotesTest() override { NotificationBus::removeFromFrameProcessList(&EmoteBitmap::onFrame); }

    static std::vector<Ref<EmoteBitmap>> facesOf(const EmoteTextField& line) {
        std::vector<Ref<EmoteBitmap>> faces;
        for (const Ref<DisplayObject>& child : line.children())
            if (const Ref<EmoteBitmap> face = child.as<EmoteBitmap>())
                faces.push_back(face);
        return faces;
    }
    static int pictureOf(const EmoteBitmap& face) {
        return face.picture() ? int(face.picture()->pixel(0, 0) & 0xFF) : -1;
    }

    const Resources resources{"<ToolTip.text x='20' w='300'/>", "<FACE_TEXT_WX text='Smile'/>"};
    const Ref<EmoteTextField> line = make<EmoteTextField>();
};

TEST_F(EmotesTest, CodesBecomeFacesAndAllElseStays) {
    struct Case {
        std::string html;
        std::string text;
        std::vector<std::string> faces;
    };
    // Capitals, unfinished codes and codes within a link's address aren't replaced; a 口 already in
    // the text gets no face of its own; a long run of colons before a code must come through
    // unchanged.
    const Case cases[] = {
        {"Good :wx day", "Good 口 day", {":wx"}},
        {":pz口:wx", "口口口", {":pz", ":wx"}},
        {"at 12:30 :WX :w", "at 12:30 :WX :w", {}},
        {"<a href='event:1;2;a:wx'>event:x</a> http://x", "event:x http://x", {}},
        {std::string(50, ':') + ":wx:", std::string(50, ':') + ":wx:", {}},
    };
    for (const Case& test : cases) {
        line->setHtmlText(test.html);
        EXPECT_EQ(line->field().text(), test.text);
        std::vector<std::string> faces;
        for (const Ref<EmoteBitmap>& face : facesOf(*line))
            faces.push_back(face->emote);
        EXPECT_EQ(faces, test.faces) << test.html;
    }
    line->setHtmlText("<a href='event:1;2;a:wx'>Ann</a>");
    EXPECT_THAT(line->htmlText(), HasSubstr("event:1;2;a:wx")) << "links stay as they are";
}

TEST_F(EmotesTest, FacesStandWhereTheirCodeWas) {
    const auto isCovered = [&](int face, int character) {
        const Point middle = facesOf(*line)[face]->position() + Point{13, 13};
        return line->field().charAt(middle) == character;
    };
    line->setHtmlText("<font size='24'>One :wx two<br>&lt;3 and :wx</font>");
    EXPECT_TRUE(isCovered(0, 4));
    // Counted in the shown text: nine characters of the first line, one for the break, then seven
    // up to the code, since the escaped bracket counts as one. 9 + 1 + 7 = 17.
    EXPECT_TRUE(isCovered(1, 17));
    line->setW(80);
    EXPECT_GT(line->field().lineCount(), 3);
    EXPECT_TRUE(isCovered(1, 17));

    line->setHtmlText("");
    // An empty text leaves the old bitmaps in place; clear() removes them as well.
    EXPECT_EQ(facesOf(*line).size(), 2u);
    line->clear();
    EXPECT_EQ(facesOf(*line).size(), 0u);
    EXPECT_EQ(line->field().text(), "");
}

TEST_F(EmotesTest, AllFacesMoveTogether) {
    line->setHtmlText(":wx");
    const Ref<EmoteBitmap> first = facesOf(*line)[0];
    std::vector<int> pictures;
    for (int i = 0; i < 5; ++i) {
        pass(234);
        pictures.push_back(pictureOf(*first));
    }
    EXPECT_THAT(pictures, ElementsAre(0, 1, 2, 3, 0));
    const Ref<EmoteBitmap> second = make<EmoteBitmap>(":wx");
    EmoteBitmap::addEmote(second);
    EmoteBitmap::addEmote(second);
    EXPECT_EQ(pictureOf(*second), 0) << "at once";
    pass(234);
    // Its first step shows picture 0 again, as it did for the first face; if adding it twice
    // counted twice, it would be at 1.
    EXPECT_EQ(pictureOf(*second), 0);
    EmoteBitmap::removeEmote(second);
    pass(234);
    EXPECT_EQ(pictureOf(*second), 0);
    // Two steps on from 0, while the removed face stood still.
    EXPECT_EQ(pictureOf(*first), 2);
}

// With the faces and names that players have.
class EmotePackTest : public PackFixture {};

TEST_F(EmotePackTest, HasAllFacesAndTheirNames) {
    EXPECT_EQ(EmoteTable::emoteText.size(), 30u);
    for (const auto& [code, emote] : EmoteTable::emoteText) {
        EXPECT_THAT(EmoteTable::getEmoteBitmap(code), Each(Ne(nullptr))) << code;
        EXPECT_THAT(emote.name, Not(StartsWith("FACE_TEXT"))) << code;
    }
}

TEST_F(EmotePackTest, ALineFullOfFacesFreezesNobody) {
    const auto timeOf = [](int faces) {
        std::string text(60'000, 'x');
        for (int i = 0; i < faces; ++i)
            text += ":wx";
        const Ref<EmoteTextField> line = make<EmoteTextField>();
        const std::clock_t begin = std::clock();
        line->setHtmlText(text);
        return double(std::clock() - begin);
    };
    // The first run isn't measured, so one-time costs don't weigh on the comparison.
    timeOf(1);
    // A ratio of two runs depends far less on the machine's speed than a time limit would.
    EXPECT_LT(timeOf(50), 25 * timeOf(1)); // 50 where the line is laid out for each face
}

TEST_F(EmotesTest, PickedFacesGiveTheirCodeAndTellTheirName) {
    std::string picked;
    const Ref<EmotePickerItem> item = make<EmotePickerItem>(
        ":wx", Callback<void(const std::string&)>(this, [&](const std::string& code) { picked += code; }));
    stage->add(item);
    pass(234);
    press({10, 10});
    pass(400);
    EXPECT_TRUE(reads("Smile"));
    release({10, 10});
    EXPECT_FALSE(reads("Smile"));
    // A press held long enough to bring up the name isn't a pick; a short tap is.
    EXPECT_EQ(picked, "");
    tap({10, 10});
    EXPECT_EQ(picked, ":wx");
}

} // namespace
