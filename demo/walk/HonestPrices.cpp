#include "core/Host.h"
#include "core/config/NotificationIds.h"
#include "core/config/SceneTypeIds.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/mvc/NotificationBus.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "demo/server/DemoPlayer.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "game/config/OpcodeTable.h"
#include "game/features/settings/LocalSettingKeys.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Numbers.h"
#include "runtime/base/Text.h"
#include "runtime/display/TextField.h"
#include "runtime/time/Clock.h"

#include <random>

namespace {

using Keys = GamePropertyKeys;
using Ops = OpcodeTable;

// What the player can choose not to be asked about any more. He knows that it costs something then, and need not read
// how much; but two quick taps still mean one.
const std::map<int, const char*> QUESTIONS = {{Ops::CG_BUY_STAMINA, LocalSettingKeys::ADDPHY},
                                              {Ops::CG_QUICK_CD, LocalSettingKeys::UPGRADEARM},
                                              {Ops::CG_REFINE_WEAPON, LocalSettingKeys::SKILLSTONE_QUENCH},
                                              {Ops::CG_BATCH_MERGE_STONE, LocalSettingKeys::SKILL_STONE},
                                              {Ops::CG_EUDEMON_TALENT_UPDATE, LocalSettingKeys::EUDEMON_ITEM_BATCH},
                                              {Ops::CG_EUDEMON_HUNT, LocalSettingKeys::BATCH_YOULI},
                                              {Ops::CG_BLESS, LocalSettingKeys::BLESS_YB},
                                              {Ops::CG_HEARTEN_CAMP, LocalSettingKeys::CAMPBATTLE},
                                              {Ops::CG_BUY_CHALLENGE_COUNT, LocalSettingKeys::ARENAMAPTIMES},
                                              {Ops::CG_DQ_REFRESH, LocalSettingKeys::DAILYQUEST},
                                              {Ops::CG_BLACK_HOUSE_ADD_HP, LocalSettingKeys::BLACKHOUSE_ADDHP},
                                              {Ops::CG_BOSS_HEARTEN, LocalSettingKeys::BOSSINSPIRE},
                                              {Ops::CG_REFRESH_MISTERYSHOP, LocalSettingKeys::MISTERY_FRESH},
                                              {Ops::CG_BUY_MALL_ITEM, LocalSettingKeys::MAKET_BUYITEM},
                                              {Ops::CG_VISIT_TAVERN, LocalSettingKeys::TAVERN_YB}};

// Where the server decides on the way how much is done, and each step has its price on the screen.
bool isDecidedOnTheWay(const DemoServer::Taken& taken, const std::vector<std::string>& texts) {
    return taken.opcode == Ops::CG_AUTO_HUNT || taken.opcode == Ops::CG_EUDEMON_QUICK_HUNT ||
           (taken.opcode == Ops::CG_EUDEMON_HUNT && std::ranges::any_of(texts, [](const std::string& text) {
                return hasPart(text, "Every place has its own price");
            }));
}

// What a finger can reach now, from the top down.
template <class T> void collect(const Sprite& container, std::vector<Ref<T>>& found) {
    for (auto child = container.children().rbegin(); child != container.children().rend(); ++child) {
        if (!(*child)->visible())
            continue;
        if (const Ref<Sprite> inner = child->template as<Sprite>())
            collect(*inner, found);
        if (const Ref<T> wanted = child->template as<T>(); wanted && MouseDispatcher::isInReach(**child))
            found.push_back(wanted);
    }
}

// Somebody who plays quickly and pays for all that he finds. He notes what could be read each time that his finger came
// down, so that whatever the server takes can be held against it.
class Spender {
public:
    Spender(Walker& walker, uint32_t seed) : player_(walker), random_(seed) {}

