/*
 * Plays on while the demo server is slow, refuses files or falls silent, and finds out what stays
 * missing on the screen afterwards. Traveller notes what windows and the city show once the line
 * is good again, and in the end holds these notes against the same places seen after a fresh
 * login. arrive() comes first and compare() last, since compare() judges what the rounds between
 * them have gathered in sights_ and faults_. A second walk fights two battles without getting
 * files for them.
 */
#include "core/ani/FrameAnimation.h"
#include "core/config/ResourcePaths.h"
#include "core/res/ResourceStore.h"
#include "core/ui/core/AlertDialog.h"
#include "core/ui/core/PanelLayer.h"
#include "core/ui/core/SceneBackground.h"
#include "core/ui/core/StageLayers.h"
#include "core/ui/img/LoadImage.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "game/features/notices/NewsBox.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/frame/ControllerRegistry.h"
#include "game/frame/ViewManager.h"
#include "runtime/base/Text.h"

#include <algorithm>
#include <random>
#include <set>

namespace {

constexpr const char* LOST = "The connection to the server was lost.";

// Pictures, animations and texts that can be seen in windows and scenes, and how often; and what is missing anywhere.
// What the HUD shows changes by itself, as numbers do.
using Sight = std::map<std::string, int>;

// Goes down the tree depth first. reads turns on at the panel layer or a scene background and is
// passed by value, so it holds for what lies inside but not for the neighbours. Missing things are
// counted even where it is off, as "no " and their path.
void collect(const Sprite& container, Sight& sight, bool reads = false) {
    reads |= &container == &StageLayers::panel() || dynamic_cast<const SceneBackground*>(&container);
    for (const Ref<DisplayObject>& child : container.children()) {
        if (!child->visible())
            continue;
        const auto count = [&](bool isThere, const std::string& path) {
            if (!isThere)
                ++sight["no " + path];
            else if (reads)
                ++sight[path];
        };
        if (const TextField* field = dynamic_cast<TextField*>(child.get()); field && reads) {
            std::string words = field->text();
            // Without digits "Level 2" and "Level 3" are the same text, while "00:45" shrinks to
            // ":" and is left out as a number. An empty text is left out in the same way.
            std::erase_if(words, [](char letter) { return letter >= '0' && letter <= '9'; });
            const bool isNumber = words.find_first_not_of(" :/%+-") == std::string::npos;
            const bool isChat = words.starts_with("["), isReward = words == "Claim"; // a minute after each login
            if (!isNumber && !isChat && !isReward)
                ++sight["\"" + words + "\""];
        } else if (const LoadImage* image = dynamic_cast<LoadImage*>(child.get()); image && !image->path().empty()) {
            count(image->picture() && image->picture() != ResourceStore::getImgData("delay_1").get(), image->path());
        } else if (const FrameAnimation* figure = dynamic_cast<FrameAnimation*>(child.get())) {
            count(figure->frameBitmap->picture() && !hasPart(figure->resPath(), "/00000.img"), figure->resPath());
        }
        if (const Ref<Sprite> inner = child.as<Sprite>())
            collect(*inner, sight, reads);
    }
}

// The name has to be in the list, for the found entry is used at once; sightOf() therefore keeps
// "city" away from here.
const WindowVisit& windowNamed(const std::string& name) {
    return *std::ranges::find(WindowVisit::all(), name, &WindowVisit::name);
}

// Somebody in a train: the line comes and goes, and he plays on as if it did not.
class Traveller : public Object {
public:
    explicit Traveller(Walker& player) : player_(player) {}

    void arrive() {
        player_.start();
        player_.tap("text_start");
        player_.see("selectchar_create");
        player_.pass(2);
        // Set before the tap, so that the way into the city already meets it; mend() lifts it
        // twelve seconds after the city is seen.
        player_.server.behave("assets/resource", DemoManner::CLOSES);
        player_.tap("text_start_up");
        player_.seeCity();
        player_.pass(12);
        mend();
        player_.pass(30);
        look("city");
        player_.server.happen("guild 2");
    }

    void play() {
        constexpr int STEPS = 12;
        for (int step = 0; step < STEPS; ++step) {
            spoil();
            visit(WindowVisit::all()[below(WindowVisit::all().size())]);
            // Waits from 0 to 2.8 seconds, so a window may be left before its files have come.
            player_.pass(0.2 * double(below(15)));
        }
    }

    // Half a minute later nothing reminds him of it.
    void comeOut() {
        mend();
        player_.pass(30);
        // The window that play() left open is noted without being opened again; those in the loop
        // below are opened anew.
        look(open_ ? open_->name : "city");
        // visit() puts names into visited_, so the loop needs a list of its own. What comes in
        // again meanwhile is cleared afterwards.
        for (const std::string& name : std::exchange(visited_, {})) {
            visit(windowNamed(name));
            player_.pass(2);
            look(name);
        }
        visited_.clear();
        close();
        player_.pass(1);
        look("city");
    }

