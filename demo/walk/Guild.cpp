/*
 * Five walks show life in a guild: finding and joining one, founding one, leading one, taking over
 * from an absent chair, and burning incense. Where a walk needs a guild to begin with, it tells
 * the server to make the player part of one, and the number after "guild" decides in which role he
 * finds himself. All checks here read the screen, so the figures in the texts, such as 30/40
 * members, carry the proof that something has changed.
 */
#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"

namespace {

// A guild is looked for, looked at and applied to.
const Walk search("guild-list", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_guild");
    player.see("Peach Garden");
    player.pass(0.5);
    player.picture("all");
    player.fill("Name of the guild", "ox");
    player.tap("guild_search");
    // Checked before the guild that is looked for, since that one may have been in the list
    // already. The search for "ox" finds "Wooden Ox", so capitals do not matter.
    player.seeNoMore("Peach Garden");
    player.see("Wooden Ox");
    player.picture("found");
    player.tap("Wooden Ox");
    player.tap("Look");
    player.see("To whom it may concern");
    player.pass(0.5);
    player.picture("another-guild");
    player.tap("Lady Huang, level");
    player.see("Private chat");
    player.picture("a-member");
    player.tap("Add as friend");
    player.see("Lady Huang is your friend now.");
    player.tap("component_btn_return");

    // Back from the other guild, the list is whole again and no longer bound to the search.
    player.see("Peach Garden");
    // Up to twelve long swipes of 360 each, until the end of the page offers more. Jade Lantern
    // does not come before the next page.
    for (int i = 0; i < 12 && !player.sees("Show more"); ++i) {
        player.swipe(player.at(480, 560), player.at(480, 200));
        player.pass(1);
    }
    player.picture("the-end-of-a-page");
    player.tap("Show more");
    player.see("Jade Lantern");
    player.pass(0.5);
    player.picture("the-next-page");
    player.tap("Jade Lantern");
    player.tap("Apply");
    player.see("Withdraw");
    player.pass(0.5);
    player.picture("applied");
    player.tap("Only my applications");
    // Somebody else's guild has to vanish from the list while the one applied to stays.
    player.seeNoMore("Mi Zhu");
    player.see("Jade Lantern");
    player.pass(0.5);
    player.picture("my-applications");
    // The answer comes from the server while the list is open, so the window has to change by
    // itself.
    player.server.happen("accepted");
    player.see("Welcome to Jade Lantern!");
    player.seeNoMore("Withdraw");
    player.tap("component_btn_return"); // there is a guild to go back to
    player.see("My guild");
    player.server.happen("expelled");
    player.seeNoMore("My guild");
});

// Whoever finds no guild founds one.
const Walk found("guild-founded", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_guild");
    player.tap("New guild");
    player.see("What shall your guild be called?");
    player.pass(0.5);
    player.picture("a-name");
    player.tap("Confirm");
    player.see("A guild needs a name.");
    // The refused name has closed the question, so it is opened once more.
    player.tap("New guild");
    player.fill(1, "Moon over the River");
    player.tap("Confirm");
    player.see("Moon over the River is founded.");
    player.close();
    player.openFeature("toolbar_guild");
    // The founder is the first member, and a new guild has 13 places.
    player.see("1/13");
    player.pass(0.5);
    player.picture("the-new-guild");
});

