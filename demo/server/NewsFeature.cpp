/*
 * Sends popups on two events, one for news chosen by number and one for a piece of advice. Both
 * fill the same record and have it written by one function, but go out under different opcodes,
 * and the advice has one more number at its end.
 */
#include "demo/server/SceneFeature.h"
#include "game/config/OpcodeTable.h"
#include "game/features/notices/NoticeActionTypes.h"

namespace {

// Sends news and advice whose buttons lead somewhere.
class NewsFeature : public DemoFeature {
public:
    explicit NewsFeature(DemoPlayer& owner) : DemoFeature(owner) {
        event("news", &NewsFeature::tellNews);
        event("advice", &NewsFeature::advise);
    }

private:
    static constexpr int SMITH = 104, HEAD = 4, ITEM = 1;

    struct News {
        int pictureKind;
        std::string picture, title, text, button;
        // The defaults let news without a working button leave out the last two values, as the one
        // about lanterns does.
        int action = NoticeActionTypes::ACTION_NO_FUNC;
        std::string parameter{};
    };

    // The order of the fields is the message's layout. The writer is returned by value, so a
    // caller can add more behind them, as advise() does.
    static ByteWriter write(int id, const News& news) {
        ByteWriter body;
        body.writeInt(id).writeInt(news.pictureKind).writeUTF(news.picture).writeUTF(news.title).writeUTF(news.text);
        return body.writeUTF(news.button).writeInt(news.action).writeUTF(news.parameter);
    }

    void tellNews(int number) {
        const DemoPlace smithy = DemoPlace::ofPerson(SMITH);
        // Built at each call, because the button's parameter holds the smith's place: "1,104," and
        // then city and building.
        const News news[] = {
            {HEAD, "smith", "The fire is hot", "Smith Lu forges until sunset. Bring him your blade!", "Go there",
             NoticeActionTypes::ACTION_FIND_PATH,
             "1," + std::to_string(SMITH) + "," + std::to_string(smithy.city) + "," + std::to_string(smithy.building)},
            {ITEM, "900006", "Lanterns tonight", "At dusk the whole city walks to the river.", ""},
        };
        // Has to come before the range check, which knows just the two entries above and would
        // throw for 3.
        if (number == 3) { // the tutorial has a guide for news with this id
            News tavern = news[0];
            tavern.picture = "innkeeper";
            tavern.title = "A full house";
            tavern.text = "Heroes from the whole land sit at my tables. Come and choose!";
            return player.send(OpcodeTable::GC_POPUP_NEWS, write(19, tavern));
        }
        if (number < 1 || number > int(std::size(news)))
            throw DataError("there are no such news");
        // Numbers count from 1, so 2 sends the second entry, with 2 as its id too.
        player.send(OpcodeTable::GC_POPUP_NEWS, write(number, news[number - 1]));
    }

    void advise() {
        constexpr int HELPER_HINT = 1;
        const News hint = {HEAD, "scribe",
                           "",   "I have read all the books on war. Shall I tell you what would make you stronger?",
                           "",   NoticeActionTypes::ACTION_NO_FUNC,
                           "16"};
        player.send(OpcodeTable::GC_POPUP_NOTICE, write(100, hint).writeInt(HELPER_HINT));
    }
};
const DemoFeature::Listed<NewsFeature> newsFeature;

} // namespace
