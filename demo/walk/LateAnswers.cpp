#include "demo/walk/LateAnswers.h"

#include "core/config/SceneTypeIds.h"
#include "core/interactive/MouseDispatcher.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/BasePanel.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/PromptPopup.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/core/WaitingMask.h"
#include "demo/walk/Copy.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"
#include "game/features/chat/MainChatBox.h"
#include "game/features/eudemon/EudemonMapView.h"
#include "game/features/fates/FateHuntMapView.h"
#include "game/features/guild/GuildController.h"
#include "game/features/hud/MainHudView.h"
#include "game/features/player/PlayerMoneyBar.h"
#include "game/features/role/RolePanel.h"
#include "game/features/settings/SettingsPanel.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "game/widgets/PriceQuestion.h"
#include "runtime/base/Text.h"
#include "runtime/sound/Video.h"
#include "runtime/time/Clock.h"

#include <algorithm>
#include <cxxabi.h>
#include <set>
#include <typeinfo>

namespace {

constexpr double LONG = 12; // seconds: all has been answered, also what was asked last
constexpr const char* LINE = "Wait for me, I only";
constexpr double FIRST = 4.9; // nothing has been answered yet

// These are paid for without an Offer: each tap is meant, or a window of their own names the sum.
const std::set<int> WITHOUT_OFFER = {OpcodeTable::CG_HUNT_FATE,        OpcodeTable::CG_EUDEMON_QUICK_HUNT,
                                     OpcodeTable::CG_MOVE_ITEM,        OpcodeTable::CG_SINGLE_BUY,
                                     OpcodeTable::CG_DQ_SELECT_DEBRIS, OpcodeTable::CG_CONFIRM_DIALOG};

Tried tried;

bool isBattle(const std::string& place) {
    return place.starts_with("scene " + std::to_string(SceneTypeIds::BATTLE) + " ");
}

template <class Visit> void visitAll(const Sprite& container, const Visit& visit) {
    for (const Ref<DisplayObject>& child : container.children()) {
        if (!child->visible())
            continue;
        visit(child);
        if (const Ref<Sprite> inner = child.template as<Sprite>())
            visitAll(*inner, visit);
    }
}

std::string kindOf(const DisplayObject& object) {
    int status = 0;
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(object).name(), nullptr, nullptr, &status), &std::free);
    return name.get();
}

int sceneId() {
    const SceneBackground* scene = views().stageLayers->currentScene();
    return scene ? scene->id : 0;
}

std::string openWindows() {
    std::vector<std::string> open;
    visitAll(*Stage::main(), [&](const Ref<DisplayObject>& object) {
        if (object.as<BasePanel>() || object.as<PromptPopup>() || object.as<WaitingMask>())
            open.push_back(kindOf(*object));
    });
    return join(open, ", ");
}

// A film is played by threads of its own, and a copy of the process has none.
bool playsFilm() {
    bool plays = false;
    visitAll(*Stage::main(), [&](const Ref<DisplayObject>& object) { plays |= bool(object.as<Video>()); });
    return plays;
}

// What a tap there is for. Another word makes another target, another number does not.
std::string targetAt(Point place) {
    std::string target;
    for (const Ref<DisplayObject>& object : Stage::main()->objectsAt(place)) {
        target += kindOf(*object);
        if (const Ref<TextField> field = object.as<TextField>())
            target += field->text();
    }
    std::erase_if(target, [](char letter) { return letter >= '0' && letter <= '9'; });
    return target;
}

// All that can be read in the window or scene there.
std::string wordsAt(Point place) {
    std::string words;
    const std::vector<Ref<DisplayObject>> hits = Stage::main()->objectsAt(place);
    const Ref<DisplayObject> around = hits.empty() ? nullptr : StageLayers::placeOf(*hits.back());
    if (const Sprite* container = dynamic_cast<Sprite*>(around.get()))
        visitAll(*container, [&](const Ref<DisplayObject>& object) {
            if (const Ref<TextField> field = object.as<TextField>())
                words += field->text();
        });
    return words;
}

std::string whatIsOpen() {
    return "scene " + std::to_string(sceneId()) + " " + openWindows();
}