    void visit(const WindowVisit& window) {
        for (const char* key : LocalSettingKeys::checkBoxArr)
            Host::instance().setCheckOption(key, below(3) > 0);
        const bool isSlow = below(2) == 0;
        fillPurse();
        player_.act([&] { window.open(player_); });
        player_.pass(1);
        player_.server.behave("link", isSlow ? DemoManner::SLOW : DemoManner::GOOD);
        player_.server.behave("link " + std::to_string(Ops::CG_PING), DemoManner::GOOD); // both know what time it is
        for (int touch = 0; touch < TOUCHES; ++touch)
            touchSomething();
        player_.pass(6); // whatever is slow has been answered
        player_.server.behave("link", DemoManner::GOOD);
        audit(window.name + (isSlow ? ", slowly answered" : ""));
        goHome(window);
    }

    std::vector<std::string> faults;

private:
    static constexpr int TOUCHES = 14;

    struct Touch {
        double time;
        int series; // of quick taps on one spot
        std::string target;
        std::vector<std::string> texts; // that could be read
    };

    int below(int number) { return int(random_() % uint32_t(number)); }

    // A question is mostly answered with yes, and a message with the only button that it has.
    void touchSomething() {
        std::vector<Ref<IClickable>> targets;
        collect(*Stage::main(), targets);
        std::vector<Ref<TextField>> texts;
        collect(*Stage::main(), texts);
        const auto answer = std::ranges::find_if(texts, [&](const Ref<TextField>& text) {
            return text->text() == "OK" || text->text() == (below(5) == 0 ? "No" : "Yes");
        });
        if (answer != texts.end())
            tap(**answer);
        else if (!targets.empty())
            tap(*targets[size_t(below(int(targets.size())))].as<DisplayObject>());
        player_.pass(0.1 * below(12));
    }

    void tap(const DisplayObject& target) {
        const Rect bounds = target.bounds();
        const Point place = {bounds.x + bounds.width / 2, bounds.y + bounds.height / 2};
        const int times = below(2) == 0 ? 1 : 2 + below(2); // as quickly as a finger can
        const TextField* words = dynamic_cast<const TextField*>(&target);
        const Sprite* container = dynamic_cast<const Sprite*>(&target);
        std::vector<Ref<TextField>> inside;
        if (container)
            collect(*container, inside);
        ++series_;
        for (int i = 0; i < times; ++i) {
            note(words ? words->text() : inside.empty() ? "a picture" : inside.front()->text());
            player_.tapAt(place);
        }
    }

    void note(const std::string& target) {
        std::vector<Ref<TextField>> fields;
        collect(*Stage::main(), fields);
        Touch touch{Clock::milliseconds(), series_, target, {}};
        for (const Ref<TextField>& field : fields)
            if (!field->text().empty())
                touch.texts.push_back(field->text());
        touches_.push_back(std::move(touch));
    }

    // Whether a text has the amount in it, as "1200", "1,200" or "10k".
    static bool names(const std::string& text, int amount) {
        for (size_t i = 0; i < text.size(); ++i) {
            if (text[i] < '0' || text[i] > '9')
                continue;
            int64_t number = 0;
            for (; i < text.size() && ((text[i] >= '0' && text[i] <= '9') || text[i] == ','); ++i)
                if (text[i] != ',')
                    number = std::min<int64_t>(number * 10 + text[i] - '0', INT32_MAX);
            const bool isShort = i < text.size() && text[i] == 'k';
            if (isShort ? amount / 1000 == number : amount == number)
                return true;
        }
        return false;
    }

    static std::string numbersIn(const std::vector<std::string>& texts) {
        std::vector<std::string> found;
        for (const std::string& text : texts)
            if (text.find_first_of("0123456789") != std::string::npos && text.size() < 300)
                found.push_back(text);
        return join(found, " | ");
    }

