#include "demo/walk/Walk.h"

namespace {

// The player reads the activities of the day, sends a double to the camps, and fights the beast in person.
const Walk activities("activities", [](Walker& player) {
    player.enterGame();
    player.tap("top_active");
    player.see("The Great Beast at dusk");
    player.pass(1);
    player.picture("schedule");
    player.hold("Send a double");
    player.see("hold the line for you");
    player.picture("what-a-double-does");
    player.letGo();
    player.tap("Send a double");
    player.see("bg_choose");
    player.tap("Send a double");
    player.see("still lacing his boots");
    player.picture("double");
    player.swipe({400, 500}, {400, 200});
    player.pass(2);
    player.picture("end-of-the-day");
    player.tap("Take part");
    player.see("Qilin of the Deep");
    player.pass(1);
    player.picture("beast");
    player.close();
    player.seeCity();
    player.server.happen("hour 22");
    player.see("Battle of the Camps has brought you 20250 coins and 337 prestige.");
});

// Nobody needs to wait for his double: whoever comes on the next day finds what it has brought.
void sendDouble(Walker& player) {
    player.enterGame();
    player.tap("top_active");
    player.tap("Send a double");
    player.see("bg_choose");
}
void comeOnTheNextDay(Walker& player) {
    player.start();
    player.tap("text_goon");
    player.see("Battle of the Camps has brought you 20250 coins and 337 prestige.");
}
const Walk nextDay("activities-next-day", sendDouble, comeOnTheNextDay);

} // namespace
