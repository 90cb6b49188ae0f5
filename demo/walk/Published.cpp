/*
 * Takes pictures of many windows under strain, in two walks that share look(). One walk makes
 * names and numbers long through growRich(), which changes the demo server's data and logs in
 * again. The other leaves the data alone and lengthens the client's own texts through
 * speakAtLength(). Both do so before look() opens the first window, and a walk fails only when a
 * step of it does, not because a picture is ugly.
 */
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "demo/server/DemoNeighbours.h"
#include "demo/server/DemoPlayer.h"
#include "demo/server/GeneralsFeature.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "runtime/base/Text.h"

#include <algorithm>

// What the windows look like after a year: names of 28 letters, numbers of six and seven digits, and another language,
// whose texts are half as long again. Nobody checks the pictures but whoever looks at them.

namespace {

using Keys = GamePropertyKeys;

constexpr size_t LONGEST = 28; // letters of a name

std::string lengthen(const std::string& name) {
    // The addition has 28 letters itself, so even an empty name comes out at full length. "Ma
    // Chao" becomes "Ma Chao of the Longest River", and longer names are cut.
    return (name + " of the Longest River of All").substr(0, LONGEST);
}

void growRich(Walker& player) {
    for (DemoGeneral& general : GeneralsFeature::all())
        general.name = lengthen(general.name);
    DemoPlayer& role = player.server.player();
    role.account->role = lengthen(role.account->role);
    // Seven digits each, for whatever shows an amount.
    for (const int key : {Keys::COIN,
                          Keys::YUANBAO,
                          Keys::BATTLE_FORCE,
                          Keys::PRESTIGE,
                          Keys::YUELI,
                          Keys::STONE,
                          Keys::REFINE_STONE,
                          Keys::FATESLOT_DEBRIS,
                          Keys::SHENBINGDEBRIS,
                          Keys::JEWEL_SLOT_STONE,
                          Keys::GREENSTONEDEBRIS,
                          Keys::BLUESTONEDEBRIS,
                          Keys::PURPLESTONEDEBRIS,
                          Keys::EUDEMON_GREEN_SPRIT,
                          Keys::EUDEMON_BLUD_SPRIT,
                          Keys::EUDEMON_PURPLE_SPRIT,
                          Keys::INTEGRATION,
                          Keys::GENERAL_SOUL,
                          Keys::ROLEBASE_XIUWEI,
                          Keys::VIP_EXP})
        role.feature<PlayerFeature>().has(key) = 8'765'432;
    // Stays above the VIP_EXP set before, so that the progress is long in digits but not yet
    // complete.
    role.feature<PlayerFeature>().has(Keys::VIP_LEVELUP_EXP) = 10'000'000;
    // The values above were written straight into the server's data, and the new login brings them
    // to the client.
    player.loseLink();
    player.seeCity();
    for (DemoNeighbour& neighbour : DemoNeighbour::all()) // the features of the new link know them by their own names
        neighbour.name = lengthen(neighbour.name);
}

// Text, and its first half once more.
std::string half(const std::string& text) {
    // The repeated part stops before the first sign of markup, escape or placeholder, so none of
    // these is doubled or cut in two. Without such a sign find_first_of gives npos, and half the
    // length counts.
    const std::string more = text.substr(0, std::min(text.size() / 2, text.find_first_of("{}<>&\\")));
    // For "Gold: " the end is 5 and the repeated part "Gol", which gives "Gold: Gol " with its
    // last space kept. A text of spaces alone gives 0, since npos + 1 wraps around.
    const size_t end = text.find_last_not_of(' ') + 1; // what follows it keeps its distance
    // Repeated parts of one or two letters are dropped, so texts of up to five letters, such as
    // "Yes", stay as they are.
    return more.size() > 2 ? text.substr(0, end) + " " + more + text.substr(end) : text;
}

void speakAtLength() {
    std::string texts = "<texts>";
    // The attribute is escaped again because the result is parsed anew, while the inner markup
    // goes in as it is. The old texts are read to the end before the new ones replace them.
    for (const Xml& text : ResourceStore::langRes.children())
        texts += "<" + text.name() + " text=\"" + escapeMarkup(half(text.attribute("text"))) + "\">" +
                 half(text.markup()) + "</" + text.name() + ">";
    ResourceStore::langRes = Xml::parse(texts + "</texts>");
}

void look(Walker& player) {
    const auto window = [](const char* name) {
        // The result is dereferenced without a check, so each name used below has to be in
        // WindowVisit::all().
        return *std::ranges::find(WindowVisit::all(), name, &WindowVisit::name);
    };
    for (const char* name : {"role",           "upgrade",    "deploy",      "talentResearch", "fateSlot", "draug",
                             "sixArts",        "eudemonMap", "tavernVisit", "beautyAppoint",  "friends",  "arena",
                             "landlords",      "bless",      "godDartMap",  "market",         "recharge", "dailyQuest",
                             "weaponFallDown", "skillStone", "kits",        "settings"}) {
        window(name).open(player);
        player.pass(1.5);
        player.picture(name);
        window(name).close(player);
        player.pass(0.5);
        AlertDialog::clearAll(); // some say what the player lacks
    }

    // These are filled by answers to the tap that opens them.
    struct Road {
        // One or two taps: the first opens a feature or an activity, the second is made inside it.
        // The windows stand in the order in which they open.
        std::vector<const char*> taps, windows;
    };
    for (const Road& road :
         {Road{{"main_zhanlibtn"}, {"battlePowerGuide"}}, Road{{"toolbar_guild"}, {"guild"}},
          Road{{"toolbar_guild", "All guilds"}, {"guild", "guildList"}},
          Road{{"toolbar_char", "role_secret"}, {"role", "mysteryShop"}}, Road{{"top_guild"}, {"guildFunction"}},
          Road{{"top_tavern", "tavern_bottomBtn1"}, {"tavernVisit", "tavern"}}, Road{{"top_convoy"}, {"convoy"}},
          Road{{"top_arena", "arena_rankBtn"}, {"arena", "arenaPlayerList"}},
          Road{{"top_eudemon", "Go hunting"}, {"eudemonMap", "eudemon"}}}) {
        const std::string first = road.taps.front();
        // The prefix alone decides which way is taken, so "main_zhanlibtn" goes through
        // openFeature() like the names of the toolbar.
        first.starts_with("top_") ? player.openActivity(first) : player.openFeature(first);
        player.pass(1.5);
        if (road.taps.size() > 1) {
            player.tap(road.taps.back());
            player.pass(1.5);
        }
        // The last window lies on top and gives the picture its name: "All guilds" leads to the
        // picture "guildList".
        player.picture(road.windows.back());
        // Closed from the top down, for example "guildList" before the "guild" that it was opened
        // from.
        for (auto name = road.windows.rbegin(); name != road.windows.rend(); ++name)
            window(*name).close(player);
        player.pass(1);
    }
    // This one is opened by an event of the server and is not closed again, so it comes last.
    player.server.happen("levy");
    player.pass(1.5);
    player.picture("tax");
}

const Walk published("published", [](Walker& player) {
    player.enterGame();
    player.server.happen("guild 2");
    // Ends in the city after the new login, which is where the next picture is taken.
    growRich(player);
    player.picture("city");
    look(player);
});

const Walk translated("published-translated", [](Walker& player) {
    player.enterGame();
    player.server.happen("guild 2");
    // Comes after the login, so the way into the game still runs with the usual texts.
    speakAtLength();
    look(player);
});

} // namespace
