#include "demo/server/PlayerFeature.h"
#include "demo/walk/Walk.h"
#include "game/config/GamePropertyKeys.h"

namespace {

void invite(Walker& player, const std::string& name, const std::string& skill) {
    player.tap(name);
    player.tap("beauty_appoint_light");
    player.see(skill);
}

// The player gets to know ladies of the land.
const Walk beauties("beauties", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_beauty");
    player.see("Before she comes along");
    player.pass(1);
    player.picture("stranger");
    player.tap("Xin Xianying");
    player.see("Prestige: 8000");
    player.picture("asks-for-much");

    // Lady Zhao comes along and gets flowers.
    invite(player, "Lady Zhao", "Mountains on silk");
    player.pass(0.8);
    player.picture("came-along");
    player.tap("beauty_touch_light");
    player.see("300");
    player.tap("beauty_touch_light");
    player.see("450");
    player.pass(1);
    player.hold("beauty_touch_light");
    player.see("keepsake");
    player.picture("flowers");
    player.letGo();

    // They paint together until she has taught the player something.
    player.tap("Begin");
    player.see("10/20");
    player.pass(0.3);
    player.picture("painting");
    player.see("Begin");
    player.tap("Begin");
    player.see("Level 2");
    player.pass(0.5);
    player.picture("learned");

    // She walks with him through the city.
    player.tap("Lady Zhao");
    player.picture("what-she-does");
    player.tap("beauty_fallow_light");
    player.see("beauty_bewithin");
    player.close();
    player.openFeature("toolbar_char");
    player.see("Life 10383"); // 120 more, as her window says
    player.close();
    player.pass(1);
    player.picture("at-his-side");
    player.tap("smithy");
    player.pass(0.7);
    player.picture("through-the-city");
});

// Some of what they do takes its time: a tea garden that wants water, and a ride to the market.
const Walk garden("beauties-garden", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_beauty");
    invite(player, "Da Qiao", "The tea garden");
    player.pass(1.2);
    player.picture("garden");
    player.tap("Water the garden");
    player.see("01:2");
    player.tap("Call the rain");
    player.see("Call the rain for 10 gold?");
    player.picture("rain");
    PlayerFeature& role = player.server.player().feature<PlayerFeature>();
    role.change(GamePropertyKeys::YUANBAO, -role.has(GamePropertyKeys::YUANBAO)); // a gift of gold is left
    player.tap("Yes");
    player.see("00:4");
    player.see("Pick the leaves");
    player.picture("grown");
    player.tap("Pick the leaves");
    player.see("You get Spring water × 2");
    player.pass(0.4);
    player.picture("picked");
    player.see("Water the garden");
});

// Four ladies are won by visits: one by the seventh, one by an answer to her letter, one by patrons, and for the last
// one it takes a while yet.
const Walk visits("visits", [](Walker& player) {
    player.enterGame();
    const Point rightColumn = Walker::at(-55, 400);
    player.swipe(rightColumn, rightColumn - Point{0, 250});
    player.tap("top_beauty_receive");
    player.see("beauty/light1");
    player.pass(1);
    player.picture("cards");

    player.tap("beauty_act_sign7");
    player.see("Days so far: 6");
    player.pass(2);
    player.picture("lute");
    player.tap("beauty_signinTxt");
    player.see("Days so far: 7");
    player.pass(0.8);
    player.picture("seventh-visit");
    player.close();
    player.see("beauty_hasreceived");
    player.picture("won");

    player.tap("beauty_act_phone");
    player.see("Ma Yunlu");
    player.tap("beauty_yanzhengTxt");
    player.see("Type the number that the letter names.");
    player.fill("The number", "1234");
    player.tap("beauty_yanzhengTxt");
    player.see("The letter to your phone says 2468.");
    player.tap("OK");
    player.pass(2);
    player.fill("1234", "2468");
    player.picture("letter");
    player.tap("beauty_yanzhengTxt");
    player.pass(2);
    player.picture("answered");
    player.close();

    player.tap("beauty_act_sign25");
    player.see("Days so far: 7");
    player.pass(2);
    player.picture("stars");
    player.close();

    player.tap("beauty_act_recharge");
    player.pass(2);
    player.picture("blossoms");
    player.close();
    player.close();

    // She is there when he has become a patron.
    player.server.happen("pay 2");
    player.tap("top_beauty_receive");
    player.tap("beauty_act_recharge");
    player.tap("beauty_awardTxt");
    player.see("beauty_act_sign25");
    player.pass(1);
    player.picture("three-friends");
    player.close();
    player.openFeature("toolbar_beauty");
    player.tap("Guan Yinping");
    player.see("A ride to the market");
    player.pass(1);
    player.picture("friends");
    player.tap("Set out");
    player.see("On the way");
    player.pass(2);
    player.picture("on-the-way");
    player.pass(70);
    player.see("Welcome her");
    player.pass(0.5);
    player.picture("back");
    player.tap("Welcome her");
    player.see("Set out");
});

// Whoever is new to them is led to the first one.
const Walk guide("guide-companions", [](Walker& player) {
    player.server.firstLevel = 17;
    player.wantsGuides = true;
    player.enterGame();
    player.server.happen("rise");
    player.tap("tutor_circle");
    const auto follow = [&](const std::string& words, const std::string& what, const std::string& picture) {
        player.see(words);
        player.pass(1);
        player.picture(picture);
        player.tap(what);
    };
    follow("Invite her", "beauty_appoint_light", "invite");
    follow("Touch her name", "Lady Zhao", "name");
    follow("walk with you.", "beauty_fallow_light", "come");
    follow("She loves flowers", "beauty_touch_light", "flowers");
    follow("paint something together", "Begin", "skill");
    follow("Close the window", "component_close_btn_light", "close");
    follow("Four ladies more", "top_beauty_receive", "visits");
    follow("plays the lute", "beauty_signinTxt", "cards");
    follow("Come back on seven days", "beauty_signinTxt", "visit");
    player.seeNoMore("tutor_skip");
});

} // namespace
