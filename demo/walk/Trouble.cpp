#include "demo/walk/Walk.h"
#include "runtime/files/Files.h"

namespace {

// A start on which one list cannot be had. The player reads so, and when all is well again, a tap there brings him on.
Walk::Part without(const std::string& list, DemoManner manner, const std::string& complaint) {
    return [=](Walker& player) {
        player.server.behave(list, manner);
        player.start();
        player.see(complaint);
        player.pass(3);
        player.picture(list.substr(0, list.find('.')));
        player.server.behave(list, DemoManner::GOOD);
        player.tap(complaint);
        if (list == "servers") {
            player.see("S12-Peach Garden");
            player.tap("Enter");
            player.tap("Back");
        }
        player.see("text_start");
        player.pass(3);
        player.picture("again");
    };
}

const Walk lists("without-lists", //
                 without("regionlist.xml", DemoManner::REFUSES, "No connection."),
                 without("regionlist.xml", DemoManner::GARBLES, "No connection."),
                 without("servers", DemoManner::SILENT, "No servers."));

// The player is told that he has to wait.
const Walk slowLists("slow-lists", [](Walker& player) {
    player.server.behave("servers", DemoManner::SLOW);
    player.start();
    player.pass(3);
    player.picture("waiting");
    player.see("text_start");
});

// The list of regions comes when the start screen has got another one.
const Walk lateRegions("late-regions", [](Walker& player) {
    player.server.behave("regionlist.xml", DemoManner::SLOW);
    player.start();
    player.pass(1);
    player.server.behave("regionlist.xml", DemoManner::GOOD);
    player.see("text_start");
    player.pass(5);
    player.tap("text_login");
    player.tap("River Lands - S12-Peach Garden");
    player.tap("S11-Red Cliffs");
    player.tap("Enter");
    player.see("River Lands - S11-Red Cliffs");
});

// The line is dead while the client starts. When it is back, one tap brings the player on.
const Walk deadLine("dead-line", [](Walker& player) {
    player.server.behave("regionlist.xml", DemoManner::SILENT);
    player.start();
    player.see("No connection.");
    player.tap("No connection."); // still in vain
    player.pass(7);
    player.see("No connection.");
    player.server.behave("regionlist.xml", DemoManner::GOOD);
    player.pass(2);
    player.tap("No connection.");
    player.pass(1);
    if (!player.sees("text_start"))
        throw std::runtime_error("he has to wait for the answers that never come");
});

// The list comes when the player has read that it does not, and has gone on to type.
const Walk typingFinger("late-list-while-typing", [](Walker& player) {
    player.server.behave("regionlist.xml", DemoManner::SILENT);
    player.start();
    player.see("No connection.");
    player.server.behave("regionlist.xml", DemoManner::SLOW);
    player.tap("No connection.");
    player.tap("New account");
    player.fill(1, "yun@example.org");
    player.pass(6);
    player.picture("form");
    player.see("yun@example.org");
    player.tap("Back");
    player.see("River Lands - S12-Peach Garden");
    player.tap("Back");
    player.see("text_start");
});

// The device is full when a guest begins. Once there is room again, it remembers him.
const Walk fullDevice(
    "full-device",
    [](Walker& player) {
        const std::string storage = Files::folders().storage;
        player.start();
        Files::remove(storage);
        Files::write(storage, {}); // a file in its place: nothing can be stored
        player.tap("text_start");
        player.see("selectchar_create");
        player.tap("text_start_up");
        player.seeCity();
        player.pass(60);
        Files::remove(storage);
        player.pass(15);
    },
    [](Walker& player) {
        player.start();
        player.see("text_goon");
    });

// A server whose address cannot be had, and then one that is not there.
const Walk noServer("without-server", [](Walker& player) {
    player.server.behave("config.xml", DemoManner::CLOSES);
    player.start();
    player.tap("text_start");
    player.see("This server does not answer.");
    player.pass(0.5);
    player.picture("config");
    player.server.behave("config.xml", DemoManner::SILENT);
    player.tap("text_start");
    player.pass(11);
    if (!player.sees("This server does not answer."))
        throw std::runtime_error("he is still entering the realm");
    player.server.behave("config.xml", DemoManner::GOOD);
    player.server.behave("link", DemoManner::REFUSES);
    player.tap("text_start");
    player.see("The server cannot be reached.");
    player.picture("link");
    player.server.behave("link", DemoManner::GOOD);
    player.tap("OK");
    player.tap("text_start");
    player.see("selectchar_create");
});

// What the game needs cannot be had, and the next time it does not come before the link is lost.
const Walk noFiles("without-files", [](Walker& player) {
    player.server.behave("tutor.xml", DemoManner::REFUSES);
    player.start();
    player.tap("text_start");
    player.see("selectchar_create");
    player.tap("text_start_up");
    player.see("load error");
    player.picture("missing");
    player.see("OK");
    player.picture("way-back");
    player.server.behave("tutor.xml", DemoManner::SILENT);
    player.tap("OK");
    player.tap("text_start");
    player.see("The city gates");
    if (player.sees("load error"))
        throw std::runtime_error("the complaint about the last time is still there");
    player.server.hangUp();
    player.server.behave("tutor.xml", DemoManner::GOOD);
    player.see("OK");
    player.pass(0.5); // to read it
    player.tap("OK");
    player.tap("text_start");
    player.pass(5);
    player.see("120/200");
});

// The link is lost at each step, and each time the player logs in again.
const Walk linkLoss("link-loss", [](Walker& player) {
    const auto recover = [&](const std::string& step) {
        player.see("OK");
        player.pass(0.5);
        player.picture(step);
        player.server.behave(step, DemoManner::GOOD);
        player.tap("OK");
        player.wait("the start screen is there", [&] { return player.sees("text_start") || player.sees("text_goon"); });
        player.tap(player.sees("text_start") ? "text_start" : "text_goon");
    };
    player.start();
    player.server.behave("1167", DemoManner::CLOSES);
    player.tap("text_start");
    recover("1167");
    player.server.behave("1003", DemoManner::CLOSES);
    player.see("selectchar_create");
    player.tap("text_start_up");
    recover("1003");
    player.server.behave("1004", DemoManner::CLOSES);
    player.see("selectchar_create");
    player.tap("text_start_up");
    recover("1004");
    player.seeCity(); // his role is there already
    player.server.behave("1004", DemoManner::REFUSES);
    player.pass(1);
    player.server.hangUp();
    recover("city");
    recover("1004");
    player.seeCity();
});

// A server that is there and says nothing.
const Walk silence("silence", [](Walker& player) {
    const auto recover = [&](const std::string& step) {
        player.see("The connection to the server was lost.");
        player.picture(step);
        player.server.behave(step, DemoManner::GOOD);
        player.tap("OK");
    };
    player.server.behave("1167", DemoManner::SILENT);
    player.start();
    player.tap("text_start");
    player.see("Entering the realm...");
    player.picture("login");
    recover("1167");
    player.tap("text_start");
    player.see("selectchar_create");
    player.server.behave("1004", DemoManner::SILENT);
    player.server.behave("1061", DemoManner::SILENT);
    player.tap("text_start_up");
    recover("1004");
    player.tap("text_goon");
    player.seeCity();
    player.pass(30); // until the next question whether the server is still there
    recover("1061");
    player.tap("text_goon");
    player.seeCity();
});

} // namespace
