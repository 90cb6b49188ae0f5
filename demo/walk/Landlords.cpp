#include "demo/walk/Walk.h"

namespace {

// The sign at the left edge shows what the player is: free, a landlord or a farmhand.
void openEstates(Walker& player, const std::string& sign) {
    player.seeCity();
    player.tap(sign);
    player.see("News");
    player.pass(0.6);
}

void answerYes(Walker& player) {
    player.pass(0.5);
    player.tap("Yes");
}

// Whoever wins a match has a farmhand from then on, who is treated to tea and buns, hurried along, and sent home.
const Walk landlord("landlords", [](Walker& player) {
    player.enterGame();
    openEstates(player, "main_dou");
    player.see("Cai Yan");
    player.picture("free");
    player.tap("Catch");
    player.pass(3);
    player.picture("match");
    player.see("The loser puts on a straw hat");
    player.pass(0.5);
    player.picture("won");
    player.leaveBattle();
    player.see("main_zhu");
    player.loseLink(); // whoever works for him does so on the next day, too

    openEstates(player, "main_zhu");
    player.picture("landlord");
    player.tap("landlords_interact");
    player.see("Your farmhands");
    player.tap("Treat");
    player.see("Naps for");
    player.pass(3);
    player.picture("farmhands");
    player.tap("landlords_bleed");
    player.see("Stays for");
    player.pass(20);
    player.tap("Squeeze");
    player.see("Squeeze an hour's work out of Lady Huang");
    player.pass(0.5);
    player.picture("squeeze");
    answerYes(player);
    player.see("has done an hour's work in a minute");
    player.tap("Feast");
    player.see("Give a feast for 175 gold");
    answerYes(player);
    player.see("dug up the whole field");
    player.pass(1);
    player.picture("at-work");
    player.tap("Harvest");
    player.see("It goes to");
    player.pass(0.5);
    player.tap("deploy_label");
    player.see("Zhang Fei");
    player.pass(0.5);
    player.picture("generals");
    player.tap("Zhang Fei");
    player.pass(0.5);
    player.picture("who-learns");
    player.tap("Harvest");
    player.seeNoMore("It goes to");
    player.see("made your general wiser");
    player.close();
    player.openFeature("toolbar_char");
    player.tap("Others");
    player.tap("Zhang Fei");
    player.see("98%"); // of what he needs for his next level
    player.close();
    openEstates(player, "main_zhu");

    player.tap("landlords_interact");
    player.tap("Set free");
    player.see("Let Lady Huang go home");
    player.pass(0.5);
    player.picture("set-free");
    answerYes(player);
    player.see("with a melon under each arm");
    player.see("You are: Free"); // without farmhands
    player.pass(1);
    player.picture("gone-home");
});

// Others who work for somebody can be set free, whoever runs away leaves something behind, and gold buys a match more.
const Walk neighbours("landlords-neighbours", [](Walker& player) {
    player.enterGame();
    openEstates(player, "main_dou");
    player.tap("landlords_rescue");
    player.see("Works for Mi Zhu");
    player.pass(0.5);
    player.picture("rescue");
    player.tap("Rescue");
    player.see("dinner is still warm");
    player.leaveBattle();
    openEstates(player, "main_dou");
    player.see("You have freed Jian Yong");
    player.tap("Catch");
    player.see("The loser puts on a straw hat");
    player.leaveBattle();
    openEstates(player, "main_zhu");
    player.server.happen("estate-escape");
    player.server.happen("estate-tired");
    player.see("One more");
    player.tap("landlords_bleed");
    player.see("Gone over the fence at night!");
    player.pass(0.5);
    player.picture("escaped");
    player.tap("One more");
    player.see("Rent the field for another match, for 10 gold?");
    answerYes(player);
    player.seeNoMore("One more");
    player.tap("Arena");
    player.see("Tap whom you want to challenge");
    player.pass(0.5);
    player.tap("Landlords");
    player.see("You are: Landlord");
});

// Whoever loses works for somebody else: he gets on with him or not, asks his guild for help, or revolts.
const Walk labourer("landlords-revolt", [](Walker& player) {
    player.enterGame();
    player.server.happen("estate-lost");
    openEstates(player, "main_gong");
    player.see("You work for");
    player.tap("Grumble");
    player.see("All sang along");
    player.pass(1);
    player.picture("farmhand");
    player.tap("landlords_help");
    player.see("You have none yet");
    player.pass(0.5);
    player.picture("no-guild");
    player.server.happen("guild");
    player.tap("landlords_help");
    player.see("Guan Yu");
    player.tap("Guan Yu");
    player.pass(0.5);
    player.picture("who-could-help");
    player.tap("Ask");
    player.see("The gate is open");
    player.leaveBattle();
    player.seeCity();

    player.server.happen("estate-lost");
    openEstates(player, "main_gong");
    player.tap("landlords_fight");
    player.see("You are free!");
    player.pass(0.5);
    player.picture("revolt");
    player.leaveBattle();
    openEstates(player, "main_dou");
    player.see("hung up the straw hat");
    player.picture("free-again");
});

} // namespace