// Other purchases, made before a tap and after its answer. Each price that the server takes answers the oldest purchase
// that is to cost money, so one can tell how many of those the tap has made.
class OtherPurchases {
public:
    OtherPurchases() {
        finish(0);
        for (int i = 1; i <= BEFORE; ++i)
            PriceQuestion::pay(purchase(i));
    }

    std::string faultOf(bool hasTakenMoney) const {
        int open = 0; // of those that came before the tap
        for (int i = 1; i <= BEFORE; ++i)
            open += PriceQuestion::isUnderWay(purchase(i));
        const int claims = finish(BEFORE + 1) - 1 - open;
        if (claims > BEFORE - open)
            return "takes no money, and its Offer says that it does: the next purchase has to wait";
        return hasTakenMoney && claims == 0 ? "takes money, and its Offer says that it does not" : "";
    }

private:
    static constexpr int BEFORE = 20; // more than one tap can buy

    static Offer purchase(int number) {
        return {.pay = [] {}, .subject = {number}, .isRepeated = true};
    }
    // Makes a further one, and gives how many prices it takes until that is answered, too.
    static int finish(int number) {
        int prices = 0;
        for (PriceQuestion::pay(purchase(number)); PriceQuestion::isUnderWay(purchase(number)); ++prices)
            PriceQuestion::onAnswer();
        return prices;
    }
};

} // namespace

LateAnswers::LateAnswers(Walker& player) : player_(player) {
    player.beforeTap = {this, &LateAnswers::onTap};
}

void LateAnswers::onTap(Point place) {
    if (!views().isEnterGame() || playsFilm() || std::exchange(isTrying_, true))
        return;
    const std::string before = whatIsOpen(), target = targetAt(place);
    const bool isNewTarget = tried.isNew(before + target);
    if (tried.isNew(target + wordsAt(place)) || isNewTarget) {
        const nlohmann::json tap = inCopy([&]() -> nlohmann::json {
            player_.server.talk.clear();
            player_.server.taken.clear();
            const OtherPurchases others;
            player_.tapAt(place);
            player_.pass(0.1);
            return {asked(), others.faultOf(takesMoney())};
        });
        const std::string requests = tap[0], fault = tap[1];
        if (!fault.empty())
            faults.push_back("request " + requests + " " + fault);
        // An answer may open something else where the player has asked for it in another way.
        const bool isNew = isNewTarget && !requests.empty() && tried.isNew(before + requests);
        if (isNew && tried.isNew("first" + requests))
            tryOut({place, before, requests}, {"a window", "a scene", "a line", "a wait", "nothing"});
        else if (isNew && tried.isNew("second" + requests))
            tryOut({place, before, requests}, {"a window", "nothing"});
    }
    isTrying_ = false;
}

std::string LateAnswers::asked() const {
    std::set<std::string> requests;
    for (const DemoServer::Said& said : player_.server.talk)
        if (said.opcode < OpcodeTable::GC_LOGIN_ALERT && said.opcode != OpcodeTable::CG_PING)
            requests.insert(std::to_string(said.opcode));
    return join({requests.begin(), requests.end()}, " ");
}

bool LateAnswers::takesMoney() const {
    using Keys = GamePropertyKeys;
    return std::ranges::any_of(player_.server.taken, [](const DemoServer::Taken& taken) {
        const bool isMoney =
            taken.property == Keys::COIN || taken.property == Keys::YUANBAO || taken.property == Keys::PRIZE_YUANBAO;
        return isMoney && !WITHOUT_OFFER.contains(taken.opcode);
    });
}

void LateAnswers::tryOut(const Tap& tap, const std::vector<std::string>& places) {
    const std::string what = "from " + tap.before + ", request " + tap.requests + ": ";
    for (const std::string& where : places) {
        const std::string found = elsewhere(tap, where, true);
        if (!found.empty() && found != elsewhere(tap, where, false))
            faults.push_back(what + where + " becomes " + found);
    }
    for (const double seconds : {LONG, 4 * LONG}) { // one answer may lead to the next request
        const std::string soon = waiting(tap, seconds, false), late = waiting(tap, seconds, true);
        if (soon == late || isBattle(late))
            return;
        if (seconds > LONG)
            faults.push_back(what + "who waits gets " + late + " in place of " + soon);
    }
}

