/*
 * Two walks lead a general through training: one by the training page, one by a battle beside an
 * assistant. Both enter the game as a new player, open the page of the general, and go on only
 * when the awaited words or pictures are in reach. The first also looks past the screen into the
 * server's record. The second reads the gain off the page.
 */
#include "demo/server/TrainingFeature.h"
#include "demo/walk/Walk.h"
#include "game/features/generals/AssistRoleSelectPanel.h"
#include "game/frame/ViewManager.h"

namespace {

// A general is trained: the first result is kept, the second one refused.
const Walk training("training", [](Walker& player) {
    // Asks the server anew at each call, so it can be compared with an earlier value.
    const auto strength = [&] { return player.server.player().feature<TrainingFeature>().trained(1)[0]; };
    player.enterGame();
    player.openFeature("toolbar_char");
    player.tap("Train");
    player.see("Training: ");
    player.picture("shells");
    player.tap("train_d_3");
    player.tap("Ask the shell");
    player.see("Keep");
    player.pass(0.6);
    player.picture("fortune");
    player.pass(1.2);
    player.picture("better");
    const int before = strength();
    player.tap("Keep");
    player.wait("he is stronger", [&] { return strength() > before; });
    player.see("Ask the shell");
    player.picture("kept");

    player.tap("Ask the shell");
    player.see("Keep");
    player.pass(2);
    player.picture("worse");
    player.tap("Keep");
    player.see("All values would fall.");
    player.picture("asked");
    player.tap("No");
    player.tap("No"); // on the page
    player.see("Ask the shell");
    player.picture("refused");
    // `before` dates from before the first "Keep", so this holds only while the first gain has
    // outlived the refusal.
    player.wait("he is stronger", [&] { return strength() > before; });
});

// He learns from a battle beside a general whom the player chooses.
const Walk assistant("assistant", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_char");
    player.see("Life 10263");
    player.tap("Assist");
    player.see("Cultivation");
    player.pass(0.5);
    player.picture("first");
    player.tap("big/21001"); // he who would fight with him
    player.pass(0.5);
    player.picture("others");
    player.tap("Zhuge Liang");
    player.see("Level 42");
    player.tap("Behind");
    player.picture("chosen");
    player.tap("Fight");
    player.see("battle_txt_btn_skip_up");
    player.pass(1);
    player.picture("battle");
    player.tap("battle_txt_btn_skip_up");
    player.see("Zhao Yun has reached level 2 of the training, and has 120 more life.");
    player.picture("won");
    player.tap("Leave");
    player.see("Bending reed");
    // The 120 life of the new level on top of the 10263 seen at the start.
    player.see("Life 10383");
    player.see("Zhuge Liang"); // he stays for the next battle
    player.picture("risen");

    // Shown directly, without a tap that would lead there.
    player.act([] { views().assistRole().show(); });
    player.see("Position");
    player.pass(0.5);
    player.picture("chooser");
});

} // namespace
