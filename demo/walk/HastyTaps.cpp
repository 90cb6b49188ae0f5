#include "core/interactive/MouseDispatcher.h"
#include "core/ui/core/Button.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "demo/server/DemoPlayer.h"
#include "demo/walk/Copy.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/display/Bitmap.h"
#include "runtime/display/TextField.h"
#include "runtime/time/Clock.h"

#include <cmath>
#include <deque>
#include <filesystem>
#include <nlohmann/json.hpp>
#include <set>

namespace {

using Json = nlohmann::json;
using Ops = OpcodeTable;

// What a player does again and again on purpose, as quickly as he can.
const std::set<int> REPEATED = {
    Ops::CG_HUNT_FATE,             // each tap on a master finds one more fate
    Ops::CG_HEARTEN_CAMP,          // speeches are made one after the other,
    Ops::CG_BOSS_HEARTEN,          // here too
    Ops::CG_SIX_ARTS_UPGRADE,      // studied
    Ops::CG_EUDEMON_TALENT_UPDATE, // and read book by book
    Ops::CG_SHENBING_ENHANCE,      // and made better piece by piece
    Ops::CG_CHECK_FEATURE,
    Ops::CG_CHECK_ALL, // a tick comes and goes
};
// The answer may be what can be seen already, or nothing: some windows open here without what belongs to them.
const std::set<int> SHOWS_NOTHING = {
    Ops::CG_GET_SCENE_PLAYERS,
    Ops::CG_LANDOWNER_PLAYER_LIST,
    Ops::CG_GETALL_FATESLOT,
    Ops::CG_SELLALL_FATESLOT,
    Ops::CG_ENTER_CAMP,
    Ops::CG_OIL_EQUIP,
    Ops::CG_EUDEMON_TALENT_UPDATE,
};
const std::set<int> ASKED_BY_ITSELF = {Ops::CG_PING, Ops::CG_ITEM_TEMPLATES};

Tried tried; // by all shares of this walk

// ---- What can be tapped

struct Target {
    Point at;
    Rect bounds;
    std::string place; // the window, scene or bar; for a question with its words
    std::string type, words, pictures;
    bool isButton = false;

