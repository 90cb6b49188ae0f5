/*
 * Has the demo server start battles of many kinds and follows them until the player is back where
 * he came from. seeResult() and leave() cope with whichever window ends a battle, and finished()
 * counts in what the server has heard how often the end was reported. The walks cover victory,
 * defeat, skills, replays and a link lost midway, and some throw when the reports or the fighters
 * on the field are not as they must be.
 */
#include "core/config/NotificationIds.h"
#include "core/config/SoundEffectIds.h"
#include "core/mvc/NotificationBus.h"
#include "demo/server/BattleFeature.h"
#include "demo/server/DemoPlayer.h"
#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"
#include "game/config/OpcodeTable.h"

#include <algorithm>

namespace {

// The window that ends it, whichever it is: how the player leaves it.
std::string seeResult(Walker& player) {
    // The first way out that is found, in the order of the list, is kept and handed back, so
    // leave() taps a button that has really been seen.
    std::string wayOut;
    player.wait("the battle ends", [&] {
        for (const char* way : {"Leave", "component_close_btn_light", "component_close_btn_up"})
            if (wayOut.empty() && player.sees(way))
                wayOut = way;
        return !wayOut.empty();
    });
    return wayOut;
}

void leave(Walker& player) {
    const std::string wayOut = seeResult(player);
    player.pass(0.5);
    player.tap(wayOut);
}

// Counts over the whole of talk, so whoever wants the reports of a single battle must clear it in
// between, as battle-kinds does.
int finished(const Walker& player) {
    return int(std::ranges::count(player.server.talk, OpcodeTable::CG_BATTLE_PLAY_FINISH, &DemoServer::Said::opcode));
}

const Walk battle("battle", [](Walker& player) {
    player.enterGame();
    player.server.happen("battle");
    player.pass(0.2);
    player.picture("loading");
    player.see("Hua Xiong");
    player.picture("ready");
    player.hold("Hua Xiong");
    player.see("Gate Breaker");
    player.picture("who-is-there");
    player.letGo();
    player.film("blows", {180, 120, 600, 360}, 30, 0.2);
    // Looks for the sounds by file name in what the server has handed out, since a picture cannot
    // show that they were fetched.
    for (const int sound : {SoundEffectIds::BATTLE, SoundEffectIds::BATTLE_HIT, SoundEffectIds::BATTLE_CRITICAL})
        player.wait("sound " + std::to_string(sound) + " is fetched",
                    [&] { return player.server.served.contains("sound/" + std::to_string(sound) + ".mp3"); });
    player.tap("battle_txt_btn_skip_up");
    seeResult(player);
    player.film("victory", {0, 0, 960, 640}, 12, 0.35);
    player.picture("won");
    leave(player);
    player.seeCity();
    player.pass(1);
    player.picture("back");
});

const Walk defeat("battle-defeat", [](Walker& player) {
    player.enterGame();
    player.server.happen("lost-battle");
    player.see("Hua Xiong");
    player.pass(1);
    player.tap("battle_txt_btn_skip_up");
    seeResult(player);
    player.pass(2);
    player.picture("lost");
    leave(player);
    player.seeCity();
});

// All that can happen in one: each side has nine fighters, and one who waits.
const Walk greatBattle("battle-great", [](Walker& player) {
    player.enterGame();
    player.server.happen("great-battle");
    player.see("Guan Yu");
    player.pass(1);
    player.picture("ready");
    player.film("blows", {80, 120, 800, 400}, 16, 0.25);
    const std::vector<DemoFighter> heroes = player.server.player().feature<BattleFeature>().army();
    // The names of the skills come from the server's own army, so it does not matter which hero
    // strikes; one name on the screen is enough.
    const auto usesSkill = [&] {
        return std::ranges::any_of(heroes, [&](const DemoFighter& hero) { return player.sees(hero.skill); });
    };
    for (int i = 0; i < 3; ++i) {
        player.wait("somebody uses a skill", usesSkill);
        player.film("skill", {80, 100, 800, 440}, 8, 0.15);
        player.pass(1);
    }
    player.film("last-blows", {80, 100, 800, 440}, 8, 1);
    // Passes at most four times sixty seconds and stops as soon as the close button is there. If
    // it has not come by then, leave() goes on waiting for a way out.
    for (int minutes = 0; !player.sees("component_close_btn_light") && minutes < 4; ++minutes)
        player.pass(60);
    leave(player);
    player.seeCity();
});

// Of every kind, won and lost, and from each there is a way back.
const Walk kinds("battle-kinds", [](Walker& player) {
    player.enterGame();
    for (const int kind : {1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 13, 14, 16, 17, 18}) {
        // Odd kinds are won and even ones lost: 3 becomes "battle 3" and 4 becomes "lost-battle
        // 4".
        player.server.happen((kind % 2 ? "battle " : "lost-battle ") + std::to_string(kind));
        player.see("Zhao Yun");
        player.pass(1);
        player.picture("kind-" + std::to_string(kind));
        // The first fight of a kind may come without this button, so it is tapped only when seen;
        // the repeated fight below has to have it.
        if (player.sees("battle_txt_btn_skip_up"))
            player.tap("battle_txt_btn_skip_up");
        seeResult(player);
        player.pass(1);
        player.picture("result-" + std::to_string(kind));
        // Asks for the replay by notification, so the walk needs no replay button in the result
        // window.
        NotificationBus::sendNotification(NotificationIds::EXIT_BATTLE, BattleConstants::REPLAY_BTN);
        player.see("Zhao Yun"); // once more
        player.tap("battle_txt_btn_skip_up");
        leave(player);
        player.seeCity();
        if (finished(player) == 0)
            throw std::runtime_error("the server has not heard that the player has left");
        // Emptied for the next kind, or the report of this one would satisfy its check too.
        player.server.talk.clear();
    }
});

// Seen once more, and left in the middle. The server hears of it once.
const Walk replay("battle-replay", [](Walker& player) {
    player.enterGame();
    player.server.happen("duel");
    player.see("battle_txt_btn_skip_up");
    player.tap("battle_txt_btn_skip_up");
    player.tap("battle_r");
    player.see("component_close_btn_down");
    player.pass(2);
    player.picture("again");
    // Skipping and watching again must not count as leaving: no report up to here, and exactly one
    // after the close below.
    if (finished(player) != 0)
        throw std::runtime_error("the player has not left, but the server hears so");
    player.close();
    player.seeCity();
    if (finished(player) != 1)
        throw std::runtime_error("the server does not hear that the player has left");

    player.server.happen("replay");
    player.see("Zhang Jiao");
    player.pass(1);
    player.picture("two-players");
    player.pass(100);
    leave(player);
    player.seeCity();
});

// From wherever a battle calls the player, there he is again afterwards.
const Walk elsewhere("battle-elsewhere", [](Walker& player) {
    player.enterGame();
    player.tap("main_world");
    player.see("willowford");
    player.server.happen("duel");
    player.tap("battle_txt_btn_skip_up");
    leave(player);
    player.see("willowford");
    player.tap("willowford");
    player.seeCity();
});

// The link is lost in the middle of a battle. What he has won there is his, and the next one begins as if nothing had
// been.
const Walk lostLink("battle-lost-link", [](Walker& player) {
    player.enterGame();
    const auto coins = [&] { return player.server.player().feature<PlayerFeature>().has(GamePropertyKeys::COIN); };
    const int before = coins();
    player.server.happen("great-battle");
    player.see("Guan Yu");
    player.pass(6);
    player.loseLink();
    player.seeCity();
    // The reward may come some time after the new login, hence the wait. coins() asks anew each
    // time, while before holds the amount from before the battle.
    player.wait("the reward has come", [&] { return coins() > before; });
    player.pass(1);
    player.server.happen("duel");
    player.see("Zhang Jiao");
    player.pass(1);
    player.picture("next");
    if (player.sees("Ma Chao"))
        throw std::runtime_error("somebody of the last battle still stands there");
    player.tap("battle_txt_btn_skip_up");
    leave(player);
    player.seeCity();
});

} // namespace
