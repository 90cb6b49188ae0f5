/*
 * Five walks through what players have to do with each other: chat, private talks, friends,
 * letters and news. Calls to server.happen let the other side act, the player answers with taps
 * and text, and the screen is checked after it. Each walk enters the game for itself, but within a
 * walk the later steps build on earlier ones, such as a guild joined, a friend made or a talk
 * begun.
 */
#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"

namespace {

// The whole city talks, and the player with it.
const Walk chat("chat", [](Walker& player) {
    player.enterGame();
    player.pass(2);
    player.server.happen("talk 1");
    player.see("Good morning, everybody!");
    player.pass(2);
    player.server.happen("talk 6");
    player.pass(1);
    player.picture("strip");

    player.tap("Good morning, everybody!");
    player.see("Look what I have won");
    player.picture("all-channels");
    // The tags are part of what the player types, and the check after "Send" expects them
    // unchanged: his words must appear as text and not as markup.
    player.fill("Say something", "A <b>fine</b> spear, Wang Yi!");
    player.tap("face_face_001_0");
    player.see("face_face_014_0");
    player.picture("faces");
    player.tap("face_face_014_0");
    player.tap("Send");
    player.see("A <b>fine</b> spear, Wang Yi!");
    player.see("The wall holds.");
    player.tap("Guild");
    player.fill("Say something", "Is anybody here?");
    player.tap("Send");
    player.see("You are in no guild yet.");
    // Up to here the guild channel answers with a refusal. Now he has a guild, and the next line
    // sent there has to appear.
    player.server.happen("guild");
    player.fill("Say something", "I am in for tonight :ku");
    player.tap("Send");
    player.see("I am in for tonight");
    player.pass(2);
    player.picture("guild");
    player.tap("World");
    player.pass(0.5);
    player.picture("world");

    // Things and people named in the chat can be tapped: the sword tells whose it is, and Cai Yan
    // further down brings up a menu.
    player.tap("Dragon Sword");
    player.see("It belongs to Wang Yi");
    player.pass(0.5);
    player.picture("an-item");
    player.tap("World");
    player.tap("Cai Yan");
    player.see("Report this line");
    player.picture("a-player");
    player.tap("Report this line");
    player.see("Thank you.");
    player.close();
    player.seeNoMore("Say something");
});

// Two talks at once, and a sentence that goes to whom it is for.
const Walk privateTalk("private-talk", [](Walker& player) {
    player.enterGame();
    player.server.happen("whisper 5"); // who is no friend yet
    player.see("Lu Su, level 55");
    player.see("I have two barns of rice");
    player.fill("Say something", "Then I bring the wine. :cy");
    player.tap("Send");
    player.see("So let us be two.");
    player.seeNoMore("component_btn_del"); // until he taps the head
    player.picture("one");
    // This draft is not sent. It has to outlast a whisper from Mi Zhu, a talk with him and the way
    // back to Lu Su, so each talk must keep its own unfinished text.
    player.fill("Say something", "Lu Su, between you and me");
    player.server.happen("whisper 2");
    player.see("Mi Zhu");
    player.pass(1);
    player.see("Lu Su, between you and me");
    player.picture("somebody-else-writes");
    player.tap("Mi Zhu");
    player.see("my stables are always open");
    // The field is found by its hint, so it must be empty here: Lu Su's draft may not show up in
    // the talk with Mi Zhu.
    player.fill("Say something", "I only need a saddle.");
    player.tap("Send");
    player.see("Salt is cheap this week");
    player.picture("two");
    player.tap("Lu Su");
    player.see("Lu Su, between you and me");
    player.tap("Block");
    player.see("Block Lu Su?");
    player.tap("No");
    // Blocking was refused, so Lu Su's talk is still there to be removed. The button for it came
    // with the tap on his head.
    player.tap("component_btn_del");
    player.see("Mi Zhu");
    player.pass(0.5);
    player.close();

    player.openFeature("toolbar_friend");
    player.see("Recent");
    player.pass(0.5);
    player.server.happen("whisper 2");
    player.pass(1);
    player.close();
    player.see("main_tip");             // Mi Zhu still waits for him
    player.server.happen("whisper 97"); // who is less famous
    player.see("Ma Jun, level 54");
    player.pass(0.5);
    player.picture("less-famous");
});

// Found, befriended, given a peach, removed, blocked.
const Walk friends("friends", [](Walker& player) {
    player.enterGame();
    player.openFeature("toolbar_friend");
    player.see("3 of 50 friends");
    player.pass(0.5);
    player.picture("friends");
    player.fill("Name of a player", "Hua Tuo");
    player.tap("Befriend");
    player.see("4 of 50 friends");
    player.picture("found");
    // The field is found by what it shows, and that is still the name typed before.
    player.fill("Hua Tuo", "Zhao Yun");
    player.tap("Befriend");
    player.see("That is you.");
    player.tap("friend_interact");
    player.see("Cai Yan is glad about your peaches.");
    player.tap("Xu Shu");
    player.see("Remove");
    player.picture("menu");
    player.tap("Remove");
    player.see("Remove Xu Shu from your friends?");
    player.pass(0.5);
    player.picture("question");
    player.tap("Yes");
    // Three at first, four with Hua Tuo, and three again without Xu Shu.
    player.see("3 of 50 friends");

    player.tap("Nearby");
    player.see("Mi Zhu");
    player.pass(0.5);
    player.picture("nearby");
    player.tap("Mi Zhu");
    // He has to become a friend first, because the next steps look for him in the list of friends
    // in order to block him.
    player.tap("Add as friend");
    player.see("Mi Zhu is your friend now.");
    player.tap("Friends");
    player.tap("Mi Zhu");
    player.tap("Block");
    player.tap("Yes");
    player.see("Mi Zhu is blocked.");
    player.tap("Black list");
    player.see("Mi Zhu");
    player.pass(2);
    player.picture("blocked");
    player.close();

    // The window is closed when she writes, so the sign on the main screen has to tell him.
    player.server.happen("whisper 1");
    player.see("main_tip");
    player.tap("toolbar_friend");
    player.tap("Cai Yan"); // she has written
    player.see("Cai Yan");
    player.see("I was just tuning my zither.");
    player.picture("a-friend-has-written");
});

// What others want, and both answers to it.
const Walk letters("letters", [](Walker& player) {
    player.enterGame();
    player.server.happen("letter 2");
    // This one waits while the first is answered, and is opened further down without being sent
    // again.
    player.server.happen("letter 7");
    // Holding the icon shows what the letter says without answering it. The same words must come
    // again when it is tapped.
    player.hold("mail_2");
    player.see("Lu Su wants to be your friend.");
    player.picture("held");
    player.letGo();
    player.tap("mail_2");
    player.see("Lu Su wants to be your friend.");
    player.pass(0.5);
    player.picture("request");
    player.tap("Yes");
    player.see("Lu Su is your friend now.");

    // Answers one letter: kind 3 is opened by the icon "mail_3", and the icon must be gone
    // afterwards. Without that check the next letter of the same kind could be mistaken for the
    // old one. An empty answer means that no text is expected, as when letter 11 is declined.
    const auto open = [&](int kind, const std::string& button, const std::string& answer) {
        const std::string icon = "mail_" + std::to_string(kind);
        player.tap(icon);
        player.pass(0.5); // a quick second tap counts for nothing
        player.tap(button);
        if (!answer.empty())
            player.see(answer);
        player.seeNoMore(icon);
        player.pass(0.5);
    };
    open(7, "Yes", "You are a member of Wooden Ox now.");
    player.server.happen("letter 3");
    open(3, "No", "Mi Zhu sails alone.");
    player.server.happen("letter 3");
    open(3, "Yes", "You sail with Mi Zhu.");
    player.server.happen("letter 4");
    open(4, "OK", "The pirates have fled.");
    player.server.happen("letter 11");
    open(11, "No", "");
    player.server.happen("letter 11");
    open(11, "Yes", "Cai Yan is glad about your peaches.");
    player.server.happen("letter 1");
    open(1, "OK", "");
});

// News lead to a place, an adviser to a window.
const Walk news("news", [](Walker& player) {
    player.enterGame();
    player.server.happen("news 1");
    // The same news comes twice on purpose of the walk, so a repeated one is met as well as a
    // different one.
    player.server.happen("news 1");
    player.server.happen("news 2");
    player.see("The fire is hot");
    player.pass(1);
    player.picture("news");
    player.tap("Go there");
    player.see("Lanterns tonight");
    player.see("Smith Lu");
    player.picture("there");
    player.close();
    player.close();
    player.seeNoMore("Lanterns tonight");

    player.server.happen("advice");
    player.see("I have read all the books on war.");
    player.pass(0.5);
    player.picture("advice");
    player.tap("Show me");
    player.see("Battle force");
    // The adviser has to leave once his advice is taken, and not stay above the window he has
    // opened.
    player.seeNoMore("I have read all the books on war.");
});

} // namespace