// The chair of a large guild sees to its members.
const Walk chair("guild-chair", [](Walker& player) {
    player.enterGame();
    player.server.happen("guild 2");
    player.openFeature("toolbar_guild");
    player.see("30/40");
    player.pass(0.5);
    player.picture("members");
    player.tap("Guan Yu");
    player.see("Make a member");
    player.picture("a-member");
    player.tap("Make a member");
    player.pass(1);
    player.tap("Huang Zhong");
    player.tap("Make an assistant");
    player.pass(1);
    player.tap("Zhang Fei");
    player.tap("Expel");
    player.seeNoMore("Zhang Fei");
    // 30 members less the one expelled. Accepting an applicant below brings it back to 30, while
    // refusing the rest leaves it there.
    player.see("29/40");
    player.pass(0.5);
    player.picture("after-that");

    player.tap("Applications");
    player.see("Wants to join");
    player.pass(0.5);
    player.picture("applicants");
    player.tap("component_btn_agree");
    player.see("has joined the guild.");
    player.see("30/40");
    player.tap("Refuse all");
    player.seeNoMore("component_btn_agree");

    player.tap("Log");
    player.see("What has happened");
    player.pass(2.5);
    player.picture("log");
    player.tap("component_tabbar_up");
    player.tap("Level");
    player.see("Money tree");
    player.pass(0.5);
    player.picture("level");
    // Holding shows why the activity cannot be used yet: it needs guild level 10.
    player.hold("item/guild_tree");
    player.see("From guild level 10");
    player.pass(0.5);
    player.picture("an-activity");
    player.letGo();

    player.tap("Notices");
    player.see("To everybody else");
    player.pass(0.5);
    player.picture("notices");
    // The field is found by the text that it holds so far.
    player.fill("The elders hunt", "Tonight we sing.");
    player.tap("Save");
    player.see("Tonight we sing.");
    // After a new login the notice must come from the server and not from what was typed into the
    // window.
    player.loseLink();
    player.seeCity();
    player.openFeature("toolbar_guild");
    player.see("Tonight we sing.");
    player.see("30/40");
    player.tap("Hand over");
    player.see("Who shall lead the guild from now on?");
    player.pass(0.5);
    player.picture("another-leader");
    // Confirming without a choice must give a message and hand nothing over.
    player.tap("Confirm");
    player.see("Choose one of them first.");
    player.tap("OK");
    player.pass(0.5);
    player.tap("Liu Bei");
    player.tap("Confirm");
    // The button belongs to the chair, so its absence shows that the guild has a new one. After
    // that he can leave.
    player.seeNoMore("Hand over");
    player.tap("Leave");
    player.see("Do you want to leave your guild?");
    player.pass(0.5);
    player.tap("Yes");
    player.seeNoMore("My guild");
});

// An assistant takes the place of a chair who does not come any more.
const Walk impeached("guild-impeached", [](Walker& player) {
    player.enterGame();
    // Here the player is an assistant, with Liu Bei as the chair who stays away.
    player.server.happen("guild 1");
    player.openFeature("toolbar_guild");
    player.tap("Liu Bei");
    player.tap("Impeach");
    player.see("has been away for more than ten days");
    player.pass(0.5);
    player.picture("question");
    player.tap("Yes");
    // The button that a chair loses when handing over appears here, so the place is his now.
    player.see("Hand over");
});

// Incense for the guild.
const Walk incense("guild-incense", [](Walker& player) {
    player.enterGame();
    player.server.happen("guild 0");
    player.server.happen("incense");
    // Swipes downwards, back to the top of the board, at most three times.
    for (int i = 0; i < 3 && !player.sees("top_guild"); ++i) // the board opens, and then it scrolls
        player.swipe(player.at(-146, 80), player.at(-146, 400));
    player.tap("top_guild");
    player.see("Beast of the guild");
    player.pass(0.5);
    player.picture("activities");
    player.tap("Burn");
    player.see("The old general");
    player.pass(4);
    player.picture("incense");
    // The first tap has opened the list of incense; this one chooses from it, and the question
    // confirms which kind it is.
    player.tap("Burn"); // the dearest
    player.see("Burn dragon's breath");
    player.tap("Yes");
    player.see("560/1500");
    player.tap("Who did");
    player.see("has burnt dragon's breath");
    player.pass(0.5);
    player.picture("who-did");
    player.tap("Back");
    player.close();
    player.openFeature("toolbar_guild");
    // That makes 29310 before the burning.
    player.see("29610/40000"); // 300 more, for the guild
    player.pass(0.5);
    player.picture("fame");
});

} // namespace
