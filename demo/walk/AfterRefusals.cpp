/*
 * Checks that the client recovers after the server has refused its requests or left them without
 * an answer. Two walks go through the windows three times: while the server misbehaves, on the
 * same link once it is good again, and after a new link. What the last round shows is the measure
 * for the second. The third walk has single requests refused and then repeats the tap. A manner
 * set with behave is set back to GOOD before the part that has to succeed.
 */
#include "core/ui/core/AlertDialog.h"
#include "demo/walk/Sight.h"
#include "demo/walk/Walk.h"
#include "demo/walk/Windows.h"
#include "game/config/OpcodeTable.h"
#include "game/features/practice/IdlePracticeController.h"
#include "game/frame/ControllerRegistry.h"
#include "runtime/base/Text.h"

namespace {

// ---- Windows

std::map<std::string, Sight> visitWindows(Walker& player, double seconds) {
    // What is seen in each window, by its name, after it has had the given seconds to fill.
    std::map<std::string, Sight> sights;
    for (const WindowVisit& window : WindowVisit::all()) {
        // Left out in each round alike, so comeAgain finds the same names in all of them.
        if (window.isCalled)
            continue;
        controllers().practice().resetIdleTimer(); // or the hero would begin to practise
        window.open(player);
        player.pass(seconds);
        sights[window.name] = lookAround();
        window.close(player);
        // A refusal may leave an alert behind, which would lie over the next window.
        AlertDialog::clearAll();
        player.pass(0.3);
    }
    return sights;
}

// When the player opens a window for the first time, the server has nothing to say. A little later it shows all that it
// shows on a good day.
void comeAgain(Walker& player, DemoManner firstManner) {
    player.enterGame();
    player.server.happen("guild 2");
    player.pass(3);
    // The ping gets a good manner of its own, apart from the bare "link " that misbehaves below.
    player.server.behave("link " + std::to_string(OpcodeTable::CG_PING), DemoManner::GOOD);
    player.server.behave("link ", firstManner);
    // Nobody looks at this round's sights. It is there so that each window meets the misbehaviour
    // once.
    visitWindows(player, 1);
    player.server.behave("link ", DemoManner::GOOD);
    player.pass(6);
    const std::map<std::string, Sight> again = visitWindows(player, 3);
    // With a new link the client enters the game afresh, so the next round shows what the windows
    // hold when nothing has gone wrong before.
    player.loseLink();
    player.seeCity();
    player.pass(5);
    // Gathered over all windows, so that one run names everything that is lacking.
    std::vector<std::string> faults;
    for (const auto& [name, sight] : visitWindows(player, 3))
        for (const std::string& what : lackingIn(again.at(name), sight))
            faults.push_back(name + " lacks " + what);
    if (!faults.empty())
        throw std::runtime_error("at the second visit\n  " + join(faults, "\n  "));
}

const Walk refusedWindows("refused-windows", [](Walker& player) { comeAgain(player, DemoManner::REFUSES); });
const Walk silentWindows("silent-windows", [](Walker& player) { comeAgain(player, DemoManner::SILENT); });

// ---- Taps

// The server has no time for what the player wants. He reads so, and taps again.
void tapTwice(Walker& player, int request, const std::function<void()>& tap) {
    const std::string step = "link " + std::to_string(request);
    player.server.behave(step, DemoManner::REFUSES);
    tap();
    player.see("The server is full");
    player.pass(0.5);
    player.tap("OK");
    player.pass(0.5);
    // Set back before the second tap, which must find the server willing.
    player.server.behave(step, DemoManner::GOOD);
    tap();
}

// Each second tap is heard.
const Walk secondTry("second-try", [](Walker& player) {
    using Ops = OpcodeTable;
    player.enterGame();
    tapTwice(player, Ops::CG_ASSISTANT_PANEL, [&] { player.openFeature("toolbar_setting"); });
    player.tap("Assistant");
    player.see("Burn incense");
    player.close();

    player.openFeature("toolbar_friend");
    // Goes by way of "Friends", so that the second run leaves "Nearby" and comes to it again.
    tapTwice(player, Ops::CG_GET_SCENE_PLAYERS, [&] {
        player.tap("Friends");
        player.tap("Nearby");
    });
    player.see("LV.");
    player.close();

    player.openFeature("toolbar_deploy");
    player.see("Fish Scale, level 3");
    player.pass(0.5);
    player.tap("Crane's Wing");
    tapTwice(player, Ops::CG_USE_ARRAY, [&] { player.tap("Use it"); });
    // The name alone was there to be tapped before. With its level it is shown as the one in use,
    // like Fish Scale above.
    player.see("Crane's Wing, level");
    player.close();

    player.openFeature("toolbar_char");
    tapTwice(player, Ops::CG_OPEN_MISTERYSHOP, [&] { player.tap("role_secret"); });
    player.see("item/gem_3");
    player.close();

    player.tap("main_world");
    player.pass(1);
    tapTwice(player, Ops::CG_ENTER_SCENE, [&] { player.tap("willowford"); });
    player.see("shipyard");

    player.openActivity("top_tavern");
    player.see("The tea is on the house");
    player.pass(0.5);
    player.tap("tavern_startBtn");
    player.see("Jiang Wei");
    player.pass(1);
    tapTwice(player, Ops::CG_HIRE_HERO, [&] { player.tap("Get to know"); });
    // He goes from sight only when the second request has been granted.
    player.seeNoMore("Jiang Wei");
});

} // namespace