    std::string kind() const {
        std::string kind = place + "/" + type + "/" + words; // whatever is counted there
        std::erase_if(kind, [](char letter) { return letter >= '0' && letter <= '9'; });
        return kind + "/" + (words.empty() && pictures.empty() ? spot(8) : pictures);
    }
    std::string name() const { return "\"" + trim(words + pictures) + "\" at " + spot(1); }
    std::string spot(double grain) const {
        return numberText(std::round(at.x / grain)) + "," + numberText(std::round(at.y / grain));
    }
};

// What can be read in it, and the files of its pictures.
void describe(const DisplayObject& object, std::string& words, std::string& pictures) {
    constexpr size_t ENOUGH = 100;
    if (words.size() + pictures.size() > ENOUGH || !object.visible())
        return;
    if (const TextField* field = dynamic_cast<const TextField*>(&object); field && !field->text().empty())
        words += field->text() + " ";
    if (const LoadImage* image = dynamic_cast<const LoadImage*>(&object); image && !image->path().empty())
        pictures += std::filesystem::path(image->path()).stem().string() + " ";
    if (const Sprite* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            describe(*child, words, pictures);
}

// From the top down.
void collect(const Sprite& container, std::vector<Target>& found) {
    for (auto child = container.children().rbegin(); child != container.children().rend(); ++child) {
        if (!(*child)->visible())
            continue;
        if (const Ref<Sprite> inner = child->as<Sprite>())
            collect(*inner, found);
        const bool takesTaps = child->as<IClickable>() || child->as<IPressable>() || child->as<IDoubleClickable>();
        if (!takesTaps || !MouseDispatcher::isInReach(**child))
            continue;
        Target target;
        target.bounds = (*child)->bounds();
        target.at = {target.bounds.x + target.bounds.width / 2, target.bounds.y + target.bounds.height / 2};
        DisplayObject& place = *StageLayers::placeOf(**child);
        target.place = typeid(place).name();
        if (place.parent() == &StageLayers::prompt())
            describe(place, target.place, target.place);
        const DisplayObject& object = **child;
        target.type = typeid(object).name();
        describe(object, target.words, target.pictures);
        target.isButton = bool(child->as<Button>());
        found.push_back(target);
    }
}

std::vector<Target> targets() {
    std::vector<Target> found;
    collect(*Stage::main(), found);
    return found;
}

// A screen differs from another one by what can be done there.
std::string screenOf(const std::vector<Target>& targets) {
    std::set<std::string> kinds;
    for (const Target& target : targets)
        kinds.insert(target.isButton ? target.kind() : target.place + "/" + target.type);
    return join({kinds.begin(), kinds.end()}, "\n");
}

// Another number for another picture.
size_t lookOf(const DisplayObject& object) {
    const Point place = object.toStage({});
    size_t look = std::hash<double>()(place.x + 1e4 * place.y + 1e8 * object.alpha());
    const auto add = [&look](size_t part) { look = look * 31 + part; };
    if (const TextField* field = dynamic_cast<const TextField*>(&object))
        add(std::hash<std::string>()(field->text()));
    if (const Bitmap* bitmap = dynamic_cast<const Bitmap*>(&object))
        add(std::hash<const void*>()(bitmap->picture()));
    if (const Sprite* container = dynamic_cast<const Sprite*>(&object))
        for (const Ref<DisplayObject>& child : container->children())
            if (child->visible())
                add(lookOf(*child));
    return look;
}

// Whether a double tap has a meaning of its own there. The player is told so.
bool wantsDoubleTap(Point at) {
    const std::vector<Ref<DisplayObject>> hits = Stage::main()->objectsAt(at);
    for (const DisplayObject* object = hits.empty() ? nullptr : hits.back().get(); object && object->parent();
         object = object->parent())
        if (object->takesDoubleTap())
            return true;
    return false;
}

// ---- The taps

using Taps = std::vector<double>;             // for each, how many seconds the finger rests before it
const Taps NEVER, ONCE{0}, HASTY{0, 0, 0.15}; // the first two of three are a double tap, and the last one is slower
constexpr double TAP = 0.15;                  // seconds that one takes

// Taps on everything once and hastily, each time from the same moment, and goes on to wherever one tap leads.
class Explorer {
public:
    explicit Explorer(Walker& walker) : player_(walker) {
        for (const Target& target : targets())
            hud_.insert(target.place);
    }

    void explore(const WindowVisit& window) {
        std::deque<Way> ways{{}};
        for (int screens = 0; !ways.empty() && screens < MOST_SCREENS; ways.pop_front(), ++screens) {
            Json found;
            try {
                found = inCopy([&] { return tryAll(window, ways.front()); });
            } catch (const std::exception& error) {
                faults.push_back(window.name + ", after " + std::to_string(ways.front().size()) +
                                 " taps: " + error.what());
                continue;
            }
            for (const Json& fault : found["faults"])
                faults.push_back(window.name + ", " + fault.get<std::string>());
            for (const Json& next : found["next"])
                if (ways.front().size() < MOST_TAPS && tried.isNew(next["screen"])) {
                    ways.push_back(ways.front());
                    ways.back().push_back({next["x"], next["y"]});
                }
        }
    }

    std::vector<std::string> faults;

private:
    using Way = std::vector<Point>; // the taps that lead to a screen
    static constexpr size_t MOST_TAPS = 4;
    static constexpr int MOST_SCREENS = 30;     // that begin in one window
    static constexpr size_t MOST_OF_A_KIND = 3; // of the rows and cells of one screen
    static constexpr double AFTERWARDS = 1.2;   // seconds, for the answer

    Json tryAll(const WindowVisit& window, const Way& way) {
        player_.act([&] { window.open(player_); });
        player_.pass(1.5);
        for (const Point tap : way) {
            player_.tapAt(tap);
            player_.pass(1.5);
        }
        const std::vector<Target> all = targets();
        const std::string screen = screenOf(all);
        tried.isNew(screen);
        std::set<std::string> kinds;
        std::deque<Target> open;
        std::map<std::string, size_t> ofType;
        for (const Target& target : all) {
            kinds.insert(target.kind());
            if ((window.name == "city" || !hud_.contains(target.place)) &&
                (target.isButton || ++ofType[target.place + target.type] <= MOST_OF_A_KIND))
                open.push_back(target);
        }
        std::set<std::string> spots;
        Json faults = Json::array(), next = Json::array();
        const Json idle = inCopy([&] { return tap({}, NEVER, kinds); });
        for (; !open.empty(); open.pop_front()) {
            const Target& target = open.front();
            if (spots.contains(target.spot(8)) || !tried.isNew(target.kind()))
                continue;
            spots.insert(target.spot(8));
            const std::string where = "after " + std::to_string(way.size()) + " taps on " + target.name();
            Json once;
            try {
                once = inCopy([&] { return tap(target, ONCE, kinds); });
                const bool isSeen = once["look"] != idle["look"];
                if (!isSeen && !once["requests"].empty() &&
                    !SHOWS_NOTHING.contains(toInt(once["requests"].begin().key())))
                    faults.push_back(where + ": nobody sees the answer to " + once["requests"].dump());
                if ((isSeen || !once["requests"].empty()) && !wantsDoubleTap(target.at))
                    if (const std::string taken = compare(once, inCopy([&] { return tap(target, HASTY, kinds); }));
                        !taken.empty())
                        faults.push_back(where + ": three taps take " + taken);
            } catch (const std::exception& error) {
                faults.push_back(where + ": " + error.what());
                continue;
            }
            if (once["screen"] != screen)
                next.push_back({{"x", target.at.x}, {"y", target.at.y}, {"screen", once["screen"]}});
            for (const Json& spot : once["underneath"]) {
                Target further = target;
                further.at = {spot["x"], spot["y"]};
                further.bounds = {}; // and no further
                further.words += " where this comes: " + spot["name"].get<std::string>();
                open.push_back(further);
            }
        }
        return {{"faults", faults}, {"next", next}};
    }

    // What the server has heard, what the player owns then, and for a single tap, what has come under his finger.
    Json tap(const Target& target, const Taps& taps, const std::set<std::string>& before) {
        const size_t said = player_.server.talk.size();
        const double end = Clock::milliseconds() + AFTERWARDS * 1000;
        for (const double rest : taps) {
            player_.pass(rest);
            player_.tapAt(target.at);
        }
        Json result = {{"underneath", Json::array()}};
        if (taps.size() == 1) {
            player_.pass(TAP);
            for (const Target& there : targets())
                if (target.bounds.contains(there.at) && !before.contains(there.kind()))
                    result["underneath"].push_back({{"x", there.at.x}, {"y", there.at.y}, {"name", there.name()}});
        }
        player_.pass((end - Clock::milliseconds()) / 1000);
        if (taps.size() <= 1) {
            result["screen"] = screenOf(targets());
            result["look"] = lookOf(*Stage::main());
        }
        std::map<std::string, int> requests;
        for (size_t i = said; i < player_.server.talk.size(); ++i)
            if (const int opcode = player_.server.talk[i].opcode; opcode < Ops::GC_LOGIN_ALERT)
                ++requests[std::to_string(opcode)];
        result["requests"] = requests;
        result["owns"] = possessions();
        return result;
    }

    std::map<std::string, int> possessions() const {
        const DemoAccount& account = *player_.server.player().account;
        std::map<std::string, int> owns = account.numbers; // money, tries, spirits, whatever a feature counts
        owns.erase("property " + std::to_string(GamePropertyKeys::BATTLE_FORCE)); // comes and goes with a sword
        owns.erase("mustered force");
        for (const auto& [bag, slots] : account.items.all)
            for (const auto& [slot, item] : slots)
                owns["item " + std::to_string(item.kind)] += item.amount;
        for (const auto& [bag, slots] : account.fates.all)
            for (const auto& [slot, fate] : slots)
                ++owns["fate " + std::to_string(fate.kind)];
        return owns;
    }

    // What hasty taps have cost him beyond the single one. Nothing where they have only asked for what is repeated.
    static std::string compare(const Json& once, const Json& often) {
        std::vector<std::string> requests, lost;
        for (const auto& [opcode, count] : often["requests"].items())
            if (count > once["requests"].value(opcode, 0) && !REPEATED.contains(toInt(opcode)) &&
                !ASKED_BY_ITSELF.contains(toInt(opcode)))
                requests.push_back(opcode);
        for (const auto& [name, left] : once["owns"].items())
            if (const int now = often["owns"].value(name, 0); now < left)
                lost.push_back(std::to_string(left.get<int>() - now) + " of " + name);
        return requests.empty() || lost.empty() ? "" : join(lost, ", ") + " for request " + join(requests, ", ");
    }

    Walker& player_;
    std::set<std::string> hud_; // its parts, which stand beside most windows
};

// Whoever taps twice or three times in a hurry has meant one tap, and pays for one. The shares run at a time, and each
// takes the next window that nobody has taken. WINDOW=tavernVisit tries only that one.
void tapHastily(Walker& player) {
    player.enterGame();
    player.server.happen("guild 2");
    player.pass(3);
    player.server.talksNonsense = true; // some windows open here without what belongs to them
    std::vector<WindowVisit> windows = WindowVisit::all();
    std::erase_if(windows, [](const WindowVisit& window) { // they are for a stage and a friend, and have none here
        return window.name == "stageInfo" || window.name == "privateChat";
    });
    windows.insert(windows.end(), WindowVisit::journeys().begin(), WindowVisit::journeys().end());
    windows.push_back({"city", [](Walker&) {}, [](Walker&) {}});
    Explorer explorer(player);
    const char* only = std::getenv("WINDOW");
    for (const WindowVisit& window : windows)
        if (only ? window.name == only : tried.isNew("window " + window.name))
            explorer.explore(window);
    if (!explorer.faults.empty())
        throw std::runtime_error("what a tap does\n    " + join(explorer.faults, "\n    "));
}

const LongWalk hastyTaps[] = {{"hasty-taps-1", tapHastily},
                              {"hasty-taps-2", tapHastily},
                              {"hasty-taps-3", tapHastily},
                              {"hasty-taps-4", tapHastily}};

} // namespace
