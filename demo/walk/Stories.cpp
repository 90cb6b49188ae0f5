#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"

namespace {

// Three strangers become brothers. Each line is read with one tap, and left with the next.
const Walk oath("story-oath", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    const auto saysTo = [&](const std::string& words, const std::string& picture) {
        player.tapAt({480, 600}); // all of it at once
        player.see(words);
        player.pass(0.3);
        player.picture(picture);
        player.tapAt({480, 600});
    };
    player.server.happen("story 1");
    player.see("never seen each other");
    player.picture("long-ago");
    player.pass(3);
    saysTo("the best roast", "quarrel");
    saysTo("It tasted very good.", "calm");
    player.see("I will show you");
    player.pass(0.5);
    player.picture("angry");
    player.film("fight", {300, 240, 400, 260}, 40, 0.15);
    player.see("Stop, both of you!");
    player.pass(0.5);
    player.picture("stop");
    player.pass(1.5);
    saysTo("should protect the people.", "two-tigers");
    saysTo("Come along!", "invitation");
    player.pass(0.6);
    player.picture("garden");
    player.pass(0.6);
    saysTo("a cup left for a guest?", "hero");
    saysTo("want to be brothers.", "witness");
    saysTo("we stand together.", "oath");
    saysTo("fill the cups.", "cups");
    player.pass(0.5);
    player.picture("painting");
    player.tapAt({480, 300});
    player.seeCity();
    player.pass(1);
    player.picture("back");
});

// Whoever knows the story taps his way through it, with his finger on one spot.
const Walk known("story-known", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.server.happen("story 1");
    player.see("never seen each other");
    player.wait("the story ends", [&] {
        player.tapAt({100, 600});
        player.pass(0.2);
        return player.sees("main_world");
    });
});

// In the middle of the next one a film is shown, of which the player has seen enough soon.
const Walk arrows("story-film", [](Walker& player) {
    player.enterGame();
    player.pass(1);
    player.server.happen("story 3");
    player.see("Lu Su");
    player.pass(0.5);
    player.picture("boats");
    player.tapAt({480, 600});
    player.see("boats full of straw!");
    player.tapAt({480, 600});
    player.pass(0.5);
    player.tapAt({480, 600});
    player.see("row to the enemy.");
    player.tapAt({480, 600});
    player.film("film", {0, 0, 960, 640}, 12, 0.5);
    player.tapAt({480, 300}); // leads on from anything but a film
    player.picture("fleet");
    player.tap("story_skip");
    player.see("They shoot at us!");
    player.pass(0.8);
    player.picture("arrows");
    player.see("Zhuge Liang");
    player.tapAt({480, 600});
    player.see("thank them for the arrows.");
    player.picture("home");
    player.tapAt({480, 600});
    player.seeCity();
});

// One that comes by itself, when a quest leads to another city for the first time.
const Walk cottage("story-arrival", [](Walker& player) {
    player.enterGame();
    player.server.player().number("quest 100007") = 1;
    player.tap("main_world");
    player.pass(1);
    player.tap("willowford");
    player.see("third visit");
    player.tapAt({480, 600});
    player.pass(0.3);
    player.picture("third-visit");
    player.tapAt({480, 600});
    player.see("he is asleep.");
    player.picture("asleep");
    player.tapAt({480, 600});
    player.see("Asleep?");
    player.tapAt({480, 600});
    player.pass(0.3);
    player.picture("knees");
    player.tapAt({480, 600});
    player.see("stand still");
    player.pass(0.5);
    player.picture("patience");
    player.see("They wait.");
    player.see("Whoever can wait");
    player.tapAt({480, 600});
    player.pass(0.3);
    player.picture("tea");
    player.tapAt({480, 600});
    player.seeCity();
    player.pass(1);
    player.picture("willow-ford");
});

// Battles come at once, and stories after them. Each is seen to its end, and then the player is where he was.
const Walk turns("story-turns", [](Walker& player) {
    player.enterGame();
    player.openActivity("top_bless");
    player.see("Blessings today");
    player.server.happen("duel");
    player.server.happen("story 1");
    player.tap("battle_txt_btn_skip_up");
    player.tap("battle_r"); // he wants to see it once more
    player.pass(3);
    player.picture("battle");
    player.close();
    player.see("The Han");
    player.picture("first-words");
    player.server.happen("battle");
    player.see("Hua Xiong");
    player.leaveBattle();
    player.pass(8); // what he had begun to read is there long enough
    player.see("never seen each other");
    player.picture("goes-on");
    if (player.sees("[World]"))
        throw std::runtime_error("the chat of the shrine lies above the story");
    player.wait("the story ends", [&] {
        player.tapAt({100, 600});
        player.pass(0.2);
        return player.sees("Blessings today");
    });
    player.see("[World]");
    player.picture("shrine");
    player.close();
    player.seeCity();
    player.see("[World]");
});

} // namespace
