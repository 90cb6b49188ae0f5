/*
 * Plays the debate twice, from the hour set on the server. One walk goes through the waiting, a
 * right and a wrong answer, the remaining questions and the ranking afterwards; the other is
 * called away to a battle in the middle of a question. Both wait for a question's words before
 * they act, which keeps them in step with the debate.
 */
#include "demo/walk/Walk.h"

namespace {

// The player waits with the scholars, reads their ranking, and answers nearly all questions of the debate.
const Walk debate("debate", [](Walker& player) {
    player.enterGame();
    player.server.happen("hour 22");
    player.tap("top_active");
    player.see("Debate of the Scholars");
    player.tap("Take part");
    player.see("The debate begins in");
    player.pass(1);
    player.picture("before-the-debate");
    player.tap("Ranking");
    player.see("Cai Yan");
    player.picture("ranking");
    player.tap("Cai Yan");
    player.seeNoMore("Cai Yan");

    player.see("thatched hut");
    player.pass(1);
    player.picture("question");
    player.tap("Zhuge Liang");
    player.pass(0.5);
    player.picture("answered");
    player.see("Votes: 7");
    player.see("debate_correctTxtImg");
    player.film("stamp", {300, 40, 360, 400}, 12, 0.1);
    player.picture("right");

    player.see("Red Cliffs");
    player.tap("Yellow River");
    player.see("debate_wrong");
    player.pass(0.3);
    player.picture("wrong");
    // A few words of each question, with the answer to tap. The loop waits for them in turn, so
    // the pairs must stand in the order in which the questions come.
    const std::pair<std::string, std::string> answers[] = {
        {"capital", "Chengdu"},     {"elephant", "Cao Cao's"},      {"straw", "Arrows"},   {"brothers", "Peach trees"},
        {"seven steps", "Cao Zhi"}, {"Hua Tuo learn", "Exercises"}, {"Red Hare", "Lu Bu"}, {"sixty years", "Jin"},
    };
    for (const auto& [question, answer] : answers) {
        player.see(question);
        player.tap(answer);
    }
    player.see("The debate is over");
    player.picture("end");
    player.tap("OK");
    player.seeCity();

    player.server.happen("hour 23");
    player.tap("top_active");
    player.tap("Ranking");
    player.see("debate_wencaiTitle");
    player.picture("ranking-after");
});

// Between two questions the player watches how his boat was stopped. The debate goes on meanwhile, and so does the
// battle.
const Walk ambush("debate-ambush", [](Walker& player) {
    player.enterGame();
    player.server.happen("hour 22");
    player.tap("top_active");
    player.tap("Take part");
    player.see("thatched hut");
    player.server.happen("ambush");
    player.tap("Yes");
    player.leaveBattle();
    // He has tapped no answer in this walk, yet the votes are there when he returns from the
    // battle.
    player.see("Votes");
    player.picture("back");
});

} // namespace
