#include "demo/server/DemoPlayer.h"
#include "demo/walk/Walk.h"
#include "game/config/OpcodeTable.h"

namespace {

// What the server says of its own accord, and a question that it asks.
const Walk notices("notices", [](Walker& player) {
    enum Kind { IMPORTANT = 3, SYSTEM = 6, ACTIVITY = 7 };
    const auto say = [&](const std::string& text, Kind kind) {
        player.server.player().send(OpcodeTable::GC_SYSTEM_TIP, ByteWriter().writeUTF(text).writeShort(kind));
    };

    player.enterGame();
    say("The Great Beast will rise in ten minutes. Gather at the northern gate!", IMPORTANT);
    say("Liu Bei has founded the guild <u>Peach Garden</u>.", ACTIVITY);
    say("The servers will rest for an hour at midnight.", SYSTEM);
    player.see("The Great Beast");
    player.picture("lines");
    player.seeNoMore("The servers will rest");

    player.server.happen("question 7");
    player.see("Will you defend the city?");
    player.pass(0.5);
    player.picture("question");
    player.tap("To arms!");
    player.see("You agree to question 7");
    player.picture("answer");
});

// Whoever plays as a guest is asked to get an account, and what he taps is the question's and nothing below it.
const Walk guestReminder("guest-reminder", [](Walker& player) {
    player.start();
    player.tap("text_start");
    player.see("selectchar_create");
    player.fill(1, "Zhao Yun");
    player.tap("text_start_up");
    player.seeCity();
    player.see("Keep your hero");
    player.pass(1);
    player.picture("reminder");
    player.tap("Get one");
    player.see("You play as a guest: only this device knows your hero.");
});

} // namespace