std::string LateAnswers::waiting(const Tap& tap, double seconds, bool isSlow) {
    return inCopy([&] {
        if (isSlow)
            slowDown();
        player_.tapAt(tap.place);
        player_.pass(seconds);
        return whatIsOpen();
    });
}

// Where he is in the end; nothing when no answer has changed that, or when he could not leave.
std::string LateAnswers::elsewhere(const Tap& tap, const std::string& where, bool isAnswered) {
    return inCopy([&]() -> std::string {
        const double begin = Clock::milliseconds();
        const auto passUntil = [&](double seconds) { player_.pass(seconds - (Clock::milliseconds() - begin) / 1000); };
        player_.server.talk.clear();
        player_.server.behave("link", DemoManner::SILENT);
        if (isAnswered)
            slowDown();
        player_.tapAt(tap.place);
        player_.pass(0.5);
        slowDown();
        if (where == "nothing" && openWindows().empty())
            return "";                         // there is nothing to close, so he still waits
        const bool isHud = where != "a scene"; // which not all scenes show
        if (!closeAll() || (where == "a line" && sceneId() != SceneTypeIds::CITY) ||
            (isHud && !MouseDispatcher::isInReach(views().mainHud().moneyBar())))
            return "";
        goOn(where, tap.before);
        const auto look = [&]() -> std::string {
            AlertDialog::clearAll(); // what the server has to say hides the line, but leaves it
            return where != "a line" ? whatIsOpen() : player_.sees(LINE) ? LINE : "nothing";
        };
        passUntil(FIRST);
        const int scene = sceneId();
        const std::string before = look();
        passUntil(LONG);
        // The server has let him in, and others see him there: a battle, for one. Or it has news of a feature, which
        // close all windows on purpose.
        if ((sceneId() != scene && sceneId() != SceneTypeIds::WORLDMAP) || hasSaid(OpcodeTable::GC_FUNCTION_OPEN))
            return "";
        const std::string found = look();
        return found == before ? "" : found + " ";
    });
}

bool LateAnswers::hasSaid(int message) const {
    return std::ranges::find(player_.server.talk, message, &DemoServer::Said::opcode) != player_.server.talk.end();
}

void LateAnswers::slowDown() const {
    player_.server.behave("link", DemoManner::SLOW);
    player_.server.behave("link " + std::to_string(OpcodeTable::CG_PING), DemoManner::GOOD);
}

// False when he has to wait.
bool LateAnswers::closeAll() {
    const SceneBackground* scene = views().stageLayers->currentScene();
    if (!scene || hasPart(openWindows(), "WaitingMask") || scene->layerType == SceneTypeIds::TOP)
        return false;
    player_.act([] {
        AlertDialog::clearAll();
        StageLayers::panel().closeAll();
        const auto shown = StageLayers::prompt().children(); // a copy, since popups leave
        for (const Ref<DisplayObject>& object : shown)
            if (const Ref<PromptPopup> popup = object.as<PromptPopup>())
                popup->hide();
        Stage::main()->setFocus(nullptr);
    });
    return openWindows().empty();
}

// Never to where he has come from.
void LateAnswers::goOn(const std::string& where, const std::string& before) {
    player_.act([&] {
        if (where == "a window" && hasPart(before, "RoleBagWindow"))
            views().settings().show();
        else if (where == "a window")
            views().role().show();
        else if (where == "a scene" && hasPart(before, "scene " + std::to_string(SceneTypeIds::FATESLOT)))
            views().eudemonMap().show();
        else if (where == "a scene")
            views().fateHunt().show();
        else if (where == "a wait")
            controllers().guild().openGuild();
        else if (where == "a line")
            views().mainHud().chatBox().togglePanel();
    });
    if (where != "a line")
        return;
    player_.pass(0.5);
    if (!player_.sees("Say something"))
        player_.act([] { views().mainHud().chatBox().togglePanel(); }); // it was open
    player_.fill("Say something", LINE);
}