    // Holds what was taken for each touch against what could be read then. A batch may name its sum alone.
    void audit(const std::string& where) {
        std::map<int, int> paidIn; // for each request that needs no question, the last series that paid for it
        for (size_t i = 0; i < touches_.size(); ++i) {
            const Touch& touch = touches_[i];
            const double end = i + 1 < touches_.size() ? touches_[i + 1].time : Clock::milliseconds() + 1;
            std::map<std::pair<std::string, int>, int> sums; // by the money and the request
            std::map<std::string, int> all;
            for (const DemoServer::Taken& taken : player_.server.taken) {
                const std::string money = taken.property == Keys::COIN ? "coins" : "gold";
                if ((money == "coins" || taken.property == Keys::YUANBAO || taken.property == Keys::PRIZE_YUANBAO) &&
                    taken.asked >= touch.time && taken.asked < end && !isDecidedOnTheWay(taken, touch.texts)) {
                    sums[{money, taken.opcode}] += taken.amount;
                    all[money] += taken.amount;
                }
            }
            for (const auto& [what, amount] : sums) {
                // While the question is read, a wait gets shorter, incense is found, and slots that were paid for open.
                const int most = what.second == Ops::CG_QUICK_CD    ? 10
                                 : what.second == Ops::CG_BLESS     ? 300
                                 : what.second == Ops::CG_OPEN_SLOT ? 1000
                                                                    : 0;
                const auto isNamed = [&](int sum) {
                    return std::ranges::any_of(touch.texts, [&](const std::string& text) {
                        for (int more = 0; more <= most; ++more)
                            if (names(text, sum + more))
                                return true;
                        return false;
                    });
                };
                const auto question = QUESTIONS.find(what.second);
                const bool isAgreed = question != QUESTIONS.end() && !Host::instance().getCheckOption(question->second);
                if (isAgreed ? std::exchange(paidIn[what.second], touch.series) == touch.series
                             : !isNamed(amount) && !isNamed(all[what.first]))
                    faults.push_back(where + ": " + std::to_string(amount) + " " + what.first + " for request " +
                                     std::to_string(what.second) + ", after a tap on \"" + touch.target +
                                     "\", where one could read " + numbersIn(touch.texts));
            }
        }
        touches_.clear();
        player_.server.taken.clear();
    }

    void fillPurse() {
        PlayerFeature& role = player_.server.player().feature<PlayerFeature>();
        for (const auto& [money, enough] : {std::pair(Keys::YUANBAO, 50'000), {Keys::COIN, 9'000'000}})
            if (role.has(money) < enough)
                role.change(money, enough - role.has(money));
    }

    void goHome(const WindowVisit& window) {
        const auto isHome = [] {
            const SceneBackground* scene = views().stageLayers->currentScene();
            return scene && scene->id == SceneTypeIds::CITY;
        };
        player_.act([&] { window.close(player_); });
        for (int i = 0; i < 20 && !isHome(); ++i) {
            player_.act([] {
                NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE);
                if (SceneBackground* scene = views().stageLayers->currentScene())
                    views().leaveScene(scene);
            });
            player_.pass(1);
        }
        StageLayers::panel().closeAll();
        AlertDialog::clearAll();
        player_.server.taken.clear();
    }

    Walker& player_;
    std::mt19937 random_;
    std::vector<Touch> touches_;
    int series_ = 0;
};

// Whatever the server takes must have stood on the screen, as a price or in a question, when the finger came down: also
// for two quick taps, with slow answers, and where the player does not want to be asked.
const LongWalk honestPrices("honest-prices", [](Walker& player) {
    constexpr int ROUNDS = 2;
    player.enterGame();
    player.server.happen("guild 2");
    player.pass(3);
    player.server.talksNonsense = true;     // he does what no window would let him do twice
    const char* seed = std::getenv("SEED"); // to play another evening
    Spender spender(player, seed ? uint32_t(toInt(seed)) : 5);
    std::vector<WindowVisit> windows = WindowVisit::all();
    std::erase_if(
        windows,
        [](const WindowVisit& window) { // they cost nothing, lead out of the game, or wait for news that open them
            constexpr const char* FREE[] = {"patch", "settings", "privateChat", "webBrowser", "stageInfo", "eudemon"};
            return std::ranges::find(FREE, window.name) != std::end(FREE);
        });
    std::mt19937 random(5);
    for (int round = 0; round < ROUNDS; ++round) {
        std::ranges::shuffle(windows, random);
        for (const WindowVisit& window : windows)
            spender.visit(window);
    }
    if (!spender.faults.empty())
        throw std::runtime_error("nobody has read of\n    " + join(spender.faults, "\n    "));
});

} // namespace