    // Whatever he was waiting for, he reads that the link is lost, and can come back.
    void loseLink() {
        const std::vector<std::function<void()>> errands = {
            [this] { hunt(); }, [this] { getAccount(); }, [this] { player_.server.happen("battle"); },
            [this] { player_.tap("main_world"); },
            [this] { visit(WindowVisit::all()[below(WindowVisit::all().size())]); }};
        close();
        mend();
        player_.pass(6);
        // Five errands in turn make each come twice in ten rounds. errand_ has already grown when
        // a fault is written, so the first errand is called 1.
        errands[size_t(errand_++) % errands.size()]();
        player_.pass(double(below(3)));
        player_.server.hangUp();
        player_.see(LOST);
        player_.pass(40);
        if (player_.sees(LOST)) {
            player_.tap("OK");
        } else {
            // Noted and not thrown, so that the other rounds still run and compare() reports it
            // with the rest.
            faults_.insert("after errand " + std::to_string(errand_) + " nobody asks any more");
            views().show();
        }
        comeBack();
        // Forgotten without the window's own close, or the next visit() would try to close a
        // window from before the new login.
        open_ = nullptr;
        visited_.clear();
    }

    // All that he has seen must be what another day shows.
    void compare() {
        views().show();
        comeBack();
        std::map<std::string, Sight> right;
        for (const auto& [name, sight] : sights_)
            if (!right.contains(name))
                right[name] = sightOf(name);
        for (const auto& [name, sight] : sights_)
            for (const auto& [what, count] : sight)
                if (what.starts_with("no ") && !right[name].contains(what))
                    faults_.insert(name + " has " + what);
        // Here the counts matter: three of a picture in the fresh look and two in the note is a
        // fault, two and three is not.
        for (const auto& [name, sight] : sights_)
            for (const auto& [what, count] : right[name])
                if (const auto found = sight.find(what); count > (found == sight.end() ? 0 : found->second))
                    faults_.insert(name + " lacks " + what);
        if (!faults_.empty())
            throw std::runtime_error("after a bad line\n  " + join({faults_.begin(), faults_.end()}, "\n  "));
    }

private:
    size_t below(size_t number) { return random_() % number; }

    void spoil() {
        constexpr DemoManner FILES[] = {DemoManner::GOOD, DemoManner::SLOW, DemoManner::CLOSES, DemoManner::SILENT,
                                        DemoManner::REFUSES};
        player_.server.behave("assets/", FILES[below(std::size(FILES))]);
        player_.server.behave("link", below(2) == 0 ? DemoManner::GOOD : DemoManner::SLOW);
    }
    // Has to name each step that arrive(), spoil() and the errands change, or a bad manner would
    // last into the looks that need a good line.
    void mend() {
        for (const char* step : {"assets/", "assets/resource", "link", "register", "1348"})
            player_.server.behave(step, DemoManner::GOOD);
    }

    void comeBack() {
        player_.tap("text_goon");
        player_.seeCity();
        NewsBox::clear(); // it wants every guest to get an account
    }

    void hunt() {
        visit(windowNamed("eudemon"));
        player_.tap("Long trip");
        player_.see("10 beasts");
        player_.pass(0.5);
        player_.server.behave("1348", DemoManner::SILENT);
        player_.tap("eudemon_quickBtn");
    }
    void getAccount() {
        visit(windowNamed("settings"));
        player_.tap("New account");
        player_.fill(1, "yun@example.org");
        player_.fill(2, "plum-tree");
        player_.fill(3, "plum-tree");
        player_.pass(1);
        player_.server.behave("register", DemoManner::SILENT);
        player_.tap("New account");
    }

    void visit(const WindowVisit& window) {
        close();
        if (window.isCalled)
            return;
        window.open(player_);
        open_ = &window;
        visited_.insert(window.name);
    }
    // open_ is emptied before the window closes, so a second call finds no window and only clears
    // the dialogs.
    void close() {
        if (const WindowVisit* window = std::exchange(open_, nullptr))
            window->close(player_);
        AlertDialog::clearAll(); // some say what the player lacks
    }

    // Does not go through look(), which would add to sights_ while compare() is walking through
    // it.
    Sight sightOf(const std::string& name) {
        controllers().practice().resetIdleTimer(); // or the hero would begin to practise while nobody touches him
        close();
        if (name != "city")
            visit(windowNamed(name));
        player_.pass(3);
        Sight sight;
        collect(*Stage::main(), sight);
        return sight;
    }
    void look(const std::string& name) {
        Sight sight;
        collect(*Stage::main(), sight);
        sights_.emplace_back(name, sight);
    }

    Walker& player_;
    // The fixed seed gives the same row of numbers in each run, so a fault can be met again.
    std::mt19937 random_{1};
    const WindowVisit* open_ = nullptr;
    std::set<std::string> visited_;
    std::vector<std::pair<std::string, Sight>> sights_;
    int errand_ = 0;
    std::set<std::string> faults_;
};

const LongWalk badLine("bad-line", [](Walker& player) {
    const Ref<Traveller> traveller = make<Traveller>(player);
    traveller->arrive();
    for (int round = 0; round < 10; ++round) {
        traveller->play();
        traveller->comeOut();
        traveller->loseLink();
    }
    traveller->compare();
});

// A new player's first battles, on a phone that has not fetched their files yet and gets none of them now. He sees who
// fights whom, and how it ends.
const Walk firstBattle("first-battle", [](Walker& player) {
    player.server.deliverSmall(player.package());
    player.enterGame();
    player.pass(5);
    // The silence begins only when the player is in the game, so the way in still gets its files.
    player.server.behave("assets/", DemoManner::SILENT);
    for (const bool skips : {false, true}) {
        player.server.happen("battle");
        player.pass(8);
        player.picture("field");
        if (skips)
            player.tap("battle_txt_btn_skip_up");
        player.see("component_close_btn_light");
        player.pass(4);
        player.picture("won");
        player.leaveBattle();
        player.seeCity();
    }
});

} // namespace
